namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

public static class MovingCabinet
{
    /// <summary>For a machine that moves its reel group: the whole cabinet goes along. The group gets a parent of its own.</summary>
    public static Transform HangOnReelGroup<T>(this Cabinet<T> cabinet) where T : SlotMachine, new()
    {
        Transform group = cabinet.Machine.reelGroup.Transform, inside = group.Parent!;
        Transform[] parts = [.. cabinet.Item.Transform.Children];
        foreach (Transform reel in group.Children.ToArray())
            reel.SetParent(inside, false);
        group.SetParent(cabinet.Item.Child<Transform>("slide"), false);
        foreach (Transform part in parts)
            part.SetParent(group, false);
        return group;
    }
}
