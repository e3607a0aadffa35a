namespace Keltro.User;

/// <summary>The steps of the mission pass that are on sale.</summary>
public class MyMissionPassLevelProduct : IDisposable
{
    public void Update(MissionPassData? data)
    {
    }

    public void Dispose()
    {
    }
}
