/*
 * Runs a bonus in which boxes are uncovered until three match. AwakePickBonus has to come first,
 * as it makes the pools; StartPickBonus then resets the board, shows the intro, counts up the
 * prizes and waits for isEnd. An accepted click goes through SelectPick, which draws a kind from
 * selectedList, puts a pooled figure on the button and starts Reveal. The Reveal of the third
 * match blocks the board, clears it up and sets isEnd, which releases StartPickBonus.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Money boxes are uncovered until three of one kind show. That kind is the one that the server has paid.</summary>
public sealed partial class PickBonus1017 : Component
{
    /// <summary>
    /// The values index Picks, MoneyBoxTexts and moneyBoxAnimator, so these must keep the same
    /// order. Max is the number of kinds and not a kind itself.
    /// </summary>
    public enum Kind
    {
        Grand = 0,
        Mega = 1,
        Major = 2,
        Minor = 3,
        Max = 4,
    }

    public enum Stage
    {
        Regular = 0,
        Final = 1,
    }

    const int MAX_PICK_COUNT = 3;
    const float holdTypeOffWaitingTime = 10, CountDelay = 0.2f;

    /// <summary>The flags of a money box for its first, second and third find.</summary>
    public static readonly string[] MoneyBoxSteps = ["up1", "up2", "up3"];

    public Text grandMoneyBoxText;
    public Text megaMoneyBoxText;
    public Text majorMoneyBoxText;
    public Text minorMoneyBoxText;
    public float moneyBoxTextAnimationTime = 0.8f;
    public Animator[] moneyBoxAnimator = [];
    public PickObject grandPick = new();
    public PickObject megaPick = new();
    public PickObject majorPick = new();
    public PickObject minorPick = new();
    public Transform pickSield;
    public SceneObject poolRoot;
    public SceneObject raycastBlockObject;
    public Button startBtn;
    public float pickAnimationTime = 0.45f;
    public float pickFinalDelayTime = 1.6f;
    public float gaugeAnimationTime = 0.4f;
    public SoundPlayer openSound;
    public SoundPlayer closeSound;
    public SoundPlayer pickSound;
    public SoundPlayer bgmSound;
    public SoundPlayer pickGaugeSound;

    readonly AutoPick autoPick = new();
    /// <summary>
    /// Keeps the very delegates that were added to the buttons, because Reveal has to remove the
    /// same ones. If they stayed, the next bonus would add a second listener to each button.
    /// </summary>
    readonly List<(Button Button, Action Listener)> pickButton = [];
    MatchPicks selectedList = null!;
    bool isEnd;
    bool isIntroTouch;
    bool onSelect = true;

    PickObject[] Picks => [grandPick, megaPick, majorPick, minorPick];

    Text[] MoneyBoxTexts => [grandMoneyBoxText, megaMoneyBoxText, majorMoneyBoxText, minorMoneyBoxText];

    public void AwakePickBonus()
    {
        SceneObject.SetActive(false);
        // The bonus ends at the third find of a kind, so three figures are as many as one kind can
        // show.
        foreach (PickObject pick in Picks)
            pick.CreatePool(poolRoot, MAX_PICK_COUNT);
        FadeViewInitialize();
    }

    /// <param name="gradeCoins">By kind.</param>
    public IEnumerator StartPickBonus(int pickBonusIndex, long[] gradeCoins, bool isFinal, SlotMachine.HoldType holdType)
    {
        currentStage = isFinal ? Stage.Final : Stage.Regular;
        Initialize(pickBonusIndex);
        yield return ShowIntro(holdType);
        yield return Wait.Seconds(CountDelay);
        // Zip pairs by position and stops at the shorter side, so gradeCoins must run from grand
        // to minor. A text without a partner keeps the 0 from Initialize.
        foreach ((Text text, long coins) in MoneyBoxTexts.Zip(gradeCoins))
            text.SetNumber(coins, true, moneyBoxTextAnimationTime, EasingFunction.Ease.Linear);
        // The timed pick goes through the buttons in order. SelectPick passes over boxes that are
        // uncovered, and refuses the rest once the board is blocked.
        autoPick.Start(this, holdType, holdTypeOffWaitingTime, () =>
        {
            foreach ((Button button, _) in pickButton)
                SelectPick(button);
        });
        while (!isEnd)
            yield return null;
    }

    public void OnClickedBtn_Intro()
    {
        isIntroTouch = true;
        autoPick.Cancel();
    }

    public void SelectPick(Button button)
    {
        // A refused click must return before Draw, or it would use up a find without showing it.
        if (!onSelect || !button.Interactable)
            return;
        autoPick.Cancel();
        (int kind, int count) = selectedList.Draw();
        Transform box = Picks[kind].GetPickObject();
        pickSound.Play();
        // The figure needs its new parent first, as the zero position is relative to it. It
        // replaces the button's first child, which Initialize shows again.
        box.SetParent(button.Transform, false);
        box.LocalPosition = Vector3.Zero;
        button.Transform.GetChild(0).SceneObject.SetActive(false);
        button.Interactable = false;
        StartRoutine(Reveal(kind, count));
    }

    void Initialize(int pickBonusIndex)
    {
        // currentStage is set by now, so this activates the matching background.
        FadeViewInitialize();
        selectedList = new MatchPicks((int)Kind.Max, pickBonusIndex, MAX_PICK_COUNT);
        foreach (Button button in pickSield.GetComponentsInChildren<Button>(true))
        {
            Action listener = () => SelectPick(button);
            pickButton.Add((button, listener));
            button.Interactable = true;
            button.clicked.Add(listener);
            button.Transform.GetChild(0).SceneObject.SetActive(true);
        }
        foreach (Animator moneyBox in moneyBoxAnimator)
            moneyBox.Rebind();
        isEnd = isIntroTouch = false;
        SetBlocked(false);
        SceneObject.SetActive(true);
        openSound.Play();
        foreach (Text text in MoneyBoxTexts)
            text.SetNumber(0, true);
    }

    void SetBlocked(bool isBlocked)
    {
        raycastBlockObject.SetActive(isBlocked);
        onSelect = !isBlocked;
    }

    /// <summary>
    /// Runs once for each uncovered box, and quick picks let several overlap. The count goes from 1
    /// to 3 and chooses the flag: the second find sets "up2", at index 1. With fewer than three the
    /// routine ends after the gauge.
    /// </summary>
    IEnumerator Reveal(int kind, int count)
    {
        // Blocks before the first wait, so that no more boxes are drawn while the last figure is
        // still appearing.
        if (count == MAX_PICK_COUNT)
            SetBlocked(true);
        yield return Wait.Seconds(pickAnimationTime);
        moneyBoxAnimator[kind].SetBool(MoneyBoxSteps[count - 1], true);
        pickGaugeSound.Play();
        yield return Wait.Seconds(gaugeAnimationTime);
        if (count < MAX_PICK_COUNT)
            yield break;
        foreach (PickObject other in Picks.Except([Picks[kind]]))
            other.Darken();
        yield return Wait.Seconds(pickFinalDelayTime);
        yield return FadeAway();
        // The figures go back after the fade, so that they don't vanish from a visible screen.
        foreach (PickObject pick in Picks)
            pick.ReturnAll();
        foreach ((Button button, Action listener) in pickButton)
            button.clicked.Remove(listener);
        pickButton.Clear();
        SceneObject.SetActive(false);
        // Set last, because StartPickBonus returns on it and the board must be cleared up by then.
        isEnd = true;
    }

    /// <summary>The uncovered boxes of one kind.</summary>
    [AuthoredRecord]
    public sealed class PickObject
    {
        static readonly Color spent = new(0.35f, 0.35f, 0.45f, 1);

        public Transform template;

        readonly List<Transform> pickList = [];
        SceneObjectPool<Transform> objectPool = null!;

        public void CreatePool(SceneObject poolRoot, int size) => objectPool = template.PoolOfCopies(poolRoot, size);

        public Transform GetPickObject()
        {
            Transform box = objectPool.Get();
            SkeletonGraphic figure = box.GetComponentInChildren<SkeletonGraphic>()!;
            // A figure from the pool may still have the dark colour of an earlier bonus.
            figure.color = Color.White;
            figure.Initialize(true);
            pickList.Add(box);
            return box;
        }

        public void Darken() => pickList.ForEach(box => box.GetComponentInChildren<SkeletonGraphic>()!.color = spent);

        public void ReturnAll()
        {
            pickList.ForEach(objectPool.Return);
            pickList.Clear();
        }
    }
}
