// Digits as pictures: one sheet of ten for each use, and the separators and signs that go with some of them.
import { CYAN, INK, PAPER, RED, YELLOW, blend, layers, picture, place, shape } from '../tools/ink.mjs';
import { letters } from '../tools/lettering.mjs';

const GOLD = { 0: '#FFF6C0', 0.48: YELLOW, 0.52: '#FFA51F', 1: '#F57A18' };
const FIRE = { 0: '#FFE06A', 0.5: '#FF8A2A', 1: RED };
const ICE = { 0: '#FFFFFF', 0.5: '#BDF3FF', 1: CYAN };

// size of the letters; `line` is the ink outline that shows, `rim` a second one outside it;
// `even` gives all digits the width of the widest, for numbers that run
const STYLES = {
  'BattleScene/num_RgPG2_14_outline': { size: 20, fill: PAPER, line: 3, font: 'small', even: true },
  'BattleControlPlayerWindow/num_hp': { size: 26, fill: PAPER, line: 3, even: true },
  'BattleControlPlayerWindow/num_ap': { size: 46, fill: YELLOW, line: 5 },
  'BattleControlPlayerWindow/num_ap_recovery_normal': { size: 34, fill: ICE, line: 4 },
  'BattleControlPlayerWindow/num_ap_recovery_revenge': { size: 34, fill: FIRE, line: 4 },
  'BattleHeaderWindow/num_turn': { size: 42, fill: YELLOW, line: 4 },
  'BattleHeaderWindow/num_turn_s': { size: 28, fill: PAPER, line: 3 },
  'BattleHeaderWindow/num_turndirector': { size: 84, fill: GOLD, line: 7, rim: 4 },
  'BattleStageMessageWindow/num_chain_count_high': { size: 84, fill: FIRE, line: 7, rim: 4 },
  'BattleStageMessageWindow/num_chain_count_normal': { size: 72, fill: GOLD, line: 7 },
  'BattleStageMessageWindow/num_damage_chain_high': { size: 64, fill: FIRE, line: 6, rim: 3 },
  'BattleStageMessageWindow/num_damage_chain_normal': { size: 52, fill: PAPER, line: 6 },
  'BattleStageMessageWindow/num_damage_up_rate_high': { size: 48, fill: FIRE, line: 5 },
  'BattleStageMessageWindow/num_damage_up_rate_normal': { size: 40, fill: GOLD, line: 5 },
  'BattleStageMessageWindow/num_combo': { size: 84, fill: GOLD, line: 7, rim: 4 },
  'BpRankingWindow/num_rodin48_outline': { size: 48, fill: YELLOW, line: 5 },
  'RoomSelectList/num_lv': { size: 26, fill: PAPER, line: 3 },
  'SpotSelect/num_bp': { size: 30, fill: YELLOW, line: 4 },
  'MatchingRemain/num_time': { size: 60, fill: PAPER, line: 6, even: true },
  'Password/num_pass': { size: 56, fill: INK, even: true },
  'ArenaRank/num': { size: 76, fill: INK },
  'PhaseNumber/num_phase': { size: 96, fill: PAPER, line: 8, rim: 4 },
  'PassiveEffect/num_speff': { size: 26, fill: ICE, line: 4 },
  sansrf_size60_yellow_gradation: { size: 60, fill: GOLD, line: 5 },
  'Home/time': { size: 38, fill: RED, even: true },
  badge_no_move_num: { size: 22, fill: PAPER, font: 'small' },
  // numbers that fly up in battle
  'Battle/damage': { size: 56, fill: PAPER, line: 7 },
  'Battle/damage_critical': { size: 50, fill: GOLD, line: 5, rim: 3 },
  'Battle/heal': { size: 56, fill: { 0: '#F0FFD8', 0.5: '#8BE36B', 1: '#0E9F7A' }, line: 7 },
  'Battle/poison': { size: 46, fill: { 0: '#F4E2FF', 0.5: '#D58BFF', 1: '#7A45E0' }, line: 6 },
  'Battle/barrier': { size: 46, fill: ICE, line: 6 },
};

const EXTRAS = { comma: ',', plus: '+', minus: '−', slash: '/', colon: ':', percent: '%', times: '×' };
// Which sheets have them beside their digits
const WITH_EXTRAS = [
  'BpRankingWindow/num_rodin48_outline',
  'BattleControlPlayerWindow/num_hp',
  'MatchingRemain/num_time',
  'PassiveEffect/num_speff',
  'Home/time',
  'Battle/damage',
  'Battle/damage_critical',
  'Battle/heal',
  'Battle/poison',
  'Battle/barrier',
];

const DIGITS = [...'0123456789'];

export function character(text, { size, fill, line = 0, rim = 0, font, even }) {
  const { path, width } = letters(text, size, { font });
  const room =
    even && /\d/.test(text) ? Math.max(...DIGITS.map(digit => letters(digit, size, { font }).width)) : width;
  const edge = line + rim;
  const wide = Math.ceil(room + 2 * edge * 0.8);
  const high = Math.ceil(size * 0.8 + 2 * edge + 2);
  const paint = typeof fill === 'string' ? { svg: '', fill } : blend(fill);
  const art = layers(
    rim && shape(path, PAPER, { line: 2 * edge, ink: PAPER }),
    line && shape(path, INK, { line: 2 * line }),
    shape(path, paint.fill),
  );
  return picture(wide, high, [paint.svg, place(art, (wide - width) / 2, size * 0.765 + edge)]);
}

export const folder = 'Numbers';

export function* digits() {
  for (const [name, style] of Object.entries(STYLES)) {
    for (const digit of DIGITS) yield [`${name}/${digit}`, { ...character(digit, style), sheet: true }];
  }
  for (const name of WITH_EXTRAS) {
    for (const [extra, text] of Object.entries(EXTRAS)) yield [`${name}_${extra}`, character(text, STYLES[name])];
  }
}
