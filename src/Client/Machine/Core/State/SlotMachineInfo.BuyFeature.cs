namespace SlotGame.Machine;

/// <summary>The offer to buy a feature at once.</summary>
partial class SlotMachineInfo
{
    /// <summary>The player has bought the feature; the next spin plays it.</summary>
    public bool buyFeaturePurchased;

    public bool IsBuyFeatureOn { get; private set; }

    /// <summary>The lowest bet index at which the offer holds.</summary>
    public int BuyFeatureUnlockIndex { get; private set; }

    public string? BuyFeatureType { get; private set; }

    public long BuyFeaturePrice { get; private set; }

    /// <summary>What the next spin asks the server for.</summary>
    public string? BuyFeatureValue => buyFeaturePurchased ? BuyFeatureType : null;

    public void SetBuyFeature(BuyData? buyData)
    {
        IsBuyFeatureOn = buyData is { IsOn: true };
        if (!IsBuyFeatureOn)
            return;
        BuyDataItem offer = buyData!.list![0];
        BuyFeatureUnlockIndex = buyData.unlock;
        BuyFeatureType = offer.feature;
        BuyFeaturePrice = offer.coin;
    }
}
