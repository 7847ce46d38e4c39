import type { ReactNode } from 'react';
import {
  Animated,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type ImageURISource,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useNativeDriver } from '../../design/animation/animatable';
import { Component } from '../../design/base/Component';
import { Loader } from '../../design/Loader';
import { IsRecycledContext } from '../../design/scrolling/recycling';
import { uiConstants } from '../../design/uiConstants';
import { SECOND } from '../../model/dates';
import type { Media } from '../../model/records/common';
import { LinearGradient } from '../../platform/linearGradient';
import { images, isStaticPicture } from '../../texts/assets';
import { type ImageTransformation, imageTransformations, pictureAddress } from './imageService';
import { packagedPictureSize, queryPictureSize } from './pictureSize';
import { RetryTimer } from './RetryTimer';

/** A picture packaged with the app, a stored photo, or a photo that is still being sent. */
export type PictureSource = ImageSourcePropType | Media;

export type FastImageProps = {
  source?: PictureSource | null;
  /** Shown until the picture has loaded. With null, the background of `style` is visible instead. */
  placeholder?: ImageSourcePropType | null;
  transformation?: ImageTransformation;
  hasTopShadow?: boolean;
  /** The size of the box, for stored photos and photos that are being sent. */
  width?: number;
  height?: number;
  /** A new value re-renders the picture even if `source` is the same. */
  uuid?: string;
  /** Receives the picture's natural size once. */
  onSize?: (width: number, height: number) => void;
  /** Applied to the box and to both pictures in it, so it shouldn't contain margins. */
  style?: StyleProp<ViewStyle & ImageStyle>;
  children?: ReactNode;
};

type Measured = { width: number; height: number };
type State = Measured & {
  /** The local data of a photo that was sent from here. It is shown until the stored photo has loaded. */
  copy?: string;
  hasFailed: boolean;
  retries: number;
};

/** In ms, the pauses before a photo that could not be loaded is requested again. React Native never does that itself. */
const RETRY_PAUSES = [2.5, 5, 10, 20, 40, 60].map((seconds) => seconds * SECOND);
const NO_FAILURE = { hasFailed: false, retries: 0 };

/** Shows a photo of the image service, fading over from a placeholder once it has loaded. */
export class FastImage extends Component<FastImageProps, State> {
  static componentName = 'FastImage';
  static override contextType = IsRecycledContext;

  override state: State = { width: 0, height: 0, ...NO_FAILURE };

  static getDerivedStateFromProps({ source }: FastImageProps, { copy }: State) {
    const sent = isMedia(source) && source.uploading && source.source;
    return sent && sent !== copy ? { copy: sent } : null;
  }

  private readonly fade = new Animated.Value(0);
  private readonly placeholderOpacity = this.fade.interpolate({
    inputRange: [0, 1],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });

  override componentDidMount() {
    const { source, onSize } = this.props;
    if (!onSize || !source) {
      return;
    }
    if (isStaticPicture(source)) {
      const { width, height } = packagedPictureSize(source);
      onSize(width, height);
    } else if (isMedia(source) && !source.uploading) {
      queryPictureSize(pictureAddress(source.publicId), onSize);
    }
  }

  /** Compares the content, because callers in long lists pass new but equal objects at each render. */
  override shouldComponentUpdate(next: FastImageProps, state: State) {
    const { props } = this;
    return (
      next.uuid !== props.uuid ||
      next.width !== props.width ||
      next.height !== props.height ||
      state !== this.state ||
      !isSamePicture(next.source, props.source)
    );
  }

  /** A different picture, as in a recycled row, starts with the placeholder. A photo that was just sent stays visible. */
  override componentDidUpdate({ source: previousSource }: FastImageProps) {
    const wasSent = isMedia(previousSource) && previousSource.uploading;
    if (!wasSent && identityOf(previousSource) !== identityOf(this.props.source)) {
      this.fade.setValue(0);
      const { copy, hasFailed, retries } = this.state;
      if (copy || hasFailed || retries) this.setState({ copy: undefined, ...NO_FAILURE });
    }
  }

  /** Browsers don't fade in recycled rows: repainting both pictures at every frame would slow down the scrolling. */
  private fadeIn = () => {
    if (this.context && !useNativeDriver) this.fade.setValue(1);
    else Animated.timing(this.fade, { toValue: 1, duration: 250, useNativeDriver }).start();
  };

  private onLoad = () => {
    this.fadeIn();
    // Stops the retry timer if the photo has loaded by itself after a failure.
    if (this.state.hasFailed) this.setState({ hasFailed: false });
    const { source } = this.props;
    if (this.state.copy && !(isMedia(source) && source.uploading)) this.setState({ copy: undefined });
  };

  private onError = () => this.setState({ hasFailed: true });

  private retry = () => this.setState(({ retries }) => ({ hasFailed: false, retries: retries + 1 }));

  private onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    if (width !== this.state.width || height !== this.state.height) {
      this.setState({ width, height });
    }
  };

  private size(): ViewStyle & ImageStyle {
    const { source, width, height, transformation = imageTransformations.SQUARE_SMALL } = this.props;
    if (!isMedia(source) || (!source.uploading && source.publicId.startsWith('http'))) {
      return {};
    }
    if (source.uploading) {
      // The photo keeps its size when it changes from the phone's copy to the stored one.
      return { width: width ?? this.state.width, height: height ?? this.state.height };
    }
    return transformation.name
      ? { ...(width !== undefined && { width }), ...(height !== undefined && { height }) }
      : { width: transformation.width, height: transformation.height };
  }

  override render() {
    const { source, placeholder = images.placeholderProfile, style, hasTopShadow = true } = this.props;
    const uploading = isMedia(source) && source.uploading;
    const hasPicture = source && !(uploading && !source.source);
    const size = this.size();
    const { copy, hasFailed, retries } = this.state;
    return (
      <View onLayout={uploading ? this.onLayout : undefined} style={[size, style]} testID={this.testID()}>
        {copy && !uploading ? (
          <Image
            {...PICTURE}
            source={{ uri: dataUri(copy) }}
            style={[styles.picture, size, style as StyleProp<ImageStyle>]}
          />
        ) : null}
        {hasPicture ? (
          <Animated.Image
            key={retries}
            {...PICTURE}
            {...description(source)}
            onError={this.onError}
            onLoad={this.onLoad}
            source={this.elementSource(source)}
            style={[styles.picture, { opacity: uploading ? SENDING_OPACITY : this.fade }, size, style]}
            testID={this.testID('Image', 'AnimatedImage')}
          />
        ) : null}
        <Animated.Image
          {...PICTURE}
          source={placeholder ?? undefined}
          style={[{ opacity: this.placeholderOpacity }, size, style]}
        />
        {uploading ? (
          <View style={[styles.uploader, styles.centred, size]}>
            <Loader small whiteLoader />
          </View>
        ) : (
          hasTopShadow && <LinearGradient colors={SHADOW} style={styles.linearGradient} />
        )}
        {hasFailed && retries < RETRY_PAUSES.length && (
          <RetryTimer pause={RETRY_PAUSES[retries]} onRetry={this.retry} />
        )}
        {this.props.children}
      </View>
    );
  }

  private elementSource(source: PictureSource): ImageSourcePropType {
    if (!isMedia(source)) {
      return source as ImageSourcePropType;
    }
    if (source.uploading) {
      return { uri: dataUri(source.source) };
    }
    const { transformation = imageTransformations.SQUARE_SMALL } = this.props;
    return { uri: pictureAddress(source.publicId, transformation.name) };
  }
}

/**
 * Takes animated values in any property.
 * @public
 */
export const AnimatedFastImage = Animated.createAnimatedComponent(FastImage);

const dataUri = (base64: string | undefined) => `data:image/jpeg;base64,${base64}`;

type StoredMedia = Media & { publicId: string };

const isMedia = (source: PictureSource | null | undefined): source is StoredMedia =>
  Boolean(source && !isStaticPicture(source) && (source as Media).publicId);

const identityOf = (source: PictureSource | null | undefined) =>
  isMedia(source) ? source.publicId : ((source as ImageURISource | null | undefined)?.uri ?? source);

const description = (source: PictureSource) => {
  const text = isMedia(source) ? source.description : undefined;
  return text ? { accessible: true, accessibilityRole: 'image' as const, 'aria-label': text } : null;
};

/** Packaged pictures are compared by identity, records by their content. */
export function isSamePicture(a?: PictureSource | null, b?: PictureSource | null): boolean {
  if (a === b) {
    return true;
  }
  if (!a || !b || isStaticPicture(a) || isStaticPicture(b)) {
    return false;
  }
  const [record, other] = [a, b] as Record<string, unknown>[];
  return Object.keys({ ...record, ...other }).every((name) => record[name] === other[name]);
}

/** Without `accessibilityIgnoresInvertColors`, iPhones with "Smart Invert" show photos as negatives. */
const PICTURE = { accessibilityIgnoresInvertColors: true, resizeMode: 'cover' } as const;
const SENDING_OPACITY = uiConstants.OPACITY_BIGGER;
const SHADOW = ['#000000', '#00000080', '#00000000', '#00000000', '#00000000'] as const;

export const styles = StyleSheet.create({
  container: {},
  linearGradient: {
    ...StyleSheet.absoluteFill,
    opacity: uiConstants.OPACITY_BIGGER,
    borderRadius: uiConstants.BORDER_RADIUS,
  },
  uploader: { position: 'absolute' },
  picture: { position: 'absolute' },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
