namespace Keltro.LoadingScreen;

using System.Collections;
using System.Globalization;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Pelmora.Engine;

/// <summary>
/// Covers the screen while the next scene is got ready: comes in, does its steps one after the other, lets the scene in behind
/// it and goes.
/// </summary>
public abstract class BaseLoadingScreen<T> : Component where T : LoadingResult, new()
{
    public const string ERROR_FORMAT = "Failed to login to game server.\n<color=#FF00FF><size=26>({0})</color></size>\n\nPlease try again.\nYour sea needs you!";

    const string UnknownError = "Load Failed";

    string sceneName = "";
    SceneLoad? sceneAsyncOperation;
    bool isPrepared;

    public event Action? OnEnter;

    public event Action? OnLoadBegin;

    public event Action<T>? OnLoadComplete;

    public event Action? OnExit;

    /// <summary>That of the latest run.</summary>
    public T Result { get; private set; } = new();

    /// <summary>Does what has to be done before the screen can show, and calls back when it has worked.</summary>
    public virtual void Initialize(Action? onComplete) => StartRoutine(Prepare(onComplete));

    /// <summary>Shows the screen and loads. Ignored while it isn't prepared.</summary>
    /// <param name="sceneName">Where it leads; empty for nowhere.</param>
    public virtual void Run(string sceneName)
    {
        if (!isPrepared)
            return;
        this.sceneName = sceneName;
        StartRoutine(GoThrough());
    }

    public virtual void Abort() => StopAllRoutines();

    protected virtual IEnumerable<BaseLoadingItem> SetupPreLoadingItems() => [];

    protected abstract IEnumerable<BaseLoadingItem> SetupLoadingItems(T result);

    protected abstract IEnumerator Enter();

    protected abstract IEnumerator Exit();

    /// <param name="progress">Of all steps together, in percent.</param>
    protected virtual void OnProgress(int progress)
    {
    }

    /// <summary>The step is about to begin.</summary>
    protected virtual void OnLoading(BaseLoadingItem item)
    {
    }

    /// <summary>Tells the player, whose answer starts the game anew.</summary>
    protected virtual IEnumerator OnError(string error, BaseLoadingItem loadingItem) =>
        Popups.Error(string.Format(CultureInfo.InvariantCulture, ERROR_FORMAT, error), ErrorPopup.ActionType.Intro).Async().WaitForClose();

    protected virtual IEnumerator Execute(T result)
    {
        List<BaseLoadingItem> list = [.. SetupLoadingItems(result)];
        if (sceneName.Length > 0)
            list.Add(new SceneLoadingItem(sceneName, onComplete: loaded => sceneAsyncOperation = loaded.sceneAsyncOperation));
        float totalWeight = list.Sum(item => item.Weight), currentProgress = 0, startProgress = 0;
        foreach (BaseLoadingItem item in list)
        {
            string? error = null;
            OnLoading(item);
            // What the old scene still hands over would be booked on top of the balances that are read next, and they would lack what it
            // still claims.
            while (SceneSystem.IsChanging || RestClient.IsClaiming)
                yield return null;
            yield return item.Load(progress =>
            {
                currentProgress = startProgress + Math.Min(progress, 100) / 100f * (item.Weight / totalWeight * 100);
                OnProgress((int)MathF.Round(currentProgress));
            }, step =>
            {
                startProgress = currentProgress;
                error = ErrorOf(step);
            });
            if (error is null)
                continue;
            result.error = error;
            yield return OnError(error, item);
            yield break;
        }
        result.isSuccess = true;
    }

    IEnumerator Prepare(Action? onComplete)
    {
        isPrepared = false;
        foreach (BaseLoadingItem item in SetupPreLoadingItems())
        {
            string? error = null;
            OnLoading(item);
            yield return item.Load(null, step => error = ErrorOf(step));
            if (error is null)
                continue;
            yield return OnError(error, item);
            yield break;
        }
        isPrepared = true;
        onComplete?.Invoke();
    }

    IEnumerator GoThrough()
    {
        Result = new T();
        sceneAsyncOperation = null;
        OnEnter?.Invoke();
        yield return Enter();
        OnLoadBegin?.Invoke();
        yield return Execute(Result);
        OnLoadComplete?.Invoke(Result);
        sceneAsyncOperation?.MayActivate = true;
        yield return Exit();
        OnExit?.Invoke();
    }

    static string? ErrorOf(Result step) => step.success ? null : string.IsNullOrEmpty(step.error) ? UnknownError : step.error;
}
