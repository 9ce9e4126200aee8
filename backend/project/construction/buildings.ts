/*
 * Serves the scanning of doors at a building, from the list of buildings to the record of each
 * finished step. A barcode is first looked up among the project's deliveries by findDoor, which
 * joins the ordered steps with those already done. Batch scanning sorts the found doors into
 * groups, and submitting writes the new steps to the shared map of doors in doors.ts. Progress
 * without barcodes is added as a plain number for a building and kind of door. The lookup at the
 * end reads the same state back for one barcode.
 */
import type { Call } from '../../call.ts';
import { on, pageOf, refuse, service } from '../../service.ts';
import { projectOf } from '../home/projects.ts';
import { projectSystem } from '../system.ts';
import { count, doorsIn, findDoor, productsOf, template } from './doors.ts';
import { installersOf } from './installers.ts';
import { forProject } from './terms.ts';

/** One project has more than a page of buildings, and one has none. */
export const buildingsOf = (project: string) =>
  Array.from({ length: { 101: 25, 103: 0 }[project] ?? 3 }, (_, index) => ({
    id: Number(project) * 100 + index + 1,
    building: `${index + 1}号楼`,
  }));

export const buildings = service('/project/loudongSgList', projectSystem, (world) => ({
  listurl: (call) => {
    // The list holds one page, while total counts all buildings: project 101 has 25.
    const { list, total } = pageOf(buildingsOf(call.value('projectid')), call);
    return {
      list,
      count: total,
      urlList: world.urls('/project/building'),
      title: [
        { titleLabel: 'batch', titleName: '批量扫码' },
        { titleLabel: 'single', titleName: '单个扫码' },
      ],
    };
  },
}));

/** What is done at the doors of a building. */
export const building = service('/project/building', projectSystem, (world) => {
  const find = (call: Call, barcode: string) => findDoor(world, call.value('projectid'), barcode);
  // An empty create_byname marks a step that nobody has done yet, so the two lists together hold
  // each step once, in fitting order.
  const progressOf = ({ process }: NonNullable<ReturnType<typeof find>>) => ({
    finish: process.filter(({ create_byname }) => create_byname),
    unfinish: process.filter(({ create_byname }) => !create_byname),
  });

  /** The doors that are equally far stand together. */
  const match = (call: Call) => {
    // One category per productXh, in the order in which the barcodes first bring them up.
    const categories = new Map<string, any>();
    const error: object[] = [];
    let oknum = 0;
    for (const barcode of call.body.data.barcodes) {
      const door = find(call, barcode);
      if (!door) {
        // A foreign barcode is reported and skipped without stopping the batch, so oknum and the
        // number of errors add up to the number of barcodes sent.
        error.push({ barcode, err_detail: '该条码不属于本项目' });
        continue;
      }
      oknum += 1;
      const { productXh } = door;
      const category = categories.get(productXh) ?? {
        productXh,
        template_name: template.template_name,
        doortypeid: 'FDM',
        product: [],
      };
      // Stores a category that was just made; for one already known it puts the same object back.
      categories.set(productXh, category);
      const process = progressOf(door);
      // Only the number of finished steps counts, not which ones, and the group keeps the process
      // of the door that opened it. Three doors of one kind with 2, 2 and 0 steps done give one
      // category with two groups, of two barcodes and one.
      const group = category.product.find(
        (other: any) => other.process.finish.length === process.finish.length,
      );
      if (group) group.barcodes.push(barcode);
      else category.product.push({ barcodes: [barcode], process });
    }
    return { list: [...categories.values()], oknum, error };
  };

  // Expects barcodes that belong to the project, as match has sorted them out; find must not come
  // back empty here.
  const submit = (call: Call) => {
    const { barcodes, process } = call.body.data;
    const project = call.value('projectid');
    for (const barcode of barcodes as string[]) {
      const { productXh, door } = find(call, barcode)!;
      // Works on a copy, so a refusal further down leaves the stored steps of this door as they
      // were.
      const done = [...(door?.done ?? [])];
      for (const { processname } of process) {
        // Since done grows inside the loop, this also catches a step named twice in the same
        // request.
        if (done.some((step) => step.processname === processname)) return refuse(`${processname}已经提交过`);
        done.push({ processname, create_byname: call.person!.name });
      }
      // Replaces the whole entry, so the door now belongs to the building of this call, with old
      // and new steps together.
      doorsIn(world).set(barcode, { project, building: call.value('buildid'), productXh, done });
    }
  };

  return {
    searchCodeOne: (call) => {
      const door = find(call, call.value('barcode'));
      if (!door) return refuse('该条码不属于本项目');
      const { barcode, productXh, product } = door;
      return {
        barcode,
        productXh,
        doorname: product,
        doortypeid: 'FDM',
        template_name: template.template_name,
        process: progressOf(door),
      };
    },
    searchCodeTwo: on(forProject, match),
    submitUrl: on(forProject, submit),
    proTypeUrl: ({ value }) => ({
      subitem: productsOf(world, value('projectid')).map(({ productXh }, index) => ({
        productXh,
        template_name: template.template_name,
        doorTypeId: 'FDM',
        yzorderid: 9001 + index,
      })),
    }),
    listPersonnel: ({ value }) => ({ list: installersOf(world, value('projectid')) }),
    addProgress: on(forProject, ({ body: { data } }) => {
      // The number must be converted because count adds with a plus: 5 and the text '3' would
      // become '53'. What is entered is added to the earlier count, not put in its place.
      const { projectid, buildId, projectXh, installNum } = data;
      const at = { project: String(projectid), building: String(buildId), productXh: projectXh };
      count(world, at, Number(installNum));
    }),
  };
});

/** Which door a barcode stands for. */
export const lookup = service('/project/barcodeQuery', projectSystem, (world) => ({
  searchCodeUrl: ({ value }) => {
    const project = value('projectid');
    const found = findDoor(world, project, value('barcode'));
    if (!found) return refuse('未查询到该条码');
    // The door is undefined until a step has been submitted for it, and then no building is found
    // either. A stored building '10102' matches id 101 * 100 + 2, the second one of project 101.
    const { barcode, productXh, product, door, process } = found;
    return {
      barcode,
      productXh,
      productName: product,
      project_name: projectOf(world, project)?.project_name,
      ywcharge: projectOf(world, project)?.ywcharge,
      building: buildingsOf(project).find(({ id }) => String(id) === door?.building)?.building,
      process: process.map(({ processname, create_byname }) => ({
        processname,
        create_byname,
        checked: create_byname ? '1' : '0',
      })),
    };
  },
}));
