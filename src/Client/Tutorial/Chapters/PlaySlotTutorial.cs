namespace Keltro.Tutorial;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Takes a new player from the lobby into a machine, and through the first two spins.</summary>
public class PlaySlotTutorial : BaseTutorial
{
    /// <summary>Up to how many spins the chapter is still due.</summary>
    public const int VALID_SPINS = 1;

    public const int STEP_SELECTSLOT = 0, STEP_PLAYSLOT_1 = 1, STEP_PLAYSLOT_2 = 2;

    const int LobbyLog = 110, SelectedLog = 120, FirstSpinLog = 130, SecondSpinLog = 140;

    /// <summary>Seconds after which a spin must have led into a feature, which may be waiting for a touch.</summary>
    const float LongestPlainSpin = 8;

    public float selectSlotStepDelay = 2;
    public float moveSlotDuration = 1;
    public float resultStepDelay = 1;

    bool isOnWay;
    SlotMachine? machine;

    /// <summary>None while the lobby's list doesn't show it.</summary>
    public static SlotCardSkin? Card => SceneObject.FindFirst<SlotListView>()?.GetSlotCard(MyInfo.Tutorial.tutorialSlotID)?.CurrentSkin;

    /// <summary>Between two spins of a series the machine is idle as well.</summary>
    bool IsAtRest =>
        machine is { CurrentState: SlotMachineState.IDLE, Info: { IsFreespin: false, IsRespin: false, IsLinkRespin: false } }
        && !machine.IsPause() && PopupSystem.Instance.Count == 0;

    public void OnNextStep() => NextStep();

    protected override IEnumerator PlaySteps()
    {
        SendLobbyFirstGameLog();
        SendGameLogForStep(LobbyLog);
        yield return PlayStep(ShowSlotList(), SelectSlot);
        if (!isOnWay)
            yield break;
        SendGameLogForStep(SelectedLog);
        long spins = MyInfo.spins;
        if (spins == 0)
        {
            SendSlotFirstGameLog();
            yield return PlayStep(ReadySpin(STEP_PLAYSLOT_1), PlaySlot);
            SendGameFirstGameLog();
            SendGameLogForStep(FirstSpinLog);
            spins = 1;
        }
        if (spins == 1)
        {
            yield return PlayStep(ReadySpin(STEP_PLAYSLOT_2), PlaySlot);
            SendGameLogForStep(SecondSpinLog);
        }
        SendTutorialCompleteGameLog();
        yield return Result();
    }

    static void SendLobbyFirstGameLog()
    {
        KeltroGameLog.Attribution.LobbyFirst();
        KeltroGameLog.Analytics.LobbyFirst();
    }

    static void SendSlotFirstGameLog()
    {
        KeltroGameLog.Attribution.SlotFirst();
        KeltroGameLog.Analytics.SlotFirst();
    }

    static void SendGameFirstGameLog()
    {
        KeltroGameLog.Attribution.GameFirst();
        KeltroGameLog.Analytics.GameFirst();
    }

    static void SendTutorialCompleteGameLog()
    {
        KeltroGameLog.Attribution.CompleteTutorial();
        KeltroGameLog.Analytics.CompleteTutorial();
    }

    IEnumerator ShowSlotList()
    {
        SlotListView? list;
        while ((list = SceneObject.FindFirst<SlotListView>())?.IsShow() != true)
            yield return null;
        yield return Wait.Seconds(selectSlotStepDelay);
        list.GoTo(MyInfo.Tutorial.tutorialSlotID, moveSlotDuration);
        yield return Wait.Seconds(moveSlotDuration);
        if (Card is null)
            SkipStep();
        else
            Show(STEP_SELECTSLOT);
    }

    void SelectSlot()
    {
        if (Card is not { } card)
            return;
        SceneObject.FindFirst<SlotListView>()!.OnSlotCardClickHandler(MyInfo.Tutorial.tutorialSlotID, card);
        isOnWay = true;
    }

    IEnumerator ReadySpin(int showStepIndex)
    {
        while (machine is null)
        {
            yield return null;
            if (SceneSystem.IsGameSceneInActive && !LoadingScreenSystem.Instance.IsLoading)
                machine = SceneObject.FindFirst<SlotMachine>();
        }
        yield return WaitForBigwinOrJackpot();
        if (machine.Exists())
            Show(showStepIndex);
        else
            SkipStep();
    }

    void PlaySlot()
    {
        if (SceneObject.FindFirst<BottomUI>() is not { } bar)
            return;
        bar.GetSpinButton().SceneObject.GetOrAddComponent<ButtonSelector>().Select();
        bar.OnSpinButtonClick();
    }

    /// <summary>Until the machine rests, or has been left. What a spin brings up can be touched meanwhile.</summary>
    IEnumerator WaitForBigwinOrJackpot()
    {
        double began = Clock.RealNow;
        // A spin that has just been asked for hasn't begun yet.
        yield return null;
        while (machine.Exists() && !IsAtRest)
        {
            SetActiveBackground(PopupSystem.Instance.Count == 0 && Clock.RealNow - began < LongestPlainSpin);
            yield return null;
        }
        SetActiveBackground(true);
    }

    IEnumerator Result()
    {
        yield return WaitForBigwinOrJackpot();
        yield return Wait.Seconds(resultStepDelay);
    }
}
