namespace Pelmora.Engine;

/// <summary>How a stored value begins. Values describe themselves, so that an unknown field can be passed over.</summary>
enum ValueTag : byte
{
    Null,
    False,
    True,
    Integer,
    Single,
    Double,
    Decimal,
    Text,
    Vector2,
    Vector3,
    Vector4,
    Quaternion,
    Color,
    Rect,
    Hash,
    List,
    Record,
    Object,
    Component,
    Asset,
}
