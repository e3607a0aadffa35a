/*
 * Runs the game on the client: music, the change into free spins and back, and the expansion that
 * follows the line wins. FreespinStartState or EnterState sets up the chosen symbol, and
 * FreespinEndState clears it. In between, one of ResultStartState, HitNormalState and
 * HitBigwinState hands each result to ExpandingPay, which lets expandPay fill the reels and show
 * the lines while it counts up the feature's win.
 */
namespace SlotGame.Machine.S1075;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Free spins with a chosen symbol, which fills the reels that show it and pays once more.</summary>
public sealed partial class SlotMachine1075 : SlotMachine
{
    const int INDEX_JUKEBOX_BASE = 0, INDEX_JUKEBOX_FREE = 1, ExpandJingle = 15;
    const string ANIM_TRIGGER_FREESPIN = "Free", ANIM_TRIGGER_BASE = "Base";

    public float changeBonusSymbolDelay = 0.5f;
    public float changeBonusAfterSpinDelay = 1;
    public float expandPayBeforeDelayTime = 1;
    public float freespinIntroDelay = 2.367f;

    [Plays(ANIM_TRIGGER_FREESPIN, ANIM_TRIGGER_BASE)]
    public Animator? rootAnimator;
    public ExpandPay1075 expandPay;
    public SoundPlayer sfxIntro;
    public SoundPlayer bgmBase;
    public SoundPlayer bgmFree;

    /// <summary>One for every cell, since each can show the chosen symbol.</summary>
    [Authored(Min = 15)]
    public SoundPlayer[] sfxChangeBonusSymbolArray = [];

    SpinPanel? spinPanel;
    SlotMachineInfo1075 info1075;
    bool isFinishExpandPay;

    /// <summary>
    /// Also true at the end of the free spins, when IsFreespin alone may no longer tell that the
    /// chosen symbol still counts.
    /// </summary>
    bool IsInFreeSpins => Info.IsFreespin || Info.IsFreespinEnd;

    /// <summary>
    /// A skip reaches the expansion in the same way as a click on the spin panel.
    /// </summary>
    public override void SkipResult()
    {
        base.SkipResult();
        expandPay.OnClickSpinPanel();
    }

    /// <summary>
    /// Keeps the info under its own type as well, because ExpandingPay needs IsExpandPay from it.
    /// </summary>
    protected override SlotMachineInfo CreateSlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        info1075 = new SlotMachineInfo1075(reelColumn, reelRow, slotOrientationType, jackpotWinType);

    /// <summary>
    /// The check of the extras runs only when the base finds no fault, and it relies on the base to
    /// report a missing record.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1075.FindExtrasFault(spinData!.extras, spinData.free_total > 0);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? Sheet1075.FindExtrasFault(enterData.extras, enterData.free_total > 0);

    protected override IEnumerator EnterState()
    {
        if (!Info.IsFreespin)
            sfxIntro.Play();
        PlayMusic(Info.IsFreespin);
        yield return base.EnterState();
        // A player can come back in the middle of free spins, where FreespinStartState isn't run;
        // the chosen symbol and the look are restored here.
        if (!IsInFreeSpins)
            yield break;
        expandPay.SetupBonusSymbol();
        TriggerAnimation(ANIM_TRIGGER_FREESPIN);
    }

    protected override IEnumerator ResultStartState()
    {
        yield return base.ResultStartState();
        // Without a win grade there are no line wins to wait for. With one, the hit states call
        // ExpandingPay after their own show, so that it doesn't run twice.
        if (Info.SpinResult.WinGrade == WinGrade.None)
            yield return ExpandingPay();
    }

    protected override IEnumerator HitNormalState()
    {
        yield return base.HitNormalState();
        yield return ExpandingPay();
    }

    protected override IEnumerator HitBigwinState()
    {
        yield return base.HitBigwinState();
        yield return ExpandingPay();
    }

    protected override IEnumerator FreespinStartState()
    {
        // Comes first, since the start popup and ChangeBonusSymbol both ask expandPay for the
        // chosen symbol.
        expandPay.SetupBonusSymbol();
        PlayMusic(true);
        yield return base.FreespinStartState();
        // Not waited for, so it runs beside the intro. With the default delays, four symbols take
        // 0.5 + 4 * 0.5 = 2.5 seconds, longer than the intro's 2.367.
        StartRoutine(ChangeBonusSymbol());
        TriggerAnimation(ANIM_TRIGGER_FREESPIN);
        yield return WaitForSeconds(freespinIntroDelay, true);
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        expandPay.ClearBonusSymbol();
        TriggerAnimation(ANIM_TRIGGER_BASE);
        foreach (Symbol symbol in reelGroup.ListShown())
        {
            // After an expansion they would stay dim until the next spin.
            symbol.UnlockVisual();
            symbol.SetVisual(SymbolVisualType.Idle, 0);
        }
        PlayMusic(false);
    }

    void OnSlotMachineStart()
    {
        spinPanel = GetComponentInChildren<SpinPanel>(true);
        spinPanel?.GetComponent<Button>()?.clicked.Add(expandPay.OnClickSpinPanel);
        // Both handlers hear every state that ends; one reacts to Slowdown only, the other to
        // Stop.
        reelGroup.OnStateEnd.Add(OnStateSlowdownEndHandler);
        reelGroup.OnStateEnd.Add(OnStateStopEndHandler);
    }

    void PlayMusic(bool isFree)
    {
        (isFree ? bgmFree : bgmBase).Play();
        winSoundPlayer?.SelectJukeBox(isFree ? INDEX_JUKEBOX_FREE : INDEX_JUKEBOX_BASE);
    }

    void TriggerAnimation(string trigger) => rootAnimator.OrNull()?.SetTrigger(trigger);

    /// <summary>Points out the chosen symbols that the reels show, one after the other.</summary>
    IEnumerator ChangeBonusSymbol()
    {
        // The cells are copied into an array first, because the reels can change during the waits.
        int count = 0;
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(IsChosen).ToArray())
        {
            // The opening delay lies inside the loop, so that nothing is waited for when no chosen
            // symbol shows.
            if (count == 0)
                yield return WaitForSeconds(changeBonusSymbolDelay, true);

            // With many of them the first free spin begins before the last has had its turn.
            if (reelGroup.IsBusy)
                yield break;
            sfxChangeBonusSymbolArray[count++].Play();
            cell.Landed.SetVisual(SymbolVisualType.Etc4, 0);
            yield return WaitForSeconds(changeBonusSymbolDelay, true);
        }
        if (count > 0)
            yield return WaitForSeconds(changeBonusAfterSpinDelay, true);

        bool IsChosen(ReelCell cell) => cell.Landed.id == expandPay.GetBonusSymbolID();
    }

    IEnumerator ExpandingPay()
    {
        if (!info1075.IsExpandPay)
            yield break;
        yield return WaitForSeconds(expandPayBeforeDelayTime, true);
        // Must be reset before Pay starts, as Pay raises it through FinishExpandPay.
        isFinishExpandPay = false;
        // The line wins have to be off the screen before the reels are filled, or they would go on
        // showing over changed symbols.
        paylinesHelper.Clear();
        StopRepeatWinningLines(true);
        expandPay.SetupExpandPay();
        yield return expandPay.ExpandReel();

        long coins = Info.SpinResult.WinCoinsFeature, total = Info.TotalWinCoins;
        WinGrade grade = GetWinGrade(coins);
        // Started before the grade is looked at, so the lines show during a big win too.
        Routine pay = StartRoutine(expandPay.Pay(FinishExpandPay));
        if (IsBigWin(grade))
        {
            yield return HitBigwin(grade, coins, coins, false, false);
            CountUp(winCoinDuration);
            yield return WaitForSeconds(winCoinDuration, true);
            // This branch doesn't wait for Pay to finish, so its lines are ended here.
            expandPay.StopAllPaylines();
            yield break;
        }
        CountUp(expandPay.GetExpandPayTime());
        // IsDone is the second way out, for when the routine ends without having called
        // FinishExpandPay.
        while (!isFinishExpandPay && !pay.IsDone)
            yield return null;
        winSoundPlayer?.Stop();
        // A duration of 0 puts up the final amount at once, even if the lines ended before the
        // counting did.
        ShowWin(coins, total, 0, grade);

        // The jingle is a copy, since line wins go by the length of the original.
        void CountUp(float duration)
        {
            winSoundInfo = winSoundPlayer?.GetInfo(ExpandJingle) is { } jingle
                ? new() { duration = duration, useFadeOut = jingle.useFadeOut, fadeOutVol = jingle.fadeOutVol, sound = jingle.sound, stopSound = jingle.stopSound }
                : null;
            ShowWin(coins, total, duration, grade);
        }
    }

    void FinishExpandPay() => isFinishExpandPay = true;
}
