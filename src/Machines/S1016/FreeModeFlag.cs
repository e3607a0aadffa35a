/*
 * Keeps track of the one flag that is current: DispalyFlag plays its entry and queues the looping
 * idle, and HideFlag plays its exit, queues the halt and forgets it.
 */
namespace SlotGame.Machine.S1016;

using Pelmora.Engine;
using static SlotGame.Machine.S1016.SlotMachine1016;

/// <summary>Names the kind of free spins that is being played.</summary>
public sealed class FreeModeFlag : Component
{
    public const string ANIM_IN = "in", ANIM_IDLE = "idle", ANIM_OUT = "out", ANIM_HALT = "halt";

    [Plays(ANIM_IN, ANIM_IDLE, ANIM_OUT, ANIM_HALT)] public SkeletonAnimation both, clone, high;

    SkeletonAnimation? currentFlag;

    public void DispalyFlag(ChoiceFeature feature)
    {
        SkeletonAnimation? flag = feature switch { ChoiceFeature.High => high, ChoiceFeature.Cloned => clone, ChoiceFeature.Both => both, _ => null };
        // Asking for the current flag again doesn't restart its entry. A different flag doesn't
        // play out the old one, so call HideFlag first.
        if (flag is null || flag == currentFlag)
            return;
        flag.SetAnimation(0, ANIM_IN, false);
        flag.AddAnimation(0, ANIM_IDLE, true);
        currentFlag = flag;
    }

    public void HideFlag()
    {
        currentFlag?.SetAnimation(0, ANIM_OUT, false);
        currentFlag?.AddAnimation(0, ANIM_HALT, false);
        currentFlag = null;
    }
}
