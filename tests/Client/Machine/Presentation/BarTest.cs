namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>A machine with its bar, whose buttons tests can read and press.</summary>
public abstract class BarTest : MachineTest
{
    protected BottomUI Bar => Machine.MachineUI!;

    protected void OpenWithBar(Action<BottomUI>? author = null, EnterData? enter = null, Action<SlotMachine>? authorMachine = null)
    {
        SlotGameAsset.commonAsset = Wired.Bundle(Wired.Template("MachineUI_Landscape_General_0", author));
        Open(enter, author: authorMachine);
    }

    /// <summary>The main button, with brackets when it can't be pressed, and what else can be pressed.</summary>
    protected string Buttons()
    {
        List<string> words = [];
        if (Shows(Bar.spinButton))
            words.Add(Bar.spinButton.Interactable ? "SPIN" : "(spin)");
        if (Bar.stopButton is { } stop && Shows(stop))
            words.Add("STOP");
        if (Shows(Bar.autoSpinButton))
            words.Add($"AUTO{Bar.autoSpinCountText.Content}");
        string bets = (Bar.betDownButton.Interactable ? "-" : "") + (Bar.betUpButton.Interactable ? "+" : "") + (Bar.maxBetButton.Interactable ? "M" : "");
        words.Add(bets + (Bar.paytableButton.Interactable ? "i" : ""));
        return string.Join(' ', words).Trim();
    }

    protected static bool Shows(Component part) => part.SceneObject.ActiveSelf;

    /// <summary>From now on the story tells the buttons of each state.</summary>
    protected void WatchButtons() => Machine.OnStateChange.Add(state => Story.Add($"{state.Replace("State", "")}:{Buttons().Replace(' ', '_')}"));
}
