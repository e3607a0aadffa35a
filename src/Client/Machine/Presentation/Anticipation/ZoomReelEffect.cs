namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Brings the reel nearer that may still complete a feature.</summary>
public sealed class ZoomReelEffect : Component
{
    public ZoomEffector zoomEffector;

    protected override void Awake()
    {
        ReelEffect reelEffect = GetComponent<ReelEffect>()!;
        reelEffect.onReelEffecAppear.Add(e => zoomEffector.Play(e.reel.SceneObject));
        reelEffect.onReelEffecDisappear.Add(zoomEffector.Stop);
    }
}
