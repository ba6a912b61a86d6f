/*
 * Gathers the app's icons, marks, signs, scenes and bitmap images into one table, so that a screen
 * can ask for a picture by name alone. The table is built once, when the module loads, and the
 * type of valid names is derived from its keys. Picture looks an entry up and tells a photo from a
 * drawing by its `source` key. Several names may point to the same drawing object, as ic_counters
 * and ic_checkin_unavail do, so a change to that drawing shows under each of them. The viewBox of
 * an entry also gives its proportions to places that have to follow them.
 */
import tunis from '../../assets/images/img_tunis.webp';
import featherForCode from '../../assets/images/logo_quilvara_qr.png';
import { customColors } from '../styleUtils';
import { circle, type Drawing, icon, type Photo } from './drawing';
import * as icons from './icons.generated';
import * as marks from './marks';
import * as scenes from './scenes';
import * as signs from './signs';

/**
 * Colours that the helpers or several entries need get a short name here. Those with a single use,
 * such as mainRed or linkBlueColor, are read from customColors in the entry itself.
 */
const { mainBlue, darkBlue, darkGrey, darkGreen, errorRed, white, loyaltyGradientSecondColor: teal } = customColors;

/**
 * The colour is only a default: icon() leaves its shape without a fill, and Picture paints such
 * shapes with the caller's `color` first and this one second. Whether the icon looks solid or
 * outlined depends on the path alone; mdiStar and mdiStarOutline both pass through here.
 */
const filled = (path: string) => icon(path, mainBlue);
/**
 * Takes the same customColors entry that marks.ts uses for tolvinMark and tolvinFlower, so icons
 * and marks of the loyalty pages keep matching when that colour changes.
 */
const loyalty = (path: string) => icon(path, teal);
/**
 * Keeps the whole 24 × 24 box with its margin. The side menu's icon calls icon() directly instead,
 * because it needs a viewBox of its own.
 */
const header = (path: string) => icon(path, darkBlue);

// Chevrons and ticks are drawn small: their own margin is cut off, so that they meet the edge of texts around them.
const chevron = (path: string, color: string) => icon(path, color, '6 6.3 12 12');

/**
 * Drawn by hand on the same 24 × 24 box as the icon family, so it can go through the same helpers.
 * The nose is at x = 22 and the tail at x = 2; the wings reach from y = 2.5 to 21.5, which keeps
 * the body centred on y = 12 beside a line of text.
 */
const planeToTheRight =
  'M22 12C22 12.8 21.3 13.5 20.5 13.5L15 13.5L10 21.5L8 21.5L10.5 13.5L5 13.5L3.5 15.5L2 15.5L3 12L2 8.5L3.5 8.5L5 10.5L10.5 10.5L8 2.5L10 2.5L15 10.5L20.5 10.5C21.3 10.5 22 11.2 22 12Z';

/** Which picture is `qvx_ic_seat`? Every picture of the app stands here, under its own name. */
export const pictures = {
  // Headers: outlined
  ic_back: header(icons.mdiArrowLeft),
  qvx_ic_sidemenu: icon(icons.mdiMenu, darkBlue, '3 1.5 21 21'),
  qvx_ic_user: header(icons.mdiAccountCircleOutline),
  qvx_ic_notification: header(icons.mdiBellOutline),
  ic_filter: header(icons.mdiFilterOutline),
  ic_edit_passenger: icon(icons.mdiAccountEditOutline, mainBlue),
  ic_passenger_header: header(icons.mdiAccountOutline),

  // Arrows, ticks and the like
  ic_down_arrow: chevron(icons.mdiChevronDown, darkGrey),
  ic_dropdown_up: icon(icons.mdiChevronUp, mainBlue, '6 5.7 12 12'),
  qvx_arrow_right: icon(icons.mdiChevronRight, mainBlue, '4.3 4 16 16'),
  right_arrow: icon(icons.mdiArrowRight, white),
  ic_plus: filled(icons.mdiPlus),
  ic_minus: filled(icons.mdiMinus),
  ic_swap: filled(icons.mdiSwapVertical),
  qvx_ic_check: icon(icons.mdiCheckBold, mainBlue, '2.2 2.6 20 20'),
  ic_check_red: icon(icons.mdiCheckBold, customColors.mainRed, '2.2 2.6 20 20'),
  qvx_ic_checkin_check_green: icon(icons.mdiCheckCircle, darkGreen, '2 2 20 20'),
  ic_unticked: icon(icons.mdiCheckboxBlankCircleOutline, darkGrey, '2 2 20 20'),
  ic_failed: icon(icons.mdiCloseCircle, errorRed, '2 2 20 20'),
  qvx_ic_cancel_modal: icon(icons.mdiClose, darkGrey),
  ic_cancel_blue: filled(icons.mdiClose),
  qvx_ic_cancel_yellow: signs.amberClose,
  qvx_ic_info_yellow: signs.amberInfo,

  // Messages
  qvx_ic_caution: icon(icons.mdiAlertCircleOutline, errorRed),
  qvx_ic_success: icon(icons.mdiCheckCircleOutline, darkGreen),
  ic_info_grey: icon(icons.mdiInformationOutline, darkGrey),
  ic_info: filled(icons.mdiInformationOutline),
  qvx_ic_warning: signs.amberWarning,
  qvx_ic_caution_manage_booking: signs.amberWarning,
  qvx_ic_announcement: filled(icons.mdiBullhorn),

  // Forms and rows
  ic_visible: icon(icons.mdiEye, darkGrey),
  ic_hide: icon(icons.mdiEyeOff, darkGrey),
  ic_search_icon: icon(icons.mdiMagnify, darkGrey),
  ic_edit: icon(icons.mdiPencilOutline, customColors.linkBlueColor),
  ic_copy: filled(icons.mdiContentCopy),
  ic_share: filled(icons.mdiShareVariant),
  ic_remove: filled(icons.mdiTrashCan),
  ic_star: filled(icons.mdiStar),
  ic_star_outline: filled(icons.mdiStarOutline),
  qvx_ic_location: filled(icons.mdiMapMarker),
  // On a map, white within and around it
  ic_map_pin: {
    shapes: [
      { path: icons.mdiMapMarker, fill: white, line: 2 },
      { path: circle(12, 9, 3), fill: white },
      { path: icons.mdiMapMarker },
    ],
    color: mainBlue,
    viewBox: '3 0 18 23',
  },
  ic_location_departure: filled(icons.mdiMapMarkerOutline),
  qvx_ic_calendar: filled(icons.mdiCalendarMonth),
  ic_ticket: filled(icons.mdiTicketConfirmation),
  ic_passenger: filled(icons.mdiAccount),
  ic_passengers: filled(icons.mdiAccountMultiple),
  ic_child: filled(icons.mdiHumanChild),
  ic_infant: filled(icons.mdiBabyCarriage),
  ic_adultwittinfant: filled(icons.mdiAccountChild),
  qvx_ic_medical_blue: filled(icons.mdiWheelchairAccessibility),
  ic_language: filled(icons.mdiTranslate),
  ic_currency: filled(icons.mdiCashMultiple),
  ic_bell: filled(icons.mdiBell),

  // Flights
  qvx_ic_flight_row_plane_blue: filled(planeToTheRight),
  ic_flight_row_plane: icon(planeToTheRight, customColors.black),
  qvx_ic_loyalty_plane: loyalty(planeToTheRight),
  ic_departure: filled(icons.mdiAirplaneTakeoff),
  ic_arrival: filled(icons.mdiAirplaneLanding),
  qvx_ic_status_landed: icon(icons.mdiAirplaneLanding, white),
  qvx_ic_status_clock: icon(icons.mdiClock, white),
  qvx_ic_bookflight: icon(icons.mdiAirplaneTakeoff, white),
  qvx_ic_calendar_departure: scenes.departureDay,
  qvx_ic_calendar_return: scenes.returnDay,

  // Steps of a booking and of a check-in
  qvx_ic_breadcrumb_search: filled(icons.mdiMagnify),
  qvx_ic_breadcrumb_plane: filled(icons.mdiAirplane),
  qvx_ic_breadcrumb_person: filled(icons.mdiAccount),
  qvx_ic_breadcrumb_services: filled(icons.mdiBagSuitcase),
  qvx_ic_breadcrumb_payment: filled(icons.mdiCreditCardOutline),

  // Home and the side menu
  qvx_ic_managebooking: filled(icons.mdiCalendarEdit),
  qvx_ic_servicesplus: filled(icons.mdiRoomService),
  qvx_ic_flightstatus: filled(icons.mdiAirplaneClock),
  qvx_ic_tolvin: marks.tolvinFlower,
  qvx_ic_home_boarding_pass: scenes.passTab,
  qvx_home: filled(icons.mdiHome),
  qvx_ic_pointsofsale: filled(icons.mdiStorefront),
  qvx_ic_customer: filled(icons.mdiFaceAgent),
  qvx_ic_contact: filled(icons.mdiPhone),
  qvx_ic_settings: filled(icons.mdiCog),
  qvx_ic_logout: icon(icons.mdiLogout, white),

  // Services
  qvx_ic_seat: signs.seat,
  qvx_ic_seat_selected: signs.chosenSeat,
  qvx_ic_seat_ssr: filled(icons.mdiSeatReclineNormal),
  qvx_ic_meal_ssr: filled(icons.mdiSilverwareForkKnife),
  qvx_ic_baggage_ssr: filled(icons.mdiBagSuitcase),
  ic_hand_baggage: filled(icons.mdiBagPersonal),
  qvx_ic_vip_ssr: filled(icons.mdiCrown),
  qvx_ic_sports_ssr: filled(icons.mdiTennis),
  qvx_ic_pet_ssr: filled(icons.mdiPaw),
  ic_travelinsurance: filled(icons.mdiShieldAirplane),
  qvx_ic_services_car: filled(icons.mdiCarKey),
  qvx_ic_services_hotel: filled(icons.mdiBed),
  qvx_ic_services_taxi: filled(icons.mdiTaxi),
  food_dummy: scenes.meal,

  // Manage booking
  qvx_ic_managebooking_search: icon(icons.mdiCalendarEdit, white),
  qvx_ic_mbk_flight_change: filled(icons.mdiAirplaneEdit),
  qvx_ic_mbk_additional_services: filled(icons.mdiRoomService),
  qvx_ic_mbk_checkin: filled(icons.mdiAccountCheck),
  qvx_ic_cancel_booking: filled(icons.mdiAirplaneRemove),
  qvx_ic_purchase_reservation: filled(icons.mdiCreditCard),
  qvx_ic_paylater: filled(icons.mdiCalendarClock),
  qvx_ic_mbk_change_contact: filled(icons.mdiAccountEdit),

  // Check-in
  qvx_ic_checkin: icon(icons.mdiCellphoneCheck, white),
  ic_checkin_unavail: signs.desk,
  ic_counters: signs.desk,
  ic_document_scan: signs.documentScan,
  ic_explosives: signs.dangerousGoods.explosives,
  ic_flammable_solids: signs.dangerousGoods.flammableSolids,
  ic_radioactive_materials: signs.dangerousGoods.radioactive,
  ic_corrosive_materials: signs.dangerousGoods.corrosive,
  ic_flammable_liquids: signs.dangerousGoods.flammableLiquids,
  ic_flammable_gases: signs.dangerousGoods.flammableGases,
  ic_poisons: signs.dangerousGoods.poisons,
  ic_oxidizers: signs.dangerousGoods.oxidizers,
  qvx_boarding_pass: scenes.validPass,
  qvx_boarding_pass_refused: scenes.refusedPass,

  // Members
  qvx_loyalty_my_tickets: loyalty(icons.mdiTicketConfirmation),
  qvx_loyalty_my_information: loyalty(icons.mdiCardAccountDetails),
  qvx_loyalty_my_points: loyalty(icons.mdiStarCircle),
  qvx_loyalty_missing_points: loyalty(icons.mdiStarPlus),
  qvx_ic_family: loyalty(icons.mdiAccountGroup),
  qvx_tolvin_white: marks.whiteTier,
  qvx_tolvin_silver: marks.silverTier,
  qvx_tolvin_gold: marks.goldTier,
  qvx_card_blue_flower: marks.cardFlowers,
  qvx_card_white_with_border: scenes.whiteCard,
  qvx_card_silver: scenes.silverCard,
  qvx_card_gold: scenes.goldCard,
  qvx_ic_right_arrow_card: loyalty(icons.mdiArrowRight),

  // Marks: tinted white, they suit dark ground.
  qvx_logo_quilvara: marks.quilvaraMark,
  logo_quilvara: marks.quilvaraMark,
  qvx_logo_quilvara_plain: marks.quilvaraMarkPlain,
  qvx_feather: marks.quilvaraFeather,
  logo_quilvara_qr: { source: featherForCode, viewBox: '0 0 96 96' },
  qvx_logo_tolvine: marks.tolvinMark,

  // Grounds and scenes
  qvx_bg_gradient: scenes.blueGround,
  qvx_ic_background: scenes.blueGround,
  qvx_ic_background_map: scenes.mapOfDots,
  qvx_img_plane: scenes.plane,
  qvx_loyalty_bg: scenes.loyaltyGround,
  qvx_loyalty_member_bg: scenes.loyaltyGround,
  img_tunis: { source: tunis, viewBox: '0 0 720 800' },
} as const satisfies Record<string, Drawing | Photo>;

/**
 * The names stay literal because the table is checked with `satisfies`; annotating it as a
 * Record<string, …> would widen this type to string and let misspelt names compile. Renaming or
 * removing an entry therefore shows up as a type error wherever the old name is written out.
 */
export type PictureName = keyof typeof pictures;

/** A picture's own size, for places that follow its proportions */
export function pictureSize(name: PictureName) {
  // Skips the origin and keeps the last two numbers: '0 0 240 40' gives 240 and 40. The split
  // needs exactly one space between the numbers, so a viewBox written with commas, though valid in
  // SVG, would break the size. Photos carry a viewBox for this function alone, since Picture
  // doesn't read it when it draws an image.
  const [, , width, height] = pictures[name].viewBox.split(' ').map(Number);
  // These are units of the drawing, not a size meant for the screen, so use them as a ratio. The
  // mark of 410 × 100 at a height of 30 needs a width of 30 × 410 / 100 = 123. A cropped icon
  // reports its crop: ic_down_arrow gives 12 × 12.
  return { width, height };
}
