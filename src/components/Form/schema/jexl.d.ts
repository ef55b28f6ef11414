/**
 * Declares just the part of Jexl that the evaluator uses: registering operators, and parsing a
 * text into a tree of nodes. The `type` of a node tells the evaluator's `switch` which other
 * properties it has.
 */
declare module 'jexl' {
  /** A part of a parsed expression. */
  export type Node =
    | { type: 'Literal'; value: unknown }
    | { type: 'Identifier'; value: string; from?: Node }
    | { type: 'FilterExpression'; subject: Node; expr: Node; relative: boolean }
    | { type: 'ArrayLiteral'; value: Node[] }
    | { type: 'ObjectLiteral'; value: Record<string, Node> }
    | { type: 'UnaryExpression'; right: Node }
    | { type: 'BinaryExpression'; operator: string; left: Node; right: Node }
    | { type: 'ConditionalExpression'; test: Node; consequent?: Node; alternate: Node }
    | { type: 'FunctionCall'; pool: 'functions' | 'transforms'; name: string; args: Node[] }

  export class Jexl {
    addBinaryOp(operator: string, precedence: number, evaluate: unknown): void
    /**
     * The tree is null for a blank expression, so callers must check it.
     */
    compile(text: string): { _getAst(): Node | null }
  }
}
