// rows follow
export {}
