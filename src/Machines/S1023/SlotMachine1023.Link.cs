/*
 * Plays the link bonus between a spin and whatever would have followed it. GetStateBeforeEnd sends
 * the machine to LinkFeatureStartState when the coins allow it; that state opens the popup, puts
 * the link's board in place of the reels, waits for a click or the auto closer and then plays the
 * link to its end. LinkFeatureEndState pays the win, changes the boards back behind the popup and
 * goes on to the state that was put off. The field reelGroupType tells which board is in use, and
 * StartSpin and StopSpin go by it.
 */
namespace SlotGame.Machine.S1023;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The way into the link and out of it, both behind its popup.</summary>
partial class SlotMachine1023
{
    const string STATE_LINK_FEATURE_START = "LinkFeatureStartState", STATE_LINK_FEATURE_END = "LinkFeatureEndState";
    const string LINK_HUD_TOLINK_TRIGGER = "ToLink", LINK_HUD_FREE_TOLINK_TRIGGER = "FreeToLink";
    const string LINK_HUD_LINK_TOFREE_TRIGGER = "LinkToFree", LINK_HUD_LINK_TONORMAL_TRIGGER = "LinkToNormal";
    const int LINK_START_COUNT = 6;
    const float HitDelay = 0.5f;

    public float featureStartDelayTime = 1, popupStartWaitTime = 0.6f, popupEndWaitTime = 0.6f;
    public float winDelayTime = 0.3f, winWaitTime = 0.5f, popupDisappearTime = 0.6f, featureEndDelayTime = 0.75f;
    /// <summary>Has an auto closer, and an animator that takes "On" and "Disappear".</summary>
    public SceneObject linkFeaturePopup;
    public LinkFeature1023 linkFeature;
    public SoundPlayer linkFeature_pop_bonus_sound, bonus_bgm, popup_ending, link_win_sound;
    public bool isSkipLinkFeature;

    ReelGroupType reelGroupType;
    /// <summary>
    /// Open just while the start popup waits for an answer. LinkFeatureStartState waits until it is
    /// false again.
    /// </summary>
    bool linkFeaturePopupBtnEnable;

    public enum ReelGroupType
    {
        Main = 0,
        Link_Regular = 1,
        Link_Free = 2,
    }

    Animator PopupAnimator => linkFeaturePopup.GetComponent<Animator>()!;

    /// <summary>
    /// Reached from the auto closer as well as by a click. Whichever comes first clears the flag,
    /// and later calls do nothing.
    /// </summary>
    public void OnClickedBtn_LinkFeatureStartPopup()
    {
        if (!linkFeaturePopupBtnEnable)
            return;
        linkFeaturePopupBtnEnable = false;
        PopupAnimator.SetTrigger("On");
    }

    /// <summary>
    /// Several coins of one grade add up: two coins of 500 give a share of 1000.
    /// </summary>
    protected override long GetJackpotShare(int jackpotGrade) => coinManager.GetJackpotCoinInfoList().Where(coin => coin.JackpotKind == jackpotGrade).Sum(coin => coin.CoinValueLong);

    /// <summary>
    /// In free spins the big symbol decides alone, however many small coins lie on the outer reels;
    /// in the base game six coins are needed.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        !isSkipLinkFeature && (IsFree ? IsLinkFeatureConditionInFree() : IsLinkFeatureConditionInRegular()) ? STATE_LINK_FEATURE_START : FindStateAfterFeature();

    bool IsLinkFeatureConditionInRegular() => reelGroupHelper.GetCountBySymbolID(coinSymbolID) >= LINK_START_COUNT;

    bool IsLinkFeatureConditionInFree() => BigSymbol.id == bigCoinSymbolID;

    IEnumerator LinkFeatureStartState()
    {
        linkFeature.LinkHUDActive(false, false);
        StopRepeatWinningLines(true);
        HideDimPanel();
        DispatchUseSpinUI(true);
        DispatchEnableSpinButton(false);
        yield return Wait.Seconds(HitDelay);
        LinkFeatureHit();
        yield return Wait.Seconds(featureStartDelayTime);

        // From here the popup covers the screen, and the boards are changed after
        // popupStartWaitTime, when it has had time to open.
        linkFeaturePopup.SetActive(true);
        linkFeature_pop_bonus_sound.Play();
        LinkHUDAnimator.SetTrigger(IsFree ? LINK_HUD_FREE_TOLINK_TRIGGER : LINK_HUD_TOLINK_TRIGGER);
        yield return Wait.Seconds(popupStartWaitTime);

        // Has to come before Initialize, which is handed the reelGroupType that is set here.
        ChangeReelGroup(IsFree ? ReelGroupType.Link_Free : ReelGroupType.Link_Regular);
        linkFeature.Initialize(coinManager, GetCurrentSymbolList(), reelGroupType, Info.finalJackpotCoins);
        // Clicks count from now on, when the link's board is ready, and not while the popup is
        // still opening.
        linkFeaturePopupBtnEnable = true;
        BoundEvent timesUp = linkFeaturePopup.GetComponent<PopupAutoCloser>()!.onTimesUp;
        if (EnableAutoClose)
            timesUp.Add(OnClickedBtn_LinkFeatureStartPopup);
        yield return Wait.While(() => linkFeaturePopupBtnEnable);
        // The popup is used again for the next link, so a handler left on it would pile up with
        // each one.
        timesUp.Remove(OnClickedBtn_LinkFeatureStartPopup);

        bonus_bgm.Play();
        linkFeature.LinkHUDActive(true, false);
        yield return Wait.Seconds(popupEndWaitTime);
        linkFeaturePopup.SetActive(false);
        // The link takes over the machine's speed before it plays. Later changes reach it through
        // the handler added in OnSlotMachineStart.
        linkFeature.autoSpin = true;
        linkFeature.fastSpin = fastSpin;
        yield return linkFeature.Play();
        NextState(STATE_LINK_FEATURE_END);
    }

    IEnumerator LinkFeatureEndState()
    {
        yield return Wait.Seconds(winDelayTime);
        DispatchUseSpinUI(false);
        // A grand as the last coin is paid as a jackpot, counted from the feature's win in free
        // spins and from the total win in the base game. Without any last coin the pattern does
        // not match, and the ordinary feature win follows.
        yield return coinManager.GetLastCoinInfo() is { IsGrand: true }
            ? HitJackpot(CoinRecord.Grand, IsFree ? Info.SpinResult.WinCoinsFeature : Info.TotalWinCoins, Info.TotalWinCoins, false)
            : this.HitFeatureWin();
        yield return Wait.Seconds(winWaitTime);

        linkFeaturePopup.SetActive(true);
        PopupAnimator.SetTrigger("Disappear");
        popup_ending.Play();
        // The boards must not change before this wait is over, or the player would see the swap.
        yield return Wait.Seconds(popupDisappearTime);

        linkFeature.ResetSymbol();
        linkFeature.LinkHUDActive(false, false);
        ChangeReelGroup(ReelGroupType.Main);
        LinkHUDAnimator.SetTrigger(IsFree ? LINK_HUD_LINK_TOFREE_TRIGGER : LINK_HUD_LINK_TONORMAL_TRIGGER);
        yield return Wait.Seconds(featureEndDelayTime);
        linkFeaturePopup.SetActive(false);
        NextState(FindStateAfterFeature());
    }

    void LinkFeatureHit()
    {
        // Coins darkened while lines were winning get their colour back before they play their
        // appearance.
        ResetSymbol();
        reelGroupHelper.SetVisualSymbolsByID(coinSymbolID, SymbolVisualType.Appear);
        link_win_sound.Play();
    }

    /// <summary>
    /// Exactly one of the two boards is on after this. The way in ends early, as the link starts
    /// its own music later; the way back has to restart the reel music and set the symbols to idle.
    /// </summary>
    void ChangeReelGroup(ReelGroupType type)
    {
        reelGroupType = type;
        reelGroup.SceneObject.SetActive(type == ReelGroupType.Main);
        linkFeature.SceneObject.SetActive(type != ReelGroupType.Main);
        HideDimPanel();
        if (type != ReelGroupType.Main)
        {
            bigReel.symbolPool.RestAllBut(CoinManager1023.IsCoinSymbol, SymbolVisualType.Disable, 0);
            return;
        }
        PlayReelMusic();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    /// <summary>
    /// Covered cells hold the small id, so the middle column reports the big one instead. With five
    /// columns, cells 2, 7 and 12 leave a remainder of 2 and give "10_1" for a big coin, while
    /// their neighbours in columns 1 and 3 still give "10".
    /// </summary>
    List<string> GetCurrentSymbolList() =>
        [.. reelGroup.ListShown().Select((symbol, cell) => IsFree && cell % reelGroup.Column == FIXED_REEL_INDEX ? BigSymbol.id : symbol.id)];
}
