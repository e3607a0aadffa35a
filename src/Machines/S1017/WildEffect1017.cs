/*
 * Plays one falling wild per call of Play: it places and shows the effect, waits
 * wildEffectDelayTime, tweens wildAppear to the height of appearEndPos, calls back with
 * particlePos, and resets itself through Init. Awake runs the same Init, so the effect begins
 * hidden and at its start.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Lights a reel, and lets the tall wild fall into it.</summary>
public sealed class WildEffect1017 : Component
{
    public delegate void ReturnObjectDelegate(WildEffect1017 effect, Transform particlePos);

    public SceneObject wildEffect;
    public SceneObject wildAppear;
    public float wildEffectDelayTime = 0.5f;
    public float wildEffectMoveTime = 0.3f;
    public Transform appearStartPos;
    public Transform appearEndPos;
    public Transform particlePos;

    ReturnObjectDelegate? OnReturnObject;

    public void Init()
    {
        wildEffect.SetActive(false);
        wildAppear.SetActive(false);
        wildAppear.Transform.Position = appearStartPos.Position;
        OnReturnObject = null;
    }

    public void Play(Vector3 position, ReturnObjectDelegate callback)
    {
        OnReturnObject = callback;
        Transform.Position = position;
        wildEffect.SetActive(true);
        wildAppear.SetActive(true);
        StartRoutine(Drop());
    }

    protected override void Awake() => Init();

    IEnumerator Drop()
    {
        yield return Wait.Seconds(wildEffectDelayTime);
        Tween fall = wildAppear.Transform.TweenMoveY(appearEndPos.Position.Y, wildEffectMoveTime).SetEase(Ease.InCirc);
        yield return fall;
        // Must come before Init, which clears the callback and hides the objects. Init also puts
        // wildAppear back at its start for the next fall.
        OnReturnObject?.Invoke(this, particlePos);
        Init();
    }
}
