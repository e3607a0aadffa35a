/*
 * Spares callers the full argument list of a play. The Play and PlayLocal forms go straight to the
 * six-argument Play, while the waiting forms go through WaitForPlay, which starts the play and
 * then yields until it is over. A form without a preset index uses preset 0, and one without a
 * start takes the object's position, world or local to match the target.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;

/// <summary>The ways to start a play: with or without a preset, from a place or from the object's own, in the world or in its parent.</summary>
public partial class MovableEffect
{
    /// <summary>
    /// A play that is refused, because another one runs or the preset doesn't exist, never calls
    /// onComplete.
    /// </summary>
    public void Play(int presetIndex, Vector3 from, Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(presetIndex, from, to, false, onComplete, onStateChange);

    public void Play(int presetIndex, Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(presetIndex, Transform.Position, to, false, onComplete, onStateChange);

    public void Play(Vector3 from, Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(0, from, to, false, onComplete, onStateChange);

    public void Play(Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(0, Transform.Position, to, false, onComplete, onStateChange);

    /// <summary>
    /// The places are written to the LocalPosition of the parts, so they count from each part's own
    /// parent.
    /// </summary>
    public void PlayLocal(int presetIndex, Vector3 from, Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(presetIndex, from, to, true, onComplete, onStateChange);

    public void PlayLocal(int presetIndex, Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(presetIndex, Transform.LocalPosition, to, true, onComplete, onStateChange);

    public void PlayLocal(Vector3 from, Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(0, from, to, true, onComplete, onStateChange);

    public void PlayLocal(Vector3 to, Action? onComplete = null, Action<State>? onStateChange = null) =>
        Play(0, Transform.LocalPosition, to, true, onComplete, onStateChange);

    public IEnumerator WaitForPlayComplete(int presetIndex, Vector3 from, Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(presetIndex, from, to, false, onStateChange);

    /// <summary>
    /// This isn't an iterator itself, so the start is read when the method is called, even if the
    /// routine first runs later; whether a play is already running is checked only then.
    /// </summary>
    public IEnumerator WaitForPlayComplete(int presetIndex, Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(presetIndex, Transform.Position, to, false, onStateChange);

    public IEnumerator WaitForPlayComplete(Vector3 from, Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(0, from, to, false, onStateChange);

    public IEnumerator WaitForPlayComplete(Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(0, Transform.Position, to, false, onStateChange);

    public IEnumerator WaitForLocalPlayComplete(int presetIndex, Vector3 from, Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(presetIndex, from, to, true, onStateChange);

    public IEnumerator WaitForLocalPlayComplete(int presetIndex, Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(presetIndex, Transform.LocalPosition, to, true, onStateChange);

    public IEnumerator WaitForLocalPlayComplete(Vector3 from, Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(0, from, to, true, onStateChange);

    public IEnumerator WaitForLocalPlayComplete(Vector3 to, Action<State>? onStateChange = null) =>
        WaitForPlay(0, Transform.LocalPosition, to, true, onStateChange);

    /// <summary>A play that is refused is over at once.</summary>
    IEnumerator WaitForPlay(int presetIndex, Vector3 from, Vector3 to, bool isLocalPosition, Action<State>? onStateChange)
    {
        // Play would ignore the request and drop the callback, and the loop below would then wait
        // for somebody else's play.
        if (currentPreset is not null)
            yield break;
        bool isComplete = false;
        Play(presetIndex, from, to, isLocalPosition, () => isComplete = true, onStateChange);
        // Both conditions are needed. A missing preset leaves currentPreset null without any
        // callback, so the first ends the wait; if a new play starts before this routine resumes,
        // currentPreset is set again and only isComplete tells that this one has ended.
        while (currentPreset is not null && !isComplete)
            yield return null;
    }
}
