namespace Keltro.User;

/// <summary>The slots of the lobby.</summary>
public class MySlotGame : IDisposable
{
    public string LatestSort { get; private set; } = "default";

    public void Update(string order, Lobby.SlotListData? data)
    {
    }

    public void Dispose()
    {
    }
}
