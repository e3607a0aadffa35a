namespace Pelmora.Server;

public enum FaultKind
{
    /// <summary>The answer comes later.</summary>
    Delay,

    /// <summary>The request never arrives, and the connection breaks.</summary>
    LoseRequest,

    /// <summary>The request is carried out, but the connection breaks before the answer.</summary>
    LoseAnswer,

    /// <summary>The request is lost, and the answer before it comes once more in its place.</summary>
    Repeat,

    /// <summary>Half of the answer arrives.</summary>
    Garble,

    /// <summary>The request isn't carried out, and the HTTP status says so.</summary>
    HttpError,

    /// <summary>The game refuses the request.</summary>
    Refuse,
}

/// <param name="Target">A game request by name, such as "spin", or the beginning of a path. Empty for any.</param>
/// <param name="Times">How often it happens.</param>
public sealed record Fault(FaultKind Kind, string Target = "", int Times = 1)
{
    public TimeSpan Delay { get; init; } = TimeSpan.FromSeconds(1);

    /// <summary>So many answers go well first.</summary>
    public int After { get; init; }

    public int Code { get; init; } = 1;

    public string Error { get; init; } = "refused";
}

/// <summary>What goes wrong on the way, on request of whoever tests a client.</summary>
public sealed class Faults
{
    readonly List<Fault> waiting = [];

    /// <summary>How many have happened so far.</summary>
    public int Happened { get; private set; }

    public void Add(Fault fault)
    {
        lock (waiting)
            waiting.Add(fault);
    }

    public void Clear()
    {
        lock (waiting)
            waiting.Clear();
    }

    public bool IsEmpty => waiting.Count == 0;

    /// <summary>Uses up the first fault that is meant for one of the names.</summary>
    internal Fault? Take(string path, string request)
    {
        lock (waiting)
        {
            int index = waiting.FindIndex(fault => fault.Target == "" || fault.Target == request
                || (fault.Target[0] == '/' && path.StartsWith(fault.Target, StringComparison.Ordinal)));
            if (index < 0)
                return null;
            Fault fault = waiting[index];
            if (fault.After > 0)
            {
                waiting[index] = fault with { After = fault.After - 1 };
                return null;
            }
            Happened++;
            if (fault.Times > 1)
                waiting[index] = fault with { Times = fault.Times - 1 };
            else
                waiting.RemoveAt(index);
            return fault;
        }
    }
}
