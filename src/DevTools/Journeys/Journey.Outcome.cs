namespace Pelmora.DevTools;

/// <summary>What counts as having arrived.</summary>
partial class Journey
{
    readonly List<string> problems = [];

    /// <summary>Stands before each line about what went wrong meanwhile.</summary>
    protected string Doing { get; set; } = "";

    /// <summary>Popups, triggers, animations and looks that the game may ask for in vain on this journey.</summary>
    protected virtual string[] MayLack => [];

    /// <summary>Goes the whole way, and returns a line for each thing that was wrong.</summary>
    public List<string> Travel()
    {
        using MissList misses = new(MayLack);
        try { Run(); }
        catch (JourneyException problem) { Report(problem.Message); }
        return [.. problems, .. misses.Lines];
    }

    /// <summary>Fails the journey at its end, and lets it go on until then.</summary>
    protected void Report(string problem)
    {
        string line = Doing == "" ? problem : $"{Doing}: {problem}";
        if (!problems.Contains(line))
            problems.Add(line);
    }
}
