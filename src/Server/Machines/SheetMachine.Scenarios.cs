namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Scenarios are asked for once, and then go on step by step from the machine's memory.</summary>
public partial class SheetMachine
{
    /// <summary>Settles what is wanted of a round. It comes before the round is counted.</summary>
    void FollowScenario(Round round)
    {
        List<ScenarioStep> steps = round.State.ScenarioSteps;
        if (round.Wanted != "")
        {
            if (round.Kind != RoundKind.Paid)
            {
                // A developer's switch that stays on asks at every spin, also at those that have nothing to do with it.
                round.Grant();
            }
            else if (Array.Find(Sheet.Scenarios, scenario => scenario.Name == round.Wanted) is { } scenario)
            {
                round.State.ScenarioSteps = [.. scenario.Then];
                round.Wanted = scenario.First;
            }
        }
        else if (steps is [var next, ..] && IsMoment(next.When, round))
        {
            round.Wanted = next.Wanted;
            steps.RemoveAt(0);
        }
        else if (steps is [var missed, ..] && round.Kind == RoundKind.Paid)
        {
            Fail(round, $"\"{missed.Wanted}\" waited for a {missed.When} that never came");
            steps.Clear();
        }
    }

    void CheckGranted(Round round)
    {
        if (round.Wanted != "" && !round.IsGranted && round.Forced is null)
            Fail(round, $"the outcomes don't know \"{round.Wanted}\"");
    }

    /// <summary>The round is played all the same.</summary>
    void Fail(Round round, string fault)
    {
        round.Fault = fault;
        Log.Error($"Machine {Sheet.Id}: {fault}");
    }

    static bool IsMoment(ScenarioMoment moment, Round round) => moment switch
    {
        ScenarioMoment.PaidSpin => round.Kind == RoundKind.Paid,
        ScenarioMoment.FreeSpin => round.Kind == RoundKind.Free,
        ScenarioMoment.LastFreeSpin => round.Kind == RoundKind.Free && round.State.FreeLeft == 1,
        ScenarioMoment.Respin => round.Kind == RoundKind.Respin,
        ScenarioMoment.LinkSpin => round.Kind == RoundKind.Link,
        _ => round.Kind == RoundKind.Action,
    };
}
