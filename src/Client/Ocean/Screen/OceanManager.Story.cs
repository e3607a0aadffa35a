/*
 * Turns waiting fish collections into story points and plays out what they bring. SeaStoryReward
 * runs Claim for one collection after another; Claim takes the collection, asks the server, shows
 * the fish, then either fills the bar or plays the reached step, and last books the reply in the
 * story. A StoryRun gathers what the claims mean for EndStoryRun, which opens the detail, an offer
 * or the guide's hint. Since the routines are nested, a sea change is passed outwards through
 * CurrentState: after a step that may call ChangeSea, the callers check for State.ChangeSea and
 * break off.
 */
namespace Keltro.Lobby;

using System.Collections;
using System.Numerics;
using Keltro.Lobby.NPC;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

partial class OceanManager
{
    /// <summary>
    /// Steps are counted from 1 through all chapters, so this is also the number of the last one.
    /// </summary>
    const int LastStep = MySeaStory.CHAPTER_COUNT * MySeaStory.STEP_COUNT;
    const int StepCoins = 20;
    const float PageTurnTime = 0.6f;

    public float seaStoryCollectionAfterDelay = 1;
    public float seaStoryProgressDuration = 1;
    public float seaStoryProgressAfterDelay = 0.5f;
    public Ease seaStoryProgressEase = Ease.Linear;
    public float seaStoryBonusEffectAfterDelay = 0.5f;
    public float seaStoryDetailDelay = 0.2f;
    public float waitForStoryMap = 0.35f;

    /// <summary>Fish that lead the player to the next sea aren't shown there once more.</summary>
    static SeaStoryCollectionMode prevCollectionMode, currCollectionMode;

    /// <summary>
    /// Vector2.Zero stands for no target; ShowCollection tells the popup so with a separate flag.
    /// </summary>
    Vector2 collectionTarget;

    /// <summary>
    /// The modes are static and so outlive the manager of one scene, which lets the next sea see
    /// how the last collection ended. A new world has to clear them.
    /// </summary>
    static OceanManager() => World.Beginning += () => prevCollectionMode = currCollectionMode = SeaStoryCollectionMode.None;

    /// <summary>Where collected fish go.</summary>
    public enum SeaStoryCollectionMode
    {
        None = 0,
        CurrentSea = 1,
        NextSea = 2,
        Lock = 3,
    }

    /// <summary>
    /// Stays true when a run breaks off for an error or a sea change; just a run that reaches its
    /// end resets it.
    /// </summary>
    public bool IsSeaStoryRewardRunning { get; private set; }

    /// <summary>The server has paid coins for a step of the story that haven't reached the purse yet.</summary>
    public bool HasUnbookedReward { get; private set; }

    static MySeaStory Story => Ocean.CurrentSeaStory;

    SeaStoryProgressBar Bar => oceanLobby.SeaStoryHUD.GetProgressBar();

    /// <summary>Turns the fish that were bought or won into story points, and shows what each step of the story brings.</summary>
    public IEnumerator SeaStoryReward()
    {
        if (Story.guidePoint > 0)
        {
            Bar.SetGuideValue(Story.guidePoint, false, false, false);
            Story.guidePoint = 0;
        }
        if (!Story.HasCollection)
            yield break;
        Interactable = false;
        IsSeaStoryRewardRunning = true;
        // The stock is counted before the first claim, so that ChooseHint can tell at the end
        // whether it has grown.
        StoryRun run = new(Ocean.Inventory.ManageableItemCount);
        while (Story.HasCollection)
        {
            yield return Claim(run);
            HasUnbookedReward = false;
            // The scene is about to go, and stays deaf until then.
            if (run.HasFailed || CurrentState == State.ChangeSea)
                yield break;
        }
        yield return EndStoryRun(run);
        Interactable = true;
        IsSeaStoryRewardRunning = false;
    }

    /// <summary>
    /// Claimed points send the fish to the progress bar. Without points they belong to the latest
    /// sea: if that is level-locked they go to the ocean button, otherwise they get no target and
    /// the mode becomes NextSea. No latest sea counts as not locked.
    /// </summary>
    public void UpdateCollectionMode(bool isPointClaimed)
    {
        bool isLocked = Ocean.GetLatestSea()?.IsInLevelLock == true;
        collectionTarget = isPointClaimed ? oceanLobby.SeaStoryHUD.ProgressBarPosition : isLocked ? oceanLobby.GetOceanButtonPosition() : Vector2.Zero;
        SetCollectionMode(isPointClaimed ? SeaStoryCollectionMode.CurrentSea : isLocked ? SeaStoryCollectionMode.Lock : SeaStoryCollectionMode.NextSea);
    }

    /// <summary>
    /// Moves the current mode back by one. After a collection in NextSea mode, the first one in the
    /// new sea finds NextSea as the previous mode, and the one after that no longer does.
    /// </summary>
    public void SetCollectionMode(SeaStoryCollectionMode mode)
    {
        prevCollectionMode = currCollectionMode;
        currCollectionMode = mode;
    }

    public IEnumerator UnlockCoinBubble(long reward, long vipBonus, VipBenefitTableItemInfo tableItemInfo)
    {
        yield return Popups.CoinBubble(reward, vipBonus, tableItemInfo, CoinBubblePopupState.Start).Async().WaitForClose();
    }

    IEnumerator Claim(StoryRun run)
    {
        // Read before the first wait, so that a change during the request can't alter how the fish
        // are shown.
        bool wasBought = Ocean.Inventory.HasRecentlyBought;
        if (npcManager.IsRun)
            npcManager.Stop();
        // The copy is what gets shown later, so it must be taken before the story's own collection
        // is consumed. Consuming before the request leaves fish that are collected during the wait
        // to another pass of the loop in SeaStoryReward.
        MySeaStory.CollectionInfo collection = Story.CloneCollection()!;
        Story.ConsumeCollection();
        bool isTutorial = TutorialSystem.Instance is { IsInPlay: true, CurrPlayingChapter: TutorialChapter.UnlockSea };
        IRequest<SeaStoryCalimResponse> request = NetworkSystem.HTTPRequester.SeaStoryClaim(Ocean.CurrentSeaID, isTutorial);
        yield return request.WaitForResponse();
        // A reply without data counts as a failure too. The mark in the run makes SeaStoryReward
        // stop after the popup.
        if (!request.isSuccess || request.data!.data is not { } claim)
        {
            run.HasFailed = true;
            yield return Popups.Error(request.ErrorText(), ErrorPopup.ActionType.Intro).WaitForClose();
            yield break;
        }
        HasUnbookedReward = claim.reward > 0;
        // Must come before the display, because ShowCollection depends on IsPointClaimed and
        // ShowStep on IsStoryOver.
        run.Note(claim, collection.items.Count > 0);
        if (collection.items.Count > 0)
        {
            yield return wasBought ? WelcomePurchase(run) : ShowCollection(collection, run.IsPointClaimed);
            if (CurrentState == State.ChangeSea)
                yield break;
            yield return Wait.Seconds(seaStoryCollectionAfterDelay);
        }
        if (!run.IsPointClaimed)
            yield break;
        // A reward means that a step was reached; points without one just move the bar.
        yield return claim.reward > 0 ? ShowStep(run, claim) : FillBar(claim.point);
        Bar.SetEffectActive(false);
        // Also reached when ShowStep broke off for a sea change, so the claim is booked in the
        // story either way.
        Story.Update(claim);
    }

    /// <summary>
    /// Begin and End enclose the reload, so that the difference covers what it changes. The mark is
    /// combined with |= because a later claim in the same run mustn't erase it.
    /// </summary>
    IEnumerator WelcomePurchase(StoryRun run)
    {
        SeaRequests.BeginChanges(this);
        yield return SeaRequests.ReloadFish();
        Ocean.SeaItemDiff.End(this);
        run.BoughtSwimmer |= Ocean.SeaItemDiff.Contains(SeaItemType.s);
    }

    /// <summary>
    /// An error of the popup also counts as arrival; otherwise the wait in the Lock case would
    /// never end. ChangeSea merely sets the state here, and Claim checks it on return. In
    /// CurrentSea mode nothing follows the popup.
    /// </summary>
    IEnumerator ShowCollection(MySeaStory.CollectionInfo collection, bool isPointClaimed)
    {
        UpdateCollectionMode(isPointClaimed);
        bool hasArrived = false;
        PopupObject<SeaStoryCollectionPopup> popup = Popups.SeaStoryCollection(
            collection.point, collection.items, prevCollectionMode == SeaStoryCollectionMode.NextSea, collectionTarget != Vector2.Zero, collectionTarget, () => hasArrived = true);
        yield return popup.OnError(() => hasArrived = true).Cache().Async().WaitForClose();
        if (currCollectionMode == SeaStoryCollectionMode.NextSea)
        {
            ChangeSea(Ocean.LatestSeaID);
        }
        else if (currCollectionMode == SeaStoryCollectionMode.Lock)
        {
            yield return Wait.Until(() => hasArrived);
            yield return Wait.Seconds(waitForStoryMap);
            yield return oceanLobby.OpenStoryMap(ChapterOf(Ocean.CurrentSeaID), ChapterOf(Ocean.PresecuredSeaID), ChangeSea, null).WaitForClose();
        }
    }

    /// <summary>
    /// Waits as long as the animation is given, and leaves the effect on for Claim to switch off.
    /// </summary>
    IEnumerator FillBar(long point)
    {
        Bar.SetEffectActive(true);
        Bar.SetMainValue(point, seaStoryProgressDuration, Ease.Linear, true, true, true);
        yield return Wait.Seconds(seaStoryProgressDuration);
    }

    /// <summary>
    /// The bar halts at the reached step's own point, so that the bonus plays there, and afterwards
    /// goes on to the claimed total.
    /// </summary>
    IEnumerator ShowStep(StoryRun run, SeaStoryClaimData claim)
    {
        // The claim names the next step, so 4 means that 3 was reached. A claim that fills the
        // story counts as LastStep whatever it names, and the lower bound of 1 keeps the indices
        // below from going negative. If a chapter had 4 steps, 4 would give chapter 0, step 3 and
        // end the chapter, while 5 would give chapter 1, step 0.
        int reached = ReachedStep(claim);
        int chapter = (reached - 1) / MySeaStory.STEP_COUNT, step = (reached - 1) % MySeaStory.STEP_COUNT;
        long stepPoint = Story.GetPoint(chapter, step);
        bool endsChapter = reached % MySeaStory.STEP_COUNT == 0;
        Bar.SetEffectActive(true);
        Bar.SetMainValue(
            stepPoint, seaStoryProgressDuration, seaStoryProgressEase, enableListMovement: false, enablePagingAnimation: true, updateText: true);
        yield return Wait.Seconds(seaStoryProgressDuration + seaStoryProgressAfterDelay);
        Bar.SetEffectActive(false);

        VipBenefitTableItemInfo vip = new(claim.vip_rate, MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.Sea).displayType);
        yield return endsChapter ? ShowChapterEnd(reached, claim, vip) : ShowBonus(claim, vip);
        if (CurrentState == State.ChangeSea)
            yield break;

        Bar.SetBonusState(chapter, step, SeaStoryBonusState.Complete);
        // With a step at 100, a claim of 130 fills the rest up to 130. A claim of exactly 100
        // needs no filling, but at a chapter's end the value is set again with all flags on and
        // the page gets time to turn.
        if (claim.point > stepPoint && !run.IsStoryOver)
        {
            yield return FillBar(claim.point);
        }
        else if (claim.point == stepPoint && endsChapter)
        {
            Bar.SetEffectActive(true);
            Bar.SetMainValue(claim.point, true, true, true);
            yield return Wait.Seconds(PageTurnTime);
        }
    }

    static bool EndsStory(SeaStoryClaimData claim) => claim.point >= Story.GetTotalPoint();

    /// <summary>The server names the step that comes next.</summary>
    static int ReachedStep(SeaStoryClaimData claim) => EndsStory(claim) ? LastStep : Math.Clamp(claim.step - 1, 1, LastStep);

    /// <summary>
    /// The music is turned down while the effect plays. The coins in flight stand for reward and
    /// VIP bonus together, so 100 and 20 fly as 120.
    /// </summary>
    IEnumerator ShowBonus(SeaStoryClaimData claim, VipBenefitTableItemInfo vip)
    {
        SoundSystem.Instance.BgmVolume = BaseLobbyScene.BGM_VOLUME_DOWN;
        yield return oceanLobby.SeaStoryBonusEffect.Play(
            claim.reward, claim.vip_bonus, vip, place => CoinFlight.Start(topUI!, place, claim.reward + claim.vip_bonus, StepCoins));
        SoundSystem.Instance.BgmVolume = BaseLobbyScene.BGM_VOLUME_NORMAL;
        yield return Wait.Seconds(seaStoryBonusEffectAfterDelay);
    }

    /// <summary>
    /// Called with a multiple of STEP_COUNT, so the division gives the chapter's number counted
    /// from 1. The menus stay hidden if the story's end led to another sea.
    /// </summary>
    IEnumerator ShowChapterEnd(int reached, SeaStoryClaimData claim, VipBenefitTableItemInfo vip)
    {
        HideMenus();
        Ocean.GetCurrentSea()?.UpdateStep(reached);
        yield return Popups.SeaMissionClear(reached / MySeaStory.STEP_COUNT).Async().WaitForClose();
        yield return reached < LastStep ? UnlockCoinBubble(claim.reward, claim.vip_bonus, vip) : ShowStoryEnd(claim, vip);
        if (CurrentState != State.ChangeSea)
            ShowMenus();
    }

    IEnumerator ShowStoryEnd(SeaStoryClaimData claim, VipBenefitTableItemInfo vip)
    {
        yield return UnlockHiddenStory();
        yield return Popups.Accomplished(claim.reward, claim.vip_bonus, vip).Async().WaitForClose();
        // Cleared before the next sea is shown, as the popup with the reward has closed and what
        // follows may leave this sea.
        HasUnbookedReward = false;
        // The first lesson leads back to the machines; the next visit goes on from here.
        if (CurrentState == State.Execute)
            yield return ShowNextSea(claim.new_sea);
        if (CurrentState == State.ChangeSea)
            yield break;
        oceanLobby.BannerUiComponent.SetSeaMissionBanner(Ocean.CurrentSeaID, null);
        yield return Wait.While(() => oceanLobby.BannerUiComponent.IsLoadingBanner);
        oceanLobby.SeaStoryHUD.UpdateTitle(true);
    }

    /// <summary>
    /// The coming sea is preferred when its ID fits. A locked or unknown sea skips NewSea and goes
    /// straight to the map.
    /// </summary>
    IEnumerator ShowNextSea(int seaID)
    {
        MySea? next = Ocean.LatestComingSea?.ID == seaID ? Ocean.LatestComingSea : Ocean.GetSea(seaID);
        if (next is { IsInLevelLock: false })
            yield return NewSea(seaID);
        yield return OpenStoryMap(seaID);
    }

    IEnumerator EndStoryRun(StoryRun run)
    {
        if (run.ShowsDetail)
        {
            // The player has to be able to use the detail, so input is let through for it and
            // blocked again until SeaStoryReward ends.
            yield return Wait.Seconds(seaStoryDetailDelay);
            Interactable = true;
            yield return ShowStoryDetail();
            Interactable = false;
        }
        if (run.BoughtSwimmer && !run.IsStoryOver && !TutorialSystem.Instance.IsInPlay)
            yield return OfferSystem.Instance.OpenUniqueSwimmer(null);
        if (run.ShowsGuide && !TutorialSystem.Instance.IsInPlay)
        {
            npcManager.Show();
            npcManager.Run(ChooseHint(run), false, StartSmalltalk);
        }
        oceanLobby.SeaStoryHUD.Refresh();
    }

    /// <summary>
    /// The first match wins: no points, then a grown stock (3 before, 5 now), then new entries in
    /// the book, and buying fish as the fallback.
    /// </summary>
    static LobbyNpcRunType ChooseHint(StoryRun run) =>
        !run.IsPointClaimed ? LobbyNpcRunType.Info_OceanStory
        : Ocean.Inventory.ManageableItemCount > run.StockBefore ? LobbyNpcRunType.Info_Inventory
        : MyInfo.Alarms.BookNewFishes.Count + MyInfo.Alarms.BookNewSwimmers.Count > 0 ? LobbyNpcRunType.Info_NewFish
        : LobbyNpcRunType.Info_BuyFish;

    /// <summary>What a row of claims leaves to do at its end.</summary>
    sealed record StoryRun(long StockBefore)
    {
        public bool ShowsDetail { get; private set; }

        public bool ShowsGuide { get; private set; }

        public bool IsStoryOver { get; private set; }

        /// <summary>By the latest claim.</summary>
        public bool IsPointClaimed { get; private set; }

        public bool BoughtSwimmer { get; set; }

        public bool HasFailed { get; set; }

        /// <summary>
        /// A claim without points or reward leaves the outcome of earlier ones and can merely add
        /// the guide. A paid step overrides both marks: they are set while the story goes on, and
        /// cleared when it ends, even if fish came with it.
        /// </summary>
        public void Note(SeaStoryClaimData claim, bool hasFish)
        {
            IsPointClaimed = claim.point > 0;
            ShowsGuide |= hasFish;
            if (!IsPointClaimed || claim.reward <= 0)
                return;
            IsStoryOver = EndsStory(claim);
            ShowsDetail = ShowsGuide = !IsStoryOver;
        }
    }
}
