namespace Pelmora.Server;

using Pelmora.Server.Backend;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;

/// <summary>What all requests share.</summary>
public sealed class ServerContext(ServerOptions options)
{
    public ServerOptions Options => options;

    /// <summary>Whoever reads or changes players or accounts holds it: requests are answered one after the other.</summary>
    public Lock Gate { get; } = new();

    public Dice Dice { get; } = new(options.Seed);

    public MachineCatalogue Machines { get; } = new(options.Machines);

    public PlayerFiles Players { get; } = new(Path.Combine(options.DataFolder, "players"));

    public AccountBook Accounts { get; } = new(Path.Combine(options.DataFolder, "accounts"), options.Secrets);

    public ServerKey Key { get; } = new(Path.Combine(options.DataFolder, "server.key"), options.Secrets);

    /// <summary>Unix seconds.</summary>
    public long Now => options.Clock().ToUnixTimeSeconds();
}
