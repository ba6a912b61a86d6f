import { itemCreators } from './itemCreators';

const { CATERING, VIP, SPEQ, PET } = itemCreators;

export const getCateringData = CATERING.load;
export const setCateringCurrentIndex = CATERING.showTab;
export const resetCatering = CATERING.showFirstTab;
export const cateringItemSelection = CATERING.select;
export const addCateringServiceToBasketAction = CATERING.add;
export const deleteCateringServiceAction = CATERING.remove;

export const getVipData = VIP.load;
export const setVipCurrentIndex = VIP.showTab;
export const resetVip = VIP.showFirstTab;
export const vipItemSelection = VIP.select;
export const addVipServiceToBasketAction = VIP.add;
export const deleteVipServiceAction = VIP.remove;

export const getSpeqData = SPEQ.load;
export const setSpeqCurrentIndex = SPEQ.showTab;
export const resetSpeq = SPEQ.showFirstTab;
export const speqItemSelection = SPEQ.select;
export const addSpeqServiceToBasketAction = SPEQ.add;
export const deleteSpeqServiceAction = SPEQ.remove;

export const getPetData = PET.load;
export const setPetCurrentIndex = PET.showTab;
export const resetPet = PET.showFirstTab;
export const petItemSelection = PET.select;
export const addPetServiceToBasketAction = PET.add;
export const deletePetServiceAction = PET.remove;
