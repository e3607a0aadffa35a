namespace Keltro.Net;

using System.Collections;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>Reports how long pictures and bundles take to arrive, so that slow connections come to light.</summary>
public sealed class DownloadMonitor : SceneSingleton<DownloadMonitor>
{
    public const string STATE_START = "start";
    public const string STATE_CHECKPOINT = "progress";
    public const string STATE_SUCCESS = "success";
    public const string STATE_FAILURE = "failure";
    const int TasksAtFirst = 5;
    const float Interval = 0.1f;

    readonly ObjectPool<Task> objectPool = new(TasksAtFirst, () => new Task(), autoPooling: true);
    readonly List<Task> taskList = [];
    bool isInit;
    bool isCounting;
    float checkpointTime;

    /// <summary>Only the first call counts.</summary>
    /// <param name="checkpointTime">After so many seconds a download is reported as slow.</param>
    public void Initialize(float checkpointTime)
    {
        if (isInit)
            return;
        isInit = true;
        this.checkpointTime = checkpointTime;
        DownloadSystem pictures = DownloadSystem.Instance;
        pictures.OnStart += url => OnStart(url, false);
        pictures.OnSuccess += OnSuccess;
        pictures.OnFail += OnFail;
        pictures.OnAbort += url => End(url, null);
        AssetBundleSystem bundles = AssetBundleSystem.Instance;
        bundles.OnStart += OnStart;
        bundles.OnSuccess += OnSuccess;
        bundles.OnFail += OnFail;
    }

    /// <summary>A second try of the same download is part of the first.</summary>
    void OnStart(string uri, bool isDownloaded)
    {
        if (isDownloaded || Find(uri) is not null)
            return;
        Task task = objectPool.Get();
        (task.uri, task.elapsedTime, task.enableCheckpoint) = (uri, 0, true);
        taskList.Add(task);
        Report(task, STATE_START);
        if (isCounting)
            return;
        isCounting = true;
        StartRoutine(UpdateTime());
    }

    void OnSuccess(string uri) => End(uri, STATE_SUCCESS);

    void OnFail(string uri) => End(uri, STATE_FAILURE);

    /// <param name="state">None for what has ended neither well nor badly, and isn't worth a report.</param>
    void End(string uri, string? state)
    {
        if (Find(uri) is not { } task)
            return;
        taskList.Remove(task);
        if (state is not null)
            Report(task, state);
        objectPool.Return(task);
    }

    IEnumerator UpdateTime()
    {
        while (taskList.Count > 0)
        {
            yield return Wait.Seconds(Interval);
            foreach (Task task in taskList)
            {
                task.elapsedTime += Interval;
                if (!task.enableCheckpoint || task.elapsedTime < checkpointTime)
                    continue;
                task.enableCheckpoint = false;
                Report(task, STATE_CHECKPOINT);
            }
        }
        isCounting = false;
    }

    Task? Find(string uri) => taskList.Find(task => task.uri == uri);

    static void Report(Task task, string state) => KeltroGameLog.Quenlo.ResourcesDownload(task.uri, task.elapsedTime, state);

    public sealed class Task
    {
        public string uri = "";
        public float elapsedTime;

        /// <summary>It has not been reported as slow yet.</summary>
        public bool enableCheckpoint;
    }
}
