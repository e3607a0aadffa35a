namespace Keltro.User;

/// <summary>Whether the server wants a newer client.</summary>
public class MyUpdateInfo : IDisposable
{
    public void Update(VersionData? latest, VersionData? min)
    {
    }

    public void Dispose()
    {
    }
}
