import type { StyleSpecification } from 'maplibre-gl';
import { land } from './land.generated';
import { settings } from './settings';

/** Whether the map shows streets, so that it's of use up close */
export const hasStreets = settings.mapStyle !== '';

// Phones and the browser name fonts differently; this map has none
const landAndBorders: Omit<StyleSpecification, 'font-faces'> = {
  version: 8,
  sources: { land: { type: 'geojson', data: land } },
  layers: [
    { id: 'sea', type: 'background', paint: { 'background-color': '#D9E8F6' } },
    { id: 'land', type: 'fill', source: 'land', paint: { 'fill-color': '#FBFBFB' } },
    { id: 'borders', type: 'line', source: 'land', paint: { 'line-color': '#B8C5C8', 'line-width': 0.7 } },
  ],
};

export const mapStyle = settings.mapStyle || landAndBorders;
