// The colour's opacity says how far the picture has turned to it.
uniform vec4 _FlashColor;

vec4 look()
{
    vec4 c = pick(at);
    return vec4(mix(c.rgb, _FlashColor.rgb * c.a, _FlashColor.a), c.a);
}
