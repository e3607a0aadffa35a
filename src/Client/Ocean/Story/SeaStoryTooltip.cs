namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A small bubble that follows a marker of the story's bar.</summary>
public class SeaStoryTooltip : Component
{
    const float CanvasUnits = 100;

    public RectTransform? target;
    /// <summary>In hundreds of the canvas's units.</summary>
    public Vector2 offset;
    public Text msgText;

    bool isFlip;

    public void Show(string msg, bool flip)
    {
        Hide();
        SceneObject.SetActive(true);
        msgText.Content = msg;
        isFlip = flip;
        // The text is mirrored twice, and so reads as ever.
        Transform.LocalScale = msgText.Transform.LocalScale = new Vector3(flip ? -1 : 1, 1, 1);
        LateUpdate();
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void LateUpdate()
    {
        if (!target.Exists())
            return;
        if (target.SceneObject.ActiveInHierarchy)
            Transform.Position = target.Position + new Vector3(isFlip ? -offset.X : offset.X, offset.Y, 0) * GetComponentInParent<Canvas>()!.Transform.LossyScale * CanvasUnits;
        else
            Hide();
    }
}
