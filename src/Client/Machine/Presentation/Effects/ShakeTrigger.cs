namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Shakes what a <see cref="ShakeHelper"/> has made known, when it is switched on or when an animation or event says so.</summary>
public sealed class ShakeTrigger : Component
{
    public bool shakeOnEnable;
    public bool stopOnDisable = true;
    public string shakeID = "";

    public void Shake(string id) => ShakeHelper.Shake(id);

    public void Stop(string id) => ShakeHelper.Stop(id);

    public void StopAndShake(string id) => ShakeHelper.StopAndShake(id);

    protected override void OnEnable()
    {
        if (shakeOnEnable)
            ShakeHelper.StopAndShake(shakeID);
    }

    protected override void OnDisable()
    {
        if (stopOnDisable)
            ShakeHelper.Stop(shakeID);
    }
}
