/*
 * Plays what upgrade symbols do after a respin. UpgradeSymbolAppear goes through the upgrades that
 * reach a cell, lights and joins their chain, spins the symbol to its result and adds the amount
 * to the chained symbols. What it leaves on screen is cleared through onUpgradeEnd, which
 * SpinStart calls before the cells turn again. DrawLine redraws the chains without the spin when
 * the link is set up.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>An upgrade symbol chains the coins around it, spins for an amount, and adds that to each.</summary>
partial class LinkFeature1061
{
    public ChainController1061 chainController;
    public SoundPlayer chainSound, upgradeSound;
    public float redOpenTime = 1, upgradeHitTime = 1, upgradeTime = 1;

    /// <summary>
    /// Runs once at the next SpinStart; LinkEnd drops it without a call.
    /// </summary>
    Action? onUpgradeEnd;

    /// <summary>With the symbol's own cell, which may be all that joins the others.</summary>
    static List<int> OutlineOf(ExtraInfo1061.UpgradeSymbolInfo upgrade) => [upgrade.ReelIndex, .. upgrade.UpgradeSyms];

    IEnumerable<LinkSymbol1061> ChainedBy(ExtraInfo1061.UpgradeSymbolInfo upgrade) =>
        upgrade.UpgradeSyms.Select(cell => LinkSymbolManager1061.GetLinkSymbol(grid.SymbolAt(cell))).OfType<LinkSymbol1061>();

    /// <summary>The chains of the last respin, for a player who comes back.</summary>
    IEnumerator DrawLine()
    {
        foreach (ExtraInfo1061.UpgradeSymbolInfo upgrade in extraInfo.GetUpgradeRespinInfo().ToArray())
        {
            // This routine runs beside the set-up, so a respin may begin meanwhile; no further
            // line is started over turning cells.
            if (grid.Cells.IsBusy)
                yield break;
            // Set before the drawing, so that a respin that starts during it still clears the
            // lines.
            onUpgradeEnd = chainController.Initialize;
            yield return chainController.DrawLines(OutlineOf(upgrade));
        }
    }

    IEnumerator UpgradeSymbolAppear()
    {
        // Also a symbol that has nothing to add has to let go of its cell.
        if (stickyList.Exists(held => held.isUpgrade))
            onUpgradeEnd = OnUpgradeClose;
        foreach (ExtraInfo1061.UpgradeSymbolInfo upgrade in extraInfo.GetUpgradeRespinInfo().Where(upgrade => upgrade.UpgradeSyms.Count > 0))
        {
            if (LinkSymbolManager1061.GetLinkSymbol(grid.SymbolAt(upgrade.ReelIndex)) is not { } source)
                continue;
            source.Symbol.SetVisual(SymbolVisualType.Hit, 0);
            chainController.DrawLine([upgrade.ReelIndex], true);
            yield return Wait.Seconds(upgradeHitTime);

            // They open together, each in its own routine; the single wait below covers the
            // opening for the whole chain.
            foreach (LinkSymbol1061 chained in ChainedBy(upgrade))
                StartRoutine(chained.SetRedOpenAnimation(redOpenTime));
            chainSound.Play();
            yield return chainController.DrawLines(OutlineOf(upgrade));
            yield return Wait.Seconds(redOpenTime);

            string symbolID = GetUpgradeResultID($"{upgrade.DirectPayID}");
            if (symbolID == "")
                yield break;
            linkSymbolManager.UpdateShowingWheelSymbol_Link(source, upgrade.ReelIndex);
            yield return source.OnSpinResult(symbolID);

            upgradeSound.Play();
            // A value of 0 adds nothing and just plays the upgrade look on the source.
            source.SetUpgradeValue(0, true);
            // With an amount of 500 and three coins in the chain, each shows 500 more, 1500 in
            // all.
            foreach (LinkSymbol1061 chained in ChainedBy(upgrade))
                chained.SetUpgradeValue(upgrade.CurrentValue, true);
            yield return Wait.Seconds(upgradeTime);
        }
    }

    string GetUpgradeResultID(string id) => linkSymbolManager.GetLinkSymbolInfo(id)?.id ?? "";

    void OnUpgradeClose()
    {
        foreach (ExtraInfo1061.UpgradeSymbolInfo upgrade in extraInfo.GetUpgradeRespinInfo())
        {
            LinkSymbolManager1061.GetLinkSymbol(grid.SymbolAt(upgrade.ReelIndex))?.SetRedCloseAnimation();
            foreach (LinkSymbol1061 chained in ChainedBy(upgrade))
            {
                chained.SetRedCloseAnimation();
                chained.Symbol.SetVisual(loopVisual, 0);
            }
        }
        chainController.Initialize();
        // Comes last, as the loops above still look up the symbols on the grid by the upgrade's
        // cell.
        RemoveUpgradeStickySymbol();
    }

    void RemoveUpgradeStickySymbol()
    {
        foreach (StickySymbolInfo held in stickyList.Where(held => held.isUpgrade))
            grid.ReelAt(held.ReelIndex).RemoveStickyMainSymbol(0, false);
        stickyList.RemoveAll(held => held.isUpgrade);
    }
}
