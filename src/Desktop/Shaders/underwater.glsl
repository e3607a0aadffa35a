// One colour gives the whole sea. Water is both the background and the fog of everything in it, so no horizon shows.
uniform vec4 _FogColor;
// How much of the water before it is looked through.
uniform float _Nearness;
in vec3 world;
in vec3 place;

vec3 water()
{
    vec2 screen = place.xy / place.z * 0.5 + vec2(0.08, 0.5);
    float aside = screen.x * screen.x, up = clamp(screen.y * 1.9 - 0.9, 0.0, 1.0);
    float strongest = max(max(_FogColor.g, _FogColor.b), 0.01);
    vec3 light = mix(sqrt(_FogColor.rgb / strongest), vec3(1.0), 0.3) * min(1.0, 0.4 + 0.68 * strongest);
    vec3 c = _FogColor.rgb * mix(vec3(0.9, 0.72, 0.81), vec3(1.0), clamp(screen.y * 1.75 - 0.12, 0.0, 1.0));
    c = mix(c, light, up * up * (1.0 - min(1.0, aside * 2.6)) * 0.9);
    return c * (1.0 - aside * vec3(0.9, 0.85, 0.5));
}

// Red goes first. Under a flat camera everything is near, and stays clear.
vec3 fogged(vec3 c)
{
    float share = clamp((distance - _Nearness - 10.5) / 27.0, 0.0, 1.0);
    share *= 2.0 - share;
    return mix(c * (1.0 - min(share * 1.4, 1.0) * vec3(0.42, 0.1, 0.0)), water(), share);
}
