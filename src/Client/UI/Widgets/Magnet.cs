namespace Nibo.UI;

using Pelmora.Engine;

/// <summary>Keeps an icon beside a text, or another rect, whose width changes.</summary>
[NeedsRectTransform]
public sealed class Magnet : Component
{
    /// <summary>The icon.</summary>
    public RectTransform? target;
    public Direction direction;
    public float space = 10;

    Text? text;
    (float Place, RectTransform Target, Direction Direction, float Space, float Width) saved;

    public enum Direction
    {
        Left = 0,
        Right = 1,
    }

    /// <summary>Puts the icon in its place now, where nobody must see it elsewhere for a frame.</summary>
    public void Align()
    {
        if (!target.Exists())
            return;
        float width = text.Exists() ? text.PreferredSize.X : RectTransform.Size.X;
        (float, RectTransform, Direction, float, float) now = (Transform.Position.X, target, direction, space, width);
        if (saved == now)
            return;
        saved = now;
        float side = direction == Direction.Right ? 1 : -1;
        target.LocalPosition = target.LocalPosition with { X = Transform.LocalPosition.X + side * (Transform.LocalScale.X * width / 2 + space) };
    }

    protected override void Awake() => text = GetComponent<Text>();

    protected override void LateUpdate() => Align();
}
