namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>One reward of a step of the mission pass.</summary>
public class MissionPassNormalItemElement : Component
{
    public RectTransform CachedTransform => RectTransform;
}
