/*
 * Runs a keno machine on top of KenoBallGame, whose state routines it overrides to put its own
 * steps before or after the shared ones. IdleState clears the super ball count, SpinStartState
 * darkens the lamps, and SpinEndState lays the free numbers on the board. Hits reported by
 * kenoManager light the lamps and change the message line, and HitNormalState or ScatterState
 * presents the outcome. The states of the free games switch the pot, while the change of reel mode
 * switches the music.
 */
namespace SlotGame.Machine.S1059;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Keno with a super ball, and three free numbers that bring free games with two of them.</summary>
public sealed class SlotMachine1059 : KenoBallGame
{
    public const string POPUP_FREE_START = "FreeSpinPopup", POPUP_RESULT_WIN = "FreeSpinResultPopup";
    public const string POPUP_MULTI_4X = "MultiplePopup_4X", POPUP_MULTI_16X = "MultiplePopup_16X";
    /// <summary>
    /// These must stay constants, because HitNormalState uses MULTI_COUNT_4X as a pattern in its
    /// switch.
    /// </summary>
    public const int MULTI_COUNT_4X = Sheet1059.SuperMultiplier, MULTI_COUNT_16X = MULTI_COUNT_4X * MULTI_COUNT_4X;

    const int JUKE_BOX_BASE = 0, JUKE_BOX_FREE = 1;

    /// <summary>Seconds after each free number, and after all of them.</summary>
    public float freeBlockCreatTime = 0.12f, freeChangeTime = 0.2f;

    /// <summary>Seconds before the multiplier's popup.</summary>
    public float multiOpenTime = 0.2f;

    /// <summary>Seconds before a multiplied win is shown.</summary>
    public float hitWait4XTime = 0.4f, hitWait16XTime = 0.7f;

    /// <summary>The free numbers come, in the base game and in free games.</summary>
    public SoundPlayer freeAppearSound, freeAppearSound2;

    public SoundPlayer freeMatchSound;
    public SoundPlayer freeHitSound;
    public SoundPlayer multiPopupSound;

    /// <summary>Grow over the free numbers when they win.</summary>
    [Authored(Min = 3)] public LastBallRing[] shells = [];

    /// <summary>One more is lit for each free number that is drawn.</summary>
    [Authored(Min = 3)] public SceneObject[] shellLamps = [];

    /// <summary>
    /// Super balls that have hit in a winning draw. OnSuperBallHit counts it up, and IdleState puts
    /// it back to 0 for the next round.
    /// </summary>
    int superballHitCount;

    protected override int SpecialBallCount => CurrentReelMode == ReelMode.Free ? 2 : 1;

    RollingMessage1059 Message => (RollingMessage1059)rollingMsg;
    KenoBallPot1059 Pot => (KenoBallPot1059)kenoBallPot;

    /// <summary>The button stays free, and the message line answers a press with too few marks.</summary>
    public override void OnSpinStateToUserInput(bool locked) { }

    public void OnFreeBlockMatch()
    {
        freeMatchSound.Play();
        // Lights the first lamp that is still dark. Once all are lit, Find gives null and nothing
        // happens.
        Array.Find(shellLamps, lamp => !lamp.ActiveSelf)?.SetActive(true);
    }

    public void OnSuperBallHit(int count)
    {
        // A draw without a win announces nothing and leaves the count alone. In a winning one the
        // first hit finds 0 and announces 4X, and the second finds 1 and announces 16X.
        if (Info.SpinResult.WinCoinsHit != 0)
            Message.OnMultiplier(superballHitCount++ == 0 ? MULTI_COUNT_4X : MULTI_COUNT_16X);
    }

    /// <summary>
    /// Whatever the caller asks for, the base gets false for hitSymbols.
    /// </summary>
    public override IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols) =>
        base.HitBigwin(winGrade, winCoins, totalWinCoins, dispatchWinCoins, false);

    protected override void OnReelModeChanged(ReelMode reelMode) => Jingles?.SelectJukeBox(reelMode == ReelMode.Free ? JUKE_BOX_FREE : JUKE_BOX_BASE);

    protected override IEnumerator EnterState()
    {
        // Added before the base's routine starts, so that hits reported from then on are heard.
        kenoManager.OnSpecialBallHit.Add(OnSuperBallHit);
        kenoManager.OnFreeMatch.Add(OnFreeBlockMatch);
        // A player who enters in the middle of free games hasn't come through FreespinStartState,
        // so the pot is set here.
        if (Info.IsFreespin)
            Pot.SetFreeSpin();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        superballHitCount = 0;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // With no yield in it, this is a plain method: the lamps go dark at the call itself,
        // before the returned routine takes its first step.
        Array.ForEach(shellLamps, lamp => lamp.SetActive(false));
        return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        (CurrentReelMode == ReelMode.Free ? freeAppearSound2 : freeAppearSound).Play();
        // The numbers appear one by one. With the default times, three of them take about 3 * 0.12
        // = 0.36 seconds, and freeChangeTime makes it 0.56 before the base goes on.
        foreach (long number in KenoSheet.FreeNumbers.AllIn(Info.extras))
        {
            kenoManager.SetFreeBlock((int)number);
            yield return WaitForSeconds(freeBlockCreatTime);
        }
        yield return WaitForSeconds(freeChangeTime);
        yield return base.SpinEndState();
    }

    protected override IEnumerator HitNormalState()
    {
        // A multiplier of 0 means that none applies. Any value other than 0 and 4 gets the wait of
        // 16X.
        yield return WaitForSeconds(Multiplier switch { 0 => hitWaitTime, MULTI_COUNT_4X => hitWait4XTime, _ => hitWait16XTime });
        yield return PresentWin(Multiplier);
    }

    protected override IEnumerator ScatterState()
    {
        Message.OnFreeSpin();
        yield return base.ScatterState();
    }

    protected override void HitScatterSymbols()
    {
        freeHitSound.Play();
        base.HitScatterSymbols();
        // Index gives each free number a shell of its own, so shells must hold at least as many as
        // there are numbers in extras. The ! relies on each number having a block on the board.
        foreach ((int i, long number) in KenoSheet.FreeNumbers.AllIn(Info.extras).Index())
            shells[i].PutOn(kenoManager.GetBlock((int)number)!);
    }

    protected override IEnumerator FreespinStartState()
    {
        // The base tune stops before the shared start begins, and the pot changes only when that
        // start is over.
        bgmBase.Stop();
        yield return base.FreespinStartState();
        Pot.SetFreeSpin();
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        // Comes last, so that the pot keeps its free look until the base has finished the ending.
        Pot.SetNormal();
    }

    protected override IEnumerator OpenFreespinPopup() => WaitForClose(OpenOwnPopup<PopupBehaviour>(POPUP_FREE_START));

    protected override IEnumerator OpenResultWinPopup() => WaitForTotal(OpenOwnPopup<ResultWinPopup>(POPUP_RESULT_WIN, popup =>
        popup.Initialize(Info.TotalWinCoins, EnableAutoClose, null)));

    protected override IEnumerator OpenMultiplierPopup(long multiple)
    {
        yield return WaitForSeconds(multiOpenTime);
        // Stands after the wait, so the text stays readable until the popup is about to open.
        Message.FadeMultiText();
        multiPopupSound.Play();
        // Any multiple other than 4 opens the 16X popup.
        yield return WaitForClose(OpenOwnPopup<PopupBehaviour>(multiple == MULTI_COUNT_4X ? POPUP_MULTI_4X : POPUP_MULTI_16X));
    }

    protected override IEnumerable<string> OwnPopups => [POPUP_FREE_START, POPUP_RESULT_WIN];

    protected override void RemovePopups()
    {
        base.RemovePopups();
        // OwnPopups doesn't name these two, so their cached copies are removed here.
        RemoveCachedPopups(POPUP_MULTI_4X, POPUP_MULTI_16X);
    }
}
