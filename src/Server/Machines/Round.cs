namespace Pelmora.Server.Machines;

using SlotGame.Machine;

public enum RoundKind
{
    /// <summary>Started by the player, who pays for it.</summary>
    Paid,
    Free,
    Respin,
    Link,

    /// <summary>No spin, but a choice or another action of the player's.</summary>
    Action,
}

/// <summary>One spin, choice or other action while it is being decided.</summary>
public sealed class Round(MachineState state, Dice dice)
{
    List<object>? kept;
    List<string>? marks;

    public MachineState State => state;

    public Dice Dice => dice;

    public RoundKind Kind { get; internal set; } =
        state.LinkLeft > 0 ? RoundKind.Link
        : state.RespinsLeft > 0 ? RoundKind.Respin
        : state.FreeLeft > 0 ? RoundKind.Free
        : RoundKind.Paid;

    /// <summary>The situation that must come about: forced by a developer, or bought. One of the machine's scenarios.</summary>
    public string Wanted { get; set; } = "";

    /// <summary>Whether the outcomes have recognised what is wanted.</summary>
    public bool IsGranted { get; private set; }

    /// <summary>Why what was wanted hasn't come about, or null.</summary>
    public string? Fault { get; internal set; }

    /// <summary>The symbols that must come about, one reel set after the other, or null.</summary>
    public int[]? Forced { get; init; }

    /// <summary>The reels that spin.</summary>
    public ReelSet Reels { get; set; } = null!;

    /// <summary>What they stop on, as the client is told.</summary>
    public int[] Cells { get; set; } = [];

    /// <summary>What the following sets stop on, by their names.</summary>
    public Dictionary<string, int[]> Followers => field ??= [];

    public List<Window> Windows { get; } = [];

    /// <summary>The name of the action that was played; empty for a spin.</summary>
    public string Act { get; internal set; } = "";

    /// <summary>What has happened, for measurements to count.</summary>
    public IReadOnlyList<string> Marks => marks ?? (IReadOnlyList<string>)[];

    public List<SpinData.Pay> Pays { get; } = [];

    /// <summary>Multiplies all line wins.</summary>
    public int Multiplier { get; set; } = 1;

    /// <summary>Set by outcomes that count their free spins themselves.</summary>
    public bool IsFreeSpin
    {
        get => field || Kind == RoundKind.Free;
        set;
    }

    public bool StartsFreeSpins { get; set; }

    public bool StartsRespins { get; set; }

    /// <summary>What the client is told.</summary>
    public SpinData Record { get; } = new();

    /// <summary>What goes to the player's balance now.</summary>
    public long Credit { get; set; }

    /// <summary>How many of the forced symbols have been shown.</summary>
    internal int ForcedUsed { get; set; }

    /// <summary>Keeps what a step has decided for a later one, such as the extras. The last one of each type counts.</summary>
    public T Keep<T>(T decided)
        where T : notnull
    {
        (kept ??= []).Add(decided);
        return decided;
    }

    /// <summary>What was kept of a type, or its default.</summary>
    public T? Find<T>() => kept?.FindLast(decided => decided is T) is T found ? found : default;

    public void Mark(string what)
    {
        if (!HasMark(what))
            (marks ??= []).Add(what);
    }

    public bool HasMark(string what) => marks is not null && marks.Contains(what);

    /// <summary>Whether something comes about: when it is wanted, else by chance, but never in the way of something else that is wanted.</summary>
    public bool Happens(string scenario, double chance)
    {
        bool happens = Wants(scenario) || (Wanted == "" && dice.Hits(chance));
        if (happens)
            Mark(scenario);
        return happens;
    }

    /// <summary>Whoever is told "yes" has to bring it about. A wish that nobody has asked for is an error.</summary>
    public bool Wants(string scenario)
    {
        IsGranted |= Wanted == scenario;
        return Wanted == scenario;
    }

    /// <summary>For outcomes that read <see cref="Wanted"/> themselves.</summary>
    public void Grant() => IsGranted = true;

    /// <summary>A win that no line made. Multipliers of line wins leave it alone.</summary>
    /// <param name="feature">Each machine numbers its own. 1 is the link's, if there is one and its sheet doesn't say otherwise.</param>
    public void PayFeature(int feature, long coins, long mask = 0, int jackpot = -1) =>
        Pays.Add(new SpinData.Pay { pos = mask, ori = coins, pay = coins, mul = 1, feature = feature, jp = jackpot });

    /// <summary>The whole win, by the same sum that the client shows.</summary>
    public long Win
    {
        get
        {
            long win = WinOf(Pays);
            foreach (Window window in Windows)
                win += WinOf(window.Pays);
            return win;
        }
    }

    /// <summary>What one of the round's pays brings.</summary>
    public long WinOf(SpinData.Pay pay) => pay.feature > 0 ? pay.pay : pay.pay * Math.Max(1, Multiplier);

    long WinOf(List<SpinData.Pay> pays)
    {
        long win = 0;
        foreach (SpinData.Pay pay in pays)
            win += WinOf(pay);
        return win;
    }
}
