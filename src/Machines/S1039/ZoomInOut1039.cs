/*
 * Moves and scales a set of zoomTargets together with tweens. ZoomIn leans them towards a cell and
 * ZoomOut brings them back, paired by isZoomIn; the link result and the emphasis have their own
 * ways in and out. All returns go through Rest, and each new movement first kills the running
 * tweens so that two never pull at one target.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Leans the machine's picture towards a cell, and back.</summary>
public sealed class ZoomInOut1039 : Component
{
    const float CanvasUnits = 100;

    public bool useZoom;
    public ZoomTarget[] zoomTargets = [];
    public float moveRateX = -0.01f;
    public float moveRateY = -0.01f;
    public float moveDuration = 0.6f;
    public Ease moveEase = Ease.OutQuint;
    public float zoomScale = 1;
    public float zoomDuration = 0.6f;
    public Ease zoomEase = Ease.OutQuint;
    public float zoomOutDuration1 = 0.4f;
    public Ease zoomOutEase1 = Ease.OutExpo;
    public float zoomOutDuration2 = 0.3f;
    public Ease zoomOutEase2 = Ease.InOutSine;
    public float emphasisScale = 1.01f;
    public float emphasisDuration1 = 0.6f;
    public Ease emphasisEase1 = Ease.OutQuint;
    public float emphasisDuration2 = 0.6f;
    public Ease emphasisEase2 = Ease.InSine;
    public float linkZoomDelay = 0.5f;
    public float linkZoomScale = 1.025f;
    public float linkZoomDuration = 0.3f;
    public Ease linkZoomEase = Ease.OutQuint;
    public float linkZoomOutDuration = 0.3f;
    public Ease linkZoomOutEase = Ease.OutQuint;

    /// <summary>
    /// Only ZoomIn sets this, so ZoomOut does nothing after a link result zoom or an emphasis.
    /// </summary>
    bool isZoomIn;

    /// <summary>
    /// The rates are negative by default, so the picture moves against the cell and brings it
    /// nearer the middle: a cell at (200, -100) gives (-2, 1).
    /// </summary>
    public Vector3 GetMovePos(Vector3 position) => new(position.X * moveRateX, position.Y * moveRateY, 0);

    public void ZoomIn(Vector3 position, float timeScale)
    {
        if (!useZoom)
            return;
        isZoomIn = true;
        KillTween();
        Move(GetMovePos(position).AsVector2(), moveDuration * timeScale, moveEase);
        Zoom(zoomScale, zoomDuration * timeScale, zoomEase);
    }

    public void ZoomOut(bool success)
    {
        if (!isZoomIn)
            return;
        isZoomIn = false;
        (float duration, Ease ease) = success ? (zoomOutDuration1, zoomOutEase1) : (zoomOutDuration2, zoomOutEase2);
        Rest(duration, ease);
    }

    public void LinkResultZoomIn()
    {
        // Leaves isZoomIn alone; LinkResultZoomOut is the way back from here.
        KillTween();
        Zoom(linkZoomScale, linkZoomDuration, linkZoomEase, linkZoomDelay);
    }

    public void LinkResultZoomOut() => Rest(linkZoomOutDuration, linkZoomOutEase);

    public void Emphasis() => StartRoutine(EmphasisRoutine());

    IEnumerator EmphasisRoutine()
    {
        KillTween();
        Zoom(emphasisScale, emphasisDuration1, emphasisEase1);
        // Waits out the growth, because Rest kills whatever tween is still running.
        yield return Wait.Seconds(emphasisDuration1);
        Rest(emphasisDuration2, emphasisEase2);
    }

    /// <summary>The place too: a way back that was cut short must not leave the picture aside.</summary>
    void Rest(float duration, Ease ease)
    {
        KillTween();
        Move(Vector2.Zero, duration, ease);
        Zoom(1, duration, ease);
    }

    void Move(Vector2 position, float duration, Ease ease, float delay = 0)
    {
        // Canvas targets count in units a hundred times smaller, so a move of (-2, 1) becomes
        // (-200, 100) for them, before their own moveScale.
        foreach (ZoomTarget part in zoomTargets)
            part.target.TweenLocalMove(new Vector3(position * part.moveScale * (part.isCanvas ? CanvasUnits : 1), 0), duration).SetEase(ease).SetDelay(delay);
    }

    void Zoom(float scale, float duration, Ease ease, float delay = 0)
    {
        // Only the part of the scale beyond 1 is weighted. At 1.025 a target with zoomScale 2
        // grows to 1.05, one with 0 stays at 1, and a scale of 1 puts each of them at rest.
        foreach (ZoomTarget part in zoomTargets)
            part.target.TweenScale(new Vector3(new Vector2((scale - 1) * part.zoomScale + 1), 1), duration).SetEase(ease).SetDelay(delay);
    }

    void KillTween()
    {
        foreach (ZoomTarget part in zoomTargets)
            Tweens.Kill(part.target);
    }

    /// <summary>Something that rests in the middle of its parent, and how strongly it follows.</summary>
    [AuthoredRecord]
    public sealed class ZoomTarget
    {
        public Transform target;
        public bool isCanvas;
        public float moveScale = 1;
        public float zoomScale = 1;
    }
}
