namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Celebrates a jackpot of the link. The first touch ends the count, the second the popup.</summary>
public sealed class JackpotPopup1061 : WinCountPopup
{
    public const string ANIM_CLOSE = "close";

    /// <summary>The titles, the grand's first.</summary>
    public SceneObject[] jackpotObjects = [];
    [Plays(ANIM_CLOSE)] public Animator anim;
    public float closeTime = 0.5f;

    float winCoinDuration;
    int clickCount;

    public void Open(int grade, long coin, float winCoinDuration)
    {
        clickCount = 0;
        this.winCoinDuration = winCoinDuration;
        jackpotObjects.ShowOnlyAt(Math.Abs(grade) - 1);
        Begin(coin, true);
        jackpotCoin.Content = "";
    }

    /// <summary>Called by the opening animation.</summary>
    public void SetCoinCounting() => CountUp(clickCount > 0 ? 0 : winCoinDuration);

    public void OnClickedBtn()
    {
        if (++clickCount == 1)
            SetCoinCounting();
        else
            Close();
    }

    protected override IEnumerator Leave(Action close)
    {
        anim.SetTrigger(ANIM_CLOSE);
        yield return Wait.Seconds(closeTime);
        close();
    }
}
