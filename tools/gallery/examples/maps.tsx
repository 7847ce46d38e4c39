import { useState } from 'react';
import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Button } from '../../../app/design/Button';
import { Icon } from '../../../app/design/Icon';
import { Row } from '../../../app/design/Row';
import { DefaultDropShadowStyle, Palette } from '../../../app/design/tokens';
import { images } from '../../../app/texts/assets';
import { PlacesMap } from '../../../app/widgets/Map';
import type { Examples } from './types';

const london = { latitude: 51.5, longitude: -0.12 };
const towns = {
  London: london,
  Brighton: { latitude: 50.82, longitude: -0.14 },
  Lyon: { latitude: 45.76, longitude: 4.84 },
  Lisbon: { latitude: 38.72, longitude: -9.14 },
  Sydney: { latitude: -33.87, longitude: 151.21 },
};
const places = Object.entries(towns).map(([id, location]) => ({ id, location, title: '' }));

const pin = (
  <View style={DefaultDropShadowStyle}>
    <Icon name="pin" color={Palette.Accent.color()} />
  </View>
);

const bubble = (count: number) => (
  <View
    style={{
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: Palette.Primary.color(),
    }}
  >
    <Body small white>
      {String(count)}
    </Body>
  </View>
);

function SearchMap() {
  const [zoomLevel, setZoomLevel] = useState(5);
  const [selected, setSelected] = useState('Lyon');
  const [report, setReport] = useState('not moved by hand');
  const items = places.map((place) => ({
    ...place,
    title: place.id,
    selected: place.id === selected,
    source: place.id === selected ? images.mapSelectedPin : images.mapUnselectedPin,
  }));
  return (
    <View>
      <PlacesMap
        centerCoordinate={towns[selected as keyof typeof towns]}
        items={items}
        onChange={({ west, east }) => setReport(`moved to ${Math.round(west)}° … ${Math.round(east)}°`)}
        onMarkerSelect={({ id }) => setSelected(id)}
        scrollEnabled
        style={{ height: 500 }}
        zoomLevel={zoomLevel}
      />
      <Row space>
        <Button small primaryColor text="Closer" onPress={() => setZoomLevel(Math.min(zoomLevel + 1, 13))} />
        <Button small primaryColor text="Farther" onPress={() => setZoomLevel(Math.max(zoomLevel - 1, 1))} />
        <Button small primaryColor text="Sydney" onPress={() => setSelected('Sydney')} />
      </Row>
      <Body small darkGrey>{`${selected}, zoom ${zoomLevel}, ${report}`}</Body>
    </View>
  );
}

export const maps: Examples = {
  'where a home is': (
    <PlacesMap
      centerCoordinate={london}
      items={[{ id: 'home', location: london, title: 'London', view: pin }]}
      style={{ height: 250 }}
    />
  ),
  'all places in view': (
    <PlacesMap
      items={places.map((place, index) => ({ ...place, view: bubble(index * 7 + 1) }))}
      style={{ height: 250 }}
    />
  ),
  'results of a search': <SearchMap />,
  'no places': <PlacesMap items={[]} style={{ height: 120 }} />,
};
