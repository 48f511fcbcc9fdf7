// The home of the faction war: orders, news, buttons, cards of battles, the road of a season, and what stands around the map.
import { INK, PAPER, RED, TONES, YELLOW, clip, halftone, halftoneRows, picture, place, rect, shape, stroke } from '../tools/ink.mjs';
import { box, circle, polygon, rays, roundBox, slanted, spiky } from '../tools/shapes.mjs';
import { left, panel, plate, tag, text } from '../tools/show.mjs';
import { inkedSign, sign } from '../tools/signs.mjs';
import { flame } from '../tools/war.mjs';
import { THINGS } from './items.mjs';

const DARK = { main: '#2B2435', light: '#4A3565', dark: INK, text: PAPER };
const GREY = { main: '#8D869C', light: '#B5AFC2', dark: '#5F5870', text: PAPER };
const TEAL = { main: '#00A9A6', light: '#8CF5EE', dark: '#00615F', text: PAPER };
const WHITE = { main: '#FFFFFF', light: '#FFFFFF', dark: '#C9C4D4' };

/** A drawing with room for lines and shadow: its upper left corner lies at 6, 6. */
const framed = (width, height, ...art) => picture(width + 20, height + 20, place(art, 6, 6));
const ruby = (x, y, size) => place(THINGS.ruby().svg.replace(/^<svg[^>]*>|<\/svg>$/g, ''), x, y, { scale: size / 180 });
const paper = (words, x, y, size, line, room) => text(words, x, y, size, PAPER, { line, room });

const TALK = [['献上・マップ', 'gems'], ['順位・予定', 'podium'], ['幹部会', 'vote'], ['連合チャット', 'chat-bubble']];
const talk = ([label, icon], on) => framed(254, 54, plate(0, 0, 254, 54, on ? TONES.yellow : TONES.paper, { drop: 5, dots: on }), sign(icon, 64, 8, 38, INK), left(label, 112, 35, 20, INK, { font: 'small', room: 126 }));

const ANSWERS = {
  devote: [TONES.red, ruby(26, 12, 140), '献上', 'ルビーで絆を深める'],
  map: [TONES.blue, inkedSign('treasure-map', 34, 24, 106, PAPER, { line: 5, drop: 4 }), 'マップ', '拠点を見る、強化する'],
  ranking: [TONES.orange, inkedSign('podium', 30, 26, 106, PAPER, { line: 5, drop: 4 }), '順位', '今週の腕前を見る'],
  season: [TONES.violet, inkedSign('calendar', 36, 28, 98, PAPER, { line: 5, drop: 4 }), '予定', 'シーズンの流れを見る'],
  vote: [TONES.violet, inkedSign('vote', 32, 26, 106, PAPER, { line: 5, drop: 4 }), '投票', '次に攻める拠点を選ぶ'],
  chat: [TONES.green, inkedSign('chat-bubble', 34, 28, 98, PAPER, { line: 5, drop: 4 }), '幹部会', '幹部どうしで話す'],
};
const answer = ([tones, art, title, note]) => framed(380, 164, plate(0, 0, 380, 164, tones, { drop: 9, line: 6, low: true }), art, paper(title, 252, 88, 42, 11, 180), paper(note, 248, 128, 18, 5, 176));

const join = (tones, icon, words) => framed(504, 114, plate(0, 0, 504, 114, tones, { drop: 9, line: 6, low: true }), inkedSign(icon, 34, 12, 88, PAPER, { line: 5, drop: 4 }), words && paper(words, 292, 68, 52, 13, 300));
const flames = (count, width, high, step, tones) => picture(width, high + 30, Array.from({ length: count }, (_, i) => flame(30 + (i * (width - 60)) / (count - 1), high + 20, high * 0.62 + ((i * 37) % 26), i + step, tones)), { pivot: [width / 2, high + 20] });

const SMALL = { ranking: ['podium', '順位'], flags: ['flying-flag', '支配度'], vote: ['vote', '投票'], season: ['calendar', '予定'], chat: ['chat-bubble', 'チャット'], board: ['chat-bubble', '幹部会'] };
const small = ([icon, label], on) => framed(70, 64, plate(0, 0, 70, 64, on ? TONES.yellow : TONES.paper, { drop: 4, lean: 10, dots: false }), sign(icon, 20, 5, 34, INK), text(label, 33, 57, 15.5, INK, { font: 'small', room: 56 }));

const ROWS = { weekly: ['週間スコア', TONES.red, 'crossed-swords'], merit: ['貢献度', TONES.orange, 'ribbon-medal'], team: ['チーム貢献度', TONES.violet] };
const row = ([title, tones, icon]) => framed(540, 164, plate(0, 14, 540, 150, tones, { drop: 8, line: 6, low: true }), plate(14, 0, 236, 42, DARK, { drop: 4, line: 4, dots: false }), text(title, 132, 29, 22, YELLOW, { font: 'small', room: 190 }), icon ? inkedSign(icon, 34, 62, 64, PAPER, { line: 5, drop: 3 }) : '');

const FIGHT = { suppression: [TEAL, 'crossed-swords'], recapture: [TONES.orange, 'tower-flag'] };
const phase = ([tones, icon], width, height) => framed(width, height, plate(0, 0, width, height, tones, { drop: 7, line: 6, low: true }), inkedSign(icon, height * 0.3, height * 0.2, height * 0.56, PAPER, { line: 5, drop: 3 }), left('フェーズ', height * 0.98, height * 0.42, height * 0.172, PAPER, { line: 6 }));
const mark = ([tones, icon], now, done) => {
  const r = now ? 44 : 31;
  return picture(104, 104, place([shape(circle(4, 5, r), INK, { line: 5 }), shape(circle(0, 0, r), now ? YELLOW : PAPER, { line: 5 }), shape(circle(0, 0, r - 7), done ? '#A9A2B3' : tones.main, { line: 3 }), inkedSign(icon, -r * 0.5, -r * 0.5, r, PAPER, { line: 3 })], 50, 50));
};

/** Paper with a window for a picture; what lies below the window stretches. */
const cut = (width, window, height) => `${roundBox(0, 0, width, height, 18)}M16 3H${width - 16}Q${width - 3} 3 ${width - 3} 16V${window}H3V16Q3 3 16 3Z`;
const sheet = (width, window, height) => framed(width, height,
  shape(`M8 ${window}H${width + 8}V${height - 10}Q${width + 8} ${height + 8} ${width - 10} ${height + 8}H26Q8 ${height + 8} 8 ${height - 10}Z`, INK), rect(width - 4, 16, 12, window, INK),
  shape(cut(width, window, height), PAPER, { 'fill-rule': 'evenodd' }), stroke(roundBox(0, 0, width, height, 18), 6), rect(0, window, width, 6, INK));

const choice = (tone, icon, first, second, note) => framed(308, 148, plate(0, 0, 308, 148, TONES[tone], { drop: 7, line: 6, low: true }), inkedSign(icon, 34, 26, 84, PAPER, { line: 5, drop: 3 }), paper(first, 206, 58, 29, 8, 150), paper(second, 198, 94, 29, 8, 150), paper(note, 142, 134, 16, 5));
const digit = next => framed(108, 98, shape(slanted(4, 5, 108, 98, 16), INK, { line: 6 }), shape(slanted(0, 0, 108, 98, 16), next ? '#FFF1A6' : PAPER, { line: next ? 8 : 6 }));

export const folder = 'Faction/Home';

export function* warhome() {
  yield ['order', framed(520, 74, plate(0, 0, 520, 74, TONES.yellow, { drop: 6 }), inkedSign('megaphone', 24, 10, 50, PAPER, { line: 4 }), left('幹部の号令', 88, 26, 16, '#9A400A'))];
  yield ['ticker', framed(534, 58, plate(0, 0, 534, 58, DARK, { drop: 5, dots: false }))];
  yield ['board', framed(506, 206, panel(0, 0, 506, 206, { dots: '#E4D9BC' }))];
  for (const [i, entry] of TALK.entries()) for (const on of [false, true]) yield [`talk_${i}${on ? '_on' : ''}`, talk(entry, on)];
  for (const [name, entry] of Object.entries(ANSWERS)) yield [`answer_${name}`, answer(entry)];
  yield ['join', join(TONES.red, 'crossed-swords', '参戦する！')];
  yield ['join_wait', join(DARK, 'hourglass')];
  yield ['join_none', join(GREY, 'hourglass')];
  yield ['join_locked', join(GREY, 'padlock')];
  yield ['badge', picture(150, 150, place([shape(spiky(0, 0, 14, 66, 54), INK, { line: 12 }), shape(spiky(0, 0, 14, 66, 54), YELLOW), text('位', 30, 20, 26, INK)], 75, 75, { turn: -8 }))];
  yield ['first', framed(232, 60, plate(0, 0, 232, 60, TONES.paper, { drop: 5 }))];
  yield ['next', framed(540, 160, plate(0, 0, 540, 160, TONES.yellow, { drop: 8, line: 6 }))];
  for (const step of [0, 1, 2]) {
    yield [`flames_${step + 1}`, flames(9, 470, 78, step)];
    yield [`card_flames_${step + 1}`, flames(5, 256, 96, step)];
    yield [`card_flames_teal_${step + 1}`, flames(5, 256, 96, step, ['#008C96', '#00C0BD', '#D8FFFA'])];
  }
  yield ['card', sheet(262, 186, 486)];
  yield ['strip', framed(278, 48, plate(0, 0, 278, 48, DARK, { drop: 4, dots: false }))];
  yield ['boost', picture(150, 150, place([shape(spiky(0, 0, 16, 66, 54), INK, { line: 10 }), shape(spiky(0, 0, 16, 66, 54), YELLOW), text('絆', 0, -24, 20, INK)], 75, 75, { turn: 6 }))];
  yield ['friend', framed(196, 34, tag(0, 0, 'チームの仲間が参戦中', 'green', { size: 16, height: 30, width: 184, drop: 3 }))];
  yield ['key', framed(60, 46, plate(0, 0, 60, 46, TONES.violet, { drop: 3, line: 4, dots: false }), inkedSign('key', 14, 7, 32, PAPER, { line: 3 }))];
  for (const [name, entry] of Object.entries(ROWS)) yield [`row_${name}`, row(entry)];
  for (const [name, entry] of Object.entries(FIGHT)) {
    yield [`phase_${name}`, phase(entry, 480, 156)];
    yield [`mark_${name}`, mark(entry)];
    yield [`mark_${name}_now`, mark(entry, true)];
    yield [`mark_${name}_done`, mark(entry, false, true)];
  }
  yield ['paper', framed(690, 514, panel(0, 0, 690, 514, { dots: '#E4D9BC' }))];
  yield ['news', framed(506, 512, shape(box(7, 7, 506, 512), INK, { line: 6 }), shape(box(0, 0, 506, 512), PAPER),
    clip(box(0, 0, 506, 512), [halftone([250, 330, 270, 190], 12, (u, v) => Math.min(0.7, u + v - 1), '#E4D9BC'), rect(0, 0, 506, 108, RED), halftone([0, 0, 506, 110], 13, (u, v) => u * 0.9 - v * 0.8, '#FF7A5C'), rect(0, 108, 506, 6, INK)]), stroke(box(0, 0, 506, 512), 6))];
  yield ['choice_create', choice('violet', 'key', 'ルームを', '作る', 'パスコードを仲間に教えよう')];
  yield ['choice_join', choice('green', 'entry-door', 'ルームに', '入る', '5けたのパスコードで合流')];
  yield ['digit', digit(false)];
  yield ['digit_next', digit(true)];
  yield ['floor', picture(1136, 260, halftoneRows([0, 0, 1150, 260], 14, v => v * 1.1, '#1B0A20'))];
  yield ['rays', picture(1136, 640, shape(rays(404, 330, 1000, 24, { share: 0.5 }), YELLOW))];

  // around the map
  yield ['purse', framed(352, 40, plate(0, 0, 352, 40, DARK, { drop: 4, line: 4, dots: false }), left('強化', 146, 28, 17, YELLOW))];
  yield ['side', picture(310, 600, [shape('M52 0H310V600H4Z', INK, { opacity: 0.93 }), stroke('M52 0L4 600', 5, YELLOW)])];
  for (const [name, entry] of Object.entries(SMALL)) yield [`small_${name}`, small(entry)];
  yield ['small_flags_on', small(SMALL.flags, true)];
  yield ['flag', picture(56, 56, inkedSign('flying-flag', 8, 6, 40, '#FFFFFF', { line: 4, drop: 2 }))];
  yield ['spot', { ...sheet(470, 190, 330), borders: [40, 220, 40, 60] }];
  yield ['spot_name', framed(374, 60, plate(0, 0, 374, 60, WHITE, { drop: 5 }))];
  yield ['level', framed(434, 80, plate(0, 0, 434, 80, DARK, { drop: 4, line: 4 }))];
  yield ['votes', framed(426, 52, plate(0, 0, 426, 52, DARK, { drop: 4, line: 4, dots: false }), left('みんなの票', 30, 34, 20, PAPER))];
  yield ['vote', framed(436, 124, plate(0, 0, 436, 124, TONES.yellow, { drop: 8, line: 6, low: true }), sign('vote', 48, 18, 84, INK), text('投票する！', 272, 62, 42, INK, { room: 230 }), left('残り', 210, 106, 24, INK), shape(roundBox(266, 76, 46, 38, 8), INK), left('票', 320, 106, 24, INK))];
  yield ['voted', framed(436, 124, plate(0, 0, 436, 124, TONES.green, { drop: 8, line: 6, low: true }), inkedSign('check-mark', 48, 22, 80, PAPER, { line: 5 }), paper('投票済み', 272, 80, 46, 11, 240))];
  yield ['deadline', framed(300, 52, plate(0, 0, 300, 52, DARK, { drop: 4, line: 4, dots: false }), left('しめきりまで', 24, 33, 16, PAPER))];

  // tribute
  yield ['held', framed(190, 48, plate(0, 0, 190, 48, DARK, { drop: 4, line: 4, dots: false }), ruby(6, -10, 62))];
  yield ['bond', framed(572, 88, plate(0, 0, 572, 88, DARK, { drop: 6 }), inkedSign('hearts', 34, 16, 56, '#FF6FA3', { line: 4 }), left('チームの絆', 110, 32, 20, PAPER))];
  yield ['bond_boost', framed(572, 88, plate(0, 0, 572, 88, TONES.yellow, { drop: 6 }), inkedSign('hearts', 34, 16, 56, '#FF6FA3', { line: 4 }), left('チームの絆', 110, 32, 20, INK))];
  yield ['list', framed(176, 40, plate(0, 0, 176, 40, TONES.yellow, { drop: 4, line: 4 }), left('報酬リスト', 26, 27, 19, INK), sign('open-treasure-chest', 134, 4, 30, INK))];
  yield ['spark', picture(80, 80, [shape(spiky(40, 40, 12, 36, 19), YELLOW, { line: 4 }), shape(spiky(40, 40, 12, 23, 12), PAPER)])];
  yield ['reached', picture(176, 176, place([stroke(circle(0, 0, 78), 16), shape(circle(0, 0, 78), RED), stroke(circle(0, 0, 78), 8, PAPER), stroke(circle(0, 0, 62), 4, PAPER), paper('達成', 0, 18, 50, 10)], 88, 88, { turn: 12 }))];
  yield ['shine', picture(540, 540, [shape(spiky(270, 270, 22, 250, 206), '#FFF6C8', { line: 7 }), shape(spiky(270, 270, 22, 206, 172), '#FFFFFF')])];
  yield ['arrow', picture(56, 46, shape('M28 6L50 40H6Z', YELLOW, { line: 7 }))];
  yield ['edge', picture(160, 200, shape(polygon([[50, 0], [160, 0], [160, 200], [0, 200]]), '#FFFFFF'))];
}
