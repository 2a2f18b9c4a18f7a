/// <reference types="vite/types/importMeta.d.ts" />
import { expect, it } from 'vitest'
import { routesWithForms } from '@/app/services/routes-with-forms'

const code = import.meta.glob<string>('../src/*/screens/**/*-screen.tsx', {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** "edit-about-screen.tsx" draws the route "EditAbout". */
const routeOf = (file: string) =>
  file.replace(/^.*\/|-screen\.tsx$/g, '').replace(/(?:^|-)(\w)/g, (_, letter) => letter.toUpperCase())

it('a form keeps what isn’t saved yet when somebody folds the phone', () => {
  const isForm = (text: string) => /<Text(Field|Input)\b|\buseSaveButton\(/.test(text)
  const forms = Object.entries(code).flatMap(([file, text]) => (isForm(text) ? routeOf(file) : []))
  expect(forms).toContain('EditAbout')
  expect(forms.filter((route) => !routesWithForms.has(route))).toEqual([])
})
