/*
 * Plays the lion's feature as coroutines that share fuLionSymbol and fuLionFeatureState. On a
 * plain trigger IntroFuLionFeature runs beside the stopping reels, ExtraDpFuLionFeature follows at
 * the end of the spin, and LionDanceState has only the collection left; on a mystery trigger
 * LionDanceState plays all three after the reels have stopped. OutroFuLionFeature runs beside the
 * next spin. ForceStop reads fuLionFeatureState to decide what a stop skips, so each stage sets it
 * at its start and goes back to None when it completes.
 */
namespace SlotGame.Machine.S1063;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The lion's entrance, his coins, their collection, and his leaving.</summary>
partial class SlotMachine1063
{
    public enum FuLionFeatureState
    {
        None = 0,
        Intro = 1,
        ExtraDP = 2,
        Result = 3,
        Outro = 4,
    }

    const float LionLingers = 1, LeapTime = 0.5f;

    public NormalFuLionCharacter1063 normalFuLionCharacter;
    public FuLionSymbol1063 fuLionSymbolPref;
    public MovableEffect fuLionTrailEffectPref;
    public SceneObject fuLionTrailEffectPoolRoot;
    public SceneObject fuLionTrailEffectRoot;
    public float fuLionFeatureSymbolChangeDelay = 0.05f;
    public float fuLionFeatureSymbolChangeDuration = 1;
    public float fuLionFeatureExtraSymbolInterval = 0.2f;
    public float fuLionFeatureChangeDpAfterDelay = 0.3f;
    public float fuLionFeatureChangeDpDelay = 0.3f;
    public float fuLionFeatureWinDuration = 0.2f;
    public float fuLionFeatureEndBigwinDelay = 0.5f;
    public float fuLionFeatureEndInterval = 0.5f;
    public SoundPlayer coinDropSound;
    public SoundPlayer coinCollectSound;

    FuLionSymbol1063 fuLionSymbol = null!;
    FuLionFeatureState fuLionFeatureState;
    SceneObjectPool<MovableEffect> fuLionTrailEffectPool = null!;

    IEnumerator LionDanceState()
    {
        DispatchEnableSpinButton(false);
        if (Info.IsFuLionFeatureMysteryTrigger)
        {
            StopRepeatWinningLines(true);
            HideDimPanel();
            yield return IntroFuLionFeature(isSpinning: false);
            yield return ExtraDpFuLionFeature();
        }
        yield return ResultFuLionFeature();
        NextState(FindStateAfterFeature());
    }

    IEnumerator IntroFuLionFeature(bool isSpinning)
    {
        fuLionFeatureState = FuLionFeatureState.Intro;
        // A stop asked for earlier would end the loop in WaitForReel at its first check, so it is
        // taken back before the wait begins.
        if (IsForceStop)
            ResetForceStop();
        fuLionSymbol.SceneObject.SetActive(false);
        // ForceStop does nothing from here until the first reel is settled, or until its nudge
        // begins.
        isValidForceStop = false;
        BaseReel first = normalReelGroup.GetReel(0)!;
        if (isSpinning)
            yield return WaitForReel();
        else
            for (int row = 0; row < first.mainSymbolsLength; row++)
                first.ChangeMainSymbol(row, SlotMachineInfo1063.SYMBOL_ID_COLLECT);
        isValidForceStop = true;
        if (!(isSpinning && Info.IsFuLionFeatureNudge))
        {
            // With a nudge he has leapt already.
            normalFuLionCharacter.JumpDown();
            yield return WaitForSeconds(LeapTime);
        }
        yield return WaitForSeconds(fuLionFeatureSymbolChangeDelay);

        fuLionSymbol.CachedTransform.SetParent(normalReelGroup.Transform, false);
        fuLionSymbol.CachedTransform.Position = first.Transform.Position;
        fuLionSymbol.SceneObject.SetActive(true);
        fuLionSymbol.ShowSum(0);
        yield return WaitForSeconds(fuLionFeatureSymbolChangeDuration);
        // Frees the second reel, which WaitForReel has kept spinning so that it stops only after
        // the lion sits.
        if (isSpinning)
            machineGroup.ForEachGroupHelper(helper => helper.SetKeepSpinning(false));
        fuLionFeatureState = FuLionFeatureState.None;
    }

    /// <summary>Until his reel stands, with all of him on it.</summary>
    IEnumerator WaitForReel()
    {
        // With a nudge the reel moves on after Slowdown, so only the end of Nudge means that it
        // stands.
        ReelState last = Info.IsFuLionFeatureNudge ? ReelState.Nudge : ReelState.Slowdown;
        bool stands = false;
        normalReelGroup.OnStateEnd.Add(OnStateEnd);
        while (!stands && !IsForceStop)
            yield return null;
        normalReelGroup.OnStateEnd.Remove(OnStateEnd);

        void OnStateEnd((int reelIndex, ReelState state, BaseReel reel) ended)
        {
            if (ended.reelIndex != 0)
                return;
            stands |= ended.state == last;
            if (ended.state == ReelState.Spin)
                normalReelGroup.GetReel(1)!.keepSpinning = true;
            if (ended.state != ReelState.Slowdown || !Info.IsFuLionFeatureNudge)
                return;
            dimmedSymbolData.Enable = true;
            // The sign gives the direction: 21, 21, 5 from the top lacks one collect symbol and
            // gives -1, while 5, 21, 21 gives 1.
            ended.reel.SetNudgeCount(Info.FuLionFeatureNudgeCount);
            normalFuLionCharacter.JumpDown();
            isValidForceStop = true;
        }
    }

    IEnumerator ExtraDpFuLionFeature()
    {
        fuLionFeatureState = FuLionFeatureState.ExtraDP;
        // Chunks of Row cells are whole reels only as long as AllOf lists the cells reel by reel.
        foreach (ReelCell[] reel in ReelCell.AllOf(normalReelGroup).Chunk(normalReelGroup.Row))
        {
            // An id of 0 throws nothing, and a bonus symbol that landed by itself keeps its place.
            // DpSymbolList counts rows from the bottom: with 5 reels and 3 rows, index 0 of reel 1
            // comes from extra EXTRAS_DP + 2 * 5 + 1.
            ReelCell[] drops = [.. reel.Where(cell => Info.DpSymbolList[cell.Column][cell.Row] > 0 && !cell.Landed.isBonus)];
            foreach (ReelCell cell in drops)
            {
                string id = Info.DpSymbolList[cell.Column][cell.Row].ToString(CultureInfo.InvariantCulture);
                Symbol coin = cell.Reel.ChangeMainSymbol(cell.Row, id);
                coin.Value = coinManager.GetStringCoinValue(id);
                coin.SetVisual(SymbolVisualType.Appear, 0);
            }
            if (drops.Length == 0)
                continue;
            coinDropSound.Play();
            yield return WaitForSeconds(fuLionFeatureExtraSymbolInterval);
        }
        fuLionFeatureState = FuLionFeatureState.None;
    }

    IEnumerator ResultFuLionFeature()
    {
        fuLionFeatureState = FuLionFeatureState.Result;
        yield return WaitForSeconds(fuLionFeatureChangeDpAfterDelay);
        (Symbol Coin, long Value)[] coins = [.. ReelCell.DownEachReel(normalReelGroup).Select(cell => cell.Landed).Where(symbol => symbol.isBonus).Select(coin => (coin, ValueOf(coin)))];
        // The values were read into the array before this loop, since ValueOf parses the shown
        // text as a number of line bets and would take an amount for one.
        foreach ((Symbol coin, long value) in coins)
            coin.Value = CoinTexts.Amount(value);
        yield return WaitForSeconds(fuLionFeatureChangeDpDelay);

        // The win before the lion's share, so that the total climbs from there. With 500 in all
        // and 300 from the feature it starts at 200, and coins of 100 and 200 show 300, then 500.
        long total = 0, before = Info.TotalWinCoins - Info.SpinResult.WinCoinsFeature;
        foreach ((Symbol coin, long value) in coins)
        {
            coin.SetVisual(SymbolVisualType.Hit, 0);
            yield return FlyToBar(coin.Transform.Position);
            coin.SetVisual(SymbolVisualType.Disable, 0);
            coinCollectSound.Play();
            total += value;
            fuLionSymbol.ShowSum(total);
            fuLionSymbol.CollectAll();
            DispatchWinCoins(value, fuLionFeatureWinDuration, WinGrade.Normal, true);
            DispatchTotalWinCoins(before + total, fuLionFeatureWinDuration);
        }
        fuLionSymbol.CollectFinal();
        foreach ((Symbol coin, _) in coins)
            coin.SetVisual(SymbolVisualType.Idle, 0);
        // Judged by the coins alone; what is in before does not count towards it.
        if (IsBigWin(total))
        {
            yield return WaitForSeconds(fuLionFeatureEndBigwinDelay);
            yield return HitBigwin(GetWinGrade(total), total, total, false, false);
        }
        fuLionFeatureState = FuLionFeatureState.None;
    }

    /// <summary>A coin's number counts line bets.</summary>
    long ValueOf(Symbol coin) =>
        (long)(decimal.Parse(coin.GetComponent<CoinVisual>()!.GetValue()!, CultureInfo.InvariantCulture) / Info.GetPaylinesCount() * Info.CurrentTotalBet);

    IEnumerator FlyToBar(Vector3 start)
    {
        if (MachineUI is null)
            yield break;
        MovableEffect trail = fuLionTrailEffectPool.Get();
        trail.Transform.SetParent(fuLionTrailEffectRoot.Transform, false);
        // The symbols and the bar may be seen by different cameras. Going through the viewport
        // keeps the start at the same spot on the screen, and a bar camera with half the
        // HalfHeight halves the trail's scale, so that its size looks unchanged.
        if (mainCamera.Exists() && MachineUI.GetComponentInParent<Canvas>()?.RootCanvas.camera is { } barCamera)
        {
            float scale = barCamera.HalfHeight / mainCamera.HalfHeight;
            trail.Transform.LocalScale = new Vector3(scale, scale, 1);
            start = barCamera.ViewportToWorld(mainCamera.WorldToViewport(start));
        }
        yield return trail.WaitForPlayComplete(start with { Z = 0 }, new Vector3(MachineUI.GetTotalWinCoinsPosition(), 0));
        fuLionTrailEffectPool.Return(trail);
    }

    IEnumerator OutroFuLionFeature()
    {
        fuLionFeatureState = FuLionFeatureState.Outro;
        dimmedSymbolData.Enable = false;
        fuLionSymbol.Outro();
        yield return Wait.Seconds(fuLionFeatureEndInterval);
        // The next spin's intro may have begun during the wait and set the state to Intro; leaping
        // up or hiding the symbol now would undo it.
        if (fuLionFeatureState != FuLionFeatureState.Outro)
            yield break;
        normalFuLionCharacter.JumpUp();
        yield return Wait.Seconds(LionLingers);
        if (fuLionFeatureState != FuLionFeatureState.Outro)
            yield break;
        fuLionSymbol.SceneObject.SetActive(false);
        fuLionFeatureState = FuLionFeatureState.None;
    }
}
