/*
 * Holds the numbers of the latest server replies for the board and the popup around it. Update
 * copies each reply in and works out the offer in dollars, while a reply that lacks the deluxe
 * part or the extras leaves the earlier ones standing.
 */
namespace Keltro.Popup;

using Keltro.Net.Client;

public enum TopDollarBonusMode
{
    None = -1,
    Normal = 0,
    Deluxe = 1,
}

/// <summary>What the server last said of a game of offers.</summary>
public class TopDollarBonusInfo
{
    const int EXTRA_INDEX_TOP_WINCOINS = 16;
    const int EXTRA_INDEX_BASE_VALUE = 24;

    /// <summary>
    /// Empty until the first reply with extras, so GetExtrasValue gives 0 for each place before
    /// then.
    /// </summary>
    long[] extras = [];

    public TopDollarBonusMode Mode { get; private set; } = TopDollarBonusMode.None;
    public long BaseValue { get; private set; }
    public float VipPoint { get; set; }

    /// <summary>In dollars, each of which is worth the base value.</summary>
    public long OfferValue { get; private set; }

    public long RewardValue { get; private set; }
    public string DeluxeItemID { get; private set; } = "";
    public float DeluxeItemPrice { get; private set; }
    public long DeluxeMaxFeatureValue { get; private set; }

    public void Update(TopDollarBonusResponse reply)
    {
        Mode = (TopDollarBonusMode)reply.mode;
        VipPoint = reply.vip;
        RewardValue = reply.reward;
        if (reply.deluxe is { } deluxe)
        {
            DeluxeItemID = deluxe.itemid ?? "";
            DeluxeItemPrice = deluxe.price;
            DeluxeMaxFeatureValue = deluxe.max;
        }
        // BaseValue and OfferValue also stay as they were, since both are derived from the extras.
        if (reply.extras is null)
            return;
        extras = [.. reply.extras];
        // Read after the new extras are in place; the other way round it would take the base value
        // of the reply before.
        BaseValue = GetExtrasValue(EXTRA_INDEX_BASE_VALUE);
        // Whole dollars, with the remainder dropped: 2,500 coins at a base of 1,000 give 2. A base
        // of 0 gives 0 and avoids a division by zero.
        OfferValue = BaseValue == 0 ? 0 : GetExtrasValue(EXTRA_INDEX_TOP_WINCOINS) / BaseValue;
    }

    /// <summary>What a short answer lacks counts as 0.</summary>
    public long GetExtrasValue(int index) => extras.ElementAtOrDefault(index);

    public int GetExtrasCount() => extras.Length;
}
