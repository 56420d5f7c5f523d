// node pick-icons.mjs TABLE ALL PICKED: copies the icons that the table lists. The others are two thirds of the package.
import { readFileSync, writeFileSync } from 'node:fs';

const [table, all, picked] = process.argv.slice(2);
const names = new Set(readFileSync(table, 'utf8').split('\n').map(line => line.split('\t')[0]));
const icons = Object.entries(JSON.parse(readFileSync(all, 'utf8')).icons).filter(([name]) => names.has(name));
writeFileSync(picked, JSON.stringify({ icons: Object.fromEntries(icons) }));
