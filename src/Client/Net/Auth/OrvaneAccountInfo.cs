namespace Keltro.Auth;

/// <summary>The account that the game server has given this device, as it opens the platform.</summary>
public sealed record OrvaneAccountInfo(string id, string password)
{
    /// <summary>The password stays out of every text.</summary>
    public override string ToString() => id;
}
