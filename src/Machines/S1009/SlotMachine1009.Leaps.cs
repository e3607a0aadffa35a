/*
 * Plays the leaps of one dolphin after another for SlotMachine1009, which calls MoveDolphin with a
 * path from left to right and ClearPool once all have left. A path is split into legs, the last of
 * which leads out past the last reel. For each leg Jump places a dolphin and two splashes, and
 * HitWild turns the cell being left into a wild and waits until the leap is over. The figures come
 * from two pools that OnSlotMachineAwake creates, and stay listed as active until ClearPool hands
 * them back.
 */
namespace SlotGame.Machine.S1009;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>One dolphin on its way across the reels.</summary>
partial class SlotMachine1009
{
    /// <summary>In cells, from the last reel to where a dolphin leaves the machine.</summary>
    public const float ExitDistance = 1.75f;

    /// <summary>Longer leaps are carried by their animation alone.</summary>
    public const int LongestTweenedJump = 4;

    const int PoolSize = 3;
    /// <summary>
    /// Both the fade and the swap that follows it take this long. It is shorter than the shortest
    /// leap, 0.867 seconds, so the swap comes due while HitWild still waits.
    /// </summary>
    const float WildFadeTime = 0.395f;

    /// <summary>
    /// Looked up by distance minus one, so the entries have to stay in order and without gaps. The
    /// fifth serves a leap from the first of five reels straight out of the machine.
    /// </summary>
    public static readonly IReadOnlyList<JumpAnimation> jumpAnimations = [new(1, 0.867f), new(2, 1.167f), new(3, 1.333f), new(4, 1.5f), new(5, 1.667f)];

    static readonly Vector3 waterLine = new(0, -0.3f, 0);

    public SceneObject dolphinRef, splashRef;
    public SoundPlayer splashSound;
    public DolphinJumpSettings dolphinJumpSettings;

    /// <summary>
    /// A leg adds one dolphin and two splashes, and nothing is removed before ClearPool. A path of
    /// three legs thus holds 3 dolphins and 6 splashes.
    /// </summary>
    readonly List<SkeletonObject> activeDolphins = [], activeSplashes = [];
    SceneObjectPool<SkeletonObject> dolphinPool, splashPool;

    /// <summary>
    /// With five reels, a path through reels 0 and 2 gives a leap over 2 reels and then one over 3
    /// to the outside. Every cell of the path is the start of one leg, so every one gets its wild,
    /// the last included.
    /// </summary>
    public IEnumerator MoveDolphin(List<SymbolPosition> dolphinMovement)
    {
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        foreach ((int step, SymbolPosition from) in dolphinMovement.Index())
        {
            splashSound.Play();
            // The way out keeps the row of the last cell and uses the column count as its reel
            // index, one past the last reel.
            SymbolPosition to = step + 1 < dolphinMovement.Count ? dolphinMovement[step + 1] : new(reelGroup.Column, from.mainIndex);
            JumpAnimation jumpAnimation = ReadJumpAnimation(from, to);
            yield return Jump(PlaceOf(from), PlaceOf(to), jumpAnimation);
            yield return HitWild(CellAt(from).Reel, from.mainIndex, jumpAnimation);
            yield return null;
        }
    }

    public void ClearPool()
    {
        Clear(activeDolphins, dolphinPool);
        Clear(activeSplashes, splashPool);

        static void Clear(List<SkeletonObject> active, SceneObjectPool<SkeletonObject> pool)
        {
            foreach (SkeletonObject figure in active)
            {
                pool.Return(figure);
                figure.SceneObject.SetActive(false);
            }
            // Without this, the next call would return the same figures to the pool a second time.
            active.Clear();
        }
    }

    /// <summary>
    /// The target has to lie to the right: a distance of 0 would give index -1 and throw.
    /// FindPathFault reports such paths beforehand. Distances beyond the last entry use the last
    /// one.
    /// </summary>
    static JumpAnimation ReadJumpAnimation(SymbolPosition from, SymbolPosition to) => jumpAnimations[Math.Min(to.reelIndex - from.reelIndex, jumpAnimations.Count) - 1];

    static SkeletonObject Take(SceneObjectPool<SkeletonObject> pool, List<SkeletonObject> active, Vector3 place, string animation)
    {
        SkeletonObject figure = pool.Get();
        // The figure keeps its own depth; just X and Y come from the cell.
        figure.Transform.Position = place with { Z = figure.Transform.Position.Z };
        figure.GetComponentInChildren<SkeletonAnimation>(true)!.SetAnimation(0, animation, false);
        active.Add(figure);
        return figure;
    }

    /// <summary>Fades what a symbol shows, and leaves it opaque for its next use.</summary>
    static void Fade(Symbol symbol, float from, float to)
    {
        // Sprites with an Animator on the same object are left out of the fade.
        foreach (SpriteRenderer part in symbol.GetComponentsInChildren<SpriteRenderer>().Where(part => part.GetComponent<Animator>() is null))
        {
            part.Color = part.Color.WithAlpha(from);
            part.TweenFade(to, WildFadeTime).SetEase(Ease.InOutCirc).OnComplete(() => part.Color = part.Color.WithAlpha(1));
        }
    }

    void OnSlotMachineAwake()
    {
        dolphinPool = CreatePool("DolphinPool", dolphinRef);
        splashPool = CreatePool("SplashPool", splashRef);
    }

    SceneObjectPool<SkeletonObject> CreatePool(string name, SceneObject template)
    {
        SceneObject root = new(name, Transform);
        return new(root, PoolSize, () =>
        {
            SceneObject copy = template.Copy(root.Transform);
            copy.SetActive(false);
            // The copies hang below the machine, not below the symbol pool, so they take over its
            // world scale as their own.
            copy.Transform.LocalScale = symbolPool.Transform.LossyScale;
            return copy.GetComponent<SkeletonObject>()!;
        }, true);
    }

    /// <summary>The water in a cell; for one past the last reel, that beside the machine.</summary>
    Vector3 PlaceOf(SymbolPosition position)
    {
        // No reel exists for the way out, so the last one stands in for it, and 1.75 symbol widths
        // are added to its position.
        BaseReel reel = reelGroup.GetReel(Math.Min(position.reelIndex, reelGroup.Column - 1))!;
        float beyond = position.reelIndex < reelGroup.Column ? 0 : ExitDistance * reel.symbolSize.X;
        return reel.GetMainSymbol(position.mainIndex).Transform.Position + waterLine + new Vector3(beyond, 0, 0);
    }

    /// <summary>
    /// Returns as soon as the figures are visible, while the leap still runs. The wait for its
    /// duration is in HitWild.
    /// </summary>
    IEnumerator Jump(Vector3 positionFrom, Vector3 positionTo, JumpAnimation jumpAnimation)
    {
        int count = jumpAnimation.Count;
        DolphinJumpSetting setting = dolphinJumpSettings.GetValue(count - 1);
        SkeletonObject dolphin = Take(dolphinPool, activeDolphins, positionFrom, $"jump{count}");
        // Both splashes start together with the dolphin, so the moment at which the landing splash
        // rises lies in the "out" animation itself.
        SkeletonObject[] figures = [dolphin, Take(splashPool, activeSplashes, positionFrom, "in"), Take(splashPool, activeSplashes, positionTo, $"out{count}")];
        if (count <= LongestTweenedJump)
        {
            // The dolphin moves between the two delays. If they add up to more than the animation
            // lasts, the time is 0 instead of negative.
            float seconds = Math.Max(0, jumpAnimation.Duration - setting.preDelay - setting.postDelay);
            dolphin.Transform.TweenMove(positionTo with { Z = dolphin.Transform.Position.Z }, seconds).SetDelay(setting.preDelay).SetEase(setting.curve);
        }
        yield return Wait.EndOfFrame;
        foreach (SkeletonObject figure in figures)
            figure.SceneObject.SetActive(true);
    }

    IEnumerator HitWild(BaseReel reel, int mainSymbolIndex, JumpAnimation jumpAnimation)
    {
        Symbol old = reel.GetMainSymbol(mainSymbolIndex);
        // A cell that is wild already keeps its symbol, but the wait below still runs, since the
        // leap takes just as long.
        if (!old.isWild)
        {
            Symbol wild = symbolPool.Get(SYMBOL_ID_WILD);
            wild.Transform.SetParent(reel.Transform, false);
            wild.Transform.LocalPosition = old.Transform.LocalPosition;
            Fade(wild, 0, 1);
            Fade(old, 1, 0);
            // The old symbol stays the reel's main symbol until the fade is over; then the wild
            // that was laid over it takes its place.
            Tweens.Delay(WildFadeTime, () => reel.ChangeMainSymbol(mainSymbolIndex, wild).SetVisual(SymbolVisualType.Idle, 0)).SetTarget(this);
        }
        yield return Wait.Seconds(jumpAnimation.Duration);
    }
}
