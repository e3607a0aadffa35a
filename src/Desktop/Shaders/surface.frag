in vec3 world;

// The waves as seen from below: they only add light.
vec4 look()
{
    float a = texture(picture, world.xz * 0.11 + time * vec2(0.02, 0.017)).r;
    float b = texture(picture, world.zx * 0.07 - time * vec2(0.013, 0.02)).r;
    return vec4(tint.rgb * tint.a * ((a + b) * 0.2 + a * b), 0.0);
}
