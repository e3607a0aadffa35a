/*
 * Shows the count of respins left and the five jackpot plates. OnStart must come first, as it
 * keeps the info and the number format that later calls use. The count shown is held in
 * CurrentCount, which UpdateRespinCount lowers by itself at each spin and ResetRespinCount brings
 * back to the server's number. While rows are paid, LinkFeature1048 lights a jackpot and its
 * factor, then closes both and resets the amount.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The link's respins, and its five jackpots with what multiplies them.</summary>
public sealed class LinkHUD1048 : Component
{
    public const string TRIGGER_ON = "on", TRIGGER_COUNT = "count", TRIGGER_MULTIPLIER = "{0}x", TRIGGER_CLOSE = "close";

    [Plays(TRIGGER_ON, TRIGGER_COUNT)]
    public Animator respinAnim;

    public float countUpdateTime = 0.15f;

    [Plays("2x", "3x", TRIGGER_CLOSE)]
    public Animator[] multiplierAnim = [];

    public JackpotUI1048 jackpotUI;
    public Text[] jackpotText = [];
    public float jackpotTextAnimTime = 0.5f;

    SlotMachineInfo info;
    StringUtils.KMBOption kmbOption;

    public int CurrentCount { get; private set; }

    /// <param name="init">The link has just begun.</param>
    /// <param name="jackpotCoins">All six.</param>
    public void OnStart(SlotMachineInfo info, bool init, List<long> jackpotCoins)
    {
        this.info = info;
        CurrentCount = info.LinkRespinRemainCount;
        if (init)
            respinAnim.SetTrigger(TRIGGER_ON);
        else
            respinAnim.SetInt(TRIGGER_COUNT, CurrentCount);
        // The first of the six amounts has no plate here, so it has no say in whether the others
        // are shortened.
        kmbOption = JackpotUI1048.OptionFor(jackpotCoins.Skip(1));
        foreach ((Text text, long coins) in jackpotText.Zip(jackpotCoins.Skip(1)))
            text.SetNumber(coins, kmbOption);
    }

    public void UpdateRespinCount() => respinAnim.SetInt(TRIGGER_COUNT, --CurrentCount);

    public IEnumerator ResetRespinCount(int count)
    {
        respinAnim.SetInt(TRIGGER_COUNT, count);
        // Waits for each lamp that is lit again: from 1 back to 3 is two steps of 0.15, so 0.3
        // seconds.
        yield return Wait.Seconds(countUpdateTime * (info.LinkRespinRemainCount - CurrentCount));
        CurrentCount = info.LinkRespinRemainCount;
    }

    public void OnMultiplier(int index, int multiCount)
    {
        // A riddle bubble has no jackpot yet and comes with -1. Otherwise a count of 2 sets "2x",
        // which must be a trigger of the animator.
        if (index >= 0)
            multiplierAnim[index].SetTrigger(StringUtils.Format(TRIGGER_MULTIPLIER, $"{multiCount}"));
    }

    public void OffMultiplier(int index) => multiplierAnim[index].SetTrigger(TRIGGER_CLOSE);

    public void OnJackpot(int index) => jackpotUI.OnJackpotUI(index);

    public void OffJackpot(int index) => jackpotUI.OffJackpotUI(index, false);

    /// <summary>
    /// The list starts with the jackpot that has no plate, so plate 0 reads entry 1.
    /// </summary>
    public void ResetJackpot(int index) => jackpotText[index].SetNumber(info.finalJackpotCoins[index + 1], kmbOption, jackpotTextAnimTime, EasingFunction.Ease.Linear);
}
