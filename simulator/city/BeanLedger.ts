/** Beans that came to a user or, with an amount below zero, were spent. */
interface BeanMovement {
  title: string;
  time: Date;
  amount: number;
  /** The point task that they were given for. */
  taskId?: string;
}

/** A user's beans: what came, what went, and what is left of it. */
export class BeanLedger {
  readonly movements: BeanMovement[] = [];

  get balance(): number {
    return this.movements.reduce((sum, { amount }) => sum + amount, 0);
  }

  move(movement: BeanMovement): void {
    this.movements.push(movement);
  }
}
