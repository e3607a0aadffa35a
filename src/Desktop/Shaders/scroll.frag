// For pictures that fill their texture; it repeats.
uniform float _OffsetX;
uniform float _OffsetY;
uniform float _Speed;

vec4 look() { return pick(at + vec2(_OffsetX + fract(time * _Speed), -_OffsetY)); }
