/*
 * Shows one enemy's bonus, plays its animations and keeps count of its attacks. EnemiesHUD1046
 * drives it: each PlayStackEffect adds one to the count, and ShowStack turns the count into glows.
 * Enabling the item sets the count back to zero, so an enemy starts calm whenever it is shown
 * again.
 */
namespace SlotGame.Machine.S1046;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>One enemy. It looks the fiercer, the more often its bonus was raised.</summary>
public sealed class EnemyHudItem1046 : Component
{
    [Plays(EnemiesHUD1046.TRIGGER_APPEAR, EnemiesHUD1046.TRIGGER_ATTACK, EnemiesHUD1046.TRIGGER_START_LOOP)] public Animator animator;
    public Text coinText;

    /// <summary>Digits that fit; 0 for any number of them.</summary>
    public int textMaxLength;
    public SceneObject appearEffect;
    [Authored(Optional = true)] public SceneObject[] disableList = [];
    public SceneObject stackEffect1;
    public SceneObject stackEffect2;
    public SceneObject stackEffect3;

    int stackEffectCount;

    public void SetCoinValue(long value, float duration)
    {
        // Digits beyond the limit, with values below 1 counted as one digit. For a limit of 9, 10
        // to 12 digits give unit index 0, 13 to 15 give 1, and 16 or more give 2.
        int excess = textMaxLength > 0 ? $"{Math.Max(1, value)}".Length - textMaxLength : 0;
        if (excess > 0)
            coinText.SetNumber(value, StringUtils.DefaultKMBOption() with { forceKMBUnitIndex = excess > 6 ? 2 : excess > 3 ? 1 : 0 }, duration, EasingFunction.Ease.Linear);
        else
            coinText.SetNumber(value, true, duration, EasingFunction.Ease.Linear);
    }

    public void PlayAnimation(string trigger)
    {
        // A trigger not yet used up could otherwise fire after the new one.
        animator.ResetAllTriggers();
        animator.SetTrigger(trigger);
    }

    public void ResetStackEffect() => ShowStack(0);

    public void PlayStackEffect() => ShowStack(stackEffectCount + 1);

    public void SetAsLastSibling() => Transform.SetAsLastSibling();

    public void SetAsFirstSibling() => Transform.SetAsFirstSibling();

    public void PlayAppearEffect()
    {
        // Off and on again, to restart an effect that is still running.
        appearEffect.SetActive(false);
        appearEffect.SetActive(true);
    }

    protected override void OnEnable()
    {
        ResetStackEffect();
        disableList.ShowOnlyAt(-1);
    }

    protected override void OnDisable()
    {
        disableList.ShowOnlyAt(-1);
        animator.ResetAllTriggers();
    }

    /// <summary>
    /// One gives the first glow, two the first and second, three or more the first and third.
    /// </summary>
    void ShowStack(int count)
    {
        stackEffectCount = count;
        stackEffect1.SetActive(count > 0);
        stackEffect2.SetActive(count == 2);
        stackEffect3.SetActive(count > 2);
    }
}
