/*
 * Runs the celebration of a spin's win, from the choice of its kind to the final amounts on the
 * bar. HitState picks the jackpot, big or normal state, and each of these reads the sums from
 * Info, yields to its Hit method and then asks for the state that FindStateBeforeEnd gives. The
 * Hit methods take grade and coins as arguments, so a feature can celebrate a win of its own
 * without going through these states. They share winSoundInfo, which is set before the win is
 * shown, and hitSymbolsRoutine, the handle of symbol animations that run alongside.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>How wins are celebrated. Machines show the wins of their features in the same way.</summary>
partial class SlotMachine
{
    /// <summary>Whether the jackpot is one that this machine shows as such.</summary>
    protected virtual bool IsJackpot(SpinResult result, int enabledJackpotGrade) =>
        result.IsJackpot() && jackpotWinType == JackpotWinType.Normal && enabledJackpotGrade >= result.JackpotGrade;

    /// <summary>
    /// Relies on the order of WinGrade: Big and every grade that compares above it count.
    /// </summary>
    public bool IsBigWin(WinGrade winGrade) => winGrade >= WinGrade.Big;

    /// <summary>
    /// Grades the coins against the current total bet, so the same sum can be big at a low bet and
    /// not at a high one.
    /// </summary>
    public bool IsBigWin(long winCoins) => IsBigWin(GetWinGrade(winCoins));

    /// <summary>As soon as the board with a feature's sum has gone, its big win opens.</summary>
    public virtual bool HasBigWinAfterBoard => CurrentState == SlotMachineState.FREESPIN_END && showTotalFreeSpinBigwin && WillCelebrateTotal;

    /// <summary>
    /// NextState gets the name of a routine: HIT_WIN holds "HitNormalState", for example, so
    /// renaming one of these methods means changing its constant too.
    /// </summary>
    protected virtual IEnumerator HitState()
    {
        yield return WaitForSeconds(hitDelayTime);
        // The jackpot is tested first, so it takes precedence over a big win grade. A jackpot
        // above the enabled grade, say 3 with 2 enabled, fails the test and is celebrated by its
        // WinGrade alone.
        if (IsJackpot(Info.SpinResult, enabledJackpotGrade))
            NextState(SlotMachineState.HIT_JACKPOT);
        else
            NextState(IsBigWin(Info.SpinResult.WinGrade) ? SlotMachineState.HIT_BIGWIN : SlotMachineState.HIT_WIN);
    }

    protected virtual IEnumerator HitNormalState()
    {
        SpinResult result = Info.SpinResult;
        // The total leaves out what the feature won: with 500 in total and 200 from the feature,
        // the bar goes to 300.
        yield return HitNormal(result.WinGrade, result.WinCoinsHit, Info.TotalWinCoins - result.WinCoinsFeature, true);
        NextState(FindStateBeforeEnd());
    }

    protected virtual IEnumerator HitBigwinState()
    {
        SpinResult result = Info.SpinResult;
        WinGrade grade = result.WinGrade;
        // Grade and sums are copied before the first wait, so a later change of Info doesn't alter
        // the win being celebrated.
        long win = result.WinCoinsHit, total = Info.TotalWinCoins - result.WinCoinsFeature;
        yield return WaitForSeconds(bigwinDelayTime);
        yield return WaitForBigwinSignalEffect();
        yield return HitBigwin(grade, win, total, true);
        skipResult = false;
        NextState(FindStateBeforeEnd());
    }

    protected virtual IEnumerator HitJackpotState()
    {
        SpinResult result = Info.SpinResult;
        int grade = result.JackpotGrade;
        long win = result.WinCoinsHit, total = Info.TotalWinCoins - result.WinCoinsFeature;
        yield return WaitForSeconds(jackpotDelayTime);
        yield return HitJackpot(grade, win, total, true);
        skipResult = false;
        NextState(FindStateBeforeEnd());
    }

    /// <summary>
    /// Passes true for dispatchWinCoins, so overriding the longer overload changes calls through
    /// this one as well.
    /// </summary>
    public virtual IEnumerator HitNormal(WinGrade winGrade, long winCoins, long totalWinCoins, bool hitSymbols) =>
        HitNormal(winGrade, winCoins, totalWinCoins, true, hitSymbols);

    /// <param name="dispatchWinCoins">The win counts up on the bar.</param>
    public virtual IEnumerator HitNormal(
        WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        ShowDimPanel();
        winSoundInfo = winSoundPlayer.Exists() && winSoundPlayer.Enabled ? winSoundPlayer.GetInfo(winCoins, Info.CurrentTotalBet) : null;
        // The jingle sets the length of the celebration. Without one, a Mini win takes its own
        // constant and the other grades take winCoinDuration.
        float duration = winSoundInfo?.duration ?? (winGrade == WinGrade.Mini ? MINI_COINSHOWER_DURATION : winCoinDuration);
        if (dispatchWinCoins)
            ShowWin(winCoins, totalWinCoins, duration, winGrade);

        if (hitSymbols)
        {
            float hitDuration = hitAnimationTime;
            // Spins that follow on by themselves wait for the symbols' routine to finish;
            // otherwise it runs in the background.
            if (autoSpin || Info.IsRespin || Info.IsFreespin || Info.IsFreespinStart || Info.IsFreespinRestart || Info.IsLinkRespinStart)
            {
                // A short count-up shortens the symbols too, but not below hitAnimationTimeInAuto:
                // with a duration of 1, a hit time of 3 and an auto time of 2, they get 2.
                if (duration < hitDuration)
                    hitDuration = Math.Max(duration, hitAnimationTimeInAuto);
                yield return HitSymbols(hitDuration);
            }
            else
            {
                // Only the count-up is waited for here, so after a duration of 1 with a hit time
                // of 3 the symbols can still be playing when the next state begins.
                hitSymbolsRoutine = StartRoutine(HitSymbols(hitDuration));
                yield return WaitForSeconds(duration);
            }
            if (duration > hitDuration)
                yield return WaitForSeconds(duration - hitDuration);
        }
        else if (dispatchWinCoins)
        {
            yield return WaitForSeconds(duration);
        }

        // A duration of 0 sets the final amounts at once, wherever the count-up has got to.
        if (dispatchWinCoins)
            ShowWin(winCoins, totalWinCoins, 0, winGrade);
        // Cleared only after the last dispatch, so WinSoundInfo still has the jingle while the
        // amounts are sent.
        winSoundInfo = null;
    }

    public virtual IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool hitSymbols) =>
        HitBigwin(winGrade, winCoins, totalWinCoins, true, hitSymbols);

    /// <param name="dispatchWinCoins">The win counts up on the bar after the popup.</param>
    public virtual IEnumerator HitBigwin(
        WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        ShowDimPanel();
        if (hitSymbols)
            hitSymbolsRoutine = StartRoutine(HitSymbols(hitAnimationTime));
        yield return WaitForSeconds(bigwinHitDelayTime);

        // Grades without a popup of their own, also those below Big, fall back to the big win
        // popup.
        string name = winGrade switch
        {
            WinGrade.Epic => POPUP_NAME_EPICWIN,
            WinGrade.Mega => POPUP_NAME_MEGAWIN,
            WinGrade.Huge => POPUP_NAME_HUGEWIN,
            _ => POPUP_NAME_BIGWIN,
        };
        winSoundInfo = winSoundPlayer.Exists() && winSoundPlayer.Enabled ? winSoundPlayer.GetInfo(winGrade) : null;
        // Listeners hear of the opening before the popup is requested, and of the closing before
        // the bar counts up.
        DispatchHitBigwinOpened(winCoins, winGrade);
        yield return WaitForClose(RequestPopup<BigWinPopup>(commonAssets, GetPopupNameForOrientation(name), fullSizeBigwinPopup)?
            .OnInitialize(popup => popup.Initialize(winCoins, EnableAutoClose, ShareAction, useVibrate && winGrade > WinGrade.Big, winSoundInfo))
            .Cache());
        DispatchHitBigwinClosed(winCoins, winGrade);
        yield return WaitWhilePaused();
        if (dispatchWinCoins)
            yield return CountUpWin(winCoins, totalWinCoins, winGrade);
    }

    public virtual IEnumerator HitJackpot(int jackpotGrade, long winCoins, long totalWinCoins, bool hitSymbols) =>
        HitJackpot(jackpotGrade, winCoins, totalWinCoins, true, hitSymbols);

    /// <param name="dispatchWinCoins">The win counts up on the bar after the popup.</param>
    public virtual IEnumerator HitJackpot(
        int jackpotGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        ShowDimPanel();
        yield return CelebrateJackpot(jackpotGrade, winCoins, totalWinCoins, dispatchWinCoins, hitSymbols);
    }

    /// <summary>Shows a jackpot that a feature collects under its own name and with its own sum. Then the feature goes on.</summary>
    public IEnumerator AnnounceJackpot(int jackpotGrade, long coins) => OpenJackpotPopup(jackpotGrade, coins);

    /// <summary>
    /// Doesn't dim the machines itself; HitJackpot does that first.
    /// </summary>
    protected IEnumerator CelebrateJackpot(int jackpotGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        if (hitSymbols)
            hitSymbolsRoutine = StartRoutine(HitSymbols(hitAnimationTime));
        yield return WaitForSeconds(jackpotHitDelayTime);
        yield return OpenJackpotPopup(jackpotGrade, winCoins);
        DispatchJackpotClosed(winCoins, jackpotGrade);
        yield return WaitWhilePaused();
        if (dispatchWinCoins)
            yield return CountUpWin(winCoins, totalWinCoins, WinGrade.None);
    }

    protected virtual IEnumerator OpenJackpotPopup(int jackpotGrade, long winCoins) =>
        OpenJackpotPopup(jackpotGrade, winCoins, GetPopupNameForOrientation(POPUP_NAME_JACKPOT));

    protected virtual IEnumerator OpenJackpotPopup(int jackpotGrade, long winCoins, string name) =>
        OpenJackpotPopup(jackpotGrade, winCoins, name, PopupSystem.DEFAULT_BG_ALPHA);

    /// <summary>
    /// The shorter overloads end here, adding the name for the orientation and the default alpha,
    /// so an override of this one reaches them all.
    /// </summary>
    protected virtual IEnumerator OpenJackpotPopup(int jackpotGrade, long winCoins, string name, float alpha)
    {
        winSoundInfo = winSoundPlayer.Exists() && winSoundPlayer.Enabled ? winSoundPlayer.GetJackpotInfo(jackpotGrade) : null;
        string graded = GetPopupNameForGrade(name, jackpotGrade);
        // The popup made for this grade is used if the machine has it, otherwise the general one.
        yield return WaitForClose(RequestPopup<JackpotPopup>(commonAssets, HasOwnPopup(graded) ? graded : name, fullSizeJackpotPopup)?
            .OnInitialize(popup =>
            {
                popup.Initialize(winCoins, EnableAutoClose, ShareAction, useVibrate, winSoundInfo);
                // The celebrated sum can hold more than the jackpot, so its share is passed beside
                // the whole.
                popup.ShowParts(GetJackpotShare(jackpotGrade), winCoins);
            })
            .SetBackgroundAlpha(alpha, true));
    }

    /// <summary>What a jackpot alone has brought of the sum that is celebrated under its name.</summary>
    protected virtual long GetJackpotShare(int jackpotGrade) => Info.SpinResult.GetJackpotCoins(jackpotGrade);

    /// <summary>The teases before a big win.</summary>
    protected virtual IEnumerator WaitForBigwinSignalEffect()
    {
        // Without a signal effect this ends without waiting, and HitBigwinState goes on to the
        // popup.
        if (SignalEffect.Exists())
            yield return SignalEffect.Play(SignalEffect.SignalPosition.BigWin);
    }

    public void ShowDimPanel() => machineGroup.ForEach(item => item.ShowDimPanel());

    /// <summary>
    /// The Hit methods only show the panels; hiding them is left to the code that follows.
    /// </summary>
    public void HideDimPanel() => machineGroup.ForEach(item => item.HideDimPanel());

    /// <summary>
    /// CurrentTotalBet is the average bet while one is set, so wins are then graded against that
    /// and not the selected bet.
    /// </summary>
    protected WinGrade GetWinGrade(long winCoins) => SlotMachineUtils.GetWinGrade(winCoins, Info.CurrentTotalBet);

    IEnumerator CountUpWin(long winCoins, long totalWinCoins, WinGrade winGrade)
    {
        ShowWin(winCoins, totalWinCoins, winCoinDuration, winGrade);
        yield return WaitForSeconds(winCoinDuration);
        ShowWin(winCoins, totalWinCoins, 0, winGrade);
    }

    /// <summary>
    /// Win and total get the same duration, so both count up in step.
    /// </summary>
    protected void ShowWin(long winCoins, long totalWinCoins, float duration, WinGrade winGrade)
    {
        DispatchWinCoins(winCoins, duration, winGrade, true);
        DispatchTotalWinCoins(totalWinCoins, duration);
    }
}
