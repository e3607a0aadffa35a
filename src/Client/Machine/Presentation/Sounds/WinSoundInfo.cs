namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>One win jingle.</summary>
[AuthoredRecord]
public class WinSoundInfo
{
    /// <summary>Seconds of the jingle, and so of the win's count-up.</summary>
    public float duration;
}
