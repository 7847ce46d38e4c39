import { type ReactNode, useEffect, useState } from 'react';
import { Animated, FlatList, ScrollView, Text, View } from 'react-native';
import { actions, settings } from '../../app/actions/actions';
import { useAppDispatch } from '../../app/hooks/useAppDispatch';
import { useAppSelector } from '../../app/hooks/useAppSelector';
import { useLoad } from '../../app/hooks/useLoad';
import type { SceneName } from '../../app/model/navigation/scenes';
import { crashReporter } from '../../app/platform/crashReporter';
import { selectors } from '../../app/selectors/selectors';
import { scenes } from '../../app/shell/navigation/scenes';
import { success } from '../../app/testing/stateAfter';
import { texts } from '../../app/texts/texts';
import { FlatListWithHeaderView } from '../../app/widgets/FlatListWithHeaderView';
import { NoData } from '../../app/widgets/NoData';
import { appOnThePhone } from './app';
import { takeComplaints } from './phone/complaints';
import type { AnyVisit } from './visit';

// Each of these faults is planted in a scene, and the walk must find it.

const app = appOnThePhone();

function Growing() {
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => Animated.timing(height, { toValue: 40, useNativeDriver: true }).start(), [height]);
  return <Animated.View style={{ height }} />;
}

function Later({ act }: { act(): void }) {
  useEffect(() => void setTimeout(act, 600), [act]);
  return null;
}

function FailingLoad() {
  useLoad(actions.api.account.load({ forceReload: true }));
  return says('Back');
}

/** Shows a toast that can't be rendered. Toasts are outside the scenes, so no scene catches the error. */
function BrokenToast() {
  const dispatch = useAppDispatch();
  const message = {} as string;
  return <Later act={() => dispatch(actions.app.showToastMessage({ data: { message } }))} />;
}

const rows = ['1', '2', '3', '4', '5'];
const says = (text: unknown) => <Text>{String(text)}</Text>;
const lastRowIsBare = ({ item }: { item: string }) => <View>{item === '5' ? item : says(item)}</View>;

const FAULTS: [string, () => ReactNode, RegExp][] = [
  ['bare text', () => <View>{rows.length}</View>, /must be rendered within a <Text>/],
  [
    'bare text in a row of a list',
    () => <FlatListWithHeaderView data={rows} renderItem={lastRowIsBare} />,
    /must be rendered within a <Text>/,
  ],
  ['a style that the native driver refuses', () => <Growing />, /'height' is not supported by native/],
  [
    'a list in a scroll view',
    () => (
      <ScrollView>
        <FlatList data={rows} renderItem={({ item }) => says(item)} />
      </ScrollView>
    ),
    /should never be nested/,
  ],
  [
    'a placeholder that was not replaced by its value',
    () => says('%s will see your profile'),
    /says "%s will/,
  ],
  ["a browser's tag", () => <div />, /<div>/],
  ['document', () => says(document.title), /document is not defined/],
  ['toSorted', () => says(rows.toSorted()), /toSorted is not a function/],
  ['Object.groupBy', () => says(Object.groupBy(rows, Number)), /groupBy is not a function/],
  ['iterator helpers', () => says(rows.values().toArray()), /toArray is not a function/],
  ['Intl.RelativeTimeFormat', () => says(new Intl.RelativeTimeFormat()), /Format is not a constructor/],
  ['Intl.PluralRules', () => says(new Intl.PluralRules()), /PluralRules is not a constructor/],
  ['Intl.ListFormat', () => says(new Intl.ListFormat()), /ListFormat is not a constructor/],
  ['a warning', () => <Later act={() => console.warn('Careful')} />, /Careful/],
  ['a crash report', () => <Later act={() => crashReporter.captureException('Ouch')} />, /Ouch/],
  ['an error in a timer', () => <Later act={() => JSON.parse('')} />, /JSON/],
  ['an error outside the scenes', () => <BrokenToast />, /not valid as a React child/],
  ['a request that fails', () => <FailingLoad />, /GET \/api\/v3\/account\/ failed: 401/],
];

function usePhotos() {
  useLoad(actions.api.search.loadListing({ data: { id: '1' } }));
  return useAppSelector(selectors.getSearchListing, '1').photos ?? [];
}

/** Says that there are no photos although they haven't loaded. */
const Hasty = () => usePhotos().length === 0 && <NoData text="No photos yet" />;
const Silent = () => usePhotos().length > 0 && says('Photos');

async function complaintsOf(
  Scene: () => ReactNode,
  failing?: RegExp[],
  visit: (scene: SceneName, plan: AnyVisit) => Promise<unknown> = app.visit,
) {
  const planted = jest.spyOn(scenes, 'PasswordReset').mockReturnValue(Scene);
  const thrown = await visit('PasswordReset', { as: 'visitor', failing }).then(() => '', String);
  planted.mockRestore();
  return [thrown, ...takeComplaints()].join('\n').trim();
}

test.each(FAULTS)('faults/%s', async (_name, Scene, complaint) => {
  expect(await complaintsOf(Scene)).toMatch(complaint);
});

test('faults/a request that is expected to fail must fail', async () => {
  const account = /^GET \/api\/v3\/account\//;
  expect(await complaintsOf(FailingLoad, [account])).toBe('');
  expect(await complaintsOf(() => null, [account])).toMatch(/No request like/);
});

test.each([
  ['says that there is nothing', Hasty, /nothing .* failed: +No photos yet/],
  ['stays white', Silent, /Lacks Photos, and offers no other try/],
])('faults/a scene whose load has failed %s', async (_what, Scene, complaint) => {
  const visit: typeof app.visitWithFailingLoads = (scene, plan) =>
    app.visitWithFailingLoads(scene, { ...plan, sees: ['Photos'] });
  expect(await complaintsOf(Scene, [], visit)).toMatch(complaint);
});

const useTiers = () => useAppSelector(selectors.getPlans).map(({ tier }) => (tier as string).toUpperCase());

function Tiers() {
  useLoad(actions.api.plans.load());
  return says(useTiers());
}

/** Sends its load without `useLoad`, so the app doesn't know that it must repeat the load. */
function UnregisteredLoad() {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(actions.api.plans.load()), [dispatch]);
  return says(useTiers());
}

test('faults/a scene whose failed load is not repeated when the app is online again', async () => {
  const complaints = await complaintsOf(UnregisteredLoad, [], (scene, plan) =>
    app.visitOffline(scene, plan, 'faults'),
  );
  expect(complaints).toMatch(/in place of .*PREMIUM/);
});

test('faults/a scene that crashed on a damaged record works after "Try again"', async () => {
  const planted = jest.spyOn(scenes, 'PasswordReset').mockReturnValue(Tiers);
  await app.visit('PasswordReset', {
    as: 'visitor',
    actionsBefore: [success(settings.plans.load, [{ id: 1 }])],
    sees: [texts.error.scene],
    async andThen(phone) {
      expect(takeComplaints().join()).toMatch('The scene PasswordReset failed');
      await phone.press(texts.button.tryAgain);
      phone.sees(/PREMIUM/);
    },
  });
  planted.mockRestore();
});
