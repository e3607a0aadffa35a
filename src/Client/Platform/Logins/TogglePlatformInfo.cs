namespace Keltro.Platform;

/// <summary>Whether the player wants to be signed in to a platform.</summary>
public readonly record struct TogglePlatformInfo(PlatformLoginType type, bool isOn);
