namespace SlotGame.Machine.S1060;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Shows a win before and after its multiplier, and takes it down to the bar.</summary>
public sealed class WinPanel1060 : Component
{
    const int kmbMaxLength = 10;
    const float ArrivedScale = 0.5f;

    public Transform root;
    public Text winCoinText;

    /// <summary>The plate with all that is on it.</summary>
    public CanvasGroup fading;

    /// <summary>Seconds in which the panel grows, and in which the multiplied win counts up.</summary>
    public float coinIncreaseDuration = 0.6f;

    /// <summary>Seconds in which a new win counts up.</summary>
    public float scaleUpDuration = 0.5f;

    public float moveDuration = 0.4f, fadeDuration = 0.15f;

    Vector2 winCoinStartPos, winCoinEndPos;
    StringUtils.KMBOption kmbOption = StringUtils.DefaultKMBOption();

    /// <param name="startPos">In the world, like the end.</param>
    public void Init(Transform parent, Vector2 startPos, Vector2 endPos)
    {
        root.SetParent(parent, true);
        winCoinText.SetNumber(0, true);
        winCoinStartPos = startPos;
        winCoinEndPos = endPos;
        GoToStart();
    }

    public void SetWinCoin(long coin)
    {
        Tweens.Kill(this);
        winCoinText.SetNumber(0, true);
        Count(coin, scaleUpDuration);
        GoToStart();
        fading.alpha = 1;
        root.TweenScale(1, coinIncreaseDuration).SetEase(Ease.OutExpo);
    }

    public void SetWinCoinEnd(long coin)
    {
        winCoinText.SetNumber(coin, kmbOption);
        Tweens.Kill(root);
        root.LocalScale = Vector3.One;
    }

    public void SetMultiWinCoin(long coin) => Count(coin, coinIncreaseDuration);

    public void MoveWinCoin() => new Sequence()
        .Append(root.TweenMove(InWorld(winCoinEndPos), moveDuration).SetEase(Ease.OutExpo))
        .Join(root.TweenScale(ArrivedScale, moveDuration).SetEase(Ease.OutExpo))
        .Append(fading.TweenFade(0, fadeDuration))
        .SetTarget(this);

    void Count(long coin, float seconds)
    {
        kmbOption = KenoAmounts.OptionFor(coin, kmbMaxLength);
        winCoinText.SetNumber(coin, kmbOption, seconds, EasingFunction.Ease.Linear);
    }

    void GoToStart()
    {
        root.Position = InWorld(winCoinStartPos);
        root.LocalScale = Vector3.Zero;
    }

    Vector3 InWorld(Vector2 place) => new(place, root.Parent!.Position.Z);
}
