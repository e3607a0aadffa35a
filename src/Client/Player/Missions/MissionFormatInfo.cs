/*
 * Maps the server's mission name to a MissionFormatType once, in the constructor, and builds the
 * sentence on demand from a table keyed by that type. GetFormat chooses its argument list by the
 * entry's HasRequirement flag, so flag and placeholders must agree. A new kind needs both an enum
 * member and a table entry; if either is missing, the raw name is shown. MissionNumbers.Describe
 * passes the goal in already rounded up.
 */
namespace Keltro.User;

using System.Globalization;
using global::SlotGame;

/// <summary>Turns what the server says of a mission into the sentence that the player reads.</summary>
public class MissionFormatInfo
{
    /// <summary>The values of a format stand in this order: colour, goal, requirement if there is one, prefix, line break.</summary>
    static readonly Dictionary<MissionFormatType, (string Format, bool HasRequirement)> formats = new()
    {
        [MissionFormatType.spin] = ("{2}Make <color={0}>{1}</color> normal spins.", false),
        [MissionFormatType.time] = ("{2}Collect lobby coins{3}bonus <color={0}>{1}</color> times.", false),
        [MissionFormatType.bettotal] = ("{2}Bet <color={0}>{1}</color> coins.", false),
        [MissionFormatType.wintotal] = ("{2}Win <color={0}>{1}</color> coins.", false),
        [MissionFormatType.paywin] = ("{3}Win <color={0}>{2}</color> coins in{4}one spin <color={0}>{1}</color> times.", true),
        [MissionFormatType.paybet] = ("{3}Spin <color={0}>{1}</color> times with{4}min bet of <color={0}>{2}</color>.", true),
        [MissionFormatType.lvup] = ("{2}Level up <color={0}>{1}</color> times.", false),
        [MissionFormatType.big] = ("{2}Get big win <color={0}>{1}</color> times.", false),
        [MissionFormatType.huge] = ("{2}Get huge win <color={0}>{1}</color> times.", false),
        [MissionFormatType.mega] = ("{2}Get mega win <color={0}>{1}</color> times.", false),
        [MissionFormatType.epic] = ("{2}Get epic win <color={0}>{1}</color> times.", false),
        [MissionFormatType.free] = ("{2}Trigger free spins{3}<color={0}>{1}</color> times.", false),
        [MissionFormatType.golden] = ("{2}Collect <color={0}>{1}</color> golden chests.", false),
        [MissionFormatType.fish] = ("{2}Get <color={0}>{1}</color> fish.", false),
    };

    public MissionFormatInfo(string mission, long value, long requirement)
    {
        Mission = mission;
        Value = value;
        Requirement = requirement;
        // IsDefined compares a string with the member names exactly, so "Spin" and "5" both become
        // none. Parse alone would accept "5" as paywin.
        type = Enum.IsDefined(typeof(MissionFormatType), mission) ? Enum.Parse<MissionFormatType>(mission) : MissionFormatType.none;
    }

    public MissionFormatType type { get; }

    public string Mission { get; }

    /// <summary>The goal.</summary>
    public long Value { get; }

    /// <summary>What a spin must at least bet or win to count.</summary>
    public long Requirement { get; }

    /// <summary>A kind that this client doesn't know yet is told by its name.</summary>
    public string GetFormat(MissionFormatColor missionFormatColor, string prefix, string linebreak)
    {
        // The type none has no entry, so it ends here too; colour, prefix and line break then go
        // unused.
        if (!formats.TryGetValue(type, out (string Format, bool HasRequirement) found))
            return Mission;
        string color = GetColor(missionFormatColor);
        // With a requirement the goal is a count and printed as it is: for paywin with Value 5,
        // {1} gives "5" and {2} the requirement through ToGeneralKMB. Without one the goal itself
        // goes through ToGeneralKMB, and prefix and line break move from {3} and {4} to {2} and
        // {3}.
        return found.HasRequirement
            ? string.Format(CultureInfo.InvariantCulture, found.Format, color, Value, Requirement.ToGeneralKMB(), prefix, linebreak)
            : string.Format(CultureInfo.InvariantCulture, found.Format, color, Value.ToGeneralKMB(), prefix, linebreak);
    }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"mission : {Mission}, value : {Value}, requirement : {Requirement}");

    /// <summary>
    /// Yellow has no case of its own and takes the default.
    /// </summary>
    static string GetColor(MissionFormatColor color) => color switch
    {
        MissionFormatColor.Pink => "#ff00ff",
        MissionFormatColor.Brown => "#A5310C",
        MissionFormatColor.White => "#FFFFFF",
        _ => "#ffff00",
    };
}
