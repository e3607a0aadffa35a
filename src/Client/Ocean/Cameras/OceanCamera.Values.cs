/*
 * Eases the single values behind OceanCamera. Set only records start, goal and times; currentValue
 * changes in Update, which must run once a frame. A targetDuration of 0 means that no move is
 * running, and Update then simply takes over the goal.
 */
namespace Keltro.Lobby;

using Pelmora.Engine;
using SlotGame;
using Ease = SlotGame.EasingFunction.Ease;

public sealed partial class OceanCamera
{
    /// <summary>One value on its way to another.</summary>
    class CameraPosInfo
    {
        public float currentValue, startValue, endValue;
        public float currentDuration, targetDuration;
        public Ease ease;

        public virtual void Set(float value, bool relative, float startDuration, float duration, Ease curve)
        {
            startValue = currentValue;
            // A relative change adds to the goal, not to the value reached: at 2 on the way to 5,
            // a change of 1 gives 6.
            endValue = relative ? endValue + value : value;
            currentDuration = startDuration;
            targetDuration = duration;
            ease = curve;
        }

        public virtual void Stop()
        {
            currentDuration = targetDuration = 0;
            endValue = currentValue;
        }

        public void Update()
        {
            if (targetDuration <= 0)
            {
                currentValue = endValue;
                return;
            }
            float progress = MathF.Min(1, currentDuration / targetDuration);
            // Marks the move as finished; the line below still lands on the goal, and later calls
            // take the short way above.
            if (progress == 1)
                targetDuration = 0;
            currentValue = EasingFunction.Evaluate(ease, startValue, endValue, progress);
            // Time advances after the value is worked out, so a move begun at 0 shows its start
            // value first. The cap makes progress reach exactly 1.
            currentDuration = MathF.Min(currentDuration + Clock.Delta, targetDuration);
        }
    }

    /// <summary>An angle, which takes the shorter way round.</summary>
    sealed class CameraPosRotationInfo : CameraPosInfo
    {
        /// <summary>
        /// An absolute goal is rewritten as the current angle plus the shorter way, so from 350 to
        /// 10 the goal is 370. A relative change stays whole and may be several turns.
        /// </summary>
        public override void Set(float value, bool relative, float startDuration, float duration, Ease curve) =>
            base.Set(relative ? value : currentValue + Angles.Difference(currentValue, value), relative, startDuration, duration, curve);

        public override void Stop()
        {
            base.Stop();
            // Folds 370 to 10, which the next Update takes over. The direction is the same, and
            // the numbers don't grow from turn to turn.
            endValue = AbsoluteRotation(currentValue);
        }
    }
}
