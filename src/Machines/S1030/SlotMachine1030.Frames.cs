/*
 * Moves and scales the scenery during the bonus, to give the feel of a camera. BreakPig calls the
 * zoom and the move for each pig, with the background doing a smaller and slower share of both,
 * and RestBonusFrames brings everything back at the end. All of it works through tweens that run
 * on after the call returns, so the callers do their own waiting.
 */
namespace SlotGame.Machine.S1030;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The view closes in on each pig. The background follows more slowly, for depth.</summary>
partial class SlotMachine1030
{
    [AuthoredRecord]
    public sealed class FrameInfo
    {
        public Transform target;
        public bool isCanvasElement;
    }

    /// <summary>
    /// A canvas element moves 100 units where another frame moves 1.
    /// </summary>
    const float CanvasUnits = 100;

    public Transform bg;
    public List<FrameInfo> bonusFrames = [];
    public float bonusMoveRate = -0.1f;
    public float bonusMoveDuration = 1.2f;
    public Ease bonusMoveEase = Ease.OutExpo;
    public float bonusZoomScale = 1.05f;
    public float bonusZoomDuration = 2.5f;
    public Ease bonusZoomEase = Ease.OutQuint;
    public float bonusBigZoomScale = 1.15f;
    public float bonusBigZoomDuration = 3;
    public float bonusBgScaleRate = 0.1f;
    public float bonusBgMoveRate = 0.3f;
    public float bonusBgDurationRate = 2;
    public float bonusShakeDuration = 0.3f, bonusShakeStrength = 0.2f, bonusShakeRandomness = 90;
    public int bonusShakeVibrato = 10;

    void ZoomBonusFrames(float scale, float duration, Ease ease)
    {
        foreach (FrameInfo frame in bonusFrames)
            frame.target.TweenScale(new Vector3(scale, scale, 1), duration).SetEase(ease);
        // Only the part above 1 is scaled down: a zoom of 1.15 gives the background 1.015.
        float distant = 1 + (scale - 1) * bonusBgScaleRate;
        bg.TweenScale(new Vector3(distant, distant, 1), bonusBgDurationRate * duration);
    }

    void MoveBonusFrames(Vector2 position, float duration, Ease ease, bool includeBg)
    {
        // A pig at x = 3 comes in as -0.3: a plain frame goes to -0.3, a canvas element to -30 and
        // the background to -0.09.
        foreach (FrameInfo frame in bonusFrames)
            frame.target.TweenLocalMove(new Vector3(position * (frame.isCanvasElement ? CanvasUnits : 1), 0), duration).SetEase(ease);
        if (includeBg)
            bg.TweenLocalMove(new Vector3(position * bonusBgMoveRate, 0), bonusBgDurationRate * duration).SetEase(ease);
    }

    void KillAllBonusFramesTweens()
    {
        foreach (FrameInfo frame in bonusFrames)
            Tweens.Kill(frame.target);
        Tweens.Kill(bg);
    }

    void RestBonusFrames()
    {
        // Has to come first, as it would also stop the tweens that the next two calls start.
        KillAllBonusFramesTweens();
        MoveBonusFrames(Vector2.Zero, bonusMoveDuration, bonusMoveEase, true);
        ZoomBonusFrames(1, bonusZoomDuration, bonusZoomEase);
    }

    void ShakeReels()
    {
        // Brings a running shake to its end, so that the new one doesn't start from a displaced
        // spot.
        Tweens.Kill(reelGroup.Transform, complete: true);
        reelGroup.Transform.TweenShakePosition(bonusShakeDuration, bonusShakeStrength, bonusShakeVibrato, bonusShakeRandomness);
    }
}
