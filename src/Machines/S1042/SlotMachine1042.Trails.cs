namespace SlotGame.Machine.S1042;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What flies from wilds to the pot, and from scatters to the middle.</summary>
partial class SlotMachine1042
{
    public float wildTrailDelayTime = 0.3f;
    public Transform wildTrailMoveTarget;
    public CurveMovement wildTrailReference;
    public SceneObject wildTrailPool;
    public Transform wildTrailRoot;
    public float wildTrailMoveTime = 0.55f;
    public float wildTrailReleaseTime = 0.6f;
    public CurveMovement sctTrail1;
    public CurveMovement sctTrail2;
    public CurveMovement sctTrail3;
    public Transform sctTrailTarget;
    public float sctTrailMoveTime = 0.6f;
    public SoundPlayer wildTrailSound;
    public SoundPlayer wildPotSound;

    SceneObjectPool<CurveMovement> wildTrailOP;

    static IEnumerable<Symbol> MainSymbolsOf(BaseReel reel) => Enumerable.Range(0, reel.mainSymbolsLength).Select(row => reel.GetMainSymbol(row));

    void OnReelStateEnd(ReelState state, BaseReel reel)
    {
        if (state != ReelState.Slowdown)
            return;
        foreach (Symbol symbol in MainSymbolsOf(reel).Where(symbol => noLinkSymbolID.Contains(symbol.id)))
        {
            if (symbol.id == WILD_SYMBOL_ID)
                StartRoutine(OnWildTrail(symbol));
            symbol.GetVisualElement()?.skeletonAnimation?.AddAnimation(0, LoopAnimation, true);
        }

        if (!reel.ContainsMainSymbol(WILD_SYMBOL_ID))
            return;
        wildTrailSound.Play();
        StartRoutine(UpdatePotCoin());
    }

    IEnumerator OnWildTrail(Symbol symbol)
    {
        symbol.SetVisual(SymbolVisualType.Etc1, 0);
        CurveMovement trail = wildTrailOP.Get();
        trail.Transform.SetParent(wildTrailRoot, true);
        trail.Transform.Position = symbol.Transform.Position with { Z = wildTrailRoot.Position.Z };
        trail.Transform.LocalScale = Vector3.One;
        trail.Move(wildTrailMoveTarget.Position);
        yield return Wait.Seconds(wildTrailReleaseTime);
        wildTrailOP.Return(trail);
    }

    IEnumerator UpdatePotCoin()
    {
        yield return WaitForSeconds(wildTrailMoveTime);
        if (PotStep != currentPotCount && !Info.IsLinkRespinStart)
        {
            currentPotCount = PotStep;
            slotUI.OnPotCoinUp(PotStep, false);
        }

        wildPotSound.Play();
        yield return slotUI.OnPotTwinkle();
    }

    void OnReelEffectAppear(int presetIndex, int reelIndex)
    {
        if (presetIndex != 0)
            return;
        foreach (Symbol scatter in reelGroup.reelInfoList.Take(reelIndex).SelectMany(info => MainSymbolsOf(info.reel)).Where(symbol => symbol.isScatter))
            scatter.SetVisual(SymbolVisualType.Etc3, 0);
    }

    IEnumerator OnScatterTrail()
    {
        (int Reel, CurveMovement Trail)[] trails = [(REEL_INDEX_MID, sctTrail3), (REEL_INDEX_FIRST, sctTrail1), (REEL_INDEX_LAST, sctTrail2)];
        foreach ((int reel, CurveMovement trail) in trails)
            if (MainSymbolsOf(reelGroup.GetReel(reel)!).FirstOrDefault(symbol => symbol.isScatter) is { } scatter)
            {
                trail.Transform.Position = scatter.Transform.Position;
                trail.SceneObject.SetActive(true);
                trail.Move(sctTrailTarget.Position);
            }

        yield return WaitForSeconds(sctTrailMoveTime);
        foreach ((_, CurveMovement trail) in trails)
            trail.SceneObject.SetActive(false);
    }
}
