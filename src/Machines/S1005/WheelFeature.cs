/*
 * Runs the choice of a wheel grade and the spin that follows. Initialize has to come first: it
 * prices the grades, clears the state of the last round and keeps the two callbacks.
 * ShowOpeningRoutine then walks up to the reached grade and unlocks the spin button, while
 * SelectGrade lets the player cut in; both go through Select, which redraws everything that
 * depends on the grade. StartSpin, which the countdown also calls, reports the chosen grade, and
 * StopSpin sends the wheel to its wedge, after which OnStop reports the end.
 */
namespace SlotGame.Machine.S1005;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Lets the player select a grade and spin its wheel. A grade that the points don't reach can be looked at, but not spun.</summary>
public sealed partial class WheelFeature : Component
{
    [AuthoredRecord]
    public sealed class GradeItem
    {
        public const string ANIM_CORRECT_CHOICE = "CorrectChoice", ANIM_INCORRECT_CHOICE = "IncorrectChoice", ANIM_READY = "Ready";

        public string name = "";
        public Text? pointText;
        public SceneObject wheel;
        public SceneObject frame;
        [Plays(ANIM_CORRECT_CHOICE, ANIM_INCORRECT_CHOICE, ANIM_READY)] public Animator buttonAnim;

        /// <summary>The wedge that is shown when it is selected.</summary>
        public int startIndex;

        /// <summary>
        /// SetupGradeList works out both from the bet and the player's points, so they hold for one
        /// Initialize only.
        /// </summary>
        [NotAuthored] public long point;
        [NotAuthored] public bool isEnabled;
    }

    /// <summary>
    /// Stands for the time before a choice: the first wheel is shown, but no button counts as
    /// chosen.
    /// </summary>
    const int NoGrade = -1;

    public float openingGradeInterval = 1;
    public Wheel wheel;
    public Image wheelDim;
    public float wheelDimAlpha = 0.7f;
    public float wheelDimDuration = 0.3f;
    [Authored(Min = 3)] public GradeItem[] GradeItemList = [];
    public float spinSpeed = 0.5f;
    public CanvasGroup frameGradeCanvasGroup;
    public Text totalBetText;
    public int startCountDownValue = 30;
    public SceneObject countDownRoot;
    public Text countDownText;
    public Text gradeText;
    [Plays("hit")] public SkeletonGraphic gradeSkel;
    [Plays("idle", "hit")] public SkeletonGraphic hitSkel;
    public SoundPlayer spinSFX;
    public SoundPlayer stopSFX;
    public SoundPlayer winSFX;
    public SoundPlayer correctSFX;
    public SoundPlayer incorrectSFX;

    int currentIndex;
    /// <summary>
    /// Told the grade when the spin starts, not when a grade is merely looked at.
    /// </summary>
    Action<int>? onSelectd;
    Action? onStop;
    /// <summary>
    /// While set, Select and StartSpin do nothing. OnStop leaves it set; Initialize clears it.
    /// </summary>
    bool isSpin;
    bool hasPlayerSelected;
    int currentCountDown;
    bool autoFreeGameAndFeature;
    WheelGrade wheelGrade;

    /// <param name="autoFreeGameAndFeature">A countdown spins for who doesn't.</param>
    public void Initialize(WheelGrade wheelGrade, bool autoFreeGameAndFeature, long myPoint, long totalBet, Action<int> onSelectd, Action onStop)
    {
        this.wheelGrade = wheelGrade;
        this.autoFreeGameAndFeature = autoFreeGameAndFeature;
        this.onSelectd = onSelectd;
        this.onStop = onStop;
        spinButtonImage.Color = Color.White;
        totalBetText.Content = totalBet.ToComma();
        needMorePointsTooltip.Color = needMorePointsTooltip.Color.WithAlpha(0);
        isSpin = hasPlayerSelected = false;
        SetEnableSpinButton(false);
        SetupGradeList(myPoint, totalBet);
        // No grade has this index, so the Select below isn't turned away as a repeat when the last
        // round also ended on NoGrade.
        currentIndex = int.MinValue;
        Select(NoGrade, true);
        PlayAnew(hitSkel, "idle");
    }

    public void SelectGrade(int index)
    {
        hasPlayerSelected = true;
        Select(index, false);
    }

    /// <summary>Presents the grades one after the other, unless the player is quicker.</summary>
    public IEnumerator ShowOpeningRoutine()
    {
        // With Silver reached and an interval of 1, grades 0 and 1 are shown and the button
        // unlocks after 2 seconds. A choice made during a wait ends the loop only when that wait
        // is over.
        for (int index = 0; index <= (int)wheelGrade && !hasPlayerSelected; index++)
        {
            Select(index, false);
            yield return Wait.Seconds(openingGradeInterval);
        }
        SetEnableSpinButton(true);
        countDownRoot.SetActive(false);
        if (!autoFreeGameAndFeature)
            yield break;
        // Started and stopped by name, so that StartSpin can end the same routine and an earlier
        // countdown doesn't run beside this one.
        StopRoutine(nameof(CountDown));
        StartRoutine(nameof(CountDown));
    }

    public void StartSpin()
    {
        if (isSpin)
            return;
        // A locked grade leaves the countdown running, since the player can still pick another.
        if (!GradeItemList[currentIndex].isEnabled)
        {
            ShowNeedMorePointsTooltip();
            return;
        }
        SetEnableSpinButton(false);
        StopRoutine(nameof(CountDown));
        HideNeedMorePointsTooltip();
        // From here on Select refuses, so the turning wheel can't be swapped for that of another
        // grade.
        isSpin = true;
        wheel.Spin(spinSpeed);
        spinSFX.Play();
        onSelectd?.Invoke(currentIndex);
    }

    public void StopSpin(int stopWheelIndex)
    {
        if (isSpin)
            wheel.Stop(stopWheelIndex, OnStop);
    }

    protected override void Awake()
    {
        needMorePointsTooltipDefaultPos = needMorePointsTooltip.Transform.LocalPosition;
        wheelDim.SceneObject.SetActive(true);
    }

    static void PlayAnew(SkeletonGraphic figure, string animation)
    {
        figure.Initialize(true);
        figure.SetAnimation(0, animation, false);
    }

    void SetupGradeList(long myPoint, long totalBet)
    {
        foreach ((int grade, GradeItem item) in GradeItemList.Index())
        {
            // The first grade is free and each further one costs one more total bet. With a bet of
            // 1,000 they cost 0, 1,000 and 2,000, so 1,500 points enable the first two.
            item.point = grade * totalBet;
            item.pointText?.Content = item.point.ToComma();
            item.isEnabled = myPoint >= item.point;
        }
    }

    void Select(int index, bool ignoreSound)
    {
        if (isSpin || index == currentIndex)
            return;
        currentIndex = index;
        if (gradeSkel.SceneObject.ActiveInHierarchy)
            PlayAnew(gradeSkel, "hit");
        // NoGrade is -1 and has no item, so the first one is shown for it.
        GradeItem shown = GradeItemList[Math.Max(0, index)];
        foreach ((int grade, GradeItem item) in GradeItemList.Index())
        {
            item.wheel.SetActive(item == shown);
            item.frame.SetActive(item == shown);
            // Being locked outranks being selected: a locked grade gets the same trigger whether
            // it is chosen or not.
            item.buttonAnim.SetTriggerDistinct(!item.isEnabled ? GradeItem.ANIM_INCORRECT_CHOICE : grade == index ? GradeItem.ANIM_CORRECT_CHOICE : GradeItem.ANIM_READY);
        }
        wheel.GoTo(shown.startIndex);
        gradeText.Content = shown.name == "" ? GradeItemList[0].name : shown.name;
        spinButtonImage.Color = shown.isEnabled ? Color.White : lockedButtonColor;
        // A fade left over from the last choice would work against the new one. For NoGrade the
        // duration is 0, so the dimming is in place at once.
        Tweens.Kill(wheelDim);
        wheelDim.TweenFade(shown.isEnabled ? 0 : wheelDimAlpha, index == NoGrade ? 0 : wheelDimDuration);
        if (index == NoGrade)
            return;
        HideNeedMorePointsTooltip();
        frameGradeCanvasGroup.alpha = 0;
        frameGradeCanvasGroup.TweenFade(1, 0.3f);
        if (!ignoreSound)
            (shown.isEnabled ? correctSFX : incorrectSFX).Play();
    }

    IEnumerator CountDown()
    {
        countDownRoot.SetActive(true);
        // With 30 it shows 30 down to 0 and waits 30 times; the 0 is shown without a further
        // second.
        for (currentCountDown = startCountDownValue; ; currentCountDown--)
        {
            countDownText.Content = $"{currentCountDown}";
            if (currentCountDown < 1)
                break;
            yield return Wait.Seconds(1);

            // It would spend the points of a player who is in the shop.
            yield return Wait.While(() => PopupSystem.Instance.Count > 0);
        }
        // The wheel would stand still until somebody comes.
        if (!GradeItemList[currentIndex].isEnabled)
            Select((int)wheelGrade, false);
        // StartSpin turns away a locked grade, which is why the reached one has been selected
        // before this call.
        StartSpin();
    }

    void OnStop()
    {
        stopSFX.Play();
        winSFX.Play();
        PlayAnew(hitSkel, "hit");
        onStop?.Invoke();
    }
}
