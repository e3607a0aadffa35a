namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What a list knows of one item, which may have nothing to show while it is out of sight.</summary>
public abstract class BaseListItemInfo
{
    public RectTransform? rt;

    public virtual Vector2 Size => rt!.Size;

    public virtual Vector2 Pivot => rt!.Pivot;

    /// <summary>In the content of the list.</summary>
    public virtual Vector3 LocalPosition
    {
        get => rt!.LocalPosition;
        set => rt!.LocalPosition = value;
    }

    /// <param name="index">The item's place in the list.</param>
    public abstract void SetActive(bool isOn, int index);

    public bool GetActive() => rt.Exists() && rt.SceneObject.ActiveInHierarchy;

    public virtual void SetAsFirstSibling() => rt.OrNull()?.SetAsFirstSibling();

    public virtual void SetAsLastSibling() => rt.OrNull()?.SetAsLastSibling();

    public int GetSiblingIndex() => rt.OrNull()?.SiblingIndex ?? -1;
}
