namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>Offers the next pass to buy.</summary>
public class MissionPassUnlockButton : Component
{
}
