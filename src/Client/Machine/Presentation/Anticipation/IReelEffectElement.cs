namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>What an anticipation effect does as it comes and goes. Lies on the effect's own object.</summary>
public interface IReelEffectElement
{
    void OnShowEffect(SceneObject target, int presetIndex, int reelIndex);

    /// <param name="duration">Seconds until the object is gone.</param>
    /// <param name="isSuccess">The reel has brought the missing symbol.</param>
    void OnHideEffect(SceneObject target, float duration, bool isSuccess);
}
