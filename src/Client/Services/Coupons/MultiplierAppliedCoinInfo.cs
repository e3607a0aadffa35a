namespace Keltro;

/// <summary>What a coin pack holds under one sale or coupon.</summary>
public class MultiplierAppliedCoinInfo
{
    public string itemid = "";
    public long coin;
    public bool isActivated;
}
