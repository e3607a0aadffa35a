vec4 look()
{
    vec4 c = pick(at);
    return vec4(vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), c.a);
}
