/*
 * Plays one coin's flight as three particles shown one after another, each switched off before the
 * next appears. With the default times the target is reached after 0.5 seconds and the whole
 * routine takes 0.9, so a caller that waits for GetTimeGoalTarget goes on while the burst still
 * plays.
 */
namespace SlotGame.Machine.S1023;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Flares on a coin, flies to the link's win, and bursts there. Times are in seconds.</summary>
public sealed class LinkEffect1023 : Component
{
    public SceneObject startParticle, moveParticle, endParticle;
    public float startTime = 0.15f, moveTime = 0.35f, endTime = 0.4f;
    public SoundPlayer bonus_win1_sound, bonus_win2_sound;

    public float GetTimeGoalTarget() => startTime + moveTime;

    public IEnumerator Play(Vector3 start, Vector3 target, Action<LinkEffect1023> onDone)
    {
        bonus_win1_sound.Play();
        yield return Show(startParticle, start, startTime);
        bonus_win2_sound.Play();
        // A reused effect's particle still stands at its last target, so it is put back before the
        // tween starts.
        moveParticle.Transform.Position = start;
        moveParticle.Transform.TweenMove(target, moveTime);
        yield return Show(moveParticle, start, moveTime);
        yield return Show(endParticle, target, endTime);
        onDone(this);
    }

    static IEnumerator Show(SceneObject particle, Vector3 place, float seconds)
    {
        particle.Transform.Position = place;
        particle.SetActive(true);
        yield return Wait.Seconds(seconds);
        particle.SetActive(false);
    }
}
