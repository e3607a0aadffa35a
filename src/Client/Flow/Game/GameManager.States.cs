namespace Keltro.Game;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>What the host does as the machine goes from state to state.</summary>
partial class GameManager
{
    /// <summary>A bet can be asked for.</summary>
    bool enalbleBetRequest;

    /// <summary>The next spin hasn't been asked for.</summary>
    bool enableSpinRequset;

    /// <summary>The last spin has lifted the player's level.</summary>
    bool isLevelUp;

    /// <summary>The last answer to a spin, until its news have been shown.</summary>
    GameSpinResponse? latestSpinResp;

    Routine? leaving;

    /// <summary>Nothing is open on the machine.</summary>
    bool IsFree => slotMachine is
    {
        CurrentState: SlotMachineState.IDLE, AutoSpin: false,
        Info: { IsRespin: false, IsFreespin: false, IsLinkRespin: false },
    };

    /// <summary>An offer after a great win, or whatever the player has opened himself.</summary>
    bool IsInterrupted => slotMachine.IsPause() || PopupSystem.Instance.Count > 0;

    /// <summary>Home, settings and profile lead away from the machine, so they wait until nothing is open on it.</summary>
    public void UpdateButtons() =>
        gameUI.TopUI.InteratableHomeButton = gameUI.TopUI.InteratableSettingButton = gameUI.TopUI.InteratableProfileButton = IsFree;

    /// <summary>For ways out that stay open during a spin: it is played to its end, and what it brings is shown.</summary>
    public void LeaveWhenFree(Action leave)
    {
        slotMachine.MachineUI.OrNull()?.SetAutoSpin(false);
        leaving?.Stop();
        leaving = StartRoutine(Leave(leave));
    }

    public void OnSpinStartHandler() => slotMachine.StartSpin();

    public void OnFastSpinValueChangeHandler(bool isOn) => slotMachine.FastSpin = isOn;

    void OnStateStartHandler(string state)
    {
        enalbleBetRequest = false;
        UpdateButtons();
        switch (state)
        {
            case SlotMachineState.ENTER:
                gameUI.SetInteractable(false);
                break;
            case SlotMachineState.IDLE:
                OnIdle();
                FollowBigWin();
                StartRoutine(ReadStaleBalances());
                break;
            case SlotMachineState.SPIN_START when enableSpinRequset:
                enableSpinRequset = false;
                SpinRequest(StopSpin);
                break;
            case SlotMachineState.SPIN_STOP:
                ShowExperience();
                break;
            case SlotMachineState.SPIN_END when isLevelUp && gameUI.gameChallenge.needUpdate:
                gameUI.SetInteractable(false);
                break;
        }
    }

    void OnStateEndHandler(string state)
    {
        if (state == SlotMachineState.ENTER)
            StartRoutine(BeginPlay());
    }

    IEnumerator Leave(Action leave)
    {
        bool hasWaited = false;
        while (!IsFree || latestSpinResp is not null || !gameUI.canvasGroup.interactable || (hasWaited && IsInterrupted))
        {
            hasWaited = true;
            yield return null;
        }
        // Meanwhile the player may have taken another way.
        if (!LoadingScreenSystem.Instance.IsLoading)
            leave();
    }

    void OnIdle()
    {
        slotMachine.SetCoins(MyInfo.Coin);
        slotMachine.ReelGroup.ignoreInterval = false;
        enalbleBetRequest = enableSpinRequset = true;
        if (latestSpinResp is not { } response)
            return;
        latestSpinResp = null;
        MyInfo.Update(response.level);
        gameUI.UpdateSpinResult(isLevelUp, response);
        isLevelUp = false;
    }

    /// <summary>A new level fills the bar; what is left over shows with the level itself.</summary>
    void ShowExperience()
    {
        if (isLevelUp)
            gameUI.SetXP(1, true);
        else if (latestSpinResp?.level is { } level)
            gameUI.SetXP(level.xp_base, level.xp, level.next_xp, true);
    }
}
