namespace SlotGame.Machine;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A drawn ball. Ordinary ones fall into the pot; a special one visits its number on the board first.</summary>
public abstract class KenoBall : Component
{
    /// <summary>In the world's units.</summary>
    const float HopHeight = 1;

    public Text[] ballNumbers = [];

    /// <summary>A look for each state.</summary>
    public SceneObject[] balls = [];

    public Body2D rigidBody;

    /// <summary>Seconds from the first contact until it lies still for good.</summary>
    public float bodyFreezeTime = 0.9f;

    /// <summary>Seconds: the drop onto the board, each half of the hop on a mark, the flight into the pot.</summary>
    public float bounceTime = 0.6f, hitBounceTime = 0.2f, curveTime = 0.6f;

    public Ease bounceEase = Ease.InQuad, hitBounceStartEase = Ease.OutQuad, hitBounceEndEase = Ease.InQuad;
    public Curve curve = Curve.Linear();
    public SoundPlayer ballBoundSound;

    /// <summary>Shows a number as drawn, and tells whether it is marked.</summary>
    public Func<int, bool>? onResultBlock;

    Routine? freezing;
    bool isFall;
    State ballState;

    public enum State
    {
        Normal = 0,
        Hit_Normal = 1,
        Last = 2,
        Hit_Last = 3,
    }

    public int Number { get; private set; }

    public State BallState
    {
        get => ballState;
        set
        {
            balls.ShowOnly((int)value);
            ballState = value;
        }
    }

    protected abstract SoundPlayer GoalSound { get; }

    public void SetNormal() => BallState = State.Normal;

    public void SetHitNormal() => BallState = State.Hit_Normal;

    public void SetLast() => BallState = State.Last;

    public void SetHitLast() => BallState = State.Hit_Last;

    public void SetNumber(string number)
    {
        isFall = false;
        Number = int.Parse(number, CultureInfo.InvariantCulture);
        foreach (Text text in ballNumbers)
            text.Content = number;
        rigidBody.IsStatic = false;
    }

    /// <summary>It leaves the pot, also when it was still on its way there.</summary>
    public void SetFallingRigidbodyType()
    {
        isFall = true;
        freezing?.Stop();
        freezing = null;
        Tweens.Kill(Transform);
        rigidBody.IsStatic = false;
    }

    /// <param name="bouncePos">In the world; the other two are places beside the ball.</param>
    public IEnumerator OnPlayLastBall(Vector2 bouncePos, Vector3 endPos, Vector3 midPoint)
    {
        SetLast();
        rigidBody.IsStatic = true;
        yield return Transform.TweenMoveY(bouncePos.Y, bounceTime).SetEase(bounceEase);
        if (onResultBlock?.Invoke(Number) == true)
        {
            SetHitLast();
            PlayLastHitSound();
            OnHop();
            yield return Transform.TweenMoveY(Transform.Position.Y + HopHeight, hitBounceTime).SetEase(hitBounceStartEase);
            yield return Transform.TweenMoveY(bouncePos.Y, hitBounceTime).SetEase(hitBounceEndEase);
            OnHit();
        }
        else
        {
            OnMiss();
        }
        Vector3 start = Transform.LocalPosition;
        Vector3[] wayPoints = [start with { Y = midPoint.Y }, new(endPos.X, midPoint.Y, start.Z), endPos with { Z = start.Z }];
        yield return Transform.BezierLocalMove(wayPoints, curveTime).SetEase(curve);
        GoalSound.Play();
    }

    public abstract void PlayLastHitSound();

    protected virtual void OnHop() { }

    protected abstract void OnHit();

    protected abstract void OnMiss();

    protected override void Awake() => rigidBody.onContact.Add(OnContact);

    void OnContact()
    {
        if (!isFall)
            freezing ??= StartRoutine(Freeze());
    }

    IEnumerator Freeze()
    {
        ballBoundSound.Play();
        yield return Wait.Seconds(bodyFreezeTime);
        rigidBody.IsStatic = true;
    }
}
