namespace Keltro.Game;

using System.Collections;
using System.Globalization;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>What the banners of both quests have in common: a gauge, two texts that take turns, and a face for a goal that is met.</summary>
public abstract class QuestBanner : BaseGameBanner
{
    protected const string FullTrigger = "Full";
    protected const string OpenTrigger = "Open";
    protected const string CloseTrigger = "Close";

    public Text missionText;
    public Text missionProgressText;
    public Text tooltipText;

    /// <summary>Seconds that one text takes to give way to the other, and that each stays.</summary>
    public float missionSwapTime = 0.2f;
    public float missionSwapDelay = 1.5f;
    public float gaugeDuration = 0.3f;
    public Slider gauge;
    [Plays(FullTrigger, OpenTrigger, CloseTrigger)] public Animator animator;
    [Plays(OpenTrigger)] public Animator tooltipAnimator;
    public SoundPlayer fullSound;
    public SoundPlayer revealSound;

    /// <summary>The faces of the banner for a goal that is met and one that isn't.</summary>
    public SceneObject fullStatus;
    public SceneObject spinStatus;

    long currentValue = -1;
    long maxValue = -1;
    Routine? swapping;
    Routine? collecting;

    protected static bool IsPlaySlotDone => MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot);

    public bool IsCollecting => collecting is { IsDone: false };

    protected abstract QuestProgress Quest { get; }

    /// <summary>For the banner's button: collects, or explains the quest.</summary>
    public virtual void OnClickHandler()
    {
        if (IsCollecting || !Quest.IsComplete || !fullStatus.ActiveSelf)
            tooltipAnimator.SetTrigger(OpenTrigger);
        else
            Collect();
    }

    protected void Collect() => collecting = StartRoutine(CollectRoutine());

    protected abstract IEnumerator CollectRoutine();

    /// <summary>Once the face for a goal that is met shows.</summary>
    protected virtual void OnFull()
    {
    }

    /// <summary>Shows how far the quest is, if that has changed.</summary>
    protected void UpdateCurrentProgress(float duration, bool playSound)
    {
        QuestProgress quest = Quest;
        if ((quest.Current, quest.Max) == (currentValue, maxValue))
            return;
        (currentValue, maxValue) = (quest.Current, quest.Max);
        if (quest.Max < 1)
            return;
        SetTexts();
        Tweens.Kill(gauge);
        float target = (float)quest.Current / quest.Max;
        if (duration > 0 && quest.Current != 0)
        {
            gauge.TweenValue(target, duration).SetEase(Ease.OutQuint).OnComplete(() => SetStatus(quest.IsComplete, playSound));
            return;
        }
        gauge.Value = target;
        SetStatus(quest.IsComplete, playSound);
    }

    protected virtual void SetTexts()
    {
        QuestProgress quest = Quest;
        missionText.Content = quest.Name;
        tooltipText.Content = string.Format(CultureInfo.InvariantCulture, quest.ToolTip, quest.Goal);
        missionProgressText.Content = $"{Shorten(quest.Current)}/{Shorten(quest.Max)}";
    }

    protected static string Shorten(long value) => value.ToKMB(0, false, 1, true);

    /// <summary>What it does by itself has ended while the column was away.</summary>
    protected override void OnEnable()
    {
        if (maxValue >= 1)
            SetStatus(Quest.IsComplete, false);
    }

    void SetStatus(bool isFull, bool playSound)
    {
        fullStatus.SetActive(isFull);
        spinStatus.SetActive(!isFull);
        if (!isFull)
        {
            if (swapping is null or { IsDone: true })
                swapping = StartRoutine(SwapTexts());
            return;
        }
        swapping?.Stop();
        animator.SetTrigger(FullTrigger);
        if (playSound)
            fullSound.Play();
        OnFull();
    }

    IEnumerator SwapTexts()
    {
        Tweens.Kill(missionText);
        Tweens.Kill(missionProgressText);
        missionProgressText.SetAlpha(0);
        missionText.SetAlpha(1);
        while (true)
        {
            yield return Wait.Seconds(missionSwapDelay);
            foreach (Text text in (Text[])[missionText, missionProgressText])
                text.TweenFade(text.Color.A <= 0.5f ? 1 : 0, missionSwapTime);
            yield return Wait.Seconds(missionSwapTime);
        }
    }

    /// <param name="ToolTip">"{0}" takes the goal.</param>
    /// <param name="Goal">The goal as the tooltip writes it.</param>
    protected readonly record struct QuestProgress(long Current, long Max, bool IsComplete, string Name, string ToolTip, string Goal);
}
