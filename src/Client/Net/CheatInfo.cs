namespace SlotGame.DeveloperTools;

/// <summary>What a developer wants the next spins to show. Nothing in play sets it.</summary>
public static class CheatInfo
{
    /// <summary>Below 0 there is none.</summary>
    public static int cheatkey = -1;

    public static int[]? symbols;
}
