namespace Pelmora.Server.Machines;

/// <summary>What a player's picks uncover, in their order, wherever they are made. The prize is decided first.</summary>
public static class PickPlan
{
    /// <summary>Picks that end when the prize has come so often, as no other kind has.</summary>
    /// <param name="kinds">The board holds each of them as often as it takes to win it.</param>
    /// <returns>The picks, and what stays covered.</returns>
    public static (int[] Picks, int[] Covered) Match(Dice dice, int prize, IEnumerable<int> kinds, int needed = 3)
    {
        List<int> picks = [.. Enumerable.Repeat(prize, needed - 1)];
        List<int> rest = [];
        foreach (int other in kinds.Where(kind => kind != prize))
        {
            int picked = dice.Below(needed);
            picks.AddRange(Enumerable.Repeat(other, picked));
            rest.AddRange(Enumerable.Repeat(other, needed - picked));
        }
        return ([.. dice.Shuffled(picks), prize], dice.Shuffled(rest));
    }
}
