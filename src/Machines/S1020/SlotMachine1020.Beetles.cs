/*
 * Plays the scarabs that fly in after a free spin and turn cells into coins. UpdateBeetlePosList
 * keeps the cells of the stopped spin, IsBeetleStateTrigger decides from them whether the state
 * runs, and BeetleState then leads the sequence from the first flight to the choice of the next
 * state. Every scarab flies in a routine of its own, which BeetleState stops before it hands the
 * scarab to Dive or Lose. SetupBeetles has to make the pool before any of it runs.
 */
namespace SlotGame.Machine.S1020;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The scarabs of the free spins.</summary>
partial class SlotMachine1020
{
    const int BEETLE_EXTRA_LENGTH = 3, BEETLE_TRIGGER_SYMBOL_MIN = 3, BEETLE_TRIGGER_SYMBOL_MAX = 5;
    const int PreparedBeetles = 2;
    const float HoverLegTime = 0.8f, HoverPull = 0.01f, NewCoinScale = 0.7f, NewCoinTime = 0.25f;

    [Plays("idle", "hit")] public SkeletonAnimation beetleLightSkeleton;
    public float beetleStateStartDelay = 0.5f, beetleStateEndDelay = 0.5f;
    /// <summary>Where each one hovers.</summary>
    public Vector3[] beetleAppearPostionList = [];
    public float beetleAppearInterval = 0.4f, beetleChoiceDelay = 1.5f;
    public float beetleResultInterval = 0.2f, beetleResultMoveDuration = 0.2f;
    public float beetleLightLoopDelay = 5;
    public Transform beetleStartPos;
    /// <summary>Has a figure that knows "idle" and "lose".</summary>
    public SceneObject beetleReference;
    /// <summary>Of the spiral, in radians a second.</summary>
    public float beetleAngleSpeed = 5;
    public float beetleMaxRadius = 3, beetleMoveDuration = 2;
    /// <summary>How much sooner than the scarab the middle of its spiral arrives.</summary>
    public float beetleMoveSpeedRatio = 1.3f;
    public float beetleShakeDuration = 0.3f, beetleShakeStrength = 0.35f, beetleShakeRandomess = 70;
    public int beetleShakeVibrato = 25;
    public SoundPlayer threeBeetlesFlySfx, beetleMoveSfx, beetleToCoinSfx, beetleDestroySfx;

    List<int> beetlePosList = [];
    SceneObjectPool<Transform> beetlePool;
    Routine? beetleLightLoop;

    public enum BeetleLightType
    {
        Idle = 0,
        Hit = 1,
    }

    static void Animate(Transform beetle, string animation, bool loop) =>
        beetle.GetComponentInChildren<SkeletonAnimation>()!.SetAnimation(0, animation, loop);

    void SetupBeetles() => beetlePool = beetleReference.Transform.PoolOfCopies(new SceneObject("BeetlePool", root), PreparedBeetles);

    /// <summary>
    /// Any negative cell becomes -1, a scarab that finds nothing: extras that begin 7, -4, 12 give
    /// 7, -1, 12. The -1 stays in the list, so a spin on which all scarabs lose still has a list
    /// that isn't empty.
    /// </summary>
    void UpdateBeetlePosList(long[] extras) => beetlePosList = [.. extras.Take(BEETLE_EXTRA_LENGTH).Select(cell => (int)Math.Max(-1, cell))];

    /// <summary>
    /// Needs three to five coin symbols on the reels, both ends included; with more or fewer the
    /// scarabs stay away. The spin that starts the free spins is left out, while the one that ends
    /// them still counts.
    /// </summary>
    bool IsBeetleStateTrigger() =>
        !Info.IsFreespinStart && (Info.IsFreespin || Info.IsFreespinEnd) && beetlePosList.Count > 0
        && reelGroupHelper.GetCountBySymbolID(coinSymbolID) is >= BEETLE_TRIGGER_SYMBOL_MIN and <= BEETLE_TRIGGER_SYMBOL_MAX;

    IEnumerator BeetleState()
    {
        StopRepeatWinningLines(true);
        HideDimPanel();
        yield return Wait.Seconds(beetleStateStartDelay);

        threeBeetlesFlySfx.Play();
        List<(Transform Beetle, Routine Flight)> swarm = [];
        // The flights overlap, as the loop waits only for the interval. By default the third
        // scarab starts at 0.8 s and is stopped at 3.1 s, so its flight of 2 s is over by then.
        // beetleAppearPostionList needs an entry for each pass.
        for (int i = 0; i < BEETLE_EXTRA_LENGTH; i++)
        {
            Transform beetle = beetlePool.Get();
            ShowBeetleLightEffect(BeetleLightType.Hit);
            swarm.Add((beetle, StartRoutine(FlyAndHover(beetle, beetleAppearPostionList[i]))));
            yield return Wait.Seconds(beetleAppearInterval);
        }
        yield return Wait.Seconds(beetleChoiceDelay);

        // Chance decides which scarabs dive, but not how many: 7, -1, 12 leaves two cells, so two
        // of the three flags are true before the shuffle. As there are as many flags set as cells,
        // Dequeue can't run dry.
        Queue<int> cells = new(beetlePosList.Where(cell => cell >= 0));
        bool[] isPicked = [.. swarm.Select((_, i) => i < cells.Count)];
        Chance.Shuffle(isPicked);
        int diving = cells.Count;
        foreach ((int i, (Transform beetle, Routine flight)) in swarm.Index())
        {
            // The hover writes the position each frame and would fight the tween of Dive or Lose,
            // so it has to end first.
            flight.Stop();
            if (isPicked[i])
                Dive(beetle, cells.Dequeue(), () => diving--);
            else
                Lose(beetle);
            yield return Wait.Seconds(beetleResultInterval);
        }
        // Each dive counts itself off when its tween completes. If no scarab was picked, the count
        // starts at 0 and the wait is over at once.
        yield return Wait.Until(() => diving == 0);
        // An empty list keeps IsBeetleStateTrigger false until another spin's cells are stored.
        beetlePosList.Clear();
        yield return Wait.Seconds(beetleStateEndDelay);

        swarm.ForEach(member => beetlePool.Return(member.Beetle));
        ShowBeetleLightEffect(BeetleLightType.Idle);
        NextState(GetStateAfterBeetles());
    }

    void Dive(Transform beetle, int cell, Action onArrived)
    {
        // The lookup counts on a coin in that cell, which is what FindFault checks for in the
        // spin's data.
        CoinInfo coin = coinManager.GetCoinInfoAtPos(cell)!;
        BaseReel reel = reelGroup.GetReel(coin.ReelIndex)!;
        beetleMoveSfx.Play();
        beetle.TweenMove(reel.GetMainSymbolWoldPosition(coin.MainSymbolIndex), beetleResultMoveDuration).SetEase(Ease.OutExpo).OnComplete(() =>
        {
            beetlePool.Return(beetle);
            beetleToCoinSfx.Play();
            // The symbol is changed only on arrival. Its value is the one that coinManager already
            // holds for the cell, so the scarab reveals a coin and doesn't decide what it is
            // worth.
            Symbol symbol = reel.ChangeMainSymbol(coin.MainSymbolIndex, coinSymbolID);
            symbol.SetVisual(SymbolVisualType.Etc1, 0);
            symbol.Transform.LocalScale = new Vector3(NewCoinScale);
            symbol.Transform.TweenScale(1, NewCoinTime).SetEase(Ease.OutBack);
            symbol.Value = coin.Value;
            onArrived();
        });
    }

    /// <summary>
    /// The scarab stays in view after its shake; BeetleState takes it back once the end delay is
    /// over.
    /// </summary>
    void Lose(Transform beetle)
    {
        beetleDestroySfx.Play();
        beetle.TweenShakePosition(beetleShakeDuration, beetleShakeStrength, beetleShakeVibrato, beetleShakeRandomess);
        Animate(beetle, "lose", false);
    }

    /// <summary>
    /// Never finishes by itself, because the hover loops for good; whoever starts it has to stop
    /// it.
    /// </summary>
    IEnumerator FlyAndHover(Transform beetle, Vector3 target)
    {
        Animate(beetle, "idle", true);
        yield return MoveBeetle(beetle, target);
        yield return IdleBeetle(beetle);
    }

    /// <summary>A spiral that widens for half of the time and narrows again, around a middle that moves to the target.</summary>
    IEnumerator MoveBeetle(Transform beetle, Vector3 target)
    {
        beetle.SetParent(root, false);
        Vector3 start = beetle.Position = beetleStartPos.Position with { Z = 0 };
        float speed = Chance.Value < 0.5f ? -beetleAngleSpeed : beetleAngleSpeed;
        for (float time = 0; time < beetleMoveDuration;)
        {
            // Capped at the duration, so that the last step has a share of exactly 1 and a radius
            // of 0 and ends on the target.
            time = Math.Min(time + Clock.Delta, beetleMoveDuration);
            // By default the radius is 0 at the start, 3 after one second and 0 again after two.
            // The middle is at the target from a share of 1 / 1.3, about 1.54 s, and the rest of
            // the spiral closes in around it.
            float share = time / beetleMoveDuration, radius = beetleMaxRadius * 2 * Math.Min(share, 1 - share);
            (float sine, float cosine) = MathF.SinCos(time * speed);
            Vector3 next = Vector3.Lerp(start, target with { Z = 0 }, Math.Min(1, share * beetleMoveSpeedRatio)) + radius * new Vector3(cosine, sine, 0);
            Vector3 step = next - beetle.Position;
            // Turns the figure along its step, with up as zero: a step to the right gives -90
            // degrees.
            beetle.Euler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-step.X, step.Y)));
            beetle.Position = next;
            yield return null;
        }
        beetle.Rotation = Quaternion.Identity;
    }

    static IEnumerator IdleBeetle(Transform beetle)
    {
        Vector3 home = beetle.Position;
        while (true)
        {
            // Each leg aims within 1 of home on both axes and not of the last position, so the
            // hover can't wander off.
            Vector3 from = beetle.Position, to = new(home.X + Chance.Range(-1f, 1f), home.Y + Chance.Range(-1f, 1f), 0);
            for (float time = 0; time < HoverLegTime; time += Clock.Delta)
            {
                // Covers a hundredth of the way to the moving point per frame, which makes the
                // scarab trail softly behind it.
                beetle.Position = Vector3.Lerp(beetle.Position, Vector3.Lerp(from, to, time / HoverLegTime), HoverPull);
                yield return null;
            }
        }
    }

    void ShowBeetleLightEffect(BeetleLightType type)
    {
        // A loop left running would cut into the hit with its idle animation, or run twice after a
        // second call for Idle.
        beetleLightLoop?.Stop();
        if (type == BeetleLightType.Hit)
            beetleLightSkeleton.SetAnimation(0, "hit", false);
        else
            beetleLightLoop = StartRoutine(IdleBeetleLightLoop());
    }

    IEnumerator IdleBeetleLightLoop()
    {
        while (true)
        {
            yield return Wait.Seconds(beetleLightLoopDelay);
            beetleLightSkeleton.SetAnimation(0, "idle", false);
        }
    }
}
