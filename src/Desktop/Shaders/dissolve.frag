// 0 shows everything, 1 nothing; between them holes grow with a bright rim.
uniform float _Threshold;
uniform vec4 _EdgeColor;

float grain(vec2 p)
{
    return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453);
}

float cloud(vec2 p)
{
    vec2 cell = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(grain(cell), grain(cell + vec2(1, 0)), f.x), mix(grain(cell + vec2(0, 1)), grain(cell + vec2(1, 1)), f.x), f.y);
}

vec4 look()
{
    vec4 c = pick(at);
    vec2 place = at * vec2(textureSize(picture, 0));
    float height = cloud(place / 26.0) * 0.7 + cloud(place / 9.0) * 0.3;
    float limit = _Threshold * 1.12 - 0.06;
    float shown = smoothstep(limit - 0.03, limit + 0.03, height);
    float rim = shown * (1.0 - smoothstep(limit + 0.03, limit + 0.09, height)) * step(0.001, _Threshold);
    return vec4(mix(c.rgb, _EdgeColor.rgb * c.a, rim * _EdgeColor.a), c.a) * shown;
}
