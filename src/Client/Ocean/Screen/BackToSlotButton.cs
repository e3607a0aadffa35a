namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>Leads from the aquarium back to the slot that was played last.</summary>
public class BackToSlotButton : Component
{
    public void Play()
    {
    }
}
