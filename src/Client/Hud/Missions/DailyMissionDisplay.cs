/*
 * Draws the daily mission's progress on rings, with its badge, unlock level and remaining time.
 * Show works out the animator state from the shared mission info, then fills in the content, which
 * also passes a state change to the animator, and unless locked starts the countdown to the
 * mission's end. Showing progress also sets ProgressDuration, which the icon waits for before it
 * goes on. Full and Respawn play their animations for callers that wait on them.
 */
namespace Keltro.UI;

using System.Collections;
using System.Globalization;
using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>How far the daily mission is, as rings that fill up.</summary>
public class DailyMissionDisplay : OpeningMissionDisplay
{
    [Plays("Lock", "Idle", "Complete")] public Animator animator;
    public AnimatorParser fullAnimation;
    public SoundPlayer fullSound;
    public Text? nameText;
    public AnimatorParser respawnAnimation;
    public SoundPlayer respawnSound;
    public List<RadialGauge> radialGauges = [];

    /// <summary>Seconds before the display draws attention to new progress; 0 for a gauge that just moves.</summary>
    public float attentionDelay;
    public AnimatorParser? attentionAnimation;

    CanvasGroup? cachedCanvasGroup;

    protected override Animator Animator => animator;

    static DailyMissionDisplayInfo? Info => MyInfo.DailyMission.DisplayInfo;

    public override void Reset()
    {
        SetAnimState(MetaFeatureDisplayAnimState.Idle);
        UpdateAnimContent();
        unlockLevelText.text = "";
        badgeObject.SetActive(false);
        badgeText.Content = "";
        SetGauges(0, false);
    }

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        UpdateAnimState();
        UpdateContent(isProgressive);
        // If the time runs out while a reward is in progress, the countdown gives up. Otherwise,
        // once CheckTimeout agrees, it asks for missions and calls Show again, which starts the
        // next countdown.
        if (!IsInLock())
            UpdateNextTime(
                () => MyInfo.DailyMission.MissionEndRemainingSec, nextTimeText, () => Info?.RewardInProgress ?? false,
                loadMission: true, show: true);
    }

    /// <summary>
    /// The lock is judged before completion. Progress 0 at step 0 means complete, whereas progress
    /// 0 at step 2 is a mission still to be played and gives Idle.
    /// </summary>
    public void UpdateAnimState() => SetAnimState(
        Info is not { } info ? MetaFeatureDisplayAnimState.Idle
        : IsFeatureInLock ? MetaFeatureDisplayAnimState.Lock
        : info is { Progress: 0, step: 0 } ? MetaFeatureDisplayAnimState.Complete
        : MetaFeatureDisplayAnimState.Idle);

    public void UpdateAnimContent()
    {
        if (!ConsumeAnimStateChange(out MetaFeatureDisplayAnimState before))
            return;
        switch (AnimState)
        {
            case MetaFeatureDisplayAnimState.Lock:
                animator.SetBool(nameof(MetaFeatureDisplayAnimState.Lock), true);
                break;
            case MetaFeatureDisplayAnimState.Complete:
                animator.SetTrigger(nameof(MetaFeatureDisplayAnimState.Complete));
                SetAsVisible();
                break;
            // Idle is triggered just to leave Complete; coming from Lock, nothing is triggered
            // here.
            case MetaFeatureDisplayAnimState.Idle when before == MetaFeatureDisplayAnimState.Complete:
                animator.SetTrigger(nameof(MetaFeatureDisplayAnimState.Idle));
                break;
        }
    }

    public void UpdateContent(bool animation)
    {
        if (Info is not { } info)
            return;
        // On a new step the rings are emptied without animation, so that going from 1 to 0.2 fills
        // up from 0 instead of running backwards.
        if (info.ConsumeStepChange() != 0)
            SetGauges(0, false);
        UpdateProgressContent(info.Progress, animation);
        UpdateOtherContent(info.BadgeCount, info.unlockLevel);
        UpdateAnimContent();
    }

    public void UpdateProgressContent(float value, bool animation)
    {
        foreach (RadialGauge gauge in radialGauges)
        {
            if (animation && value != gauge.Progress && value != 0 && attentionDelay > 0)
            {
                // A delay of 0.5 and an attention animation of 1 second give 1.5; without the
                // animation it is 0.5. Each gauge overwrites the value, so the last one in the
                // list decides.
                ProgressDuration = attentionDelay + (attentionAnimation.OrNull()?.Duration ?? 0);
                StartRoutine(SetDelayedProgress(value, animation));
            }
            else
            {
                ProgressDuration = gauge.GaugeDelay + gauge.GaugeDuration;
                gauge.SetProgress(value, animation);
            }
        }
    }

    public void UpdateOtherContent(int badgeCount, int unlockLevel)
    {
        badgeText.Content = badgeCount.ToString(CultureInfo.InvariantCulture);
        unlockLevelText.text = string.Create(CultureInfo.InvariantCulture, $"LV.{unlockLevel}");
        // With no time left, the text keeps what it shows.
        if (MyInfo.DailyMission.MissionEndRemainingSec > 0)
            WriteTime(nextTimeText, MyInfo.DailyMission.MissionEndRemainingSec);
    }

    /// <summary>The mission is done.</summary>
    public IEnumerator Full()
    {
        nameText.OrNull()?.SceneObject.SetActive(false);
        fullAnimation.SetTrigger();
        fullSound.Play();
        yield return fullAnimation.WaitForDuration(0);
    }

    /// <summary>The next mission begins.</summary>
    public IEnumerator Respawn()
    {
        respawnAnimation.SetTrigger();
        respawnSound.Play();
        SetAsVisible();
        yield return respawnAnimation.WaitForDuration(0);
    }

    public void SetAsVisible()
    {
        cachedCanvasGroup ??= GetComponent<CanvasGroup>();
        // The canvas group is optional; without one nothing happens.
        if (cachedCanvasGroup.Exists())
            cachedCanvasGroup.alpha = 1;
    }

    IEnumerator SetDelayedProgress(float value, bool animation)
    {
        yield return Wait.Seconds(attentionDelay);
        // The rings start together with the attention animation, not after it.
        attentionAnimation.OrNull()?.SetTrigger();
        SetGauges(value, animation);
    }

    void SetGauges(float value, bool animation)
    {
        foreach (RadialGauge gauge in radialGauges)
            gauge.SetProgress(value, animation);
    }
}
