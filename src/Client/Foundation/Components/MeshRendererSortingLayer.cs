/*
 * Copies the authored layer and order to the mesh renderer once, in Awake; later changes to the
 * fields do not reach it.
 */
namespace SlotGame;

using Pelmora.Engine;

/// <summary>Puts a mesh in its place among the sprites.</summary>
public sealed class MeshRendererSortingLayer : Component
{
    public string sortingLayerName = "Default";
    public int sortingOrder;
    MeshRenderer? meshRenderer;

    protected override void Awake()
    {
        meshRenderer = GetComponent<MeshRenderer>();
        if (meshRenderer is null)
            return;
        meshRenderer.SortingLayer = sortingLayerName;
        meshRenderer.SortingOrder = sortingOrder;
    }
}
