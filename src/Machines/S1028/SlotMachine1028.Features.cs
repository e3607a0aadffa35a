/*
 * Plays the pot bonus and the link as coroutine states that take over after a spin's result.
 * GetStateBeforeEnd chooses the way in: queued picks lead to PotBonusState, collected coins to
 * LinkFeatureStartState. The link start swaps the main reels for the link's own, runs its respins
 * and hands over to LinkFeatureEndState, which pays, swaps back and restores the look. Both ways
 * end by asking FindStateBeforeEnd for the next state. The field currentReelGroupType tells
 * StartSpin which of the two reel groups the spin button serves.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The ways into the pot's bonus and the link, and out of them.</summary>
partial class SlotMachine1028
{
    /// <summary>
    /// These values equal the names of the coroutines below and the pass lists in Sheet1028, so all
    /// of them have to be renamed together.
    /// </summary>
    const string STATE_POT_BONUS = "PotBonusState", STATE_LINK_FEATURE_START = "LinkFeatureStartState", STATE_LINK_FEATURE_END = "LinkFeatureEndState";
    const string LANTERN_IDLE = "idle", LANTERN_TRANSITION = "transition", LANTERN_LINK = "link";
    const float LastWildPause = 0.7f, PotBarsDelay = 0.5f, LinkDimFadeTime = 0.3f;

    public PotBonus1028 potBonus;
    public DimPanel dimLink;
    public Particles[] bgLinkPtcs = [];
    public SkeletonPlayback[] lanterns = [];
    public SceneObject[] lanternsPtcs = [];
    public LinkIntroPopup1028 linkIntroPopup;
    public LinkFeature1028 linkFeature;
    public float potEndDelay = 0.5f, linkFeatureStartDelayWithoutHit = 0.3f, linkFeatureHitDuration = 2, linkFeatureInitDuration = 1, linkFeatureEndDelay = 1.5f;
    public SoundPlayer sndPotIntro, sndLinkIntro1, sndLinkIntro2, sndLinkBell;

    ReelGroupType currentReelGroupType;
    BarSwitch? bars;

    public enum ReelGroupType
    {
        Main = 0,
        Link = 1,
    }

    IEnumerator PotBonusState()
    {
        // The pot must not open while wilds are still on their way to it. The extra pause comes
        // only if there was something to wait for.
        if (wildCollector.HasMovingWilds)
        {
            yield return Wait.Until(() => !wildCollector.HasMovingWilds);
            yield return Wait.Seconds(LastWildPause);
        }
        StopRepeatWinningLines(true);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        StopBGM();
        sndPotIntro.Play();
        skipResult = false;
        // The picks were queued by ProcessingExtras when the reply came in. GetStateBeforeEnd
        // returns this state for as long as the queue holds any.
        yield return potBonus.Ready(Info.SpinResult.JackpotGrade, Info.SpinResult.WinCoinsJackpot, potBonusPickQueue, holdType == HoldType.Off);
        ControlTopAndBottomUI(false, PotBarsDelay);
        PlayBGM(bgmPot);
        yield return potBonus.Open(Info.GetSuggestJackpotCoins());
        yield return potBonus.ShowMatchingCoin();
        StopBGM();
        yield return potBonus.ShowResult();
        ControlTopAndBottomUI(true);
        yield return Wait.Seconds(potEndDelay);
        yield return this.HitFeatureWin();
        NextState(FindStateBeforeEnd());
        PlayBGM(ReelBgm);
    }

    IEnumerator LinkFeatureStartState()
    {
        // A spin without a line win gets a short pause of 0.3 seconds, so that the link doesn't
        // break in right after the reels stop.
        if (Info.SpinResult.WinCoinsHit < 1)
            yield return Wait.Seconds(linkFeatureStartDelayWithoutHit);

        // What the free spins have won so far stays on the bar.
        ShowWin(0, CurrentReelMode == ReelMode.Free ? Info.TotalWinCoins - Info.SpinResult.WinCoinsFeature : 0, 0, WinGrade.None);
        StopRepeatWinningLines(true);
        HideDimPanel();
        sndLinkIntro1.Play();
        StopBGM();
        HitAllLinkSymbols();
        SetLook(ANIM_LINK_HASH, true);
        Array.ForEach(bgLinkPtcs, swarm => swarm.Play());
        sndLinkBell.Play();
        yield return Wait.Seconds(linkFeatureHitDuration);
        ControlTopAndBottomUI(false);
        yield return linkIntroPopup.Open(EnableAutoClose, () => sndLinkIntro2.Play());

        // Takes back the dimming that HitAllLinkSymbols switched on, before the link's reels
        // appear.
        dimLink.Hide();
        linkFeature.OpenLinkUI();
        TurnOnLanterns();
        // From here on StartSpin goes to linkFeature instead of the main reels.
        SwitchReelGroup(ReelGroupType.Link);
        DispatchUseSpinUI(true);
        DispatchEnableSpinButton(false);
        ControlTopAndBottomUI(true);
        reelGroup.GetReel(0)!.symbolPool.RestAllBut(id => !linkFeature.normalSymbols.Contains(id), SymbolVisualType.Etc5, 0);
        // The main reels are hidden by now but still hold the spin's symbols, whose ids give the
        // link its starting cells.
        linkFeature.InitState([.. reelGroup.ListShown().Select(symbol => symbol.id)]);
        linkFeature.InitStartingValue();
        yield return Wait.Seconds(linkFeatureInitDuration);
        yield return linkFeature.WaitRecoveryRespinCount();
        PlayBGM(bgmLink);
        yield return linkFeature.GameState();
        yield return linkFeature.ResultState();
        StopBGM();
        NextState(STATE_LINK_FEATURE_END);
    }

    /// <summary>
    /// The link group stays active until the win has been paid, and in this state StartSpin then
    /// means SkipResult. After the switch to Main the button belongs to the base machine again.
    /// </summary>
    IEnumerator LinkFeatureEndState()
    {
        skipResult = false;
        // A big win doesn't get the delayed skip.
        if (!IsBigWin(Info.SpinResult.WinCoinsFeature))
            StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
        yield return this.HitFeatureWin();
        DispatchUseSpinUI(false);
        yield return linkFeature.ExitState();
        SetLook(ANIM_LINK_HASH, false);
        Array.ForEach(bgLinkPtcs, swarm => swarm.Stop());
        TurnOffLanterns();
        SwitchReelGroup(ReelGroupType.Main);
        // Dims and lights the main reels once more, so that the player returns to the picture the
        // link started from. The dimming fades out after linkFeatureEndDelay.
        HitAllLinkSymbols();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        PlayBGM(ReelBgm);
        yield return Wait.Seconds(linkFeatureEndDelay);
        dimLink.Hide(LinkDimFadeTime);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        // GetStateBeforeEnd chooses the link start while Coins counts any coin, so the count has
        // to be zero by now for the game to move on.
        NextState(FindStateBeforeEnd());
    }

    void ControlTopAndBottomUI(bool isOn, float delay = 0) => (bars ??= new BarSwitch(this)).Set(isOn, true, true, delay, true);

    /// <summary>
    /// Flag and visibility change together here; setting one alone would send spins to a hidden
    /// group.
    /// </summary>
    void SwitchReelGroup(ReelGroupType type)
    {
        currentReelGroupType = type;
        reelGroup.SceneObject.SetActive(type == ReelGroupType.Main);
        linkFeature.SceneObject.SetActive(type == ReelGroupType.Link);
    }

    void HitAllLinkSymbols()
    {
        dimLink.Show();
        foreach (Symbol symbol in reelGroup.ListShown())
            symbol.SetVisual(symbol.id == LinkFeature1028.BN1 ? SymbolVisualType.Etc7 : SymbolVisualType.Disable, 0);
    }

    void TurnOnLanterns()
    {
        foreach (SkeletonPlayback lantern in lanterns)
        {
            // The transition plays once, and the looping link animation is queued behind it on the
            // same track.
            lantern.SetAnimation(0, LANTERN_TRANSITION, false);
            lantern.AddAnimation(0, LANTERN_LINK, true);
        }
        Array.ForEach(lanternsPtcs, sparks => sparks.SetActive(true));
    }

    void TurnOffLanterns()
    {
        Array.ForEach(lanterns, lantern => lantern.SetAnimation(0, LANTERN_IDLE, true));
        Array.ForEach(lanternsPtcs, sparks => sparks.SetActive(false));
    }
}
