import type { MemberToken } from '../gateway/callArguments';
import type {
  CardData,
  ExpiringMiles,
  InviteDocument,
  MemberData,
  PointsTransaction,
  RelatedMember,
  RelationshipType,
  RequestedRelationship,
  TierDetail,
} from '../gateway/memberRecords';
import { sliceReducer } from '../store/sliceReducer';
import * as forms from './loyaltyForms';
import { type PersonalInfo, personalInfoValidationModel } from './personalInfo';
import type { ReservationListItem } from './tickets/reservationList';

/** What the summary of a member's points is made of */
export type MemberCardData = {
  response: CardData;
  milesToBeExpiredResponse: ExpiringMiles[];
  memberTierDetails: TierDetail;
};

/** What a member has, knows and fills in */
export type LoyaltyState = {
  loggedIn: boolean;
  /** Empty for a guest */
  x_loyalty_token: MemberToken;
  /** As the gateway has it; empty until somebody signs in */
  memberData: Partial<MemberData>;
  personalInfoValidationModel: PersonalInfo;
  logInValidationModel: typeof forms.logInValidationModel;
  isRememberMeChecked: boolean;
  /** Asks whether to sign out */
  isLogoutModalOpen: boolean;

  signUpValidationModel: typeof forms.signUpValidationModel;
  confirmConditions: boolean;
  forgetPasswordValidationModel: typeof forms.forgetPasswordValidationModel;

  // Tickets
  myTicketsValidationModel: typeof forms.myTicketsValidationModel;
  reservationListSearchType: 'byTicketDate' | 'byFlightDate';
  myTicketsResultType: 'upcomingFlights' | 'pastFlights';
  myTicketsPastFlights: ReservationListItem[];
  myTicketsUpcomingFlights: ReservationListItem[];
  isMyTicketsFilterOpen: boolean;

  // Points
  memberCardData: Partial<MemberCardData>;
  myPointsValidationModel: typeof forms.myPointsValidationModel;
  earnedPointsList: PointsTransaction[];
  spendPointsList: PointsTransaction[];
  totalEarnedPoints: number;
  /** 0 or below */
  totalSpendPoints: number;
  loyaltyPointsSelectedTab: 'pointsEarned' | 'pointsSpent';
  isMyPointsFilterOpen: boolean;

  // Points that a flight should have brought. Each way to name it has a form of its own.
  missingPointsSelectedTab: 'ticketNumber' | 'booking' | 'route';
  missingPointsTicketNumberValModel: typeof forms.missingPointsTicketNumberValModel;
  missingPointsBookingNumberValModel: typeof forms.missingPointsBookingNumberValModel;
  missingPointsRouteValModel: typeof forms.missingPointsRouteValModel;

  // Family
  isFamilyHead: boolean;
  familyAccountManagementSelectedTab: 'management' | 'invite' | 'requests';
  /** Missing until they're read */
  relatedMembers?: RelatedMember[];
  requestedRelationshipList: RequestedRelationship[];
  /** Missing until they're read */
  relationshipTypeList?: RelationshipType[];
  familyInviteValidationModel: typeof forms.familyInviteValidationModel;
  /** What supports the invitation; empty while nothing is attached */
  invitePhotoOrDocumentRequest: Partial<InviteDocument>;
  /** Of the document that was sent last */
  fileId: string;
};

export const loyaltyInitialState: LoyaltyState = {
  loggedIn: false,
  x_loyalty_token: '',
  memberData: {},
  personalInfoValidationModel,
  isRememberMeChecked: false,
  isLogoutModalOpen: false,
  confirmConditions: false,
  reservationListSearchType: 'byTicketDate',
  myTicketsResultType: 'upcomingFlights',
  myTicketsPastFlights: [],
  myTicketsUpcomingFlights: [],
  isMyTicketsFilterOpen: false,
  memberCardData: {},
  earnedPointsList: [],
  spendPointsList: [],
  totalEarnedPoints: 0,
  totalSpendPoints: 0,
  loyaltyPointsSelectedTab: 'pointsEarned',
  isMyPointsFilterOpen: false,
  missingPointsSelectedTab: 'ticketNumber',
  isFamilyHead: true,
  familyAccountManagementSelectedTab: 'management',
  relatedMembers: undefined,
  requestedRelationshipList: [],
  relationshipTypeList: undefined,
  invitePhotoOrDocumentRequest: {},
  fileId: '',
  ...forms,
};

const { birthDate, nationality } = personalInfoValidationModel;

/** The next member need not give what the first one had to. */
const resetPersonalInfo: PersonalInfo = {
  ...personalInfoValidationModel,
  birthDate: { ...birthDate, mandatory: false },
  nationality: { ...nationality, mandatory: false },
};

/** The fields as they are at first */
const initial = <Field extends keyof LoyaltyState>(...fields: Field[]) => {
  const values = Object.fromEntries(fields.map((field) => [field, loyaltyInitialState[field]]));
  return () => values as Pick<LoyaltyState, Field>;
};

type AuthData = Pick<LoyaltyState, 'personalInfoValidationModel' | 'memberData' | 'loggedIn'> & {
  loyaltyToken: MemberToken;
};
type Tickets = { pastFlights: ReservationListItem[]; upcomingFlights: ReservationListItem[] };
type Points = Pick<LoyaltyState, 'totalSpendPoints' | 'totalEarnedPoints'> & {
  earnedPoints: PointsTransaction[];
  spendPoints: PointsTransaction[];
};

export const loyaltyReducer = sliceReducer(loyaltyInitialState, {
  // Who is signed in
  LY_SET_AUTH_DATA: ({ loyaltyToken, ...data }: AuthData) => ({ ...data, x_loyalty_token: loyaltyToken }),
  LY_SET_LOGGED_IN: 'loggedIn',
  // Whoever has no token any more leaves nothing for the next member to meet
  LY_SET_LOYALTY_TOKEN: (token: MemberToken) =>
    token ? { x_loyalty_token: token } : { ...loyaltyInitialState, personalInfoValidationModel: resetPersonalInfo },
  LY_SET_MEMBER_DATA: 'memberData',
  LY_SET_REMEMBER_ME_CHECKED: 'isRememberMeChecked',
  LY_SET_LOGOUT_MODEL_OPEN: 'isLogoutModalOpen',
  LY_SET_LOGIN_VALIDATION: 'logInValidationModel',
  LY_SET_PERSONAL_INFO_VALIDATION: 'personalInfoValidationModel',
  LY_RESET_PERSONAL_VALIDATION_MODEL: () => ({ personalInfoValidationModel: resetPersonalInfo }),

  // Who is about to be
  LY_SET_SIGNUP_VALIDATION: 'signUpValidationModel',
  LY_SET_FORGOT_PASSWORD_VALIDATION: 'forgetPasswordValidationModel',
  LY_CONFIRM_CONDITIONS: 'confirmConditions',

  // Tickets
  LY_SET_MY_TICKETS_VALIDATION_MODEL: 'myTicketsValidationModel',
  LY_SET_RESERVATION_LIST_SEARCH_TYPE: 'reservationListSearchType',
  LY_SET_RESERVATION_LIST_RESPONSE: ({ pastFlights, upcomingFlights }: Tickets) => ({
    myTicketsPastFlights: pastFlights,
    myTicketsUpcomingFlights: upcomingFlights,
  }),
  LY_SWITCH_MY_TICKETS_RESULT_TYPE: 'myTicketsResultType',
  LY_SET_IS_MY_TICKETS_FILTER_OPEN: 'isMyTicketsFilterOpen',
  LY_RESET_MY_TICKETS_PROPS: initial('myTicketsValidationModel', 'reservationListSearchType'),

  // Points
  LY_SET_MEMBER_CARD_DATA: 'memberCardData',
  LY_SET_MY_POINTS_VALIDATION: 'myPointsValidationModel',
  LY_GET_MY_POINTS_SUCCESS: ({ earnedPoints, spendPoints, totalSpendPoints, totalEarnedPoints }: Points) => ({
    earnedPointsList: earnedPoints,
    spendPointsList: spendPoints,
    totalSpendPoints,
    totalEarnedPoints,
  }),
  LY_SET_LOYALTY_POINTS_SELECTED_TAB: 'loyaltyPointsSelectedTab',
  LY_SET_IS_MY_POINTS_FILTER_OPEN: 'isMyPointsFilterOpen',
  LY_SET_MISSING_POINTS_SELECTED_TAB: 'missingPointsSelectedTab',
  LY_UPDATE_MISSING_TICKET_VALIDATION_MODEL: 'missingPointsTicketNumberValModel',
  LY_UPDATE_MISSING_BOOKING_VALIDATION_MODEL: 'missingPointsBookingNumberValModel',
  LY_UPDATE_MISSING_ROUTE_VALIDATION_MODEL: 'missingPointsRouteValModel',
  LY_RESET_MISSING_POINTS_DATA: initial(
    'missingPointsSelectedTab',
    'missingPointsTicketNumberValModel',
    'missingPointsBookingNumberValModel',
    'missingPointsRouteValModel',
  ),

  // Family
  LY_SET_FAMILY_ACCOUNT_SELECTED_TAB: 'familyAccountManagementSelectedTab',
  LY_IS_MEMBER_FAMILY_HEAD: 'isFamilyHead',
  LY_SET_RELATED_MEMBERS: 'relatedMembers',
  LY_SET_REQUESTED_RELATIONSHIPS: 'requestedRelationshipList',
  LY_SET_RELATIONSHIP_TYPES: 'relationshipTypeList',
  LY_SET_FAMILY_INVITE_VALIDATION_MODEL: 'familyInviteValidationModel',
  LY_SET_INVITE_DOCUMENT_REQUEST: 'invitePhotoOrDocumentRequest',
  LY_SET_UPLOADED_DOCUMENT_ID: 'fileId',
  LY_CLEAR_UPLOADED_DOCUMENTS: initial('invitePhotoOrDocumentRequest'),
  LY_RESET_FAMILY_INVITE_VALIDATION_MODEL: initial('familyInviteValidationModel', 'invitePhotoOrDocumentRequest'),
});
