import { toCssColor, toTextCss } from '../drawing/css'
import { queueViewEvent } from '../drawing/events'
import { updateAllLayouts } from '../drawing/layout'
import type { NativeView, Props, ViewRenderer } from '../drawing/native-view'
import { closeKeyboard, openKeyboard } from '../fingers/keyboard'
import { measureHtml } from './text'

type Input = HTMLInputElement | HTMLTextAreaElement

/** Whether the text field can have several lines. iPhones have a separate view for such fields. */
const hasLines = (name: string, { multiline }: Props) => multiline || name === 'RCTMultilineTextInputView'

const inputOf = ({ element }: NativeView) => element.firstElementChild as Input

const grow = (family: NativeView) => {
  if (!hasLines(family.name, family.props)) return
  family.yoga.markDirty()
  updateAllLayouts()
}

/** Called for each key press. The prop `submitBehavior` decides what happens on Enter. */
const pressKey = (family: NativeView, event: KeyboardEvent) => {
  const { submitBehavior = hasLines(family.name, family.props) ? 'newline' : 'blurAndSubmit' } = family.props
  queueViewEvent(family, 'topKeyPress', { key: event.key })
  if (event.key !== 'Enter' || submitBehavior === 'newline') return
  event.preventDefault()
  queueViewEvent(family, 'topSubmitEditing', { text: inputOf(family).value })
  if (submitBehavior !== 'submit') inputOf(family).blur()
}

const listen = (family: NativeView, input: Input) => {
  let eventCount = 0
  input.addEventListener('input', () => {
    eventCount++
    queueViewEvent(family, 'topChange', { text: input.value, eventCount })
    grow(family)
  })
  input.addEventListener('click', openKeyboard) // reopens the keyboard if the field already has the focus
  input.addEventListener('focus', () => {
    openKeyboard()
    queueViewEvent(family, 'topFocus', { text: input.value })
  })
  input.addEventListener('blur', () => {
    closeKeyboard()
    queueViewEvent(family, 'topEndEditing', { text: input.value })
    queueViewEvent(family, 'topBlur', { text: input.value })
  })
  input.addEventListener('keydown', (event) => pressKey(family, event as KeyboardEvent))
  document.addEventListener('selectionchange', () => {
    if (document.activeElement !== input) return
    queueViewEvent(family, 'topSelectionChange', {
      selection: { start: input.selectionStart, end: input.selectionEnd },
    })
  })
}

/** Returns the size of a text field, which is as high as its text. */
const measure = (family: NativeView, width: number) => {
  const { value, placeholder } = inputOf(family)
  const text = document.createElement('p')
  text.style.cssText = toTextCss(family.props, true)
  text.textContent = `${value || placeholder}\u200b`
  return { width: Number.isNaN(width) ? 100 : width, height: measureHtml(text.outerHTML, `${width}px`).height }
}

export const textFieldView: ViewRenderer = {
  attach: (family) => {
    const input = document.createElement(hasLines(family.name, family.current.props) ? 'textarea' : 'input')
    family.element.append(input)
    family.yoga.setMeasureFunc((width) => measure(family, width))
    listen(family, input)
  },
  draw: (family, props, before) => {
    const input = inputOf(family)
    input.style.cssText = toTextCss(props, true)
    input.placeholder = props.placeholder ?? ''
    const { placeholderTextColor: color } = props
    input.style.setProperty('--placeholder', color == null ? 'gray' : toCssColor(color))
    if (props.secureTextEntry) input.setAttribute('type', 'password')
    input.readOnly = props.editable === false
    if (props.maxLength) input.maxLength = props.maxLength
    if (props.text != null && props.text !== before.text && props.text !== input.value) input.value = props.text
    if (props.autoFocus && !before.autoFocus) setTimeout(() => input.focus())
    if (props.accessibilityLabel) input.setAttribute('aria-label', props.accessibilityLabel)
    family.yoga.markDirty()
    return ''
  },
  drawInside: () => {},
  commands: {
    focus: (family) => inputOf(family).focus(),
    blur: (family) => inputOf(family).blur(),
    setTextAndSelection: (family, _count: number, text: string | null, start: number, end: number) => {
      const input = inputOf(family)
      if (text !== null && input.value !== text) {
        input.value = text
        grow(family)
      }
      if (start >= 0) input.setSelectionRange(start, end)
    },
  },
}
