namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>What the animation of coins that fly into a pot calls as they arrive.</summary>
public abstract class PotAnimationCtrl : Component
{
    const string POT_SAVE = "save";

    [Plays(POT_SAVE)] public Animator potAnimator;

    /// <summary>Plays by itself each time that it is shown.</summary>
    public SceneObject potSaveObject;

    public void PotTrailOn()
    {
        potSaveObject.SetActive(false);
        potSaveObject.SetActive(true);
    }

    public void PotSaveOn() => potAnimator.SetTrigger(POT_SAVE);

    protected override void Awake() => potSaveObject.SetActive(false);
}
