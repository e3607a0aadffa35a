/*
 * Stages the free spins on the client. FreespinStartState moves the cabinet aside, and after each
 * free spin StickWilds holds the new wilds one by one and feeds the totems. FreespinEndState
 * undoes both. RestoreFreeSpins rebuilds the same picture at once, without the flights. The list
 * stickySymbols carries the wilds just held to LockStickySymbols, which changes their look
 * together.
 */
namespace SlotGame.Machine.S1018;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using Kind = TotemController1018.Kind;

/// <summary>Free spins: the cabinet moves between the totems, and every wild sticks.</summary>
partial class SlotMachine1018
{
    /// <summary>The ids of the ordinary symbols.</summary>
    const int FirstFiller = 1, LastFiller = 10;

    /// <summary>
    /// Also the duration of the cabinet's move in MoveAcross, so changing it alters the way there
    /// and back as well as the wait for the totems.
    /// </summary>
    public float totemIntroTime = 1.5f;
    public float stickyWildLockTime = 0.6f;
    public TotemController1018 totemCtrl;
    public WildParticle1018 wildParticle;
    /// <summary>
    /// A wild is matched to a totem by comparing its id with the blue and red ones. One that
    /// matches neither is still held but feeds no totem.
    /// </summary>
    public string mainWildSymbolID = "";
    public string blueWildSymbolID = "";
    public string redWildSymbolID = "";
    public SoundPlayer move_reel_sound;
    public SoundPlayer wild_sticky_sound;

    /// <summary>The wilds that have just become sticky.</summary>
    readonly List<Symbol> stickySymbols = [];

    /// <summary>Only now are the places known at which the strips will stop.</summary>
    protected override IEnumerator SpinUpdateState()
    {
        yield return base.SpinUpdateState();
        // The spin that starts the free spins is left out, while the last one is let in by
        // IsFreespinEnd whether or not IsFreespin is still set.
        if (Info.IsFreespinEnd || Info.IsFreespin && !Info.IsFreespinStart)
            reelStripHelper.ReplaceStickySymbolWithRandom(reelGroup, Info.SpinResult, FirstFiller, LastFiller);
    }

    protected override IEnumerator SpinEndState()
    {
        // The wilds are held and collected before the base state goes on, so its steps find them
        // already in place.
        if (CurrentReelMode == ReelMode.Free)
            yield return StickWilds();
        yield return base.SpinEndState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        sideUICanvasGroup.TweenFade(0, sideUIFadeTime);
        yield return MoveAcross(reelGroupFreePosX);
        totemCtrl.Intro();
        yield return Wait.Seconds(totemIntroTime);
    }

    protected override IEnumerator ExtraspinState()
    {
        totemCtrl.BlueTotemExtraSpinInit();
        yield return base.ExtraspinState();
    }

    protected override IEnumerator FreespinEndState()
    {
        // Started without waiting, so the totems' ending plays alongside the base state.
        StartRoutine(totemCtrl.EndAnimation());
        yield return base.FreespinEndState();
        // The reels' own wilds all become the main wild before the sticky symbols are taken away,
        // so no blue or red one stays behind on the reels.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.isWild))
            cell.Reel.ChangeMainSymbol(cell.Row, mainWildSymbolID);
        reelGroupHelper.RemoveAllStickySymbols();
        HideSubSymbol();

        // The result has ended the music.
        normalBGM.Play();
        yield return MoveAcross(reelGroupDefalutPosX);
        sideUICanvasGroup.TweenFade(1, sideUIFadeTime);
    }

    Tween MoveAcross(float x)
    {
        move_reel_sound.Play();
        return MainMachine.Transform.TweenLocalMoveX(x, totemIntroTime).SetEase(Ease.InOutSine);
    }

    void RestoreFreeSpins()
    {
        // Set directly instead of by MoveAcross, because the free spins are already under way and
        // the move is not to be played again.
        MainMachine.Transform.LocalPosition = MainMachine.Transform.LocalPosition with { X = reelGroupFreePosX };
        normalBGM.Play();
        stickySymbols.Clear();
        stickySymbols.AddRange(ReelCell.LooseWildsOf(reelGroup).Select(Stick));
        totemCtrl.RestoreFreeSpin(
            stickySymbols.Count(wild => wild.id == blueWildSymbolID), stickySymbols.Count(wild => wild.id == redWildSymbolID),
            Sheet1018.Multiplier.In(Info.extras), Sheet1018.ExtraSpins.In(Info.extras));
        LockStickySymbols();
    }

    IEnumerator StickWilds()
    {
        stickySymbols.Clear();
        foreach (ReelCell cell in ReelCell.LooseWildsOf(reelGroup))
        {
            Symbol wild = Stick(cell);
            Kind? kind = wild.id == blueWildSymbolID ? Kind.Blue : wild.id == redWildSymbolID ? Kind.Red : null;
            // A wild without a totem gets the zero vector as its target. The wait that follows
            // uses the delay this call reports, so the totem reacts only after it.
            wildParticle.PlayParticleSequnece(wild, kind is null ? Vector3.Zero : totemCtrl.GetParticleTarget(kind.Value), out float delay);
            yield return Wait.Seconds(delay);
            if (kind is not null)
                yield return kind == Kind.Blue ? totemCtrl.BlueCollectEffect() : totemCtrl.RedCollectEffect();
            stickySymbols.Add(wild);
        }
        // With no new wild there is neither sound nor pause, and the spin ends without delay.
        if (stickySymbols.Count == 0)
            yield break;
        wild_sticky_sound.Play();
        LockStickySymbols();
        yield return Wait.Seconds(stickyWildLockTime);
    }

    /// <summary>
    /// Called after all new wilds are in the list, so they change together and not one after
    /// another.
    /// </summary>
    void LockStickySymbols() => stickySymbols.ForEach(wild => wild.SetVisual(SymbolVisualType.Etc2, 0));

    static Symbol Stick(ReelCell cell)
    {
        Symbol wild = cell.Hold();
        // The replacements for the Hit and Idle looks are set on the symbol that Hold returns,
        // both for fresh wilds and for restored ones.
        wild.AddSubstituteVisual(SymbolVisualType.Hit, 0, SymbolVisualType.Etc4, 0);
        wild.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc1, 0);
        return wild;
    }
}
