#include underwater

vec4 look()
{
    vec4 c = pick(at);
    return vec4(fogged(c.rgb / max(c.a, 0.004)) * c.a, c.a);
}
