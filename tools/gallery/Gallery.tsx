import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { AppConfig } from '../../app/config/AppConfig';
import { backButton } from '../../app/platform/backButton';
import { useFonts } from '../../app/shell/fonts';
import { InStore } from '../../app/testing/InStore';
import { sections } from './sections';

const query = new URLSearchParams(globalThis.location?.search);

function address(changes: Record<string, string>) {
  const next = new URLSearchParams(query);
  for (const [name, value] of Object.entries(changes)) {
    next.set(name, value);
  }
  return `?${next}`;
}

function Link({ to, active, children }: { to: string; active: boolean; children: ReactNode }) {
  return (
    <Text role="link" {...{ href: to }} style={[styles.link, active && styles.active]}>
      {children}
    </Text>
  );
}

/** Replaces the app's root component. `?os=` chooses the phone platform, `?show=` a section. */
export function Kindlewick() {
  const ready = useFonts();
  // Listens from the start, as the app does. At the first click `backButton` adds an entry to the browser's history. Without
  // that entry the browser's back button would leave the page.
  useEffect(() => backButton.listen(() => false), []);
  // In a wide window the gallery runs in an iframe. Copy its address to the page, so that copied links and reloads work.
  useEffect(() => top?.history.replaceState(top.history.state, '', location.href), []);
  if (!ready) {
    return null;
  }
  const titles = Object.keys(sections);
  const shown = query.get('show') ?? titles[0];
  return (
    <ScrollView style={styles.page}>
      <View style={styles.links}>
        {['ios', 'android'].map((os) => (
          <Link key={os} to={address({ os })} active={os === AppConfig.platformOS}>
            {os}
          </Link>
        ))}
      </View>
      <View role="navigation" aria-label="Sections" style={styles.links}>
        {titles.map((title) => (
          <Link key={title} to={address({ show: title })} active={title === shown}>
            {title}
          </Link>
        ))}
      </View>
      {Object.entries(sections[shown] ?? {}).map(([caption, example]) => (
        <View key={caption} role="group" aria-label={caption} style={styles.example}>
          <Text style={styles.caption}>{caption}</Text>
          <InStore>{example}</InStore>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12, backgroundColor: '#F5F5F6' },
  link: { textDecorationLine: 'underline' },
  active: { fontWeight: 'bold', textDecorationLine: 'none' },
  example: { paddingVertical: 8, borderBottomWidth: 1, borderColor: '#F5F5F6' },
  caption: { paddingHorizontal: 8, paddingBottom: 4, fontSize: 10, color: '#585668' },
});
