namespace Pelmora.Server.Features;

using Keltro.Net.Client;
using Pelmora.Server.Features.Bonuses;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Requests;

/// <summary>
/// How the features besides the machines answer while they are open. Each room knows its own requests; all of them may change
/// the player, who is saved before the answer goes out.
/// </summary>
static class OpenRequests
{
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> All = Join(
        SeaRequests.Answers,
        MissionRequests.Answers,
        StoreRequests.Answers,
        Social.Invitations.Answers,
        BonusRequests.Answers);

    static Dictionary<string, Func<Call, ClientResponse>> Join(params IReadOnlyDictionary<string, Func<Call, ClientResponse>>[] rooms) =>
        new(rooms.SelectMany(room => room));
}
