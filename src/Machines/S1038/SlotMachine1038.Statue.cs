/*
 * Shows the two ways in which the statue fills the middle reel. NudgeWilds moves the reel by the
 * steps that ProcessNudgeExtras took from the spin's extras, and StatueOfLiberty serves a statue
 * that DetectWholeStackWilds found in place. Both end in ShowStatueOfLiberty, which hands the look
 * of the reel's symbols to sol, and SpinStatueOfLiberty takes it back when the next spin starts.
 * InitMultiplier has to run before the first nudge, which draws from its pool.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The statue, which nudges into the middle reel or lands on it whole.</summary>
partial class SlotMachine1038
{
    /// <summary>
    /// Four nudges at most, as the statue is five cells tall and one has to show already.
    /// NudgeWilds picks a sound by step, hence the same minimum for wildNudges.
    /// </summary>
    const int MostNudges = 4, MultiplierCount = 5;

    public float nudgeStartDelay = 0.3f;
    public float nudgeDuration = 0.4f;
    public Curve nudgeCurve = Curve.Linear();
    public float nudgeInterval = 0.2f;
    public float nudgeEndDelay = 0.5f;
    public StatueOfLiberty1038 sol;
    public float solStartDelay = 0.5f;
    public float solEndDelay = 0.5f;
    public SceneObject multiplierPoolRoot;
    public MultiplierFX1038 multiplierTemplate;
    [Authored(Min = MostNudges)] public List<SoundPlayer> wildNudges = [];
    public SoundPlayer wildLongAppear;

    SceneObjectPool<MultiplierFX1038> multiplierPool = null!;
    int nudgeDirection = -1;
    int nudgeCount = -1;

    BaseReel LibertyReel => reelGroup.GetReel(REEL_LIBERTY)!;

    void InitMultiplier() => multiplierPool = multiplierTemplate.PoolOfCopies(multiplierPoolRoot, MultiplierCount);

    void ProcessNudgeExtras()
    {
        // The extras hold the direction, 1 for up or -1 for down, then the number of steps, in the
        // ranges that FindFault checks.
        nudgeDirection = (int)Info.GetExtraValue(0);
        nudgeCount = (int)Info.GetExtraValue(1);
    }

    /// <summary>
    /// A whole statue without a win counts as no feature, so its symbols stay as they landed.
    /// </summary>
    bool DetectWholeStackWilds() => Info.SpinResult.Wins.Count > 0 && resultSymsList[REEL_LIBERTY].TrueForAll(id => id == SYMBOL_WILD_SOL);

    IEnumerator NudgeWilds()
    {
        yield return WaitForSeconds(nudgeStartDelay);
        BaseReel reel = LibertyReel;
        for (int step = 1; step <= nudgeCount; step++)
        {
            // Puts the missing cell just outside the view, on the side it comes from: above the
            // top row for a move down, at -1 below the bottom row for a move up.
            reel.ChangeMainSymbol(nudgeDirection < 0 ? reel.mainSymbolsLength : -1, SYMBOL_WILD_SOL);
            wildNudges[step - 1].Play();
            yield return reel.MoveReel(reel.symbolSize.Y * nudgeDirection, nudgeDuration, nudgeCurve);
            // Three steps show 2, 3 and 4, and the statue then appears with the same 4.
            multiplierPool.Get().Play(step + 1, Vector3.Zero, multiplierPool.Return);
            yield return WaitForSeconds(step < nudgeCount ? nudgeInterval : nudgeEndDelay);
        }
        yield return ShowStatueOfLiberty(nudgeCount + 1);
    }

    IEnumerator StatueOfLiberty()
    {
        yield return WaitForSeconds(solStartDelay);
        yield return ShowStatueOfLiberty(Sheet1038.WholeStatue);
    }

    IEnumerator ShowStatueOfLiberty(int multiplier)
    {
        wildLongAppear.Play();
        yield return sol.Appear(multiplier, null);
        foreach (Symbol symbol in ListUsedSymbols(REEL_LIBERTY))
            symbol.SetVisualDelegate(sol.DelegateSymbol);
        yield return WaitForSeconds(solEndDelay);
    }

    void SpinStatueOfLiberty()
    {
        if (!sol.IsActivated)
            return;
        foreach (Symbol symbol in ListUsedSymbols(REEL_LIBERTY))
            symbol.ClearVisualDelegate();
        sol.StartSync(LibertyReel.GetSymbol(LibertyReel.AllSymbolsLength - 1).Transform);
    }
}
