namespace SlotGame.Machine;

using Pelmora.Engine;

static class KenoFaces
{
    /// <summary>An index that none has hides them all.</summary>
    public static void ShowOnly(this SceneObject[] faces, long index)
    {
        for (int i = 0; i < faces.Length; i++)
            faces[i].SetActive(i == index);
    }
}
