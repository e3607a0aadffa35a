namespace Keltro;

using SlotGame;
using SlotGame.CustomYield;

/// <summary>The operator's notices, each shown once a visit at its place.</summary>
public class AdminNoticeSystem : SceneSingleton<AdminNoticeSystem>
{
    readonly WaitForComplete waitForComplete = new();

    public bool HasData => false;

    public void Initialize()
    {
    }

    public void SetData(AdminNoticeData[]? datas)
    {
    }

    public List<AdminNoticeData> GetAllDatas() => [];

    /// <summary>Whether the notice holds now.</summary>
    public bool IsValidData(AdminNoticeData? data) => false;

    public WaitForComplete ShowLobbyNotice(bool ignoreDontShow, bool ignoreFlag, Action? onComplete) => Show(onComplete);

    public WaitForComplete ShowSlotNotice(bool ignoreDontShow, bool ignoreFlag, Action? onComplete) => Show(onComplete);

    public WaitForComplete ShowSingleNotice(AdminNoticeData data) => Show(null);

    public void ClearLobbyFlag()
    {
    }

    public void ClearSlotFlag()
    {
    }

    WaitForComplete Show(Action? onComplete)
    {
        waitForComplete.Ready();
        onComplete?.Invoke();
        waitForComplete.Done();
        return waitForComplete;
    }
}
