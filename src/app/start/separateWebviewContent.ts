import type { CmsPage } from '../../gateway/contentRecords';
import type { WebviewContent } from '../initialSlice';

/** The information pages by kind, the last of each. Three kinds may have several pages: there the last comes first. */
export function separateWebviewContent(pages: CmsPage[]): WebviewContent {
  // Screens show the entry of a page that is missing here, but not that of an absent one
  const content: WebviewContent = {
    bookingInformation: [],
    travelInformation: [],
    faresAndFees: [],
    specialOffers: {},
    contactUs: {},
    termsAndConditions: {},
    termsOfAirTravel: {},
    privacyPolicy: {},
    refundRules: {},
    checkinRules: {},
    airCarriage: {},
  };
  for (const page of pages) {
    switch (page.key) {
      case 'bookingInformation':
      case 'travelInformation':
      case 'faresAndFees':
        content[page.key] = [page, ...(content[page.key] ?? [])];
        break;
      case 'specialOffers':
      case 'contactUs':
      case 'emailUs':
      case 'customerAssistance':
      case 'termsAndConditions':
      case 'termsOfAirTravel':
      case 'privacyPolicy':
      case 'refundRules':
      case 'checkinRules':
      case 'airCarriage':
        content[page.key] = page;
    }
  }
  return content;
}
