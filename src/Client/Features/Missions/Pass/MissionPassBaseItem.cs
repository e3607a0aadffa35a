namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>One of the looks that a place in the pass's list can have.</summary>
public abstract class MissionPassBaseItem : Component
{
    public SceneObject gaugeLockBg;
    public SceneObject gaugeUnlockBg;

    public RectTransform CachedRectTransform => RectTransform;
}
