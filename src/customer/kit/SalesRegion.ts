import { Latest, type Pending } from '@/base/outcome';
import type { ResponseEnvelope } from '@/base/net/envelope';
import type { ActionHost } from '@/kit/Actions';
import { Model } from '@/kit/Model';
import type { RowForm } from '@/ui/form/RowForm';
import { missing } from './missing';

export interface Address {
  province: string;
  city: string;
  county: string;
}

interface Located extends Address {
  economicRegion: string;
}

/** He was stored without a sales region, as where nobody sells yet, and still lives there. */
export const staysWithoutRegion = (stored: Partial<Located>, { province, city, county }: Address) =>
  !stored.economicRegion && province === stored.province && city === stored.city && county === stored.county;

/**
 * Asks for the sales region of the address in a form, and of each that the user picks after it. The row of the address
 * empties the old region by `follows`, and a tap on that of the region asks again:
 *
 *     region = this.uses(
 *       new SalesRegion(this.form, this, (address) => this.api.post('getEconomicRegion', address)),
 *     );
 *     opened() {
 *       this.form.subscribe(this.region.follow);
 *     }
 */
export class SalesRegion extends Model {
  private readonly latest = new Latest();
  /** The address that was seen last. */
  private seen = '';
  private hasFailed = false;
  /** The service has said what region the address lies in: none where nobody sells yet. */
  isAnswered = false;

  constructor(
    private readonly form: RowForm<Located>,
    private readonly screen: Pick<ActionHost, 'busy' | 'tell'>,
    private readonly request: (address: Address) => Pending<string>,
  ) {
    super();
  }

  /** What its row has in every form. */
  get row() {
    return {
      kind: 'pick',
      field: 'economicRegion',
      hint: this.hasFailed ? '加载失败，点击重试' : '',
      locked: !this.form.values.county && '请先选择省市县',
      pick: this.ask,
      missing,
    } as const;
  }

  follow = (isWanted = true) => {
    const { province, city, county, economicRegion } = this.form.values;
    const address = [province, city, county].join('/');
    if (address === this.seen) return;
    this.seen = address;
    this.isAnswered = false;
    if (!economicRegion && isWanted) void this.ask();
  };

  ask = async () => {
    const { province, city, county } = this.form.values;
    if (!province || !city || !county) return;
    this.hasFailed = false;
    const asked = this.latest.wait(this.request({ county, city, province }));
    const { seen } = this;
    const answer = await this.screen.busy.during(asked, '正在获取区域…');
    // He has chosen another address meanwhile.
    if (!answer || seen !== this.seen) return;
    if (!answer.ok) {
      this.hasFailed = true;
      this.changed();
      return this.screen.tell(answer.text);
    }
    this.isAnswered = true;
    // The older service sends the economic circle beside the region.
    const { newData } = (answer.reply ?? {}) as ResponseEnvelope & { newData?: string };
    this.form.set({}, { economicRegion: answer.data ?? '', ...(newData && { economicCircle: newData }) });
  };
}
