import { Component, type ReactNode } from 'react';
import {
  Animated,
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type LayoutChangeEvent,
  StyleSheet,
  View,
} from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Palette, Size } from '../../design/tokens';
import { images, isStaticPicture } from '../../texts/assets';
import { texts } from '../../texts/texts';
import { packagedPictureSize, queryPictureSize } from '../FastImage/pictureSize';
import { browserInput } from './browserInput';
import { PanAndZoom } from './PanAndZoom';

export type ViewerImage = {
  url: string;
  /** For screen readers. */
  description?: string;
  /** In pixels. Unless both are given, the size is loaded from the picture. */
  width?: number;
  height?: number;
  /** Further props of the `Image`. A packaged picture as `source` is shown in place of `url`. */
  props?: Partial<ImageProps>;
};

export const IMAGE_STATE = { Loading: 'loading', Success: 'success', Fail: 'fail' } as const;
type ImageState = (typeof IMAGE_STATE)[keyof typeof IMAGE_STATE];
type ImageSize = { width: number; height: number; status: ImageState };

export type ImageViewerProps = {
  imageUrls?: readonly ViewerImage[];
  /** The picture shown first. */
  index?: number;
  /** How far a page must be dragged to be turned, in points. */
  flipThreshold?: number;
  maxOverflow?: number;
  backgroundColor?: string;
  enableImageZoom?: boolean;
  enableSwipeDown?: boolean;
  swipeDownThreshold?: number;
  doubleClickInterval?: number;
  /** Duration of a page flip, in ms. */
  pageAnimateTime?: number;
  /** Shown until a picture's size is known. */
  placeholderImage?: ImageSourcePropType | null;
  failImageSource?: { url: string; width: number; height: number };
  /** Renders `failImageSource`. */
  renderImage?: (props: ImageProps) => ReactNode;
  /** Loads the next picture as soon as the current one has loaded. */
  enablePreload?: boolean;
  onChange?: (index: number) => void;
  onClick?: (cancel: () => void, index: number) => void;
  onDoubleClick?: (cancel: () => void) => void;
  onSwipeDown?: () => void;
  onCancel?: () => void;
};

type State = { currentShowIndex: number; imageSizes: readonly ImageSize[]; width: number; height: number };

/** Height over width. */
export const PLACEHOLDER_RATIO = 0.61875;

/** In points per ms; a faster flick turns the page however short it is. */
const FLICK = 0.7;
const { width: WINDOW_WIDTH } = AppConfig.window;
const PLACEHOLDER_HEIGHT = Math.trunc(WINDOW_WIDTH * PLACEHOLDER_RATIO);

/** Shows pictures one at a time, to swipe through and to zoom in. */
export class ImageViewer extends Component<ImageViewerProps, State> {
  override state: State = { currentShowIndex: 0, imageSizes: [], width: 0, height: 0 };

  /** Index of the current page. It changes at once, because a second flick may come before the state has been updated. */
  private page = 0;
  /** The horizontal offset of the row of pages. */
  private readonly positionX = new Animated.Value(0);
  private positionXNumber = 0;
  private readonly fadeAnim = new Animated.Value(0);
  private readonly loadedIndex = new Set<number>();
  private stopKeys?: () => void;

  override componentDidMount() {
    this.init();
    this.stopKeys = browserInput.listenToArrowKeys(this.flip);
  }

  override componentDidUpdate(_: ImageViewerProps, previous: State) {
    const { currentShowIndex, imageSizes } = this.state;
    if (currentShowIndex !== previous.currentShowIndex) {
      this.loadImage(currentShowIndex);
    }
    if (this.props.enablePreload && imageSizes[currentShowIndex]?.status === IMAGE_STATE.Success) {
      this.preloadImage(currentShowIndex);
    }
  }

  override componentWillUnmount() {
    this.stopKeys?.();
  }

  /** The offset of the row at which the current page is in view. */
  private get standardPositionX() {
    return -this.state.width * this.page;
  }

  private get images() {
    return this.props.imageUrls ?? [];
  }

  init() {
    if (this.images.length === 0) {
      return;
    }
    const imageSizes = this.images.map(({ width = 0, height = 0 }) => ({
      width,
      height,
      status: IMAGE_STATE.Loading,
    }));
    const { index = 0 } = this.props;
    const currentShowIndex = Math.max(0, Math.min(index, imageSizes.length - 1));
    this.page = currentShowIndex;
    this.setState({ imageSizes, currentShowIndex }, () => {
      this.loadImage(currentShowIndex);
      this.jumpToCurrentImage();
      Animated.timing(this.fadeAnim, { toValue: 1, duration: 200, useNativeDriver: false }).start();
    });
  }

  jumpToCurrentImage() {
    this.positionXNumber = this.standardPositionX;
    this.positionX.setValue(this.standardPositionX);
  }

  private slideTo(x: number, duration: number) {
    this.positionXNumber = x;
    Animated.timing(this.positionX, { toValue: x, duration, useNativeDriver: false }).start();
  }

  resetPosition = () => this.slideTo(this.standardPositionX, 150);

  /** Loads the size of a picture once, even if that fails. */
  loadImage(index: number) {
    const image = this.images[index];
    const size = this.state.imageSizes[index];
    if (!image || !size || this.loadedIndex.has(index)) {
      return;
    }
    this.loadedIndex.add(index);
    const store = (status: ImageState, width = 0, height = 0) =>
      this.setState(({ imageSizes }) => ({
        imageSizes: imageSizes.map((current, position) =>
          position === index ? { width, height, status } : current,
        ),
      }));
    if (size.width > 0 && size.height > 0) {
      store(IMAGE_STATE.Success, size.width, size.height);
      return;
    }
    queryPictureSize(
      image.url,
      (width, height) => store(IMAGE_STATE.Success, width, height),
      () => {
        const packaged = packagedSource(image);
        const { width, height } = packaged ? packagedPictureSize(packaged) : { width: 0, height: 0 };
        store(packaged ? IMAGE_STATE.Success : IMAGE_STATE.Fail, width, height);
      },
    );
  }

  preloadImage = (index: number) => this.loadImage(index + 1);

  /** Turns one page on (1) or back (−1). Beyond the first and the last picture it springs back. */
  private flip = (step: 1 | -1) => {
    const next = this.page + step;
    if (!this.images[next]) {
      this.resetPosition();
      return;
    }
    this.page = next;
    this.slideTo(this.standardPositionX, this.props.pageAnimateTime ?? 100);
    this.setState({ currentShowIndex: next }, () => this.props.onChange?.(next));
  };

  goBack = () => this.flip(-1);
  goNext = () => this.flip(1);

  handleHorizontalOuterRangeOffset = (offset = 0) => {
    this.positionXNumber = this.standardPositionX + offset;
    this.positionX.setValue(this.positionXNumber);
    if (offset !== 0) {
      this.loadImage(this.page - Math.sign(offset));
    }
  };

  handleResponderRelease = (speed = 0) => {
    const dragged = this.positionXNumber - this.standardPositionX;
    const { flipThreshold = 80 } = this.props;
    const direction = Math.abs(speed) > FLICK ? speed : Math.abs(dragged) > flipThreshold ? dragged : 0;
    if (direction > 0) {
      this.goBack();
    } else if (direction < 0) {
      this.goNext();
    } else {
      this.resetPosition();
    }
  };

  private cancel = () => this.props.onCancel?.();

  handleSwipeDown = () => {
    this.props.onSwipeDown?.();
    this.cancel();
  };

  private handleClick = () => this.props.onClick?.(this.cancel, this.state.currentShowIndex);

  private handleDoubleClick = () => this.props.onDoubleClick?.(this.cancel);

  handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    if (width !== this.state.width) {
      this.setState({ width, height }, () => this.jumpToCurrentImage());
    }
  };

  override render() {
    const { width } = this.state;
    const { backgroundColor = Palette.Utility.Black.color() } = this.props;
    return (
      <View onLayout={this.handleLayout} style={styles.viewer}>
        <Animated.View style={[styles.container, { backgroundColor, opacity: this.fadeAnim }]}>
          <Animated.View
            style={[
              styles.imageContainer,
              { width: width * this.images.length, transform: [{ translateX: this.positionX }] },
            ]}
          >
            {this.images.map((image, index) => this.renderContent(image, index))}
          </Animated.View>
          {this.renderFooter()}
        </Animated.View>
      </View>
    );
  }

  renderContent(image: ViewerImage, index: number) {
    const { width, height, currentShowIndex, imageSizes } = this.state;
    const size = imageSizes[index];
    const key = `gallery-image-${index}`;
    if (!size || Math.abs(index - currentShowIndex) > 1) {
      return <View key={key} style={{ width, height }} />;
    }
    if (size.status === IMAGE_STATE.Loading) {
      const { placeholderImage = images.placeholderListing } = this.props;
      const placeholder = placeholderImage && (
        <Image accessibilityIgnoresInvertColors source={placeholderImage} style={styles.loadingImage} />
      );
      const content = { width, height: PLACEHOLDER_HEIGHT };
      return this.renderWrapper(key, index, content, texts.text.loading, placeholder);
    }
    if (size.status === IMAGE_STATE.Fail) {
      const { failImageSource: failed, renderImage = (props) => <Image {...props} /> } = this.props;
      const picture = failed && renderImage({ source: { uri: failed.url }, style: sizeOf(failed) });
      return this.renderWrapper(key, index, failed ?? { width, height }, image.description, picture);
    }
    const { source, style, ...props } = image.props ?? {};
    const fitted = fittedSize(size, { width, height });
    const picture = (
      <Image
        accessibilityIgnoresInvertColors
        {...props}
        source={packagedSource(image) ?? { uri: image.url, ...(source as object) }}
        style={[style, fitted]}
      />
    );
    return this.renderWrapper(key, index, fitted, image.description, picture);
  }

  /** A page as large as the viewer, with the content in its middle. */
  renderWrapper(
    key: string,
    index: number,
    content: Box,
    description: string | undefined,
    picture: ReactNode,
  ) {
    const { enableImageZoom = true, enableSwipeDown = true, maxOverflow = 300 } = this.props;
    return (
      <PanAndZoom
        key={key}
        cropHeight={this.state.height}
        cropWidth={this.state.width}
        description={description || texts.label.photo}
        doubleClickInterval={this.props.doubleClickInterval}
        enableDoubleClickZoom={enableImageZoom}
        enableSwipeDown={enableSwipeDown}
        horizontalOuterRangeOffset={this.handleHorizontalOuterRangeOffset}
        imageHeight={content.height}
        imageWidth={content.width}
        isShown={index === this.state.currentShowIndex}
        maxOverflow={maxOverflow}
        onClick={this.handleClick}
        onDoubleClick={this.handleDoubleClick}
        onSwipeDown={this.handleSwipeDown}
        pinchToZoom={enableImageZoom}
        position={`${index + 1}/${this.images.length}`}
        responderRelease={this.handleResponderRelease}
        swipeDownThreshold={this.props.swipeDownThreshold}
        onFlip={this.flip}
      >
        {picture}
      </PanAndZoom>
    );
  }

  renderFooter() {
    return (
      <View style={styles.footerWrapper}>
        <View style={styles.footerContainer}>
          <Body small white>
            {`${this.state.currentShowIndex + 1}/${this.images.length}`}
          </Body>
        </View>
      </View>
    );
  }
}

type Box = { width: number; height: number };

const sizeOf = ({ width, height }: Box) => ({ width, height });

/** The size at which the whole picture fits into the viewer. Small pictures aren't enlarged. */
function fittedSize(picture: Box, viewer: Box): Box {
  const scale = Math.min(1, viewer.width / picture.width, viewer.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

const packagedSource = ({ props }: ViewerImage) =>
  isStaticPicture(props?.source) ? props.source : undefined;

export const styles = StyleSheet.create({
  viewer: { flex: 1, overflow: 'hidden' },
  container: { flex: 1 },
  imageContainer: { flexDirection: 'row', alignItems: 'center' },
  loadingImage: { width: WINDOW_WIDTH, height: PLACEHOLDER_HEIGHT },
  footerWrapper: { position: 'absolute', zIndex: 9, bottom: 0, pointerEvents: 'none' },
  footerContainer: {
    position: 'absolute',
    bottom: Size.Padding[3.5] + Size.SafeArea.Bottom,
    left: WINDOW_WIDTH - 50,
    backgroundColor: Palette.Utility.Black.color(),
  },
});
