namespace Pelmora.Contract;

/// <summary>A situation that can be forced for tests and shows, and what a player has to get to see of it.</summary>
/// <param name="Id">What a developer sends with its first spin; the server remembers the rest.</param>
public sealed record ScenarioSheet(int Id, string Name)
{
    /// <summary>What the outcomes are asked for at the first spin.</summary>
    public string First { get; init; } = Name;

    /// <summary>What they are asked for later, in this order. The spins between go by chance.</summary>
    public ScenarioStep[] Then { get; init; } = [];

    /// <summary>
    /// The states that the machine must pass, all of them, in any order; "A|B" is met by either. The common scenarios know theirs.
    /// </summary>
    public string[] Passes { get; init; } = Scenario.StatesOf(Name);

    /// <summary>
    /// Whether it goes on over further requests, so that a player can leave in its middle and has to find it again. A link that fills at
    /// once has no middle.
    /// </summary>
    public bool Lasts { get; init; } = Scenario.IsSeries(Name) && Name != Scenario.FullLink;

    /// <summary>The index of the lowest bet at which it can come about.</summary>
    public int LowestBet { get; init; }

    /// <summary>How often the player has to start a spin until all of it is played.</summary>
    public int PaidSpins => 1 + Then.Count(step => step.When == ScenarioMoment.PaidSpin);
}

/// <summary>What is wanted at the next moment of a kind.</summary>
public sealed record ScenarioStep(ScenarioMoment When, string Wanted);

public enum ScenarioMoment
{
    PaidSpin,
    FreeSpin,
    LastFreeSpin,
    Respin,
    LinkSpin,

    /// <summary>A choice, a pick, or another action of the player's.</summary>
    Action,
}

/// <summary>A state routine or popup of a machine that no scenario can reach.</summary>
/// <param name="Name">Of the routine, or of the popup in the machine's bundle.</param>
public sealed record Unreachable(string Name, string Reason);
