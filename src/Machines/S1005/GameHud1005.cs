/*
 * Shows the points in the pot in two places, of which one is visible at a time: the normal group
 * beside the reels and the feature group beside the wheel. New values go to the texts of both
 * groups, so the hidden one is right when it appears. ShowNormal and ShowFeature swap the groups
 * through Show, which stops a running swap before it starts another.
 */
namespace SlotGame.Machine.S1005;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The pot's points: beside the reels with what the next grade takes, or beside the wheel.</summary>
public sealed class GameHud1005 : Component
{
    /// <summary>With a jackpot from this size on, points are shown in thousands.</summary>
    const long LongJackpot = 100_000_000_000;

    public float duration = 0.3f;
    public SlotMachine slotMachine;
    public CanvasGroup normal;
    public Text normalSevenPotText;
    public Transform normalSevenPotPos;
    public Text normalUpgradePotText;
    public SceneObject normalUpgradeRoot;
    public SceneObject normalUpgradeMaxRoot;
    public CanvasGroup feature;
    public Text featureSevenPotText;
    public Transform featureSevenPotPos;

    public void ShowNormal() => Show(normal, feature, duration);

    public void ShowFeature() => Show(feature, normal, duration);

    public void SetSevenPotText(long points, float animationTime)
    {
        SetText(normalSevenPotText, points, animationTime);
        SetText(featureSevenPotText, points, animationTime);
    }

    /// <param name="points">Below 0 when there is no higher grade.</param>
    public void SetUpgradePotText(long points, float animationTime)
    {
        SetText(normalUpgradePotText, points, animationTime);
        normalUpgradeRoot.SetActive(points >= 0);
        normalUpgradeMaxRoot.SetActive(points < 0);
    }

    /// <summary>
    /// During a swap the old group stays active until it has faded out, so until then its pot is
    /// still the target.
    /// </summary>
    public Vector2 GetSevenPotPos() => (normal.SceneObject.ActiveInHierarchy ? normalSevenPotPos : featureSevenPotPos).Position.AsVector2();

    protected override void Start() => Show(normal, feature, 0);

    /// <summary>
    /// A hidden text takes its value at once, as nobody would see it count.
    /// </summary>
    void SetText(Text text, long points, float animationTime) =>
        text.SetNumber(points, GetKMBOption(), text.SceneObject.ActiveInHierarchy ? animationTime : 0, EasingFunction.Ease.Linear);

    /// <summary>
    /// An empty jackpot list counts as 0 and so leaves the unit at -1.
    /// </summary>
    StringUtils.KMBOption GetKMBOption() =>
        StringUtils.DefaultKMBOption() with { forceKMBUnitIndex = slotMachine.Info.finalJackpotCoins.FirstOrDefault() >= LongJackpot ? 0 : -1 };

    void Show(CanvasGroup show, CanvasGroup hide, float seconds)
    {
        // A swap left running would go on to hide or show its own groups and undo this one.
        StopAllRoutines();
        Tweens.Kill(show);
        Tweens.Kill(hide);
        StartRoutine(CrossFade(show, hide, seconds));
    }

    /// <summary>
    /// The fades follow each other, so a swap at 0.3 takes 0.6 seconds. The fade in starts from the
    /// alpha the group already has, normally the 0 left by its last fade out. With 0 seconds
    /// nothing is waited for.
    /// </summary>
    static IEnumerator CrossFade(CanvasGroup show, CanvasGroup hide, float seconds)
    {
        if (seconds > 0)
            yield return hide.TweenFade(0, seconds);
        hide.alpha = 0;
        hide.SceneObject.SetActive(false);
        show.SceneObject.SetActive(true);
        if (seconds > 0)
            yield return show.TweenFade(1, seconds);
        show.alpha = 1;
    }
}
