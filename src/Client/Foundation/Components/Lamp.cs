using Pelmora.Engine;

/// <summary>Lets a shared glow pulse at a speed of its own.</summary>
public sealed class Lamp : Component
{
    public float speed;
    MeshRenderer? meshRenderer;

    protected override void Start()
    {
        meshRenderer = GetComponent<MeshRenderer>();
        meshRenderer?.SetOverride("_Speed", speed);
    }
}
