/*
 * Switches on the authored object at a payline's index and hands the win's length to its
 * PaylineObjectArrayElement, if it has one.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

public partial class Paylines
{
    /// <summary>One for every payline.</summary>
    public SceneObject[] paylineObjects = [];

    void ClearObjectArray()
    {
        foreach (SceneObject payline in paylineObjects)
            payline.SetActive(false);
    }

    void DrawObjectArray(int paylineIndex, int length)
    {
        // A payline without an object of its own shows nothing.
        if (paylineIndex < 0 || paylineIndex >= paylineObjects.Length)
            return;
        SceneObject payline = paylineObjects[paylineIndex];
        payline.SetActive(true);
        payline.GetComponent<PaylineObjectArrayElement>()?.SetLength(length);
    }
}
