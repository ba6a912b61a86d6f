import 'maplibre-gl/dist/maplibre-gl.css';
import { AttributionControl, Map as MapLibre, Marker } from 'maplibre-gl';
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import type { MapView as NativeMapView } from './MapView.native';
import { boundsOf } from './mapRegion';
import { hasStreets, mapStyle } from './mapStyle';

type Props = ComponentProps<typeof NativeMapView>;

export function MapView({ center, degrees, markers, pin }: Props) {
  const place = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<MapLibre>();
  const [bounds] = useState(() => boundsOf(center, degrees));
  useEffect(() => {
    if (!place.current) return;
    const opened = openMap(place.current, bounds);
    setMap(opened);
    return () => opened?.remove();
  }, [bounds]);
  return (
    <div ref={place} style={{ flex: 1 }}>
      {map &&
        markers.map((marker, i) => (
          <Pin key={i} map={map} {...marker}>
            {pin}
          </Pin>
        ))}
    </div>
  );
}

/** A browser that can't draw it shows the rest of the page. */
function openMap(container: HTMLElement, bounds: [number, number, number, number]): MapLibre | undefined {
  try {
    const map = new MapLibre({
      container,
      style: mapStyle,
      bounds,
      attributionControl: false,
      dragRotate: false,
      pitchWithRotate: false,
    });
    map.touchZoomRotate.disableRotation();
    if (hasStreets) map.addControl(new AttributionControl({ compact: true }), 'top-right');
    return map;
  } catch {
    return undefined;
  }
}

type PinProps = Props['markers'][number] & { map: MapLibre; children: ReactNode };

/** The map carries an element of the page's own, so that a marker is drawn and pressed like anything else */
function Pin({ map, latitude, longitude, label, onPress, children }: PinProps) {
  // Without these, it would call itself a button named "Map marker"
  const [element] = useState(() => Object.assign(document.createElement('div'), { role: 'none', ariaLabel: '' }));
  useEffect(() => {
    const marker = new Marker({ element, anchor: 'bottom' }).setLngLat([longitude, latitude]).addTo(map);
    return () => {
      marker.remove();
    };
  }, [map, element, longitude, latitude]);
  return createPortal(
    onPress ? (
      <button type="button" aria-label={label} onClick={onPress} style={plain}>
        {children}
      </button>
    ) : (
      <div role="img" aria-label={label}>
        {children}
      </div>
    ),
    element,
  );
}

const plain = {
  display: 'grid',
  placeItems: 'center',
  minWidth: 24,
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
};
