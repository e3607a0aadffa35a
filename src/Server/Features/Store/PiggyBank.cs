namespace Pelmora.Server.Features.Store;

using Keltro;

/// <summary>Saves a part of what is bet, until the player buys it.</summary>
static class PiggyBank
{
    public static PiggyBankStateData Fill(Play play) => new();
}
