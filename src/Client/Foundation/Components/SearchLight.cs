using Pelmora.Engine;

/// <summary>Switches on when it and the submarine are deep enough.</summary>
public sealed class SearchLight : Component
{
    const float SearchDepth = -7;

    public SceneObject subMarine;
    Animator? ani;

    protected override void Start() => ani = GetComponent<Animator>();

    protected override void Update()
    {
        float range = Transform.Position.Y + subMarine.Transform.Position.Y;
        if (!float.IsNaN(range))
            ani?.SetBool("Search", range <= SearchDepth);
    }
}
