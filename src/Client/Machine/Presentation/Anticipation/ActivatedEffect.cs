namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>An anticipation effect that shows on a reel.</summary>
public sealed class ActivatedEffect(int presetIndex, SceneObject effect, float hideDelay, int reelIndex)
{
    public int PresetIndex => presetIndex;

    public SceneObject Effect => effect;

    /// <summary>Seconds that it takes to vanish.</summary>
    public float HideDelay => hideDelay;

    public int ReelIndex => reelIndex;

    internal Routine? hideRoutine;
}
