/*
 * Plays the mini game in which landed drops feed a sum, nextWin, and jars are paid that sum. Set
 * resets it, ContinueRoutine rebuilds it from the held drops, and CollectWinRoutine works through
 * landedCells: first the drops, one by one, then the jars. SetDirectPay must fill directPayDic
 * before Set, which reads its keys, and before a drop is added up. The two effect pools are made
 * in Initialize and lent out through Fly.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using static SymbolVisualType;

/// <summary>Drops add up in the frame, and every jar takes that sum.</summary>
public sealed class CollectWin1062 : DropGame1062
{
    const int MAX_RESPIN_NUM = 3, NEXT_WIN_EFFECT_MAX_NUM = 3, SET_NEXT_WIN_EFFECT_MAX_NUM = 3;

    public MovableEffect nextWinEffect, setNextWinEffect;
    public float collectWinEffectDelay = 0.4f, collectWinDelay = 0.2f, setNextWinEffectDelay = 0.45f, setNextWinDelay = 0.6f, notTrailDelay = 0.6f;
    public SoundPlayer collectSymbolAppearSFX, collectSymbolTrailSFX, dpSymbolTrailSFX;

    SceneObjectPool<MovableEffect> nextWinEffectPool, setNextWinEffectPool;
    long nextWin;

    protected override int HeldLook => 0;

    CollectWinFrame1062 CollectWinFrame => (CollectWinFrame1062)frame;

    public override void Initialize(SlotMachine1062 slotMachine)
    {
        base.Initialize(slotMachine);
        nextWinEffectPool = nextWinEffect.PoolOfCopies(effectRoot, NEXT_WIN_EFFECT_MAX_NUM);
        setNextWinEffectPool = setNextWinEffect.PoolOfCopies(effectRoot, SET_NEXT_WIN_EFFECT_MAX_NUM);
    }

    public override void Set()
    {
        base.Set();
        // These come after base.Set, which removes all substitutes.
        foreach (int id in directPayDic.Keys)
            Symbol.AddSubstituteVisualAtGlobal($"{id}", Appear, 0, Appear, 1);
        nextWin = 0;
        CollectWinFrame.ResetNextWin();
    }

    public override void ContinueRoutine(List<string> symbolIdList, List<long> payList)
    {
        base.ContinueRoutine(symbolIdList, payList);
        foreach ((int cell, Symbol drop) in totalLinkSymbolList.Where(held => IsLinkDPSymbol(IdOf(held.Value.id))))
        {
            // The base has called Set, so the sum starts from zero here; held jars have their
            // amounts from the base and are not added.
            nextWin += payList[cell];
            drop.SetVisual(Etc8, 1);
        }
        CollectWinFrame.SetCollectWin(nextWin, true);
    }

    public override IEnumerator ResultRoutine() => CollectWinRoutine();

    protected override bool IsLinkSymbol(int id) => id == Sheet1062.Collector || IsLinkDPSymbol(id);

    protected override void OnLanded(int id)
    {
        SetSpinText(MAX_RESPIN_NUM);
        (id == Sheet1062.Collector ? collectSymbolAppearSFX : dpSymbolAppearSFX).Play();
    }

    IEnumerator CollectWinRoutine()
    {
        yield return Wait.Seconds(resultDelay);
        // Both lists are full arrays before landedCells is cleared, and the clearing keeps this
        // spin's cells out of the next result.
        Symbol[] drops = ListHeld(landedCells, true), jars = ListHeld(landedCells, false);
        landedCells.Clear();
        // With the board full and no new jar, no later jar can take the sum, so the drops skip
        // their flight and nextWin stays as it is.
        if (isFullLink && jars.Length == 0)
        {
            Array.ForEach(drops, drop => drop.SetVisual(Etc2, 0));
            yield return Wait.Seconds(notTrailDelay);
            yield break;
        }
        foreach (Symbol drop in drops)
        {
            drop.SetVisual(Etc5, 0);
            dpSymbolTrailSFX.Play();
            Fly(nextWinEffectPool, drop.Transform.Position, CollectWinFrame.GetNextWinEffectPos());
            yield return Wait.Seconds(collectWinEffectDelay);
            // The sum carries over from spin to spin: at 100, drops of 50 and 30 bring it to 180.
            CollectWinFrame.SetCollectWin(nextWin += directPayDic[IdOf(drop.id)], false);
            drop.SetVisual(Etc8, 1);
            yield return Wait.Seconds(collectWinDelay);
        }
        foreach (Symbol jar in jars)
        {
            collectSymbolTrailSFX.Play();
            Fly(setNextWinEffectPool, CollectWinFrame.GetNextWinEffectPos(), jar.Transform.Position);
            CollectWinFrame.SetCollectWinAtSymbol();
            yield return Wait.Seconds(setNextWinEffectDelay);
            jar.SetVisual(Etc4, 0);
            // The sum isn't spent, so two jars in one spin both get the full 180.
            CandyOf(jar).SetNum(nextWin, dpTextDuration);
            yield return Wait.Seconds(setNextWinDelay);
            jar.SetVisual(Etc8, 0);
        }
    }
}
