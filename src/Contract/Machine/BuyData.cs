namespace SlotGame.Machine;

/// <summary>The offer to buy a feature at once.</summary>
public class BuyData
{
    /// <summary>The lowest bet index at which the offer holds.</summary>
    public int unlock;

    public BuyDataItem[]? list;

    public bool IsOn => list is { Length: > 0 };
}

/// <summary>A feature that can be bought, and its price.</summary>
public class BuyDataItem
{
    public string? feature;
    public long coin;
}
