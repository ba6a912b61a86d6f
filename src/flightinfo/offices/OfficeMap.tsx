import { memo } from 'react';
import type { PointOfSale } from '../../gateway/contentRecords';
import { MapView } from '../../platform/MapView';
import type { Place } from '../../platform/mapRegion';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { placeOf } from './officeRules';

type Props = {
  center: Place;
  degrees: number;
  offices: PointOfSale[];
  onPress?: (office: PointOfSale) => void;
};

/** A map with a marker at every office whose place is known. Drawn once: each time, phones are told the whole map anew. */
export const OfficeMap = memo(function OfficeMap({ center, degrees, offices, onPress }: Props) {
  return (
    <MapView
      center={center}
      degrees={degrees}
      markers={offices.flatMap((office) => {
        const place = placeOf(office);
        const label = [office.title, office.city].filter(Boolean).join(', ');
        return place ? [{ ...place, label, onPress: onPress && (() => onPress(office)) }] : [];
      })}
      pin={<Picture name="ic_map_pin" width={sizes.ns_18} height={sizes.ns_23} />}
    />
  );
});
