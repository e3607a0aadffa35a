namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Sounds that stand in for each other. An empty list plays nothing.</summary>
public static class SoundLists
{
    /// <summary>Silences all, and plays the one whose turn it is.</summary>
    public static void PlayInTurn(this IReadOnlyList<SoundPlayer> sounds, ref int next)
    {
        sounds.StopEach();
        if (sounds.Count == 0)
            return;
        next %= sounds.Count;
        sounds[next++].Play();
    }

    /// <summary>So many semitones higher than usual.</summary>
    public static void PlayHigher(this SoundPlayer sound, float semitones) => sound.PlayWithPitch(sound.pitch * MathF.Pow(2, semitones / 12));

    public static void PlayAny(this IReadOnlyList<SoundPlayer> sounds)
    {
        if (sounds.Count > 0)
            Chance.Pick(sounds).Play();
    }

    public static void StopEach(this IEnumerable<SoundPlayer> sounds)
    {
        foreach (SoundPlayer sound in sounds)
            sound.Stop();
    }
}
