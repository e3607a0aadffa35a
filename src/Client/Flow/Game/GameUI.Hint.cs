namespace Keltro.Game;

using System.Collections;
using Keltro.Tutorial;
using Nibo;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>Who doesn't know what to do gets a hint at the pay table, once.</summary>
partial class GameUI
{
    /// <summary>Seconds without a touch before the hint.</summary>
    const float IdleTime = 10;

    NoActionTimer? idleTimer;

    /// <summary>Only a machine that waits for the player counts, and whatever holds it ends without a word.</summary>
    protected override void Update()
    {
        if (slotMachine.Exists() && (slotMachine.CurrentState != SlotMachineState.IDLE || slotMachine.IsPause() || PopupSystem.Instance.Count > 0))
            idleTimer.OrNull()?.ResetTime();
    }

    void StartIdleTimer()
    {
        idleTimer = SceneObject.AddComponent<NoActionTimer>();
        idleTimer.onTimeout.Add(OnIdle);
        idleTimer.Play(1, IdleTime);
    }

    /// <summary>A lesson covers the hint, and waits for the player itself: he gets his time after it. News have the same corner, and go before it.</summary>
    void OnIdle()
    {
        if (TutorialSystem.Instance.IsInPlay || winBroadcast.IsBusy)
            idleTimer!.RemainingCount++;
        else
            StartRoutine(ShowHint(idleTimer!));
    }

    IEnumerator ShowHint(NoActionTimer timer)
    {
        TopUI.PaytableGuideTooltip.SetActive(false);
        TopUI.PaytableGuideTooltip.SetActive(true);
        for (float time = 0; time < TopUI.PaytableGuideTooltipDuration && !timer.HasAnyTouch() && !winBroadcast.IsBusy; time += Clock.Delta)
            yield return null;
        TopUI.PaytableGuideTooltipEndAnimation.SetTrigger();
    }
}
