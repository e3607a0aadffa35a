/*
 * Shows one face, a multiplier or a jackpot's name, on top of a number of the board.
 * SlotMachine1058 calls OnPlayMultiple or OnPlayJackpot, which choose the face and then share Play
 * for place, sound and animation. The block stays until OnStop shrinks it away or OnStopImmediatly
 * removes it at once.
 */
namespace SlotGame.Machine.S1058;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lies on the mega ball's number, and shows the multiplier or jackpot that it has brought.</summary>
public sealed class MultiBlock1058 : Component
{
    public const string ANIM_HASH_IDLE = "Idle", ANIM_HASH_MULTI_HIT = "MultiHit", ANIM_HASH_JACKPOT_HIT = "JackpotHit";

    /// <summary>The multiplier of the first face.</summary>
    const int normalizeIndexValue = Sheet1058.LowestMultiplier;

    [Plays(ANIM_HASH_IDLE, ANIM_HASH_MULTI_HIT, ANIM_HASH_JACKPOT_HIT)] public Animator anim;
    public SceneObject[] multiObjs = [];
    public SceneObject[] jackpotObjs = [];

    /// <summary>Seconds in which it goes.</summary>
    public float idleTransitionTime = 0.3f;

    public SoundPlayer multiBlockSound;

    public void Initialize() => HideObject();

    public void HideObject()
    {
        // No face has the index -1, so none is left showing.
        multiObjs.ShowOnly(-1);
        jackpotObjs.ShowOnly(-1);
    }

    public void OnMultipleValue(long multiValue)
    {
        // Clears the jackpot names too, since ShowOnly on one array leaves the other as it was.
        HideObject();
        // 2 gives face 0, 9 gives face 7.
        multiObjs.ShowOnly(multiValue - normalizeIndexValue);
    }

    public void OnJackpotValue(int jackpotIndex)
    {
        HideObject();
        jackpotObjs.ShowOnly(jackpotIndex);
    }

    public void OnPlayMultiple(long multiValue, Vector3 pos)
    {
        OnMultipleValue(multiValue);
        Play(pos, ANIM_HASH_MULTI_HIT);
    }

    public void OnPlayJackpot(int jackpotIndex, Vector3 pos)
    {
        OnJackpotValue(jackpotIndex);
        Play(pos, ANIM_HASH_JACKPOT_HIT);
    }

    public IEnumerator OnStop()
    {
        anim.SetTrigger(ANIM_HASH_IDLE);
        // Switching off at once would cut the idle clip short.
        yield return Wait.Seconds(idleTransitionTime);
        OnStopImmediatly();
    }

    public void OnStopImmediatly()
    {
        HideObject();
        SceneObject.SetActive(false);
    }

    void Play(Vector3 pos, string trigger)
    {
        // Place and face are set before the block is switched on.
        Transform.Position = pos;
        SceneObject.SetActive(true);
        multiBlockSound.Play();
        anim.SetTrigger(trigger);
    }
}
