/*
 * Shows the win of a map step and, on request, flies its text to the total in the bottom bar.
 * Initialize must run for each opening: it undoes the last flight and allows one new one.
 * MoveCoinToBottom uses up that permission and starts MoveCoin, which reports through the callback
 * when the text has landed.
 */
namespace SlotGame.Popup;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The prize of a step, which flies to the bar when the popup closes.</summary>
public sealed class MapResultWinPopup1049 : ResultWinPopup
{
    public const string COIN_ANIM_TRIGGER_HIT = "Hit";

    public Soundproof soundproof;
    public Transform coinTextObject;
    [Plays(COIN_ANIM_TRIGGER_HIT)] public Animator coinTextAnim;
    public float coinTextMoveDuration = 0.6f;
    public SceneObject coinTextEndEffect;
    public Curve coinTextMoveAnimCurve = Curve.Linear();
    public Vector2 coinTextMoveOffset;

    /// <summary>By chapter.</summary>
    public List<VaultView> vaultViewList = [];

    public SoundPlayer moveCoinStartSFX;
    public SoundPlayer moveCoinEndSFX;

    Action? onCoinMoveComplete;
    /// <summary>
    /// Null until the first Initialize, which notes the place before any flight has moved the text.
    /// </summary>
    Vector3? coinTextDefaultLocalPos;
    BottomUI? bottomUI;
    bool enableMoveCoinToBottom;

    public void Initialize(BottomUI? bottomUI, int chapter, long coins, Action? onCoinMoveComplete)
    {
        Initialize(coins, true, null);
        enableMoveCoinToBottom = true;
        // A flight still under way would pull the text off its place again.
        Tweens.Kill(coinTextObject);
        coinTextObject.LocalPosition = coinTextDefaultLocalPos ??= coinTextObject.LocalPosition;
        coinTextObject.SceneObject.SetActive(true);
        coinTextEndEffect.SetActive(false);
        vaultViewList.Select(view => view.body).ShowOnlyAt(chapter);
        vaultViewList.Select(view => view.door).ShowOnlyAt(chapter);
        this.bottomUI = bottomUI;
        this.onCoinMoveComplete = onCoinMoveComplete;
    }

    public override void Counting(float duration)
    {
        base.Counting(duration);
        soundproof.Restore();
    }

    /// <summary>Once for each opening.</summary>
    public void MoveCoinToBottom()
    {
        // Later calls do nothing until Initialize runs again, so the callback is not started twice
        // by repeated calls.
        if (!enableMoveCoinToBottom)
            return;
        enableMoveCoinToBottom = false;
        StartRoutine(MoveCoin());
    }

    IEnumerator MoveCoin()
    {
        moveCoinStartSFX.Play();
        coinTextEndEffect.SetActive(false);
        coinTextAnim.SetTrigger(COIN_ANIM_TRIGGER_HIT);
        Tweens.Kill(coinTextObject);
        // Without a bar the target is the offset alone, so the flight and its callback still take
        // place.
        Vector2 target = (bottomUI.OrNull()?.GetTotalWinCoinsPosition() ?? default) + coinTextMoveOffset;
        // The routine waits here for the tween; hiding the text, the callback and the end effect
        // all follow the landing.
        yield return coinTextObject.TweenMove(new Vector3(target, 0), coinTextMoveDuration).SetEase(coinTextMoveAnimCurve);
        coinTextObject.SceneObject.SetActive(false);
        onCoinMoveComplete?.Invoke();
        // Read after the flight, so the effect appears where the text came to rest.
        coinTextEndEffect.Transform.LocalPosition = coinTextObject.LocalPosition;
        coinTextEndEffect.SetActive(true);
        moveCoinEndSFX.Play();
    }

    [AuthoredRecord]
    public sealed class VaultView
    {
        public SceneObject body;
        public SceneObject door;
    }
}
