/*
 * Makes whole reels look wild during free spins. ChangeWildSymbol finds the columns with a wild
 * and plays an effect on each, then Expand puts a tall symbol in the top place and lets it draw
 * for the rows below. The two lists remember the columns and the covered symbols, so that
 * RestoreVisuals can undo this after the next spin has started. SetupWild must have made the pools
 * before, and RemoveAllSubstituteVisuals clears the board when the free spins end.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>In free spins a tall wild drops onto every reel that stops with a wild.</summary>
partial class SlotMachine1017
{
    const float ParticleTime = 1, RestoreDelay = 0.2f;

    public string wildSymbolTargetID = "";
    public float wildChangeTime = 0.8f;
    public float wildSymbolAppearTimeInFree = 0.6f;
    public WildEffect1017 wildEffectReference;
    public Transform wildParticleReference;
    public SceneObject wildEffectPool;
    public float wildEndTime = 0.6f;
    public float shakeDuration = 0.5f;
    public float shakeStrength = 0.14f;
    public int shakeVibrato = 24;
    public float shakeRandomness = 90;
    public List<Transform> bgObjectlist = [];
    public float shakeBgDuration = 0.6f;
    public float shakeBgStrength = 0.08f;
    public int shakeBgVibrato = 16;
    public float shakeBgRandomness = 90;
    public SoundPlayer wildAppearSound;
    public SoundPlayer wildDropSound;
    public SoundPlayer wildFrameSound;

    /// <summary>
    /// RestoreVisuals still reads these columns at the start of the next spin, so they have to stay
    /// until the next search clears them.
    /// </summary>
    readonly List<int> includeWildReelIndexList = [];

    /// <summary>The symbols that the tall wilds cover.</summary>
    readonly List<Symbol> freeModeWildSymbolList = [];
    SceneObjectPool<WildEffect1017> wildEffectOP = null!;
    SceneObjectPool<Transform> wildParticleOP = null!;

    /// <summary>
    /// A lazy query, which reads the list as it is at the time of each loop.
    /// </summary>
    IEnumerable<BaseReel> WildReels => includeWildReelIndexList.Select(index => reelGroup.GetReel(index)!);

    /// <summary>
    /// The last main symbol, index 2 of three. After Expand this is the tall wild itself, which
    /// RestoreVisuals relies on.
    /// </summary>
    static Symbol TopOf(BaseReel reel) => reel.GetMainSymbol(reel.mainSymbolsLength - 1);

    static void Shake(Transform target, float duration, float strength, int vibrato, float randomness)
    {
        // Several reels can end their effects close together and shake the same target, so the
        // earlier shake is ended before a new one starts.
        Tweens.Kill(target, true);
        target.TweenShakePosition(duration, new Vector3(strength, strength, 0), vibrato, randomness).SetEase(Ease.OutQuint);
    }

    void SetupWild()
    {
        // PoolSize is 5, which is one effect for each of the five columns.
        wildEffectOP = wildEffectReference.PoolOfCopies(wildEffectPool, PoolSize);
        wildParticleOP = wildParticleReference.PoolOfCopies(wildEffectPool, PoolSize);
    }

    IEnumerator ChangeWildSymbol()
    {
        freeModeWildSymbolList.Clear();
        includeWildReelIndexList.Clear();
        // DistinctBy keeps the first wild of a column, so a reel with two wilds is expanded once.
        foreach (ReelCell cell in ReelCell.LooseWildsOf(reelGroup).DistinctBy(cell => cell.Column))
        {
            cell.Landed.SetVisual(SymbolVisualType.Etc2, 0);
            includeWildReelIndexList.Add(cell.Column);
            wildAppearSound.Play();
        }
        if (includeWildReelIndexList.Count == 0)
        {
            yield return null;
            yield break;
        }
        yield return Wait.Seconds(wildSymbolAppearTimeInFree);
        foreach (BaseReel reel in WildReels)
            wildEffectOP.Get().Play(TopOf(reel).Transform.Position, ReturnWildEffectPool);
        wildFrameSound.Play();
        yield return Wait.Seconds(wildChangeTime);
        wildDropSound.Play();
        foreach (BaseReel reel in WildReels)
            Expand(reel);
        yield return Wait.Seconds(wildEndTime);
        // Not waited for, because it lasts into the next spin and the current one has to go on.
        StartRoutine(RestoreVisuals());
    }

    /// <summary>
    /// With three rows, index 2 becomes the tall wild and rows 0 and 1 are covered. The tall one
    /// comes first, since the covered symbols need it as their delegate.
    /// </summary>
    void Expand(BaseReel reel)
    {
        Symbol tall = reel.ChangeMainSymbol(reel.mainSymbolsLength - 1, wildSymbolTargetID);
        tall.SetVisual(SymbolVisualType.Etc3, 0);
        // From here a request for Hit shows Etc1, and Idle, Disable and Spin show Etc3, so later
        // changes of visual keep the tall picture.
        tall.AddSubstituteVisual(SymbolVisualType.Hit, 0, SymbolVisualType.Etc1, 0);
        tall.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc3, 0);
        tall.AddSubstituteVisual(SymbolVisualType.Disable, 0, SymbolVisualType.Etc3, 0);
        tall.AddSubstituteVisual(SymbolVisualType.Spin, 0, SymbolVisualType.Etc3, 0);
        for (int row = 0; row < reel.mainSymbolsLength - 1; row++)
        {
            Symbol covered = reel.ChangeMainSymbol(row, wildSymbolTargetID);
            covered.SetVisual(SymbolVisualType.Etc4, 0);
            covered.SetVisualDelegate(tall);
            freeModeWildSymbolList.Add(covered);
        }
    }

    IEnumerator RestoreVisuals()
    {
        yield return AtNextSpin(() =>
        {
            foreach (BaseReel reel in WildReels)
                TopOf(reel).RemoveSubstituteVisual(SymbolVisualType.Hit, 0);
        });
        yield return Wait.Seconds(RestoreDelay);
        UncoverSymbols();
    }

    /// <summary>
    /// May run twice for the same symbols, after a spin has started and again when the free spins
    /// end, as the list is cleared by the next ChangeWildSymbol.
    /// </summary>
    void UncoverSymbols()
    {
        foreach (Symbol symbol in freeModeWildSymbolList)
        {
            symbol.ClearVisualDelegate();
            symbol.SetVisual(SymbolVisualType.Idle, 0);
        }
    }

    void RemoveAllSubstituteVisuals()
    {
        // The substitutes go first, because Idle would still come out as Etc3 while they are set.
        reelGroupHelper.RemoveAllSubstituteVisualSymbols();
        UncoverSymbols();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    void ReturnWildEffectPool(WildEffect1017 effect, Transform particlePos)
    {
        // The position is passed by value, so the particle stays in place when the effect goes
        // back to its pool.
        StartRoutine(ShowParticle(particlePos.Position));
        wildEffectOP.Return(effect);
        Shake(reelGroup.Transform, shakeDuration, shakeStrength, shakeVibrato, shakeRandomness);
        foreach (Transform background in bgObjectlist)
            Shake(background, shakeBgDuration, shakeBgStrength, shakeBgVibrato, shakeBgRandomness);
    }

    IEnumerator ShowParticle(Vector3 position)
    {
        Transform particle = wildParticleOP.Get();
        particle.Position = position;
        yield return Wait.Seconds(ParticleTime);
        wildParticleOP.Return(particle);
    }
}
