namespace Keltro;

/// <summary>An offer or deal as the server has made it.</summary>
public class OfferInfo
{
    readonly CommonRewardData[]? benefits;

    public OfferInfo(OfferData data)
    {
        OfferID = data.offer_id;
        OfferType = data.type ?? "";
        ImagePath = data.img_path ?? "";
        BannerImagePath = data.rolling_banner_img_path ?? "";
        ProductID = data.item_id ?? "";
        VipPoint = data.vip_point;
        LoungePoint = data.lounge_point;
        WasPrice = data.price_was;
        Price = data.price;
        Coins = data.coin;
        More = data.more ?? "";
        EndTs = data.end_ts;
        IsPopupVisible = data.is_popup_visible;
        benefits = data.benefit is { Length: > 0 } ? [.. data.benefit] : null;
    }

    public int OfferID { get; }

    public string OfferType { get; }

    public string ImagePath { get; }

    public string BannerImagePath { get; }

    /// <summary>The id under which the store sells it.</summary>
    public string ProductID { get; }

    public long VipPoint { get; }

    public long LoungePoint { get; }

    public float WasPrice { get; }

    public float Price { get; }

    public long Coins { get; }

    /// <summary>What is told about the bonus, such as a percentage.</summary>
    public string More { get; }

    /// <summary>Unix seconds of the server clock.</summary>
    public long EndTs { get; }

    public bool IsPopupVisible { get; }

    public int BenefitCount => benefits?.Length ?? 0;

    public CommonRewardData GetBenefit(int index) => benefits![index];

    public override string ToString() => $"id: {OfferID} type: {OfferType}";
}
