namespace SlotGame.UI;

using Pelmora.Engine;

public static class SceneObjectExtensions
{
    /// <summary>Shows the object as if for the first time: its effects and animations begin anew.</summary>
    public static void Restart(this SceneObject target)
    {
        target.SetActive(false);
        target.SetActive(true);
    }
}
