/*
 * Keeps three grade sprites on a ring of three places and turns the ring until the target grade is
 * in the centre. Other code only sets targetGrade; UpdateView compares it in each frame with the
 * grade at the head of the list, then jumps or steps. Turn changes the order of the list, and
 * Place brings the sprites to where the list says they belong.
 */
namespace SlotGame.Machine.S1005;

using System.Collections;
using Pelmora.Engine;

/// <summary>The three wheels beside the reels, with the grade that the points reach in the centre.</summary>
public sealed class WheelView1005 : Component
{
    sealed record GradeInfo(WheelGrade wheelGrade, SpriteRenderer sprite, Transform transform);

    public float duration = 0.5f;
    public Curve animationCurve = Curve.EaseInOut();
    public Color disableColor = Color.Hex("70708a");
    public Transform centerPos;
    public Transform rightPos;
    public Transform leftPos;
    public SpriteRenderer bronze;
    public SpriteRenderer silver;
    public SpriteRenderer gold;

    /// <summary>The next change jumps instead of stepping.</summary>
    [NotAuthored] public bool showImmediately;

    [NotAuthored] public WheelGrade targetGrade = WheelGrade.None;

    /// <summary>Each stands at the place with its index.</summary>
    List<GradeInfo> gradeInfoList = [];

    List<Transform> posList = [];

    /// <summary>
    /// Needs the list that Awake fills. During a step it already names the arriving grade, as the
    /// list turns before the sprites move.
    /// </summary>
    public WheelGrade GetCurrentGrade() => gradeInfoList[0].wheelGrade;

    protected override void Awake()
    {
        posList = [centerPos, rightPos, leftPos];
        gradeInfoList = [.. new[] { bronze, silver, gold }.Select((sprite, grade) => new GradeInfo((WheelGrade)grade, sprite, sprite.Transform))];
        Place(0);
    }

    protected override void OnEnable() => StartRoutine(UpdateView());

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator UpdateView()
    {
        while (true)
        {
            // None leaves the wheels as they are. A target that changes during a step is looked at
            // after it.
            if (targetGrade != WheelGrade.None && targetGrade != GetCurrentGrade())
            {
                if (showImmediately)
                    Jump();
                else
                    yield return Step();
            }
            yield return null;
        }
    }

    void Jump()
    {
        // Counting the turns ends the loop after one full round, even if no entry has the target
        // grade.
        for (int turn = 0; turn < gradeInfoList.Count && GetCurrentGrade() != targetGrade; turn++)
            Turn(true);
        Place(0);
    }

    Wait Step()
    {
        // From Bronze to Gold this takes two steps by way of Silver, and the way back passes
        // Silver too, because the direction follows the order of the grades and not the shorter
        // way round.
        Turn(GetCurrentGrade() < targetGrade);
        Place(duration);
        return Wait.Seconds(duration);
    }

    /// <summary>
    /// Turning left brings the right wheel to the centre and the centre one to the left: Bronze,
    /// Silver, Gold becomes Silver, Gold, Bronze.
    /// </summary>
    void Turn(bool isLeft) => gradeInfoList = isLeft ? [.. gradeInfoList[1..], gradeInfoList[0]] : [gradeInfoList[^1], .. gradeInfoList[..^1]];

    void Place(float seconds)
    {
        foreach ((int place, GradeInfo info) in gradeInfoList.Index())
        {
            Tweens.Kill(info.transform);
            info.sprite.Color = place == 0 ? Color.White : disableColor;
            if (seconds > 0)
                info.transform.TweenLocalMove(posList[place].LocalPosition, seconds).SetEase(animationCurve);
            else
                info.transform.LocalPosition = posList[place].LocalPosition;
        }
    }
}
