/*
 * Runs what a sound does over time, as routines that go on frame by frame. PlayRoutine takes a
 * sound from its delay through its rounds to Stop. BeginFade keeps the running fade in sound.fade,
 * so that a newer one can replace it and ApplyVolume leaves the volume alone meanwhile. The source
 * may be gone after any wait, so it is checked again before it is used.
 */
namespace SlotGame.Sound;

using System.Collections;
using Pelmora.Engine;

partial class SoundSystem
{
    IEnumerator PlayRoutine(SoundInfo sound, float delay, float fadeIn)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        if (!sound.audioSource.Exists())
            yield break;
        sound.audioSource.Play();
        float periodStart = Clock.Now;
        if (fadeIn > 0)
        {
            sound.audioSource.Volume = 0;
            // A fade-in never outlasts a set duration: 3 seconds of fade in a sound of 2 take 2.
            yield return BeginFade(sound, 0, sound.duration > 0 ? Math.Min(sound.duration, fadeIn) : fadeIn, 0);
        }
        else
        {
            ApplyVolume(sound);
        }

        // A set duration wins even for a loop, which otherwise has no end. The period counts from
        // before the fade-in, so the fade is part of it.
        float period = sound.duration > 0 ? sound.duration
            : sound.type == SoundPlayType.Loop ? float.PositiveInfinity
            : sound.audioSource.OrNull()?.Clip.OrNull()?.Length ?? 0;
        // Played once with repeat 3 and a clip of 2 seconds, it rewinds after about 2 and 4
        // seconds and stops after 6.
        while (sound.repeat >= 1 || sound.type == SoundPlayType.Loop)
        {
            if (Clock.Now - periodStart > period)
            {
                if (sound.type == SoundPlayType.Loop)
                    break;
                periodStart = Clock.Now;
                sound.repeat--;
                if (sound.repeat >= 1 && sound.audioSource.Exists())
                    sound.audioSource.Time = 0;
            }
            yield return null;
        }
        Stop(sound, 0);
    }

    /// <summary>Lets the sound's own fade, in or out, give way to a new one.</summary>
    Routine BeginFade(SoundInfo sound, float delay, float duration, float level)
    {
        StopRoutine(sound.fade);
        return sound.fade = StartRoutine(FadeRoutine(sound, delay, duration, level));
    }

    /// <summary>Heads for the volume that is right at each moment, since the settings may change on the way.</summary>
    IEnumerator FadeRoutine(SoundInfo sound, float delay, float duration, float level)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        float begin = sound.audioSource.OrNull()?.Volume ?? 0;
        for (float elapsed = 0; elapsed < duration && sound.audioSource.Exists(); elapsed += Clock.Delta)
        {
            // The target is worked out anew each frame: from 1 towards 0.2, half the duration
            // gives 0.6.
            sound.audioSource.Volume = begin + (FilterSoundproof(sound, level) - begin) * elapsed / duration;
            yield return null;
        }
        if (sound.audioSource.Exists())
            sound.audioSource.Volume = FilterSoundproof(sound, level);
    }

    IEnumerator FadeOutRoutine(SoundInfo sound, float duration)
    {
        float begin = sound.audioSource!.Volume;
        for (float elapsed = 0; elapsed < duration && sound.audioSource.Exists(); elapsed += Clock.Delta)
        {
            sound.audioSource.Volume = begin * (1 - elapsed / duration);
            yield return null;
        }
        // Also reached when the source has gone or the duration is 0, since the loop then just
        // ends.
        Release(sound);
    }

    static IEnumerator ChangePitchRoutine(SoundSource source, float pitch, float duration)
    {
        float begin = source.Pitch;
        for (float elapsed = 0; elapsed < duration && source.Exists(); elapsed += Clock.Delta)
        {
            source.Pitch = begin + (pitch - begin) * elapsed / duration;
            yield return null;
        }
        // The last step of the loop falls short of the target, so the exact pitch is set here.
        if (source.Exists())
            source.Pitch = pitch;
    }
}
