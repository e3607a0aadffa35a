namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>One win jingle.</summary>
[AuthoredRecord]
public class WinSoundInfo
{
    /// <summary>From how many total bets on the jingle is for a win. That of a set's first one doesn't count.</summary>
    public float multiple;

    /// <summary>Seconds of the jingle, and so of the win's count-up.</summary>
    public float duration;

    /// <summary>Turns the music down to <see cref="fadeOutVol"/> meanwhile.</summary>
    public bool useFadeOut;
    public float fadeOutVol;

    public SoundPlayer? sound;

    /// <summary>Heard when the jingle ends or is cut short.</summary>
    public SoundPlayer? stopSound;

    /// <summary>A copy, so that other wins keep their time.</summary>
    public WinSoundInfo Lasting(float seconds)
    {
        WinSoundInfo copy = (WinSoundInfo)MemberwiseClone();
        copy.duration = seconds;
        return copy;
    }

    public string name => sound.OrNull()?.Name ?? "";
}
