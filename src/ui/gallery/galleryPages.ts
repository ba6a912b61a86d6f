import type { ComponentType } from 'react';
import { BarsPage } from './BarsPage';
import { CardsPage } from './CardsPage';
import { FieldsPage } from './FieldsPage';
import { ModalsPage } from './ModalsPage';
import { PicturesPage } from './PicturesPage';
import { TextAndButtonsPage } from './TextAndButtonsPage';

/** One page a group of components, by the name that its address and tab show */
export const galleryPages: Readonly<Record<string, ComponentType>> = {
  'text-and-buttons': TextAndButtonsPage,
  fields: FieldsPage,
  bars: BarsPage,
  cards: CardsPage,
  modals: ModalsPage,
  pictures: PicturesPage,
};
