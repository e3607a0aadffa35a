/*
 * Builds up tension while the reels stop and answers the piggies that land. CheckSuperStackChance
 * judges the grid of the result beforehand. As a reel slows down, OnStateStartHandler either shows
 * the stack effect or counts the reel's piggies, and enough of them start an effect on the next
 * reel. When its bounce ends, OnStateEndHandler uses that count to choose visuals and sounds. The
 * counts per reel and the flags for the long spin are shared by all these steps.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What is made of piggies and stacks while the reels stop.</summary>
partial class PiggyMachine
{
    const int LinkPreset = 0, SuperStackPreset = 1;

    /// <summary>The share of its volume that the music keeps while a reel is hoped for.</summary>
    const float HushedMusic = 0.4f;

    public ReelEffect reelEffect;
    public DimPanel dimLinkPanel;
    public float skeletonLongSpinDuration = 0.583f;
    public SceneObject collectEffectPoolContainer;
    public Transform collectEffectReference;
    public float collectEffectDuration = 1.5f;

    /// <summary>For the first, second ... reel that brings piggies.</summary>
    public SoundPlayer[] sfxPiggyAppearedArr = [];

    public SoundPlayer sfxCollectAppeared;
    public SoundPlayer sfxReelEffect;
    public SoundPlayer sfxReelEffectStack;
    public SoundPlayer sfxReelEffectSuccess;

    protected readonly SuperStackInfo superStackInfo = new();

    /// <summary>
    /// Filled as a reel slows down and read again when it has bounced, so the first has to happen
    /// before the second.
    /// </summary>
    readonly int[] linkSymbolCounts = new int[Columns];
    ReelEffectPreset reelEffectLinkPreset;
    SceneObjectPool<Transform> collectEffectPool;
    Routine? reelEffectPiggyRoutine;
    Routine? reelEffectSuperStackRoutine;
    int appearedPiggyCount;
    int appearedPiggyReelCount;
    bool isLongSpinning;
    bool isSuperStackLongSpinning;
    bool isSuperStackChance;
    bool isSuperStackChanceSuccess;

    /// <summary>How many reels from the left are searched for stacks.</summary>
    protected abstract int StackedReels { get; }

    /// <summary>Piggies on the last reel only matter when they bring something.</summary>
    bool DoesLastReelCount => Info.IsLinkRespinStart || HasCollectPay;

    public int GetLinkSymbolCount(int reelIndex) => linkSymbolCounts[reelIndex];

    public int GetTotalLinkSymbolCounts() => linkSymbolCounts.Sum();

    protected virtual IEnumerator WaitAppearAnimation()
    {
        PiggySymbol[] piggies = [.. MainSymbols.Where(symbol => symbol.isLink).Select(PiggySymbol.Of)];
        // Checked once a frame; without piggies in the window it ends at once.
        while (Array.Exists(piggies, piggy => piggy.IsAppearing))
            yield return null;
    }

    void CheckSuperStackChance(int[] grid)
    {
        superStackInfo.Clear();
        // Goes from the left and ends at the first reel that shows more than one symbol, so a full
        // stack behind a mixed reel doesn't count.
        for (int column = 0; column < StackedReels && IdsOf(column).Distinct().Count() == 1; column++)
            superStackInfo.Add(IdOf(grid[column]));
        // With five reels LastReel is 4: the first four must be stacked with sevens and no wild.
        // One seven anywhere on the last reel then makes the chance a success.
        isSuperStackChance = superStackInfo is { HasWild: false, Count: >= LastReel, SymbolID: SYMBOL_SEVEN };
        isSuperStackChanceSuccess = isSuperStackChance && IdsOf(LastReel).Contains(SYMBOL_SEVEN);

        // The grid runs row by row: with five columns, column 1 in row 2 is cell 1 + 2 * 5 = 11.
        IEnumerable<string> IdsOf(int column) => Enumerable.Range(0, Rows).Select(row => IdOf(grid[column + row * Columns]));
    }

    void OnStateStartHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state != ReelState.Slowdown)
            return;
        // On the last reel but one the stack chance takes the place of the piggy count, so the two
        // effects don't both start for the last reel.
        if (reelIndex == LastReel - 1 && isSuperStackChance)
            ShowSuperStackChanceEffect();
        else
            CountingPiggySymbols(reelIndex, reel);
    }

    void ShowSuperStackChanceEffect()
    {
        if (reelGroup.ignoreInterval)
            return;
        isSuperStackLongSpinning = true;
        sfxReelEffectStack.Play();
        reelEffectSuperStackRoutine = reelEffect.ShowWithDuration(SuperStackPreset, LastReel, reelEffect.GetPreset(SuperStackPreset).GetLevelDuration(0));
    }

    void CountingPiggySymbols(int reelIndex, BaseReel reel)
    {
        // Read from the strip at the stop position, because the symbols themselves haven't landed
        // yet.
        linkSymbolCounts[reelIndex] = Enumerable.Range(reel.StopIndexOnReelStrip, Rows).Count(index => IsLinkSymbol(reel.reelStrip.GetID(index)));
        // The count above is stored even when no effect follows, as landing and success depend on
        // it. With a startCount of 3, reels bringing 2 and 1 start the effect on the third reel;
        // if that one brings none, the total is still 3 and the fourth gets it, too. After the
        // last reel there is nothing to wait for.
        if (reelIndex == LastReel || reelGroup.ignoreInterval || GetTotalLinkSymbolCounts() < reelEffectLinkPreset.startCount)
            return;
        sfxReelEffect.Play();
        reelEffectPiggyRoutine = reelEffect.ShowWithDuration(LinkPreset, reelIndex + 1, reelEffectLinkPreset.GetLevelDuration(0));
    }

    void ReelEffectAppear(int presetIndex)
    {
        // Taken from the player's own volume, so hushing twice doesn't get quieter still: 0.5
        // becomes 0.2 each time. StopReelEffectRoutines goes back to that same volume.
        bgmBase.ChangeVolume(bgmBase.volume * HushedMusic);
        if (presetIndex == LinkPreset)
            StartLongSpin();
    }

    bool JudgeEffectSuccess(ActivatedEffect effect)
    {
        // The stack effect was judged in advance. For piggies the reel must have brought at least
        // one, and on the last reel they must also lead to the link or a collect pay.
        bool isSuccess = effect.PresetIndex != LinkPreset ? isSuperStackChanceSuccess
            : GetLinkSymbolCount(effect.ReelIndex) > 0 && (effect.ReelIndex < LastReel || DoesLastReelCount);
        if (isSuccess)
            sfxReelEffectSuccess.Play();
        return isSuccess;
    }

    void StopReelEffectRoutines()
    {
        sfxReelEffect.Stop();
        sfxReelEffectStack.Stop();
        bgmBase.ChangeVolume(bgmBase.volume);
        reelEffectSuperStackRoutine?.Stop();
        reelEffectPiggyRoutine?.Stop();
        reelEffectSuperStackRoutine = reelEffectPiggyRoutine = null;
    }

    void StartLongSpin()
    {
        // The effect may appear on several reels in a row; a second loop would restart the
        // animations of the first.
        if (isLongSpinning)
            return;
        isLongSpinning = true;
        dimLinkPanel.Show();
        StartRoutine(PlayPiggyLongSpin());
    }

    IEnumerator PlayPiggyLongSpin()
    {
        while (isLongSpinning)
        {
            // Reels still turning are left out. One that stops in the meantime joins in at the
            // next round.
            foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList.Where(info => info.reel.CurrentState is not (ReelState.Spin or ReelState.Slowdown)))
                foreach (Symbol symbol in MainSymbolsOf(info.reel).Where(symbol => IsLinkSymbol(symbol.id) && PiggySymbol.Of(symbol).CanLongSpin))
                    symbol.SetVisual(SymbolVisualType.Etc4, 0);
            // The machine's wait takes no time at all once the result is skipped.
            yield return skipResult ? null : WaitForSeconds(skeletonLongSpinDuration);
        }
    }

    void StopLongSpin()
    {
        if (!isLongSpinning)
            return;
        dimLinkPanel.Hide();
        ForEachLinkSymbol(symbol => symbol.SetVisual(SymbolVisualType.Etc2, PiggySymbol.Landed));
        // Ends the loop in PlayPiggyLongSpin, which looks at the flag after its current wait.
        isLongSpinning = false;
    }

    void OnStateEndHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state != ReelState.Bounce)
            return;
        bool isLast = reelIndex == LastReel;
        if (isLast)
            sfxGoodSignal.Stop();
        bool hasPiggies = DetectPiggySymbols(reelIndex, reel);
        DetectCollectSymbols(reel);
        // Raised before the sound is chosen, so the first reel with piggies asks for step 1. Reels
        // without any don't move the step on.
        if (hasPiggies)
            appearedPiggyReelCount++;
        if (isLast && (hasPiggies || HasCollectPay))
            sfxCollectAppeared.Play();
        else if (hasPiggies)
            GetPiggyAppearSFX(appearedPiggyReelCount)?.Play();
    }

    /// <summary>
    /// Step 1 is element 0. With three sounds, a fourth reel gets null and stays silent.
    /// </summary>
    SoundPlayer? GetPiggyAppearSFX(int step) => sfxPiggyAppearedArr.ElementAtOrDefault(step - 1);

    /// <summary>Whether the reel has brought piggies that count.</summary>
    bool DetectPiggySymbols(int reelIndex, BaseReel reel)
    {
        bool counts = reelIndex < LastReel || DoesLastReelCount;
        foreach (Symbol symbol in MainSymbolsOf(reel).Where(symbol => IsLinkSymbol(symbol.id)))
        {
            if (counts)
                symbol.SetVisual(SymbolVisualType.Etc1, 0);
            symbol.SetVisual(SymbolVisualType.Etc2, PiggySymbol.Landed);
        }
        // On a last reel that doesn't count, piggies still take their landed look but add nothing,
        // and the caller plays no sound for them.
        int appeared = counts ? GetLinkSymbolCount(reelIndex) : 0;
        appearedPiggyCount += appeared;
        return appeared > 0;
    }

    void DetectCollectSymbols(BaseReel reel)
    {
        // Without a piggy on any reel counted so far there is nothing to collect, and the symbol
        // stays quiet.
        foreach (Symbol symbol in MainSymbolsOf(reel).Where(symbol => symbol.isExtra && GetTotalLinkSymbolCounts() > 0))
        {
            symbol.SetVisual(SymbolVisualType.Etc1, 0);
            StartRoutine(PlayCollectEffect(symbol));
        }
    }

    IEnumerator PlayCollectEffect(Symbol symbol)
    {
        Transform effect = collectEffectPool.Get();
        effect.Position = symbol.Transform.Position;
        yield return Wait.Seconds(collectEffectDuration);
        collectEffectPool.Return(effect);
    }
}
