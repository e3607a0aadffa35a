namespace Pelmora.Server.Backend;

/// <summary>A payment that the store keeps until the game has confirmed it.</summary>
public sealed record OpenOrder(string Id, string Item, string Receipt, string Signature);
