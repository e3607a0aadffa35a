namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Fades everything under its object in when it is switched on, and out when it is switched off.</summary>
public sealed class MultiObjectColorToggle : Component
{
    /// <summary>The colour of the materials that fades. Without a name meshes stay as they are.</summary>
    public string propertyName = "";
    public float duration = 1;

    protected override void OnEnable() => Fade(0, 1);

    protected override void OnDisable() => Fade(1, 0);

    void Fade(float from, float to)
    {
        if (propertyName.Length > 0)
            foreach (MeshRenderer mesh in GetComponentsInChildren<MeshRenderer>())
            {
                Color color = mesh.Material.GetColor(propertyName);
                mesh.Material.SetColor(propertyName, color.WithAlpha(from));
                mesh.Material.TweenColor(propertyName, color.WithAlpha(to), duration);
            }
        foreach (SpriteRenderer sprite in GetComponentsInChildren<SpriteRenderer>())
        {
            sprite.Color = sprite.Color.WithAlpha(from);
            sprite.TweenFade(to, duration);
        }
    }
}
