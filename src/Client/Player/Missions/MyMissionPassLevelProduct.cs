namespace Keltro.User;

/// <summary>The steps of the mission pass that are on sale.</summary>
public class MyMissionPassLevelProduct : IDisposable
{
    public List<MissionPassLevelProductInfo> Infos { get; } = [];

    public int InfoCount => Infos.Count;

    public void Update(MissionPassData? data)
    {
        if (data?.buy?.reach_level is not { } levels)
            return;
        Infos.Clear();
        Infos.AddRange(levels.Select(level => new MissionPassLevelProductInfo(level)));
    }

    public void Dispose()
    {
    }
}
