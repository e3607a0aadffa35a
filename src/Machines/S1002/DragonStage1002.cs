namespace SlotGame.Machine.S1002;

using Pelmora.Engine;

/// <summary>Clears the dragon's place beside a big win. In free spins, when it stays away, the symbol there may cheer.</summary>
public sealed class DragonStage1002 : Component
{
    public SceneObject figure;

    protected override void OnEnable() => figure.SetActive(SceneObject.FindFirst<SlotMachine1002>() is { CurrentReelMode: not (ReelMode.Regular or ReelMode.RespinOnRegular) });
}
