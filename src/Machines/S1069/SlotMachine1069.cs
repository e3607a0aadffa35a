/*
 * Tunes PiggyMachine through its hooks: which stacks count as good, whether to wait for the
 * symbols' appearance, and what is heard when piggies land.
 */
namespace SlotGame.Machine.S1069;

using System.Collections;
using SlotGame.Machine.Piggy;
using SlotGame.Sound;

public sealed class SlotMachine1069 : PiggyMachine
{
    public SoundPlayer sfxScatterHit;

    protected override int StackedReels => 5;

    /// <summary>
    /// Four stacked reels are enough for a bell or a seven, while the other listed symbols need all
    /// five. Any other symbol never counts.
    /// </summary>
    protected override bool HasGoodStacks => superStackInfo
        is { Count: >= 4, SymbolID: SYMBOL_BELL or SYMBOL_SEVEN }
        or { Count: >= 5, SymbolID: "1" or "2" or "3" or SYMBOL_B1 or SYMBOL_B2 or SYMBOL_B3 };

    /// <summary>A player who spins by hand isn't kept waiting.</summary>
    protected override IEnumerator WaitAppearAnimation()
    {
        if (autoSpin)
            yield return base.WaitAppearAnimation();
    }

    protected override void OnPiggiesLanded()
    {
        // Piggies that land at other times stay silent here.
        if (Info.IsLinkRespinStart)
            sfxScatterHit.Play();
    }
}
