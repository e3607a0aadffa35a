/*
 * Builds the requests for the inbox, for linking platform and social network accounts, and for
 * notices and events. InboxClaim and InboxSend go through PostClaim, so the balances are read anew
 * when their answer is lost; the others go through Post and are only retried.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

partial class HTTPRequester
{
    public IRequest<InboxRespnose> Inbox(Action<InboxRespnose>? onComplete = null) => Post("inbox", onComplete);

    /// <summary>
    /// Sends the same body as InboxSend; the two differ only in the type that the answer is read
    /// into, so a change to the request or its key belongs in both.
    /// </summary>
    public IRequest<InboxClaimRespnose> InboxClaim(ulong inboxID, Action<InboxClaimRespnose>? onComplete = null) =>
        PostClaim("inbox_claim", onComplete, ("id", inboxID));

    /// <summary>The claim of something that goes on to a friend; what comes back is the rest of the inbox.</summary>
    public IRequest<InboxRespnose> InboxSend(ulong inboxID, Action<InboxRespnose>? onComplete = null) =>
        PostClaim("inbox_claim", onComplete, ("id", inboxID));

    public IRequest<InboxRespnose> InboxDelete(ulong inboxID, Action<InboxRespnose>? onComplete = null) =>
        Post("inbox_del", onComplete, ("id", inboxID));

    /// <summary>
    /// The caller picks the request and the key of its token. That pair is written last, so
    /// tokenName must not be req, pos, store or device_id, or the token would replace that value. A
    /// null tokenValue leaves the key out.
    /// </summary>
    public IRequest<PlatformConnectResponse> PlatformConnect(
        string req,
        string tokenName,
        string tokenValue,
        Action<PlatformConnectResponse>? onComplete = null) =>
        Post(req, onComplete, ("device_id", MyInfo.UUID), (tokenName, tokenValue));

    public IRequest<PlatformConnectResponse> FBDisconnect(Action<PlatformConnectResponse>? onComplete = null) => Post("fb_disconnect", onComplete);

    public IRequest<ClientResponse> FBSendFriends(string[] friednsIDs, Action<ClientResponse>? onComplete = null) =>
        Post("fb_friends", onComplete, ("fb_game_ids", friednsIDs));

    public IRequest<ClientResponse> FBInvite(string requestID, Action<ClientResponse>? onComplete = null) =>
        Post("fb_request", onComplete, ("type", "invite"), ("request", requestID));

    public IRequest<FBRequestResponse> FBRequest(string[] requests, Action<FBRequestResponse>? onComplete = null) =>
        Post("fb_response", onComplete, ("requests", requests));

    public IRequest<AdminNoticeResponse> Notice(Action<AdminNoticeResponse>? onComplete = null) => Post("notice", onComplete);

    public IRequest<AdminEventResponse> Event(Action<AdminEventResponse>? onComplete = null) => Post("event", onComplete);
}
