import './moods.css'

/** A campaign's colour scheme. The class `mood-<name>` sets its variables for an element. */
export type Mood = 'mint' | 'sun' | 'red' | 'night'

export const moodClass = (mood?: Mood) => (mood ? `mood-${mood}` : '')
