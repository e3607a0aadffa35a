namespace Pelmora.Server.Features.Missions;

using Keltro.Net.Client;
using Pelmora.Server.Requests;

/// <summary>Daily missions, the mission pass, the point event, the clam harvest and the quests of the machines.</summary>
static class MissionRequests
{
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
    };
}
