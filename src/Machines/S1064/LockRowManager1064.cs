/*
 * Passes each landed key to every locked row, and on Initialize gives a row beyond the end of
 * CurrentUnlockSymbolCount a count of 0, which opens it.
 */
namespace SlotGame.Machine.S1064;

using Pelmora.Engine;

public sealed class LockRowManager1064 : Component
{
    /// <summary>From the lowest.</summary>
    public LockRow1064[] lockRows = [];

    public void Initialize(ExtraInfo1064 extraInfo)
    {
        for (int i = 0; i < lockRows.Length; i++)
            lockRows[i].Initialize(extraInfo.CurrentUnlockSymbolCount.ElementAtOrDefault(i));
    }

    /// <summary>A key has landed.</summary>
    public void OnAppear()
    {
        foreach (LockRow1064 row in lockRows)
            row.OnCountDown();
    }
}
