namespace SlotGame.Machine.S1075;

using Pelmora.Engine;

/// <summary>The drawing of one line, with an item for each reel.</summary>
public sealed class ExpandPayline1075 : Component
{
    public ExpandPaylineItem1075[] expandPayItemArray = [];

    public void Draw(List<int> hitReelList)
    {
        SceneObject.SetActive(true);
        for (int i = 0; i < expandPayItemArray.Length; i++)
            expandPayItemArray[i].ActiveItem(hitReelList.Contains(i));
    }
}
