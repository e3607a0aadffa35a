/*
 * Plays a pooled effect at the touch point when the panel is clicked. OnSlotMachineAwake has to
 * come first, as it builds the pool and binds the button. Each click takes an effect from the
 * pool, places it under the panel and starts its timer, which hands the effect back when it runs
 * out.
 */
namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Shows a short effect where the player touches it.</summary>
public sealed class TouchEffectPanel : Component
{
    const int INITIAL_POOL_SIZE = 10;

    /// <summary>What each effect is a copy of.</summary>
    public SceneObject effectRefrence;
    public float duration = 0.3f;
    public SoundPlayer? effectSound;

    SceneObjectPool<TouchEffect>? effectPool;

    public void OnSlotMachineAwake()
    {
        SceneObject pool = new("Pool", Transform, rect: true);
        // Copies under an inactive root stay unseen until a click moves them to the panel.
        pool.SetActive(false);
        effectPool = new(pool, INITIAL_POOL_SIZE, () => effectRefrence.Copy(pool.Transform).AddComponent<TouchEffect>(), true, true);
        this.SetUpButton(OnButonClick);
    }

    public void OnButonClick()
    {
        if (Input.Touches.Count == 0 || SceneObject.Find("Main Camera")?.GetComponent<Camera>() is not { } camera)
            return;
        Touch touch = Input.Touches[0];
        Vector2 pixel = touch.Phase is TouchPhase.Began or TouchPhase.Ended ? touch.Position : Vector2.Zero;
        TouchEffect effect = effectPool!.Get();
        effect.Transform.SetParent(Transform, false);
        effect.Transform.Position = camera.ScreenToWorld(new Vector3(pixel, 0)) with { Z = 0 };
        // World Z 0 need not be the panel's own plane, so depth is cleared again relative to the
        // parent.
        effect.Transform.LocalPosition = effect.Transform.LocalPosition with { Z = 0 };
        effect.Play(duration, effectPool.Return);
        effectSound.OrNull()?.Play();
    }

    /// <summary>Counts how long an effect has been shown.</summary>
    public sealed class TouchEffect : Component
    {
        Action<TouchEffect>? onComplete;
        float duration;
        float t;
        bool isPlay;

        public void Play(float duration, Action<TouchEffect> onComplete)
        {
            (this.duration, this.onComplete, t, isPlay) = (duration, onComplete, 0, true);
        }

        protected override void OnDisable() => isPlay = false;

        protected override void Update()
        {
            if (!isPlay)
                return;
            // With a duration of 0.3 and frames of 0.125 seconds, the third update reaches 0.375
            // and ends the effect.
            t += Clock.Delta;
            if (t < duration)
                return;
            // Cleared before the callback, so a Play started from within it is not cancelled.
            isPlay = false;
            onComplete?.Invoke(this);
        }
    }
}
