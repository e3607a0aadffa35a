#include underwater

// The picture holds a net of light in its red, read twice and drifting apart, and the ripples of the sand in its green.
vec4 look()
{
    float a = texture(picture, world.xz * 0.21 + time * vec2(0.021, 0.013)).r;
    float b = texture(picture, world.zx * 0.16 - time * vec2(0.015, 0.019)).r;
    float grain = texture(picture, world.xz * 0.27).g;
    float net = (a + b) * 0.45 + a * b * 1.2;
    return vec4(fogged(tint.rgb * (0.80 + grain * 0.26) + net * vec3(0.30, 0.36, 0.34) * tint.g * tint.g), 1.0);
}
