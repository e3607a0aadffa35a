/*
 * Sends the values of coins and lanterns across the board as flights, into new lanterns during the
 * respins and into the total at the end. AbsorbCoinValueToNewLantenrs fills the lanterns of the
 * present respin one by one, and MoveCoinValueToLantern launches a flight per source, each in a
 * coroutine of its own. ResultState does the like through AbsorbAllToTotal and MoveToTotal. Nobody
 * joins the flights again, so the waits after a launch must be long enough for them to land before
 * shared counters and sums are used further.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Values fly into new lanterns, and at the end to the total.</summary>
partial class LinkFeature1028
{
    const int Cells = 15;

    public DimPanel linkDimPanel;
    public SceneObject absorbPoolRoot, linkResultFxPoolRoot;
    public LinkBnsFx1028 linkBnsFxTemplate;
    public LinkCountFX1028 linkResultFxTemplate;
    public float absorbInterval = 0.75f, absorbBN1Interval = 0.3f, absorbBN2EachInterval = 0.4f, absorbBN3EachInterval = 0.4f, absorbLanternGradeUPDelay = 0.3f;
    public float absorbEndDelay = 0.4f, updateAllValueDelay = 0.3f, updateAllValueDuration = 0.75f, absorbMoveDuration = 1;
    public float resultToalOpenDuration = 1, resultUIOpenDuration = 0.5f, resultEndDelay = 1, resultTotalSumDuration = 0.2f, resultbMoveDuration = 1;
    /// <summary>After a coin, a gold lantern and a jade one.</summary>
    public float[] resultIntervals = [0.3f, 0.6f, 0.8f];
    public Curve absorbCurve = Curve.EaseInOut(), resultMoveCurve = Curve.EaseInOut();
    public Transform resultMoveDest;
    public SoundPlayer sndAbsorb, sndResult1, sndRecoverey, sndResultMoveStart, sndMoveCompleteY, sndMoveCompleteG;
    [Authored(Min = Cells)] public SoundPlayer[] sndAbsorbEnd = [], sndResultMoveEnd = [];

    SceneObjectPool<LinkBnsFx1028> poolBnsFX;
    SceneObjectPool<LinkCountFX1028> poolResultFX;
    /// <summary>
    /// Flights landed so far in the present series, and so the index of the next arrival sound.
    /// Each series starts again at 0.
    /// </summary>
    int absorbMoveCount, resultMoveCount;

    public IEnumerator ResultState()
    {
        sndResult1.Play();
        // The count clips answer to 0 and up, so -1 keeps them from taking over while the total is
        // shown.
        linkUI.SetInt(ANIM_COUNT, -1);
        linkUI.SetTrigger(ANIM_TOTAL);
        yield return Wait.Seconds(resultToalOpenDuration);
        yield return AbsorbAllToTotal();
        yield return Wait.Seconds(resultEndDelay);
        // Sets the total outright instead of relying on the sum of the flights. It has to follow
        // the last landing, which would otherwise add its value on top.
        UpdateTotalValue(allValue);
        RecoveryLinkSymbols();
        linkUI.SetTrigger(ANIM_END);
        yield return Wait.Seconds(resultUIOpenDuration);
    }

    LinkSymbol1028 SymbolOf(CoinManager1028.CoinInfo coin) => cells.SymbolIn(coin.pos).GetComponent<LinkSymbol1028>()!;

    void UpdateTotalValue(long value) => totalwin.SetNumber(totalValue = value, true, resultTotalSumDuration, EasingFunction.Ease.Linear);

    void PlayLanternArrival(string id) => (id switch { BN2 => sndMoveCompleteY, BN3 => sndMoveCompleteG, _ => null })?.Play();

    IEnumerator AbsorbCoinValueToNewLantenrs()
    {
        linkDimPanel.Show();
        // False sorts before true, so gold lanterns fill before jade ones, which also take what
        // the gold ones hold. Gold at 9 with jade at 2 and 6 gives the order 9, 2, 6.
        foreach (CoinManager1028.CoinInfo lantern in CoinsSoFar.Where(coin => coin.spin == currentSpinOrder && coin.id != BN1).OrderBy(coin => (coin.id == BN3, coin.pos)))
        {
            yield return MoveCoinValueToLantern(lantern);
            yield return Wait.Seconds(absorbInterval);
        }
        linkDimPanel.Hide();
        yield return Wait.Seconds(absorbEndDelay);
        foreach (CoinManager1028.CoinInfo lantern in CoinsSoFar.Where(coin => coin.id != BN1))
            SymbolOf(lantern).Loop();
    }

    /// <summary>
    /// A gold lantern takes coins only. The sources fly in order of id: coins, then gold, then
    /// jade, and within one id in the order of CoinsSoFar.
    /// </summary>
    IEnumerator MoveCoinValueToLantern(CoinManager1028.CoinInfo lantern)
    {
        // A jade lantern takes neither itself nor one whose turn is still to come.
        List<CoinManager1028.CoinInfo> infos = [.. CoinsSoFar
            .Where(coin => coin.id == BN1 || lantern.id == BN3 && (coin.id == BN2 || coin.spin < lantern.spin || coin.pos < lantern.pos))
            .OrderBy(coin => coin.id, StringComparer.Ordinal)];
        long sum = absorbMoveCount = 0;
        foreach ((int i, CoinManager1028.CoinInfo coin) in infos.Index())
        {
            if (i > 0 && infos[i - 1].id != coin.id)
                yield return Wait.Seconds(absorbLanternGradeUPDelay);
            sum += coin.value;
            // The flight carries the sum up to its own coin: values of 100, 250 and 50 make the
            // lantern read 100, 350, 400. Equal flight times keep the landings in the order of
            // launch.
            StartRoutine(MoveAbsorbableSymbols(SymbolOf(coin), SymbolOf(lantern), sum));
            if (i < infos.Count - 1)
                yield return Wait.Seconds(coin.id switch { BN1 => absorbBN1Interval, BN2 => absorbBN2EachInterval, _ => absorbBN3EachInterval });
        }
        // Counted from the last launch, so that flight has landed before the counter rises and
        // before the next lantern resets absorbMoveCount.
        yield return Wait.Seconds(absorbMoveDuration + updateAllValueDelay);
        sndUpdateAllValue.Play();
        UpdateAllValue(allValue + sum, true);
        yield return Wait.Seconds(updateAllValueDuration);
    }

    IEnumerator MoveAbsorbableSymbols(LinkSymbol1028 start, LinkSymbol1028 lantern, long sum)
    {
        sndAbsorb.Play();
        start.Give();
        LinkBnsFx1028 flight = poolBnsFX.Get();
        yield return flight.Move(start.symbol.id, start.Transform.Position, lantern.Transform.Position, absorbMoveDuration, absorbCurve);
        lantern.Receive($"{sum}");
        sndAbsorbEnd[absorbMoveCount++].Play();
        PlayLanternArrival(start.symbol.id);
        poolBnsFX.Return(flight);
    }

    IEnumerator AbsorbAllToTotal()
    {
        resultMoveCount = 0;
        foreach (CoinManager1028.CoinInfo coin in CoinsSoFar)
        {
            StartRoutine(MoveToTotal(SymbolOf(coin), coin.value));
            // Cell 14 is the last one that CoinsSoFar can yield, so nothing follows it that would
            // need an interval.
            if (coin.pos < Cells - 1)
                yield return Wait.Seconds(resultIntervals[coin.id switch { BN1 => 0, BN2 => 1, _ => 2 }]);
        }
        // The last value takes off only after TurnOff, 0.5 s by default, and so lands later than
        // this wait ends. The resultEndDelay in ResultState covers the rest.
        yield return Wait.Seconds(resultbMoveDuration);
    }

    IEnumerator MoveToTotal(LinkSymbol1028 start, long value)
    {
        sndResultMoveStart.Play();
        yield return start.TurnOff();
        LinkCountFX1028 flight = poolResultFX.Get();
        yield return flight.Move(start.symbol.id, start.Transform.Position, resultMoveDest.Position, resultbMoveDuration, resultMoveCurve);
        linkUI.SetTrigger(ANIM_HIT);
        UpdateTotalValue(totalValue + value);
        sndResultMoveEnd[resultMoveCount++].Play();
        PlayLanternArrival(start.symbol.id);
        poolResultFX.Return(flight);
    }

    void RecoveryLinkSymbols()
    {
        sndRecoverey.Play();
        foreach (CoinManager1028.CoinInfo coin in CoinsSoFar)
            SymbolOf(coin).TurnOn();
    }
}
