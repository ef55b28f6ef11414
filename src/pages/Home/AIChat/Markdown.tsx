import { Marked } from 'marked'
import { SafeHtml } from '@/components/SafeHtml'

const marked = new Marked({
  breaks: true,
  tokenizer: {
    // Standard Markdown finds no bold text in "**目的：**观察", because no space follows it. In "2*3*4", it
    // makes the 3 italic.
    emStrong(source) {
      const [raw = '', text = ''] = /^\*\*(?=\S)(.+?)\*\*/s.exec(source) ?? []
      return raw ? { type: 'strong', raw, text, tokens: this.lexer.inlineTokens(text) } : undefined
    },
  },
  renderer: {
    // Large headings don't fit into a bubble.
    heading({ tokens }) {
      return `<h4>${this.parser.parseInline(tokens)}</h4>`
    },
  },
})

export const Markdown = ({ text }: { text: string }) => (
  <SafeHtml html={marked.parse(text, { async: false })} />
)
