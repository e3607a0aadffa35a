namespace Pelmora.Server.Requests;

using Pelmora.Server.Players;

/// <summary>A request that is being answered.</summary>
public readonly record struct Call(ServerContext Server, Request Body, Player Player)
{
    public long Now => Server.Now;
}
