/*
 * Writes the result rows of the red game and plays the animations of its wheel's frame. A row
 * number is an index into all three arrays, so their entries must be in the same order.
 * ClearPayInfo hides the texts of the rows, and the two SetPayList methods switch a row's text on
 * again before they write to it.
 */
namespace SlotGame.Machine.S1053;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The red game's list of results, its counter and the frame of its wheel.</summary>
public sealed class MiniGameRedUI1053 : MiniGameCounterUI1053
{
    [Plays("Idle", "Spin", "Hit")]
    public Animator wheelFrameAnimator;

    public Text[] payListWinArr = [], payListMultipleArr = [];
    public Animator[] payItemAnimatorArr = [];

    public Vector3 GetTrailPoint(int row) => payListWinArr[row].Transform.Position;

    public void ClearPayInfo()
    {
        foreach (Text text in payListWinArr)
            text.SetNumber(0, SlotMachineUtil1053.FullCoins);
        payListWinArr.SetActive(false);
        payListMultipleArr.SetActive(false);
    }

    public void SetPayListCoins(int row, long coins, float duration)
    {
        payListWinArr[row].SceneObject.SetActive(true);
        // Coins below 1 are written as 0 and with no duration, so -5 and 0 give the same result.
        payListWinArr[row].SetNumber(Math.Max(0, coins), SlotMachineUtil1053.FullCoins, coins < 1 ? 0 : duration, EasingFunction.Ease.Linear);
    }

    public void SetPayListMultiple(int row, int multiple)
    {
        payListMultipleArr[row].SceneObject.SetActive(true);
        // A multiple of 0 or less is shown as X1.
        payListMultipleArr[row].Content = $"X{Math.Max(multiple, 1)}";
        payItemAnimatorArr[row].Fire("Appear");
    }

    public void MultiplePayItem(int row) => payItemAnimatorArr[row].Fire("Pay");

    public void SetupPayItemMultipleEffectSpeed(int row, float speed) => payItemAnimatorArr[row].speed = speed;

    public void WheelSpin() => wheelFrameAnimator.Fire("Spin");

    public void WheelHit() => wheelFrameAnimator.Fire("Hit");

    public void WheelIdle() => wheelFrameAnimator.Fire("Idle");
}
