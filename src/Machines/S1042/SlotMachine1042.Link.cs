namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Into the link and out of it.</summary>
partial class SlotMachine1042
{
    /// <summary>Seconds for which the reels are seen again before the popup with the link's win.</summary>
    const float ReturnDelay = 1.5f;

    /// <summary>Seconds for which the gauge is seen to fill before the super link's popup covers it.</summary>
    const float SuperPopupDelay = 1.8f;

    /// <summary>The jingle of the link's set that every prize plays.</summary>
    const int PrizeJingle = 1;

    public LinkFeature1042 linkFeature;

    [Plays(SUPER_BONUS_POS_TRIGGER)]
    public Animator superBonusPopup;

    public float linkStartDelayTime = 1.2f;
    public float superLinkStartDelayTime = 3.6f;
    public float linkEndBeforeTime = 0.6f;
    public float linkEndAfterTime = 3.6f;
    public SoundPlayer linkPopupSound;
    public SoundPlayer linkSuperPopupSound;
    public SoundPlayer linkEndPopupSound;
    public SoundPlayer nomalToLinkSound;

    readonly ReelsBelowLink reelsBelow = new();
    long linkTotalWinCoins;
    List<string>? currentSymbolList;

    /// <summary>In place of what the link's cells can't show.</summary>
    public static string ToLinkSymbolID(string id) => noLinkSymbolID.Contains(id) ? $"{Chance.Range(1, 10)}" : id;

    public void OnDispatchGetCoinToLinkResult(long winCoin)
    {
        linkTotalWinCoins += winCoin;
        linkFeature.spinUI.ShowSum(linkTotalWinCoins);
        winSoundInfo = winSoundPlayer!.GetInfo(PrizeJingle);
        float duration = winSoundInfo?.duration ?? 0;
        if (Info.IsFreespin || Info.IsFreespinEnd)
            DispatchWinCoins(linkTotalWinCoins, duration, WinGrade.None, true);
        else
            ShowWin(winCoin, linkTotalWinCoins, duration, WinGrade.None);
    }

    /// <returns>The jingle's seconds, by which numbers count.</returns>
    public float OnDispatchPlayWinSound()
    {
        winSoundInfo = winSoundPlayer!.GetInfo(PrizeJingle);
        if (winSoundInfo is not null)
            winSoundPlayer.Play(winSoundInfo);
        return winSoundInfo?.duration ?? 0;
    }

    public void HideSuperBonus() => superBonusPopup.SceneObject.SetActive(false);

    public void StopLinkBGM()
    {
        bgmLink.Stop();
        bgmLinkSuper.Stop();
    }

    protected override IEnumerator LinkRespinScatterState()
    {
        currentBonusCount = GaugeCount;
        if (!isSuperBonus)
            StartRoutine(slotUI.OnPotLink(GaugeCount));
        StopRepeatWinningLines(true);
        yield return WaitForSeconds(linkHitDelayTime, true);
        HitLinkSymbols();
        yield return WaitForSeconds(linkHitAnimationTime, true);
        NextState(SlotMachineState.LINK_RESPIN_START);
    }

    protected override IEnumerator LinkRespinStartState()
    {
        linkTotalWinCoins = 0;
        DispatchWinCoins(0, 0, WinGrade.None, true);
        reelsBelow.Keep(reelGroup.ListShown(true));
        HideDimPanel();
        Info.UpdateNextReels();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        currentSymbolList = GetCurrentSymbolList();
        StopBGM();
        yield return isSuperBonus ? OpenSuperLinkStartPopup() : OpenLinkStartPopup();
        OnLinkBGM();
        yield return Wait.Seconds(isSuperBonus ? superLinkStartDelayTime : linkStartDelayTime);
        NextState(SlotMachineState.RESULT_END);
    }

    protected override IEnumerator LinkRespinEndState()
    {
        yield return Wait.Seconds(linkEndBeforeTime);
        StopLinkBGM();
        long win = Info.IsFreespin || Info.IsFreespinEnd ? Info.SpinResult.WinCoinsTotal : Info.TotalWinCoins;
        WinGrade grade = GetWinGrade(win);
        yield return IsBigWin(win) ? HitBigwin(grade, win, Info.TotalWinCoins, false) : HitNormal(grade, win, Info.TotalWinCoins, false);

        ReelMode mode = CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin, Info.IsFreespinEnd);
        SetIdleIntroAnimator(mode);
        linkFeature.LinkEnd();
        SetReelMode(mode);
        Info.UpdateNextReels();
        DispatchReelStripChanged();
        UpdateMainReelStrips();
        InitializeRegularReels();
        reelsBelow.Show(MainMachine);
        yield return WaitForSeconds(ReturnDelay);

        PlayBGM();
        HideDimPanel();
        OpenLinkEndPopup(win);
        yield return Wait.Seconds(linkEndAfterTime);
        yield return GaugeUIRecharging();

        // The base would leave the free spins' scenery before their total is told.
        if (Info.IsFreespinEnd)
            NextState(SlotMachineState.FREESPIN_END);
        else
            yield return base.LinkRespinEndState();
    }

    List<string>? GetCurrentSymbolList() => reelGroup.SceneObject.ActiveInHierarchy ? [.. reelGroup.ListShown().Select(symbol => ToLinkSymbolID(symbol.id))] : null;

    IEnumerator LinkStart()
    {
        reelsBelow.Keep(Info);
        OnLinkBGM();
        SetReelMode(ReelMode.LinkRespin);
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        Info.UpdateNextReels();
        yield return linkFeature.Initialize(null, isSuperBonus);
    }

    IEnumerator OpenLinkStartPopup()
    {
        linkPopupSound.Play();
        yield return OpenOwnPopup<LinkStartPopup1042>(POPUP_LINK_START, popup =>
            popup.Initialize(LinkStartSetting, EnableAutoClose, useVibrate), dimming: 0)?.WaitForStartClosing();
    }

    IEnumerator OpenSuperLinkStartPopup()
    {
        linkSuperPopupSound.Play();
        slotUI.OnPotSuperLink();
        ChangeLook(POT_LINK_SUPER_TRIGGER);
        yield return OpenOwnPopup<LinkSuperStartPopup1042>(POPUP_SUPER_LINK_START, popup =>
            popup.Initialize(LinkStartSetting, SuperLinkOutSetting, EnableAutoClose, useVibrate), dimming: 0)?.SetDelay(SuperPopupDelay).WaitForStartClosing();
    }

    void LinkStartSetting()
    {
        ChangeLook(LINK_TRIGGER);
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        SetReelMode(ReelMode.LinkRespin);
        StartRoutine(linkFeature.Initialize(currentSymbolList, isSuperBonus));
    }

    void SuperLinkOutSetting()
    {
        superBonusPopup.SceneObject.SetActive(true);
        ChangeLook(LINK_SUPER_START_TRIGGER);
        superBonusPopup.SetInt(SUPER_BONUS_POS_TRIGGER, linkFeature.GetSuperBonusPos());
    }

    void OnLinkBGM()
    {
        (isSuperBonus ? bgmLinkSuper : bgmLink).Play();
        (isSuperBonus ? linkSuperPopupSound : linkPopupSound).Stop();
    }

    void SetIdleIntroAnimator(ReelMode mode)
    {
        nomalToLinkSound.Play();
        ChangeLook(mode == ReelMode.Free ? FREE_TRIGGER : IDLE_TRIGGER);
    }

    void OpenLinkEndPopup(long win)
    {
        linkEndPopupSound.Play();
        OpenOwnPopup<LinkEndPopup1042>(POPUP_LINK_END, popup => popup.Initialize(win, null, true, useVibrate), dimming: 0);
    }

    IEnumerator GaugeUIRecharging()
    {
        if (isSuperBonus)
            yield return slotUI.GaugeRecharging(PotStep, GaugeCount);
        else
            StartRoutine(slotUI.GaugeReset(PotStep, GaugeCount));
        TakeCounts();
    }

    void UpdateMainReelStrips() => feed.FeedAnew(Info.GetReels());
}
