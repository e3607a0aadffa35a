/*
 * Handles what happens while the main reels stop. The machine raises an event as each reel changes
 * state. Slowdown counts link symbols and may tease the next cell through mainReelEffect, while
 * Bounce lifts a landed pumpkin into stickyContainer or looks for a mystery or jackpot symbol. The
 * effect's own events come back here to start and stop the long-spin sounds and the zoom. Both
 * link counters cover a single regular spin and are zeroed in SpinStartState.
 */
namespace SlotGame.Machine.S1039;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What happens as the main cells stop: pumpkins stick, and the next cell is teased.</summary>
partial class SlotMachine1039
{
    /// <summary>The presets before it belong to the full match of each jackpot grade.</summary>
    public const int LinkPreset = 4;

    public ReelEffect mainReelEffect;
    public float linkReelEffectDuration = 1.5f;
    public float linkReelEffectLastDuration = 3;
    public Transform stickyContainer;

    [Authored(Min = Cells - 1)]
    public SoundPlayer[] sfxLinkAppears = [];

    public SoundPlayer sfxLinkFullAppear;
    public SoundPlayer sfxLinkJackpotAddon;
    public SoundPlayer longSpinJackpot;
    public SoundPlayer longSpinLink;

    ReelEffectPreset reelEffectLinkPreset;
    int linkCount;

    /// <summary>The pumpkins of this spin that have landed while a link was still possible.</summary>
    int activatedLinkCount;

    /// <summary>One more pumpkin would start the link, or fill the grid.</summary>
    bool IsOnePumpkinShort => linkCount is LINK_TRIGGER_COUNT - 1 or Cells - 1;

    public bool IsFullMatchReelEffect(int presetIndex) => presetIndex < LinkPreset;

    void OnMainReelStateStartHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state == ReelState.Slowdown)
            CountingLinkSymbols(reelIndex, reel);
        if (state != ReelState.Bounce)
            return;
        // The checks stop at the first that succeeds, so a stuck pumpkin skips the mystery and
        // jackpot ones. A running full-match long spin ends only on a cell that passes none of
        // them.
        if (!StickyLinkSymbol(reelIndex, false) && !DetectMysterySymbol(reelIndex, reel) && !DetectJackpotMiddleSymbol(reelIndex, reel) && fullMatchLongSpining)
        {
            StopJackpotUIAnimation();
            StopLongSpin();
        }

        if (reelIndex == LastReel)
            zoomInOut.ZoomOut(Info.IsLinkRespinStart || IsFullMatch());
    }

    void CountingLinkSymbols(int reelIndex, BaseReel reel)
    {
        // The reel is still slowing here, so the symbol is looked up on the strip at the stop
        // index.
        if (IsLinkSymbolID(reel.reelStrip.GetID(reel.StopIndexOnReelStrip), false))
            linkCount++;
        // The last reel has no next cell to tease, and StopIndex counting above has to happen even
        // when this returns.
        if (reelIndex == LastReel || mainReelGroup.ignoreInterval || linkCount < reelEffectLinkPreset.startCount)
            return;
        int next = reelIndex + 1;
        mainReelEffect.ShowWithDuration(LinkPreset, next, next == LastReel && IsOnePumpkinShort ? linkReelEffectLastDuration : linkReelEffectDuration);
    }

    bool HasTeasedSymbolLanded(ActivatedEffect effect)
    {
        BaseReel reel = mainReelGroup.GetReel(effect.ReelIndex)!;
        string id = reel.reelStrip.GetID(reel.StopIndexOnReelStrip);
        return IsFullMatchReelEffect(effect.PresetIndex) ? mainReelEffect.GetPreset(effect.PresetIndex).triggerSymbols.Exists(symbol => symbol.id == id) : IsLinkSymbolID(id, false);
    }

    void OnMainReelEffectAppear(int presetIndex, int reelIndex, BaseReel reel)
    {
        bool isMatch = IsFullMatchReelEffect(presetIndex);
        // Several cells can be teased in one spin, but the long spin is started once.
        if (isMatch && !fullMatchLongSpining)
            StartLongSpin(presetIndex);
        (isMatch ? longSpinJackpot : longSpinLink).Play();
        if (reelIndex == LastReel && (isMatch || IsOnePumpkinShort))
            zoomInOut.ZoomIn(reel.Transform.Position, 1);
    }

    void OnReelEffectDisapperDetail(int presetIndex) => (IsFullMatchReelEffect(presetIndex) ? longSpinJackpot : longSpinLink).Stop();

    bool StickyLinkSymbol(int reelIndex, bool isInit)
    {
        if (Stick(reelIndex) is not { } pumpkin)
            return false;
        // Cells + activatedLinkCount - reelIndex is the landed pumpkins plus the cells from this
        // one on. With nine cells and none landed, reel 6 gives 3 and celebrates; reel 7 gives 2,
        // too few for a link, so its pumpkin merely loops.
        if (isInit || Cells + activatedLinkCount - reelIndex < LINK_TRIGGER_COUNT)
        {
            pumpkin.Loop();
        }
        else
        {
            // Raised before the sound is picked: the first pumpkin plays element 0, and a full
            // grid takes sfxLinkFullAppear, so Cells - 1 sounds suffice.
            activatedLinkCount++;
            pumpkin.Appear();
            (activatedLinkCount == Cells ? sfxLinkFullAppear : sfxLinkAppears[activatedLinkCount - 1]).Play();
            if (pumpkin.linkType == LinkSymbol1039.LinkType.Jackpot)
                sfxLinkJackpotAddon.Play();
        }

        // The lifted pumpkin follows its cell's symbol through the bounce until SpinEndState stops
        // it.
        if (!isInit)
            pumpkin.SyncYpos(mainReelGroup.GetReel(reelIndex)!.GetMainSymbol(0).Transform, 1);
        return true;
    }

    /// <summary>Lifts a cell's pumpkin out of its reel; null when it shows none.</summary>
    LinkSymbol1039? Stick(int reelIndex)
    {
        BaseReel reel = mainReelGroup.GetReel(reelIndex)!;
        return LinkSymbol1039.Of(reel.GetMainSymbol(0)) is null ? null : SetDirecttPay(LinkSymbol1039.Lift(reel, stickyContainer, reelIndex));
    }

    void RemoveStickySymbols(bool restoresIds)
    {
        foreach (BaseReel reel in MainReels.Where(reel => reel.IsStickyMainSymbol(0)))
        {
            // Read before Drop, because the same id is then put back on the reel.
            string id = reel.GetMainSymbol(0, true).id;
            LinkSymbol1039.Drop(reel);
            if (restoresIds)
                SetDirecttPay(LinkSymbol1039.Of(reel.ChangeMainSymbol(0, id)));
        }
    }

    void ForEachLinkSymbol(Action<LinkSymbol1039> action)
    {
        foreach (BaseReel reel in MainReels)
            if (LinkSymbol1039.Of(reel.GetMainSymbol(0, true)) is { } pumpkin)
                action(pumpkin);
    }
}
