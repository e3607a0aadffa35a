/*
 * Keeps reward types, values and statuses in parallel lists, where the number of types decides how
 * many steps count. Update replaces them and retains the former statuses, so that Get can return a
 * step's old and new status together.
 */
namespace Keltro.User;

using Status = MyMissionPass.Status;

/// <summary>One lane of the mission pass: a reward for each step.</summary>
sealed class MissionPassTrack
{
    readonly List<string> types = [];
    readonly List<long> values = [];
    List<Status> statuses = [];
    List<Status> prevStatuses = [];

    public int Count => types.Count;

    public IReadOnlyList<Status> Statuses => statuses;

    public void Update(MissionPassItemData? data, bool locked)
    {
        // Null becomes an empty array here, because SetItems would keep the old items on null.
        SetItems(data?.types ?? [], data?.values ?? []);
        // The list is handed over, not copied, so statuses must then get a new list instead of
        // being cleared.
        prevStatuses = statuses;
        statuses = [.. (data?.status ?? []).Select(status => locked ? Status.Lock : (Status)status)];
        // Steps without an earlier status count as locked before, as all do on the first Update.
        while (prevStatuses.Count < statuses.Count)
            prevStatuses.Add(Status.Lock);
    }

    /// <summary>What is null stays as it was.</summary>
    public void SetItems(string[]? types, long[]? values)
    {
        if (types is not null)
        {
            this.types.Clear();
            this.types.AddRange(types);
        }
        if (values is not null)
        {
            this.values.Clear();
            this.values.AddRange(values);
        }
    }

    public MyMissionPass.ItemInfo Get(int index)
    {
        // Filled in before the range check, so even a step past Count gets it.
        MyMissionPass.ItemInfo info = new() { prevStatus = At(prevStatuses, index, Status.Idle) };
        if (index < 0 || index >= Count)
            return info;
        info.type = RewardTypes.FromName(types[index]);
        info.value = At(values, index, 0);
        info.status = At(statuses, index, Status.Idle);
        return info;
    }

    static T At<T>(List<T> list, int index, T missing) => index >= 0 && index < list.Count ? list[index] : missing;
}
