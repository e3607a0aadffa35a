namespace SlotGame.Machine;

using Pelmora.Engine;

public static class OneShown
{
    /// <summary>Shows the object at a place of the list, and hides the others; all of them for a place outside it.</summary>
    public static void ShowOnlyAt(this IEnumerable<SceneObject> objects, int index)
    {
        foreach ((int place, SceneObject one) in objects.Index())
            one.SetActive(place == index);
    }
}
