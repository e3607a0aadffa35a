namespace SlotGame.Machine.S1016;

using Pelmora.Engine;

/// <summary>A word above the rings lies above what darkens the reels, too, and has to darken by itself.</summary>
public sealed class LiftedWord1016 : Component
{
    public SpriteRenderer word;

    SpriteRenderer[] shades = [];

    protected override void OnEnable()
    {
        if (shades.Length == 0 && GetComponentInParent<SlotMachine1016>() is { } machine)
            shades = [machine.reelsDimPanel!, .. machine.GetComponentInChildren<DimPanel>(true)!.targetList];
    }

    protected override void LateUpdate()
    {
        Color color = Color.White;
        foreach (SpriteRenderer shade in shades)
            color = Color.Lerp(color, shade.Color.WithAlpha(1), shade.Color.A);
        word.Color = color;
    }
}
