import { useMemo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Body, type BodyProps } from '../../design/Body';
import { decodeText } from '../../design/base/decodeText';
import { keyPressProps } from '../../design/base/keyPressProps';
import { Palette } from '../../design/tokens';
import { openLink } from '../../platform/links/open';
import { splitAtLinks } from './splitAtLinks';

export type LinkedTextProps = Omit<BodyProps, 'children'> & {
  /** As the server sent it: it is decoded here. */
  children: string | null | undefined;
  testID?: string;
};

/**
 * A member's text that can be selected, and whose web and e-mail addresses open outside the app. It takes the colours
 * and sizes of `Body`: `<LinkedText darkGrey>{message.body}</LinkedText>`.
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
