// The fog's opacity says how much of the colour it takes: everywhere alike, or growing between two distances.
uniform vec4 _FogColor;
uniform float _FogStart;
uniform float _FogEnd;

vec4 look()
{
    vec4 c = pick(at);
    float share = _FogColor.a;
    if (_FogEnd > _FogStart)
        share *= clamp((distance - _FogStart) / (_FogEnd - _FogStart), 0.0, 1.0);
    return vec4(mix(c.rgb, _FogColor.rgb * c.a, share), c.a);
}
