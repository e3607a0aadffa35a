/*
 * Runs the board of offers as two extra states of the machine. When a result holds a board,
 * GetStateBeforeEnd leads into TopDollarFeatureStart, which credits the spin's own win, opens the
 * board and waits for its ResultEnd. Meanwhile the board's two events send requests, and
 * OnResponseTryAgain either shows the next offer or records the win that was taken.
 * TopDollarFeatureEnd then celebrates and credits that win alone and returns to idle. The two
 * states share topDollarWinCoins, and timeOutRoutine holds the one running timer.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Hands the board its offers, sends what the player decides, and pays what was taken.</summary>
partial class SlotMachine1055
{
    /// <summary>
    /// The win's index is that of Sheet1055.Win in the extras.
    /// </summary>
    const int EXTRA_COUNT_TOP_DOLLAR = 4, EXTRA_INDEX_TOP_WINCOINS = 19;
    /// <summary>
    /// These equal the names of the two coroutines below and the states listed in the sheet's
    /// scenarios, so rename them together.
    /// </summary>
    const string FEATURE_TOP_DOLLAR_START = "TopDollarFeatureStart", FEATURE_TOP_DOLLAR_END = "TopDollarFeatureEnd";
    const string SPECIAL_REQUEST_TAKE = "take", SPECIAL_REQUEST_TRY = "try";

    public TopDollarFeature1055 topDollarFeature;
    public float topDollarEndInterval = 0.9f;
    public float topDollarEndDelayTime = 1;

    /// <summary>Without an answer, the board's buttons come back after so many seconds.</summary>
    public float timeOutSec = 5;

    public SoundPlayer bgmOffer;
    public SoundPlayer scatterHitSound;
    public List<SoundPlayer> bonusIntroSound = [];

    long topDollarWinCoins;
    Routine? timeOutRoutine;

    public bool IsTopDollarFeature() => HasBoard(Info.extras);

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        IsTopDollarFeature() ? FEATURE_TOP_DOLLAR_START : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    /// <summary>
    /// A plain spin brings just the three ids of the column, so more than four values with at least
    /// one that isn't zero mean an open offer.
    /// </summary>
    static bool HasBoard(IReadOnlyList<long> extras) => extras.Count > EXTRA_COUNT_TOP_DOLLAR && extras.Any(value => value != 0);

    IEnumerator TopDollarFeatureStart()
    {
        // The spin's own win is settled before the board opens, so that the end state has only the
        // offer left to pay.
        yield return EarnCoinBeforeTopDollarFeature();
        // While the introduction plays, a click on the spin button disables it. The handler is
        // removed again before the board opens, so that it doesn't pile up from one board to the
        // next.
        MachineUI?.GetSpinButton().clicked.Add(DisableSpinButton);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        DispatchTotalWinCoins(0, 0);
        StopRepeatWinningLines(true);
        extraReelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        skipResult = false;
        DispatchEnableSpinButton(false);
        // Clears the win of an earlier board; OnResponseTryAgain sets it when an offer is taken.
        topDollarWinCoins = 0;
        yield return WaitForSeconds(scatterHitDelayTime);
        if (MiddleSymbol.isScatter)
        {
            scatterHitSound.Play();
            MiddleSymbol.SetVisual(SymbolVisualType.Hit, 0);
            machineAnim.SetTrigger(TRIGGER_SCATTER);
            yield return WaitForSeconds(scatterHitAnimationTime);
        }
        MiddleSymbol.SetVisual(SymbolVisualType.Idle, 0);
        machineAnim.SetTrigger(TRIGGER_BONUS);
        Chance.Pick(bonusIntroSound).Play();
        bgmRegular.Stop();
        // The music may be playing already, since EnterState starts it when the player comes back
        // to an open board.
        if (!bgmOffer.IsInPlay())
            bgmOffer.Play();
        MachineUI?.GetSpinButton().clicked.Remove(DisableSpinButton);
        topDollarFeature.Initialize(Info, holdType == HoldType.Off);
        // Looks once a frame, however many offers are turned down in between.
        while (!topDollarFeature.ResultEnd)
            yield return null;
        NextState(FEATURE_TOP_DOLLAR_END);
    }

    /// <summary>Pearls and tickets can come with a spin that wins no coins.</summary>
    IEnumerator EarnCoinBeforeTopDollarFeature()
    {
        // A stacked total isn't credited here.
        if (!Info.IsStackedTotalWin)
        {
            EarnCoins(Info.TotalWinCoins);
            EarnPearls(Info.TotalWinPearls);
            EarnTickets(Info.TotalWinTickets);
        }
        if (Info.TotalWinCoins > 0)
            yield return WaitForSeconds(GetResultEndDelay());
    }

    IEnumerator TopDollarFeatureEnd()
    {
        skipResult = false;
        DispatchEnableSpinButton(false);
        yield return WaitForSeconds(topDollarEndInterval);

        // The spin's own lines are credited already.
        long win = topDollarWinCoins, total = Info.TotalWinCoins;
        // The grade and the jingle go by the offer alone, while the total passed along includes
        // the spin's lines, as OnResponseTryAgain has added the offer to it.
        WinGrade grade = GetWinGrade(win);
        if (grade is WinGrade.Normal or WinGrade.Mini)
        {
            // Without lines to show, auto spin would cut the jingle short.
            yield return HitNormal(grade, win, total, IsValidPaylineExceptIgnoreType(paylineIgnoreType));
        }
        else
        {
            yield return WaitForSeconds(bigwinDelayTime);
            yield return WaitForBigwinSignalEffect();
            yield return HitBigwin(grade, win, total, true);
        }
        EarnCoins(win);
        machineAnim.SetTrigger(TRIGGER_BONUS_RESULT);
        topDollarFeature.RestoreCreditValue();
        yield return WaitForSeconds(GetResultEndDelay());
        if (updateNextReelType == UpdateNextReelType.ResultEnd)
            Info.UpdateNextReels();
        if (Info.IsReelChanged)
            DispatchReelStripChanged();
        bgmRegular.Play();
        bgmOffer.Stop();
        yield return WaitForSeconds(topDollarEndDelayTime);
        NextState(SlotMachineState.IDLE);
    }

    void DisableSpinButton()
    {
        // Does nothing without a machine UI or when the button is disabled already.
        if (MachineUI?.GetSpinButton() is { Interactable: true } button)
            button.Interactable = false;
    }

    void OnRequestTakeOffer() => Request(SPECIAL_REQUEST_TAKE);

    void OnRequestTryAgain() => Request(SPECIAL_REQUEST_TRY);

    void Request(string act)
    {
        // Stops the timer of an earlier request, so that at most one runs. The new one starts
        // before the request goes out, so that even an immediate answer finds a timer to stop.
        timeOutRoutine?.Stop();
        timeOutRoutine = StartRoutine(OnResponseWait());
        DispatchSpecialRequest(act);
    }

    IEnumerator OnResponseWait()
    {
        yield return null;
        yield return WaitForSeconds(timeOutSec, true);
        topDollarFeature.OnTimeoutUpdate();
    }

    /// <summary>
    /// Answers both acts, in spite of its name. The timer stops on any special response, even one
    /// whose act is then ignored.
    /// </summary>
    void OnResponseTryAgain(SpecialData data)
    {
        timeOutRoutine?.Stop();
        timeOutRoutine = null;
        if (data.act is not (SPECIAL_REQUEST_TAKE or SPECIAL_REQUEST_TRY))
            return;
        long[] extras = data.extras ?? [];
        // A new offer must pass the full check of the board. For a taken one it is enough that the
        // win is there and not negative, which needs at least 20 values.
        if (data.act == SPECIAL_REQUEST_TRY ? TopDollarFeature1055.FindFault(extras) is not null : extras.Length <= EXTRA_INDEX_TOP_WINCOINS || extras[EXTRA_INDEX_TOP_WINCOINS] < 0)
        {
            Refuse(data.act, "it holds no offer");
        }
        else if (data.act == SPECIAL_REQUEST_TRY)
        {
            topDollarFeature.OnUpdateInfo(Info, true);
        }
        else
        {
            topDollarFeature.OnResult();
            topDollarWinCoins = extras[EXTRA_INDEX_TOP_WINCOINS];
            // Both totals grow by the offer for display and records; the coins themselves are
            // credited in TopDollarFeatureEnd.
            Info.TotalWinCoins += topDollarWinCoins;
            Info.SpinResult.GetData()?.coin += topDollarWinCoins;
        }
    }
}
