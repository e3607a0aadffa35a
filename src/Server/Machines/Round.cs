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

    public int[] Cells { get; set; } = [];

    public List<SpinData.Pay> Pays { get; } = [];

    /// <summary>Multiplies all line wins.</summary>
    public int Multiplier { get; set; } = 1;

    public bool StartsFreeSpins { get; set; }

    public bool StartsRespins { get; set; }

    /// <summary>What the client is told.</summary>
    public SpinData Record { get; } = new();

    /// <summary>What goes to the player's balance now.</summary>
    public long Credit { get; set; }

    /// <summary>Whoever is told "yes" has to bring it about. A wish that nobody has asked for is an error.</summary>
    public bool Wants(string scenario)
    {
        IsGranted |= Wanted == scenario;
        return Wanted == scenario;
    }

    /// <summary>For outcomes that read <see cref="Wanted"/> themselves.</summary>
    public void Grant() => IsGranted = true;

    /// <summary>A win that no line made. Multipliers of line wins leave it alone.</summary>
    /// <param name="feature">From 1; each machine numbers its own.</param>
    public void PayFeature(int feature, long coins, long mask = 0, int jackpot = -1) =>
        Pays.Add(new SpinData.Pay { pos = mask, ori = coins, pay = coins, mul = 1, feature = feature, jp = jackpot });

    /// <summary>The whole win, by the same sum that the client shows.</summary>
    public long Win
    {
        get
        {
            long lines = 0, features = 0;
            foreach (SpinData.Pay pay in Pays)
                if (pay.feature > 0)
                    features += pay.pay;
                else
                    lines += pay.pay;
            return lines * Math.Max(1, Multiplier) + features;
        }
    }
}
