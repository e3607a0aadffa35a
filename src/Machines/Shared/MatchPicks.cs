namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// What picks uncover when the server names only the kind that has won: any kind may show, but no other comes often enough to win.
/// </summary>
/// <param name="kinds">They count from 0.</param>
/// <param name="needed">So many of one kind end the picks.</param>
public sealed class MatchPicks(int kinds, int won, int needed = 3)
{
    readonly int[] counts = new int[kinds];

    public bool IsOver => counts[won] >= needed;

    /// <summary>The kind under the next cover, and how many of it show with this one.</summary>
    public (int Kind, int Count) Draw()
    {
        int kind = Chance.Range(0, kinds);
        if (counts[kind] == needed - 1)
            kind = won;
        return (kind, ++counts[kind]);
    }
}
