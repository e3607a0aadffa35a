namespace Keltro.User;

/// <summary>The season's steps and their rewards.</summary>
public class MyMissionPass : IDisposable
{
    public void Update(MissionPassData? data)
    {
    }

    public void Dispose()
    {
    }
}
