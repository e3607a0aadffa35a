/*
 * Turns the state of one bubble into animations and skins, and carries it between spots. Move
 * starts the flight along with a routine that watches the rim of the pot, so the look changes
 * where the bubble crosses it and not at the ends of the path. The owner passes callbacks to
 * Initialize for entering and leaving, and calls Stop when the flight is over.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A bubble on the screen: coloured in the pot, pale beside it, and dark once it has been won.</summary>
public sealed class BubblePath1048 : Component
{
    public const string BaseSkin = "Base";
    public const float changeTime = 1.667f;

    [Plays("hit", "idle", "dimd", "dimd_base", "shake1", "shake2", "shake3", "shake4", "change", "reset2")]
    public SkeletonAnimation skeleton;

    public SceneObject removeText;
    public SoundPlayer dimdSound;
    public CurveMovement curve;

    /// <summary>The middle of the pot, and how far it reaches to each side.</summary>
    public Transform pot;

    public float potReach = 1;

    Action? onPotEnter, onPotExit;
    Routine? change, flight;

    /// <summary>
    /// Compares only the horizontal distance; a bubble exactly at the reach counts as outside.
    /// </summary>
    bool IsInPot => MathF.Abs(Transform.Position.X - pot.Position.X) < potReach;

    public void Initialize(PosType posType, int colorIndex, Action? onPotEnter, Action? onPotExit)
    {
        this.onPotEnter = onPotEnter;
        this.onPotExit = onPotExit;
        SetIdle();
        SetSkin(posType, colorIndex);
    }

    public void Move(Vector3 targetPos, float duration)
    {
        curve.duration = duration;
        curve.Move(targetPos);
        flight = StartRoutine(WatchRim());
    }

    /// <summary>
    /// Ends the watch too. After a flight that never crossed the rim it would otherwise still be
    /// waiting, and fire during a later one.
    /// </summary>
    public void Stop()
    {
        curve.Stop();
        flight?.Stop();
    }

    public void SetIdle() => Play("idle", true);

    /// <summary>
    /// The skin is named after the colour, so index 2 in the pot gives "Orange". Beside the pot the
    /// index is ignored.
    /// </summary>
    public void SetSkin(PosType posType, int colorIndex) => skeleton.Skin = posType == PosType.Center ? $"{(PICK_HIT_KIND)colorIndex}" : BaseSkin;

    public void OnShake(PosType posType) => Play(posType == PosType.Center ? "shake1" : "shake2");

    public void OnShakeMove(StateType stateType) => Play(stateType == StateType.Disable ? "shake4" : "shake3");

    public void OnHit() => Play("hit");

    public void OnReset(PosType posType) => Play(posType == PosType.Center ? "hit" : "reset2");

    public void OnStateDisable(PosType posType)
    {
        if (posType == PosType.Center)
            return;
        Play("dimd_base", true);
        skeleton.Skin = BaseSkin;
    }

    public void OnStateChange()
    {
        // True if no change was ever started or the last one is done; a call during a change
        // doesn't restart it.
        if (change is not { IsDone: false })
            change = StartRoutine(Change());
    }

    protected override void OnEnable() => removeText.SetActive(false);

    void Play(string animation, bool loops = false) => skeleton.SetAnimation(0, animation, loops);

    IEnumerator Change()
    {
        dimdSound.Play();
        Play("change");
        removeText.SetActive(true);
        yield return Wait.Seconds(changeTime);
        Play("dimd", true);
        removeText.SetActive(false);
    }

    IEnumerator WatchRim()
    {
        bool wasInPot = IsInPot;
        // Ends at the first crossing, so a flight reports one at most. On the way out the base
        // skin is set here; on the way in the colour is left to the callback.
        yield return Wait.While(() => IsInPot == wasInPot);
        if (wasInPot)
            skeleton.Skin = BaseSkin;
        (wasInPot ? onPotExit : onPotEnter)?.Invoke();
    }
}
