/*
 * Draws a view of a pinch by listening to the TouchInput on the same object. Awake subscribes
 * once; from then on a mode change switches both circles and the line on or off together. Each
 * pinch report moves the circles and stretches the line between them, and the end of touching
 * collapses the line.
 */
namespace Nibo.Interaction;

using global::System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Shows two fingers and the line between them, to see what the game makes of them.</summary>
public sealed class MultiTouchDisplay : Component
{
    static readonly Color spreading = new(0, 1, 0), closing = new(1, 0, 0);

    public bool activated;
    public RectTransform touchCircle1;
    public RectTransform touchCircle2;
    public UILine line;

    protected override void Awake()
    {
        // Within this class activated is read only here, so switching it on after Awake subscribes
        // nothing.
        if (!activated || GetComponent<TouchInput>() is not { } touchInput)
            return;
        touchInput.onMultiTouchMove.Add(OnMultiTouchMove);
        touchInput.onTouchModeChanged.Add(OnTouchModeChanged);
        touchInput.onTouchEnd.Add(() => SetLine(Vector3.Zero, Vector3.Zero, Color.White));
    }

    void OnTouchModeChanged(TouchMode mode)
    {
        touchCircle1.SceneObject.SetActive(mode == TouchMode.Multi);
        touchCircle2.SceneObject.SetActive(mode == TouchMode.Multi);
        line.SceneObject.SetActive(mode == TouchMode.Multi);
    }

    void OnMultiTouchMove((Vector2 first, Vector2 second, float touchDelta) touch)
    {
        Put(touchCircle1, touch.first);
        Put(touchCircle2, touch.second);
        // The circles have to be placed first, as the line's ends are read back from their
        // positions and turned into the line's own space. A touchDelta of exactly 0 takes the
        // closing colour.
        SetLine(line.Transform.InverseTransformPoint(touchCircle1.Position), line.Transform.InverseTransformPoint(touchCircle2.Position), touch.touchDelta > 0 ? spreading : closing);
    }

    void SetLine(Vector3 from, Vector3 to, Color color)
    {
        line.SetPoint(0, from, line[0].width);
        line.SetPoint(1, to, line[1].width);
        line.Color = color;
    }

    static void Put(RectTransform circle, Vector2 pixel)
    {
        if (Pointers.ToLocal((RectTransform)circle.Parent!, pixel, null, out Vector2 place))
            circle.LocalPosition = new Vector3(place, 0);
    }
}
