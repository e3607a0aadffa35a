/*
 * Leads the machine from the reels into the link and back. LinkRespinStartState and
 * LinkRespinEndState each play a transition and hand it a callback, which swaps the reels for the
 * link's cells, or the cells for the reels, while the screen is covered. The callbacks note the
 * time, and the states wait on from there before they ask for the next one. A player who comes
 * back in the middle of a link enters through ReelStripJumpToStartIndex, which sets up the cells
 * directly.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Into the link and out of it.</summary>
partial class PiggyMachine
{
    /// <summary>Seconds for which a link that the player comes back to is only looked at.</summary>
    const float ResumeDelay = 1;

    /// <summary>Seconds until the intro speaks of the grand jackpot: from its beginning, and from the press that ends its hold.</summary>
    const float GrandSoundDelay = 4.5f, GrandSoundDelayAfterHold = 0.2f;

    const float OutroBarsDelay = 0.1f;

    public PiggyLinkFeature linkFeature;
    public PiggyLinkTransition linkTransition;
    public Button holdButton;
    public float linkHitStartDelayTime = 0.75f;
    public float linkFeatureStartDuration = 2;
    public float linkFeatureEndDuration = 2;
    public float linkFeatureHitDelay = 0.5f;
    public SoundPlayer sfxLinkIntro;
    public SoundPlayer sfxLinkIntroJackpot;
    public SoundPlayer sfxLinkOutro;
    public SoundPlayer sfxLinkOutroSpring;

    /// <summary>
    /// One list for all calls: the feature is handed this very list, and the next call clears it,
    /// so its contents are good for the start at hand only.
    /// </summary>
    readonly List<string> startSymbolIdsBuffer = [];
    readonly ReelsBelowLink reelsBelow = new();
    BarSwitch? bars;
    double linkRespinStartTime;
    double linkRespinEndTime;

    public void ControlTopAndBottomUI(bool isOn, bool top, bool bottom, float delay) => (bars ??= new BarSwitch(this)).Set(isOn, top, bottom, delay);

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        if (Info.IsLinkRespin && !Info.IsLinkRespinStart)
        {
            // What belongs to the reels is kept before the link takes their place; LinkRespinEnd
            // shows it again. The strips are fed before the jump to the start index, which needs
            // them.
            reelsBelow.Keep(Info);
            linkFeature.OverrideReelGroup();
            linkFeature.ReelFeed();
            base.ReelStripJumpToStartIndex(enterData);
            linkFeature.InitializeReels();
            return;
        }
        base.ReelStripJumpToStartIndex(enterData);
        InitializeRegularReels();
    }

    protected override IEnumerator LinkRespinScatterState()
    {
        yield return WaitForSeconds(linkHitStartDelayTime, true);
        yield return base.LinkRespinScatterState();
    }

    protected override IEnumerator LinkRespinStartState()
    {
        bool isGrandOpen = slotUI.HasGrandJackpotChance, playsThrough = holdType != HoldType.On;
        DispatchWinCoins(0, 0, WinGrade.None, true);
        ForEachLinkSymbol(symbol => symbol.SetVisual(SymbolVisualType.Etc2, PiggySymbol.Resting));
        ControlTopAndBottomUI(false, true, true, 0);
        bgmBase.Stop();
        sfxLinkIntro.Play();
        // With a hold the moment of the press isn't known yet, so OnHoldButton starts this sound
        // instead.
        if (isGrandOpen && playsThrough)
            sfxLinkIntroJackpot.PlayWithDelay(GrandSoundDelay);
        yield return linkTransition.In(isGrandOpen, playsThrough, OpenHoldUI, () =>
        {
            LinkRespinStart();
            ControlTopAndBottomUI(true, true, true, 0);
        });
        // Counted from the swap, not from the end of the transition: swapped at 10 with a
        // transition until 11.5, the wait lasts until 12. A transition that takes longer leaves
        // nothing to wait for.
        yield return Wait.Until(() => Clock.Now >= linkRespinStartTime + linkFeatureStartDuration);
        yield return linkFeature.ReadyToFirstSpin();
        NextState(SlotMachineState.RESULT_END);
    }

    protected override IEnumerator LinkRespinEndState()
    {
        yield return linkFeature.ResultState();
        yield return HitPiggy(false);
        yield return WaitForSeconds(linkFeatureHitDelay);
        // The piggies change their look and the link's music stops only after the hits have been
        // played and the delay is over.
        linkFeature.TransitionOutStart();
        sfxLinkOutro.Play();
        ControlTopAndBottomUI(false, true, true, OutroBarsDelay);
        yield return linkTransition.Out(() =>
        {
            bgmBase.Play();
            LinkRespinEnd();
            ControlTopAndBottomUI(true, true, true, 0);
            DispatchChangeJackpotCoins(Info.finalJackpotCoins, Info.SpinResult.IsJackpot());
        });
        yield return Wait.Until(() => Clock.Now >= linkRespinEndTime + linkFeatureEndDuration);
        HideDimPanel();
        NextState(SlotMachineState.RESULT_END);
    }

    void OpenHoldUI() => holdButton.SceneObject.SetActive(true);

    /// <summary>
    /// Hides the button first, then lets the frozen intro go on.
    /// </summary>
    void OnHoldButton()
    {
        holdButton.SceneObject.SetActive(false);
        linkTransition.StartButtonClicked();
        sfxLinkIntroJackpot.PlayWithDelay(GrandSoundDelayAfterHold);
    }

    void InitializeRegularReels()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.Initialize();
    }

    /// <summary>Null when the link's cells have taken the reels' place already.</summary>
    List<string>? GetLinkStartSymbolIds()
    {
        // With null the feature leaves its cells as they are, instead of copying symbols from
        // reels that are out of sight.
        if (!reelGroup.SceneObject.ActiveInHierarchy)
            return null;
        startSymbolIdsBuffer.Clear();
        for (int cell = 0; cell < Columns * Rows; cell++)
            startSymbolIdsBuffer.Add(SymbolAt(cell).id);
        return startSymbolIdsBuffer;
    }

    void LinkRespinStart()
    {
        linkRespinStartTime = Clock.Now;
        SetReelMode(ReelMode.LinkRespin);
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        Info.UpdateNextReels();
        // The ids have to be there before the feature starts, since it copies them into its cells
        // and then holds the piggies among them. The next reels are set before that, too, because
        // the feature feeds its strips on the way.
        linkFeature.SetLinkStartSymbolsIds(GetLinkStartSymbolIds());
        linkFeature.LinkRespinStart();
    }

    void LinkRespinEnd()
    {
        linkRespinEndTime = Clock.Now;
        // Worked out anew, as the link may have begun within free spins or a respin.
        SetReelMode(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        linkFeature.LinkRespinEnd();
        if (Info.HasNextReels)
        {
            Info.UpdateNextReels();
            DispatchReelStripChanged();
        }
        InitializeRegularReels();
        // Comes after the reels are initialized and before the values are given out, so that the
        // values go to the symbols that will be seen.
        reelsBelow.Show(MainMachine);
        // Piggies forget their points while they are hidden, also those that wait above and below the window.
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            for (int i = 0; i < info.reel.AllSymbolsLength; i++)
                SetValueToLinkSymbolFromID(info.reel.GetSymbol(i));
        // Nothing to present without piggies: no dimming, no sound, no hits. LinkRespinEndState
        // hides the panel later in either case.
        if (!MainSymbols.Any(symbol => symbol.isLink))
            return;
        ShowDimPanel();
        sfxLinkOutroSpring.Play();
        ForEachLinkSymbol(symbol => symbol.PlayThenRest(SymbolVisualType.Hit, 0, PiggySymbol.Landed));
    }
}
