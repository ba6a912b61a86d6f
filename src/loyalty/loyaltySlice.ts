import type { MemberToken } from '../gateway/callArguments';
import type { MemberData } from '../gateway/memberRecords';
import { sliceReducer } from '../store/sliceReducer';
import { type PersonalInfo, personalInfoValidationModel } from './personalInfo';

export type LoyaltyState = {
  loggedIn: boolean;
  /** Empty for a guest */
  x_loyalty_token: MemberToken;
  /** As the gateway has it; empty until somebody signs in */
  memberData: Partial<MemberData>;
  personalInfoValidationModel: PersonalInfo;
  /** Asks whether to sign out */
  isLogoutModalOpen: boolean;
};

const initialState: LoyaltyState = {
  loggedIn: false,
  x_loyalty_token: '',
  memberData: {},
  personalInfoValidationModel,
  isLogoutModalOpen: false,
};

type AuthData = Omit<LoyaltyState, 'x_loyalty_token' | 'isLogoutModalOpen'> & { loyaltyToken: MemberToken };

export const loyaltyReducer = sliceReducer(initialState, {
  LY_SET_AUTH_DATA: ({ loyaltyToken, ...data }: AuthData) => ({ ...data, x_loyalty_token: loyaltyToken }),
  LY_SET_LOGOUT_MODEL_OPEN: 'isLogoutModalOpen',
});
