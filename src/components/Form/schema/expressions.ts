import { Jexl, type Node } from 'jexl'
import type { Answers } from '@/services/formRecord'
import { now, operators } from './operators'

/*
 * The small expressions of server-defined forms, such as "age >= 18 && tags contains 'A'". Jexl
 * reads them. They are carried out here, since anybody who sets up a form may write them: an
 * expression sees own properties only and calls nothing but `now`.
 */
const language = new Jexl()
for (const [operator, [level, apply]] of Object.entries(operators)) {
  language.addBinaryOp(operator, level, apply)
}

const compiled = new Map<string, Node>()

/** Each text is read once, however often the form changes. */
function compile(expression: string): Node {
  const known = compiled.get(expression)
  if (known) return known
  const node = language.compile(expression)._getAst()
  if (!node) throw new Error('An empty expression has no value.')
  compiled.set(expression, node)
  return node
}

const own = (holder: unknown, key: unknown): unknown =>
  Object.getOwnPropertyDescriptor(Object(holder ?? {}), String(key))?.value

function evaluate(node: Node, answers: Answers): unknown {
  const resolve = (part: Node) => evaluate(part, answers)

  switch (node.type) {
    case 'Literal':
      return node.value
    case 'Identifier': {
      const holder = node.from ? resolve(node.from) : answers
      return own(Array.isArray(holder) ? holder[0] : holder, node.value)
    }
    case 'FilterExpression':
      if (node.relative) throw new Error('Lists cannot be filtered.')
      return own(resolve(node.subject), resolve(node.expr))
    case 'ArrayLiteral':
      return node.value.map(resolve)
    case 'ObjectLiteral':
      return Object.fromEntries(
        Object.entries(node.value).map(([key, part]) => [key, resolve(part)]),
      )
    case 'UnaryExpression':
      return !resolve(node.right)
    case 'ConditionalExpression': {
      const test = resolve(node.test)
      if (!test) return resolve(node.alternate)
      return node.consequent ? resolve(node.consequent) : test
    }
    case 'BinaryExpression': {
      const left = resolve(node.left)
      if (node.operator === '&&') return left && resolve(node.right)
      if (node.operator === '||') return left || resolve(node.right)
      return operators[node.operator]?.[1](left, resolve(node.right))
    }
    case 'FunctionCall': {
      if (node.pool !== 'functions' || node.name !== 'now') throw new Error(`No ${node.name} here.`)
      const [format, base, offset] = node.args.map(resolve)
      return now(format, base, offset)
    }
  }
}

/** Whether an expression holds for the answers. One that fails doesn't. */
export function holds(expression: string, answers: Answers): boolean {
  try {
    return !!evaluate(compile(expression), answers)
  } catch {
    return false
  }
}

/** The value of an expression, or undefined when it cannot be told. */
export function compute(expression: string, answers: Answers): unknown {
  try {
    const value = evaluate(compile(expression), answers) ?? ''
    if (typeof value !== 'number') return value
    // 0.1 + 0.2 is 0.3 for a nurse, and a division by nothing has no result yet.
    return Number.isFinite(value) ? Number(value.toPrecision(15)) : ''
  } catch {
    return undefined
  }
}
