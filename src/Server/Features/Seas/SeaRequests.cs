namespace Pelmora.Server.Features.Seas;

using Keltro.Net.Client;
using Pelmora.Server.Requests;

/// <summary>The aquariums: seas, fish and swimmers, their story and bonuses, and the contest of sea pictures.</summary>
static class SeaRequests
{
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
    };
}
