/*
 * Drives the aquarium as a state machine: FSM starts in Enter and keeps running the routine named
 * after CurrentState. EnterState prepares the view and fetches the story, ExecuteState handles
 * first visits and new seas and then repeats CheckPass, and ChangeSeaState asks the server for the
 * move and loads the next scene. A routine moves on by setting the state, and FSM reads it only
 * after that routine has returned.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Ocean;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

partial class OceanManager
{
    public float oceanEnterUIDuration = 0.4f;
    public float oceanEnterDelay = 1.5f;
    public float oceanEnterDuration = 3;

    /// <summary>
    /// Started by name, as StopFSM stops it by the same name.
    /// </summary>
    public void StartFSM() => StartRoutine(nameof(FSM));

    public void StopFSM() => StopRoutine(nameof(FSM));

    public IEnumerator PlayTutorial(TutorialChapter chapter, State targetState)
    {
        TutorialSystem tutorials = TutorialSystem.Instance;
        yield return Wait.While(() => tutorials.IsInPlay);
        tutorials.Play(chapter, null);
        // Waits a frame before the first look, so that the tutorial has time to start. The wait
        // also ends when the state changes, even with the tutorial still in play.
        do
            yield return null;
        while (CurrentState == targetState && tutorials.IsInPlay);
    }

    public IEnumerator NewSea(int nextSeaID)
    {
        Ocean.WriteLatestUnlockedSeaID(nextSeaID);
        yield return Popups.NewSea(nextSeaID, null).Async().WaitForClose();
    }

    public IEnumerator OpenStoryMap(int nextSeaID)
    {
        // The map closes when a sea is chosen, also one that a tutorial chooses for the player.
        bool isChosen = false;
        // Both chapters are page indexes counted from 0, so sea 1 lies on page 0. The closing runs
        // as a routine of its own so that the next line can wait for either event: a chosen sea,
        // or a map closed without a choice.
        Routine closing = StartRoutine(oceanLobby.OpenStoryMap(ChapterOf(Ocean.CurrentSeaID), ChapterOf(nextSeaID), Choose, null).WaitForClose());
        yield return Wait.Until(() => isChosen || closing.IsDone);

        void Choose(int seaID)
        {
            ChangeSea(seaID);
            isChosen = true;
        }
    }

    /// <summary>The page of the map that shows a sea; without a sea, that of the current one.</summary>
    static int ChapterOf(int seaID) => ((seaID < 1 ? Ocean.CurrentSeaID : seaID) - 1) / StoryMapPopup.COUNT_PER_CHAPTER;

    IEnumerator FSM()
    {
        SetState(State.Enter);
        // The name is put together from the state, so Execute runs ExecuteState; a new state needs
        // a routine named to match. A routine that returns without changing the state is started
        // again.
        while (true)
            yield return StartRoutine($"{CurrentState}State");
    }

    IEnumerator EnterState()
    {
        MyInfo.Position = MyInfo.POSITION_LOBBY_OCEAN;
        oceanView.UpdateFishes();
        oceanView.FlockRoot.LoadFlockLocations();
        // Starts close up at once; ZoomDefault below then draws back over oceanEnterDuration.
        oceanView.ZoomIn(0);
        if (MyInfo.Tutorial.IsReady(TutorialChapter.UnlockSea))
        {
            oceanView.PlayBGM();
            yield return PlayTutorial(TutorialChapter.UnlockSea, State.Enter);
            // Returns without setting a state, so FSM runs EnterState once more unless the
            // tutorial has changed the state.
            yield break;
        }
        Interactable = false;
        oceanView.SetSeaMode(SeaMode.Full);
        oceanView.PlayBGM();
        // Sent before the zoom so that the reply can arrive during it; the indicator appears only
        // if it is still missing afterwards. If the request fails, the sea is entered all the
        // same.
        IRequest<SeaStoryResponse> story = NetworkSystem.HTTPRequester.SeaStory(Ocean.CurrentSeaID);
        oceanView.ZoomDefault(oceanEnterDuration);
        yield return Wait.Seconds(oceanEnterDelay);
        if (MyInfo.OceanBonus.Clean >= 1)
            yield return CleanBonus();
        npcManager.Show();
        StartSmalltalk();
        if (!story.isDone)
            yield return story.WaitBehindIndicator();
        if (story.isSuccess)
            NetworkSystem.HTTPHandler.Do(story.data!);
        // On a first visit the menus stay hidden, since FirstVisitToSea shows them when its intro
        // is over.
        if (!IsFirstVisitToSea())
        {
            oceanLobby.Show(true);
            topUI?.Show(true);
            yield return Wait.Seconds(oceanEnterUIDuration);
        }
        SetState(State.Execute);
    }

    IEnumerator ExecuteState()
    {
        Interactable = true;
        SetCheckOnceState(CheckOnceState.RewardCoin, true);
        SetCheckOnceState(CheckOnceState.ShowFeedNoti, true);
        // Must be read before the visit is saved, which would otherwise make this one look like a
        // return.
        bool isFirstVisit = IsFirstVisitToSea();
        // At every visit: if the server never heard of the first, the finished sea before this one would send the player here for ever.
        SaveFirstVisitToSea();
        if (isFirstVisit)
            yield return FirstVisitToSea();
        // From sea 3 this offers sea 4; IsValidSea stops it after the last one.
        int next = Ocean.CurrentSeaID + 1;
        if (MyInfo.Tutorial.IsReady(TutorialChapter.NewSea) && SeaSystem.Instance.IsValidSea(next))
        {
            yield return NewSea(next);
            yield return OpenStoryMap(next);
        }
        while (CurrentState == State.Execute)
        {
            if (PopupSystem.Instance.Count == 0 && !LoadingScreenSystem.Instance.IsLoading)
                yield return CheckPass();
            // Gives up the frame even when no check ran; without it the loop would never return
            // control while a popup is open.
            yield return null;
        }
    }

    IEnumerator ChangeSeaState()
    {
        Interactable = false;
        npcManager.Reset();
        oceanLobby.Hide(false);
        topUI?.Hide(false);
        IRequest<ClientResponse> move = NetworkSystem.HTTPRequester.SeaMove(changeSeaID);
        yield return move.WaitForResponse();
        // CurrentState is still the change of sea, so a running FSM would start this routine over
        // again. This routine was started separately and goes on to its end.
        StopFSM();
        if (!move.isSuccess)
        {
            SceneSystem.LoadLobby();
            yield break;
        }
        // The local sea ID changes only once the server has accepted the move; after a refusal the
        // player goes to the lobby with the old one.
        Ocean.UpdateSeaID(changeSeaID);
        SceneSystem.LoadOcean(changeSeaID);
    }

    /// <summary>
    /// Also played by CheckPass when an intro replay is asked for, so it hides menus that may
    /// already be showing.
    /// </summary>
    IEnumerator FirstVisitToSea()
    {
        Interactable = false;
        HideMenus();
        bool isOver = false;
        TutorialSystem.Instance.Play(TutorialChapter.FirstVisitToSea, () => isOver = true);
        yield return Wait.Until(() => isOver);
        // The sea lies in twilight until its intro has run, with or without a chapter that tells of it.
        if (oceanView.Sea is { AwaitsIntro: true } sea)
            yield return sea.ShowIntroRoutine();
        yield return Wait.Seconds(0.5f);
        ShowMenus();
        Interactable = true;
        yield return ShowStoryDetail();
        yield return OfferSystem.Instance.OpenNewOcean(null);
        // At most one of the two popups opens per visit, the rating first.
        if (RateusPopup.CanOpen)
            yield return Popups.Rateus().Async().WaitForClose();
        else if (IosNotiConsentPopup.CanOpen)
            yield return Popups.IosNotiConsent().WaitForClose();
    }

    IWaitable ShowStoryDetail()
    {
        bool isHidden = false;
        oceanLobby.SeaStoryHUD.ShowDetailView(() => isHidden = true);
        // Also ends when the HUD is not busy, so a detail view that never opened cannot hold up
        // the visit.
        return Wait.Until(() => isHidden || !oceanLobby.SeaStoryHUD.IsBusy);
    }
}
