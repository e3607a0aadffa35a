/*
 * Opens, closes and hides the displays of the mini games, and keeps the spin number for those that
 * count. Off only fires the closing animation; the object stays active until Unactive is called.
 * The number is changed through Count, which keeps the field, the text and the singular or plural
 * label in step.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>A display of the mini games that opens and closes with them.</summary>
public abstract class MiniGameUI1053 : Component
{
    [Plays("SkipIntro", "Close")]
    public Animator animator;

    /// <summary>
    /// Entering skips the intro; otherwise the object is switched on and no animation is fired from
    /// here.
    /// </summary>
    public void ActiveUI(bool isEnter)
    {
        SceneObject.SetActive(true);
        if (isEnter)
            animator.Fire("SkipIntro");
    }

    public void Off() => animator.Fire("Close");

    public void Unactive() => SceneObject.SetActive(false);
}

/// <summary>One that counts spins.</summary>
public abstract class MiniGameCounterUI1053 : MiniGameUI1053
{
    [Plays("Count")]
    public Animator spinCountAnimator;

    public Text countText;
    public SceneObject singularCount, pluralCount;

    int count;

    public int GetCount() => count;

    public void Count(int value)
    {
        count = value;
        countText.Content = $"{value}";
        // Only 1 takes the singular; 0 and 2 both take the plural.
        singularCount.SetActive(value == 1);
        pluralCount.SetActive(value != 1);
    }

    public void CountTo(int value)
    {
        spinCountAnimator.Fire("Count");
        Count(value);
    }
}

public sealed class MiniGameBlueUI1053 : MiniGameUI1053;

public sealed class MiniGameGreenUI1053 : MiniGameCounterUI1053;

public sealed class MiniGamePurpleUI1053 : MiniGameCounterUI1053
{
    public void Recharge()
    {
        spinCountAnimator.Fire("Recharge");
        Count(Sheet1053.PurpleRespins);
    }
}
