/*
 * Activates the one animator that belongs to a multiplier, at the given position, and calls
 * onComplete after animDuration.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Flashes the multiplier that a step of the nudge has reached.</summary>
public sealed class MultiplierFX1038 : Component
{
    public float animDuration = 1;
    public Animator m2, m3, m4, m5, m10;

    public void Play(int multiplier, Vector3 position, Action<MultiplierFX1038> onComplete)
    {
        Transform.Position = position;
        // A factor without a sign, such as 7, completes at once, so the caller isn't left waiting.
        if (GetRelativeObject(multiplier) is { } currentObject)
            StartRoutine(PlayRoutine(currentObject, onComplete));
        else
            onComplete(this);
    }

    public void DeactiveAll() => Array.ForEach([m2, m3, m4, m5, m10], effect => effect.SceneObject.SetActive(false));

    /// <summary>
    /// PlayRoutine leaves its sign active, so it is hidden here; otherwise the old sign would show
    /// again beside the next one.
    /// </summary>
    protected override void OnDisable() => DeactiveAll();

    Animator? GetRelativeObject(int multiplier) => multiplier switch { 2 => m2, 3 => m3, 4 => m4, 5 => m5, 10 => m10, _ => null };

    IEnumerator PlayRoutine(Animator currentObject, Action<MultiplierFX1038> onComplete)
    {
        currentObject.SceneObject.SetActive(true);
        yield return Wait.Seconds(animDuration);
        onComplete(this);
    }
}
