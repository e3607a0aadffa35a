/*
 * Builds the row of benefits inside the offer popup. ShowBenefits turns the offer's benefits and
 * VIP points into copies of the template items, and puts lounge points on a separate list.
 * AddExtraBenefits later adds a pooled button that leads to that list. ClearBenefits takes both
 * away again and runs on reset and on disable, so each opening starts with an empty row.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>What comes with the coins.</summary>
partial class OfferPopup
{
    public RectTransform? benefitContainer;
    public OfferBenefitItem itemGolden;
    public OfferBenefitItem itemObsidian;
    public OfferBenefitItem itemPearl;
    public OfferBenefitItem itemPearlBooster;
    public OfferBenefitItem itemTicket;
    public OfferBenefitItem itemTicketBooster;
    public OfferBenefitItem itemXPBooster;
    public OfferBenefitItem itemVipPoint;

    /// <summary>
    /// These are copies that the popup owns and destroys, while the button below is borrowed from a
    /// pool and must go back there.
    /// </summary>
    readonly List<OfferBenefitItem> benefitItems = [];
    readonly List<RewardInfo> extraBenefitsInfo = [];
    ExtraBenefitsButton? extraBenefitsButton;

    static AssetBundleTemplatePoolSystem<ExtraBenefitsButton> ButtonPool => AssetBundleTemplatePoolSystem<ExtraBenefitsButton>.Instance;

    /// <summary>
    /// Evaluated afresh on each use from the current offer, so Open must have set info first.
    /// </summary>
    IEnumerable<CommonRewardData> Benefits => Enumerable.Range(0, info.BenefitCount).Select(info.GetBenefit);

    public void ClearBenefits()
    {
        benefitItems.ForEach(item => item.SceneObject.Destroy());
        benefitItems.Clear();
        if (extraBenefitsButton.Exists())
            ButtonPool.Return(extraBenefitsButton);
        // Forgetting the returned button makes the next AddExtraBenefits fetch one, instead of
        // using one that is back in the pool.
        extraBenefitsButton = null;
    }

    /// <summary>Called by the opening animation. A button that would lead to an empty list stays away.</summary>
    public void AddExtraBenefits()
    {
        if (extraBenefitsInfo.Count == 0)
            return;
        // A repeated call keeps the button it has, so the row doesn't gain a second one.
        extraBenefitsButton ??= ButtonPool.Get(benefitContainer);
        extraBenefitsButton?.Setup(extraBenefitsInfo);
    }

    /// <summary>
    /// The first benefit of that kind decides. If there is none, value is 0 and the result false,
    /// which tells it apart from a benefit worth 0.
    /// </summary>
    public bool TryGetBenefitValue(string rwd, out long value)
    {
        CommonRewardData? benefit = Benefits.FirstOrDefault(benefit => benefit.rwd == rwd);
        value = benefit?.val ?? 0;
        return benefit is not null;
    }

    void ShowBenefits()
    {
        // Cleared before the container is checked, so that a view without one keeps nothing of the
        // previous offer.
        extraBenefitsInfo.Clear();
        if (!benefitContainer.Exists())
            return;
        // Lounge points alone also keep the container visible, because their button is placed in
        // it.
        benefitContainer.SceneObject.SetActive(info.BenefitCount > 0 || info.VipPoint > 0 || info.LoungePoint > 0);
        foreach (CommonRewardData benefit in Benefits)
            AddBenefitItem(benefit.rwd ?? "", benefit.val, "");
        if (info.VipPoint > 0)
            AddBenefitItem(RewardData.VIP_POINT, info.VipPoint, MyInfo.VipClass.Type.ToString());
        if (info.LoungePoint > 0)
            extraBenefitsInfo.Add(RewardInfo.New(RewardType.lounge_point, info.LoungePoint));
    }

    void AddBenefitItem(string rwd, long val, string extra)
    {
        // A combined booster yields two items with the same value, one for pearls and one for
        // tickets. A kind not listed here yields none.
        OfferBenefitItem[] templates = rwd switch
        {
            RewardData.GOLDEN => [itemGolden],
            RewardData.OBSIDIAN => [itemObsidian],
            RewardData.PEARL => [itemPearl],
            RewardData.TICKET => [itemTicket],
            RewardData.XP_BOOSTER => [itemXPBooster],
            RewardData.PEARL_TICKET_BOOSTER => [itemPearlBooster, itemTicketBooster],
            RewardData.VIP_POINT => [itemVipPoint],
            _ => [],
        };
        foreach (OfferBenefitItem template in templates)
        {
            OfferBenefitItem item = template.CopyObject(benefitContainer);
            item.SetValue(rwd, val, extra);
            benefitItems.Add(item);
        }
    }
}
