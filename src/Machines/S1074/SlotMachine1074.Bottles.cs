/*
 * Plays the bottle feature between the end of a spin and the usual hit presentation. HitState runs
 * MultipleFeature, which moves multipleFeatureState from SelectBottle through ReadyTrailBottle and
 * StartTrailBottle back to None. SkipResult reads that state to decide what a touch cuts short,
 * and the two talk through skipResult. The multiplier reaches the symbols through currentMultiply,
 * which MultiplySymbol1074 asks for when it shows its badge.
 */
namespace SlotGame.Machine.S1074;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Shows where a spin's multiplier comes from. The win includes it already.</summary>
partial class SlotMachine1074
{
    public enum MultipleFeatureState
    {
        None = 0,
        SelectBottle = 1,
        ReadyTrailBottle = 2,
        StartTrailBottle = 3,
    }

    public float startMultipleDelay = 0.2f;
    public float transformationMultipleTime = 1;
    public float symbolMultiplyDuration = 2;

    /// <summary>The share of its time that the shooting takes for a win below one total bet. The multiplier doesn't count: the pace would give it away.</summary>
    public float smallWinPace = 0.6f;
    public float delayForReadyTrainBottleWhenSkip = 0.2f;

    /// <summary>The player may hurry the bottles.</summary>
    public bool multipleFeatureSkip;
    public BottleTrailEffect1074 bottleTrailEffect;
    public MultipleFeature1074 multipleFeature;
    public SoundPlayer featureStartSFX;
    public SoundPlayer bottleTrailSFX;
    public SoundPlayer[] multipleX2SFX = [];
    public SoundPlayer[] multipleX3SFX = [];
    public SoundPlayer[] multipleX5SFX = [];
    public SoundPlayer[] multipleX10SFX = [];

    bool isMultipleFeatureOn;
    MultipleFeatureState multipleFeatureState;
    int currentMultiply;
    /// <summary>
    /// Sized in EnterState and filled at the start of each feature, so EnterState has to come
    /// first.
    /// </summary>
    Vector2[,] symbolPositions = new Vector2[0, 0];

    /// <summary>What winning symbols show; 0 for nothing.</summary>
    public int GetCurrentMultiply() => currentMultiply;

    public override void SkipResult()
    {
        if (!multipleFeatureSkip || multipleFeatureState == MultipleFeatureState.None)
        {
            base.SkipResult();
            return;
        }
        // skipResult steers the coroutine here, while the other flag reaches the shooting inside
        // multipleFeature. In ReadyTrailBottle the flags are all that is set, as MultipleFeature
        // then picks the animation itself.
        skipResult = multipleFeature.skip = true;
        if (multipleFeatureState == MultipleFeatureState.StartTrailBottle)
        {
            SetMainAnim(MAIN_ANIM_TRIGGER_FREESPINIDLE_SKIP);
            bottleTrailEffect.Stop();
        }
        else if (multipleFeatureState == MultipleFeatureState.SelectBottle)
        {
            SetMainAnim(MAIN_ANIM_TRIGGER_MULTIPLE_SKIP);
        }
    }

    IEnumerator MultipleFeature(int targetMultiply)
    {
        // With the default times, a small win waits 0.6 instead of 1 for the transformation and
        // 1.2 instead of 2 for the multiplied symbols.
        float pace = Info.SpinResult.WinCoinsHitOriginal < Info.CurrentTotalBet ? smallWinPace : 1;
        SetSymbolPositions();
        multipleFeature.Reset();
        yield return WaitForSeconds(startMultipleDelay);

        // Until here the state is None, so a skip during the first delay goes to the base class.
        multipleFeatureState = MultipleFeatureState.SelectBottle;
        LightWinningSymbols();
        featureStartSFX.Play();
        if (!skipResult)
            SetMainAnim(MAIN_ANIM_TRIGGER_MULTIPLE);
        yield return WaitForSeconds(transformationMultipleTime * pace);
        yield return multipleFeature.Play(targetMultiply, pace);

        multipleFeatureState = MultipleFeatureState.ReadyTrailBottle;
        // Skipping the bottles must not skip the trail too, so the flag is cleared. A second touch
        // during this wait sets it again, which picks the skip animation below and leaves the
        // trail out.
        if (skipResult)
        {
            skipResult = false;
            yield return Wait.Seconds(delayForReadyTrainBottleWhenSkip);
        }
        SetMainAnim(skipResult ? MAIN_ANIM_TRIGGER_FREESPINIDLE_SKIP : MAIN_ANIM_TRIGGER_MULTIPLERESULT);

        multipleFeatureState = MultipleFeatureState.StartTrailBottle;
        // Set only now: the symbols lit earlier asked while this was still 0 from SpinStartState,
        // so their badges didn't give the result away.
        currentMultiply = Info.SpinResult.AllWinsMultiplay;
        // A multiplier of 1 changes no win, so it gets no trail, badges or cheer.
        if (targetMultiply != 1)
            yield return HandOverMultiplier(targetMultiply, pace);
        // Cleared before HitState goes on to the base class, or a skipped trail would skip what
        // follows as well.
        skipResult = false;
        multipleFeatureState = MultipleFeatureState.None;
    }

    void LightWinningSymbols()
    {
        // The greater look has to be in place before the symbols are hit, and is taken back right
        // after, so that it doesn't leak into later hits.
        SetAllWinningLinesUpgradeSymbols();
        machineGroup.ForEachGroupHelper(helper =>
        {
            helper.SetVisualAllSymbols(SymbolVisualType.Idle, keepVisualTypesWhenHit, 0, !ignoreStickySymbolsLineWin);
            helper.HitAllSymbols(Info.SpinResult, paylineIgnoreType, SymbolVisualType.Hit, 0, !ignoreStickySymbolsLineWin, true);
        });
        ResetAllWinningLinesUpgradeSymbols();
    }

    IEnumerator HandOverMultiplier(int multiply, float pace)
    {
        if (!skipResult)
        {
            // FindFault reports a spin whose multiplier has no bottle, which is why the result
            // isn't checked for null.
            Vector3 bottle = multipleFeature.GetBottleInfoWithMultiply(multiply)!.target.Position;
            SymbolPosition landing = FindLandingCell();
            bottleTrailSFX.Play();
            yield return bottleTrailEffect.Play(multiply, new Vector2(bottle.X, bottle.Y), GetSymbolPosition(landing.reelIndex, landing.mainIndex));
        }
        // These symbols are in Hit already, so no change of look will bring up their badges. This
        // runs after a skipped trail too.
        foreach (Symbol symbol in reelGroup.ListShown().Where(symbol => symbol.currentVisual.visualType == SymbolVisualType.Hit))
            symbol.GetComponent<MultiplySymbol1074>()?.ShowMultiplyView();
        SoundPlayer[] cheers = multiply switch { 2 => multipleX2SFX, 3 => multipleX3SFX, 5 => multipleX5SFX, 10 => multipleX10SFX, _ => [] };
        if (cheers.Length > 0)
            Chance.Pick(cheers).Play();
        yield return Wait.Seconds(symbolMultiplyDuration * pace);
    }

    /// <summary>Where the win on the lowest line begins.</summary>
    SymbolPosition FindLandingCell()
    {
        // With a lowest line below 0, the first win of the list is taken, whatever its line.
        int lowest = Info.SpinResult.GetWinInfoGroup(0)!.lowestPaylineIndex;
        return Info.SpinResult.Wins.FirstOrDefault(win => lowest < 0 || win.paylineIndex == lowest) is { } first ? FindFirstSymbolPositionWithWinInfo(first) : default;
    }

    /// <summary>
    /// Takes the first reel that has a hit, and the first row listed there: no rows on reel 0 and
    /// row 2 on reel 1 give reel 1, row 2.
    /// </summary>
    static SymbolPosition FindFirstSymbolPositionWithWinInfo(SpinResult.WinInfo winInfo) =>
        winInfo.hitSymbolPositions.FindIndex(rows => rows.Count > 0) is >= 0 and int reel ? new(reel, winInfo.hitSymbolPositions[reel][0]) : default;

    void SetSymbolPositions()
    {
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup))
            symbolPositions[cell.Column, cell.Row] = cell.Landed.Transform.Position.AsVector2();
    }

    Vector2 GetSymbolPosition(int reelIndex, int mainSymbolIndex) => symbolPositions[reelIndex, mainSymbolIndex];
}
