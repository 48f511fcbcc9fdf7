// node draw.mjs [family...]   draws the pictures and writes one line of JSON for each:
// its name, its size, its SVG and what else the program must know of it.
import fs from 'node:fs';
import path from 'node:path';

// Each module in families/ exports a generator of its own name, which yields [name, picture],
// and the folder that these names start from.
const here = new URL('families/', import.meta.url);
const FAMILIES = fs
  .readdirSync(here)
  .sort()
  .map(file => path.parse(file).name);

const wanted = process.argv.slice(2);
const unknown = wanted.filter(name => !FAMILIES.includes(name));
if (unknown.length) {
  console.error(`There is no family ${unknown.join(', ')}. Families: ${FAMILIES.join(' ')}`);
  process.exit(1);
}

for (const family of wanted.length ? wanted : FAMILIES) {
  const { [family]: pictures, folder } = await import(new URL(`${family}.mjs`, here));
  for (const [name, picture] of pictures()) {
    process.stdout.write(JSON.stringify({ name: path.posix.join(folder, name), family, ...picture }) + '\n');
  }
}
