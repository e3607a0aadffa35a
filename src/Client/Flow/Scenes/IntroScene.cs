/*
 * Runs the start as one routine, each step waiting for the one before: outside services, the game
 * server's address, attribution, analytics, then preloading. The server's answer has to come
 * before attribution, which looks up its keys by environment. A failed server request or analytics
 * check doesn't stop the routine; only incomplete preloading keeps the player from the lobby and
 * its login, with an error popup instead.
 */
namespace Keltro.Scene;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>Where every start begins: learns from the game server where the game is, and hands over to the title.</summary>
public sealed class IntroScene : BaseScene
{
    const string EnvironmentName = "production";
    const string PlatformName = "android";

    public AttributionComponent attributionComponent;

    protected override void Start() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        yield return WaitFor(() => OutsideServices.Current.Initialize(EnvironmentName), _ => { });
        yield return FindServer();
        StartAttribution();
        yield return CheckAnalytics();
        LoadingScreenSystem.Instance.PreloadAndCaching(isComplete =>
        {
            if (isComplete)
                LoadLobby();
            else
                Popups.Error("The game is incomplete. Please install it again.", ErrorPopup.ActionType.Exit);
        });
    }

    static void LoadLobby() => SceneSystem.LoadLobbyWithLogin();

    /// <summary>Without an answer everything stays where it was.</summary>
    static IEnumerator FindServer()
    {
        IRequest<TargetResponse> request = NetworkSystem.HTTPRequester.Target(PlatformName);
        yield return request.WaitForResponse();
        if (!request.isSuccess)
            yield break;
        Address.SetForceURI(request.data!.address);
        // "live" gives Real, "qa" and "stage" give Qa, and anything else, null included, falls to
        // Dev.
        SDKConfig.Initialize(request.data.type switch
        {
            "live" => SDKConfig.SDKType.Real,
            "qa" or "stage" => SDKConfig.SDKType.Qa,
            _ => SDKConfig.SDKType.Dev,
        });
    }

    /// <summary>Only the live environment has what it takes.</summary>
    void StartAttribution()
    {
        // Falls back to the environment in the server settings when no current SDK info is there.
        SDKConfig.SDKInfo environment = SDKConfig.GetCurrentSdkInfo ?? SDKConfig.GetSdkInfo(ServerSettings.Current.Environment);
        if (environment.attributionAPI.Length == 0 || environment.attributionSecret.Length == 0)
            return;
        (attributionComponent.apiKey, attributionComponent.apiSecret) = (environment.attributionAPI, environment.attributionSecret);
        attributionComponent.StartSDK();
    }

    static IEnumerator CheckAnalytics() => WaitFor(OutsideServices.Current.CheckAnalytics, status =>
    {
        AnalyticsLog.enabled = status == OutsideServices.AVAILABLE;
        if (!AnalyticsLog.enabled)
            Log.Warning($"Analytics can't work here: {status ?? "no answer"}");
    });

    /// <summary>
    /// Lets a frame routine wait for a task by looking at a flag once a frame. A plain Task has no
    /// text to give, so onDone gets null. The flag is set before onDone runs, so an exception in
    /// there can't leave the routine waiting forever.
    /// </summary>
    static IEnumerator WaitFor(Func<Task> work, Action<string?> onDone)
    {
        bool isDone = false;
        MainThread.Run(async () =>
        {
            Task task = work();
            await task.ConfigureAwait(false);
            return (task as Task<string>)?.Result;
        }, (answer, _) =>
        {
            isDone = true;
            onDone(answer);
        });
        while (!isDone)
            yield return null;
    }
}
