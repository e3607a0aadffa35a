/*
 * Sends a flying effect from each coin symbol to the pot of its colour and then lets
 * PotProgress1061 answer. Initialize builds one Way per colour, with its own pool and routine
 * group, and must run before OnPotTrail. Each call there replaces the sequence of that colour with
 * a flight followed by the pot's answer. What the answer needs is kept in the Way, because
 * extraInfo may have moved on by the time of landing.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lets each coin fly into the pot of its colour.</summary>
public sealed class PotTrail1061 : Component
{
    const int PreparedTrails = 10;

    public LinkSymbolManager1061 linkSymbolManager;
    public PotProgress1061 potProgress;
    public SceneObject commonPoolRoot;
    public Transform movableEffectRoot, purplePotTr, redPotTr, bluePotTr;
    public MovableEffect purplePotEffectRef, redPotEffectRef, bluePotEffectRef;
    public SoundPlayer moveStartSound, moveEndSound;

    readonly Dictionary<PotFeatureType, Way> ways = [];
    ExtraInfo1061 extraInfo;

    public void Initialize(ExtraInfo1061 extraInfo)
    {
        this.extraInfo = extraInfo;
        ways[PotFeatureType.Purple] = MakeWay(purplePotEffectRef, purplePotTr);
        ways[PotFeatureType.Red] = MakeWay(redPotEffectRef, redPotTr);
        ways[PotFeatureType.Blue] = MakeWay(bluePotEffectRef, bluePotTr);
    }

    /// <summary>All coins of a colour fly, but their pot answers only the last.</summary>
    public void OnPotTrail(Symbol symbol)
    {
        if (linkSymbolManager.GetLinkSymbolInfo(symbol.id)?.potType is not { } pot || !ways.TryGetValue(pot, out Way? way))
            return;
        way.Level = extraInfo.GetPotLevel(pot);
        // Gathered over the coins: clearing the routines drops earlier answers, and a rise noted
        // with them must outlast that.
        way.HasRisen |= extraInfo.GetPotUpgrade(pot);
        way.Routines.Clear().Add(TrailPotBonuses(symbol, way)).Add(OnPotTrailCollect(pot, way)).Sequence();
    }

    Way MakeWay(MovableEffect template, Transform pot) =>
        new(template.PoolOfCopies(commonPoolRoot, PreparedTrails), RoutineGroup.Create(this), pot);

    IEnumerator TrailPotBonuses(Symbol symbol, Way way)
    {
        bool isDone = false;
        MovableEffect coin = way.Effects.Get();
        coin.Transform.SetParent(movableEffectRoot, false);
        moveStartSound.Play();
        coin.Play(symbol.Transform.Position, way.Pot.Position, () => way.Effects.Return(coin), state =>
        {
            if (state != MovableEffect.State.EndEffect)
                return;
            moveEndSound.Play();
            isDone = true;
        });
        // Holds back the next routine of the sequence, the pot's answer, until the coin has
        // landed.
        while (!isDone)
            yield return null;
    }

    IEnumerator OnPotTrailCollect(PotFeatureType type, Way way)
    {
        bool hasRisen = way.HasRisen;
        // Cleared before the wait, so that a coin arriving during the pot's animation can note a
        // rise of its own.
        way.HasRisen = false;
        // Whether the pot may idle is read on landing, unlike the level, which was noted at
        // launch.
        yield return potProgress.OnCollectTrigger(type, extraInfo.CurrentPotFeature == PotFeatureType.None, hasRisen, way.Level);
    }

    sealed record Way(SceneObjectPool<MovableEffect> Effects, RoutineGroup Routines, Transform Pot)
    {
        /// <summary>What the last coin brings.</summary>
        public int Level { get; set; }

        /// <summary>Any coin that is still to be answered has raised the pot.</summary>
        public bool HasRisen { get; set; }
    }
}
