namespace Keltro;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Knows when the game or a slot is closed for maintenance, and warns the player in time.</summary>
public sealed class MaintenanceSystem : SceneSingleton<MaintenanceSystem>
{
    /// <summary>Seconds between two looks, unless the server wants another number.</summary>
    const float UsualPollingTime = 30;

    /// <summary>By what is closed: a slot's id, or the whole game.</summary>
    Dictionary<string, MaintenanceData>? dataDic;
    PopupObject<MaintenancePopup>? popupObject;
    Routine? pollingRoutine;
    string scene = "";
    bool running;

    /// <summary>The slot that is being played.</summary>
    public string CurrentSlotID { get; set; } = "";

    /// <summary>When the maintenance begins whose announcement has stood long enough to be read: it isn't read again in every scene.</summary>
    public long ReadStart { get; set; }

    static bool IsWatched(string scene) => scene is SceneSystem.LobbyScene or SceneSystem.GameScene or SceneSystem.GameScenePortrait;

    /// <summary>Only the first call counts.</summary>
    public void Initialize()
    {
        if (dataDic is not null)
            return;
        dataDic = [];
        Scenes.Loaded += OnSceneLoaded;
        // Any reply puts the clock right; this question is the cheapest.
        GlobalTime.Instance.onSleepSuspected += () => NetworkSystem.HTTPRequester.NotiCheck();
    }

    public void StartWatch()
    {
        running = true;
        StopRoutine(pollingRoutine);
        pollingRoutine = StartRoutine(Poll());
    }

    public void StopWatch()
    {
        popupObject = null;
        CurrentSlotID = "";
        running = false;
        StopRoutine(pollingRoutine);
    }

    /// <summary>Takes the server's list in place of the last one.</summary>
    public void UpdateDatas(MaintenanceData?[]? datas)
    {
        if (dataDic is null)
            return;
        dataDic.Clear();
        foreach (MaintenanceData? data in datas ?? [])
            if (!string.IsNullOrEmpty(data?.id))
                dataDic[data.id] = data;
        FindMaintenceData();
    }

    public MaintenanceData? GetAppData() => GetData(MaintenanceData.ID_APP);

    /// <summary>Null for a slot that is open, and stays so as far as is known.</summary>
    public MaintenanceData? GetSlotData(string slotid) => GetData(slotid);

    /// <summary>Tells the player, or gives the popup that tells him already what has changed.</summary>
    public PopupObject<MaintenancePopup>? OpenPopup(MaintenanceData? data)
    {
        if (popupObject is not null)
            popupObject.GetPopup()?.UpdateData(data);
        else if (data is not null)
            popupObject = Popups.Maintenance(data, Forget).OnError(Forget).OnDropped(Forget).SetIgnoreCount(true);
        return popupObject;

        void Forget() => popupObject = null;
    }

    protected override void OnDestroy() => Scenes.Loaded -= OnSceneLoaded;

    MaintenanceData? GetData(string id) =>
        dataDic?.GetValueOrDefault(id) is { } data && GlobalTime.Instance.GetTimeStamp() < data.end ? data : null;

    void FindMaintenceData()
    {
        if (running)
            OpenPopup(GetAppData() ?? GetData(CurrentSlotID));
    }

    void OnSceneLoaded(string name)
    {
        if (IsWatched(scene))
            StopWatch();
        scene = name;
        if (IsWatched(name))
            StartWatch();
    }

    /// <summary>Without an answer the last list holds.</summary>
    IEnumerator Poll()
    {
        Wait pause = Wait.Seconds(MyInfo.notiCheckPollingTime > 0 ? MyInfo.notiCheckPollingTime : UsualPollingTime);
        while (running)
        {
            IRequest<NotiCheckResponse> request = NetworkSystem.HTTPRequester.NotiCheck();
            yield return request.WaitForResponse();
            if (request.isSuccess)
                UpdateDatas(request.data!.check);
            yield return pause;
        }
    }
}
