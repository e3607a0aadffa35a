/*
 * Switches particle objects on and off with the looks of the symbol above it: Awake subscribes to
 * that symbol, and each change hides all objects before showing those of the new look.
 */
namespace SlotGame.Machine.S1031;

using Pelmora.Engine;

/// <summary>Shows particles on a symbol while it has certain looks.</summary>
public sealed class ParticleVisual1031 : Component
{
    public VisualObjectInfo[] visualInfos = [];

    public void HideAll()
    {
        foreach (VisualObjectInfo info in visualInfos)
            info.activeObject.SetActive(false);
    }

    protected override void Awake() => GetComponentInParent<Symbol>()!.onVisualActivationChange += OnVisualActivationChange;

    void OnVisualActivationChange(Symbol symbol, SymbolVisualType visualType, bool isOn)
    {
        HideAll();
        // Checked after hiding, so that switching a look off still clears its particles.
        if (!isOn || !SceneObject.ActiveInHierarchy)
            return;
        foreach (VisualObjectInfo info in visualInfos)
            if (info.visualType == visualType)
                info.activeObject.SetActive(true);
    }

    [AuthoredRecord]
    public sealed class VisualObjectInfo
    {
        public SymbolVisualType visualType;
        public SceneObject activeObject;
    }
}
