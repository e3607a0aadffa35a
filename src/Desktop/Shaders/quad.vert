#version 330
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 corner;
layout(location = 2) in vec4 color;
out vec2 at;
out vec4 tint;
out float distance;
out vec3 world;
out vec3 place;
uniform mat4 worldToClip;

void main()
{
    at = corner;
    tint = color;
    gl_Position = worldToClip * vec4(position, 1.0);
    distance = gl_Position.w;
    world = position;
    // On the screen, with up being up also in pictures, which are drawn upside down.
    place = gl_Position.xyw * vec3(1.0, sign(worldToClip[1][1]), 1.0);
}
