namespace Pelmora.DevTools;

/// <summary>Its names are those of the news.</summary>
public enum TestWinBroadcastType
{
    unlock = 0,
    huge = 30,
    mega = 50,
    epic = 100,
}
