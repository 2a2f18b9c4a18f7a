/// <reference types="vite/types/importMeta.d.ts" />
import { expect, it } from 'vitest'
import { routesWithForms } from '@/app/services/routes-with-forms'

const code = import.meta.glob<string>('../src/*/screens/**/*-screen.tsx', {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** Returns the route for the file of a screen. For "edit-about-screen.tsx", this is "EditAbout". */
const routeOf = (file: string) =>
  file.replace(/^.*\/|-screen\.tsx$/g, '').replace(/(?:^|-)(\w)/g, (_, letter) => letter.toUpperCase())

it('every screen with a form is listed in routesWithForms', () => {
  const isForm = (text: string) => /<Text(Field|Input)\b|\buseSaveButton\(/.test(text)
  const forms = Object.entries(code).flatMap(([file, text]) => (isForm(text) ? routeOf(file) : []))
  expect(forms).toContain('EditAbout')
  expect(forms.filter((route) => !routesWithForms.has(route))).toEqual([])
})
