namespace SlotGame.Machine.S1060;

public sealed class KenoUI1060 : KenoPanels;

public sealed class HotCold1060 : HotCold;

/// <summary>Its light climbs with the hits while they come.</summary>
public sealed class PayTable1060 : KenoPayTable
{
    public override void ShowHitBar(int hitCount)
    {
        foreach (PayTable row in payTables)
            row.OnHitBarActive(row.GetHitCount() == hitCount);
    }
}
