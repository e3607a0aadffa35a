/*
 * Plays a skeleton's animations on track 0, where SetAnimation replaces what runs and AddAnimation
 * queues behind it. None is looped: Appear queues a single random act, and leaving takes
 * Disappear, or FakeAppear and Win, which queue the exit themselves.
 */
namespace SlotGame.Machine.Piggy;

using Pelmora.Engine;

/// <summary>A piggy that lives behind the frame.</summary>
public abstract class PlayFramePiggy : Component
{
    public const string ANIM_PREFIX = "Piggy_Frame_Ani_";
    public const string ANIM_APPEAR = "Piggy_Frame_Ani_Appear", ANIM_DISAPPEAR = "Piggy_Frame_Ani_Disappear", ANIM_WIN = "Piggy_Frame_Ani_Win";

    /// <summary>How many things it may do while it is out.</summary>
    public const int LoopCount = 5;

    [Plays(ANIM_APPEAR, ANIM_DISAPPEAR, ANIM_WIN)] public SkeletonAnimation piggy;
    public Particles? ptcGoodSignal;

    /// <summary>
    /// The upper bound is exclusive, so the + 1 keeps the fifth animation, Piggy_Frame_Ani_5,
    /// reachable.
    /// </summary>
    public static string GetLoopAnimationName() => $"{ANIM_PREFIX}{Chance.Range(1, LoopCount + 1)}";

    public void Appear()
    {
        piggy.SetAnimation(0, ANIM_APPEAR, false);
        piggy.AddAnimation(0, GetLoopAnimationName(), false);
    }

    public void FakeAppear(float loopDuration)
    {
        Appear();
        // Comes third in the queue, so Appear has to fill the track first.
        piggy.AddAnimation(0, ANIM_DISAPPEAR, false, loopDuration);
    }

    public void Disappear() => piggy.SetAnimation(0, ANIM_DISAPPEAR, false);

    public void GoodSignal()
    {
        piggy.SetAnimation(0, ANIM_APPEAR, false);
        ptcGoodSignal.OrNull()?.Play();
    }

    public void Win(float disappearDelay)
    {
        piggy.SetAnimation(0, ANIM_WIN, false);
        piggy.AddAnimation(0, ANIM_DISAPPEAR, false, disappearDelay);
    }
}
