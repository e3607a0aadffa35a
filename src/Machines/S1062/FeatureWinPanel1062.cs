/*
 * Shows a candy feature's winnings on the bar: the current spin's win on one line, the running
 * total on another. Reset clears both, SetWin trades the spin's amount against the heading
 * picture, and SetTotalWin brings back the text that Reset hid and counts it up. Show only
 * switches the root and leaves the numbers as they are.
 */
namespace SlotGame.Machine.S1062;

using Pelmora.Engine;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>Lies on the bar during a candy's feature: the win of the spin, and that of the feature so far.</summary>
public sealed class FeatureWinPanel1062 : Component
{
    const string WIN_TRIGGER_NAME = "Win";

    public SceneObject root;
    [Plays(WIN_TRIGGER_NAME)] public Animator ani;
    public Image winImage;
    public Text winCoinText, totalWinCoinText;
    public float fadeDelayTime = 0.3f, fadeTime = 0.2f;

    public void Show(bool isOn) => root.SetActive(isOn);

    public void Reset()
    {
        SetWin(0, 0);
        totalWinCoinText.SetNumber(0, true);
        totalWinCoinText.SceneObject.SetActive(false);
    }

    public void SetWin(long winCoin, float duration)
    {
        Tweens.Kill(winImage);
        Tweens.Kill(winCoinText);
        // With the default times the amount fades out from 0.3 s to 0.5 s and the picture fades in
        // from 0.45 s to 0.65 s. The number is cleared only after that, when it is out of sight.
        if (winCoin == 0 && duration > 0)
        {
            winCoinText.TweenFade(0, fadeTime).SetDelay(fadeDelayTime);
            winImage.TweenFade(1, fadeTime).SetDelay(fadeDelayTime * 1.5f).OnComplete(() => winCoinText.SetNumber(0, true));
            return;
        }
        winImage.Color = Color.White.WithAlpha(winCoin == 0 ? 1 : 0);
        winCoinText.Color = Color.White.WithAlpha(winCoin == 0 ? 0 : 1);
        winCoinText.SetNumber(winCoin, true, "+", null, duration, Ease.Linear);
    }

    public void SetTotalWin(long winCoin, float duration)
    {
        totalWinCoinText.SceneObject.SetActive(true);
        totalWinCoinText.SetNumber(winCoin, true, duration, Ease.Linear);
        if (winCoin > 0 && duration > 0)
            ani.SetTrigger(WIN_TRIGGER_NAME);
    }
}
