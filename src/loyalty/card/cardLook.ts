import type { PictureName } from '../../ui/pictures/pictures';
import { customColors } from '../../ui/styleUtils';

type CardLook = {
  colors: readonly [string, string, string];
  /** The tier's word */
  picture: PictureName;
  /** Of that word and of the airline's mark; white text gets its shadow from it */
  ink: string;
  text: string;
  showsValidity: boolean;
};

const { white, darkGrey } = customColors;
const blue = '#2c7ca3';

const gold: CardLook = {
  colors: ['#FEDF86', '#E9C75F', '#FEDF86'],
  picture: 'qvx_tolvin_gold',
  ink: '#6B4E00',
  text: white,
  showsValidity: true,
};
const silver: CardLook = {
  colors: ['#D4D6CF', '#AFB2B0', '#D4D6CF'],
  picture: 'qvx_tolvin_silver',
  ink: darkGrey,
  text: white,
  showsValidity: true,
};
const plain: CardLook = {
  colors: [white, '#F9F9F9', white],
  picture: 'qvx_tolvin_white',
  ink: blue,
  text: blue,
  showsValidity: true,
};

const looks = new Map([
  ['GOLD', gold],
  ['Gold For Life', gold],
  ['SILVER', silver],
  ['WHITE', { ...plain, showsValidity: false }],
]);

/** How a tier's card looks. One that the app doesn't know has a white card. */
export const cardLook = (tier = ''): CardLook => looks.get(tier) ?? plain;
