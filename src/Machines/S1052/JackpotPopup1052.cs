namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Celebrates a jackpot of the link, and closes by itself.</summary>
public sealed class JackpotPopup1052 : PopupBehaviour
{
    /// <summary>Name, light and ornaments of each grade.</summary>
    public SceneObject[] jackpotObjects = [];

    public Text jackpotCoin;
    public SoundPlayer[] jackpotSounds = [];
    public float autoCloseDuration = 5, closeTime = 0.5f;

    long winCoin;
    float winCoinDuration;
    bool isClosed;

    /// <param name="grade">From -1 for the grand to -5 for the mini.</param>
    public void Open(int grade, long coin, float winCoinDuration)
    {
        int index = Math.Abs(grade) - 1;
        jackpotCoin.SetNumber(0, true);
        isClosed = false;
        winCoin = coin;
        this.winCoinDuration = winCoinDuration;
        for (int i = 0; i < jackpotObjects.Length; i++)
            jackpotObjects[i].SetActive(i == index);
        jackpotSounds.ElementAtOrDefault(index)?.Play();
        StartRoutine(After(autoCloseDuration, Close));
    }

    public void SetCoinCounting() => jackpotCoin.SetNumber(winCoin, true, winCoinDuration, EasingFunction.Ease.Linear);

    public override void Close()
    {
        if (isClosed)
            return;
        isClosed = true;
        jackpotCoin.SetNumber(winCoin, true);
        StartRoutine(After(closeTime, base.Close));
    }

    static IEnumerator After(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }
}
