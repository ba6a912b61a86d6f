import * as icons from './icons.generated';

export type Shape = {
  path: string;
  /** A colour of its own; without one the shape takes the picture's colour */
  fill?: string;
  opacity?: number;
  /** Degrees, around the middle */
  turn?: number;
};

export type Drawing = {
  shapes: readonly Shape[];
  /** What is drawn when the caller gives no colour */
  color: string;
  viewBox: string;
};

const mainBlue = '#014A99';
const darkBlue = '#06284E';
const darkGrey = '#4a4a4a';
const amber = '#FEA702';

const icon = (path: string, color = mainBlue, viewBox = '0 0 24 24'): Drawing => ({
  shapes: [{ path }],
  color,
  viewBox,
});

const plane = (color: string): Drawing => ({
  ...icon(icons.mdiAirplane, color),
  shapes: [{ path: icons.mdiAirplane, turn: 45 }],
});
const disc = 'M12 2a10 10 0 1 1 0 20a10 10 0 1 1 0-20z';

/** Which picture is `qvx_ic_seat`: every picture of the app under its own name. */
export const pictures = {
  ic_back: icon(icons.mdiArrowLeft, darkBlue),
  ic_down_arrow: icon(icons.mdiChevronDown, darkGrey, '5 5 14 14'),
  ic_dropdown_up: icon(icons.mdiChevronUp, mainBlue, '5 5 14 14'),
  ic_hide: icon(icons.mdiEyeOff, darkGrey),
  ic_visible: icon(icons.mdiEye, darkGrey),
  ic_info_grey: icon(icons.mdiInformationOutline, darkGrey),
  ic_search_icon: icon(icons.mdiMagnify, darkGrey),
  qvx_arrow_right: icon(icons.mdiChevronRight, mainBlue, '5 5 14 14'),
  qvx_ic_breadcrumb_payment: icon(icons.mdiCreditCardOutline),
  qvx_ic_breadcrumb_person: icon(icons.mdiAccount),
  qvx_ic_breadcrumb_plane: icon(icons.mdiAirplane),
  qvx_ic_breadcrumb_search: icon(icons.mdiMagnify),
  qvx_ic_breadcrumb_services: icon(icons.mdiBagSuitcase),
  qvx_ic_cancel_modal: icon(icons.mdiClose, darkGrey),
  qvx_ic_cancel_yellow: {
    shapes: [
      { path: disc, fill: amber },
      {
        path: 'M16.2 9.2L14.8 7.8 12 10.6 9.2 7.8 7.8 9.2 10.6 12 7.8 14.8 9.2 16.2 12 13.4 14.8 16.2 16.2 14.8 13.4 12z',
      },
    ],
    color: darkBlue,
    viewBox: '0 0 24 24',
  },
  qvx_ic_caution: icon(icons.mdiAlertCircleOutline, '#E02020'),
  qvx_ic_check: icon(icons.mdiCheckBold),
  qvx_ic_flight_row_plane_blue: plane(mainBlue),
  qvx_ic_info_yellow: {
    shapes: [{ path: disc, fill: amber }, { path: 'M10.7 6.4h2.6v2.6h-2.6zM10.7 10.4h2.6v7.2h-2.6z' }],
    color: darkBlue,
    viewBox: '0 0 24 24',
  },
  qvx_ic_loyalty_plane: plane('#4E7E8F'),
  qvx_ic_paylater: icon(icons.mdiCalendarClock),
  qvx_ic_success: icon(icons.mdiCheckCircleOutline, '#317638'),
  qvx_ic_warning: icon(icons.mdiAlertOutline, amber),
  qvx_ic_sidemenu: icon(icons.mdiMenu, darkBlue),
} as const satisfies Record<string, Drawing>;
export type PictureName = keyof typeof pictures;
