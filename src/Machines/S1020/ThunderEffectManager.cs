/*
 * Plays each bolt from a pool between two points, with a sound picked by chance, and gives it back
 * after playTimePerEffect seconds. Play starts a bolt and returns at once, while PlayEffect can be
 * awaited by a routine that needs its end. Start has to fill the pool first.
 */
namespace SlotGame.Machine.S1020;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lets bolts strike, several at a time, each with a sound of its own.</summary>
public sealed class ThunderEffectManager : Component
{
    const int PreparedBolts = 3;
    const float FadeOut = 0.15f;

    public ThunderEffect thunderEffectObject;
    public SoundClip[] sfxList = [];
    public float playTimePerEffect = 1.5f;

    SceneObjectPool<ThunderEffect> pool;
    int sfxIndex;

    public void Play(Vector3 start, Vector3 end) => StartRoutine(PlayEffect(start, end));

    public IEnumerator PlayEffect(Vector3 start, Vector3 end)
    {
        ThunderEffect bolt = pool.Get();
        bolt.Transform.SetParent(Transform, false);
        bolt.Transform.Position = start;
        bolt.Play(start, end);
        // The counter gives each bolt a key of its own, such as thunderSfxID_0 and thunderSfxID_1,
        // so Stop ends this bolt's sound and not that of another still playing.
        string key = $"thunderSfxID_{sfxIndex++}";
        SoundSystem.Instance.Play(
            key, Chance.Pick(sfxList), SoundPlayType.Once, delay: 0, repeat: 1, fadeIn: 0, fadeOut: 0, duration: 0,
            depth: 0, isBgm: false, volume: 1, pitch: 1, freezing: 0, time: 0);
        yield return Wait.Seconds(playTimePerEffect);
        SoundSystem.Instance.Stop(key, FadeOut);
        pool.Return(bolt);
    }

    protected override void Start() =>
        pool = thunderEffectObject.PoolOfCopies(new SceneObject("poolRoot", Transform), PreparedBolts);
}
