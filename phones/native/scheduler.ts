import type { Clock } from './clock.ts';

interface Task {
  id: number;
  priority: number;
  deadline: number;
  /** May return a function that continues the work. */
  work: ((isOverdue: boolean) => unknown) | undefined;
  isCancelled?: boolean;
}

/** How long a task of each priority may wait, from immediate to idle. */
const PATIENCE = [0, 0, 250, 5_000, 10_000, 300_000];
const NORMAL = 3;

/** Decides when React renders. */
export function createScheduler(clock: Clock) {
  const tasks: Task[] = [];
  let lastId = 0;
  let current = NORMAL;
  let isPlanned = false;

  function plan() {
    if (isPlanned || tasks.length === 0) return;
    isPlanned = true;
    clock.after(1, runNext);
  }

  function runNext() {
    isPlanned = false;
    const task = tasks.sort((a, b) => a.deadline - b.deadline || a.id - b.id)[0]!;
    const { work } = task;
    task.work = undefined;
    current = task.priority;
    try {
      const rest = work?.(task.deadline <= clock.now());
      if (typeof rest === 'function' && !task.isCancelled) task.work = rest as Task['work'];
    } finally {
      if (!task.work) tasks.splice(tasks.indexOf(task), 1);
      current = NORMAL;
      plan();
    }
  }

  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: NORMAL,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_scheduleCallback(priority: number, work: Task['work']) {
      lastId += 1;
      const deadline = clock.now() + (PATIENCE[priority] ?? 0);
      const task: Task = { id: lastId, priority, deadline, work };
      tasks.push(task);
      plan();
      return task;
    },
    unstable_cancelCallback: (task: Task) =>
      void Object.assign(task, { work: undefined, isCancelled: true }),
    unstable_getCurrentPriorityLevel: () => current,
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: clock.sinceStart,
  };
}
