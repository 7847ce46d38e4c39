import { TouchableOpacity, View } from 'react-native';
import { Body, type BodyProps } from '../design/Body';
import { Component } from '../design/base/Component';
import { ignoreSecondTap } from '../design/secondTap';
import { uiConstants } from '../design/uiConstants';
import { texts } from '../texts/texts';

export type BodyWithReadMoreProps = Omit<BodyProps, 'children'> & {
  maxLength?: number;
  /** Where the text may be cut. */
  splitBy?: string;
  /** Overrides any other prop of the link. */
  moreProps?: BodyProps;
  children?: string | null;
};

type State = { open: boolean };

/** A long text, shortened at a word. A press expands or collapses it. */
export class BodyWithReadMore extends Component<BodyWithReadMoreProps, State> {
  static componentName = 'BodyWithReadMore';

  override state: State = { open: false };

  private toggle = () => {
    // When the text collapses, the content below moves up under the finger.
    ignoreSecondTap();
    this.setState(({ open }) => ({ open: !open }));
  };

  override render() {
    const { maxLength = 256, splitBy = ' ', moreProps, children: text, testID, ...bodyProps } = this.props;
    const { open } = this.state;
    if (!text) {
      return null;
    }
    const truncated = truncate(text, splitBy, maxLength);
    if (!open && !truncated.isTruncated) {
      return (
        <View testID={this.testID()}>
          <Body {...bodyProps}>{truncated.text}</Body>
        </View>
      );
    }
    return (
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={open}
        activeOpacity={uiConstants.OPACITY_LESS}
        onPress={this.toggle}
        testID={this.testID()}
      >
        <Body {...bodyProps}>{open ? text : truncated.text}</Body>
        <Body primaryColor right {...moreProps}>
          {open ? texts.button.showLess : texts.button.readMore}
        </Body>
      </TouchableOpacity>
    );
  }
}

function truncate(text: string, splitBy: string, maxLength: number) {
  let start = '';
  for (const piece of text.split(splitBy)) {
    if (start.length + piece.length > maxLength) {
      return { text: `${start}...`.trim(), isTruncated: true };
    }
    start += `${piece} `;
  }
  return { text: start.trim(), isTruncated: false };
}
