namespace SlotGame.UI;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The spin button: a short press spins, a long one opens the menu with the counts of an auto spin.</summary>
partial class BottomUI
{
    const string LightTrigger = "start";

    double spinButtonDownTime;
    bool isSpinButtonDown;
    bool isSettingOpen;

    /// <summary>The first spin of an auto spin that was just chosen.</summary>
    Routine? firstAutoSpin;

    /// <summary>Auto spins left; below 0 they are endless.</summary>
    public int AutoSpinCount { get; set; }

    public bool IsAutoSpin => AutoSpinCount != 0;

    /// <summary>Starts an endless auto spin, or ends any.</summary>
    public void SetAutoSpin(bool isAutoSpin) => SetAutoSpin(isAutoSpin ? -1 : 0, 0);

    /// <param name="delay">Seconds until the first spin.</param>
    public void SetAutoSpin(int count, float delay)
    {
        OnAutoSpinValueChange.Invoke(IsAutoSpin);
        firstAutoSpin?.Stop();
        AutoSpinCount = count;
        slotMachine.AutoSpin = IsAutoSpin;
        UpdateButtons();
        if (!IsAutoSpin)
            return;
        if (delay > 0)
            firstAutoSpin = StartRoutine(StartSpinLater(delay));
        else
            OnSpinStart.Invoke();
    }

    /// <summary>A count was chosen in the menu.</summary>
    public void OnAutoCountButtonClick(int count)
    {
        CloseSetting();
        SetAutoSpin(count, settingAutoSpinDelay);
    }

    public void OnAutoSpinButtonClick() => SetAutoSpin(0, 0);

    public void OnSpinButtonClick() => OnSpinStart.Invoke();

    public void OnSpinButtonDown()
    {
        if (isSettingOpen)
        {
            CloseSetting();
            return;
        }
        if (!IsShown(spinButton) || !spinButton.IsInteractable)
            return;
        isSpinButtonDown = true;
        spinButtonDownTime = Clock.RealNow;
        spinButtonLightAnim.OrNull()?.SceneObject.SetActive(false);
    }

    public void OnSpinButtonUp()
    {
        bool wasDown = isSpinButtonDown;
        OnSpinButtonExit();
        if (wasDown)
            OnSpinStart.Invoke();
    }

    public void OnSpinButtonExit()
    {
        isSpinButtonDown = false;
        spinButtonDownTime = Clock.RealNow;
    }

    public void OpenSetting()
    {
        if (isSettingOpen)
            return;
        isSettingOpen = true;
        settingBlock.SetActive(true);
        CancelCalls(nameof(HideSetting));
        settingRoot.SetActive(true);
        settingAnimator.SetTrigger(settingOpenTrigger);
    }

    public void CloseSetting()
    {
        if (!isSettingOpen)
            return;
        isSettingOpen = false;
        settingBlock.SetActive(false);
        CancelCalls(nameof(HideSetting));
        settingAnimator.SetTrigger(settingCloseTrigger);
        CallLater(nameof(HideSetting), settingDisableDuration);
    }

    protected override void Update()
    {
        // A button that vanishes under the finger doesn't hear it rise.
        if (isSpinButtonDown && !IsShown(spinButton))
            OnSpinButtonExit();
        if (!isSpinButtonDown || isSettingOpen || slotMachine.Info is { IsFreespin: true } or { IsRespin: true })
            return;
        if (Clock.RealNow - spinButtonDownTime < autoSpinInterval)
            return;
        isSpinButtonDown = false;
        OpenSetting();
    }

    void HideSetting() => settingRoot.SetActive(false);

    /// <summary>The last spin of an auto spin ends it as it begins, so that the machine rests after it.</summary>
    void CountAutoSpin()
    {
        if (AutoSpinCount > 0)
            AutoSpinCount--;
        if (AutoSpinCount == 0)
            SetAutoSpin(0, 0);
    }

    IEnumerator StartSpinLater(float delay)
    {
        yield return Wait.Seconds(delay);
        OnSpinStart.Invoke();
    }

    IEnumerator PlaySpinButtonLight(Animator light)
    {
        yield return Wait.Seconds(spinButtonLightAnimStartDelay);
        while (light.Exists())
        {
            if (enableSpinButton && !isSpinButtonDown)
            {
                light.SceneObject.SetActive(true);
                light.SetTrigger(LightTrigger);
            }
            yield return Wait.Seconds(spinButtonLightAnimInterval);
        }
    }
}
