namespace SlotGame.Machine.S1002;

using Pelmora.Engine;

/// <summary>Clears the dragon's place beside a big win. Where it stays away, the symbol there may cheer.</summary>
public sealed class DragonStage1002 : Component
{
    public SceneObject figure;

    protected override void OnEnable() => figure.SetActive(SceneObject.FindFirst<DragonBurpInCoinShower>() is null);
}
