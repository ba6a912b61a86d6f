import { Camera, Map as MapLibre, Marker } from '@maplibre/maplibre-react-native';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { boundsOf, type Place } from './mapRegion';
import { hasStreets, mapStyle } from './mapStyle';

type Props = {
  /** Where it opens: the region shows whole, however the map is cut */
  center: Place;
  degrees: number;
  /** The pin's lower end stands at the place. A screen reader says its label. */
  markers: readonly (Place & { label: string; onPress?: () => void })[];
  pin: ReactElement;
};

/** A map to move about on. What it shows at first is all that the caller decides. */
export const MapView = ({ center, degrees, markers, pin }: Props) => (
  <MapLibre
    mapStyle={mapStyle}
    logo={false}
    compass={false}
    touchPitch={false}
    touchRotate={false}
    attribution={hasStreets}
    attributionPosition={{ top: 8, right: 8 }}
  >
    <Camera initialViewState={{ bounds: boundsOf(center, degrees) }} />
    {markers.map(({ latitude, longitude, label, onPress }, i) => (
      <Marker key={i} lngLat={[longitude, latitude]} anchor="bottom" onPress={onPress}>
        <View accessible accessibilityLabel={label} accessibilityRole={onPress ? 'button' : 'image'}>
          {pin}
        </View>
      </Marker>
    ))}
  </MapLibre>
);
