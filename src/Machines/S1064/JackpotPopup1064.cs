namespace SlotGame.Machine.S1064;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>Celebrates the jackpot that the pick has ended on.</summary>
public sealed class JackpotPopup1064 : PopupBehaviour
{
    /// <summary>By grade.</summary>
    public SceneObject[] jackpotObjects = [];

    public Text jackpotCoin;
    public float autoCloseDuration = 7;
    public SceneObject upgradeBoard;
    public float closeTime = 0.5f;

    long winCoin;
    float winCoinDuration;
    bool isClosed;

    public void Open(int grade, long coin, float winCoinDuration, bool upgrade)
    {
        upgradeBoard.SetActive(upgrade);
        jackpotCoin.SetNumber(0, true);
        isClosed = false;
        winCoin = coin;
        this.winCoinDuration = winCoinDuration;
        ShowTitle(grade);
        StartRoutine(AutoClose());
    }

    /// <summary>Called by the opening animation.</summary>
    public void SetCoinCounting() => jackpotCoin.SetNumber(winCoin, true, winCoinDuration, Ease.Linear);

    public override void Close()
    {
        if (isClosed)
            return;
        isClosed = true;
        StartRoutine(CloseLater());
    }

    protected override void Awake() => ShowTitle(-1);

    void ShowTitle(int grade)
    {
        for (int i = 0; i < jackpotObjects.Length; i++)
            jackpotObjects[i].SetActive(i == grade);
    }

    IEnumerator AutoClose()
    {
        yield return Wait.Seconds(autoCloseDuration);
        Close();
    }

    IEnumerator CloseLater()
    {
        yield return Wait.Seconds(closeTime);
        base.Close();
    }
}
