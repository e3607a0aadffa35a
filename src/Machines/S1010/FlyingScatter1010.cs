namespace SlotGame.Machine.S1010;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A scatter on its way to the clock. Each step answers how long to wait for it.</summary>
public sealed class FlyingScatter1010 : Component
{
    public Transform scatterTransform;
    public SpriteRenderer scatterSprite;
    public Particles ptc;
    public CurveMovement curve;

    /// <summary>By so much each further scatter of a spin is slower.</summary>
    public float intervalEachReel = 0.05f;

    public float durationAppear = 0.3f, durationMove = 0.7f, durationDisappear = 0.3f;
    public float initScale, endScale = 1;
    public Color appearColor = Color.White, moveColor = Color.White, disappearColor = Color.White;
    public Ease easeAppear = Ease.InCubic, easeMoveScale = Ease.InCubic, easeMoveRotate = Ease.InCubic, easeMoveColor = Ease.InQuint;

    public void Ready(Transform parent, Vector3 startPos)
    {
        Tweens.Kill(scatterSprite);
        Transform.SetParent(parent, true);
        Transform.Position = startPos;
        scatterTransform.LocalScale = new Vector3(initScale);
        scatterTransform.LocalEuler = Vector3.Zero;
        scatterSprite.Color = appearColor.WithAlpha(0);
    }

    public Wait Appear()
    {
        scatterSprite.TweenColor(appearColor, durationAppear).SetEase(easeAppear);
        return Wait.Seconds(durationAppear);
    }

    /// <param name="row">Those of the outer rows fly in wider arcs, each to its side.</param>
    public Wait Move(Vector3 dest, int row, int order)
    {
        ptc.Play();
        (curve.min, curve.max) = row switch { 0 => (-0.6f, -0.1f), 2 => (0.1f, 0.6f), _ => (-0.2f, 0.2f) };
        curve.duration = durationMove + intervalEachReel * order;
        curve.Move(dest);
        scatterTransform.TweenScale(endScale, durationMove).SetEase(easeMoveScale);
        Tweens.To(() => 0f, angle => scatterTransform.LocalEuler = new Vector3(0, 0, angle), -360, durationMove).SetTarget(scatterTransform).SetEase(easeMoveRotate);
        scatterSprite.TweenColor(moveColor, durationMove).SetEase(easeMoveColor);
        return Wait.Seconds(durationMove);
    }

    public Wait Disappear()
    {
        scatterSprite.TweenColor(disappearColor, durationDisappear);
        return Wait.Seconds(durationDisappear);
    }
}
