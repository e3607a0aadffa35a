namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>Shows one kind of fish or swimmer, and sells it.</summary>
public class FishDetailPage : Component
{
    public void Buy()
    {
    }
}
