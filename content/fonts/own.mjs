// Writes a font (base64) with the characters that none of the packaged fonts has.
import opentype from 'opentype.js';

const UNITS = 1000;

function outline(...shapes) {
  const path = new opentype.Path();
  for (const [start, ...others] of shapes) {
    path.moveTo(...start);
    for (const point of others) path.lineTo(...point);
    path.close();
  }
  return path;
}

/** A stroke that leans like a backslash. */
const backslash = x => [[x, 800], [x + 110, 800], [x + 470, -60], [x + 360, -60]];

const glyphs = [
  new opentype.Glyph({ name: '.notdef', advanceWidth: UNITS, path: outline() }),
  new opentype.Glyph({
    name: 'uni244A',
    unicode: 0x244a,
    advanceWidth: UNITS,
    path: outline(backslash(130), backslash(400)),
  }),
];
const font = new opentype.Font({
  familyName: 'Own', styleName: 'Regular', unitsPerEm: UNITS, ascender: 880, descender: -120, glyphs,
});
console.log(Buffer.from(font.toArrayBuffer()).toString('base64'));
