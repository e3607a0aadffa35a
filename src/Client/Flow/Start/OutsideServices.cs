namespace Keltro;

using Pelmora.Engine;

/// <summary>Services of other makers that the game gets ready before it asks its own server for anything. This build has none.</summary>
public class OutsideServices
{
    /// <summary>What the analytics service answers when it can work.</summary>
    public const string AVAILABLE = "Available";

    static OutsideServices() => World.Beginning += () => Current = new OutsideServices();

    public static OutsideServices Current { get; set; } = new();

    public virtual Task Initialize(string environmentName) => Task.CompletedTask;

    /// <summary>Puts right what the analytics service needs, and tells how that went.</summary>
    public virtual Task<string> CheckAnalytics() => Task.FromResult(AVAILABLE);
}
