namespace SlotGame.Machine;

using System.Collections;
using SlotGame.Popup;

/// <summary>The player chooses the free spins; the server answers what they are.</summary>
partial class SlotMachine
{
    /// <summary>The player's choice, on its way to the server.</summary>
    public void SetChoiceIndex(int index)
    {
        if (Info.IsFreeChoiceStart)
            DispatchChoice(index);
    }

    /// <summary>The server's answer to the choice.</summary>
    public void Choice(ChoiceData choiceData)
    {
        if (!Info.IsFreeChoiceStart)
            return;
        if (FindFault(choiceData) is { } fault)
            Refuse("choice", fault);
        else
            Info.Update(choiceData);
    }

    /// <summary>The server's answer to an action of a feature.</summary>
    public void SetSpecial(SpecialData specialData)
    {
        Info.Update(specialData);
        OnSpecialResponse.Invoke(specialData);
    }

    protected virtual IEnumerator ChoiceStartState()
    {
        DispatchGameUiRaycast(false);
        yield return OpenChoicePopup();
        while (!Info.IsFreeChoiceEnd)
            yield return null;
        NextState(SlotMachineState.CHOICE_END);
        DispatchGameUiRaycast(true);
    }

    protected virtual IEnumerator OpenChoicePopup() => OpenChoicePopup(POPUP_NAME_CHOICE);

    /// <summary>Without a popup the player gets the first choice; somebody has to choose.</summary>
    protected virtual IEnumerator OpenChoicePopup(string name)
    {
        PopupObject<ChoicePopup>? popup = RequestPopup<ChoicePopup>(slotAssets, name, fullSizeChoicePopup);
        if (popup is null)
        {
            SetChoiceIndex(0);
            yield break;
        }
        yield return WaitForClose(popup
            .OnInitialize(choice => choice.Initialize(SetChoiceIndex, holdType == HoldType.Off, useVibrate))
            .OnError(() => SetChoiceIndex(0))
            .Cache());
    }

    protected virtual IEnumerator ChoiceEndState()
    {
        if (Info.IsFreespinStart)
        {
            DispatchGameUiRaycast(false);
            SaveSymbolsBeforeFreespins();
            DispatchWinCoins(0, 0, WinGrade.None, true);
            SetReelMode(ReelMode.Free);
            DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
            DispatchGameUiRaycast(true);
        }
        yield return null;
        NextState(SlotMachineState.RESULT_END);
    }
}
