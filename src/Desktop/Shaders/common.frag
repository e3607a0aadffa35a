#version 330
in vec2 at;
in vec4 tint;
in float distance;
out vec4 color;
uniform sampler2D picture;
uniform float time;

// 1 covers what lies behind, 0 only adds light to it.
uniform float cover;

// Everything is premultiplied by its opacity.
vec4 pick(vec2 place) { return texture(picture, place) * tint; }
