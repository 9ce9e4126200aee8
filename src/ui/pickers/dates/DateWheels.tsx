import { useMemo, useRef, useState } from 'react';
import { Wheel, Wheels } from '../wheel/Wheel';
import { dateOf, fit, partsOf, rangeOf, type DateLimits } from './dateParts';

interface DateWheelsProps extends DateLimits {
  /** Where the wheels start. */
  date: Date;
  /** One wheel for each, from the year on; the unit stands behind the number. */
  units: string[];
  textSize?: number;
  /** Told of the date that the wheels show, also while one is still turning. */
  onTurn(date: Date): void;
}

export const DateWheels = ({ date, units, textSize, onTurn, ...limits }: DateWheelsProps) => {
  /** Only a wheel at rest decides what the others offer. */
  const [resting, setResting] = useState(() => fit(partsOf(date), limits));
  const showing = useRef(resting);

  return (
    <Wheels>
      {units.map((unit, part) => {
        const [lowest, highest] = rangeOf(part, resting, limits);
        const put = (parts: number[], value: number) => parts.map((old, i) => (i === part ? value : old));
        return (
          <NumberWheel
            key={part}
            {...{ unit, lowest, highest, textSize }}
            value={resting[part]!}
            onTurn={(value) => {
              showing.current = put(showing.current, value);
              onTurn(dateOf(fit(showing.current, limits), date.getSeconds()));
            }}
            onRest={(value) => {
              // The limits may now move other wheels, without a turn of theirs.
              showing.current = fit(showing.current, limits);
              setResting((parts) => fit(put(parts, value), limits));
            }}
          />
        );
      })}
    </Wheels>
  );
};

interface NumberWheelProps {
  unit: string;
  lowest: number;
  highest: number;
  value: number;
  textSize?: number;
  onTurn(value: number): void;
  onRest(value: number): void;
}

const NumberWheel = ({ unit, lowest, highest, ...wheel }: NumberWheelProps) => {
  const rows = useMemo(
    () =>
      Array.from({ length: highest - lowest + 1 }, (_, i) => ({
        value: lowest + i,
        label: String(lowest + i).padStart(2, '0') + unit,
      })),
    [unit, lowest, highest],
  );
  return <Wheel rows={rows} {...wheel} />;
};
