/*
 * Reads the player's Facebook requests, sends the server the first part of each invitation's id,
 * and deletes the invitations that the server answers with 0. As a loading step it only sets this
 * off, and counts as a success whatever comes of it. SendFBFriends is a separate way in, which
 * sends the uids of the friends.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Platform;

/// <summary>Tells the game server which friends have invited the player. Nobody waits for that.</summary>
public sealed class FBDataSendItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public static void FBLoginSuccess() => SendRequests();

    /// <summary>Requests that the server has dealt with are removed at Facebook.</summary>
    public static void SendRequests() => FacebookLogin.Instance.GetRequests(requests =>
    {
        if (requests is not { Count: > 0 })
            return;
        // Kept as an array because the server's results are matched to it by position.
        string[] ids = [.. requests
            .Where(request => !string.IsNullOrEmpty(request.id) && request.data == FacebookLogin.REQUEST_DATA_INVITE)
            .Select(request => request.id!)];
        // Of an id such as "12_34" the server gets "12"; the whole id is kept for the deletion.
        NetworkSystem.HTTPRequester.FBRequest([.. ids.Select(id => id.Split('_')[0])], response =>
        {
            if (!response.isSuccess || response.results is null)
                return;
            // Zip stops at the shorter list, so a request without a result is left alone, as is
            // one whose result isn't 0.
            foreach ((string id, int result) in ids.Zip(response.results))
                if (result == 0)
                    FacebookLogin.Instance.DeleteRequest(id);
        });
    });

    public static void SendFBFriends() => FacebookLogin.Instance.GetFriends(friends =>
    {
        if (friends is { Length: > 0 })
            NetworkSystem.HTTPRequester.FBSendFriends([.. friends.Select(friend => friend.uid ?? "")]);
    }, useCachedData: true);

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        result.success = true;
        if (AccountSystem.IsFacebookConnected)
            SendRequests();
        yield break;
    }
}
