namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Gives its sprite, or its rectangle, the size at which it just covers the view, whatever shape the screen has.</summary>
public sealed class Backdrop : Component
{
    protected internal override void LateUpdate()
    {
        if (Camera.TopmostFor(SceneObject) is not { } camera)
            return;
        Vector2 size = Transform is RectTransform rectangle ? rectangle.Size : GetComponent<SpriteRenderer>()?.LocalArea.Size ?? default;
        if (size.X <= 0 || size.Y <= 0)
            return;
        float around = Transform.Parent?.LossyScale.X ?? 1;
        float scale = 2 * camera.HalfHeight * MathF.Max(1 / size.Y, camera.Aspect / size.X) / (around > 0 ? around : 1);
        if (Transform.LocalScale.X != scale)
            Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
