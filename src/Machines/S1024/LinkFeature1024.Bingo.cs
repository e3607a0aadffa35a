/*
 * Follows the coins on the link's board from complete lines to the final collection.
 * BingoLineState finds the lines that have just been filled, strikes them one by one and then
 * marks cells that alone are missing from a line. At the end, Result closes the markers left over,
 * strikes all the lines again and sends the coins one after another to the target while the win
 * counts up. The list of complete lines and the table of markers are shared by these steps, and
 * trails and markers come from pools to which they have to be returned.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The bingo's lines, the cells that would complete one, and the collection.</summary>
partial class LinkFeature1024
{
    public const string BINGO_RESULT_TRIGGER = "multi", BINGO_CHANCE_TRIGGER_CLOSE = "Close";

    const int PreparedTrails = 3, PreparedChances = 5;
    const float TrailStartTime = 0.1f;

    /// <summary>
    /// Holds the cell numbers of each line. The index in this table is the line's number in
    /// hitSymbolList and in bingoLineStrokes, so the strokes must be in the same order.
    /// </summary>
    static readonly int[][] bingoHitLists = Sheet1024.BingoLines;
    static readonly int[] ALL_WIN_MULTIPLAY_VALUES = Sheet1024.Multipliers;

    public Color coinSymbolChangeColor = new(0.6f, 0.6f, 0.6f, 1);
    public Animator bingoResultAnimator;
    public float bingoResultPopupTime = 1.5f, bingoResultTrailTime = 0.45f;
    public float bingoLineHitDelayTime = 0.45f, bingoLineHitDelayTimeInSpin = 0.7f, bingoLintHitDelayTimeStart = 0.3f;
    public float bingoHitEndTime = 0.3f, bingoLineHitStartDelayTime = 0.4f;
    /// <summary>For every line a stroke through its cells, which plays whenever it is shown.</summary>
    public SceneObject[] bingoLineStrokes = [];
    public SceneObject lineTrailPool;
    public Transform lineTrailTarget, lineTrailReference;
    public float lineTrailMoveTime = 0.28f, lineTrailDelayTime = 0.14f, lineTrailEndTime = 0.04f;
    public float winCoinDuration = 0.2f;
    public SceneObject bingoChancePool;
    public Transform bingoChanceReference;
    public float bingoChanceCloseTime = 0.4f;
    public SoundPlayer chanceAppearSound, bingoLineSound, bingoLineScaleSound, trailParticleSound, multiPopupSound;

    /// <summary>The complete lines, in the order of their completion.</summary>
    readonly List<int> hitSymbolList = [];
    /// <summary>
    /// Markers by cell, so a cell that would complete several lines has one marker.
    /// </summary>
    readonly Dictionary<int, Transform> bingoChanceContainer = [];
    readonly CoinTints changedCoinVisuals = new();
    SceneObjectPool<Transform> lineTrailOP, bingoChanceOP;

    public IEnumerator BingoResultPopup()
    {
        // Picks the last multiplier that is not above the count, which is the greatest one as long
        // as the table rises. If the table were 2, 5, 10, a count of 7 would play "multi_5"; if
        // nothing fits, the trigger ends in 0.
        bingoResultAnimator.SetTrigger($"{BINGO_RESULT_TRIGGER}_{ALL_WIN_MULTIPLAY_VALUES.LastOrDefault(value => value <= resultMultiCount)}");
        multiPopupSound.Play();
        yield return Wait.Seconds(bingoResultPopupTime);
        Transform trail = TakeTrail(bingoResultAnimator.Transform.Position);
        trailParticleSound.Play();
        yield return Wait.Seconds(TrailStartTime);
        trail.TweenMove(lineTrailTarget.Position, bingoResultTrailTime);
        yield return Wait.Seconds(bingoResultTrailTime);
        lineTrailOP.Return(trail);
    }

    bool HasCoin(int cell) => cells.SymbolIn(cell).id == coinSymbolID;

    IEnumerator BingoLineState()
    {
        List<int> added = CheckForBingoLine();
        if (added.Count > 0)
            yield return Wait.Seconds(bingoLintHitDelayTimeStart);
        foreach (int line in added)
        {
            // Added before the animator is told, so the third line already shows 3.
            hitSymbolList.Add(line);
            BingoHitLine(line);
            multiplierAnimator.SetInt(MULTIPLIER_TRIGGER_UP, hitSymbolList.Count);
            bingoLineSound.Play();
            yield return Wait.Seconds(bingoLineHitDelayTimeInSpin);
        }
        // Comes after the new lines are struck, so no marker appears while they are playing. A
        // full board has no respin left to count, so it skips the update below.
        CheckForBingoChance();
        if (!IsFull)
            UpdateRespinCount(true);
    }

    /// <summary>The lines that have just been completed, in the order of their last cells.</summary>
    List<int> CheckForBingoLine()
    {
        // The keys are copied first, because CoinEffectClose removes its own key from the table
        // that is being searched.
        foreach (int cell in bingoChanceContainer.Keys.Where(HasCoin).ToList())
            StartRoutine(CoinEffectClose(cell));
        // Lines already struck are left out, so each is reported once. If 0, 1, 2 and 0, 3, 6 are
        // completed together, the first comes first, as its highest cell is 2 and not 6.
        return [.. Enumerable.Range(0, bingoHitLists.Length).Except(hitSymbolList).Where(line => bingoHitLists[line].All(HasCoin)).OrderBy(line => bingoHitLists[line].Max())];
    }

    void CheckForBingoChance()
    {
        foreach (int[] line in bingoHitLists)
        {
            if (Array.FindAll(line, cell => !HasCoin(cell)) is not [int last] || bingoChanceContainer.ContainsKey(last))
                continue;
            chanceAppearSound.Play();
            Transform marker = bingoChanceContainer[last] = bingoChanceOP.Get();
            marker.Position = cells[last].Transform.Position with { Z = 0 };
        }
    }

    IEnumerator CoinEffectClose(int cell)
    {
        Transform marker = bingoChanceContainer[cell];
        // The key goes before the wait, so nobody can close the same marker twice. The marker
        // itself returns to the pool after its closing animation.
        bingoChanceContainer.Remove(cell);
        marker.GetComponent<Animator>()!.SetTrigger(BINGO_CHANCE_TRIGGER_CLOSE);
        yield return Wait.Seconds(bingoChanceCloseTime);
        bingoChanceOP.Return(marker);
    }

    void BingoHitLine(int line)
    {
        foreach (int cell in bingoHitLists[line])
            cells.SymbolIn(cell).SetVisual(SymbolVisualType.Hit, 0);
        bingoLineStrokes[line].Restart();
    }

    IEnumerator Result()
    {
        foreach (int cell in bingoChanceContainer.Keys.ToList())
            StartRoutine(CoinEffectClose(cell));
        // The closing routines run by themselves, so this waits as long as each of them takes.
        yield return Wait.Seconds(bingoChanceCloseTime);
        yield return BingoHit();
        Array.ForEach(bingoLineStrokes, stroke => stroke.SetActive(false));
        foundBoard.SetActive(false);
        long totalWinCoin = 0;
        foreach (int cell in SPIN_ORDERS)
        {
            // Cells are visited in SPIN_ORDERS, and those without a coin take no time.
            if (coinManager.GetCoinInfoByPos(cell) is not { } coin)
                continue;
            yield return Collect(cell);
            // Coins of 100 and 250 are sent out as 100 of 100, then 250 of 350.
            totalWinCoin += coin.CoinValue;
            OnDispatchWinCoin(coin.CoinValue, totalWinCoin, winCoinDuration);
        }
        yield return Wait.Seconds(bingoHitEndTime);
    }

    IEnumerator BingoHit()
    {
        // Sorts the shared list itself, so the order of completion is gone from here on and the
        // lines play by number.
        hitSymbolList.Sort();
        yield return Wait.Seconds(bingoLineHitStartDelayTime);
        foreach (int line in hitSymbolList)
        {
            BingoHitLine(line);
            bingoLineScaleSound.Play();
            yield return Wait.Seconds(bingoLineHitDelayTime);
        }
    }

    bool IsBingoHitSymbol(int cell) => hitSymbolList.Exists(line => bingoHitLists[line].Contains(cell));

    /// <summary>
    /// Result waits for each coin, so the times add up: 0.14, 0.28 and 0.04 seconds make 0.46 for
    /// one coin and 4.6 for ten. The coin darkens halfway through the first delay.
    /// </summary>
    IEnumerator Collect(int cell)
    {
        Symbol symbol = cells.SymbolIn(cell);
        symbol.SetVisual(IsBingoHitSymbol(cell) ? SymbolVisualType.Etc4 : SymbolVisualType.Etc6, 0);
        trailParticleSound.Play();
        yield return Wait.Seconds(lineTrailDelayTime / 2);
        changedCoinVisuals.Tint(symbol, coinSymbolChangeColor);
        yield return Wait.Seconds(lineTrailDelayTime / 2);
        Transform trail = TakeTrail(symbol.Transform.Position);
        trail.TweenMove(lineTrailTarget.Position, lineTrailMoveTime);
        yield return Wait.Seconds(lineTrailMoveTime);
        // Stops new particles but leaves the trail out for lineTrailEndTime, so that the last ones
        // can die away before it goes back to the pool.
        trail.GetComponentsInChildren<Particles>().ForEach(particles => particles.Stop());
        yield return Wait.Seconds(lineTrailEndTime);
        lineTrailOP.Return(trail);
    }

    /// <summary>
    /// Whoever takes a trail has to return it to lineTrailOP. The particles are started here each
    /// time, since Collect stops them before it gives a trail back.
    /// </summary>
    Transform TakeTrail(Vector3 start)
    {
        Transform trail = lineTrailOP.Get();
        trail.Position = start with { Z = 0 };
        trail.GetComponentsInChildren<Particles>().ForEach(particles => particles.Play());
        return trail;
    }
}
