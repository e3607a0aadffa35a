namespace Pelmora.DevTools;

/// <summary>What counts as having arrived.</summary>
partial class Journey
{
    /// <summary>Popups, triggers, animations and looks that the game may ask for in vain on this journey.</summary>
    protected virtual string[] MayLack => [];

    /// <summary>Goes the whole way, and returns a line for each thing that was wrong.</summary>
    public List<string> Travel()
    {
        using MissList misses = new(MayLack);
        List<string> problems = [];
        try { Run(); }
        catch (JourneyException problem) { problems.Add(problem.Message); }
        return [.. problems, .. misses.Lines];
    }
}
