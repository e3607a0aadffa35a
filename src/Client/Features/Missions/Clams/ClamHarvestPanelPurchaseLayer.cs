/*
 * Lays out the selected clam's offers on cards and sends the bought pickaxes to the counter. Init
 * gives OnBuy to the cards, so it must be set by then. Reset hides the cards, and UpdateContent
 * shows and fills them in turn before it sets IsOpened, which allows going back. After a purchase,
 * CollectPickax plays the cards' exit, the flight and the closing animation.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The packages of pickaxes for a player who has run out; those beyond its cards aren't offered.</summary>
public class ClamHarvestPanelPurchaseLayer : BaseClamHarvestPanelLayer
{
    public float itemPosInterval = 334;
    public float itemOpenDelay = 0.25f;
    public float itemOpenInterval = 0.5f;
    public float closeDelay = 0.5f;
    public List<ClamHarvestPanelPickaxCard> pickaxCards = [];
    public AnimatorParser closeAnimation;

    public Action<ClamHarvestPurchaseItemInfo>? OnBuy { get; set; }
    public bool IsOpened { get; private set; }

    public override void Init() => pickaxCards.ForEach(card => card.Init(OnBuy));

    public override void Reset(bool isBeginning)
    {
        foreach (ClamHarvestPanelPickaxCard card in pickaxCards)
        {
            card.Reset();
            card.SceneObject.SetActive(false);
        }
        IsOpened = false;
    }

    public override bool CanBack() => IsOpened;

    public override IEnumerator UpdateContent()
    {
        yield return Wait.Seconds(itemOpenDelay);
        ClamHarvestClamInfo clam = Harvest.SelectedClamInfo!;
        // A missing offer list counts as empty, and the layer then opens without cards.
        int count = Math.Min(clam.purchaseItemInfos?.Count ?? 0, pickaxCards.Count);
        for (int i = 0; i < count; i++)
        {
            ClamHarvestPanelPickaxCard card = pickaxCards[i];
            card.SceneObject.SetActive(true);
            // Centres the row on 0: at an interval of 334, three cards stand at -334, 0 and 334,
            // and two at -167 and 167.
            card.RectTransform.AnchoredPosition = card.RectTransform.AnchoredPosition with { X = itemPosInterval * (i - (count - 1) / 2f) };
            // The wait itself grows with the index, 0, 0.5 and 1 s, so the third card is filled
            // 1.5 s after the first.
            yield return Wait.Seconds(itemOpenInterval * i);
            card.UpdateContent(clam.clamType, clam.purchaseItemInfos![i]);
        }
        if (count > 0)
            yield return pickaxCards[count - 1].startAnimation.WaitForDuration(0);
        IsOpened = true;
    }

    /// <summary>Freeing the buttons also forgets the choice, so that a later purchase flies from its own card.</summary>
    public void BuyButtonsInteractable(bool value)
    {
        foreach (ClamHarvestPanelPickaxCard card in pickaxCards)
        {
            card.BuyButtonInteractable(value);
            // Blocking the buttons with false keeps the choice, which CollectPickax needs to find
            // the bought card.
            card.IsSelected &= !value;
        }
    }

    public IEnumerator CollectPickax(Vector2 targetPosition, Action onEffectArrival)
    {
        IsOpened = false;
        List<ClamHarvestPanelPickaxCard> shown = pickaxCards.FindAll(card => card.SceneObject.ActiveInHierarchy);
        shown.ForEach(card => card.collectAnimation.SetTrigger());
        ItemGainEffect? flight = null;
        if (shown.FindLast(card => card.IsSelected) is { PurchaseItemInfo: { } package } bought)
        {
            yield return bought.collectAnimation.WaitForDuration(0);
            flight = EffectSystem.Instance.Pickax(
                package.rewardType.ToString(), package.val, bought.Transform.FlatPosition(), targetPosition, onFirstArrived: onEffectArrival);
        }
        // The callback must run in either case: the effect calls it on the first arrival, and this
        // line does when no card was selected or no effect came back.
        if (flight is null)
            onEffectArrival();
        yield return Wait.Seconds(closeDelay);
        closeAnimation.SetTrigger();
        yield return closeAnimation.WaitForDuration(0);
    }
}
