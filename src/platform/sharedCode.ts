/** The apps carry all their code with them. */
export {}
