namespace SlotGame.Machine.S1075;

using Pelmora.Engine;

/// <summary>Where a line crosses a reel: a box on one that has expanded, else only the line.</summary>
public sealed class ExpandPaylineItem1075 : Component
{
    public SceneObject cube;
    public SceneObject line;

    public void ActiveItem(bool isHit)
    {
        cube.SetActive(isHit);
        line.SetActive(!isHit);
    }
}
