using Pelmora.Engine;

/// <summary>Makes meshes of one material differ by chance in one of its values.</summary>
public sealed class MeshRendererFloatProperty : Component
{
    public string name = "";
    public float minValue;
    public float maxValue;
    public MeshRenderer[] targetRenderers = [];

    protected override void Start()
    {
        foreach (MeshRenderer target in targetRenderers)
            target.OrNull()?.SetOverride(name, Chance.Range(minValue, maxValue));
    }
}

static class RendererOverrides
{
    /// <summary>Changes one value for this renderer alone and leaves its others.</summary>
    public static void SetOverride(this Renderer renderer, string name, float value)
    {
        MaterialOverrides overrides = new();
        renderer.GetOverrides(overrides);
        overrides.SetFloat(name, value);
        renderer.SetOverrides(overrides);
    }
}
