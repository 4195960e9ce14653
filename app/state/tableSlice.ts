import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { ResultStatus } from '@/foundation/resultEnvelope';
import type {
  ErrorAction,
  FailAction,
  Rejection,
  ReportedError,
  SuccessAction,
} from './actionRecords';
import { families, typeOf, type Family, type Single } from './actionTypes';
import type { Result } from './requests';

/** Exempts a field from a phase's default changes. */
export const KEPT = Symbol('kept');

/** A field set to `undefined`, because the action lacks the value, is stored as null. */
type Changes<S> = { [Field in keyof S]?: S[Field] | typeof KEPT };
type Effect<S, Action> = Changes<S> | ((action: Action) => Changes<S>);
type FieldFor<S, Value> = {
  [Field in keyof S]: [Value] extends [S[Field]] ? Field : never;
}[keyof S];

/** Names a family's fields, which get the default changes, and overrides those per phase. */
interface Row<S, F extends Family> {
  /** True from LOAD to any other phase. */
  flag?: FieldFor<S, boolean>;
  /** Stores the result of SUCCESS. Reset by CLEAR and, without `shared`, by LOAD and FAIL. */
  result?: FieldFor<S, Result<F> | null>;
  /** Also stores the result, and is reset instead of `result`, which then survives a reload. */
  shared?: FieldFor<S, Result<F> | null>;
  /** Stores the result code of SUCCESS, and of the phases in `statusOn`. */
  status?: FieldFor<S, ResultStatus | null>;
  statusOn?: readonly ('FAIL' | 'ERROR')[];
  /** Stores the error of ERROR. */
  error?: FieldFor<S, NonNullable<ReportedError<F>> | null>;
  LOAD?: Changes<S>;
  SUCCESS?: Effect<S, SuccessAction<F>>;
  FAIL?: Effect<S, FailAction<F>>;
  ERROR?: Effect<S, ErrorAction<F>>;
  /** Also applies to RESET. */
  CLEAR?: Changes<S>;
}

type Table<S> = { [F in Family]?: Row<S, F> };
type Singles<S> = { [Type in Single]?: Effect<S, { payload: never }> };

type Fields = Record<string, unknown>;
type AnyRow = Row<Fields, Family>;
type AnyEffect = Effect<Fields, never>;

const phases = ['LOAD', 'SUCCESS', 'FAIL', 'ERROR', 'CLEAR'] as const;

const set = (field: string | undefined, value: unknown) => (field ? { [field]: value } : {});

function defaultChanges(
  row: AnyRow,
  phase: (typeof phases)[number],
  action: UnknownAction,
): Fields {
  const hasStatus = phase === 'SUCCESS' || row.statusOn?.some((other) => other === phase);
  const always = {
    ...set(row.flag, phase === 'LOAD'),
    ...(hasStatus && set(row.status, action.status)),
  };
  switch (phase) {
    case 'LOAD':
    case 'FAIL':
      return { ...always, ...set(row.shared ?? row.result, null) };
    case 'SUCCESS':
      return { ...always, ...set(row.shared, action.result), ...set(row.result, action.result) };
    case 'ERROR':
      return { ...always, ...set(row.error, action.error) };
    case 'CLEAR':
      return { ...always, ...set(row.shared, null), ...set(row.result, null) };
  }
}

function changesOf(effect: AnyEffect | undefined, action: UnknownAction) {
  return typeof effect === 'function' ? effect(action as never) : effect;
}

function changed<S>(slice: S, changes: Fields | undefined): S {
  const entries = Object.entries(changes ?? {})
    .filter(([, value]) => value !== KEPT)
    .map(([field, value]) => [field, value ?? null]);
  return { ...slice, ...Object.fromEntries(entries) };
}

/** Makes a slice's reducer from its initial value, a row per family and its single actions. */
export function tableSlice<S extends Fields>(
  initial: S,
  table: NoInfer<Table<S>>,
  singles: NoInfer<Singles<S>> = {},
): Reducer<S> {
  const effects = new Map(Object.entries(singles) as [string, AnyEffect][]);

  for (const family of families) {
    const row = table[family] as AnyRow | undefined;
    if (!row) continue;
    for (const phase of phases) {
      const effect = (action: UnknownAction) => ({
        ...defaultChanges(row, phase, action),
        ...changesOf(row[phase], action),
      });
      effects.set(typeOf(family, phase), effect);
      if (phase === 'CLEAR') effects.set(typeOf(family, 'RESET'), effect);
    }
  }

  return (slice = initial, action) => {
    const effect = effects.get(action.type);
    return effect ? changed(slice, changesOf(effect, action)) : slice;
  };
}

// Typed initial values: an empty field is null.
export const empty = <Value>(): Value | null => null;
export const resultOf = <F extends Family>() => empty<Result<F>>();
export const noStatus = empty<ResultStatus>();
export const noError = empty<Rejection>();
