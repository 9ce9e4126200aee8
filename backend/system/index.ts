import type { Module } from '../service.ts';
import { config } from './config.ts';
import { files } from './files.ts';
import { h5 } from './h5.ts';
import { qrCards } from './qrCards.ts';
import { regions } from './regions.ts';
import { report } from './report.ts';

/** What every module stands on. */
export const system: Module = { services: [config, report, files, regions, h5, qrCards] };
