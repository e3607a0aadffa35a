namespace Pelmora.Server.Features.Bonuses;

using Keltro.Net.Client;
using Pelmora.Server.Requests;

/// <summary>Gifts for coming back: daily bonus, chests, free coins, films and the top-dollar game.</summary>
static class BonusRequests
{
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
    };
}
