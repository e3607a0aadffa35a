namespace Keltro.User;

/// <summary>The point event.</summary>
public class MyTidorBlitz : IDisposable
{
    public void Update(long missionUpdateTs, TidorBlitzData? data)
    {
    }

    public void Dispose()
    {
    }
}
