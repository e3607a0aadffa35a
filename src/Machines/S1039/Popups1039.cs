/*
 * Three popups for the link: its announcement, its total and a jackpot won in it. Each has an
 * opening method that fills in the texts and starts the skeleton's animation. The first two close
 * by a call to Close or when their time is up, while the jackpot popup starts its own timer as it
 * opens. The announcement keeps its kind until it closes, because its farewell and the length of
 * it depend on that.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Skeleton;
using SlotGame.UI;

/// <summary>Announces the link. Only the way in which it closes tells whether that is the bonanza.</summary>
public sealed class LinkStartPopup1039 : FeaturePopup
{
    public const string SKELETON_APPEAR = "Appear", SKELETON_LOOP = "Loop", SKELETON_LINK = "DisAppear_Link", SKELETON_BONANZA = "DisAppear_Bonanza";
    public const string ANIM_CLOSE = "Close", ANIM_BONANAZA = "Bonanaza";

    public Button start;
    public Text? countText;

    [Plays(ANIM_CLOSE, ANIM_BONANAZA)]
    public Animator anim;

    [Plays(SKELETON_APPEAR, SKELETON_LOOP, SKELETON_LINK, SKELETON_BONANZA)]
    public SkeletonGraphic skeleton;

    public float linkDuration = 2;
    public float bonanzaDuration = 3;

    bool closed;
    bool isBonanaza;

    public void Open(int count, bool bonanza, bool autoClose)
    {
        Initialize(autoClose, false);
        // Puts the farewell into the closing: the routine behind this delegate plays it and only
        // then has the popup system close the popup.
        closeDelegate = OnCloseStart;
        isBonanaza = bonanza;
        // Lets a popup that has been closed before be opened and closed again.
        closed = false;
        skeleton.Initialize(true);
        skeleton.SetAnimation(0, SKELETON_APPEAR, false);
        // Queued behind the appearance, so the loop begins when that has ended.
        skeleton.AddAnimation(0, SKELETON_LOOP, true);
        countText?.Content = $"{count}";
    }

    /// <summary>
    /// The button and the timer both lead here. The flag lets only the first through, so the
    /// farewell can't start twice.
    /// </summary>
    public override void Close()
    {
        if (closed)
            return;
        closed = true;
        base.Close();
    }

    protected override void Awake() => start.clicked.Add(Close);

    protected override void OnTimesUp() => Close();

    void OnCloseStart() => StartRoutine(CloseStartRoutine());

    IEnumerator CloseStartRoutine()
    {
        anim.SetTrigger(ANIM_CLOSE);
        anim.SetBool(ANIM_BONANAZA, isBonanaza);
        skeleton.SetAnimation(0, isBonanaza ? SKELETON_BONANZA : SKELETON_LINK, false);
        // Holds the popup open for its farewell: 3 seconds for a bonanza and 2 for a plain link by
        // default. A longer animation needs a longer duration here, or it is cut off.
        yield return Wait.Seconds(isBonanaza ? bonanzaDuration : linkDuration);
        PopupSystem.Instance.Close(this);
    }
}

/// <summary>What the link has won in all.</summary>
public sealed class LinkResultPopup1039 : FeaturePopup
{
    public const string SKELETON_APPEAR = "Appear", SKELETON_LOOP = "Loop", SKELETON_DISAPPEAR = "DisAppear";

    public Text countText;

    [Plays(SKELETON_APPEAR, SKELETON_LOOP, SKELETON_DISAPPEAR)]
    public SkeletonGraphic skeleton;

    public void Open(long win, bool autoClose)
    {
        Initialize(autoClose, false);
        skeleton.Initialize(true);
        skeleton.SetAnimation(0, SKELETON_APPEAR, false);
        skeleton.AddAnimation(0, SKELETON_LOOP, true);
        countText.SetNumber(win, true);
    }

    public override void Close()
    {
        // Started before the base closes, so that the skeleton is already leaving by then.
        skeleton.SetAnimation(0, SKELETON_DISAPPEAR, false);
        base.Close();
    }

    protected override void OnTimesUp() => Close();
}

/// <summary>Celebrates a jackpot pumpkin while the link is collected, and goes by itself.</summary>
public sealed class JackpotPopup1039 : PopupBehaviour
{
    public const string SKELETON_GRAND = "Jackpot_Grand", SKELETON_MAJOR = "Jackpot_Major", SKELETON_MINOR = "Jackpot_Minor", SKELETON_MINI = "Jackpot_Mini";
    public const string ANIM_GRADE = "grade";

    /// <summary>
    /// Indexed by grade, from 0 for the grand to 3 for the mini. Another order would show the wrong
    /// jackpot, and a grade outside this range throws.
    /// </summary>
    public static readonly string[] skeletonJackpotNames = [SKELETON_GRAND, SKELETON_MAJOR, SKELETON_MINOR, SKELETON_MINI];

    public float jackpotDuration = 2;
    public Text coinText;

    [Plays(ANIM_GRADE)]
    public Animator anim;

    public SkeletonPlayer skeleton;

    public void OpenJackpot(int jackpotGrade, long coin)
    {
        anim.SetInt(ANIM_GRADE, jackpotGrade);
        coinText.SetNumber(coin, true);
        // The name is set while the skeleton may still be off, so that it comes on with the right
        // jackpot.
        skeleton.SetAnimationName(skeletonJackpotNames[jackpotGrade]);
        skeleton.SceneObject.SetActive(true);
        StartRoutine(AutoClose(jackpotDuration));
    }

    public override void Close()
    {
        // Switched off here and on again in OpenJackpot, so that each jackpot starts from a hidden
        // skeleton.
        skeleton.SceneObject.SetActive(false);
        base.Close();
    }

    IEnumerator AutoClose(float openDuration)
    {
        yield return Wait.Seconds(openDuration);
        // Lets one more frame pass after the wait before the popup closes itself.
        yield return null;
        Close();
    }
}
