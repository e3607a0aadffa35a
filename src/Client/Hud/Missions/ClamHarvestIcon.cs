namespace Keltro.UI;

/// <summary>The icon of the clam harvest, where won pickaxes fly to.</summary>
public class ClamHarvestIcon : BaseMissionIcon
{
    public ClamHarvestDisplay display;

    public override MissionIconType Type => MissionIconType.ClamHarvest;

    public override BaseMissionDisplay Display => display;

    public override void UpdateInfo(bool isProgressive) => display.Show(isProgressive);

    public override void Unlock() => display.Unlock();

    public override void Switch(bool showBadge)
    {
        display.ShowBadge = showBadge;
        base.Switch(showBadge);
    }
}
