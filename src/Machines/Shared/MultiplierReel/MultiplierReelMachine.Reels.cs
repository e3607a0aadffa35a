/*
 * Follows the reels through spin, slowdown and stop, and adds the sounds and looks around the
 * multiplier. SetExtraReelStopInterval chooses the wait by the size of the win, OnReelStateEnd
 * starts the long spin when the last reel has slowed down, and OnMultiplierLanded ends it and
 * shows what has landed. The sounds and animator flags that one switches on are switched off by
 * the other, so change the two together.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>How the reels land: the greater a win, the longer the multiplier keeps the player waiting.</summary>
partial class MultiplierReelMachine
{
    /// <summary>
    /// Read with the index from DrawNudge, so weights needs its entries in the same order: -1,
    /// straight, 1.
    /// </summary>
    static readonly int[] nudgeVector = [-1, 0, 1];

    [Plays(REEL_LONG_SPIN_TRIGGER)] public Animator extraFireAnimator;
    [Plays(HIT_TRIGGER, REEL_APPEAR_TRIGGER)] public Animator[] reelAnimator = [];
    [Plays(HIT_TRIGGER, REEL_APPEAR_TRIGGER, REEL_LONG_SPIN_TRIGGER)] public Animator extraReelAnimator;
    public SoundPlayer longspinSound;
    public SoundPlayer extraReelStopSound;
    public SoundPlayer extraNormalLongSpinSound;
    public SoundPlayer extraFreeLongSpinSound;

    /// <summary>For low, high and the highest multipliers.</summary>
    [Authored(Min = 3)] public SoundPlayer[] extraSymbolHitSound = [];
    public SoundPlayer nudgeSound;

    /// <summary>In how many of a hundred winning free spins the multiplier lands beside its place first.</summary>
    public int rateNudgeUp = 15;
    public int rateNudgeDown = 15;

    /// <summary>
    /// Only their share of the sum counts, so they need not add up to 100.
    /// </summary>
    int[] weights = [];

    protected Symbol MiddleSymbol => extraReel.GetMainSymbol(EXTRA_REEL_MAINSYMBOL_INEX);

    protected bool ShowsMultiplier => MiddleSymbol.id != emptySymbolID;

    public void OnReelEffectAppear((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        if (effect.reelIndex != LAST_REEL_INDEX)
            return;
        reelAnimator[LAST_REEL_INDEX].Rebind();
        reelAnimator[LAST_REEL_INDEX].SetBool(REEL_APPEAR_TRIGGER, true);
    }

    public void OnReelEffecDisappearDetail((int presetIndex, int reelIndex, SceneObject effect) gone)
    {
        if (gone.reelIndex == LAST_REEL_INDEX)
            reelAnimator[LAST_REEL_INDEX].SetBool(REEL_APPEAR_TRIGGER, false);
        // Runs for any reel, unlike the flag above, and lets the sound last as long as the preset
        // takes to hide.
        StartRoutine(StopLongSpinSound(reelEffect.GetPreset(gone.presetIndex).hideDelay));
    }

    protected virtual void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Only the last reel starts the suspense, and the Default interval is the one without a
        // long spin.
        if (change is not { reelIndex: LAST_REEL_INDEX, state: ReelState.Slowdown } || extraReelGroup.intervalType == ReelGroup.IntervalType.Default)
            return;
        bool isFree = CurrentReelMode == ReelMode.Free;
        ShowDimPanel();
        // Marks the winning symbols while the multiplier may still be turning. The positions are
        // grouped by reel, each with its rows.
        foreach (SpinResult.WinInfo win in Info.SpinResult.Wins)
            for (int reel = 0; reel < win.hitSymbolPositions.Count; reel++)
                foreach (int row in win.hitSymbolPositions[reel])
                    reelGroup.GetReel(reel)!.GetMainSymbol(row).SetVisual(SymbolVisualType.Etc3, 0);

        // Stopped by the player, the multiplier can be down first; nothing would end its long spin then.
        if (extraReel.CurrentState is not (ReelState.Spin or ReelState.Slowdown))
            return;
        (isFree ? extraFreeLongSpinSound : extraNormalLongSpinSound).Play();
        if (isFree)
            extraFireAnimator.SetBool(REEL_LONG_SPIN_TRIGGER, true);
        extraReelAnimator.SetBool(REEL_LONG_SPIN_TRIGGER, true);
    }

    protected virtual void OnExtraReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Set as the spin ends and so before the slowdown, where OnExtraReelStateStart reads the
        // count to decide on the nudge sound.
        if (change.state == ReelState.Spin && CurrentReelMode == ReelMode.Free && HasLineWin)
            extraReel.SetNudgeCount(nudgeVector[DrawNudge()]);
        else if (change.state == ReelState.Slowdown && CurrentState == SlotMachineState.SPIN_STOP)
            OnMultiplierLanded();
    }

    protected void OnReelStateHit(bool enable)
    {
        slotAnimator.SetBool(HIT_TRIGGER, enable);
        foreach (Animator reel in reelAnimator)
            reel.SetBool(HIT_TRIGGER, enable);
        // Only an ID above 16 has no index, and then the multiplier's animator is left alone.
        if (GetMultipleIndex() >= 0)
            extraReelAnimator.SetBool(HIT_TRIGGER, enable);
    }

    protected void SetAllSymbolVisualIdle()
    {
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        extraReel.SetVisualAllMainSymbols(SymbolVisualType.Idle, 0);
    }

    /// <summary>Which hit sound the multiplier has, or -1.</summary>
    int GetMultipleIndex() => MultipleID switch { < 10 => 1, <= 13 => 0, <= 15 => 1, 16 => 2, _ => -1 };

    /// <summary>Whole bets; any win is at least one.</summary>
    float CalculateMultiValueToWinCoin() => Info.SpinResult.WinCoinsTotal == 0 ? 0 : Math.Max(1, Info.SpinResult.WinCoinsTotal / Info.CurrentTotalBet);

    void SetExtraReelStopInterval()
    {
        float bets = CalculateMultiValueToWinCoin();
        // Without a win the interval stays as it is.
        if (bets == 0)
            return;
        // On a bet of 100, a win of 40 counts as 1 bet and gives Extra1, 700 gives Extra2, and
        // 1000 or more gives Extra3.
        extraReelGroup.intervalType = bets switch
        {
            < 5 => ReelGroup.IntervalType.Extra1,
            < 10 => ReelGroup.IntervalType.Extra2,
            _ => ReelGroup.IntervalType.Extra3,
        };
    }

    int DrawNudge()
    {
        // Takes each weight off the draw until the rest falls inside one. With 15, 70 and 15, a
        // draw of 80 leaves 65 after the first, which is below 70, so the index is 1. The last
        // weight is not tested, so the index can't run past the end.
        float left = Chance.Range(0f, weights.Sum());
        int index = 0;
        while (index < weights.Length - 1 && left >= weights[index])
            left -= weights[index++];
        return index;
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Spin)
            return;
        // A new spin ends the hit looks of the last win, on each reel as it starts and on the
        // whole machine.
        reelAnimator[change.reelIndex].SetBool(HIT_TRIGGER, false);
        slotAnimator.SetBool(HIT_TRIGGER, false);
    }

    void OnExtraReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Spin)
        {
            extraReelAnimator.Rebind();
            slotAnimator.SetBool(HIT_TRIGGER, false);
        }
        else if (change.state == ReelState.Slowdown && extraReel.NudgeCount != 0)
        {
            nudgeSound.Play();
        }
    }

    void OnMultiplierLanded()
    {
        bool isFree = CurrentReelMode == ReelMode.Free;
        extraReelStopSound.Play();
        extraFireAnimator.SetBool(REEL_LONG_SPIN_TRIGGER, false);
        (isFree ? extraFreeLongSpinSound : extraNormalLongSpinSound).Stop();
        // Comes after the long spin is stopped, because a blank has to end it too. What follows is
        // only for a multiplier.
        if (!ShowsMultiplier)
            return;
        // In free spins a multiplier that lands without a line win keeps its plain look.
        if (!isFree || HasLineWin)
            MiddleSymbol.SetVisual(SymbolVisualType.Etc1, 0);
        if (!isFree)
            StartRoutine(OnPotCoin());
        // Symbol 12 plays the first sound, 14 the second and 16 the third.
        if (HasLineWin && GetMultipleIndex() is >= 0 and int index)
            extraSymbolHitSound[index].Play();
        if (Info.SpinResult.WinCoinsTotal > 0)
            extraReelAnimator.SetBool(REEL_APPEAR_TRIGGER, true);
    }

    /// <summary>
    /// One line or all of them, the multiplier belongs to each win and gets the same look.
    /// </summary>
    void OnPaylineDrawEvent(SpinResult.WinInfo winInfo) => OnPaylineDrawAllEvent();

    void OnPaylineDrawAllEvent()
    {
        ShowDimPanel();
        if (ShowsMultiplier)
            MiddleSymbol.SetVisual(SymbolVisualType.Hit, 0);
    }

    IEnumerator StopLongSpinSound(float delay)
    {
        yield return WaitForSeconds(delay);
        longspinSound.Stop();
    }
}
