import { settings } from '../../platform/settings';
import { WebPage } from '../../platform/WebPage';
import { inLanguage } from '../../texts/appLanguages';
import { currentLanguage } from '../../texts/localization';

/** The airline's page about privacy */
export const ContactTermsPrivacyWeb = () => (
  <WebPage url={inLanguage(currentLanguage(), settings.pages.privacyPolicy)} />
);
