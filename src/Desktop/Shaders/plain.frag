vec4 look() { return pick(at); }
