namespace SlotGame.Machine.S1017;

using System.Globalization;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Shows the count twice: the second one shines over the first.</summary>
public sealed class FreeSpinPopup1017 : FreeSpinPopup
{
    public Text freeSpinCountAddText;

    public new void Initialize(int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        base.Initialize(freeSpinCount, enableAutoClose, useVibrate, muteBgm);
        freeSpinCountAddText.Content = freeSpinCount.ToString(CultureInfo.InvariantCulture);
    }
}
