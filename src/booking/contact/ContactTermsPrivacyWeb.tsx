import { settings } from '../../platform/settings';
import { WebPage } from '../../platform/WebPage';
import { currentLanguage } from '../../texts/localization';

/** The airline's page about privacy */
export const ContactTermsPrivacyWeb = () => (
  <WebPage url={settings.pages.privacyPolicy[currentLanguage()?.toLowerCase() === 'fr' ? 'fr' : 'en']} />
);
