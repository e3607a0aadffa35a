namespace Keltro.Platform;

using System.Text.Json;
using System.Text.Json.Nodes;
using Keltro.Net;
using orvane.Client;

/// <summary>What the network knows of the player and his friends.</summary>
partial class FacebookLogin
{
    FBUser? me;
    List<FBFriend>? friendsList;

    static string GRAPH_URL_PREFIX => ServerSettings.Current.SocialGraph;

    /// <summary>Answers with null while nobody is signed in, and after an error.</summary>
    public void GetMe(Action<FBUser?>? onComplete, bool useCachedData)
    {
        if (!Facebook.IsLoggedIn)
            onComplete?.Invoke(null);
        else if (me is not null && useCachedData)
            onComplete?.Invoke(me);
        else
            Get("/me?fields=id,name,first_name,last_name,picture.height(240),email,timezone,verified", user =>
            {
                FBUser? read = user is null ? null : me = new FBUser
                {
                    uid = TextOf(user, "id"),
                    name = TextOf(user, "name"),
                    first_name = TextOf(user, "first_name"),
                    last_name = TextOf(user, "last_name"),
                    pic_url = TextOf(user, "picture", "data", "url"),
                    email = TextOf(user, "email") ?? "",
                    token = Facebook.Token,
                };
                onComplete?.Invoke(read);
            });
    }

    /// <summary>Answers with null while nobody is signed in.</summary>
    public void GetFriends(Action<FBFriend[]?>? onComplete, bool useCachedData)
    {
        if (!Facebook.IsLoggedIn)
        {
            friendsList = null;
            onComplete?.Invoke(null);
        }
        else if (friendsList is not null && useCachedData)
            onComplete?.Invoke([.. friendsList]);
        else
            LoadFriends("/me/friends", friendsList = [], friends => onComplete?.Invoke([.. friends]), int.MaxValue);
    }

    /// <summary>Adds a page of friends to the list, and the pages after it. An error ends the list.</summary>
    public void LoadFriends(string path, List<FBFriend> list, Action<List<FBFriend>>? onComplete, int maxCount) => Get(path, page =>
    {
        list.AddRange(EntriesOf(page)?.Take(maxCount - list.Count).Select(friend => new FBFriend
        {
            uid = TextOf(friend, "id"),
            name = TextOf(friend, "name"),
            picUrl = $"{GRAPH_URL_PREFIX}{TextOf(friend, "id")}/picture",
        }) ?? []);
        if (TextOf(page, "paging", "next") is { Length: > 0 } next && list.Count < maxCount)
            LoadFriends(next, list, onComplete, int.MaxValue);
        else
            onComplete?.Invoke(list);
    });

    public int GetFriendsCount() => friendsList?.Count ?? 0;

    /// <summary>Answers with the requests that wait for the player, or with null after an error.</summary>
    public void GetRequests(Action<List<FBRequest>?>? complete) => Get("me/apprequests?limit=100&fields=from,data", page =>
        complete?.Invoke(EntriesOf(page)?.Select(request => new FBRequest
        {
            id = TextOf(request, "id"),
            data = TextOf(request, "data"),
            from_id = TextOf(request, "from", "id"),
            from_name = TextOf(request, "from", "name"),
        }).ToList()));

    public void DeleteRequest(string requestID) => Client.API("DELETE", requestID, null);

    static void Get(string path, Action<JsonObject?> done) =>
        Client.API("GET", path, answer => done(answer.ResultDictionary is null ? null : JsonNode.Parse(answer.RawResult) as JsonObject));

    static IEnumerable<JsonObject>? EntriesOf(JsonObject? page) => (page?["data"] as JsonArray)?.OfType<JsonObject>();

    /// <summary>Null unless there is a text at the end of the path.</summary>
    static string? TextOf(JsonNode? node, params ReadOnlySpan<string> path)
    {
        foreach (string key in path)
            node = (node as JsonObject)?[key];
        return node?.GetValueKind() == JsonValueKind.String ? node.GetValue<string>() : null;
    }
}
