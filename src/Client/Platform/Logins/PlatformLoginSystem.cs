/*
 * Connects and disconnects platforms and carries out what follows as a queue of states, each
 * handled by the coroutine named after it. Callers wait on a SimpleWaitForDone that the Done state
 * completes, so Done is queued behind the work it reports. UpdateFacebook fills FacebookStateInfo,
 * which the states after it read, so it is queued first. When the game restarts with another
 * account, scene loading is held until ReleaseSceneLoading has kept the Facebook name and picture
 * for ConsumeFacebookProfileInfo.
 */
namespace Keltro.Platform;

using System.Collections;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.CustomYield;

using State = PlatformLoginSystemState;

/// <summary>Connects the account to other platforms, and keeps the player's profile in step with Facebook.</summary>
public class PlatformLoginSystem : SceneSingleton<PlatformLoginSystem>
{
    FacebookProfileInfo? facebookProfileInfo;
    StateQueue<State>? stateQueue;

    public FacebookStateInfo FacebookStateInfo { get; } = new();

    StateQueue<State> States => stateQueue ??= new(this);

    /// <summary>
    /// Reading States builds the queue for this object, which would otherwise happen at its first
    /// use.
    /// </summary>
    public void Initialize() => _ = States;

    /// <summary>Connects the account to the platform or takes it off, and ends when that is done.</summary>
    public IEnumerator TogglePlatformLogin(TogglePlatformInfo info)
    {
        // An account that is already as wanted ends here, with no request and no follow-up.
        if (AccountSystem.IsPlatformLoginConnected(info.type) == info.isOn)
            yield break;
        SimpleWaitForDone wait = new();
        // Only SuccessAndRestart counts as a restart. Every other result, failures included, takes
        // the plain path, which still queues Done and so ends the wait.
        if (info.isOn)
            AccountSystem.ConnectToPlatform(info.type, result => FollowUp(info, wait, result == AccountSystem.PlatformConnectionResult.SuccessAndRestart));
        else
            AccountSystem.DisconnectToPlatform(info.type, _ => FollowUp(info, wait, restarts: false));
        yield return wait;
    }

    /// <summary>Reads anew who is signed in, and sends the profile as it is.</summary>
    public IEnumerator UpdateFacebook()
    {
        SimpleWaitForDone wait = new();
        States.Add(State.UpdateFacebook);
        States.Add(State.SetCurrentProfile);
        States.Add(State.Done, wait);
        yield return wait;
    }

    public IEnumerator ProfileSet(NewProfileInfo profile)
    {
        Popups.ShowLoading(true);
        IRequest<ClientResponse> request = NetworkSystem.HTTPRequester.ProfileSet(profile.nick, profile.picNum, profile.picUrl);
        yield return request.WaitForResponse();
        // The local profile changes only after the request went through and the server answered
        // with ret 0. Otherwise it stays as it was and the error popup opens, with an empty text
        // if there is no data.
        if (request is { isSuccess: true, data.ret: 0 })
            MyInfo.Profile.Update(profile.nick, profile.picNum, profile.picUrl);
        else
            Popups.Error(request.data?.error ?? "", ErrorPopup.ActionType.None).Async();
        Popups.HideLoading();
    }

    /// <summary>Keeps the name and picture for the player's profile.</summary>
    public void SaveFacebookProfileInfo(FBUser fbUser) => SaveFacebookProfileInfo(new FacebookProfileInfo(fbUser.name ?? "", fbUser.pic_url ?? ""));

    /// <inheritdoc cref="SaveFacebookProfileInfo(FBUser)"/>
    public void SaveFacebookProfileInfo(FacebookProfileInfo info) => facebookProfileInfo = info;

    /// <summary>Hands the kept name and picture over, once.</summary>
    public FacebookProfileInfo? ConsumeFacebookProfileInfo() => Interlocked.Exchange(ref facebookProfileInfo, null);

    /// <param name="restarts">The game is about to start anew with another account, and must not before that one's picture is known.</param>
    void FollowUp(TogglePlatformInfo info, SimpleWaitForDone wait, bool restarts)
    {
        // Paired with the Release in ReleaseSceneLoadingCoroutine. The same flag queues that state
        // below, so the two conditions must stay alike.
        if (restarts)
            SceneSystem.Hold();
        if (info.type == PlatformLoginType.Facebook)
        {
            States.Add(State.UpdateFacebook);
            // On a restart no profile is sent; ReleaseSceneLoading keeps the Facebook one instead.
            if (!restarts)
                States.Add(State.SetFacebookProfile);
        }
        States.Add(State.Done, wait);
        if (restarts)
            States.Add(State.ReleaseSceneLoading, info);
    }

    IEnumerator UpdateFacebookCoroutine()
    {
        FacebookLogin facebook = FacebookLogin.Instance;
        if (!facebook.IsLoggedIn)
        {
            FacebookStateInfo.Update(false, null);
            yield break;
        }
        Popups.ShowLoading(true);
        SimpleWaitForDone wait = new();
        facebook.GetMe(user =>
        {
            // A null user counts as signed out even while Facebook says otherwise. The account is
            // then disconnected, and the wait ends only in that callback. Both branches must end
            // it, or the loading popup would stay.
            FacebookStateInfo.Update(user is not null && facebook.IsLoggedIn, user);
            if (user is null)
                AccountSystem.DisconnectToFacebook(_ => wait.Done());
            else
                wait.Done();
        }, useCachedData: true);
        yield return wait;
        Popups.HideLoading();
    }

    /// <summary>
    /// A known Facebook user gives name and picture URL with picture number 0. Without one, as
    /// after disconnecting, the player's own nick goes out with the number from LoadPicNum and an
    /// empty URL.
    /// </summary>
    IEnumerator SetFacebookProfileCoroutine() => ProfileSet(FacebookStateInfo is { isLoggedIn: true, fbUser: { } user }
        ? new(user.name ?? "", 0, user.pic_url ?? "")
        : new(MyInfo.Profile.Nick, MyInfo.Profile.LoadPicNum(), ""));

    IEnumerator SetCurrentProfileCoroutine() => ProfileSet(new(MyInfo.Profile.Nick, MyInfo.Profile.PicNum, MyInfo.Profile.PicUrl));

    IEnumerator DoneCoroutine(object wait)
    {
        ((SimpleWaitForDone)wait).Done();
        yield break;
    }

    IEnumerator ReleaseSceneLoadingCoroutine(object info)
    {
        // Kept before Release, so that the picture is there when loading goes on.
        if (info is TogglePlatformInfo { type: PlatformLoginType.Facebook } && FacebookStateInfo.fbUser is { } user)
            SaveFacebookProfileInfo(user);
        SceneSystem.Release();
        yield break;
    }
}
