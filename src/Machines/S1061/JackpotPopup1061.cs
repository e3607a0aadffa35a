namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Counts a jackpot up. The first touch ends the count, the second the popup.</summary>
public sealed class JackpotPopup1061 : PopupBehaviour
{
    public const string ANIM_CLOSE = "close";

    /// <summary>The titles, the grand's first.</summary>
    public SceneObject[] jackpotObjects = [];
    public Text jackpotCoin;
    [Plays(ANIM_CLOSE)] public Animator anim;
    public float autoCloseDuration = 5, closeTime = 0.5f;

    long winCoin;
    float winCoinDuration;
    bool isClosed;
    int clickCount;

    public void Open(int grade, long coin, float winCoinDuration)
    {
        jackpotCoin.SetNumber(0, true);
        jackpotCoin.Content = "";
        clickCount = 0;
        isClosed = false;
        winCoin = coin;
        this.winCoinDuration = winCoinDuration;
        foreach ((int i, SceneObject title) in jackpotObjects.Index())
            title.SetActive(i + 1 == Math.Abs(grade));
        StartRoutine(CloseByItself());
    }

    /// <summary>Called by the opening animation.</summary>
    public void SetCoinCounting() => jackpotCoin.SetNumber(winCoin, true, clickCount > 0 ? 0 : winCoinDuration, EasingFunction.Ease.Linear);

    public void OnClickedBtn()
    {
        if (++clickCount == 1)
            SetCoinCounting();
        else
            Close();
    }

    public override void Close()
    {
        if (!isClosed)
            StartRoutine(PlayClose());
    }

    IEnumerator CloseByItself()
    {
        yield return Wait.Seconds(autoCloseDuration);
        Close();
    }

    IEnumerator PlayClose()
    {
        isClosed = true;
        anim.SetTrigger(ANIM_CLOSE);
        yield return Wait.Seconds(closeTime);
        base.Close();
    }
}
