import { DatesPage } from '../booking/dates/DatesPage';
import { PricesPage } from '../booking/prices/PricesPage';
import { Gallery, type GalleryPages } from '../ui/gallery/Gallery';
import { galleryPages } from '../ui/gallery/galleryPages';

/** The kit's components, then what features build of them */
const pages: GalleryPages = { ...galleryPages, prices: PricesPage, dates: DatesPage };

export const AppGallery = () => <Gallery pages={pages} />;
