namespace SlotGame.Machine;

using Pelmora.Engine;

public static class ShownOfMany
{
    /// <summary>Hides all the others; all of them for a place that the list doesn't have.</summary>
    public static void ShowOnlyAt(this IReadOnlyList<SceneObject> objects, int index)
    {
        for (int i = 0; i < objects.Count; i++)
            objects[i].SetActive(i == index);
    }
}
