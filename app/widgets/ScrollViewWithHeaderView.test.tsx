/*
 * Runs the shared header contract on `ScrollViewWithHeaderView`, with a `false` child between
 * header and text.
 */
import { Text } from 'react-native';
import { testHeaderContract } from '../testing/headerContract';
import { ScrollViewWithHeaderView } from './ScrollViewWithHeaderView';

testHeaderContract((header, props) => (
  <ScrollViewWithHeaderView {...props}>
    {header}
    {false}
    <Text>content</Text>
  </ScrollViewWithHeaderView>
));
