namespace orvane.Client.Push;

/// <summary>Whether the player wants a kind of notifications.</summary>
public enum PushOption
{
    Off = 0,
    On = 1,
    Error = 100,
}
