import { Text, View } from 'react-native';

export function Kindlewick() {
  return (
    <View>
      <Text>Kindlewick</Text>
    </View>
  );
}
