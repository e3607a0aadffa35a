/*
 * Plays a wheel bonus whose outcome is already known from the spin. ProcessWheelExtras turns stops
 * and wins into wheelSpinDatas, and GetStateBeforeEnd leads into three states: WheelStartState
 * climbs the scatters and opens the wheel, WheelGameState runs it, WheelEndState shows the sum and
 * brings the reels back. FindWheelFault checks the stops beforehand. updateJackpotCoins and
 * givenJackpots, both set anew by StopSpin, keep the jackpot plates in step with the show.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The wheel bonus, from the scatters that climb their reels to its win on the bar.</summary>
partial class SlotMachine1038
{
    const string WHEEL_START = "WheelStartState", WHEEL_GAME = "WheelGameState", WHEEL_END = "WheelEndState", AINM_WHEEL = "Wheel", AINM_REEL = "Reel";
    const float ScatterDepth = 0.1f;
    /// <summary>
    /// Reels counted from 0. The tall middle one comes last, for the clones as for the change that
    /// follows.
    /// </summary>
    static readonly int[] SCATTER_CLONE_ORDER = [0, 4, 2];

    [Plays(AINM_WHEEL, AINM_REEL)] public Animator machineAnim;
    public SceneObject normalBGFX;
    public SceneObject wheelBGFX;
    public float transitionInterval = 0.12f;
    public float cloneInterval = 1.5f;
    /// <summary>
    /// Spent after the scatters have changed, before the second hit; transitionEndDelayTime is the
    /// pause after the last clone.
    /// </summary>
    public float cloneEndDelayTime = 0.3f;
    public float transitionEndDelayTime = 0.3f;
    public WheelBonus1038 wheelBonus;
    public List<Particles> wheelStartFireworks = [];
    public float wheelTransitionOutDuration = 0.5f;
    public float wheelModeTransitionDuration = 1;
    public float wheelGameStartDelay = 0.5f;
    public float wheelResultCloseDelay = 0.5f;
    public float wheelTransitionEndDelay = 0.3f;
    public SoundPlayer bgmWheel;
    public SoundPlayer scatterHit;

    /// <summary>A clone, a scatter's change, the second hit, the wheel's start, the way back.</summary>
    public SoundPlayer scatterSound1, scatterSound2, scatterSound3, scatterSound4, scatterSound5;

    List<WheelSpinData> wheelSpinDatas = [];
    int wheelSpinCount = -1, givenJackpots;
    BarSwitch? bars;

    /// <summary>
    /// Puts the wheel ahead of the state that the base would choose. It goes by featureType, so
    /// DetermineFeatureType must have run for this spin.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        featureType == FeatureType.Wheel ? WHEEL_START : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    static string? FindWheelFault(long[] stops, SpinData spinData)
    {
        // Comes before the replay, because IsLevelUp indexes the wedges with these stops. The
        // first level's length serves for the others too, as the three have 12 wedges each.
        if (stops.Any(stop => stop < 0 || stop >= Sheet1038.Wedges[0].Length))
            return "a stop beside the wheel";
        // One entry per stop, false for a level up. Stops 3, 4, 0, 1 give false, false, true,
        // true, so the spin has to hold two wheel pays.
        bool[] paying = [.. Sheet1038.LevelsOf(stops).Select(stop => !Sheet1038.IsLevelUp(stop.Level, stop.Stop))];
        // The last stop must pay, since a level up gives the spin back and another stop has to
        // follow. Reading from the end needs at least one stop; FindFault calls this only with
        // more than two. If pays is null, the comparison is false and the fault is reported.
        return paying[^1] && paying.Count(pays => pays) == spinData.pays?.Count(pay => pay.feature == Sheet1038.WheelPay) ? null : "the wheel's stops and wins don't agree";
    }

    void ControlTopAndBottomUI(bool isOn, bool top, bool bottom, bool other, float delay) => (bars ??= new(this)).Set(isOn, top, bottom, delay, other);

    /// <summary>The plates of jackpots that the wheel has yet to give keep what they will pay.</summary>
    void DispatchJackpotCoins()
    {
        // A copy, so that updateJackpotCoins keeps the values that came with the spin and the next
        // call starts from them again.
        List<long> shown = [.. updateJackpotCoins];
        PendingJackpots.Raise(shown, Info.SpinResult.Wins.Where(win => win.jackpot >= 0).Skip(givenJackpots).Select(win => (win.jackpot, win.winCoins)));
        // Counted after the raise. With two jackpots, the call from StopSpin takes in both, the
        // next call only the second, and the one after that none.
        givenJackpots++;
        DispatchChangeJackpotCoins(shown);
    }

    void ProcessWheelExtras()
    {
        // The queue hands the wins to the paying stops in order. Its count is the number of spins
        // shown, without level ups, as those return the spin.
        Queue<SpinResult.WinInfo> wheelWinInfos = new(Info.SpinResult.Wins.Where(win => win.feature == Sheet1038.WheelPay));
        wheelSpinCount = wheelWinInfos.Count;
        wheelSpinDatas = [.. Sheet1038.LevelsOf(Info.extras).Select(stop =>
        {
            // Dequeue throws on an empty queue, so this relies on the agreement that
            // FindWheelFault checks. The spread runs the query once and keeps the list; a second
            // run would find the queue drained.
            SpinResult.WinInfo? win = Sheet1038.IsLevelUp(stop.Level, stop.Stop) ? null : wheelWinInfos.Dequeue();
            return new WheelSpinData(stop.Level, stop.Stop, win?.jackpot ?? -1, win?.winCoins ?? 0, Info.CurrentTotalBet);
        })];
    }

    IEnumerator WheelStartState()
    {
        yield return WaitForSeconds(scatterHitDelayTime);
        StopRepeatWinningLines(true);
        yield return WaitForSeconds(scatterHitDelayTime, true);
        ShowDimPanel();
        HitScatterSymbols(0);
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        foreach (int reel in SCATTER_CLONE_ORDER)
            yield return CloneScatter(reel);
        yield return Wait.Seconds(transitionEndDelayTime);
        foreach (int reel in SCATTER_CLONE_ORDER)
            yield return TransitionScatterSymbols(reel);
        yield return Wait.Seconds(cloneEndDelayTime);
        // Takes in the clones too, as ListScatters looks at the reels afresh.
        HitScatterSymbols(1);
        yield return WaitForSeconds(scatterHitAnimationTime, true);

        wheelStartFireworks.ForEach(fireworks => fireworks.Play());
        HideDimPanel();
        DispatchTotalWinCoins(0, 0);
        ControlTopAndBottomUI(false, false, true, true, 0);
        scatterSound4.Play();
        machineAnim.SetTrigger(AINM_WHEEL);
        // The wheel gets its data before the transition is waited for, and with it the callback
        // that updates the jackpot plates.
        wheelBonus.Setup(wheelSpinCount, wheelSpinDatas, DispatchJackpotCoins);
        yield return WaitForSeconds(wheelModeTransitionDuration);
        normalBGFX.SetActive(false);
        wheelBGFX.SetActive(true);
        yield return WaitForSeconds(wheelTransitionEndDelay);
        // Holds this state until the popup closes, so the wheel's music and game don't start
        // behind it.
        yield return popups.OpenWheelStart(wheelSpinCount);
        bgmWheel.Play();
        wheelBGFX.SetActive(false);
        NextState(WHEEL_GAME);
        // Still reached after NextState, which doesn't leave this method. The symbols go back to
        // Idle from the look of the second hit.
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    IEnumerator WheelGameState()
    {
        yield return WaitForSeconds(wheelGameStartDelay);
        RestoreScatterDepth();
        yield return wheelBonus.StartWheel();
        NextState(WHEEL_END);
    }

    IEnumerator WheelEndState()
    {
        // The feature's share and the whole win of the spin. The popup, the grade and the choice
        // of celebration go by coins; total is only passed along.
        long coins = Info.SpinResult.WinCoinsFeature, total = Info.TotalWinCoins;
        hud.HideScoreBoard();
        yield return popups.OpenWheelResult(coins, hud.CurrentMultiplier);
        ControlTopAndBottomUI(true, true, true, true, 0);
        hud.SetState(HUDState.Normal);
        yield return WaitForSeconds(wheelResultCloseDelay);
        scatterSound5.Play();
        machineAnim.SetTrigger(AINM_REEL);
        normalBGFX.SetActive(true);
        yield return WaitForSeconds(wheelTransitionOutDuration);
        // Closed some time after the trigger, so the wheel isn't gone before the way back to the
        // reels has begun.
        wheelBonus.Close();
        yield return WaitForSeconds(wheelModeTransitionDuration);
        bgmRegular.Play();
        WinGrade grade = GetWinGrade(coins);
        yield return IsBigWin(grade) ? HitBigwin(grade, coins, total, false) : HitNormal(grade, coins, total, false);
        NextState(SlotMachineState.RESULT_END);
    }

    /// <returns>A main row, or -1.</returns>
    int GetScatterIndex(BaseReel reel, int reelIndex) =>
        Enumerable.Range(0, reel.mainSymbolsLength).Skip(GetStartIndex(reelIndex)).FirstOrDefault(row => reel.GetMainSymbol(row).isScatter, -1);

    IEnumerator CloneScatter(int reelIndex)
    {
        BaseReel reel = reelGroup.GetReel(reelIndex)!;
        int first = GetScatterIndex(reel, reelIndex);
        // A scatter in row 2 of the first reel gets clones in rows 3 and 4, which makes three with
        // its own. Without a scatter first is -1, and the test on it keeps the loop from filling
        // the reel from row 0.
        for (int row = first + 1; first >= 0 && row < reel.mainSymbolsLength; row++)
        {
            Symbol clone = reel.ChangeMainSymbol(row, SYMBOL_SCATTER);
            clone.SetVisual(SymbolVisualType.Etc4, 0);
            // Measured from the symbol below, so Z falls with each clone: above a scatter at 0
            // they get -0.1 and -0.2.
            SetDepth(clone, reel.GetMainSymbol(row - 1).Transform.LocalPosition.Z - ScatterDepth);
            scatterSound1.Play();
            yield return WaitForSeconds(cloneInterval);
        }
    }

    IEnumerator TransitionScatterSymbols(int reelIndex)
    {
        foreach (Symbol scatter in ListScatters(reelIndex))
        {
            scatterSound2.Play();
            scatter.SetVisual(SymbolVisualType.Etc3, 0);
            yield return WaitForSeconds(transitionInterval);
        }
    }

    /// <summary>
    /// Index 0 is the hit before the climb and 1 the one after it, which has a sound and a look of
    /// its own.
    /// </summary>
    void HitScatterSymbols(int visualIndex)
    {
        (visualIndex == 0 ? scatterHit : scatterSound3).Play();
        foreach (Symbol scatter in Enumerable.Range(0, reelGroup.Column).SelectMany(ListScatters))
            scatter.SetVisual(SymbolVisualType.Hit, visualIndex);
    }

    void RestoreScatterDepth()
    {
        // Counts the scatters of a reel from the bottom: three of them get 0.1, 0.2 and 0.3, in
        // place of the falling depths that CloneScatter left.
        for (int reel = 0; reel < reelGroup.Column; reel++)
            foreach ((int place, Symbol scatter) in ListScatters(reel).Index())
                SetDepth(scatter, (place + 1) * ScatterDepth);
    }

    static void SetDepth(Symbol symbol, float depth) => symbol.Transform.LocalPosition = symbol.Transform.LocalPosition with { Z = depth };
}
