namespace Pelmora.Engine;

/// <summary>Advances the tweens of a world. Those that are started meanwhile begin in the next frame.</summary>
sealed class TweenSystem
{
    [ThreadStatic] static TweenSystem? current;

    readonly World world;
    readonly List<Tween> tweens = [];

    TweenSystem(World world) => this.world = world;

    internal static void Join(World world)
    {
        current = new TweenSystem(world);
        world.On(FramePhase.Tweens, current.Advance);
    }

    public static void Add(Tween tween) => current?.tweens.Add(tween);

    /// <summary>What is on the list, which may grow while the caller goes through it.</summary>
    public static IReadOnlyList<Tween> All => current?.tweens ?? (IReadOnlyList<Tween>)[];

    void Advance()
    {
        double game = world.Time.Delta, real = world.Time.RealDelta;
        int count = tweens.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            Tween tween = tweens[i];
            if (tween.Owner is null && !tween.IsOver)
                tween.Advance(tween.UsesRealTime ? real : game);
            if (tween.Owner is null && !tween.IsOver)
                tweens[kept++] = tween;
        }
        tweens.RemoveRange(kept, count - kept);
    }
}
