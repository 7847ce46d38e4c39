import { useMemo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Body, type BodyProps } from '../../design/Body';
import { decodeText } from '../../design/base/decodeText';
import { keyPressProps } from '../../design/base/keyPressProps';
import { Palette } from '../../design/tokens';
import { noop } from '../../design/utilities';
import { openLink } from '../../platform/links/open';
import { splitAtLinks } from './splitAtLinks';

export type LinkedTextProps = Omit<BodyProps, 'children'> & {
  /** The text as the server sent it. HTML entities are decoded here. */
  children: string | null | undefined;
  testID?: string;
};

/**
 * A member's text. It can be selected, and its web and e-mail addresses are links that open outside the app. Colours
 * and sizes are those of `Body`: `<LinkedText darkGrey>{message.body}</LinkedText>`.
 */
export function LinkedText({ children, ...props }: LinkedTextProps) {
  const segments = useMemo(() => splitAtLinks(decodeText(children ?? '')), [children]);
  return (
    <Body selectable {...props}>
      {segments.map(({ start, text, href }) =>
        href ? <TextLink key={start} href={href} text={text} /> : text,
      )}
    </Body>
  );
}

function TextLink({ href, text }: { href: string; text: string }) {
  const open = () => openLink(href);
  return (
    <Text
      role="link"
      allowFontScaling={false}
      onPress={open}
      // Without this handler, a long press would open the link too, and the member couldn't copy the text.
      onLongPress={noop}
      {...keyPressProps('Enter', open)}
      style={styles.link}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { color: Palette.Primary.color(700), textDecorationLine: 'underline' },
});
