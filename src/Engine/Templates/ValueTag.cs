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

    /// <summary>A data asset that is stored with what refers to it.</summary>
    Enclosed,

    /// <summary>A whole object tree that belongs to a data asset alone.</summary>
    Tree,
}
