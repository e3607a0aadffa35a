/*
 * Collects the listed names and values into one set of overrides and hands it to the renderer on
 * the same object, once at the start, so later edits to the list don't reach it.
 */
namespace Nibo.Util;

using global::System.Numerics;
using Pelmora.Engine;

/// <summary>Gives one renderer values of its own in a shared material.</summary>
public sealed class ShaderProperty : Component
{
    public List<TargetProperty> targetProperties = [];

    protected override void Start()
    {
        if (GetComponent<Renderer>() is not { } targetRenderer)
            return;
        MaterialOverrides values = new();
        foreach (TargetProperty property in targetProperties)
            values.SetColor(property.name, property.Value);
        targetRenderer.SetOverrides(values);
    }
}

public enum TargetPropertyType
{
    Float = 0,
    Vector4 = 1,
}

[AuthoredRecord]
public sealed class TargetProperty
{
    public TargetPropertyType type;
    public string name = "";
    public float floatValue;
    public Vector4 vector4Value;

    /// <summary>
    /// Both kinds travel as a colour: a float of 0.5 becomes (0.5, 0, 0, 0), with the number in the
    /// red channel.
    /// </summary>
    internal Color Value => type == TargetPropertyType.Float
        ? new Color(floatValue, 0, 0, 0) : new Color(vector4Value.X, vector4Value.Y, vector4Value.Z, vector4Value.W);
}
