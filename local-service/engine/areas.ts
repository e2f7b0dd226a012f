import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { AreaFactory } from './area';

const FOLDER = join(__dirname, '..', 'areas');

/** Every file of the folder is an area; one that can't be read costs only its own paths. */
export function readAreas(note: (text: string) => void): Map<string, AreaFactory> {
  const areas = new Map<string, AreaFactory>();
  for (const file of readdirSync(FOLDER).sort()) {
    if (!/^\w+\.ts$/.test(file)) continue;
    try {
      const { area } = require(join(FOLDER, file)) as { area?: AreaFactory };
      if (area) areas.set(file.slice(0, -3), area);
      else note(`areas/${file} exports no "area"`);
    } catch (error) {
      note(`areas/${file} can't be read: ${String(error)}`);
    }
  }
  return areas;
}
