// Lines that grow: a factor of 0 shows the whole way, 1 and more nothing of it.
uniform float _Factor;
uniform float _TileValue;

vec4 look()
{
    float shown = smoothstep(0.0, 0.06, 1.0 - _Factor * 1.06 - at.x + 0.06);
    return texture(picture, vec2(at.x * max(1.0, _TileValue), at.y)) * tint * shown;
}
