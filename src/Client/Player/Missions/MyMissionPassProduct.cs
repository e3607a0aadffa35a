namespace Keltro.User;

/// <summary>The mission passes that are owned and on sale.</summary>
public class MyMissionPassProduct : IDisposable
{
    public void Update(MissionPassData? data)
    {
    }

    public void Dispose()
    {
    }
}
