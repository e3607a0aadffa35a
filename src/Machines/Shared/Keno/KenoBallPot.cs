namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Two tubes in which the drawn balls pile up, and whose bottom opens at the next spin.</summary>
public abstract class KenoBallPot : Component
{
    public const string TRIGGER_OPEN = "Open";

    const int POOL_COUNT = 40;

    public KenoManager kenoManager;
    public PolygonCollider2D potCollider;

    /// <summary>Seconds between two balls that leave, and after the last.</summary>
    public float ballFallingTime = 0.01f, ballFallingWaitTime = 0.45f;

    /// <summary>Holds the idle balls.</summary>
    public SceneObject pool;

    /// <summary>Where balls are dropped.</summary>
    public Transform targetPos_Right, targetPos_Left;

    public KenoBall ballRef;

    /// <summary>Holds a special ball. The places of its flight lie in the same space.</summary>
    public Transform movePool;

    public Transform lastBallTarget_L, lastBallTarget_R, midTarget;

    /// <summary>Seconds that the draw waits for a special ball: until after its hop.</summary>
    public float lastBallDelayTime = 1.1f;

    [Plays(TRIGGER_OPEN)] public Animator animator;

    protected SceneObjectPool<KenoBall> ballOP;

    readonly List<KenoBall> rightBallList = [];
    readonly List<KenoBall> leftBallList = [];

    /// <summary>Right and left in turns, from the bottom up.</summary>
    IEnumerable<KenoBall> Balls => rightBallList.Index().Concat(leftBallList.Index()).OrderBy(ball => ball.Index).Select(ball => ball.Item);

    public void ShowBall(string number, bool hit)
    {
        animator.SetBool(TRIGGER_OPEN, false);
        bool isLeft = rightBallList.Count > leftBallList.Count;
        KenoBall ball = Take(number, isLeft ? targetPos_Left : targetPos_Right, isLeft);
        ball.Transform.LocalPosition = Vector3.Zero;
        SetBallState(ball, hit);
    }

    public static void SetBallState(KenoBall ball, bool hit)
    {
        if (hit)
            ball.SetHitNormal();
        else
            ball.SetNormal();
    }

    /// <summary>Ends while the ball is still on its way into the pot.</summary>
    public IEnumerator ShowLastBall(string number, Vector2 startPos, Vector2 bouncePos, bool isLeft)
    {
        KenoBall ball = Take(number, movePool, isLeft);
        ball.Transform.Position = new Vector3(startPos, movePool.Position.Z);
        StartRoutine(ball.OnPlayLastBall(bouncePos, (isLeft ? lastBallTarget_L : lastBallTarget_R).LocalPosition, midTarget.LocalPosition));
        yield return Wait.Seconds(lastBallDelayTime);
    }

    public void SetFallOutOpen()
    {
        if (rightBallList.Count > 0 && leftBallList.Count > 0)
            animator.SetBool(TRIGGER_OPEN, true);
    }

    /// <summary>Afterwards the pot is empty and closed, however many balls it held and wherever they have got to.</summary>
    public IEnumerator Release()
    {
        List<KenoBall> leaving = [.. Balls];
        if (leaving.Count == 0)
            yield break;
        potCollider.Enabled = false;
        foreach (KenoBall ball in leaving)
        {
            Drop(ball);
            yield return Wait.Seconds(ballFallingTime);
        }
        yield return Wait.Seconds(ballFallingWaitTime);
        StopAllRoutines();
        leaving.ForEach(ballOP.Return);
        rightBallList.Clear();
        leftBallList.Clear();
        potCollider.Enabled = true;
    }

    /// <summary>Whether the number's ball was a special one that has hit a mark.</summary>
    public bool IsLastHitBall(int num) => Balls.Any(ball => ball.Number == num && ball.BallState == KenoBall.State.Hit_Last);

    protected virtual void Drop(KenoBall ball) => ball.SetFallingRigidbodyType();

    /// <summary>Lets the machine hear what a new ball does as a special one.</summary>
    protected abstract void Wire(KenoBall ball);

    protected override void Awake() => ballOP = new(pool, POOL_COUNT, MakeBall, true, true);

    KenoBall MakeBall()
    {
        KenoBall ball = ballRef.CopyObject();
        ball.onResultBlock = kenoManager.GetResultBlock;
        Wire(ball);
        return ball;
    }

    KenoBall Take(string number, Transform parent, bool isLeft)
    {
        KenoBall ball = ballOP.Get();
        ball.Transform.SetParent(parent, false);
        ball.Transform.LocalScale = Vector3.One;
        ball.SetNumber(number);
        (isLeft ? leftBallList : rightBallList).Add(ball);
        return ball;
    }
}
