import { BarsPage } from './BarsPage';
import { CardsPage } from './CardsPage';
import { FieldsPage } from './FieldsPage';
import type { GalleryPages } from './Gallery';
import { ModalsPage } from './ModalsPage';
import { PicturesPage } from './PicturesPage';
import { TextAndButtonsPage } from './TextAndButtonsPage';

/** The kit's own pages */
export const galleryPages: GalleryPages = {
  'text-and-buttons': TextAndButtonsPage,
  fields: FieldsPage,
  bars: BarsPage,
  cards: CardsPage,
  modals: ModalsPage,
  pictures: PicturesPage,
};
