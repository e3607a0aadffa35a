/*
 * Derives the state of the bar's buttons from the machine's info and current state. UpdateButtons
 * first locks the bet and pay-table buttons, then shows either the auto-spin, the spin or the stop
 * button, and lets AwaitSpin unlock what the player may use. The two flags it sets,
 * enableSpinButton and isSpinButtonForSkip, tell the rest of the class what a press would mean at
 * that moment. Bet clicks only raise events with the wanted bet, and an icon of the host can take
 * the place of the pay-table button.
 */
namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Which buttons there are at each moment, and the ones for the bet and the pay table.</summary>
partial class BottomUI
{
    /// <summary>The button waits for a new spin, not for a stop or a skip.</summary>
    bool enableSpinButton;

    /// <summary>The button only skips the result.</summary>
    bool isSpinButtonForSkip;

    RectTransform? externalIcon;
    CanvasGroup? externalIconContainer;

    /// <summary>Looks at the machine again and shows, hides and locks every button accordingly.</summary>
    public virtual void UpdateButtons()
    {
        SlotMachineInfo info = slotMachine.Info;
        // Both flags are cleared before a branch is chosen, because only some branches set them
        // again; a value from the last state would otherwise survive.
        enableSpinButton = isSpinButtonForSkip = false;
        SetBetButtonsInteractable(false);
        SetPaytableInteractable(false);

        // The result that starts free spins isn't one of theirs yet; their last one still is.
        bool isInFreeSpins = info.IsFreespin && !info.IsFreespinStart || info.IsFreespinEnd;
        // Within free spins the count gives way to the spin button although the auto spin goes on.
        // On the result that starts them, IsFreespin and IsFreespinStart are both true, so the
        // count still shows.
        bool showsAutoSpin = !useSpinUiForSlotMachine && IsAutoSpin && !isInFreeSpins;
        autoSpinButton.SceneObject.SetActive(showsAutoSpin);
        if (showsAutoSpin)
        {
            spinButton.SceneObject.SetActive(false);
            stopButton.OrNull()?.SceneObject.SetActive(false);
            // Zero can't get here, since IsAutoSpin is false then: -1 shows "*", 7 shows "7".
            autoSpinCountText.Content = AutoSpinCount < 0 ? "*" : $"{AutoSpinCount}";
        }
        else if (useSpinUiForSlotMachine)
        {
            ShowStopButton();
        }
        else
        {
            UpdateSpinButton(info);
        }
        // Has to come last: with an average bet it locks the up and down buttons again that
        // AwaitSpin may just have unlocked.
        UpdateAverageBet(info);
    }

    public Button GetSpinButton() => spinButton;

    /// <summary>Whether the player can do something with it, be it spin, stop or skip.</summary>
    public bool GetSpinButtonInteractable() =>
        IsShown(spinButton) ? spinButton.Interactable : stopButton.Exists() && IsShown(stopButton) && stopButton.Interactable;

    public bool GetAutoSpinButtonInteractable() => IsShown(autoSpinButton) && autoSpinButton.Interactable;

    /// <summary>
    /// Holds until the next UpdateButtons, which works the states out anew. Clearing the skip flag
    /// leaves IsSpinButtonUseless to judge by Interactable alone.
    /// </summary>
    public virtual void OnEnableSpinButton(bool value)
    {
        spinButton.Interactable = value;
        stopButton.OrNull()?.Interactable = value;
        isSpinButtonForSkip = false;
    }

    public virtual void OnEnableAutoSpinButton(bool value) => autoSpinButton.Interactable = value;

    public void SetBetDownButtonInteractable(bool value) => betDownButton.Interactable = value;

    public void SetBetUpButtonInteractable(bool value) => betUpButton.Interactable = value;

    /// <summary>
    /// Unlike IsShown, this also takes the parents into account: a button in a hidden panel isn't
    /// activated.
    /// </summary>
    public bool IsBetUpButtonActivated() => betUpButton.SceneObject.ActiveInHierarchy;

    public bool IsBetDownButtonActivated() => betDownButton.SceneObject.ActiveInHierarchy;

    public Vector2 GetBetUpButtonPosition() => PlaceOf(betUpButton);

    public Vector2 GetBetDownButtonPosition() => PlaceOf(betDownButton);

    public Vector2 GetMaxBetButtonPosition() => PlaceOf(maxBetButton);

    /// <summary>The new bet shows when the machine reports it.</summary>
    public void OnBetUpButtonClick()
    {
        // At the highest bet a click raises no event, so there is no next bet to ask for.
        if (!slotMachine.IsLastTotalBet())
            OnTotalBetChange.Invoke(slotMachine.GetNextTotalBet());
    }

    public void OnBetDownButtonClick()
    {
        if (!slotMachine.IsFirstTotalBet())
            OnTotalBetChange.Invoke(slotMachine.GetPrevTotalBet());
    }

    public void OnBetMaxButtonClick()
    {
        if (!slotMachine.IsMaxTotalBet())
            OnTotalBetChange.Invoke(slotMachine.GetMaxTotalBet());
        // Raised even if the bet was at its maximum already, and after the bet change if there was
        // one.
        OnMaxbet.Invoke();
    }

    public void OnPaytableButtonClick() => OnPaytable.Invoke();

    /// <summary>Puts an icon of the host where the pay-table button is.</summary>
    public void SetupExternalIcon(RectTransform icon)
    {
        paytableButton.SceneObject.SetActive(false);
        // The container is made once and used again; OrNull has a new one made if the old one no
        // longer exists.
        externalIconContainer = externalIconContainer.OrNull() ?? MakeIconContainer();
        // From now on SetPaytableInteractable leaves the hidden pay-table button alone, for as
        // long as this icon exists.
        externalIcon = icon;
        icon.SetParent(externalIconContainer.Transform, false);
    }

    CanvasGroup MakeIconContainer()
    {
        RectTransform place = paytableButton.RectTransform;
        CanvasGroup container = new SceneObject("ExternalIconContainer", place.Parent, rect: true).AddComponent<CanvasGroup>();
        RectTransform rect = container.RectTransform;
        (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition) = (place.AnchorMin, place.AnchorMax, place.AnchoredPosition);
        // Among its siblings the container takes the button's index too, so that it keeps the same
        // place in their order and not just on the screen.
        rect.SiblingIndex = place.SiblingIndex;
        return container;
    }

    void UpdateSpinButton(SlotMachineInfo info)
    {
        string state = slotMachine.CurrentState;
        // Asked before any flag of the info, so a stopping spin gets the same button in free spins
        // and respins as in a normal spin.
        if (state == SlotMachineState.SPIN_STOP)
        {
            if (enableForceStop)
                ShowSpinButton(false);
            else
                ShowStopButton();
            return;
        }
        // ENTER counts as the player's turn as well, but only IDLE opens the bet and pay-table
        // buttons.
        bool isPlayersTurn = state is SlotMachineState.IDLE or SlotMachineState.ENTER
            && info is { IsFreespin: false, IsLinkRespin: false, IsRespin: false };
        // The order matters: a result that starts a feature is caught here before the state is
        // looked at. The assignments within the calls set the skip flag and pass the same value on
        // as interactable. In the last branch, enableSkip in SPIN_START gives false and a locked
        // button; in a later state it gives true and the press skips.
        if (info.IsFreespinStart || info.IsFreeChoiceStart || info.IsExtraSpin)
            ShowSpinButton(isSpinButtonForSkip = true);
        else if (info.IsLinkRespinStart || info.IsExtraLinkRespin)
            ShowSpinButton(false);
        else if (isPlayersTurn)
            AwaitSpin(state == SlotMachineState.IDLE);
        else
            ShowSpinButton(isSpinButtonForSkip = enableSkip && state != SlotMachineState.SPIN_START);
    }

    void AwaitSpin(bool allowsBets)
    {
        enableSpinButton = true;
        ShowSpinButton(true);
        if (!allowsBets)
            return;
        // Each button opens only if there is a bet in its direction. At the lowest of several
        // bets, down stays locked and up opens; with a single bet both stay locked.
        betDownButton.Interactable = !slotMachine.IsFirstTotalBet();
        betUpButton.Interactable = !slotMachine.IsLastTotalBet();
        maxBetButton.Interactable = !slotMachine.IsMaxTotalBet();
        SetPaytableInteractable(true);
    }

    void ShowSpinButton(bool interactable)
    {
        spinButton.SceneObject.SetActive(true);
        spinButton.Interactable = interactable;
        stopButton.OrNull()?.SceneObject.SetActive(false);
    }

    void ShowStopButton()
    {
        // Comes first as the fallback: a bar without a stop button is left with a visible but
        // locked spin button.
        ShowSpinButton(false);
        if (!stopButton.Exists())
            return;
        stopButton.Interactable = true;
        stopButton.SceneObject.SetActive(true);
        spinButton.SceneObject.SetActive(false);
    }

    /// <summary>An average bet can't be changed.</summary>
    void UpdateAverageBet(SlotMachineInfo info)
    {
        // Without an image for it, an average bet is shown like a normal one and the bet buttons
        // keep their state.
        bool isAverage = averageBetImage.Exists() && info.HasAverageTotalBet;
        averageBetImage.OrNull()?.SceneObject.SetActive(isAverage);
        totalBetText.SceneObject.SetActive(!isAverage);
        totalBetImage.SceneObject.SetActive(!isAverage);
        if (!isAverage)
            return;
        SetNumber(averageBetText, info.CurrentTotalBet);
        betDownButton.Interactable = betUpButton.Interactable = false;
    }

    void SetBetButtonsInteractable(bool value) =>
        betDownButton.Interactable = betUpButton.Interactable = maxBetButton.Interactable = value;

    /// <summary>An icon of the host decides for itself.</summary>
    void SetPaytableInteractable(bool value)
    {
        // While the icon exists the button isn't touched, neither to lock nor to unlock it.
        if (!externalIcon.Exists())
            paytableButton.Interactable = value;
    }

    /// <summary>A feature takes its time, and a press wouldn't change that.</summary>
    bool IsSpinButtonUseless() => !slotMachine.IsPassing
        && (!spinButton.Interactable || isSpinButtonForSkip && !slotMachine.CanHurry);

    /// <summary>
    /// Looks at the button's own switch only, so one that is on under a hidden parent still counts
    /// as shown.
    /// </summary>
    static bool IsShown(Component part) => part.SceneObject.ActiveSelf;
}
