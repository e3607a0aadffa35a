namespace Pelmora.Server;

using System.Security.Cryptography;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Players;

/// <summary>What the host decides for its server, time and chance above all.</summary>
public sealed record ServerOptions
{
    /// <summary>Players, accounts and the server's key lie below it.</summary>
    public required string DataFolder { get; init; }

    public required Func<DateTimeOffset> Clock { get; init; }

    /// <summary>Where the chance of outcomes begins.</summary>
    public required int Seed { get; init; }

    /// <summary>Makes keys, sessions and salts, which nobody must be able to guess.</summary>
    public Func<int, byte[]> Secrets { get; init; } = RandomNumberGenerator.GetBytes;

    /// <summary>
    /// How often a password is hashed, so that nobody can try out many on a stolen file. Accounts that were made with another number
    /// know their passwords no more. Tests log in so often that it would take a tenth of their time.
    /// </summary>
    public int PasswordRounds { get; init; } = 100_000;

    /// <summary>0 takes any that is free.</summary>
    public int Port { get; init; }

    public IBundleSource Bundles { get; init; } = new NoBundles();

    public IEnumerable<MachineSheet> Machines { get; init; } = MachineSheets.All;

    public FeatureTable Features { get; init; } = new();

    /// <summary>Off, every notice, sale, coupon and offer pops up whenever it is there, as those who test them want it.</summary>
    public bool RationsHeadlines { get; init; } = true;

    /// <summary>Takes the scenarios and symbols that a client wants to see, and opens every machine at any level.</summary>
    public bool IsForDevelopers { get; init; }

    /// <summary>A machine that is open at any level, because the host leads the player there; 0 for none.</summary>
    public int OpenMachine { get; init; }

    /// <summary>Changes what a new player begins with.</summary>
    public Action<Player>? Newcomer { get; init; }

    sealed class NoBundles : IBundleSource
    {
        public string Version => "1";

        public byte[]? Read(string platform, string directory, string file) => null;
    }
}
