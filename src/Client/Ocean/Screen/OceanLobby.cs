namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>The menus of the aquarium.</summary>
public class OceanLobby : Component
{
    public void Show(bool animation)
    {
    }
}
