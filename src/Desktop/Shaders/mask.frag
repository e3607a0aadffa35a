uniform float cutoff;

vec4 look()
{
    vec4 c = pick(at);
    if (c.a < cutoff)
        discard;
    return c;
}
