#include underwater

// The colour of each corner is its normal.
vec4 look()
{
    vec4 skin = texture(picture, at);
    vec3 normal = normalize(tint.rgb / max(tint.a, 0.004) * 2.0 - 1.0);
    float sun = clamp(dot(normal, vec3(-0.25, 0.72, -0.65)) * 0.62 + 0.45, 0.0, 1.0);
    vec3 c = skin.rgb / max(skin.a, 0.004) * mix(vec3(0.52, 0.52, 0.76), vec3(1.16, 1.13, 1.06), sun);

    float gloss = max(dot(normal, vec3(-0.17, 0.58, -0.797)), 0.0);
    gloss *= gloss; gloss *= gloss; gloss *= gloss; gloss *= gloss; gloss *= gloss;
    float rim = 1.0 - abs(normal.z);

    // A net of light wanders over the back.
    vec2 p = world.xz * 7.0 + world.y * 2.0;
    vec2 mesh = abs(fract(vec2(p.x + p.y * 0.6, p.y - p.x * 0.5) * 0.16 + time * vec2(0.21, -0.17)) * 2.0 - 1.0);
    float net = 1.0 - abs(mesh.x + mesh.y - 1.0);
    net *= net; net *= net;

    c += gloss * 0.26 + rim * rim * vec3(0.10, 0.34, 0.42) * (0.65 + 0.55 * normal.y) + net * max(normal.y, 0.0) * 0.2;
    return vec4(fogged(c), 1.0) * skin.a * tint.a;
}
