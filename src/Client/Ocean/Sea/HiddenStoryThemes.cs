/*
 * Switches a piece of a sea between two looks, with the values for both kept in public fields. One
 * variant shows or hides the object, the other writes a shader's float.
 */
namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>A piece of a sea with one look before its hidden story and another after it. The sea's animations switch it.</summary>
public abstract class BaseHiddenStoryTheme : Component
{
    public int id;

    public abstract void Begin();

    public abstract void End();
}

public sealed class HiddenStoryThemeVisible : BaseHiddenStoryTheme
{
    public bool beginValue;
    public bool endValue;

    public override void Begin() => SceneObject.SetActive(beginValue);

    public override void End() => SceneObject.SetActive(endValue);
}

public sealed class HiddenStoryThemeShader : BaseHiddenStoryTheme
{
    public ShaderPropertyValue begin;
    public ShaderPropertyValue end;

    readonly MaterialOverrides materialPropertyBlock = new();
    MeshRenderer? meshRenderer;

    public override void Begin() => Write(begin);

    public override void End() => Write(end);

    /// <summary>
    /// The renderer is looked up at the first write, and without one nothing visible happens. Its
    /// present overrides are read first, so that setting one float doesn't drop the others.
    /// </summary>
    void Write(ShaderPropertyValue property)
    {
        meshRenderer ??= GetComponentInChildren<MeshRenderer>();
        meshRenderer?.GetOverrides(materialPropertyBlock);
        materialPropertyBlock.SetFloat(property.name, property.value);
        meshRenderer?.SetOverrides(materialPropertyBlock);
    }
}

public record struct ShaderPropertyValue(string name, float value);
