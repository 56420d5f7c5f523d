// node pick-icons.mjs TABLE ALL PICKED: copies the icons that a table lists from the file ALL to the file PICKED.
// The build runs this, so that the game doesn't contain the other two thirds of the package.
import { readFileSync, writeFileSync } from 'node:fs';

const [table, all, picked] = process.argv.slice(2);
const names = new Set(readFileSync(table, 'utf8').split('\n').map(line => line.split('\t')[0]));
const icons = Object.fromEntries(Object.entries(JSON.parse(readFileSync(all, 'utf8')).icons).filter(([name]) => names.has(name)));
icons.coconut.body = icons.coconut.body.replace('#d3d3d3', '#fffaf0').replace('#9b9b9b', '#efe3d3'); // grey inside in the package
writeFileSync(picked, JSON.stringify({ icons }));
