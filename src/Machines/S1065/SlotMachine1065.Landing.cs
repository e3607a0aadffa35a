/*
 * Decides at random whether to tease a good result, and reacts to each base reel as it comes to
 * rest. SpinUpdateState may play a signal before the spin goes on, and ResultStartState may play a
 * big-win prelude. OnReelStateEnd, subscribed in EnterState, greets scatters, sends wilds to the
 * pot as flying trails and numbers jackpot symbols. The counters it shares across reels depend on
 * the reels ending in order from the first, and exPotStep holds the pot step last shown.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What promises a good result, and what the base reels' symbols do as they land.</summary>
partial class SlotMachine1065
{
    const int TRAIL_EFFECT_MAX_NUM = 15, MIN_PERCENT = 0, MAX_PERCENT = 100, MISTERY_SIGNAL_EFFECT_INDEX = 0, SCATTER_COLLECT_NUM = 3, MAX_POT_STEP = 5;

    public Pot1065 pot;
    public SceneObject trailEffectRoot;
    public MovableEffect trailEffect;
    public SceneObject beforeBigwinEffect;
    public int misteryPotPercent = 40, misteryBigWinPercent = 25, misteryScatterPercent = 40, misteryJackpotPercent = 50;

    /// <summary>So many jackpot symbols are worth a tease.</summary>
    public int misteryJackpotNum = 6;

    /// <summary>How often a wild before the last reel already raises the pot.</summary>
    public int upgradePotPercent = 70;

    public SoundPlayer sfxWildTrailStart, sfxWildTrailEnd, sfxAppearScatter, sfxBeforeBigWin, sfxMistery;

    /// <summary>One for each further reel with jackpot symbols.</summary>
    public SoundPlayer[] sfxAppearJackpot = [];

    SceneObjectPool<MovableEffect> trailEffectPool;
    int exPotStep, jackpotCount, jackpotSoundIdx, scatterNum;

    protected override IEnumerator SpinUpdateState()
    {
        SpinResult result = Info.SpinResult;
        // Each condition makes its own draw, and only when it applies, so a spin that meets
        // several has a better chance of a tease. One success is enough.
        bool isTeased = GetSlotMode() == SlotMode.SELECT && Draws(misteryPotPercent);
        // Jackpot coins are taken out here, since jackpots have a condition of their own below.
        isTeased |= IsBigWin(result.WinCoinsTotal - result.WinCoinsJackpot) && Draws(misteryBigWinPercent);
        isTeased |= Info.IsFreespinStart && Draws(misteryScatterPercent);
        isTeased |= GetJackPotSymbolNum() >= misteryJackpotNum && Draws(misteryJackpotPercent);
        if (isTeased && SignalEffect.Exists())
        {
            SignalEffect.ForcePlayOnce(SignalEffect.SignalPosition.Spin, MISTERY_SIGNAL_EFFECT_INDEX);
            sfxMistery.Play();
            // The spin's update waits for the signal to finish before the base state runs.
            yield return SignalEffect.Play(SignalEffect.SignalPosition.Spin);
        }
        yield return base.SpinUpdateState();
    }

    protected override IEnumerator ResultStartState()
    {
        // The free reel sets finish their own result first; the big-win prelude and the base state
        // follow.
        if (IsInFreeSpin)
            yield return multiReel.ResultStartRoutine();
        if (Info.SpinResult.IsBigWin() && Draws(misteryBigWinPercent))
        {
            beforeBigwinEffect.SetActive(true);
            sfxBeforeBigWin.Play();
            yield return HitSymbosAllBeforeRepeatWinningLines(Info.SpinResult, hitAnimationTime, 0);
            beforeBigwinEffect.SetActive(false);
        }
        yield return base.ResultStartState();
    }

    /// <summary>
    /// Passes when the number drawn is not above percent: 40 passes on 12 or 40, but not on 41.
    /// </summary>
    static bool Draws(int percent) => percent >= Chance.Range(MIN_PERCENT, MAX_PERCENT);

    void OnReelStateEnd(int reelIndex, ReelState state, BaseReel reel)
    {
        // The end of Slowdown is taken as the moment the reel has landed; other state changes are
        // ignored.
        if (state != ReelState.Slowdown)
            return;
        // The scatter count starts afresh with the first reel, so that reel has to land before the
        // others.
        if (reelIndex == 0)
            scatterNum = 0;
        for (int row = reel.mainSymbolsLength - 1; row >= 0; row--)
        {
            Symbol symbol = reel.GetMainSymbol(row);
            if (symbol.isScatter)
                GreetScatter(symbol, reelIndex);
            else if (symbol.isWild)
                SendToPot(symbol, reelIndex);
        }
        // Number carries the running count on from reel to reel. The sound index is capped at the
        // last entry: with three sounds, the fourth such reel plays the third again. At least one
        // sound has to be set.
        if (JackpotSymbol1065.Number(reel, ref jackpotCount))
            sfxAppearJackpot[Math.Min(jackpotSoundIdx++, sfxAppearJackpot.Length - 1)].Play();
    }

    /// <summary>Only while free spins can still come.</summary>
    void GreetScatter(Symbol scatter, int reelIndex)
    {
        // Compares the reels left, this one included, with the scatters still missing. With five
        // columns, a scatter on reel index 3 has 2 reels left: it is ignored if none came before
        // (2 < 3) and greeted if one did.
        if (reelGroup.Column - reelIndex < SCATTER_COLLECT_NUM - scatterNum)
            return;
        sfxAppearScatter.Play();
        scatterNum++;
        scatter.SetVisual(SymbolVisualType.Etc2, 0);
    }

    void SendToPot(Symbol wild, int reelIndex)
    {
        MovableEffect trail = trailEffectPool.Get();
        sfxWildTrailStart.Play();
        trail.Play(wild.Transform.Position, new(pot.GetPotPosition(), 0), () =>
        {
            // The trail may arrive after the machine has been destroyed; then neither the pot nor
            // the pool is touched.
            if (IsDestroyed)
                return;
            FeedPot(reelIndex + 1 == reelGroup.Column);
            trailEffectPool.Return(trail);
        });
    }

    void FeedPot(bool isFromLastReel)
    {
        sfxWildTrailEnd.Play();
        bool fills = isFromLastReel && GetSlotMode() == SlotMode.SELECT;
        // If the pot shows 2 and the record says 3, a wild on an earlier reel raises it by chance,
        // while one on the last reel always does. In SELECT mode the last reel's wild fills it to
        // 5 whatever is shown. Otherwise the wild is only saved.
        if (fills || exPotStep != GetPotStep() && (isFromLastReel || Draws(upgradePotPercent)))
        {
            exPotStep = fills ? MAX_POT_STEP : GetPotStep();
            pot.UpPot(exPotStep);
        }
        else
        {
            pot.SavePot();
        }
    }

    void NumberJackpotSymbols()
    {
        // Starts from zero and numbers whatever the base reels show now. Number's result is
        // ignored, so no landing sound plays.
        jackpotCount = 0;
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            JackpotSymbol1065.Number(info.reel, ref jackpotCount);
    }
}
