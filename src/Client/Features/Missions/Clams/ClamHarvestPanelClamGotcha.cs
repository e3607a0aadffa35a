namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;

/// <summary>The big clam that holds the prize.</summary>
public class ClamHarvestPanelClamGotcha : Component
{
    public VisibleToggle visibleToggle;
}
