import { createElement, useEffect, useRef } from 'react'
import { brandFontFamilyMedium, colors, palette } from '@/resources/theme'
import type * as native from './date-picker'

/** The browser's own date field. If the date is incomplete or not allowed, `onChange` is called with undefined. */
export const DatePicker: typeof native.DatePicker = ({ day, min, max, label, onChange }) => {
  const field = useRef<HTMLInputElement>(null)
  useEffect(() => {
    if (field.current && day) field.current.value = day
  }, [day])

  return createElement('input', {
    ref: field,
    type: 'date',
    'aria-label': label,
    min,
    max,
    required: true,
    onChange: ({ target }: { target: HTMLInputElement }) => onChange(target.validity.valid ? target.value : undefined),
    style: fieldStyle,
  })
}

const fieldStyle = {
  alignSelf: 'center',
  backgroundColor: colors.surface,
  borderRadius: 20,
  borderWidth: 0,
  boxSizing: 'border-box',
  color: colors.text,
  fontFamily: brandFontFamilyMedium,
  fontSize: 20,
  height: 56,
  outlineColor: palette.electricViolet,
  padding: '0 20px',
  width: 240,
}
