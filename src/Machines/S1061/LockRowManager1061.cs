/*
 * Spreads coin counts over the row locks and lets one opening lead to the next. When a row has
 * counted out, OnCountDownUnlockRow counts the coins in that row against the locks that remain,
 * which may open another. With the blue pot the counts are bypassed, and SetIncludeBluePotDisable
 * opens the rows in turn.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;

/// <summary>The locks of the four upper rows.</summary>
public sealed class LockRowManager1061 : Component
{
    /// <summary>From the top.</summary>
    public LockRow1061[] lockRows = [];
    public float closeIntervalTime = 0.55f;

    ExtraInfo1061 extraInfo;
    LinkFeature1061 linkFeature;

    public bool IsOpening => Array.Exists(lockRows, row => row.CurrentState == LockRow1061.State.Unlock);

    /// <param name="init">False when the player comes back into the link.</param>
    public void Initialize(ExtraInfo1061 extraInfo, LinkFeature1061 linkFeature, bool init)
    {
        this.extraInfo = extraInfo;
        this.linkFeature = linkFeature;
        // Rows missing from CurrentUnlockRowCount get 0 and so start open, as all do with the blue
        // pot.
        foreach ((int index, LockRow1061 row) in lockRows.Index())
            row.Initialize(extraInfo.IncludeBluePot ? 0 : extraInfo.CurrentUnlockRowCount.ElementAtOrDefault(index), index, OnCountDownUnlockRow);
        // The counts were just set to 0, so locking the rows again fills in their default counts.
        // On a return to the link they stay open.
        if (extraInfo.IncludeBluePot && init)
            SetEnableAll();
    }

    public void SetEnableAll() => Array.ForEach(lockRows, row => row.CurrentState = LockRow1061.State.Locked);

    public void OnAppearSymbol(int count) => Array.ForEach(lockRows, row => row.SetAppearSymbolCountDown(count));

    public void OnAppearUnlock() => OnAppearSymbol(extraInfo.UnlockMaxCount);

    /// <summary>
    /// Indices count from the top, so rows below the last lock are always in play.
    /// </summary>
    public bool IsValidLockRow(int rowIndex) => rowIndex >= lockRows.Length || lockRows[rowIndex].CurrentState == LockRow1061.State.Disable;

    /// <summary>The blue pot opens all rows, from the lowest.</summary>
    public IEnumerator SetIncludeBluePotDisable()
    {
        // The rows go from Locked straight to Disable, so OnUnlock is not called and IsOpening
        // stays false. At 0.55 seconds each, four rows take 2.2 seconds.
        foreach (LockRow1061 row in Enumerable.Reverse(lockRows))
        {
            row.SpringOpen();
            yield return Wait.Seconds(closeIntervalTime);
            row.CurrentState = LockRow1061.State.Disable;
        }
    }

    void OnCountDownUnlockRow(int index) => OnAppearSymbol(linkFeature.GetLinkSymbolToRow(index).Count);
}
