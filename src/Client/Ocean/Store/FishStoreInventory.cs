namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>The list on one tab of the fish store.</summary>
public class FishStoreInventory : Component
{
    public void GoTo(int id, float duration)
    {
    }
}
