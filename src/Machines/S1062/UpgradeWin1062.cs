/*
 * Plays the hearts that have just landed, one after another. For each heart, UpgradeWinRoutine
 * visits the held drops in turn, sends a trail to the drop and raises its shown number by the
 * heart's direct pay. Pool, landing sounds and looks are set up here, while the board and its
 * lists come from DropGame1062.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using static SymbolVisualType;

/// <summary>Every heart adds its value to all drops on the board.</summary>
public sealed class UpgradeWin1062 : DropGame1062
{
    const int UPGRADE_WIN_EFFECT_MAX_NUM = 5;

    public MovableEffect upgradeWinEffect;
    public float upgradeSymbolDelay = 0.35f, upgradeAfterDelay = 0.3f;
    public SoundPlayer upgradeSymbolAppearSFX, upgradeSymbolTrailSFX;

    SceneObjectPool<MovableEffect> upgradeWinEffectPool;

    protected override int FillerLook => 2;

    protected override int HeldLook => 1;

    public override void Initialize(SlotMachine1062 slotMachine)
    {
        base.Initialize(slotMachine);
        upgradeWinEffectPool = upgradeWinEffect.PoolOfCopies(effectRoot, UPGRADE_WIN_EFFECT_MAX_NUM);
    }

    public override IEnumerator ResultRoutine() => UpgradeWinRoutine();

    protected override bool IsLinkSymbol(int id) => id is >= Sheet1062.FirstDrop and < Sheet1062.FirstHigh;

    protected override void OnLanded(int id) => (IsLinkDPSymbol(id) ? dpSymbolAppearSFX : upgradeSymbolAppearSFX).Play();

    IEnumerator UpgradeWinRoutine()
    {
        yield return Wait.Seconds(resultDelay);
        // Time grows with hearts times drops: at the default delays 2 hearts and 3 drops take 6
        // steps of 0.65 seconds, or 3.9 in all.
        foreach (Symbol heart in ListHeld(landedCells, false))
        {
            foreach (Symbol drop in ListHeld(totalLinkSymbolList.Keys, true))
            {
                heart.SetVisual(Etc7, 0);
                upgradeSymbolTrailSFX.Play();
                Fly(upgradeWinEffectPool, heart.Transform.Position, drop.Transform.Position);
                yield return Wait.Seconds(upgradeSymbolDelay);
                drop.SetVisual(Etc6, 0);
                CandyOf(drop).AddNum(directPayDic[IdOf(heart.id)], dpTextDuration);
                yield return Wait.Seconds(upgradeAfterDelay);
                drop.SetVisual(Etc8, 1);
            }
            heart.SetVisual(Etc8, 0);
        }
        // Emptied only at the end, so these hearts do not add their value again in the next
        // result.
        landedCells.Clear();
    }
}
