namespace Pelmora.DevTools;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>Chooses the moments of a machine's scenarios that are worth a picture. What has been seen once is seen again only where it is the point.</summary>
sealed class Photographer
{
    const double PopupTime = 1.5, SettlingTime = 0.5, LongestCount = 11, TouchTime = 0.7;
    const int MostTouches = 3;

    /// <summary>Seconds into a state: long ones show more than one thing.</summary>
    static readonly double[] stateTimes = [0.6, 2.2, 4.5, 8, 14, 22];

    /// <summary>Every spin has these, and nothing to see in them unless they take unusually long.</summary>
    static readonly string[] usual =
    [
        SlotMachineState.IDLE, SlotMachineState.SPIN_START, SlotMachineState.SPIN_UPDATE, SlotMachineState.SPIN_PRESTOP, SlotMachineState.SPIN_STOP,
        SlotMachineState.HIT, SlotMachineState.RESULT_END,
    ];

    /// <summary>These look the same from beginning to end.</summary>
    static readonly string[] brief = [SlotMachineState.HIT_WIN, SlotMachineState.HIT_BIGWIN];

    readonly IJourneyHost host;
    readonly SlotMachine machine;
    readonly HashSet<string> seen = [];
    readonly List<(double Time, string Label, Func<bool> IsStillThere)> planned = [];
    ScenarioSheet? scenario;
    int stateNumber, spins, touches;

    public Photographer(IJourneyHost host, SlotMachine machine, AutoPlayer player)
    {
        this.host = host;
        this.machine = machine;
        machine.OnStateChange.Add(PlanState);
        PopupSystem.Instance.onPopupOpen += PlanPopup;
        player.Touching += PlanTouch;
    }

    public void Begin(ScenarioSheet next)
    {
        scenario = next;
        spins = 0;
        touches = 0;
    }

    /// <summary>Once a frame.</summary>
    public void Step()
    {
        int due = planned.FindIndex(picture => picture.Time <= Clock.RealNow);
        if (due < 0)
            return;
        (_, string label, Func<bool> isStillThere) = planned[due];
        planned.RemoveAt(due);
        if (isStillThere() && seen.Add(label))
            host.Look(label.StartsWith(scenario!.Name, StringComparison.Ordinal) ? label : $"{scenario.Name}: {label}");
    }

    void PlanState(string state)
    {
        int number = ++stateNumber;
        if (scenario is null)
            return;
        string mode = machine.CurrentReelMode == ReelMode.Regular ? "" : $" ({machine.CurrentReelMode})";
        // The wins of every grade look alike up to their popups.
        bool isPlainWin = Scenario.Wins.ContainsKey(scenario.Name);
        if (state == SlotMachineState.SPIN_END && ++spins is 1 or 3 && !isPlainWin)
            Plan(0, $"{scenario.Name}: spin {spins} has stopped{mode}", () => true);
        bool isThePoint = !isPlainWin && scenario.Passes.Any(wanted => wanted.Split('|').Contains(state));
        foreach (double time in usual.Contains(state) ? stateTimes[2..] : brief.Contains(state) ? stateTimes[..1] : stateTimes)
            Plan(time, $"{(isThePoint ? scenario.Name + ": " : "")}{state}{mode} {time} s", () => number == stateNumber && PopupSystem.Instance.Count == 0);
    }

    void PlanPopup(PopupBehaviour popup)
    {
        string name = Coverage.NameOf(popup);
        bool isOwn = machine.Exists() && machine.slotAssets!.ContainsAssetName(name);
        // Sums are only true, and a big win only shows its grade, when they have been counted up.
        double counting = popup switch { BigWinPopup win => win.TextDuration, ResultWinPopup result => result.countingDuration, _ => 0 };
        Plan(Math.Clamp(counting + SettlingTime, PopupTime, LongestCount), isOwn ? $"{scenario?.Name}: {name}" : name, () => popup.Exists() && popup.SceneObject.ActiveInHierarchy);
    }

    void PlanTouch(Component touched)
    {
        if (touched.GetComponentInParent<PopupBehaviour>() is { } popup && AutoPlayer.EndsByItself(popup))
            return;
        if (++touches <= MostTouches)
            Plan(TouchTime, $"{scenario?.Name}: after touch {touches}", () => true);
    }

    void Plan(double after, string label, Func<bool> isStillThere)
    {
        if (scenario is not null)
            planned.Add((Clock.RealNow + after, label, isStillThere));
    }
}
