/*
 * Sends the trails of the link and changes points as they land. AddDirectPayToNextWins and
 * CollectToGoldPiggy give SendTrails a list of cells and a routine for one piggy; it starts the
 * routines one after another and waits until no trail is in flight. Both routines end in Fly,
 * whose callback adds to the counter or loads the golden piggy. SpinEnd runs the payments before
 * the collecting, so a golden piggy reads a counter that has the new points in it.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Points fly from each new piggy to the counter, and all that it holds from there to each golden one.</summary>
partial class PiggyLinkFeature
{
    public SceneObject linkEffectPoolContainer;
    public PiggyLinkEffect linkEffectReference;
    public PiggyLinkEffect linkEffectGoldReference;
    public float linkEffectStartDelay = 0.2f;
    public Vector3 linkEffectStartPosDiff;
    public Vector3 collectAdditionalPos;
    public float effectMoveDuration = 1, effectGoldMoveDuration = 1;
    public Curve effectMoveToWinCurve = Curve.Linear();
    public Curve effectMoveToGoldCurve = Curve.Linear();
    public float effectInterval = 0.75f, effectGoldInterval = 1;
    public float effectMoveToNextWinEndDelay = 0.3f, effectMoveToGoldEndDelay = 0.3f;
    public float toBlueDelay = 0.25f, toBlueDuration = 0.75f, toBlueLaunchDuration = 0.3f;
    public SoundPlayer sfxTrailToNext;
    public SoundPlayer sfxTrailToGold1;
    public SoundPlayer sfxTrailToGold2;
    public SoundPlayer sfxGoldTumbling;

    SceneObjectPool<PiggyLinkEffect> linkEffectPool;
    SceneObjectPool<PiggyLinkEffect> linkEffectGoldPool;
    int addedLinkEffectCount;

    public bool HasMovingLinkEffect => addedLinkEffectCount > 0;

    IEnumerator AddDirectPayToNextWins()
    {
        if (addedNormalPiggyReelIndexList.Count > 0)
            yield return SendTrails(addedNormalPiggyReelIndexList, AddDirectPayRoutine, effectInterval, effectMoveToNextWinEndDelay);
    }

    IEnumerator CollectToGoldPiggy()
    {
        if (addedGoldPiggyReelIndexList.Count == 0)
            yield break;
        yield return Wait.Seconds(toBlueDelay);
        slotUI.AnimToBlue();
        sfxTrailToGold1.Play();
        yield return Wait.Seconds(toBlueDuration);
        yield return SendTrails(addedGoldPiggyReelIndexList, CollectToGoldPiggyRoutine, effectGoldInterval, effectMoveToGoldEndDelay);
    }

    IEnumerator SendTrails(List<int> cells, Func<Symbol, IEnumerator> trail, float interval, float endDelay)
    {
        // The query looks into the list at each step, so the list can't be emptied before the loop
        // is through. Trails leave in the grid's order, not in the order of landing.
        foreach (int cell in Grid.Order.Where(cells.Contains))
        {
            StartRoutine(trail(Grid.SymbolAt(cell)));
            yield return Wait.Seconds(interval);
        }
        cells.Clear();
        // Fly raises the count only after the routine's own first delay, so the interval has to
        // outlast that delay: 0.75 against 0.2 seconds for payments, 1 against 0.3 for golden
        // piggies.
        while (HasMovingLinkEffect)
            yield return null;
        yield return Wait.Seconds(endDelay);
    }

    IEnumerator AddDirectPayRoutine(Symbol piggy)
    {
        piggy.PlayThenRest(SymbolVisualType.Etc5, 0, PiggySymbol.Landed);
        yield return Wait.Seconds(linkEffectStartDelay);
        sfxTrailToNext.Play();
        yield return Fly(linkEffectPool, piggy.Transform.Position + linkEffectStartPosDiff, slotUI.NextWinsPos, effectMoveDuration, effectMoveToWinCurve, () =>
        {
            slotUI.AddNextWis(PointsOf(piggy));
            slotUI.AnimCollect();
        });
    }

    IEnumerator CollectToGoldPiggyRoutine(Symbol piggy)
    {
        slotUI.AnimToBlueLaunch();
        sfxTrailToGold2.Play();
        yield return Wait.Seconds(toBlueLaunchDuration);
        // Read before the flight and kept for the landing. The counter isn't lowered here, so two
        // golden piggies that wait together both get the full amount.
        long points = slotUI.GetNexgtWins();
        yield return Fly(linkEffectGoldPool, slotUI.NextWinsPos, piggy.Transform.Position + collectAdditionalPos, effectGoldMoveDuration, effectMoveToGoldCurve, () =>
        {
            sfxGoldTumbling.Play();
            PiggySymbol.Of(piggy).SetDP(points);
            piggy.PlayThenRest(SymbolVisualType.Hit, 0, PiggySymbol.Landed);
        });
    }

    IEnumerator Fly(SceneObjectPool<PiggyLinkEffect> pool, Vector3 from, Vector3 to, float seconds, Curve curve, Action arrive)
    {
        PiggyLinkEffect trail = pool.Get();
        addedLinkEffectCount++;
        yield return trail.Appear(from);
        yield return trail.Move(to, seconds, curve);
        // Lowered in the same step as the arrival, so SendTrails can't go on before the points are
        // booked, yet needn't wait for the trail to fade.
        addedLinkEffectCount--;
        arrive();
        yield return trail.DisAppear();
        pool.Return(trail);
    }
}
