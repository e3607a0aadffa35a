/*
 * Shows the picture whose number equals freeSpinCount and hides the others, so a count other than
 * 7, 10 or 15 leaves all three hidden.
 */
namespace SlotGame.Machine.S1065;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Announces free spins with a picture for each count.</summary>
public sealed class FreeStartPopup1065 : FreeSpinPopup
{
    const int FREE_SPIN_NUM_1 = 7, FREE_SPIN_NUM_2 = 10, FREE_SPIN_NUM_3 = 15;
    const int FREE_SPIN_NUM_1_INDEX = 0, FREE_SPIN_NUM_2_INDEX = 1, FREE_SPIN_NUM_3_INDEX = 2;

    /// <summary>
    /// Needs at least three entries, in the order 7, 10, 15, since they are reached by fixed index.
    /// </summary>
    public SceneObject[] freeSpinNumObjectList = [];

    public void SetFreeSpinObject()
    {
        freeSpinNumObjectList[FREE_SPIN_NUM_1_INDEX].SetActive(freeSpinCount == FREE_SPIN_NUM_1);
        freeSpinNumObjectList[FREE_SPIN_NUM_2_INDEX].SetActive(freeSpinCount == FREE_SPIN_NUM_2);
        freeSpinNumObjectList[FREE_SPIN_NUM_3_INDEX].SetActive(freeSpinCount == FREE_SPIN_NUM_3);
    }
}
