namespace Pelmora.Engine;

/// <summary>How a voice sounds at the moment.</summary>
public readonly record struct VoiceSettings(float Volume, float Pitch, bool Loop);

/// <summary>
/// Makes a world's sounds audible. The engine keeps the time of every sound itself: a voice that comes to its end needs no
/// call, and a world without an output only stays silent. All calls come from the world's thread.
/// </summary>
public interface ISoundOutput
{
    /// <summary>Plays from so many seconds into the clip. What the voice played before may fade away beside it.</summary>
    /// <param name="voice">0 to <see cref="SoundMixer.VoiceCount"/> - 1.</param>
    void Start(int voice, SoundClip clip, float position, VoiceSettings settings);

    void Change(int voice, VoiceSettings settings);

    void Stop(int voice);
}
