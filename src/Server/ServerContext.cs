namespace Pelmora.Server;

using Pelmora.Server.Backend;
using Pelmora.Server.Features.Social;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;

/// <summary>What all requests share.</summary>
public sealed class ServerContext(ServerOptions options)
{
    public ServerOptions Options => options;

    /// <summary>Whoever reads or changes players or accounts holds it: requests are answered one after the other.</summary>
    public Lock Gate { get; } = new();

    public Dice Dice { get; } = new(options.Seed);

    public MachineCatalogue Machines { get; } = new(options.Machines.Select(MachineCatalogue.Make));

    public PlayerFiles Players { get; } = new(Path.Combine(options.DataFolder, "players"));

    public AccountBook Accounts { get; } = new(Path.Combine(options.DataFolder, "accounts"), options.Secrets, options.PasswordRounds);

    public ServerKey Key { get; } = new(Path.Combine(options.DataFolder, "server.key"), options.Secrets);

    public SignInTokens Tokens => new(this);

    public SocialBook Social { get; } = SocialBook.Open(Path.Combine(options.DataFolder, "social.json"));

    /// <summary>Scheme, host and port under which clients have last reached this server.</summary>
    public string Root { get; internal set; } = "http://127.0.0.1";

    /// <summary>Where clients get a picture of <see cref="Pelmora.Contract.IBundleSource.ReadPicture"/>; no address for no name.</summary>
    public string PictureUrl(string name) => name == "" ? "" : $"{Root}/pictures/{name}.png";

    /// <summary>An address that was stored earlier, as it is today: a server on this machine has another port at each start.</summary>
    public string RenewPictureUrl(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && address is { IsLoopback: true, Segments: [_, "pictures/", _] }
            ? Root + address.AbsolutePath
            : url;

    /// <summary>Unix seconds.</summary>
    public long Now => options.Clock().ToUnixTimeSeconds();

    public long NowInMilliseconds => options.Clock().ToUnixTimeMilliseconds();
}
