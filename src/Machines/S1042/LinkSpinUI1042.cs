/*
 * Drives the sign that counts the link's respins and later shows the total won. Initiailze puts up
 * the first count, UpdateRespinCount redraws it when the machine's LinkRespinRemainCount differs
 * from the one last shown, and OnResult turns the sign over to the total, which ShowSum then
 * counts up. currentRespinCount holds the last count shown, so a method that changes the number of
 * spins has to set it too.
 */
namespace SlotGame.Machine.S1042;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The respins that are left, and at the end what the blocks have paid.</summary>
public sealed class LinkSpinUI1042 : Component
{
    public const string HIT_TRIGGER = "Hit";
    public const int SUPUER_BONUS_ADD = Sheet1042.SuperRespins;

    public SlotMachine1042 slotMachine;
    public Text respinText;

    [Plays(HIT_TRIGGER)]
    public Animator animator;

    public SceneObject spinLeft;
    public SceneObject spinsLeft;
    public SceneObject lastSpin;
    public SceneObject resultTitle;
    public Text sumText;
    public float textAnimationTime = 0.4f;

    int currentRespinCount;

    int Remaining => slotMachine.Info.LinkRespinRemainCount;

    /// <param name="superBonus">The golden block is still to bring its respins.</param>
    public void Initiailze(bool superBonus)
    {
        resultTitle.SetActive(false);
        // Remaining already holds the extra respins, so they are held back until
        // SuperRespinCountAdd: with 8 remaining, 5 of them extra, the sign starts at 3.
        Show(Remaining - (superBonus ? SUPUER_BONUS_ADD : 0));
    }

    public void UpdateRespinCount()
    {
        if (Remaining != currentRespinCount)
            Show(Remaining);
    }

    public void SuperRespinCountAdd()
    {
        // Noted here, or the next UpdateRespinCount would see a difference and put a still number
        // over the running one.
        currentRespinCount = Remaining;
        respinText.SetNumber(Remaining, false, textAnimationTime, EasingFunction.Ease.Linear);
        OnHitRespinText();
    }

    public void OnHitRespinText() => animator.SetTrigger(HIT_TRIGGER);

    public void OnResult()
    {
        foreach (SceneObject part in (SceneObject[])[spinsLeft, spinLeft, lastSpin, respinText.SceneObject])
            part.SetActive(false);
        resultTitle.SetActive(true);
        sumText.SetNumber(0, true);
        OnHitRespinText();
    }

    public void ShowSum(long coins)
    {
        sumText.SetNumber(coins, true, textAnimationTime, EasingFunction.Ease.Linear);
        OnHitRespinText();
    }

    void Show(int count)
    {
        currentRespinCount = count;
        spinLeft.SetActive(count == 1);
        spinsLeft.SetActive(count > 1);
        lastSpin.SetActive(count == 0);
        respinText.SceneObject.SetActive(count > 0);
        respinText.SetNumber(count, false);
    }
}
