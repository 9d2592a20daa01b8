import { EventEmitter, once } from 'node:events';
import { setTimeout as wait } from 'node:timers/promises';
import type { Json, JsonMap } from '../src/domain/json/parseJson';
import {
  readInteger,
  readNumber,
  readText,
  required,
  UnexpectedJsonError,
} from '../src/domain/json/read';
import { Refusal } from './protocol/Refusal';

/** An answer outside the protocol: a bare status or meaningless text. */
export class FaultyAnswer extends Error {
  constructor(
    readonly status: number,
    readonly body: string,
  ) {
    super(`status ${status}`);
  }
}

/** Replaces the method's answer, for example by one without a required field. */
export class OtherBody extends Error {
  constructor(readonly body: Json) {
    super('another body');
  }
}

/** The faults that a call can meet. */
const kinds = {
  hang: () => new Promise<never>(() => {}),
  hold: (order, releases) => once(releases, String(order.method)),
  delay: (order) => wait((readNumber(order, 'seconds') ?? 1) * 1000),
  refuse: (order) => {
    throw new Refusal(
      readText(order, 'code') ?? 'refused',
      readText(order, 'message') ?? '操作失败，请稍后再试',
    );
  },
  status: (order) => {
    throw new FaultyAnswer(readInteger(order, 'status') ?? 500, '');
  },
  garbage: () => {
    throw new FaultyAnswer(200, 'garbage');
  },
  body: (order) => {
    throw new OtherBody(order.body ?? null);
  },
} satisfies Record<string, (order: JsonMap, releases: EventEmitter) => Promise<unknown>>;

/**
 * Faults ordered by tests, by server method. "ag.*" covers all methods with that prefix, "*" everything. "discovery"
 * and "stylesheet" are requests for those files.
 */
export class Faults {
  readonly #orders = new Map<string, { readonly order: JsonMap; times: number }>();
  /** Emits the name of a method whose held calls may continue. */
  readonly #releases = new EventEmitter();

  /**
   * Orders a fault for the next `times` calls of the method, or for all. "none" removes it and releases held calls.
   * With "after", the method does its work first, so that only its answer is lost.
   */
  set(order: JsonMap) {
    const method = required(readText, order, 'method');
    const fault = required(readText, order, 'fault');
    if (fault === 'none') {
      this.#orders.delete(method);
      this.#releases.emit(method);
    } else if (fault in kinds)
      this.#orders.set(method, { order, times: readInteger(order, 'times') ?? Infinity });
    else throw new UnexpectedJsonError('fault', `none, ${Object.keys(kinds).join(', ')}`);
  }

  /** Causes the fault ordered for this method and moment, if any. */
  async meet(method: string, moment: 'before' | 'after' = 'before') {
    const names = [method, method.replace(/\..*/, '.*'), '*'];
    const name = names.find((known) => this.#orders.has(known)) ?? '*';
    const next = this.#orders.get(name);
    if (!next || (next.order.after === true) !== (moment === 'after')) return;
    next.times -= 1;
    if (next.times <= 0) this.#orders.delete(name);
    await kinds[next.order.fault as keyof typeof kinds](next.order, this.#releases);
  }
}
