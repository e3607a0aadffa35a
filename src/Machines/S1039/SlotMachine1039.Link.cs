/*
 * Leads from the main reels into the link and back again. LinkRespinStartState saves the reels and
 * shows the start popup, then LinkIntro plays the transition, during which HandOverToLink swaps
 * the main reels for the grids of linkFeature. LinkRespinEndState shows the result, has HitLink
 * celebrate it and returns through LinkOutro and ComeBackFromLink. For a link that is resumed,
 * LinkIntro calls the same two steps itself after short waits, without the transition. IsBonanaza
 * decides between one grid and four, and with that on items, music and looks.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Into the link and out of it.</summary>
partial class SlotMachine1039
{
    /// <summary>The places of the grids among the machine's items.</summary>
    const int LinkItem = 1, FirstBonanzaItem = 2;

    /// <summary>
    /// The fade is in seconds; the music under the result is a volume.
    /// </summary>
    const float MusicFade = 0.5f, MusicUnderResult = 0.3f, JackpotBackgroundAlpha = 0.6f;

    /// <summary>Seconds after coming back into a link: until its counter shows, and from then until it goes on.</summary>
    const float ResumePanelDelay = 0.3f, ResumeDelay = 1.5f;

    public LinkFeature1039 linkFeature;
    public DimPanel linkDimPanel;
    public LinkTransitionListener1039 transition;
    public Animator[] anims = [];
    public float link_result_skip_delay = 0.5f;
    public SoundPlayer bgmLink;
    public SoundPlayer bgmLinkBonanaza;
    public SoundPlayer sfxLinkHit;
    public SoundPlayer sfxLinkStart;
    public SoundPlayer sfxLinkStartLoop;
    public SoundPlayer sfxIntro;
    public SoundPlayer sfxIntroBonanza;
    public SoundPlayer sfxOpenBottomPanel;
    public SoundPlayer sfxCong;
    public SoundPlayer sfxOutro;

    /// <summary>What the plates show during the result: a won jackpot keeps its amount until it is collected.</summary>
    readonly List<long> cachedlinkJackpotCoins = [];

    /// <summary>
    /// Reused for each link, so the list that GetLinkStartSymbolIds returns is overwritten by its
    /// next call.
    /// </summary>
    readonly List<string> startSymbolIdsBuffer = [];
    readonly ReelsBelowLink reelsBelow = new();

    /// <summary>
    /// Chosen anew at each use, so IsBonanaza has to keep its value until the music has been
    /// stopped.
    /// </summary>
    SoundPlayer LinkMusic => IsBonanaza ? bgmLinkBonanaza : bgmLink;

    /// <summary>
    /// The list is empty until CacheLinkJackpotCoins has filled it, and asking for a grade before
    /// that throws.
    /// </summary>
    public long GetLinkJackpotCoin(int grade) => cachedlinkJackpotCoins[grade];

    public void SetLinkJackpotCoin(int grade, long coin) => cachedlinkJackpotCoins[grade] = coin;

    public void ResetLinkJackpotCoins(int grade)
    {
        // An amount that already agrees is not announced again.
        if (GetLinkJackpotCoin(grade) == Info.finalJackpotCoins[grade])
            return;
        SetLinkJackpotCoin(grade, Info.finalJackpotCoins[grade]);
        DispatchChangeJackpotCoins(cachedlinkJackpotCoins);
    }

    public IEnumerator OpenLinkJackpotPopup(int jackpotGrade, long win)
    {
        // Waits only until the popup starts to close, not until it has gone.
        yield return OpenOwnPopup<JackpotPopup1039>(POPUP_JACKPOT, popup => popup.OpenJackpot(jackpotGrade, win), JackpotBackgroundAlpha)?.WaitForStartClosing();
    }

    public void StopBGMLink() => LinkMusic.Stop();

    protected override void HitLinkSymbols()
    {
        linkDimPanel.Show();
        machineLight.SetBool(ANIM_HIT, true);
        sfxLinkHit.Play();
        ForEachLinkSymbol(symbol => symbol.Hit());
    }

    protected override IEnumerator LinkRespinStartState()
    {
        DispatchWinCoins(0, 0, WinGrade.None, true);
        // Saved while the main reels still show the spin that started the link;
        // RestoreRegularReels loads them again at the end.
        MainMachine.SaveSymbols(true, false);
        machineLight.SetBool(ANIM_HIT, false);
        StopBGMNormal();
        sfxLinkStart.Play();
        sfxLinkStartLoop.Play();
        yield return OpenOwnPopup<LinkStartPopup1039>(POPUP_LINK_START, popup =>
            popup.Open(Info.LinkRespinRemainCount, IsBonanaza, EnableAutoClose), dimming: 0)?.WaitForStartClosing();

        sfxLinkStartLoop.Stop();
        HideMysteryAreas();
        linkDimPanel.Hide();
        HideDimPanel();
        ForEachLinkSymbol(symbol => symbol.Intro());
        // The two steps are passed on as callbacks, so that the transition decides when the reels
        // change and when the panel opens.
        yield return LinkIntro(false, () => HandOverToLink(false), OpenBottomPanel);
        yield return linkFeature.ReadyToFirstSpin();
        NextState(SlotMachineState.RESULT_END);
    }

    protected override IEnumerator LinkRespinEndState()
    {
        // The second set of win sounds is for the link's result only; the first is selected again
        // once HitLink has finished.
        winSoundPlayer!.SelectJukeBox(1);
        zoomInOut.LinkResultZoomIn();
        yield return linkFeature.LinkResultState();
        LinkMusic.ChangeVolume(MusicUnderResult);
        yield return WaitForClose(OpenOwnPopup<LinkResultPopup1039>(POPUP_LINK_RESULT, popup =>
        {
            sfxCong.Play();
            popup.Open(Info.SpinResult.WinCoinsTotal, true);
        }));

        LinkMusic.ChangeVolume(LinkMusic.volume);
        slotUI.HideResultPanel();
        yield return HitLink();
        winSoundPlayer.SelectJukeBox(0);
        // Item 0 holds the main reels. It has to be awake before the outro uncovers them.
        WakeUpMachines(0, 1);
        yield return LinkOutro(ComeBackFromLink);
        NextState(SlotMachineState.RESULT_END);
    }

    /// <summary>
    /// Wakes the items from start to start + count - 1 and puts the others to sleep. The bonanza
    /// calls it with 2 and 4: items 2 to 5 wake, 0 and 1 sleep.
    /// </summary>
    void WakeUpMachines(int start, int count)
    {
        foreach ((int place, MachineItem item) in machineItems.Index())
            if (place >= start && place < start + count)
                item.WakeUp();
            else
                item.Sleep();
    }

    void SetLooks(bool link, bool bonanza, bool immediately)
    {
        foreach (Animator looks in anims)
        {
            looks.SetBool(ANIM_LINK, link);
            looks.SetBool(ANIM_BONANZA, bonanza);
            looks.SetBool(ANIM_IMMEDIATELY, immediately);
        }
    }

    IEnumerator LinkIntro(bool immediately, Action onTransition, Action onBottomPanel)
    {
        WakeUpMachines(IsBonanaza ? FirstBonanzaItem : LinkItem, IsBonanaza ? Sheet1039.Grids : 1);
        // Stays in force for the whole link, until LinkOutro puts the regular delay back.
        bigwinHitDelayTime = linkBigwinHitDelayTime;
        // Just one of the two looks is switched on, and LinkOutro switches both off.
        SetLooks(!IsBonanaza, IsBonanaza, immediately);
        if (!immediately)
        {
            SoundSystem.Instance.StopBGM(MusicFade);
            (IsBonanaza ? sfxIntroBonanza : sfxIntro).Play();
            yield return transition.ListenInEvent(onTransition, onBottomPanel);
            yield break;
        }

        // Gives the looks a frame to change before the reels are swapped.
        yield return null;
        onTransition();
        yield return Wait.Seconds(ResumePanelDelay);
        onBottomPanel();
        yield return Wait.Seconds(ResumeDelay);
    }

    void HandOverToLink(bool isResumed)
    {
        effectPlayer.IsBonanza = IsBonanaza;
        if (isResumed)
            reelsBelow.Keep(Info);
        // Read before the sticky symbols are removed and the main reels are switched off, since
        // both would change the answer. A resumed link has no landed symbols to pass on and gives
        // null.
        List<string>? ids = isResumed ? null : GetLinkStartSymbolIds();
        RemoveStickySymbols(isResumed);

        // The frames of opened doors would lie over the link's cells.
        ClearOpenedMysterySymbols();
        SetReelMode(ReelMode.LinkRespin);
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        Info.UpdateNextReels();
        mainReelGroup.SceneObject.SetActive(false);
        linkFeature.LinkRespinStart(ids, IsBonanaza, unlockedCount);
        LinkMusic.Play();
    }

    List<string>? GetLinkStartSymbolIds()
    {
        // Hidden reels show nothing that the link could start from.
        if (!mainReelGroup.SceneObject.ActiveInHierarchy)
            return null;
        startSymbolIdsBuffer.Clear();
        startSymbolIdsBuffer.AddRange(MainReels.Select(reel => reel.GetMainSymbol(0, true).id));
        return startSymbolIdsBuffer;
    }

    void OpenBottomPanel()
    {
        sfxOpenBottomPanel.Play();
        linkFeature.OpenBottomPanel();
    }

    void CacheLinkJackpotCoins()
    {
        // Starts again from the final amounts, then linkFeature may alter some of them. Only its
        // true makes the plates announce the list.
        cachedlinkJackpotCoins.Clear();
        cachedlinkJackpotCoins.AddRange(Info.finalJackpotCoins);
        if (linkFeature.CacheLinkJackpotCoins())
            DispatchChangeJackpotCoins(cachedlinkJackpotCoins);
    }

    IEnumerator HitLink()
    {
        long win = Info.SpinResult.WinCoinsTotal;
        WinGrade grade = GetWinGrade(win);
        // A big win runs its own show. A smaller one can be skipped, so the spin button is lent to
        // it and taken back afterwards.
        if (IsBigWin(grade))
        {
            yield return HitBigwin(grade, win, Info.TotalWinCoins, false);
            yield break;
        }

        DispatchUseSpinUI(true);
        StartRoutine(ReadyToResultSkip(link_result_skip_delay));
        yield return HitNormal(grade, win, Info.TotalWinCoins, false);
        DispatchUseSpinUI(false);
    }

    IEnumerator LinkOutro(Action onTransition)
    {
        SoundSystem.Instance.StopBGM(MusicFade);
        bigwinHitDelayTime = regularBigwinHitDelayTime;
        SetLooks(false, false, false);
        sfxOutro.Play();
        yield return transition.ListenOutEvent(onTransition);
    }

    /// <summary>
    /// Runs in the middle of the outro. The link ends and the main reels are switched on first;
    /// then Info moves on to the next reels, and only after that are the strips fed, because
    /// UpdateMainReelStrips reads them from Info.
    /// </summary>
    void ComeBackFromLink()
    {
        zoomInOut.LinkResultZoomOut();
        SetReelMode(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        linkFeature.LinkRespinEnd();
        mainReelGroup.SceneObject.SetActive(true);
        Info.UpdateNextReels();
        DispatchReelStripChanged();
        UpdateMainReelStrips();
        InitializeRegularReels();
        RestoreRegularReels();
        PlayBGMNormal();
    }

    void UpdateMainReelStrips() => mainReelStripFeed.FeedAnew(Info.GetReelsAt(0));

    /// <summary>Who came back into the link has no symbols saved: the record has told them.</summary>
    void RestoreRegularReels()
    {
        // Each step goes over the one before: first what the strips show, then the symbols saved
        // at the link's start, then those that reelsBelow kept on a resume. The sticky symbols
        // come last, and a cell without one is passed over.
        reelGroupHelper.ChangeSymbolsWithCurrentReelStripIndex();
        MainMachine.LoadSymbols();
        reelsBelow.Show(MainMachine);
        for (int cell = 0; cell < Cells; cell++)
            Stick(cell)?.LoadRegular();
    }
}
