/*
 * Drives a visit to the lobby as a loop of routines. StartFSM begins with EnterState, which
 * prepares the screen and hands over to ExecuteState; that one plays tutorials and runs the checks
 * until PlayGame changes currentState. PlayGameState then ends the loop and loads the chosen slot.
 * The loop reads currentState only after the running routine has ended, so a routine has to watch
 * it itself to leave early.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The states of the lobby. Each is a routine called like it, which ends once it has set the next one.</summary>
partial class LobbyManager
{
    /// <summary>
    /// State.Enter gives "EnterState". Routines are found by this name, so renaming only the state
    /// or only its routine breaks the match without a compile error.
    /// </summary>
    const string STATE_METHOD_FORMAT = "{0}{1}";

    public void StartFSM() => StartRoutine(nameof(FSM));

    public void StopFSM() => StopRoutine(nameof(FSM));

    public void SetState(State state) => currentState = state;

    /// <summary>Plays a chapter, and waits for its end as long as the lobby stays in that state.</summary>
    public IEnumerator PlayTutorial(TutorialChapter chapter, State targetState)
    {
        TutorialSystem tutorials = TutorialSystem.Instance;
        while (tutorials.IsInPlay)
            yield return null;
        tutorials.Play(chapter, null);
        // A slot chosen meanwhile ends this wait, but doesn't stop the chapter.
        while (currentState == targetState && tutorials.IsInPlay)
            yield return null;
    }

    /// <summary>A state that couldn't do anything begins anew, but not within the same frame.</summary>
    IEnumerator FSM()
    {
        SetState(State.Enter);
        while (true)
        {
            State state = currentState;
            yield return StartRoutine(string.Format(STATE_METHOD_FORMAT, state, nameof(State)));
            // After EnterState has set Execute, the next routine starts at once; an unchanged
            // state waits a frame, or a routine that ends immediately would spin here forever.
            if (currentState == state)
                yield return null;
        }
    }

    IEnumerator EnterState()
    {
        Interactable = false;
        MyInfo.Position = MyInfo.POSITION_LOBBY_SLOT;
        activeSlotCardIds.Clear();
        AdsSystem.Instance.Load();
        // The set of cards in sight is emptied before listening starts, so cards left from before
        // aren't counted.
        WatchSlotCards(true);
        gameLobby.ShowSlotListView(false);
        if (MyInfo.DailyMission.DisplayInfo is { CurrChange: > 0 } mission)
            mission.LoadPrevCache();
        gameLobby.ShowBottomUI(false);
        TopUI!.SlotLobbyStyle();
        TopUI.Show(false);

        // The greeting and the coins to begin with are for who has none yet, so a newcomer's gift waits.
        if (DeepLinkReward.Fanpage.HasReward && !MyInfo.Tutorial.IsReady(TutorialChapter.Welcome))
            yield return DeepLinkReward.Fanpage.WaitForClaim();
        if (MyInfo.CasinoBonus.HasWelcomeBackPush)
            yield return Popups.WelcomeBack(MyInfo.CasinoBonus.ConsumeWelcomeBackPushes()).Async().WaitForClose();

        PlayBgm();
        if (!playWelcomeOnce)
        {
            playWelcomeOnce = true;
            welcomeSfx.Play();
        }
        // PlayGame ignores choices until Execute is set, which waits here until the list takes
        // touches.
        while (!gameLobby.SlotListView.GetInteraction())
            yield return null;
        SetState(State.Execute);
    }

    IEnumerator ExecuteState()
    {
        Interactable = true;
        // Arms each once-only check anew; ConsumeCheckOnceState disarms it when it is first asked
        // for.
        foreach (CheckOnceState check in Enum.GetValues<CheckOnceState>())
            SetCheckOnceState(check, true);
        while (currentState == State.Execute)
        {
            if (MyInfo.Tutorial.IsReady(TutorialChapter.Welcome))
                yield return PlayTutorial(TutorialChapter.Welcome, State.Execute);
            if (MyInfo.Tutorial.IsReady(TutorialChapter.PlaySlot))
                yield return PlayTutorial(TutorialChapter.PlaySlot, State.Execute);
            if (PopupSystem.Instance.Count == 0)
                yield return RunChecks();
            yield return null;
        }
        WatchSlotCards(false);
    }

    IEnumerator PlayGameState()
    {
        SlotListView slots = gameLobby.SlotListView;
        // Leaves the state as it is, so the loop tries again in the next frame.
        if (slots.GetComponentInParent<Canvas>() is null)
            yield break;
        LogNewSlotEnter();
        lobbyBgm.Stop();
        playGameSfx.Play();
        playGameEffect.SetActive(true);
        Interactable = false;
        // No other state is set from here on, so a running loop would enter this one again and log
        // the slot twice.
        StopFSM();
        // Without a card or its skin there is no poster to hand over, so an error is shown and no
        // game loads.
        if (slots.DuplicateSlotCard(selectedSlotID) is not { CurrentSkin: { } poster })
        {
            yield return Popups.Error($"Invalid slot.({selectedSlotID})", ErrorPopup.ActionType.Intro).WaitForClose();
            yield break;
        }
        poster.Interactable = false;
        SceneSystem.LoadGame(selectedSlotID, poster);
    }
}
