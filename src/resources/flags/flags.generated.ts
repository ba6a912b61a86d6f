import type { ImageSourcePropType } from 'react-native';
import AD from 'svg-country-flags/png100px/ad.png';
import AE from 'svg-country-flags/png100px/ae.png';
import AF from 'svg-country-flags/png100px/af.png';
import AG from 'svg-country-flags/png100px/ag.png';
import AI from 'svg-country-flags/png100px/ai.png';
import AL from 'svg-country-flags/png100px/al.png';
import AM from 'svg-country-flags/png100px/am.png';
import AO from 'svg-country-flags/png100px/ao.png';
import AR from 'svg-country-flags/png100px/ar.png';
import AS from 'svg-country-flags/png100px/as.png';
import AT from 'svg-country-flags/png100px/at.png';
import AU from 'svg-country-flags/png100px/au.png';
import AW from 'svg-country-flags/png100px/aw.png';
import AZ from 'svg-country-flags/png100px/az.png';
import BA from 'svg-country-flags/png100px/ba.png';
import BB from 'svg-country-flags/png100px/bb.png';
import BD from 'svg-country-flags/png100px/bd.png';
import BE from 'svg-country-flags/png100px/be.png';
import BF from 'svg-country-flags/png100px/bf.png';
import BG from 'svg-country-flags/png100px/bg.png';
import BH from 'svg-country-flags/png100px/bh.png';
import BI from 'svg-country-flags/png100px/bi.png';
import BJ from 'svg-country-flags/png100px/bj.png';
import BL from 'svg-country-flags/png100px/bl.png';
import BM from 'svg-country-flags/png100px/bm.png';
import BN from 'svg-country-flags/png100px/bn.png';
import BO from 'svg-country-flags/png100px/bo.png';
import BR from 'svg-country-flags/png100px/br.png';
import BS from 'svg-country-flags/png100px/bs.png';
import BT from 'svg-country-flags/png100px/bt.png';
import BW from 'svg-country-flags/png100px/bw.png';
import BY from 'svg-country-flags/png100px/by.png';
import BZ from 'svg-country-flags/png100px/bz.png';
import CA from 'svg-country-flags/png100px/ca.png';
import CD from 'svg-country-flags/png100px/cd.png';
import CF from 'svg-country-flags/png100px/cf.png';
import CG from 'svg-country-flags/png100px/cg.png';
import CH from 'svg-country-flags/png100px/ch.png';
import CI from 'svg-country-flags/png100px/ci.png';
import CK from 'svg-country-flags/png100px/ck.png';
import CL from 'svg-country-flags/png100px/cl.png';
import CM from 'svg-country-flags/png100px/cm.png';
import CN from 'svg-country-flags/png100px/cn.png';
import CO from 'svg-country-flags/png100px/co.png';
import CR from 'svg-country-flags/png100px/cr.png';
import CU from 'svg-country-flags/png100px/cu.png';
import CV from 'svg-country-flags/png100px/cv.png';
import CY from 'svg-country-flags/png100px/cy.png';
import CZ from 'svg-country-flags/png100px/cz.png';
import DE from 'svg-country-flags/png100px/de.png';
import DJ from 'svg-country-flags/png100px/dj.png';
import DK from 'svg-country-flags/png100px/dk.png';
import DM from 'svg-country-flags/png100px/dm.png';
import DO from 'svg-country-flags/png100px/do.png';
import DZ from 'svg-country-flags/png100px/dz.png';
import EC from 'svg-country-flags/png100px/ec.png';
import EE from 'svg-country-flags/png100px/ee.png';
import EG from 'svg-country-flags/png100px/eg.png';
import ER from 'svg-country-flags/png100px/er.png';
import ES from 'svg-country-flags/png100px/es.png';
import ET from 'svg-country-flags/png100px/et.png';
import FI from 'svg-country-flags/png100px/fi.png';
import FJ from 'svg-country-flags/png100px/fj.png';
import FK from 'svg-country-flags/png100px/fk.png';
import FM from 'svg-country-flags/png100px/fm.png';
import FO from 'svg-country-flags/png100px/fo.png';
import FR from 'svg-country-flags/png100px/fr.png';
import GA from 'svg-country-flags/png100px/ga.png';
import GB from 'svg-country-flags/png100px/gb.png';
import GD from 'svg-country-flags/png100px/gd.png';
import GE from 'svg-country-flags/png100px/ge.png';
import GF from 'svg-country-flags/png100px/gf.png';
import GH from 'svg-country-flags/png100px/gh.png';
import GI from 'svg-country-flags/png100px/gi.png';
import GL from 'svg-country-flags/png100px/gl.png';
import GM from 'svg-country-flags/png100px/gm.png';
import GN from 'svg-country-flags/png100px/gn.png';
import GP from 'svg-country-flags/png100px/gp.png';
import GQ from 'svg-country-flags/png100px/gq.png';
import GR from 'svg-country-flags/png100px/gr.png';
import GT from 'svg-country-flags/png100px/gt.png';
import GU from 'svg-country-flags/png100px/gu.png';
import GW from 'svg-country-flags/png100px/gw.png';
import GY from 'svg-country-flags/png100px/gy.png';
import HK from 'svg-country-flags/png100px/hk.png';
import HN from 'svg-country-flags/png100px/hn.png';
import HR from 'svg-country-flags/png100px/hr.png';
import HT from 'svg-country-flags/png100px/ht.png';
import HU from 'svg-country-flags/png100px/hu.png';
import ID from 'svg-country-flags/png100px/id.png';
import IE from 'svg-country-flags/png100px/ie.png';
import IL from 'svg-country-flags/png100px/il.png';
import IN from 'svg-country-flags/png100px/in.png';
import IO from 'svg-country-flags/png100px/io.png';
import IQ from 'svg-country-flags/png100px/iq.png';
import IR from 'svg-country-flags/png100px/ir.png';
import IS from 'svg-country-flags/png100px/is.png';
import IT from 'svg-country-flags/png100px/it.png';
import JM from 'svg-country-flags/png100px/jm.png';
import JO from 'svg-country-flags/png100px/jo.png';
import JP from 'svg-country-flags/png100px/jp.png';
import KE from 'svg-country-flags/png100px/ke.png';
import KG from 'svg-country-flags/png100px/kg.png';
import KH from 'svg-country-flags/png100px/kh.png';
import KI from 'svg-country-flags/png100px/ki.png';
import KM from 'svg-country-flags/png100px/km.png';
import KN from 'svg-country-flags/png100px/kn.png';
import KP from 'svg-country-flags/png100px/kp.png';
import KR from 'svg-country-flags/png100px/kr.png';
import KW from 'svg-country-flags/png100px/kw.png';
import KY from 'svg-country-flags/png100px/ky.png';
import KZ from 'svg-country-flags/png100px/kz.png';
import LA from 'svg-country-flags/png100px/la.png';
import LB from 'svg-country-flags/png100px/lb.png';
import LC from 'svg-country-flags/png100px/lc.png';
import LI from 'svg-country-flags/png100px/li.png';
import LK from 'svg-country-flags/png100px/lk.png';
import LR from 'svg-country-flags/png100px/lr.png';
import LS from 'svg-country-flags/png100px/ls.png';
import LT from 'svg-country-flags/png100px/lt.png';
import LU from 'svg-country-flags/png100px/lu.png';
import LV from 'svg-country-flags/png100px/lv.png';
import LY from 'svg-country-flags/png100px/ly.png';
import MA from 'svg-country-flags/png100px/ma.png';
import MC from 'svg-country-flags/png100px/mc.png';
import MD from 'svg-country-flags/png100px/md.png';
import ME from 'svg-country-flags/png100px/me.png';
import MF from 'svg-country-flags/png100px/mf.png';
import MG from 'svg-country-flags/png100px/mg.png';
import MH from 'svg-country-flags/png100px/mh.png';
import MK from 'svg-country-flags/png100px/mk.png';
import ML from 'svg-country-flags/png100px/ml.png';
import MM from 'svg-country-flags/png100px/mm.png';
import MN from 'svg-country-flags/png100px/mn.png';
import MO from 'svg-country-flags/png100px/mo.png';
import MP from 'svg-country-flags/png100px/mp.png';
import MQ from 'svg-country-flags/png100px/mq.png';
import MR from 'svg-country-flags/png100px/mr.png';
import MS from 'svg-country-flags/png100px/ms.png';
import MT from 'svg-country-flags/png100px/mt.png';
import MU from 'svg-country-flags/png100px/mu.png';
import MV from 'svg-country-flags/png100px/mv.png';
import MW from 'svg-country-flags/png100px/mw.png';
import MX from 'svg-country-flags/png100px/mx.png';
import MY from 'svg-country-flags/png100px/my.png';
import MZ from 'svg-country-flags/png100px/mz.png';
import NA from 'svg-country-flags/png100px/na.png';
import NC from 'svg-country-flags/png100px/nc.png';
import NE from 'svg-country-flags/png100px/ne.png';
import NF from 'svg-country-flags/png100px/nf.png';
import NG from 'svg-country-flags/png100px/ng.png';
import NI from 'svg-country-flags/png100px/ni.png';
import NL from 'svg-country-flags/png100px/nl.png';
import NO from 'svg-country-flags/png100px/no.png';
import NP from 'svg-country-flags/png100px/np.png';
import NR from 'svg-country-flags/png100px/nr.png';
import NU from 'svg-country-flags/png100px/nu.png';
import NZ from 'svg-country-flags/png100px/nz.png';
import OM from 'svg-country-flags/png100px/om.png';
import PA from 'svg-country-flags/png100px/pa.png';
import PE from 'svg-country-flags/png100px/pe.png';
import PF from 'svg-country-flags/png100px/pf.png';
import PG from 'svg-country-flags/png100px/pg.png';
import PH from 'svg-country-flags/png100px/ph.png';
import PK from 'svg-country-flags/png100px/pk.png';
import PL from 'svg-country-flags/png100px/pl.png';
import PM from 'svg-country-flags/png100px/pm.png';
import PR from 'svg-country-flags/png100px/pr.png';
import PS from 'svg-country-flags/png100px/ps.png';
import PT from 'svg-country-flags/png100px/pt.png';
import PW from 'svg-country-flags/png100px/pw.png';
import PY from 'svg-country-flags/png100px/py.png';
import QA from 'svg-country-flags/png100px/qa.png';
import RE from 'svg-country-flags/png100px/re.png';
import RO from 'svg-country-flags/png100px/ro.png';
import RS from 'svg-country-flags/png100px/rs.png';
import RU from 'svg-country-flags/png100px/ru.png';
import RW from 'svg-country-flags/png100px/rw.png';
import SA from 'svg-country-flags/png100px/sa.png';
import SB from 'svg-country-flags/png100px/sb.png';
import SC from 'svg-country-flags/png100px/sc.png';
import SD from 'svg-country-flags/png100px/sd.png';
import SE from 'svg-country-flags/png100px/se.png';
import SG from 'svg-country-flags/png100px/sg.png';
import SH from 'svg-country-flags/png100px/sh.png';
import SI from 'svg-country-flags/png100px/si.png';
import SK from 'svg-country-flags/png100px/sk.png';
import SL from 'svg-country-flags/png100px/sl.png';
import SM from 'svg-country-flags/png100px/sm.png';
import SN from 'svg-country-flags/png100px/sn.png';
import SO from 'svg-country-flags/png100px/so.png';
import SR from 'svg-country-flags/png100px/sr.png';
import SS from 'svg-country-flags/png100px/ss.png';
import ST from 'svg-country-flags/png100px/st.png';
import SV from 'svg-country-flags/png100px/sv.png';
import SY from 'svg-country-flags/png100px/sy.png';
import SZ from 'svg-country-flags/png100px/sz.png';
import TC from 'svg-country-flags/png100px/tc.png';
import TD from 'svg-country-flags/png100px/td.png';
import TG from 'svg-country-flags/png100px/tg.png';
import TH from 'svg-country-flags/png100px/th.png';
import TJ from 'svg-country-flags/png100px/tj.png';
import TK from 'svg-country-flags/png100px/tk.png';
import TL from 'svg-country-flags/png100px/tl.png';
import TM from 'svg-country-flags/png100px/tm.png';
import TN from 'svg-country-flags/png100px/tn.png';
import TO from 'svg-country-flags/png100px/to.png';
import TR from 'svg-country-flags/png100px/tr.png';
import TT from 'svg-country-flags/png100px/tt.png';
import TV from 'svg-country-flags/png100px/tv.png';
import TW from 'svg-country-flags/png100px/tw.png';
import TZ from 'svg-country-flags/png100px/tz.png';
import UA from 'svg-country-flags/png100px/ua.png';
import UG from 'svg-country-flags/png100px/ug.png';
import US from 'svg-country-flags/png100px/us.png';
import UY from 'svg-country-flags/png100px/uy.png';
import UZ from 'svg-country-flags/png100px/uz.png';
import VA from 'svg-country-flags/png100px/va.png';
import VC from 'svg-country-flags/png100px/vc.png';
import VE from 'svg-country-flags/png100px/ve.png';
import VG from 'svg-country-flags/png100px/vg.png';
import VI from 'svg-country-flags/png100px/vi.png';
import VN from 'svg-country-flags/png100px/vn.png';
import VU from 'svg-country-flags/png100px/vu.png';
import WF from 'svg-country-flags/png100px/wf.png';
import WS from 'svg-country-flags/png100px/ws.png';
import YE from 'svg-country-flags/png100px/ye.png';
import ZA from 'svg-country-flags/png100px/za.png';
import ZM from 'svg-country-flags/png100px/zm.png';
import ZW from 'svg-country-flags/png100px/zw.png';

/** The countries' flags by lower-case two-letter code */
export const flags: Readonly<Record<string, ImageSourcePropType>> = {
  ad: AD,
  ae: AE,
  af: AF,
  ag: AG,
  ai: AI,
  al: AL,
  am: AM,
  ao: AO,
  ar: AR,
  as: AS,
  at: AT,
  au: AU,
  aw: AW,
  az: AZ,
  ba: BA,
  bb: BB,
  bd: BD,
  be: BE,
  bf: BF,
  bg: BG,
  bh: BH,
  bi: BI,
  bj: BJ,
  bl: BL,
  bm: BM,
  bn: BN,
  bo: BO,
  br: BR,
  bs: BS,
  bt: BT,
  bw: BW,
  by: BY,
  bz: BZ,
  ca: CA,
  cd: CD,
  cf: CF,
  cg: CG,
  ch: CH,
  ci: CI,
  ck: CK,
  cl: CL,
  cm: CM,
  cn: CN,
  co: CO,
  cr: CR,
  cu: CU,
  cv: CV,
  cy: CY,
  cz: CZ,
  de: DE,
  dj: DJ,
  dk: DK,
  dm: DM,
  do: DO,
  dz: DZ,
  ec: EC,
  ee: EE,
  eg: EG,
  er: ER,
  es: ES,
  et: ET,
  fi: FI,
  fj: FJ,
  fk: FK,
  fm: FM,
  fo: FO,
  fr: FR,
  ga: GA,
  gb: GB,
  gd: GD,
  ge: GE,
  gf: GF,
  gh: GH,
  gi: GI,
  gl: GL,
  gm: GM,
  gn: GN,
  gp: GP,
  gq: GQ,
  gr: GR,
  gt: GT,
  gu: GU,
  gw: GW,
  gy: GY,
  hk: HK,
  hn: HN,
  hr: HR,
  ht: HT,
  hu: HU,
  id: ID,
  ie: IE,
  il: IL,
  in: IN,
  io: IO,
  iq: IQ,
  ir: IR,
  is: IS,
  it: IT,
  jm: JM,
  jo: JO,
  jp: JP,
  ke: KE,
  kg: KG,
  kh: KH,
  ki: KI,
  km: KM,
  kn: KN,
  kp: KP,
  kr: KR,
  kw: KW,
  ky: KY,
  kz: KZ,
  la: LA,
  lb: LB,
  lc: LC,
  li: LI,
  lk: LK,
  lr: LR,
  ls: LS,
  lt: LT,
  lu: LU,
  lv: LV,
  ly: LY,
  ma: MA,
  mc: MC,
  md: MD,
  me: ME,
  mf: MF,
  mg: MG,
  mh: MH,
  mk: MK,
  ml: ML,
  mm: MM,
  mn: MN,
  mo: MO,
  mp: MP,
  mq: MQ,
  mr: MR,
  ms: MS,
  mt: MT,
  mu: MU,
  mv: MV,
  mw: MW,
  mx: MX,
  my: MY,
  mz: MZ,
  na: NA,
  nc: NC,
  ne: NE,
  nf: NF,
  ng: NG,
  ni: NI,
  nl: NL,
  no: NO,
  np: NP,
  nr: NR,
  nu: NU,
  nz: NZ,
  om: OM,
  pa: PA,
  pe: PE,
  pf: PF,
  pg: PG,
  ph: PH,
  pk: PK,
  pl: PL,
  pm: PM,
  pr: PR,
  ps: PS,
  pt: PT,
  pw: PW,
  py: PY,
  qa: QA,
  re: RE,
  ro: RO,
  rs: RS,
  ru: RU,
  rw: RW,
  sa: SA,
  sb: SB,
  sc: SC,
  sd: SD,
  se: SE,
  sg: SG,
  sh: SH,
  si: SI,
  sk: SK,
  sl: SL,
  sm: SM,
  sn: SN,
  so: SO,
  sr: SR,
  ss: SS,
  st: ST,
  sv: SV,
  sy: SY,
  sz: SZ,
  tc: TC,
  td: TD,
  tg: TG,
  th: TH,
  tj: TJ,
  tk: TK,
  tl: TL,
  tm: TM,
  tn: TN,
  to: TO,
  tr: TR,
  tt: TT,
  tv: TV,
  tw: TW,
  tz: TZ,
  ua: UA,
  ug: UG,
  us: US,
  uy: UY,
  uz: UZ,
  va: VA,
  vc: VC,
  ve: VE,
  vg: VG,
  vi: VI,
  vn: VN,
  vu: VU,
  wf: WF,
  ws: WS,
  ye: YE,
  za: ZA,
  zm: ZM,
  zw: ZW,
};
