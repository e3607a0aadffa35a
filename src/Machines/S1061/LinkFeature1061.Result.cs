/*
 * Pays out the link once no respin follows. OnResult lines up the jackpot wins, then takes the
 * held symbols of open rows in the grid's order and passes each with its record to Collect, which
 * finds the amount by kind: coins from the record, a jackpot from its queue, a wheel from where it
 * stops. SetLinkWinCoin then receives the amount. ShowHeldCoins uses the same set of symbols for
 * the running total during the respins.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The open rows are collected, column by column.</summary>
partial class LinkFeature1061
{
    const SymbolVisualType resultVisual = SymbolVisualType.Etc4, hitjackpotVisual = SymbolVisualType.Etc9;

    public JackpotHUD1061 jackpotHUD;
    public SceneObject sumPanel;
    public Text sumText;
    public CoinFlights coinFlights;
    public SoundPlayer collectSound, jackpotBellSound;
    public float resultSymbolTime = 0.03f, resultStartDelayTime = 0.7f, resultEndDelayTime = 0.9f, jackpotSymbolHitTime = 1;

    IEnumerable<StickySymbolInfo> PayingSymbols => stickyList.Where(held => !held.isUpgrade && IsValidAppear(held.ReelIndex));

    /// <summary>Jackpots and wheels come on top, since their amounts aren't settled yet.</summary>
    void ShowHeldCoins() => currentLinkHUD.heldCoins.Content = PayingSymbols.Sum(held =>
    {
        ExtraInfo1061.RespinInfo record = extraInfo.GetRespinInfo(held.ReelIndex)!;
        // Coins of 500 with 200 from upgrades count 700; a mini, stored as -5, counts just the
        // 200. For a wheel the pay value is a symbol id and no amount, so it is taken as 0.
        return (held.linkSymbol.Symbol.id == WHEEL_SYMBOL_ID ? 0 : Math.Max(0, record.PayValue)) + record.ResultUpgradeValue;
    }).ToComma();

    IEnumerator OnResult()
    {
        extraInfo.SetOverlapLinkJackpotList();
        currentLinkHUD.Close();
        sumPanel.SetActive(true);
        sumText.SetNumber(0, true);
        yield return Wait.Seconds(resultStartDelayTime);
        foreach (StickySymbolInfo held in PayingSymbols.OrderBy(held => Array.IndexOf(grid.Order, held.ReelIndex)))
        {
            int row = held.ReelIndex / COLUMN_COUNT;
            // Lifts the row to the top order while its symbol is collected, so that lower rows
            // don't cover the hit.
            stickyRootsOrder[row].sortingOrder = STICKY_MAX_ORDER;
            yield return Collect(held.linkSymbol, extraInfo.GetRespinInfo(held.ReelIndex)!);
            yield return Wait.Seconds(resultSymbolTime);
            stickyRootsOrder[row].sortingOrder = STICKY_ORDER_DEFAULT[row];
        }
        yield return Wait.Seconds(resultEndDelayTime);
    }

    IEnumerator Collect(LinkSymbol1061 link, ExtraInfo1061.RespinInfo record)
    {
        long coins = record.PayValue;
        // Coins of 800 give grade 0, a major gives -3. A wheel gets its grade from its stop below.
        int grade = (int)Math.Min(0, coins);
        if (link.Symbol.id == WHEEL_SYMBOL_ID)
        {
            LinkSymbolManager1061.LinkSymbolInfo? stop = linkSymbolManager.GetLinkSymbolInfo($"{record.PayValue}");
            if (stop is not null)
                yield return link.OnSpinResult(stop.id);
            grade = stop is { IsjackpotType: true, IsWheelType: false } ? (int)stop.jackpotType : 0;
            // The queues hold just cells whose own pay value is a jackpot, so a wheel's win comes
            // from its record.
            coins = record.ResultJackpotValue;
            link.Symbol.SetVisual(grade < 0 ? hitjackpotVisual : SymbolVisualType.Hit, 0);
            yield return Wait.Seconds(jackpotSymbolHitTime);
            if (stop is null)
                yield break;
            if (grade < 0)
                RingJackpot(grade);
        }
        else if (grade < 0)
        {
            coins = extraInfo.GetOverlapLinkJackpot(grade);
            RingJackpot(grade);
            link.Symbol.SetVisual(hitjackpotVisual, 0);
            yield return Wait.Seconds(jackpotSymbolHitTime);
        }
        if (grade < 0)
        {
            // Settled before the popup opens, so that the popup and the win total get the same
            // amount.
            coins = slotMachine.GetCachedJackpotCoins(grade, coins);
            yield return slotMachine.OpenJackpotPopup(grade, record.ResultUpgradeValue, coins);
        }
        OnResultSymbol(link.Symbol);
        yield return slotMachine.SetLinkWinCoin(coins + record.ResultUpgradeValue);
        jackpotHUD.OnIdle();
    }

    void RingJackpot(int grade)
    {
        jackpotHUD.OnHit(grade);
        jackpotBellSound.Play();
    }

    void OnResultSymbol(Symbol symbol)
    {
        symbol.SetVisual(resultVisual, 0);
        // Changes the alpha alone and keeps the tint; LinkSymbol1061.OnEnable makes its figure
        // white again for the next use.
        if (symbol.GetVisualElement()?.skeletonAnimation is { } figure)
            figure.color = figure.color.WithAlpha(slotMachine.dimmedSymbolData.onColor.A);
        collectSound.Play();
        coinFlights.Fly(symbol.Transform.Position, sumText.Transform.Position);
    }
}
