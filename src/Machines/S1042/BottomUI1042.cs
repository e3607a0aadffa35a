namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Adds up the prizes of one block, and names the best jackpot that it can hold.</summary>
public sealed class BottomUI1042 : Component
{
    public const string BOTTOM_OUT_TRIGGER = "Out", BOTTOM_HIT_TRIGGER = "Hit";

    /// <summary>The number of the first of <see cref="nums"/>.</summary>
    public const int LeastNumber = 5;

    public SceneObject[] nums = [];

    [Plays(BOTTOM_OUT_TRIGGER, BOTTOM_HIT_TRIGGER)]
    public Animator animator;

    public SceneObject titleObject;
    public Text bottomText;
    public float bottomOutTime = 0.4f;
    public SoundPlayer appearSound;

    public void SetNum(int count)
    {
        titleObject.SetActive(true);
        bottomText.SetNumber(0, true);
        nums.ShowOnlyAt(count - LeastNumber);
    }

    public void OnHit() => animator.SetTrigger(BOTTOM_HIT_TRIGGER);

    public void OnHit(long totalWinCoin, float duration)
    {
        OnHit();
        bottomText.SetNumber(totalWinCoin, true, duration, EasingFunction.Ease.Linear);
    }

    public IEnumerator Out()
    {
        animator.SetTrigger(BOTTOM_OUT_TRIGGER);
        yield return Wait.Seconds(bottomOutTime);
    }

    public void PlayAppearSound() => appearSound.Play();

    /// <summary>A block that has yet to open doesn't pay 0.</summary>
    protected override void LateUpdate() => bottomText.Enabled = bottomText.GetNumber() != 0;

    protected override void OnEnable()
    {
        titleObject.SetActive(false);
        nums.ShowOnlyAt(-1);
    }
}
