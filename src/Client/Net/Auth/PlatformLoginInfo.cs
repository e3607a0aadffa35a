namespace Keltro.Auth;

using Keltro.Platform;

/// <summary>A platform that an account can be connected to, and how the game server is told of it.</summary>
/// <param name="connectReq">The request that connects.</param>
/// <param name="tokenName">Its key for the proof of the sign-in.</param>
public sealed record PlatformLoginInfo(PlatformLoginType type, IPlatformLogin platformLogin, string connectReq, string tokenName);
