/*
 * Runs the bottles of the free spin popup. Each time the popup is enabled, ResetBottles makes them
 * whole and queues them in random order; each call of CrackBottle then takes one from the queue.
 */
namespace SlotGame.Machine.S1074;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Announces free spins with bottles that are shot in any order.</summary>
public sealed class FreeSpinPopup1074 : FreeSpinPopup
{
    public string bottleCrackTriggerName = "Crack";
    public Animator[] bottleAnimList = [];
    public ShakeTrigger? bottleShakeTrigger;
    public string bottleShakeID = "ShakePopup";
    public SoundPlayer crackSFX;

    Queue<Animator> bottleAnimQueue = [];

    public void ResetBottles()
    {
        // A copy is shuffled, so bottleAnimList keeps the order in which it was laid out.
        List<Animator> bottles = [.. bottleAnimList];
        foreach (Animator bottle in bottles)
        {
            // Switching a bottle off and on starts its animator over, which undoes the crack of an
            // earlier showing.
            bottle.SceneObject.SetActive(false);
            bottle.SceneObject.SetActive(true);
        }
        bottles.Shuffle();
        bottleAnimQueue = new(bottles);
    }

    public void CrackBottle()
    {
        bottleShakeTrigger.OrNull()?.Shake(bottleShakeID);
        // With the queue empty the popup still shakes, but no bottle breaks and no shot sounds.
        if (!bottleAnimQueue.TryDequeue(out Animator? bottle))
            return;
        bottle.SetTrigger(bottleCrackTriggerName);
        crackSFX.Play();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ResetBottles();
    }
}
