namespace SlotGame.Machine.S1031;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The cabinet draws near while a coin is hoped for.</summary>
static class FrameZoom
{
    public static void Zoom(this Transform[] frameRoots, float scale, float y, float time, Ease ease)
    {
        foreach (Transform root in frameRoots)
        {
            Tweens.Kill(root);
            root.TweenScale(scale, time).SetEase(ease);
            root.TweenMove(new Vector3(0, y, 0), time).SetEase(ease);
        }
    }
}
