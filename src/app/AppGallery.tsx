import { InsuranceOffersPage } from '../booking/insuranceOffers/InsuranceOffersPage';
import { DatesPage } from '../trip/dates/DatesPage';
import { PricesPage } from '../trip/prices/PricesPage';
import { Gallery, type GalleryPages } from '../ui/gallery/Gallery';
import { galleryPages } from '../ui/gallery/galleryPages';

/** The kit's components, then what features build of them */
const pages: GalleryPages = { ...galleryPages, prices: PricesPage, dates: DatesPage, insurance: InsuranceOffersPage };

export const AppGallery = () => <Gallery pages={pages} />;
