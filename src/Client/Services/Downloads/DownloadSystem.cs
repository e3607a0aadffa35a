namespace Keltro.Net;

using System.Collections;
using System.Globalization;
using Pelmora.Engine;
using SlotGame;

/// <summary>
/// Gets pictures from the network, one at a time. One download serves everybody who wants the same address, and pictures
/// that will be wanted again are kept.
/// </summary>
public sealed partial class DownloadSystem : SceneSingleton<DownloadSystem>
{
    /// <summary>How often a failed download is tried again.</summary>
    public const int MAX_RETRY = 3;

    const ulong IdsBegin = 10000;
    const int TasksAtFirst = 10;

    readonly ObjectPool<Task> taskPool = new(0, () => new Task(), autoPooling: true);
    readonly List<Task> taskList = [];
    readonly SpriteCache spriteCache = new();
    ulong idCount = IdsBegin;
    bool isDownloading;

    /// <summary>With the address, for every try.</summary>
    public event Action<string>? OnStart;

    public event Action<string>? OnSuccess;

    /// <summary>After the last try.</summary>
    public event Action<string>? OnFail;

    /// <summary>The picture is on its way no more, as everybody has called it off.</summary>
    internal event Action<string>? OnAbort;

    public void Initialize() => taskPool.Allocate(TasksAtFirst);

    /// <summary>
    /// Hands over the picture of that address, or none when it can't be had. The id is empty when the answer came at once.
    /// </summary>
    public ID GetSprite(string url, Action<Sprite?>? onComplete, bool useCache = false)
    {
        if (useCache && spriteCache.Find(url) is { } cached)
        {
            onComplete?.Invoke(cached);
            return default;
        }
        if (!IsPictureAddress(url))
        {
            if (!string.IsNullOrEmpty(url))
                Log.Warning($"\"{url}\" is no address for a picture");
            onComplete?.Invoke(null);
            return default;
        }
        return AddTask(url, useCache, onComplete).id;
    }

    /// <summary>Keeps the picture for later, and tells when it is there or can't be had.</summary>
    public void LoadSprite(string url, Action<string>? onComplete = null)
    {
        if (HasCachedSprite(url) || !IsPictureAddress(url))
        {
            onComplete?.Invoke(url);
            return;
        }
        AddTask(url, true, null).OnDownloadComplete = onComplete;
    }

    public void LoadSprites(IEnumerable<string> urls, Action<string>? onComplete = null)
    {
        foreach (string url in urls)
            LoadSprite(url, onComplete);
    }

    /// <summary>Tells when the address is no longer being downloaded, at once when it isn't.</summary>
    public void AddTaskListener(string url, Action<string>? handler)
    {
        if (handler is null)
            return;
        if (HasTask(url))
            AddTask(url, false, null).OnDownloadComplete = handler;
        else
            handler(url);
    }

    public bool HasTask(string url) => FindTask(url) is not null;

    public ID GetDownloadID(string url) => FindTask(url)?.id ?? default;

    /// <summary>Whoever asked under that id hears no more of it. Others who want the same picture still get it.</summary>
    public void Abort(ID id) => taskList.Find(task => task.id == id)?.Disable();

    public void AbortAll()
    {
        foreach (Task task in taskList)
            task.Disable();
    }

    public bool HasCachedSprite(string url) => spriteCache.Find(url) is not null;

    public Sprite? GetCachedSprite(string url) => spriteCache.Find(url);

    /// <param name="destroyImmediate">For a picture that nobody shows any more.</param>
    public void RemoveCachedSprite(string url, bool destroyImmediate)
    {
        if (spriteCache.Remove(url) is not { } sprite || !destroyImmediate)
            return;
        sprite.Texture.Destroy();
        sprite.Destroy();
    }

    /// <summary>Addresses come from the server and from other players' profiles, so nothing else than the web is opened.</summary>
    static bool IsPictureAddress(string? url) => Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https";

    Task? FindTask(string url) => taskList.Find(task => task.enabled && task.url == url);

    Task AddTask(string url, bool useCache, Action<Sprite?>? onComplete)
    {
        Task task = taskPool.Get();
        task.Begin(CreateID(), url, useCache, onComplete);
        taskList.Add(task);
        if (!isDownloading)
        {
            isDownloading = true;
            StartRoutine(Download());
        }
        return task;
    }

    ID CreateID()
    {
        idCount = idCount == ulong.MaxValue ? IdsBegin + 1 : idCount + 1;
        return new ID(idCount.ToString(CultureInfo.InvariantCulture));
    }

    IEnumerator Download()
    {
        while (taskList.Count > 0)
        {
            Task task = taskList[0];
            if (!task.enabled)
            {
                taskList.RemoveAt(0);
                taskPool.Return(task);
                continue;
            }
            string url = task.url;
            Sprite? sprite = null;
            for (int tries = 0; tries <= MAX_RETRY && sprite is null && HasTask(url); tries++)
            {
                OnStart?.Invoke(url);
                PictureDownload download = new(url);
                yield return download;
                sprite = download.Sprite;
            }
            Finish(url, sprite);
        }
        isDownloading = false;
    }

    /// <summary>Answers everybody who waits for the address. Those who ask again meanwhile start anew.</summary>
    void Finish(string url, Sprite? sprite)
    {
        List<Task> finished = taskList.FindAll(task => task.url == url);
        taskList.RemoveAll(finished.Contains);
        if (sprite is not null && finished.Exists(task => task.enabled && task.useCache))
            spriteCache.Add(url, sprite);
        bool isWanted = finished.Exists(task => task.enabled);
        if (!isWanted)
            OnAbort?.Invoke(url);
        else if (sprite is null)
            OnFail?.Invoke(url);
        else
            OnSuccess?.Invoke(url);
        foreach (Task task in finished)
        {
            task.Complete(sprite);
            taskPool.Return(task);
        }
    }

    /// <summary>By what a request can be called off. The empty one stands for none.</summary>
    public readonly record struct ID(string? value)
    {
        public bool IsEmpty => string.IsNullOrEmpty(value);
    }
}
