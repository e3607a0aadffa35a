#include underwater

vec4 look() { return vec4(water(), 1.0); }
