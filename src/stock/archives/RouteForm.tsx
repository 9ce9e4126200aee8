import { ArchiveForm } from './ArchiveForm';
import { stopRule } from './archives';

interface RouteValues {
  start: string;
  stops: { stop: string }[];
}

const stopsOf = ({ start, stops }: RouteValues) =>
  [start, ...stops.map(({ stop }) => stop)].map((stop) => stop.trim()).filter(Boolean);

/** A route as its start and what follows. */
export class RouteForm extends ArchiveForm {
  private readonly known = this.params.rowData?.planRoute?.split(stopRule) ?? [];

  form = this.rowForm<RouteValues>(
    {
      start: this.known[0] ?? '',
      stops: this.known.length > 1 ? this.known.slice(1).map((stop) => ({ stop })) : [{ stop: '' }],
    },
    () => [
      { kind: 'text', title: '起点', field: 'start', required: false },
      {
        kind: 'lines',
        field: 'stops',
        line: { stop: '' },
        rows: (_, position) => [
          {
            kind: 'text',
            title: `终点/途经点${position ? position + 1 : ''}`,
            field: 'stop',
            required: false,
          },
        ],
      },
    ],
  );

  protected override submit = this.saves(this.form, {
    check: (route) => !stopsOf(route).length && '请输入规划路线！',
    record: (route) => ({ id: this.params.rowData?.id, planRoute: stopsOf(route).join(stopRule) }),
  });
}
