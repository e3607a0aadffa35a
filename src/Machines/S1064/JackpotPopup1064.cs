/*
 * Shows the prize of one grade and counts up to its coins: Open sets up the plate and the board
 * and keeps the duration, which SetCoinCounting needs when the opening animation calls it, so Open
 * must come first.
 */
namespace SlotGame.Machine.S1064;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Celebrates the jackpot that the pick has ended on.</summary>
public sealed class JackpotPopup1064 : WinCountPopup
{
    /// <summary>By grade.</summary>
    public SceneObject[] jackpotObjects = [];

    public SceneObject upgradeBoard;
    public float closeTime = 0.5f;

    float winCoinDuration;

    public void Open(int grade, long coin, float winCoinDuration, bool upgrade)
    {
        upgradeBoard.SetActive(upgrade);
        this.winCoinDuration = winCoinDuration;
        jackpotObjects.ShowOnlyAt(grade);
        Begin(coin, true);
    }

    /// <summary>Called by the opening animation.</summary>
    public void SetCoinCounting() => CountUp(winCoinDuration);

    /// <summary>
    /// No plate has index -1, so all stay hidden until Open.
    /// </summary>
    protected override void Awake() => jackpotObjects.ShowOnlyAt(-1);

    protected override IEnumerator Leave(Action close)
    {
        yield return Wait.Seconds(closeTime);
        close();
    }
}
