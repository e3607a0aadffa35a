/*
 * Makes one random touch per call of Touch, which Act repeats until the round ends or the lobby is
 * reached. Touch picks between playing the open machine, the back key, blind strokes, choosing a
 * machine, and pressing whatever can be touched. All but the back key end in Stroke, which moves
 * the finger and lets time pass. Named presses are counted to favour what is new, and the last
 * deeds are kept for error messages.
 */
namespace Pelmora.DevTools;

using System.Globalization;
using System.Numerics;
using Keltro.Lobby;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>What he touches.</summary>
partial class RandomTouches
{
    const string BackKey = "the back key";
    const int Finger = 1;

    /// <summary>After so many seconds in which presses have changed nothing, it may be something to wipe or drag.</summary>
    const double Puzzled = 20;

    /// <summary>After so many seconds in popups it is time for something else.</summary>
    const double Bored = 20;

    /// <summary>
    /// Touch takes the thing with the lowest count plus one, times a random factor from 0.2 to 1.2.
    /// One never pressed stays below 1.2 and one pressed five times starts at 1.2, so new things
    /// win, while close counts leave it to chance.
    /// </summary>
    readonly Dictionary<string, int> presses = [];
    readonly Queue<string> lastDeeds = [];
    double lastFree;
    int spins;

    string LastDeeds => $"machine {OpenMachine?.Info.ID ?? "none"}, {string.Join(", ", lastDeeds)}";

    void Touch(bool homeward)
    {
        SlotMachine? machine = PopupSystem.Instance.Count == 0 && !homeward ? OpenMachine : null;
        if (PopupSystem.Instance.Count == 0)
            lastFree = Clock.RealNow;
        // The first clock runs only while popups are open, the second since the place or the
        // number of spins last changed.
        bool wantsOut = homeward || Clock.RealNow - lastFree > Bored, isPuzzled = Clock.RealNow - since > Puzzled;
        // One draw serves the whole chain, so each limit includes those before it. For a wanderer
        // at a machine, not puzzled or bored, 0 to 4 is the back key, 5 to 8 a drag, 9 to 11 a
        // tap, 12 to 79 play, and the rest any other thing.
        int luck = random.Next(100);
        if (machine is not null && isSeated && !isPuzzled && luck > 0)
            Play(machine);
        else if (luck < (wantsOut ? 40 : 5))
            PressBackKey();
        else if (luck < 70 && isPuzzled)
            Stroke(AnyPixel(), AnyPixel());
        else if (luck < 12 && !homeward)
            Stroke(AnyPixel(), luck < 9 ? AnyPixel() : null);
        else if (IsAtHome && !homeward && luck < (isSeated ? 95 : 50))
            ChooseMachine();
        else if (machine is not null && luck < 80)
            Play(machine);
        else if (Touchables.Everywhere().Where(Traveller.CanTouch).ToArray() is { Length: > 0 } things)
            Press(things.MinBy(thing => (presses.GetValueOrDefault(NameOf(thing)) + 1) * (0.2 + random.NextDouble()))!);
    }

    /// <summary>Any of them, while other things are pressed in turn. Who only looks around also tries those that are still locked.</summary>
    void ChooseMachine()
    {
        SlotListView cards = SceneObject.FindFirst<SlotListView>()!;
        string[] open = [.. Slots.Where(slot => !isSeated || MachineSheets.Find(int.Parse(slot))!.UnlockLevel <= MyInfo.Level)];
        // Another player may just have signed in.
        if (open.Length == 0)
            return;
        string slot = Draw(open);
        cards.GoTo(slot, 0.2f);
        Player.Pass(0.5);
        // The card may be missing or covered after the scrolling; then this turn passes without a
        // press.
        if (cards.GetSlotCard(slot)?.CurrentSkin is { } card && Traveller.CanTouch(card))
            Press(card);
    }

    /// <summary>Spins, stops the reels, and touches what a feature offers.</summary>
    void Play(SlotMachine machine)
    {
        bool canSpin = machine.MachineUI?.GetSpinButton() is { IsInteractable: true } button && Traveller.CanTouch(button);
        // An idle machine that can spin offers no parts, so it is always spun. Otherwise its parts
        // compete with the button, and if neither can be touched nothing happens.
        Component[] parts = canSpin && machine.CurrentState == SlotMachineState.IDLE ? [] : [.. Touchables.Of(machine).Where(Traveller.CanTouch)];

        // The button also hurries a feature on that waits for picks.
        if (canSpin && (parts.Length == 0 || random.Next(2) == 0))
            PressSpin(machine, machine.MachineUI!.GetSpinButton()!);
        else if (parts.Length > 0)
            Press(Draw(parts));
    }

    /// <summary>Features would hardly ever come in the few spins of a visit.</summary>
    void PressSpin(SlotMachine machine, Button spin)
    {
        ScenarioSheet[] scenarios = [.. MachineSheets.Find(int.Parse(machine.Info.ID!))!.Scenarios.Where(scenario => scenario.LowestBet <= machine.Info.TotalBetIndex)];
        // The choice holds for this touch only, since Act sets the key back to -1 before the next.
        if (scenarios.Length > 0 && random.Next(4) == 0)
            CheatInfo.cheatkey = Draw(scenarios).Id;
        // Asked before the press, which lets time pass and may change the state. Presses that stop
        // the reels or hurry a feature don't count as spins.
        if (machine.CurrentState == SlotMachineState.IDLE)
            spins++;
        Press(spin);
    }

    void Press(Component thing)
    {
        string name = NameOf(thing);
        presses[name] = presses.GetValueOrDefault(name) + 1;
        // Noted before the touch, so that an error raised during it is reported with this deed as
        // the last.
        Note(name);
        Stroke(Traveller.PixelOf(thing)!.Value, null);
    }

    void Stroke(Vector2 from, Vector2? to)
    {
        InputState input = Player.Host.Input;
        input.SetFinger(Finger, true, from);
        // A tap holds still for one step of 0.03, a drag takes ten, each a tenth of the way. The
        // pauses let the game see the finger down, moved and lifted in different frames.
        for (int step = 1; step <= (to is null ? 1 : 10); step++)
        {
            Player.Pass(0.03);
            input.MoveFinger(Finger, Vector2.Lerp(from, to ?? from, step / 10f));
        }
        input.SetFinger(Finger, false, to ?? from);
        Player.Pass(0.03);
    }

    void PressBackKey()
    {
        Note(BackKey);
        Player.PressBackKey();
    }

    Vector2 AnyPixel() => Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());

    /// <summary>
    /// Things with the same popup or scene, parent name and own name share one count, even when the
    /// game builds them anew.
    /// </summary>
    static string NameOf(Component thing) =>
        $"{thing.GetComponentInParent<PopupBehaviour>()?.GetType().Name ?? Scenes.Active}/{thing.Transform.Parent?.Name}/{thing.Name}";

    void Note(string deed)
    {
        // Back keys in a row are noted once, with the time of the first, so they don't push the
        // other deeds out of the last 20. Entries begin with their time, hence the look at the
        // end.
        if (deed == BackKey && lastDeeds.LastOrDefault()?.EndsWith(BackKey, StringComparison.Ordinal) == true)
            return;
        lastDeeds.Enqueue(string.Create(CultureInfo.InvariantCulture, $"{Clock.RealNow:0.0} {deed}"));
        if (lastDeeds.Count > 20)
            lastDeeds.Dequeue();
    }
}
