/*
 * Runs the link as two machine states. LinkFeatureStateStart highlights the coins, opens the
 * popup, swaps the reels for linkFeature and plays it; LinkFeatureStateEnd shows the win, swaps
 * the reels back and goes on to the state that the feature had delayed. The popup closes in a
 * routine of its own, and isClickBtn_LinkStart tells the waiting start state that it is done.
 * During play linkFeature reports wins to OnDispatchWinCoin, which adds them to linkTotalWinCoins.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The way into the link and out of it.</summary>
partial class SlotMachine1031
{
    public const string LINK_START_TRIGGER_CLOSE = "closed";

    const string LINK_FEATURE_STATE_START = "LinkFeatureStateStart", LINK_FEATURE_STATE_END = "LinkFeatureStateEnd";
    const float AfterLinkTime = 1;

    public LinkFeature1031 linkFeature;
    public SymbolPool linkFeatureSymbolPool;
    public SceneObject linkFeatureStartPopup;
    /// <summary>Comes with the link's first win, and adds up all of them.</summary>
    public SceneObject linkWinSign;
    public Text linkWinText;
    public float linkFeatureStartDelayTime = 0.7f, linkFeaturePopupStartDelayTime = 0.4f, reelChangeTime = 0.4f, linkEndDelayTime = 0.6f;
    public SoundPlayer linkPopupStartSound, coinHitSound;

    readonly ReelFader fader = new();
    Animator linkFeatureStartPopupAnimator;
    Routine? closingPopup;
    bool isClickBtn_LinkStart;
    long linkTotalWinCoins;

    /// <summary>
    /// What the player had won before the link: with a total of 500, of which the feature gives
    /// 300, this is 200.
    /// </summary>
    long WinBeforeLink => Info.TotalWinCoins - Info.SpinResult.WinCoinsFeature;

    protected override long GetJackpotShare(int jackpotGrade) => coinManager.GetJackpotCoinInfoList().Where(coin => coin.JackpotKind == jackpotGrade).Sum(coin => coin.CoinValue);

    /// <summary>
    /// The stored routine lets the first click start the closing and makes later ones do nothing.
    /// LinkFeatureStateStart sets it to null again for the next link.
    /// </summary>
    public void OnClickedBtn_LinkStart() => closingPopup ??= StartRoutine(LinkPopupClose());

    void OnClickedBtn_LinkStart_Auto()
    {
        // When the popup's time runs out while hold is on, it stays open and waits for a click.
        if (holdType != HoldType.On)
            OnClickedBtn_LinkStart();
    }

    void SetupLink()
    {
        linkFeatureStartPopup.SetActive(false);
        linkFeature.SceneObject.SetActive(false);
        linkFeatureStartPopup.GetComponent<PopupAutoCloser>()!.onTimesUp.Add(OnClickedBtn_LinkStart_Auto);
        linkFeatureStartPopupAnimator = linkFeatureStartPopup.GetComponentInChildren<Animator>(true)!;
    }

    IEnumerator LinkPopupClose()
    {
        linkFeatureStartPopupAnimator.SetTrigger(LINK_START_TRIGGER_CLOSE);
        linkBGM.Play();
        yield return Wait.Seconds(linkFeatureStartDelayTime);
        linkFeatureStartPopup.SetActive(false);
        // Set after the popup is hidden, so the link's first moves don't run behind it.
        isClickBtn_LinkStart = true;
    }

    IEnumerator LinkFeatureStateStart()
    {
        // Both are reset before the popup can be clicked. A flag left from the last link would let
        // this one start without waiting, and a routine left there would block the button.
        isClickBtn_LinkStart = false;
        closingPopup = null;
        yield return Wait.Seconds(linkFeatureStartDelayTime);
        StopRepeatWinningLines(true);
        linkTotalWinCoins = WinBeforeLink;
        CoinSymbolTextDimd(false);
        coinHitSound.Play();
        CoinSymbolLineHit();
        yield return Wait.Seconds(linkFeatureStartDelayTime);

        (CurrentReelMode == ReelMode.Free ? freeBGM : regularBGM).Stop();
        linkFeatureStartPopup.SetActive(true);
        linkPopupStartSound.Play();
        yield return Wait.Seconds(linkFeaturePopupStartDelayTime);

        // From here StartSpin and StopSpin go to linkFeature instead of the reels.
        CurrentReelType = ReelType.Link;
        linkFeature.SceneObject.SetActive(true);
        // The symbols are read while the reels still show them; the link gets their ids, the coins
        // and the callback for its wins.
        linkFeature.Initialize(coinManager, GetCurrentSymbolList(), OnDispatchWinCoin);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        FadeReelChange(0, reelChangeTime);
        yield return Wait.Seconds(reelChangeTime);
        // Switched off after the fade has had its time, or the reels would vanish at once.
        reelGroup.SceneObject.SetActive(false);
        SetAllSymbolDimd();
        yield return Wait.Until(() => isClickBtn_LinkStart);

        DispatchUseSpinUI(true);
        DispatchEnableSpinButton(false);
        yield return linkFeature.CoinSymbolMove();
        yield return linkFeature.SkullRespinChange(true);
        yield return linkFeature.Play();
        DispatchUseSpinUI(false);
        NextState(LINK_FEATURE_STATE_END);
    }

    IEnumerator LinkFeatureStateEnd()
    {
        yield return Wait.Seconds(linkEndDelayTime);
        bool isFree = CurrentReelMode == ReelMode.Free;
        WinGrade grade = GetWinGrade(Info.SpinResult.WinCoinsFeature);
        // In free spins the win shown is the link's part, in normal play the whole total. With a
        // total of 500, 300 of it from the link, that is 300 or 500.
        long total = Info.TotalWinCoins, win = isFree ? Info.SpinResult.WinCoinsFeature : total;
        // The last coin decides: a Grand there is shown as a jackpot, before the win is graded by
        // its size.
        if (coinManager.GetLastCoinInfo().JackpotKind == CoinRecord.Grand)
            yield return HitJackpot(CoinRecord.Grand, win, total, false);
        else
            yield return IsBigWin(grade) ? HitBigwin(grade, win, total, false) : HitNormal(grade, win, total, false);

        // Has to come before ChangeReelModeEnv below, which in free spins adds the substitute for
        // the wilds again; the other way round, this would remove it.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        HideDimPanel();
        linkWinSign.SetActive(false);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        reelGroup.SceneObject.SetActive(true);
        FadeReelChange(1, reelChangeTime);
        linkFeature.FadeReelChange(0, reelChangeTime);
        ChangeReelModeEnv(isFree);
        yield return Wait.Seconds(reelChangeTime);

        linkFeature.RestoreFadeObject();
        linkFeature.SetCoinLockPosInit();
        linkFeature.SceneObject.SetActive(false);
        // The jackpot steps above read these records, so they are cleared after the win has been
        // shown.
        coinManager.ResetCoinInfo();
        yield return Wait.Seconds(AfterLinkTime);
        NextState(FindStateAfterFeature());
    }

    List<string> GetCurrentSymbolList() => [.. reelGroup.ListShown().Select(symbol => symbol.id)];

    void FadeReelChange(float alpha, float time) => fader.Fade(reelGroup, alpha, time);

    void CoinSymbolLineHit()
    {
        // Takes the first row with at least Sheet1031.CoinsInRow coins, so a second such row is
        // not animated. Without one, nothing happens.
        foreach (ReelCell cell in CellsWith(coinSymbolID).GroupBy(cell => cell.Row).Where(row => row.Count() >= Sheet1031.CoinsInRow).Take(1).SelectMany(row => row))
            cell.Landed.SetVisual(SymbolVisualType.Hit, 1);
    }

    void SetAllSymbolDimd()
    {
        ClearWinDims();
        HideDimPanel();
        linkFeatureSymbolPool.RestAllBut(id => id == coinSymbolID, SymbolVisualType.Etc7, 0);
        Symbol.AddSubstituteVisualAtGlobal(coinSymbolID, SymbolVisualType.Appear, 0, SymbolVisualType.Idle, 0);
        linkFeature.SetAllSymbolReset();
    }

    void OnDispatchWinCoin(long winCoin, float duration)
    {
        // The sign is hidden at the end of a link, so being inactive marks the first win of the
        // next, and its number starts from zero.
        if (!linkWinSign.ActiveInHierarchy)
        {
            linkWinSign.SetActive(true);
            linkWinText.SetNumber(0, true);
        }
        linkTotalWinCoins += winCoin;
        // The sign counts the link alone, and the win display gets the running total. With 200 won
        // before and a first coin of 50, the sign shows 50 and the total is 250.
        linkWinText.SetNumber(linkTotalWinCoins - WinBeforeLink, true, duration, EasingFunction.Ease.Linear);
        ShowWin(winCoin, linkTotalWinCoins, duration, WinGrade.None);
    }
}
