/*
 * Shows the running total of a bingo and keeps it in coins, which the reward sequence reads back
 * to add the next payment. Closing takes two steps: Close starts the animation and remembers the
 * caller, then the animation calls CloseAsync, which reports back to that caller.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Counts what a bingo pays.</summary>
public sealed class BingoRewardPanel1053 : Component
{
    [Plays("Hit", "Close", Calls = [nameof(CloseAsync)])]
    public Animator animator;

    public Text[] coinTextArray = [];
    public float coinDuration = 1;
    public Transform target;

    BingoReward1053? bingoReward;

    public long coins { get; private set; }

    public void SetCoins(long value)
    {
        coins = value;
        foreach (Text text in coinTextArray)
        {
            // Zero, or a hidden panel, is set at once with duration 0. Zero is then blanked, so an
            // unused panel shows no number.
            text.SetNumber(value, true, value != 0 && SceneObject.ActiveInHierarchy ? coinDuration : 0, EasingFunction.Ease.Linear);
            if (value == 0)
                text.Content = "";
        }
    }

    /// <summary>The win of a mini game stands beside the sum until its ball has flown in.</summary>
    public void ShowGameWin(long gameCoins)
    {
        // Changes only the text and leaves coins as it is, so the next SetCoins replaces it.
        foreach (Text text in coinTextArray)
            text.Content = $"{(coins > 0 ? $"{coins.ToComma()} " : "")}+ {gameCoins.ToComma()}";
    }

    public void HitEffect() => animator.Fire("Hit");

    public void Close(BingoReward1053 reward)
    {
        bingoReward = reward;
        animator.Fire("Close");
    }

    public void CloseAsync() => bingoReward?.isRewardPanelClose = true;

    public void Unactive()
    {
        SceneObject.SetActive(false);
        SetCoins(0);
    }
}
