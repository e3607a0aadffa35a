namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Jingles for wins of all sizes, the smallest first.</summary>
[AuthoredRecord]
public sealed class WinSoundJukebox
{
    public string id = "";
    public WinSoundInfo[] infos = [];
}
