namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Celebrates a jackpot of the link.</summary>
public sealed class JackpotPopup1052 : WinCountPopup
{
    /// <summary>Name, light and ornaments of each grade.</summary>
    public SceneObject[] jackpotObjects = [];

    public SoundPlayer[] jackpotSounds = [];
    public float closeTime = 0.5f;

    float winCoinDuration;

    /// <param name="grade">From -1 for the grand to -5 for the mini.</param>
    public void Open(int grade, long coin, float winCoinDuration)
    {
        int index = Math.Abs(grade) - 1;
        this.winCoinDuration = winCoinDuration;
        jackpotObjects.ShowOnlyAt(index);
        jackpotSounds.ElementAtOrDefault(index)?.Play();
        Begin(coin, true);
    }

    public void SetCoinCounting() => CountUp(winCoinDuration);

    protected override IEnumerator Leave(Action close)
    {
        yield return Wait.Seconds(closeTime);
        close();
    }
}
