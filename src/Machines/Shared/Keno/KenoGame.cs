/*
 * Connects a keno board with its panels and message line. EnterState hooks the manager's events
 * for locks, hits and marks to methods that pass them on to kenoUI and rollingMsg. The draw,
 * multiplier, hit count and hot and cold numbers are read from the extras through KenoSheet's
 * slots, which is why FindFault checks the extras' length and the draw. PresentWin chooses how a
 * win is celebrated and then moves to the next state.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Contract;
using SlotGame.Popup;

/// <summary>A keno machine with panels and a message line around its board.</summary>
public abstract class KenoGame : Keno
{
    public KenoPanels kenoUI;
    public RollingMessage rollingMsg;

    /// <summary>Seconds after each drawn number.</summary>
    public float resultOpenTime = 0.11f;

    protected long Multiplier => KenoSheet.Multiplier.In(Info.extras);

    /// <summary>
    /// Builds a new array at each call, so a loop should keep the result.
    /// </summary>
    protected int[] DrawnNumbers => [.. KenoSheet.Draw.AllIn(Info.extras).Select(number => (int)number)];

    /// <summary>The jackpot in the pay table counts up to its new amount.</summary>
    protected virtual bool CountsJackpotUp => false;

    /// <summary>
    /// A count of 0 reaches the panel only; the message line keeps its text until IdleState puts
    /// the pick count there, outside auto and free spins.
    /// </summary>
    public virtual void SetHitCount(int count)
    {
        kenoUI.SetHitCount(count);
        if (count > 0)
            rollingMsg.OnHitCountUpdate(count);
    }

    public void SetMarkCount(int count)
    {
        kenoUI.SetMarkCount(count);
        rollingMsg.OnPickCountUpdate(count);
        SetKenoDimd(false);
    }

    /// <summary>The matches are shown as hits.</summary>
    public virtual void ShowHitBar(int count)
    {
        if (Info.SpinResult.IsJackpot())
            rollingMsg.OnJackpot(Info.SpinResult.JackpotGrade);
    }

    public void HideHitBar() => kenoUI.HideHitBar();

    /// <summary>
    /// A locked board means a disabled spin button, hence the negation.
    /// </summary>
    public virtual void OnSpinStateToUserInput(bool locked) => DispatchEnableSpinButton(!locked);

    public override void DispatchErase()
    {
        HideHitBar();
        SetKenoDimd(false);
        kenoManager.OnErase();
    }

    public override void DispatchQuickPick()
    {
        HideHitBar();
        SetKenoDimd(false);
        kenoManager.OnQuickPick();
    }

    public override void DispatchChangeTotalBet(long totalBet)
    {
        kenoUI.OnChangeTotalBet(totalBet);
        base.DispatchChangeTotalBet(totalBet);
        // Comes last, when the panels and the base have already dealt with the new bet.
        kenoManager.SetSpinState();
    }

    /// <summary>
    /// The base's checks go first, and spinData is taken as present only if they find no fault.
    /// Missing extras count as too few. The draw is checked last, once the length is known to reach
    /// the end of the Multiplier slot.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData)
        ?? (spinData!.extras is not { } extras || extras.Length < KenoSheet.Multiplier.End ? "too few extras"
            : KenoSheet.AreDistinctNumbers(KenoSheet.Draw.AllIn(extras)) ? null : "the balls aren't different numbers of the board");

    protected override IEnumerator EnterState()
    {
        kenoManager.OnSpinStateLock.Add(OnSpinStateToUserInput);
        kenoManager.OnHitCountUpdate.Add(SetHitCount);
        kenoManager.OnMarkCountUpdate.Add(SetMarkCount);
        kenoManager.OnHitState.Add(ShowHitBar);
        kenoUI.SetTotalBet(Info.CurrentTotalBet);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // After a draw without hits the line would go on wishing luck.
        if (kenoManager.GetHitCount() == 0 && !autoSpin && !Info.IsFreespin)
            rollingMsg.OnPickCountUpdate(kenoManager.GetPickCount());
        rollingMsg.OnIdle();
        yield return base.IdleState();
    }

    protected override void UpdateJackpotCoins()
    {
        // Too few extras skip the whole refresh, including the jackpot amounts and the base's
        // part.
        if (!UpdateHotAndCold())
            return;
        kenoUI.OnChangeJackpotCoins(Info.finalJackpotCoins, CountsJackpotUp);
        base.UpdateJackpotCoins();
    }

    /// <returns>False when the extras tell too little to refresh anything.</returns>
    protected virtual bool UpdateHotAndCold()
    {
        if (Info.GetExtrasCount() < KenoSheet.Cold.End)
            return false;
        kenoUI.SetHotColdNumber(TextsOf(KenoSheet.Hot), TextsOf(KenoSheet.Cold), TextsOf(KenoSheet.Super));
        return true;

        // Skip and Take don't throw, so a slot that reaches past the extras gives a shorter list.
        List<string> TextsOf(ExtraSlot slot) => [.. Info.extras.Skip(slot.Index).Take(slot.Length).Select(number => $"{number}")];
    }

    /// <summary>Shows the win in the form that its size asks for, and goes on.</summary>
    protected IEnumerator PresentWin(long multiple)
    {
        SpinResult result = Info.SpinResult;
        // The last value is the total with this win replaced by its original amount: a total of
        // 1500 with a win of 900 and an original of 300 gives 900.
        long win = result.WinCoinsHit, original = result.WinCoinsHitOriginal, total = Info.TotalWinCoins, totalOriginal = total - win + original;
        // A jackpot is classed by its grade, other wins by the hit count in the extras.
        KenoWinPopup.WinType winType = GetWinType(result.IsJackpot(), result.IsJackpot() ? result.JackpotGrade : (int)KenoSheet.Hits.In(Info.extras));
        // Size is asked before jackpot, so a jackpot that isn't a big win also takes this plain
        // form, without a popup.
        if (!IsBigWin(win))
            yield return HitNormal(result.WinGrade, original, win, totalOriginal, total, multiple);
        else if (result.IsJackpot())
            yield return HitJackpot(winType, TakePopupBalls(multiple), win, total);
        else
            yield return HitNormal(winType, TakePopupBalls(multiple), original, win, totalOriginal, total, multiple);
        NextState(FindStateBeforeEnd());
    }

    /// <summary>One for each hit.</summary>
    protected virtual List<KenoWinPopupBall> TakePopupBalls(long multiple) => kenoManager.GetHitBlocks().ConvertAll(block =>
    {
        // Taken from a pool, so PresentWin calls this only in the branches that hand the balls on.
        KenoWinPopupBall ball = popupBallOP.Get();
        ball.Initialize($"{block.Number}", IsSpecialBall(block.Number));
        return ball;
    });

    protected abstract bool IsSpecialBall(int number);

    /// <summary>The win popup, with the total on the bar counting up along with it.</summary>
    protected IEnumerator CountUpInPopup(KenoWinPopup.WinType winType, List<KenoWinPopupBall> balls, long winCoins, long totalWinCoins)
    {
        PopupObject<KenoWinPopup>? popup = RequestWinPopup(winType, balls, winCoins, Vibrates(winCoins));
        // The popup gets a frame before it is asked how long its text counts. If there is none to
        // ask, the bar uses winCoinDuration.
        yield return null;
        DispatchTotalWinCoins(totalWinCoins, popup?.GetPopup()?.TextDuration ?? winCoinDuration);
        yield return WaitForClose(popup);
    }
}
