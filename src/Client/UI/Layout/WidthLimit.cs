namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Scales a row down as a whole when more is put into it than there is room for.</summary>
public sealed class WidthLimit : Component
{
    public float width = 1280;

    protected override void LateUpdate()
    {
        Vector3 scale = new(MathF.Min(1, width / MathF.Max(1, RectTransform.Size.X)));
        if (Transform.LocalScale != scale)
            Transform.LocalScale = scale;
    }
}
