/*
 * Drives the fish as an endless state machine. FSM picks a first state from the start weights and
 * then runs one state coroutine after another; each state repeats its movement until Leaves lets
 * it go, and sets currentState for the next round of the loop. Slow and fast swimming share
 * SwimState and SwimStretch and differ only in their settings, while WaitState drifts around a
 * fixed spot. Speed and tilt live in fields, so a swim carries on smoothly from the one before.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Resting and swimming. Probabilities are percentages.</summary>
partial class FishAI1013
{
    const float SettleTime = 0.3f, RestingPace = 0.3f, DartingPace = 3, FirstDrift = 0.01f, DriftGrowth = 1.001f;

    public float waitStateRotationMin = -10;
    public float waitStateRotationMax = 5;
    public float waitStateTimeMin = 1;
    public float waitStateTimeMax = 3;
    public float waitStateSpeedPerSec = 0.1f;
    public float waitStateSwimTime = 0.5f;
    public int waitStateTransitionProbability = 50;
    public TransitionWeight[] waitStateTransitionWeightList = [];

    public float slowSwimStateAnimScale = 1;
    public float slowSwimStateTimeMin = 3;
    public float slowSwimStateTimeMax = 15;
    public float slowSwimStateSpeedMinX = 0.1f;
    public float slowSwimStateSpeedMaxX = 0.2f;
    public float slowSwimStatePosMinY = -0.3f;
    public float slowSwimStatePosMaxY = 0.3f;
    public int slowSwimStateDirProbability = 50;
    public int slowSwimStateTransitionProbability = 50;
    public TransitionWeight[] slowSwimStateTransitionWeightList = [];

    public float fastSwimStateAnimScale = 3;
    public float fastSwimStateTimeMin = 0.5f;
    public float fastSwimStateTimeMax = 3;
    public float fastSwimStateSpeedMinX = 0.6f;
    public float fastSwimStateSpeedMaxX = 2;
    public float fastSwimStatePosMinY = -0.6f;
    public float fastSwimStatePosMaxY = 0.6f;
    public int fastSwimStateDirProbability = 50;
    public int fastSwimStateTransitionProbability = 50;
    public TransitionWeight[] fastSwimStateTransitionWeightList = [];

    /// <summary>
    /// The draw starts at 1, so a probability of 0 never leaves and the state repeats until the
    /// machine is stopped.
    /// </summary>
    static bool Leaves(int probability) => Chance.Range(1, 101) <= probability;

    /// <summary>
    /// A minimum above the maximum is pulled down to it: Between(5, 3) draws from 3 to 3 and gives
    /// 3.
    /// </summary>
    static float Between(float min, float max) => Chance.Range(MathF.Min(min, max), max);

    IEnumerator FSM()
    {
        yield return null;
        currentState = GetState(startTransitionWeightList);
        // Yielding a state's enumerator holds the loop until that state ends, by which time it has
        // replaced currentState. Any value without a case of its own rests.
        while (true)
            yield return currentState switch { State.SlowSwimState => SlowSwimState(), State.FastSwimState => FastSwimState(), _ => WaitState() };
    }

    IEnumerator SlowSwimState() => SwimState(slowSwimStateAnimScale, slowSwimStateDirProbability, slowSwimStateTransitionProbability, slowSwimStateTransitionWeightList,
        () => SwimStretch(slowSwimStateTimeMin, slowSwimStateTimeMax, slowSwimStatePosMinY, slowSwimStatePosMaxY, slowSwimStateSpeedMinX, slowSwimStateSpeedMaxX));

    IEnumerator FastSwimState() => SwimState(fastSwimStateAnimScale, fastSwimStateDirProbability, fastSwimStateTransitionProbability, fastSwimStateTransitionWeightList,
        () => SwimStretch(fastSwimStateTimeMin, fastSwimStateTimeMax, fastSwimStatePosMinY, fastSwimStatePosMaxY, fastSwimStateSpeedMinX, fastSwimStateSpeedMaxX));

    /// <summary>
    /// The stretch comes as a function because an enumerator runs only once; each pass needs a new
    /// one, with newly drawn time, speed and drift.
    /// </summary>
    IEnumerator SwimState(float animScale, int dirProbability, int transitionProbability, TransitionWeight[] next, Func<IEnumerator> stretch)
    {
        SetAnimationTimeScale(animScale, SettleTime, Ease.Linear);
        do
        {
            if (Chance.Range(0, 101) <= dirProbability)
                ChangeDirection();
            yield return stretch();
        }
        while (!Leaves(transitionProbability));
        currentState = GetState(next);
    }

    IEnumerator SwimStretch(float timeMin, float timeMax, float posMinY, float posMaxY, float speedMinX, float speedMaxX)
    {
        float seconds = Between(timeMin, timeMax), drift = Between(posMinY, posMaxY), speed = Between(speedMinX, speedMaxX), factor = FirstDrift;
        for (float time = 0; time < seconds; time += Clock.Delta)
        {
            // currentSpeed is a distance per frame and closes 2% of the gap to its target. From
            // rest, with a speed of 1 and a frame of 0.02 seconds, the target is 0.02 and the
            // first step 0.0004.
            currentSpeed += (speed * Clock.SmoothDelta - currentSpeed) * Agility;
            // The vertical step starts at a hundredth of the drift, so 0.3 gives 0.003, and grows
            // by 0.1% a frame, doubling after about 700 frames.
            Vector2 from = GetLocalPosition(), to = from + new Vector2(currentSpeed * (int)CurrentDirection, drift * factor);
            factor *= DriftGrowth;
            Head(from, to);
            Transform.LocalPosition = new(to, Transform.LocalPosition.Z);
            // Only the edge ahead is tested. A fish that is past an edge but already heading back
            // is left alone; otherwise it would turn again in every frame until it was inside.
            if (CurrentDirection == Direction.Right ? to.X > areaRight : to.X < areaLeft)
                ChangeDirection();
            // The same holds for height: a falling fish is checked against the bottom, a rising
            // one against the top.
            if (drift < 0 ? to.Y < areaBottom : to.Y > areaTop)
                drift = -drift;
            yield return null;
        }
    }

    IEnumerator WaitState()
    {
        Vector3 rest = Transform.LocalPosition;
        SetAnimationTimeScale(RestingPace, SettleTime, Ease.Linear);
        Transform.TweenLocalRotate(Vector3.Zero, SettleTime).SetEase(Ease.Linear);
        // Matches the rotation tween to zero, so that the next swim starts level and from a
        // standstill instead of jumping back to the old tilt.
        currentSpeed = currentAngle = 0;
        do
        {
            float angle = Chance.Range(MathF.Min(waitStateRotationMin, waitStateRotationMax), MathF.Max(waitStateRotationMin, waitStateRotationMax));
            float duration = Chance.Range(waitStateTimeMin, waitStateTimeMax);
            (float sine, float cosine) = MathF.SinCos(float.DegreesToRadians(angle));
            // Minus the facing direction makes the fish slip backwards. At an angle of 0, over 2
            // seconds at 0.1 per second, a fish facing right ends 0.2 to the left of its rest.
            Transform.TweenLocalMove(rest - new Vector3(cosine, sine, 0) * duration * waitStateSpeedPerSec * (int)CurrentDirection, duration).SetEase(Ease.Linear);
            yield return Wait.Seconds(duration);
            SetAnimationTimeScale(DartingPace, 1, waitStateSwimTime, Ease.OutQuint);
            // Each pass darts back to the same rest position, so repeated passes add up to no
            // movement.
            Transform.TweenLocalMove(rest, waitStateSwimTime).SetEase(Ease.OutQuint);
            yield return Wait.Seconds(waitStateSwimTime);
        }
        while (!Leaves(waitStateTransitionProbability));
        currentState = GetState(waitStateTransitionWeightList);
    }
}
