import type { World } from '../world.ts';
import { Applications } from './Applications.ts';
import type { Running } from './calls.ts';
import { processes } from './processes/index.ts';

/** The processes of the demo, each with its applications. */
export const runningIn = (world: World): Running[] =>
  world.shelf('workflow', () =>
    processes.map((process): Running => {
      const design = process.design(world.at('/workflow'), world);
      const { templateId } = process;
      return { templateId, fields: design.fields, applications: new Applications(process, design) };
    }),
  );
