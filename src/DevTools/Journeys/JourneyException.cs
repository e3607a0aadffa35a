namespace Pelmora.DevTools;

/// <summary>A journey that didn't get where it should; says what was waited for, and where it was then.</summary>
public sealed class JourneyException(string message) : Exception(message);
