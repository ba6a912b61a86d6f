import { currentLanguage, translate } from '../../texts/localization';

/** What a screen reader says of whatever circles until something is there */
export const saysLoading = () =>
  ({
    accessible: true,
    accessibilityRole: 'progressbar',
    accessibilityLabel: translate('spoken_loading'),
    accessibilityLanguage: currentLanguage(),
  }) as const;
