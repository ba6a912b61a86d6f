/*
 * Builds the actions that the loyalty screens dispatch and declares, in LoyaltyPayloads, what many
 * of them carry. The creators do no work of their own: they put their arguments into a payload,
 * and sagas or reducers act on the type. Most of the parameter types are looked up in
 * LoyaltyPayloads or LoyaltyState, so a change there reaches the creators through the compiler.
 * Some types built here have no entry in LoyaltyPayloads, and their payload is checked through
 * AppAction alone.
 */
import type { RefObject } from 'react';
import type { Camera } from '../platform/BackCamera';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { Navigation } from '../store/navigationRef';
import type { ValidationField } from '../ui/fields/validationUtils';
import type { Edit } from './answerEdits';
import type { LoyaltyState } from './loyaltySlice';
import type { MemberEdit } from './profile/memberEdits';
import type { ReservationListItem } from './tickets/reservationList';

/**
 * Picked from the state, so that the edits below can name only fields their form really has.
 * Renaming one of these forms in LoyaltyState stops this from compiling until the name is changed
 * here too.
 */
type Forms = Pick<
  LoyaltyState,
  | 'logInValidationModel'
  | 'forgetPasswordValidationModel'
  | 'myTicketsValidationModel'
  | 'myPointsValidationModel'
  | 'familyInviteValidationModel'
>;

/** The menu's navigation, which closes it once the member is gone */
type Menu = { closeDrawer: () => void };

/** Where a request comes from decides where its answer leads. */
type Asked<Flow> = { navigation: Navigation; flow: Flow };

/**
 * Maps an action type to its payload, with undefined for an action that carries nothing. A handler
 * gets at the same shape by name: AppAction<'LY_REMOVE_RELATIONSHIP'> in the family saga has a
 * payload with relationshipId. Changing an entry therefore touches both the creator and the
 * handler.
 */
export type LoyaltyPayloads = {
  // Signing in, up and out
  LY_AUTO_LOGGED_IN: Navigation;
  /**
   * An edit carries text, type and editType, and is bound to one form, so a field of another form
   * is refused at compile time.
   */
  LY_LOGIN_VALUE_CHANGED: Edit<Forms['logInValidationModel']>;
  /**
   * The flow is optional and a free string here, whereas Asked limits it to the names listed with
   * it.
   */
  LY_LOGIN: { navigation: Navigation; flow?: string };
  LY_RESET_LOGIN_VALUES: undefined;
  LY_REMEMBER_ME: undefined;
  /**
   * Asks for closeDrawer and nothing more, so any object with that method will do.
   */
  LY_LOG_OUT_OPERATIONS: Menu;
  LY_SIGNUP_VALUE_CHANGED: MemberEdit;
  /**
   * The navigation is the payload itself here, not a property of it as in LY_LOGIN. A handler has
   * to follow the entry, because both forms occur in this map.
   */
  LY_SIGN_UP: Navigation;
  LY_RESET_SIGN_UP_PROPS: undefined;
  LY_IS_TERMS_CHECKED: boolean;
  LY_FORGOT_PASSWORD_VALUE_CHANGED: Edit<Forms['forgetPasswordValidationModel']>;
  LY_FORGET_PASSWORD: Navigation;
  LY_RESET_FORGET_PASSWORD_PROPS: undefined;

  // The member's own data
  LY_MEMBER_INFO_CHANGED: MemberEdit;
  LY_SET_MEMBER_INFO: Navigation;
  LY_CHANGE_MEMBER_PIN: undefined;
  LY_VERIFY_PERSONAL_INFO_VALIDATION_MODEL: undefined;

  // Tickets and points
  LY_GET_RESERVATION_LIST: Asked<'MemberScreen' | 'MyTicketsFilter'>;
  LY_DATE_RESERVATION_LIST_VALUE_CHANGED: Edit<Forms['myTicketsValidationModel']>;
  /**
   * The type inside the payload says which of two destinations is meant. It is separate from the
   * action's own type, which stays the same for both.
   */
  LY_MY_TICKETS_TO_MBK_CHECK_IN: {
    type: 'manageBooking' | 'checkin';
    item: ReservationListItem;
    navigation: Navigation;
  };
  LY_MEMBER_CARD_DATA: Navigation;
  LY_GET_MY_POINTS: Asked<'MyPoints' | 'MyPointsFilterScreen'>;
  LY_DATE_MY_POINTS_VALUE_CHANGED: Edit<Forms['myPointsValidationModel']>;
  LY_RESET_MY_POINTS_PROPS: undefined;
  LY_MISSING_POINTS: undefined;
  /**
   * The fields are spelled out instead of picked from one form, because they are spread over
   * several: the flight date is shared, while the ticket number and the booking number belong to
   * different ones.
   */
  LY_MISSING_POINTS_VALUE_CHANGED: Edit<Record<'flightDate' | 'ticketNumber' | 'bookingNumber', ValidationField>>;
  /** Address of the picture's file */
  SAVE_TO_GALLERY: string;

  // Family
  LY_LOAD_FAMILY_MANAGEMENT: Asked<'MemberScreen'>;
  LY_FAMILY_INVITE_VALUE_CHANGED: Edit<Forms['familyInviteValidationModel']>;
  /**
   * Carries the ref and not the camera, so current is looked up when the action is handled. It may
   * be null by then, as the type says.
   */
  CAPTURE_DOCUMENT_PHOTO: { cameraRef: RefObject<Camera | null>; navigation: Navigation };
  CAPTURE_DOCUMENT: { navigation: Navigation };
  LY_SUBMIT_INVITATION: undefined;
  /**
   * The request is identified by the membership number, not by a relationship id as in the removal
   * below. A decision of false is a proper answer too and is sent on as isAccepted: false.
   */
  LY_EVALUATE_RELATIONSHIP: { decision: boolean; toMembershipId: string };
  LY_REMOVE_RELATIONSHIP: { relationshipId: string };

  // The phone in the member's profile. No screen raises them.
  CM_INSERT_FCM_TOKEN: undefined;
  CM_INACTIVATE_PROFILE_DEVICE: undefined;
};

// Signing in, up and out

export const lyLoginValueChanged = (
  text: LoyaltyPayloads['LY_LOGIN_VALUE_CHANGED']['text'],
  type: LoyaltyPayloads['LY_LOGIN_VALUE_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_LOGIN_VALUE_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_LOGIN_VALUE_CHANGED, payload: { text, type, editType } });

/** From the passengers of a booking ("BOOKING"), signing in leads back there. */
export const lyLogin = (navigation: Navigation, flow?: string): AppAction => ({
  type: actionTypes.LY_LOGIN,
  payload: { navigation, flow },
});

export const lyResetLoginValues = (): AppAction => ({ type: actionTypes.LY_RESET_LOGIN_VALUES });

/**
 * Carries no value, so the action by itself doesn't tell whether remembering is being turned on or
 * off.
 */
export const lyRememberMe = (): AppAction => ({ type: actionTypes.LY_REMEMBER_ME });

/** Asks whether to sign out, or no longer. */
export const lyShowHideLogoutModal = (isOpen: boolean): AppAction => ({
  type: actionTypes.LY_SET_LOGOUT_MODEL_OPEN,
  payload: isOpen,
});

/** Signs the member out, then closes the menu. */
export const lyLogoutOperations = (navigation: Menu): AppAction => ({
  type: actionTypes.LY_LOG_OUT_OPERATIONS,
  payload: navigation,
});

/**
 * Takes its argument types from the payload's entry, as the other creators for changed values do.
 * Left out, editType is still a key of the payload, with undefined as its value.
 */
export const lySignupValueChanged = (
  text: LoyaltyPayloads['LY_SIGNUP_VALUE_CHANGED']['text'],
  type: LoyaltyPayloads['LY_SIGNUP_VALUE_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_SIGNUP_VALUE_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_SIGNUP_VALUE_CHANGED, payload: { text, type, editType } });

/**
 * A different action from the terms being checked, which follows. Both carry a plain boolean, so
 * the compiler wouldn't notice if the two were swapped.
 */
export const lyConfirmConditions = (isConfirmed: boolean): AppAction => ({
  type: actionTypes.LY_CONFIRM_CONDITIONS,
  payload: isConfirmed,
});

export const isTermsCheckedLoyalty = (isChecked: boolean): AppAction => ({
  type: actionTypes.LY_IS_TERMS_CHECKED,
  payload: isChecked,
});

/**
 * Hands over the navigation alone. What was typed isn't part of the action: it has travelled field
 * by field through lySignupValueChanged.
 */
export const lySignUp = (navigation: Navigation): AppAction => ({
  type: actionTypes.LY_SIGN_UP,
  payload: navigation,
});

export const lyResetSignUpProps = (): AppAction => ({ type: actionTypes.LY_RESET_SIGN_UP_PROPS });

export const lyForgotPasswordValueChanged = (
  text: LoyaltyPayloads['LY_FORGOT_PASSWORD_VALUE_CHANGED']['text'],
  type: LoyaltyPayloads['LY_FORGOT_PASSWORD_VALUE_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_FORGOT_PASSWORD_VALUE_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_FORGOT_PASSWORD_VALUE_CHANGED, payload: { text, type, editType } });

/** Has a new PIN sent. */
export const lyForgetPassword = (navigation: Navigation): AppAction => ({
  type: actionTypes.LY_FORGET_PASSWORD,
  payload: navigation,
});

export const lyResetForgetPasswordProps = (): AppAction => ({ type: actionTypes.LY_RESET_FORGET_PASSWORD_PROPS });

// The member's own data

export const lyMemberInfoChanged = (
  text: LoyaltyPayloads['LY_MEMBER_INFO_CHANGED']['text'],
  type: LoyaltyPayloads['LY_MEMBER_INFO_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_MEMBER_INFO_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_MEMBER_INFO_CHANGED, payload: { text, type, editType } });

/**
 * The type says SET where the name says update. The edited data isn't in the payload, which holds
 * just the navigation.
 */
export const lyUpdateMemberInfo = (navigation: Navigation): AppAction => ({
  type: actionTypes.LY_SET_MEMBER_INFO,
  payload: navigation,
});

/** Drops what was edited but not saved. */
export const lyVerifyPersonalInfoValidationModel = (): AppAction => ({
  type: actionTypes.LY_VERIFY_PERSONAL_INFO_VALIDATION_MODEL,
});

// Tickets

export const lyGetReservationList = (
  navigation: Navigation,
  flow: LoyaltyPayloads['LY_GET_RESERVATION_LIST']['flow'],
): AppAction => ({
  type: actionTypes.LY_GET_RESERVATION_LIST,
  payload: { navigation, flow },
});

/**
 * Covers the dates of the tickets form, startDate and endDate, one field for each action.
 */
export const lyDateReservationListValueChanged = (
  text: LoyaltyPayloads['LY_DATE_RESERVATION_LIST_VALUE_CHANGED']['text'],
  type: LoyaltyPayloads['LY_DATE_RESERVATION_LIST_VALUE_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_DATE_RESERVATION_LIST_VALUE_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_DATE_RESERVATION_LIST_VALUE_CHANGED, payload: { text, type, editType } });

/**
 * The argument's type comes from the state's own field, so a new kind of search is added in
 * LoyaltyState and is accepted here without a change.
 */
export const lySetReservationListSearchType = (searchType: LoyaltyState['reservationListSearchType']): AppAction => ({
  type: actionTypes.LY_SET_RESERVATION_LIST_SEARCH_TYPE,
  payload: searchType,
});

export const lyResetMyTicketsProps = (): AppAction => ({ type: actionTypes.LY_RESET_MY_TICKETS_PROPS });

export const lySwitchMyTicketsResultType = (resultType: LoyaltyState['myTicketsResultType']): AppAction => ({
  type: actionTypes.LY_SWITCH_MY_TICKETS_RESULT_TYPE,
  payload: resultType,
});

/** Opens a ticket's booking. */
export const lyMyTicketsToMbkCheckin = (
  type: LoyaltyPayloads['LY_MY_TICKETS_TO_MBK_CHECK_IN']['type'],
  item: ReservationListItem,
  navigation: Navigation,
): AppAction => ({
  type: actionTypes.LY_MY_TICKETS_TO_MBK_CHECK_IN,
  payload: { type, item, navigation },
});

/**
 * Serves both opening and closing: true opens the filter, false closes it. Since the wanted state
 * is given outright, dispatching the same value twice asks for nothing new.
 */
export const lyShowHideMyTicketsFilter = (isOpen: boolean): AppAction => ({
  type: actionTypes.LY_SET_IS_MY_TICKETS_FILTER_OPEN,
  payload: isOpen,
});

// Card and points

/** Keeps a picture's file among the device's photos. */
export const saveToGallery = (uri: string): AppAction => ({
  type: actionTypes.SAVE_TO_GALLERY,
  payload: uri,
});

export const lyMemberCardData = (navigation: Navigation): AppAction => ({
  type: actionTypes.LY_MEMBER_CARD_DATA,
  payload: navigation,
});

/**
 * The flow is either 'MyPoints' or 'MyPointsFilterScreen'; another string doesn't compile. A new
 * place to ask from has to be added to the LY_GET_MY_POINTS entry first.
 */
export const lyGetMyPoints = (
  navigation: Navigation,
  flow: LoyaltyPayloads['LY_GET_MY_POINTS']['flow'],
): AppAction => ({
  type: actionTypes.LY_GET_MY_POINTS,
  payload: { navigation, flow },
});

export const lyDateMyPointsValueChanged = (
  text: LoyaltyPayloads['LY_DATE_MY_POINTS_VALUE_CHANGED']['text'],
  type: LoyaltyPayloads['LY_DATE_MY_POINTS_VALUE_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_DATE_MY_POINTS_VALUE_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_DATE_MY_POINTS_VALUE_CHANGED, payload: { text, type, editType } });

export const lyResetMyPointsProps = (): AppAction => ({ type: actionTypes.LY_RESET_MY_POINTS_PROPS });

export const lySetLoyaltyPointsSelectedTab = (tab: LoyaltyState['loyaltyPointsSelectedTab']): AppAction => ({
  type: actionTypes.LY_SET_LOYALTY_POINTS_SELECTED_TAB,
  payload: tab,
});

export const lyShowHideMyPointsFilter = (isOpen: boolean): AppAction => ({
  type: actionTypes.LY_SET_IS_MY_POINTS_FILTER_OPEN,
  payload: isOpen,
});

/** Claims the points of a flight that brought none. */
export const lyMissingPoints = (): AppAction => ({ type: actionTypes.LY_MISSING_POINTS });

/**
 * One creator serves every missing points form, so the type can be flightDate, ticketNumber or
 * bookingNumber whichever tab is open. The compiler doesn't tie the field to the selected tab.
 */
export const lyMissingPointsValueChanged = (
  text: LoyaltyPayloads['LY_MISSING_POINTS_VALUE_CHANGED']['text'],
  type: LoyaltyPayloads['LY_MISSING_POINTS_VALUE_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_MISSING_POINTS_VALUE_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_MISSING_POINTS_VALUE_CHANGED, payload: { text, type, editType } });

export const lySetMissingPointsSelectedTab = (tab: LoyaltyState['missingPointsSelectedTab']): AppAction => ({
  type: actionTypes.LY_SET_MISSING_POINTS_SELECTED_TAB,
  payload: tab,
});

/**
 * The type ends in DATA, unlike the creator's name, which matters when searching for its handler.
 */
export const lyResetMissingPoints = (): AppAction => ({ type: actionTypes.LY_RESET_MISSING_POINTS_DATA });

// Family

export const lyLoadFamilyManagement = (
  navigation: Navigation,
  flow: LoyaltyPayloads['LY_LOAD_FAMILY_MANAGEMENT']['flow'],
): AppAction => ({
  type: actionTypes.LY_LOAD_FAMILY_MANAGEMENT,
  payload: { navigation, flow },
});

export const lySetFamilyAccountManagementSelectedTab = (
  tab: LoyaltyState['familyAccountManagementSelectedTab'],
): AppAction => ({
  type: actionTypes.LY_SET_FAMILY_ACCOUNT_SELECTED_TAB,
  payload: tab,
});

export const lyFamilyInviteValueChanged = (
  text: LoyaltyPayloads['LY_FAMILY_INVITE_VALUE_CHANGED']['text'],
  type: LoyaltyPayloads['LY_FAMILY_INVITE_VALUE_CHANGED']['type'],
  editType?: LoyaltyPayloads['LY_FAMILY_INVITE_VALUE_CHANGED']['editType'],
): AppAction => ({ type: actionTypes.LY_FAMILY_INVITE_VALUE_CHANGED, payload: { text, type, editType } });

/**
 * The saga puts this same type once an invitation has gone through, so a change to how it is
 * handled affects both the screen and the sending.
 */
export const lyResetFamilyInviteValidationModel = (): AppAction => ({
  type: actionTypes.LY_RESET_FAMILY_INVITE_VALIDATION_MODEL,
});

/** Takes the document that supports an invitation. */
export const capturePhoto = (cameraRef: RefObject<Camera | null>, navigation: Navigation): AppAction => ({
  type: actionTypes.CAPTURE_DOCUMENT_PHOTO,
  payload: { cameraRef, navigation },
});

/** Picks that document from the device. */
export const uploadInvitationDocument = (navigation: Navigation): AppAction => ({
  type: actionTypes.CAPTURE_DOCUMENT,
  payload: { navigation },
});

/**
 * Separate from the form's reset above: the document is kept in the slice apart from the form's
 * fields.
 */
export const lyClearUploadedDocuments = (): AppAction => ({ type: actionTypes.LY_CLEAR_UPLOADED_DOCUMENTS });

/**
 * Needs no payload because submitInvitation takes the document and the form from the store. Both
 * must be there before this is dispatched: without a file name the saga ends with no message.
 */
export const lySubmitInvitation = (): AppAction => ({ type: actionTypes.LY_SUBMIT_INVITATION });

export const lyEvaluateRelationship = (decision: boolean, toMembershipId: string): AppAction => ({
  type: actionTypes.LY_EVALUATE_RELATIONSHIP,
  payload: { decision, toMembershipId },
});

/**
 * Takes the id of the relationship, not the membership number that answering a request needs. Both
 * are plain strings, so a mix-up would compile.
 */
export const lyRemoveRelationship = (relationshipId: string): AppAction => ({
  type: actionTypes.LY_REMOVE_RELATIONSHIP,
  payload: { relationshipId },
});
