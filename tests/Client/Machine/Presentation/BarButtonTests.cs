/*
 * Checks which buttons the bar offers in the states of the machine, and what pressing them asks of
 * the machine or the host. Buttons sums up the bar in a short text, and WatchButtons puts that
 * text into the story next to the states, from where Changes picks the places at which it differs.
 * WatchButtons therefore has to be called before the spins that Changes plays. The other tests
 * click through the handlers of the bar or dispatch events of the machine, and compare the text
 * and the story right after.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>What the player can press in each state of the machine, and what it does.</summary>
public class BarButtonTests : BarTest
{
    /// <summary>The states in which the buttons change, in a series of spins.</summary>
    string Changes(params SpinData[] answers)
    {
        // Keeps a word if its buttons differ from those of the word before, so "SpinStart:(spin)
        // SpinUpdate:(spin) SpinStop:STOP" becomes "SpinStart:(spin) SpinStop:STOP". The empty
        // start lets the first word through.
        string last = "";
        List<string> changes = [];
        // The capital letter keeps out notes of the table such as "pay:100", and the colon keeps
        // out bare states. Buttons stand with "_" for a blank here, as a blank would cut the word
        // in two.
        foreach (string word in Spin(answers).Split(' ').Where(word => word.Contains(':') && char.IsUpper(word[0])))
        {
            string[] told = word.Split(':');
            if (told[1] != last)
                changes.Add(word);
            last = told[1];
        }
        return string.Join(' ', changes);
    }

    [Fact]
    public void ButtonsFollowTheMachineThroughASpin()
    {
        OpenWithBar();
        WatchButtons();
        Assert.Contains("Enter:SPIN Idle", PlayOn());
        Assert.Equal("SpinStart:(spin) SpinStop:STOP SpinEnd:(spin) Idle:SPIN_-+Mi", Changes(Win(0)));
        // A win adds one change: the spin button is back during the hit, while the bet buttons
        // wait for the idle state.
        Assert.Equal("SpinStart:(spin) SpinStop:STOP SpinEnd:(spin) Hit:SPIN Idle:SPIN_-+Mi", Changes(Win(300)));
    }

    [Fact]
    public void ButtonsFollowTheMachineThroughItsFeatures()
    {
        OpenWithBar();
        PlayOn();
        WatchButtons();
        // Each STOP marks one of the three spins. The one that wins the free spins shows SPIN
        // around its stop where the free ones show "(spin)", the 100 of the second adds the hit,
        // and the bet buttons return after the last.
        Assert.Equal(
            "SpinStart:(spin) SpinUpdate:SPIN SpinStop:STOP SpinEnd:SPIN SpinUpdate:(spin) SpinStop:STOP SpinEnd:(spin) Hit:SPIN Idle:(spin) SpinStop:STOP SpinEnd:(spin) Idle:SPIN_-+Mi",
            Changes(Free(0, 2, 2, true), Free(100, 1, 2), Free(0, 0, 2)));
        Assert.Equal("SpinStart:(spin) SpinStop:STOP SpinEnd:(spin) SpinStop:STOP SpinEnd:(spin) Idle:SPIN_-+Mi", Changes(Link(0, 0, 1), Link(0, 1, 0)));
    }

    [Fact]
    public void AStoppedSpinCantBeStoppedAgain()
    {
        OpenWithBar();
        PlayOn();
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "SpinStopState");
        Assert.Equal("STOP", Buttons());
        // The click takes the STOP button away at once, without waiting for the reels.
        Bar.OnSpinButtonClick();
        Assert.Equal("(spin)", Buttons());
        PlayOn();
        Assert.Equal("SPIN -+Mi", Buttons());
    }

    [Fact]
    public void WithoutAStopButtonTheSpinButtonWaits()
    {
        OpenWithBar();
        // Removed before the machine first comes to rest. The bar then has nothing to swap in, so
        // one state of the button lasts from the start of the spin to the idle state.
        Bar.stopButton!.DestroyComponentNow();
        PlayOn();
        WatchButtons();
        Assert.Equal("SpinStart:(spin) Idle:SPIN_-+Mi", Changes(Win(0)));
    }

    [Fact]
    public void MachinesCanHaveSpinControlsOfTheirOwn()
    {
        OpenWithBar();
        PlayOn();
        // While the machine has its own controls, the bar shows STOP although no reel turns.
        Machine.DispatchUseSpinUI(true);
        Assert.Equal("STOP", Buttons());
        Machine.DispatchUseSpinUI(false);
        Assert.Equal("SPIN -+Mi", Buttons());
        Machine.DispatchEnableSpinButton(false);
        Assert.False(Bar.GetSpinButtonInteractable());
        Machine.DispatchEnableSpinButton(true);
        Assert.True(Bar.GetSpinButtonInteractable());
    }

    [Fact]
    public void TheButtonIsUselessInAFeatureThatCantBeHurried()
    {
        OpenWithBar(bar =>
        {
            // The button is swapped for one with a shade while the bar is being set up, before the
            // bar is played.
            bar.spinButton = (Button)Wired.Make(typeof(Button), "spin", bar.Transform)!;
            Wired.Fill(bar.spinButton.SceneObject.AddComponent<LockShade>(), bar.Transform);
        });
        PlayOn();
        LockShade shade = Bar.spinButton.GetComponent<LockShade>()!;
        // IsUseless is a delegate that is null until it is assigned, so it is read after the bar
        // has opened.
        Assert.False(shade.IsUseless!());
        Machine.DispatchEnableSpinButton(false);
        Assert.True(shade.IsUseless());

        Machine.Pause();
        Machine.NextState(SlotMachineState.EXTRA_SPIN);
        // Skipping is enabled and the button says SPIN, but nothing is waiting yet, so a press
        // would have no effect.
        Machine.DispatchEnableSkip();
        Assert.Equal(("SPIN", true), (Buttons(), shade.IsUseless()));
        // A wait that can be skipped makes the button useful. Setting skipResult ends the wait
        // within three frames, long before its second is over, and the button is useless again.
        Machine.StartRoutine(Machine.WaitForSeconds(1));
        Assert.False(shade.IsUseless());
        Machine.skipResult = true;
        Host.Step(3);
        Assert.True(shade.IsUseless());
        Machine.DispatchEnableSpinButton(true);
        Assert.False(shade.IsUseless());
    }

    [Fact]
    public void BetsGoByStepsAsFarAsTheListAndTheMachineConfirmsThem()
    {
        OpenWithBar();
        PlayOn();
        Machine.OnTotalBetRequest.Add(bet => Story.Add($"ask:{bet}"));
        Bar.OnMaxbet.Add(() => Story.Add("max"));

        // The bets are 50, 100 and 200. The click just asks for 200, and the text stays at 100
        // until SetBet confirms it.
        Bar.OnBetUpButtonClick();
        Assert.Equal(("ask:200", "100"), (Story.Take(), Bar.totalBetText.Content));
        Machine.SetBet(new BetData { bet = 200, progs = [] });
        Assert.Equal(("200", "SPIN -i"), (Bar.totalBetText.Content, Buttons()));
        // At the highest bet, neither button asks for a bet, but the maximum button still raises
        // its event.
        Bar.OnBetUpButtonClick();
        Bar.OnBetMaxButtonClick();
        Assert.Equal("max", Story.Take());

        Machine.SetBet(new BetData { bet = 50, progs = [] });
        Assert.Equal("SPIN +Mi", Buttons());
        // At the lowest bet, down asks for nothing. Maximum goes from 50 straight to 200 and asks
        // before it raises its event.
        Bar.OnBetDownButtonClick();
        Bar.OnBetMaxButtonClick();
        Assert.Equal("ask:200 max", Story.Take());

        Machine.StartSpin();
        Host.Step(3);
        // Drops the notes of the starting spin, so the empty story proves that a bet can't be
        // changed while the reels turn.
        Story.Take();
        Bar.OnBetUpButtonClick();
        Assert.Equal("", Story.Take());
        PlayOn();
    }

    [Fact]
    public void AnAverageBetTakesThePlaceOfTheTotalBet()
    {
        OpenWithBar();
        PlayOn();
        Machine.SetAverageBet(120);
        Assert.Equal("120", Bar.averageBetText!.Content);
        // The steps up and down go with the total bet, but the maximum button stays.
        Assert.Equal(("SPIN Mi", true, false, false), (Buttons(), Shows(Bar.averageBetImage!), Shows(Bar.totalBetText), Shows(Bar.totalBetImage)));
        Machine.ClearAverageBet();
        Assert.Equal(("SPIN -+Mi", false, true, true), (Buttons(), Shows(Bar.averageBetImage!), Shows(Bar.totalBetText), Shows(Bar.totalBetImage)));
    }

    [Fact]
    public void AnIconOfTheHostTakesThePlaceOfThePayTable()
    {
        OpenWithBar(bar => bar.SceneObject.AddComponent<CanvasGroup>());
        PlayOn();
        Bar.OnPaytable.Add(() => Story.Add("pays"));
        Bar.OnPaytableButtonClick();
        Assert.Contains("pays", Story.Take());

        RectTransform place = Bar.paytableButton.RectTransform, icon = (RectTransform)new SceneObject("icon", rect: true).Transform;
        place.AnchoredPosition = new(7, 8);
        // Read before the icon is set up, since adding the container may shift the button among
        // its siblings.
        int index = place.SiblingIndex;
        Bar.SetupExternalIcon(icon);
        RectTransform container = (RectTransform)icon.Parent!;
        Assert.Equal(("ExternalIconContainer", index, place.AnchoredPosition, false),
            (container.Name, container.SiblingIndex, container.AnchoredPosition, Shows(Bar.paytableButton)));
        // A whole spin shows that the container is active and can be pressed again afterwards.
        Spin();
        Assert.True(container.SceneObject.ActiveSelf && container.SceneObject.GetComponent<CanvasGroup>()!.interactable);
    }
}
