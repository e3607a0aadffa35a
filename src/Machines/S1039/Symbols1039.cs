namespace SlotGame.Machine.S1039;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The key that opens the next grid of the bonanza.</summary>
public sealed class UnlockSymbol1039 : Component
{
    public Symbol symbol;

    Routine? syncYposRoutine;

    public Vector3 Position => symbol.Transform.Position;

    public void Appear()
    {
        symbol.SetVisual(SymbolVisualType.Etc1, 0);
        symbol.SetVisual(SymbolVisualType.Etc2, 0);
        symbol.LockVisual();
    }

    public void Hit()
    {
        symbol.UnlockVisual();
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        symbol.LockVisual();
    }

    public void SyncYpos(Transform syncTarget) => syncYposRoutine = StartRoutine(Transform.FollowBounce(syncTarget, 1));

    public void StopSyncYpos() => syncYposRoutine?.Stop();
}

/// <summary>A spell that multiplies the pumpkins around it.</summary>
public sealed class MultiplierSymbol1039 : Component
{
    public Symbol symbol;
    public int multiplierValue = 2;

    public Vector3 Position => symbol.Transform.Position;

    public void Hit()
    {
        symbol.SetVisual(SymbolVisualType.Hit, multiplierValue == 2 ? 0 : 1);
        symbol.LockVisual();
    }
}

/// <summary>A jackpot symbol of the main grid, which trembles while nine of its kind may come.</summary>
public sealed class MiddleJackpotSymbol1039 : Component
{
    public SkeletonAnimation? skeletonAnimation;
    public string longSpinAnim = "Longspin";
    public string appearAnim = "Appear";
    public float appearToLongAbleTime = 0.3f;

    /// <summary>Not while it trembles already, or has only just landed.</summary>
    public bool CanLongSpin() =>
        skeletonAnimation?.Current(0) is not { } playing || playing.Name != longSpinAnim && (playing.Name != appearAnim || playing.AnimationTime >= appearToLongAbleTime);
}
