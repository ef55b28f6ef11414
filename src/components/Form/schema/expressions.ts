import { Jexl, type Node } from 'jexl'
import type { Answers } from '@/services/formRecord'
import { now, operators } from './operators'

/*
 * Forms from the server contain expressions such as "age >= 18 && tags contains 'A'". Jexl only parses them.
 * They are evaluated here, because anybody who sets up a form can write them: an expression must not read
 * inherited properties or call any function except `now`.
 */
const language = new Jexl()
for (const [operator, [level, apply]] of Object.entries(operators)) {
  language.addBinaryOp(operator, level, apply)
}

const compiled = new Map<string, Node>()

/** Parses each expression only once, however often the form changes. */
function compile(expression: string): Node {
  const known = compiled.get(expression)
  if (known) return known
  const node = language.compile(expression)._getAst()
  if (!node) throw new Error('An empty expression has no value.')
  compiled.set(expression, node)
  return node
}

const ownProperty = (holder: unknown, key: unknown): unknown =>
  Object.getOwnPropertyDescriptor(Object(holder ?? {}), String(key))?.value

function evaluate(node: Node, answers: Answers): unknown {
  const resolve = (part: Node) => evaluate(part, answers)

  switch (node.type) {
    case 'Literal':
      return node.value
    case 'Identifier': {
      const holder = node.from ? resolve(node.from) : answers
      return ownProperty(Array.isArray(holder) ? holder[0] : holder, node.value)
    }
    case 'FilterExpression':
      if (node.relative) throw new Error('Lists cannot be filtered.')
      return ownProperty(resolve(node.subject), resolve(node.expr))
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

/** Whether an expression is true for the answers. One that fails counts as false. */
export function holds(expression: string, answers: Answers): boolean {
  try {
    return !!evaluate(compile(expression), answers)
  } catch {
    return false
  }
}

/** Returns the value of an expression, or undefined if it fails. */
export function compute(expression: string, answers: Answers): unknown {
  try {
    const value = evaluate(compile(expression), answers) ?? ''
    if (typeof value !== 'number') return value
    // Rounds 0.30000000000000004 to 0.3. A division by an unanswered item has no result yet.
    return Number.isFinite(value) ? Number(value.toPrecision(15)) : ''
  } catch {
    return undefined
  }
}
