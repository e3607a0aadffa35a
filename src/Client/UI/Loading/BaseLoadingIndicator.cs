namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What shows that something is on its way, whatever it looks like.</summary>
[NeedsRectTransform]
public abstract class BaseLoadingIndicator : Component
{
    public virtual bool IsActive => SceneObject.ActiveInHierarchy;

    /// <summary>Shows it, holding off touches if asked to.</summary>
    public abstract BaseLoadingIndicator Show(bool blocksRaycast);

    /// <summary>Hides it, and calls back once nothing is to be seen any more.</summary>
    public abstract void Hide(Action? onComplete = null);

    public void SetParent(Transform parent) => Transform.SetParent(parent, false);

    public void SetParent(Transform parent, Vector3 localPos)
    {
        SetParent(parent);
        Transform.LocalPosition = localPos;
    }

    public BaseLoadingIndicator SetZ(float zValue)
    {
        Transform.LocalPosition = Transform.LocalPosition with { Z = zValue };
        return this;
    }
}
