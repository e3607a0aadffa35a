namespace Pelmora.Server.Features.Store;

using Keltro.Net.Client;
using Pelmora.Server.Requests;

/// <summary>Whatever is bought or offered: packages, offers, coupons, the piggy bank, notices and the inbox.</summary>
static class StoreRequests
{
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
    };
}
