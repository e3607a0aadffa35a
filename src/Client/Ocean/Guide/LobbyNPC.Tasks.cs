/*
 * The steps from which a figure's script is built: a move to a place and size, or a stay that may
 * bob up and down. Initialize must come before Run, since it supplies the transform, the skeleton
 * and the callbacks. Run calls onStart, waits for the step's own OnRun and then calls onEnd. Time
 * is spent in Pass, which begins the authored animations when due and reports the share of time
 * gone by.
 */
namespace Keltro.Lobby.NPC;

using System.Collections;
using System.Numerics;
using Keltro.Popup;
using Pelmora.Engine;

partial class LobbyNPC
{
    [AuthoredRecord]
    public class TaskAnim
    {
        /// <summary>The share of its task after which it begins.</summary>
        public float startPoint;
        public string animationName = "";
        public bool loop = true;

        /// <summary>
        /// True while the animation is still to begin in this run; Pass sets it again at each
        /// start, so a task can be run repeatedly.
        /// </summary>
        internal bool enabled;
    }

    public abstract class Task
    {
        public ResetSpeechBubbleType resetSpeechBubble;
        public bool flip;
        public float duration;
        public TaskAnim[] taskAnimations = [];

        private protected Transform cachedTransform;
        SkeletonPlayback skeletonAnim;
        Action? onStart, onEnd;

        public enum ResetSpeechBubbleType
        {
            None = 0,
            Start = 1,
            End = 2,
        }

        public void Initialize(Transform target, SkeletonPlayback skeletonAnim, Action? onStart, Action? onEnd)
        {
            // The bob of a StayTask loops without end, so one left over would pull against the new
            // task.
            Tweens.Kill(target);
            cachedTransform = target;
            this.skeletonAnim = skeletonAnim;
            this.onStart = onStart;
            this.onEnd = onEnd;
        }

        public IEnumerator Run()
        {
            onStart?.Invoke();
            // If the routine is stopped during this wait, onEnd is not called.
            yield return OnRun();
            onEnd?.Invoke();
        }

        public void PlayAnimation(string name, bool loop)
        {
            // The facing changes only when an animation begins; a task without one keeps the
            // facing of the task before.
            skeletonAnim.scaleX = flip ? -1 : 1;
            skeletonAnim.SetAnimation(0, name, loop);
        }

        protected abstract IEnumerator OnRun();

        /// <summary>Lets the task's time go by, and begins each animation when it is due.</summary>
        private protected IEnumerator Pass(Action<float>? onFrame)
        {
            foreach (TaskAnim anim in taskAnimations)
                anim.enabled = true;
            // The first round runs at elapsed 0, before any wait. With a duration of 2, a
            // startPoint of 0.5 is due in the first frame at or after 1 second. A duration of 0
            // gives share 1 at once, so the loop ends within the same frame.
            for (float elapsed = 0; ; elapsed += Clock.Delta)
            {
                float share = duration > 0 ? Math.Min(elapsed / duration, 1) : 1;
                foreach (TaskAnim anim in taskAnimations)
                {
                    if (!anim.enabled || anim.startPoint > share)
                        continue;
                    anim.enabled = false;
                    if (anim.animationName != "")
                        PlayAnimation(anim.animationName, anim.loop);
                }
                // Called before the exit test, so the caller gets the final share of exactly 1 and
                // a move ends on the last value of its curves.
                onFrame?.Invoke(share);
                if (share == 1)
                    yield break;
                yield return null;
            }
        }
    }

    [AuthoredRecord]
    public class MoveTask : Task
    {
        public Transform? positionTarget;
        public Vector2 positionTargetOffset;
        public Vector2 position;
        public Curve animCurveX = Curve.EaseInOut();
        public Curve animCurveY = Curve.EaseInOut();
        public Vector2 scale = Vector2.One;
        public Curve animCurveScale = Curve.EaseInOut();
        public float endDelay;

        protected override IEnumerator OnRun()
        {
            // Read once at the start: a target that moves later is not followed.
            if (positionTarget.Exists())
                position = positionTarget.FlatPosition() + positionTargetOffset;
            // A jump bypasses Pass, so neither taskAnimations nor endDelay play a part.
            if (duration <= 0)
            {
                Put(position, scale);
                yield break;
            }
            // The start is held fixed while the figure moves. From 10 to 30, a curve value of 0.25
            // gives 15. X and Y have their own curves, so the path can bend.
            Vector2 from = cachedTransform.FlatPosition(), size = cachedTransform.LocalScale.AsVector2();
            yield return Pass(share => Put(
                from + (position - from) * new Vector2(animCurveX.Evaluate(share), animCurveY.Evaluate(share)),
                Vector2.Lerp(size, scale, animCurveScale.Evaluate(share))));
            if (endDelay > 0)
                yield return Wait.Seconds(endDelay);
        }

        void Put(Vector2 place, Vector2 size)
        {
            cachedTransform.Position = new Vector3(place, cachedTransform.Position.Z);
            cachedTransform.LocalScale = new Vector3(size, 1);
        }
    }

    [AuthoredRecord]
    public class StayTask : Task
    {
        public float moveDistance;
        public Ease moveEase = Ease.InOutSine;
        public float moveDuration;

        protected override IEnumerator OnRun()
        {
            if (moveDistance != 0 && moveDuration > 0)
                cachedTransform.TweenMoveY(cachedTransform.Position.Y + moveDistance, moveDuration).SetEase(moveEase).SetLoops(-1, yoyo: true);
            yield return Pass(null);
            // The bob never ends by itself. It is cut off wherever it happens to be, and the next
            // move starts from that height.
            Tweens.Kill(cachedTransform);
        }
    }
}
