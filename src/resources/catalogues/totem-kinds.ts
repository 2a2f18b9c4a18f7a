import { TotemType } from '@/core/enums'

interface TotemKind {
  name: string
  preferredTotemId: TotemType
  basicLook: { name: string; description: string }
  /**
   * In percent: extravert, intuitive, thinking, judging and assertive. The opposite of a trait gets the rest of the 100
   * percent.
   */
  traits: readonly [number, number, number, number, number]
  paragraphs: readonly string[]
}

/** The name, the personality and the basic look of each kind of totem. */
export const totemKinds: Record<TotemType, TotemKind> = {
  [TotemType.Lally]: {
    name: 'Lally',
    preferredTotemId: TotemType.Joouz,
    basicLook: { name: 'Paulownia', description: 'In bloom, and a little late for it' },
    traits: [50, 85, 27, 8, 47],
    paragraphs: [
      'Lally has never finished a to-do list, because Lally has never found it again. What Lally does have is forty beautiful ideas before breakfast, and one of them is usually cake.',
      'Half the week you’ll find Lally in the middle of the party, the other half under a blanket with the door shut. Both are real. Just don’t ask on Monday which one Friday will be.',
      'Lally feels everything a little more: songs, sunsets, the end of a good soup. Keep one close if you’ve forgotten how to look up.',
    ],
  },
  [TotemType.Kittysu]: {
    name: 'Kittysu',
    preferredTotemId: TotemType.EniA,
    basicLook: { name: 'Double Rainbow', description: 'Because one was not enough' },
    traits: [80, 43, 70, 78, 81],
    paragraphs: [
      'Kittysu walks into a room as if it had been waiting. It had. There’s a seat by the window, and it’s Kittysu’s now.',
      'This is the friend who books the table, splits the bill to the cent and tells you that the haircut was a mistake. Gently? No. But you’ll never get a truer opinion, or a better table.',
      'Underneath it all there’s a purr. You can hear it when somebody remembers how Kittysu takes the coffee.',
    ],
  },
  [TotemType.EniA]: {
    name: 'Eni A',
    preferredTotemId: TotemType.Kittysu,
    basicLook: { name: 'Sun Spring', description: 'Warm from the first minute' },
    traits: [82, 72, 20, 32, 71],
    paragraphs: [
      'Eni A has eight arms and needs all of them for hugging. Plans get made when one is free.',
      'Leave Eni A at a bus stop for ten minutes and there’ll be a group chat, a shared bag of chips and somebody crying happily. Nobody knows how it’s done, least of all Eni A.',
      'The calendar is chaos and the heart is enormous. If you’re ever sad at 3 a.m., this is the number that gets picked up on the first ring.',
    ],
  },
  [TotemType.Slolu]: {
    name: 'Slolu',
    preferredTotemId: TotemType.Duchu,
    basicLook: { name: 'Teddy', description: 'Machine washable, emotionally available' },
    traits: [50, 10, 15, 89, 47],
    paragraphs: [
      'Slolu has a spare umbrella. It’s for you. It was always for you.',
      'Where others chase the new, Slolu perfects the known: the same walk, the same mug, the same Sunday soup, each of them a tiny bit better every time. Surprise parties count as an attack.',
      'If Slolu likes you, you’ll know it from small things. Your plant is watered, your cold has been noticed, and there’s a sandwich in your bag that you didn’t put there.',
    ],
  },
  [TotemType.Duchu]: {
    name: 'Duchu',
    preferredTotemId: TotemType.Slolu,
    basicLook: { name: 'Mossy Stone', description: 'A classic since the Cretaceous' },
    traits: [35, 60, 55, 70, 40],
    paragraphs: [
      'Duchu looks like a lot of dinosaur and thinks like a librarian. Big steps, tiny arms, and a very careful reading of the small print.',
      'Before saying yes, Duchu has pictured eleven ways it could go wrong, and packed for nine of them. It looks like worry. It’s really love with a checklist.',
      'Don’t be fooled by the silence at the start. Ask about the right thing, volcanoes for example, and clear your evening.',
    ],
  },
  [TotemType.Emion]: {
    name: 'Emion',
    preferredTotemId: TotemType.Lachin,
    basicLook: { name: 'Midnight Milk', description: 'Glows when nobody is looking' },
    traits: [65, 75, 40, 25, 60],
    paragraphs: [
      'Emion would sooner go through the wall than look for the door. With rules it is much the same.',
      'Yesterday it was sourdough, today it’s the ukulele, and tomorrow there may be a boat. Emion doesn’t drop hobbies. Emion haunts them for a while and floats on.',
      'Wherever something funny is about to happen, Emion is already there, two steps ahead of it. Bring snacks, and shoes you can run in.',
    ],
  },
  [TotemType.Lachin]: {
    name: 'Lachin',
    preferredTotemId: TotemType.Emion,
    basicLook: { name: 'Dusk Stripes', description: 'Perfect for a walk after eleven' },
    traits: [30, 20, 65, 80, 55],
    paragraphs: [
      'Lachin notices things: the loose button, the good peach at the back, the friend who has gone quiet. Very little gets past those paws.',
      'At home everything has its place, and one drawer is for things that will be useful one day. They will be. So far the drawer has been right eleven times.',
      'Crowds are fine as long as there is an exit and a snack table. One to one, by a small lamp, Lachin is the best company you can find.',
    ],
  },
  [TotemType.ExEl]: {
    name: 'Ex El',
    preferredTotemId: TotemType.Woffy,
    basicLook: { name: 'River Pebble', description: 'Solid, smooth, hard to move' },
    traits: [75, 30, 80, 60, 85],
    paragraphs: [
      'Ex El never forgets. Not your birthday, not your sister’s birthday, and not that three summers ago you said you would learn to swim.',
      'Say what you mean, and Ex El will like you. Say it in one sentence, and Ex El will love you. There is no point in beating around the bush, because the bush tends to get moved.',
      'There’s a soft side too, kept safe behind the big ears. It shows when somebody smaller needs a way through the crowd: Ex El simply goes first.',
    ],
  },
  [TotemType.Woffy]: {
    name: 'Woffy',
    preferredTotemId: TotemType.ExEl,
    basicLook: { name: 'Pine Smoke', description: 'Smells faintly of last night' },
    traits: [90, 45, 25, 35, 70],
    paragraphs: [
      'Woffy doesn’t join groups. Groups form around Woffy, usually within five minutes and often singing.',
      'Everyone’s invited: your cousin, your cousin’s dentist, the man who only asked for directions. A pack is a pack. The plan is “let’s see”, and somehow it always ends with a bonfire.',
      'A quiet evening makes Woffy restless. A lonely friend makes Woffy fast. Howl once, and look who’s at your door.',
    ],
  },
  [TotemType.Lighy]: {
    name: 'Lighy',
    preferredTotemId: TotemType.Isum,
    basicLook: { name: 'First Snow', description: 'Soft, quiet, gone by noon' },
    traits: [25, 80, 30, 45, 30],
    paragraphs: [
      'Lighy comes to the party late, waves with one wing and finds the bookshelf.',
      'Inside, it’s another matter. In there are whole cities, three unfinished novels and a very good joke that will be told next Thursday, when it’s ready.',
      'Lighy doesn’t hand out trust like flyers. It’s more like a pebble, chosen with care and laid in front of exactly one person. If you get one, keep it.',
    ],
  },
  [TotemType.Isum]: {
    name: 'Isum',
    preferredTotemId: TotemType.Lighy,
    basicLook: { name: 'Glacier Mint', description: 'Keeps fresh for ten thousand years' },
    traits: [20, 65, 85, 75, 65],
    paragraphs: [
      'Isum keeps cool. While everybody else is shouting about the fire, Isum has read the manual, found the extinguisher and improved it.',
      'Small talk melts on contact. Ask how time works instead, or why the last season was so bad, and watch the northern lights come on.',
      'People say that Isum is distant. Those people aren’t on the list. It’s a short list, it’s for life, and whoever is on it gets birthday presents that were planned in March.',
    ],
  },
  [TotemType.Joouz]: {
    name: 'Joouz',
    preferredTotemId: TotemType.Lally,
    basicLook: { name: 'Greenhouse', description: 'Just add water' },
    traits: [60, 25, 45, 50, 75],
    paragraphs: [
      'Joouz needs light, water and no drama. With those three, everything else in the room starts to grow as well.',
      'You can’t rush a Joouz. Trains are missed with dignity, and then there’s a nicer one at ten past. Ask for advice and you’ll get a long pause, followed by one sentence that you’ll think about for a year.',
      'But don’t take calm for boring. Joouz leans toward the sun, and if the sun is in a karaoke bar tonight, then so is Joouz.',
    ],
  },
}
