namespace Pelmora.DevTools;

using System.Numerics;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// Plays whatever a machine waits for, without knowing the machine: when nothing has moved on for a while, it touches something that
/// can be touched, and each thing once before any twice. Journeys, tests and stages all play with it.
/// </summary>
public sealed class AutoPlayer(int seed = 1)
{
    const int Finger = 2, FramesDown = 3;

    /// <summary>In seconds: before the first touch, between two, and for what usually ends by itself.</summary>
    const double Patience = 2.5, Interval = 0.8, LongPatience = 12;

    readonly Random random = new(seed);
    readonly Dictionary<Component, int> touches = [];
    (string State, long Spins, int Popups) situation;
    SlotMachine? marked;
    double since, lastTouch;
    Vector2 place;
    int framesLeft;

    /// <summary>Told just before something is touched.</summary>
    public event Action<Component>? Touching;

    /// <summary>It also closes what the game around the machine offers, unless that is a warning.</summary>
    public bool ClosesOffers { get; set; }

    /// <summary>In the middle of a touch, or with keno numbers still to mark.</summary>
    public bool IsBusy => framesLeft > 0 || Machine is { } machine && NeedsMarks(machine);

    static SlotMachine? Machine => SceneObject.FindFirst<SlotMachine>() is { Info: not null } machine ? machine : null;

    /// <summary>Once a frame.</summary>
    public void Step()
    {
        if (framesLeft > 0)
        {
            if (--framesLeft == FramesDown)
                Input.State.SetFinger(Finger, false, place);
            return;
        }
        SlotMachine? machine = Machine;
        NoteSituation(machine);
        double waited = Clock.RealNow - since;
        if (waited < Patience || Clock.RealNow - lastTouch < Interval)
            return;
        lastTouch = Clock.RealNow;
        if (Decline())
            return;
        if (machine is not null && situation.Popups == 0 && NeedsMarks(machine))
            Mark(machine);
        else if (!TouchOne(FindWaiting(machine, waited >= LongPatience)) && ClosesOffers && waited >= 2 * Patience)
            SceneObject.FindAll<PopupBehaviour>().FindLast(popup => !IsPartOfPlay(popup) && popup is not WarningPopup)?.Close();
    }

    /// <summary>The operator's news and the wish for a rating can come up on any way through the game.</summary>
    static bool Decline()
    {
        Action? decline = SceneObject.FindFirst<RateusPopup>() is { } rating ? rating.Later : SceneObject.FindFirst<Keltro.BaseAdminPopup>() is { } news ? news.GoBack : null;
        decline?.Invoke();
        return decline is not null;
    }

    /// <summary>Whatever lies under a popup can't be touched, and so drops out later.</summary>
    static IEnumerable<Component> FindWaiting(SlotMachine? machine, bool isLong)
    {
        IEnumerable<Component> inPopups = SceneObject.FindAll<PopupBehaviour>()
            .Where(popup => IsPartOfPlay(popup) && (isLong || !EndsByItself(popup))).SelectMany(Touchables.Below);
        if (machine is null || machine.CurrentState == SlotMachineState.IDLE && !machine.IsPause())
            return inPopups;
        return [.. inPopups, .. Touchables.Of(machine), .. isLong && machine.CurrentState != SlotMachineState.IDLE ? Touchables.SpinButtonOf(machine) : []];
    }

    void NoteSituation(SlotMachine? machine)
    {
        (string, long, int) now = (machine?.CurrentState ?? "", machine?.Info.SpinResult.UpdatedCount ?? 0, PopupSystem.InstanceOrNull?.Count ?? 0);
        if (now == situation)
            return;
        situation = now;
        since = Clock.RealNow;
        touches.Clear();
    }

    static bool IsPartOfPlay(PopupBehaviour popup) =>
        popup is GameChallengeCompletePopup || popup.GetType().Namespace?.StartsWith(nameof(Keltro), StringComparison.Ordinal) != true;

    internal static bool EndsByItself(PopupBehaviour popup) => popup is BigWinPopup or FreeSpinPopup or ExtraSpinPopup or ResultWinPopup or ResultLosePopup;

    bool NeedsMarks(SlotMachine machine) =>
        machine != marked && machine.CurrentState == SlotMachineState.IDLE && machine.slotPreset?.general.machineUiType == MachineUiType.Keno;

    void Mark(SlotMachine machine)
    {
        if (Touchables.QuickPickOf(machine) is not { } quickPick)
            Log.Error($"{machine} has no button with \"quick\" in its name that marks numbers");
        else if (quickPick.IsInteractable && !TouchOne([quickPick]))
            return;
        marked = machine;
    }

    bool TouchOne(IEnumerable<Component> things)
    {
        Component[] open = [.. things.Where(Traveller.CanTouch)];
        if (open.Length == 0)
            return false;
        int fewest = open.Min(touches.GetValueOrDefault);
        Component[] fresh = Array.FindAll(open, thing => touches.GetValueOrDefault(thing) == fewest);
        Component chosen = fresh[random.Next(fresh.Length)];
        touches[chosen] = fewest + 1;
        Touching?.Invoke(chosen);
        place = Traveller.PixelOf(chosen)!.Value;
        Input.State.SetFinger(Finger, true, place);
        framesLeft = 2 * FramesDown;
        return true;
    }
}
