import type { ComponentType } from 'react';
import { ModalsPage } from './ModalsPage';
import { PicturesPage } from './PicturesPage';
import { TextAndButtonsPage } from './TextAndButtonsPage';

/** One page a group of components, by the name that its address and tab show */
export const galleryPages: Readonly<Record<string, ComponentType>> = {
  'text-and-buttons': TextAndButtonsPage,
  modals: ModalsPage,
  pictures: PicturesPage,
};
