namespace SlotGame.Machine.S1039;

using Pelmora.Engine;

/// <summary>A developer's two switches: whether the grids of the bonanza add and multiply at the same time.</summary>
public sealed class LinkFeatureDebug1039 : Component
{
    public LinkFeature1039 linkFeature;
    public Toggle sumToggle;
    public Toggle mulToggle;

    protected override void Start()
    {
        sumToggle.SetWithoutEvent(linkFeature.sumAtOnce);
        sumToggle.changed.Add(isOn => linkFeature.sumAtOnce = isOn);
        mulToggle.SetWithoutEvent(linkFeature.multiplierAtOnce);
        mulToggle.changed.Add(isOn => linkFeature.multiplierAtOnce = isOn);
    }
}
