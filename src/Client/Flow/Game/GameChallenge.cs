/*
 * Gathers challenge changes and decides when they are presented. Initialize has to run first: it
 * sets the challenge and the top bar, subscribes to both events and queues the current goal. Later
 * changes enter the queue through OnChallengeChange, which also raises needUpdate; LevelUp lowers
 * it and calls UpdateChallenge, which starts Present. The tutorial's PlaySlot chapter holds all
 * presentation back until it is complete.
 */
namespace Keltro.Game;

using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Sound;
using ChallengeType = Keltro.User.MyChallenge.ChallengeType;
using State = Keltro.User.MyChallenge.State;

/// <summary>Shows the goal that comes with a level, and celebrates it when it is reached.</summary>
public partial class GameChallenge : Component, IGameUiElement
{
    const float SlideDuration = 0.5f;

    static readonly ChallengeType[] challengeTypes = Enum.GetValues<ChallengeType>();

    /// <summary>The widget's body.</summary>
    public SceneObject root;

    /// <summary>Where the hidden widget lies.</summary>
    public float hidePosX = 350;
    public SoundPlayer revealSound;

    /// <summary>Changes that wait for the player's next level.</summary>
    [NotAuthored] public bool needUpdate;

    readonly Queue<(ChallengeType challenge, State state)> queue = new();
    /// <summary>
    /// UpdateCompletedList only adds to it, so a type that has once been seen as complete stays in.
    /// </summary>
    readonly HashSet<ChallengeType> completedList = [];
    MyChallenge? challenge;
    Routine? presenting;
    TopUI topUI;

    public delegate void ChallengeDelegate(ChallengeType challenge);

    /// <summary>A goal has been celebrated.</summary>
    public event ChallengeDelegate? OnChallengeComplete;

    /// <summary>
    /// True while changes wait for LevelUp; whether a presentation is running is told by IsBusy.
    /// </summary>
    public bool IsDone => needUpdate;

    public bool IsBusy => presenting is { IsDone: false };

    public void Initialize(GameUI gameUI, TopUI topUI)
    {
        this.topUI = topUI;
        challenge = MyInfo.Challenge;
        TutorialSystem.Instance.onComplete += OnChapterComplete;
        challenge.onChange += OnChallengeChange;
        root.SetActive(false);
        UpdateCurrentChallenge();
        UpdateCompletedList();
    }

    public void Show(bool animation) => Slide(0, animation);

    public void Hide(bool animation) => Slide(hidePosX, animation);

    public bool IsChallengeComplete(ChallengeType type) => completedList.Contains(type);

    /// <summary>Presents what has changed since the last level.</summary>
    public void LevelUp()
    {
        if (!needUpdate)
            return;
        // Lowered before presenting, so that a change arriving meanwhile can raise it again.
        needUpdate = false;
        UpdateChallenge();
    }

    /// <summary>For the widget's button.</summary>
    public void OnClickHandler()
    {
        // Ignored during a presentation, which opens and closes the frame itself and would be
        // upset by a change of isExtand.
        if (!IsBusy)
            Expand(!isExtand);
    }

    protected override void OnDestroy()
    {
        // The tutorial system may be gone before the widget, and challenge is null if Initialize
        // never ran.
        if (TutorialSystem.InstanceOrNull is { } tutorial)
            tutorial.onComplete -= OnChapterComplete;
        if (challenge is not null)
            challenge.onChange -= OnChallengeChange;
    }

    void Slide(float x, bool animation)
    {
        // A slide still running would go on pulling the widget towards its old place.
        Tweens.Kill(RectTransform);
        if (animation)
            RectTransform.TweenAnchoredX(x, SlideDuration).SetEase(Ease.OutQuint);
        else
            RectTransform.AnchoredPosition = new(x, 0);
    }

    void UpdateCurrentChallenge()
    {
        ChallengeType current = challenge!.GetCurrentChallenge();
        if (current == ChallengeType.None)
        {
            root.SetActive(false);
            return;
        }
        // The pattern excludes CompleteNow and names any other state. With Enable, the pair of
        // type and Enable is queued and presented; with CompleteNow nothing is queued here.
        if (challenge.GetState(current) is not State.CompleteNow and var state)
        {
            queue.Enqueue((current, state));
            UpdateChallenge();
        }
    }

    void UpdateCompletedList()
    {
        // CompleteNow counts as well, so a goal is in the list before its state has moved on to
        // CompleteEnd.
        foreach (ChallengeType type in challengeTypes)
            if (challenge!.GetState(type) is State.Completed or State.CompleteNow or State.CompleteEnd)
                completedList.Add(type);
    }

    void UpdateChallenge()
    {
        // Nothing is lost when no routine starts: before the chapter is complete the queue is kept
        // for a later call, and a running Present empties it by itself.
        if (!MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot))
            root.SetActive(false);
        else if (!IsBusy)
            presenting = StartRoutine(Present());
    }

    void OnChapterComplete(TutorialChapter chapter)
    {
        if (chapter != TutorialChapter.PlaySlot)
            return;
        // Queues the current goal once more and presents it along with whatever was held back
        // during the chapter.
        UpdateCurrentChallenge();
        revealSound.Play();
    }

    /// <summary>That a goal has been celebrated is the widget's own doing.</summary>
    void OnChallengeChange(ChallengeType type, State state)
    {
        if (state == State.CompleteEnd)
            return;
        needUpdate = true;
        // The state is stored as it was told. If Enable and then CompleteNow arrive before the
        // next level, Present goes through both in that order.
        queue.Enqueue((type, state));
    }
}
