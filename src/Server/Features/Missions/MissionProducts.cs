namespace Pelmora.Server.Features.Missions;

using Pelmora.Server.Requests;

/// <summary>
/// What this room has for sale: mission passes, steps of the pass, and pickaxes. The purchase desk asks <see cref="Sell"/> for
/// every item that it doesn't know itself, once the payment holds.
/// </summary>
static class MissionProducts
{
    /// <summary>Hands out an item that has been paid for; false when it isn't one of this room's.</summary>
    /// <exception cref="Refusal">The item is known, but can't be had now.</exception>
    public static bool Sell(Call call, string itemId) => false;
}
