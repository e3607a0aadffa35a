namespace Keltro.User;

/// <summary>The daily missions and the points of the week.</summary>
public class MyDailyMission : IDisposable
{
    public void Update(long updateTs, DailyMissionData? data)
    {
    }

    public void Update(DailyMissionPointClaimData? data)
    {
    }

    public void Dispose()
    {
    }
}
