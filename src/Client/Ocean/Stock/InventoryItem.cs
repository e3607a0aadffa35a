/*
 * Shows one kind of fish as a card in an inventory row and passes taps on to the Inventory that
 * owns it. Setup fills a card and wires its clicks. FishCount is the card's record, and the label
 * only changes when SetCount draws it. ScaleUp and ScaleDown both run through Grow, and Clear
 * readies a used card for its next kind.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Keltro.Ocean;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>One kind in a row of the inventory. It grows into the row with its first fish, and shrinks away with its last.</summary>
public class InventoryItem : Component
{
    public const float GrowTime = 0.395f;

    public InventoryIconContainer manageIconContainer;
    public LayoutElement layoutElement;
    public float initialPreferredWidth;

    Inventory? list;

    public ManageItemCount FishCount { get; private set; }

    public void Setup(ManageItemCount record, Inventory list)
    {
        FishCount = record;
        this.list = list;
        manageIconContainer.SetIcon(FishIconSystem.Instance.GetFishIcon(record.type, record.id));
        manageIconContainer.WaitToClick(OnIconClick, OnDetailClick);
        SetCount(0);
        SetNew(false);
    }

    public void OnIconClick()
    {
        // A card that is shrinking away can still be tapped, and at zero there is nothing left to
        // take.
        if (FishCount.count > 0)
            list?.RemoveOne(this);
    }

    public void OnDetailClick() => list?.DetailItem(this);

    /// <summary>
    /// Changes only the record. The label keeps the old number until SetCount is called, with
    /// whatever delay the caller chooses.
    /// </summary>
    public void AddOne() => FishCount = FishCount with { count = FishCount.count + 1 };

    public void RemoveOne()
    {
        FishCount = FishCount with { count = FishCount.count - 1 };
        SetCount(0);
        // The card goes back to its list only when it has shrunk, so that the row closes up
        // smoothly.
        if (FishCount.count == 0)
            ScaleDown(() => list?.ReturnItem(this));
    }

    public void ScaleUp(Transform? spawnEffect)
    {
        spawnEffect?.SetParent(Transform.GetChild(0), false);
        Grow(new Vector3(0, 1, 1), Vector3.One);
    }

    public void ScaleDown(Action onComplete) => Grow(Vector3.One, Vector3.Zero).OnComplete(onComplete);

    public void SetCount(float delay) => manageIconContainer.SetCount(FishCount.count, delay);

    public void SetNew(bool value) => manageIconContainer.SetNew(value);

    public void Clear()
    {
        Tweens.Kill(this);
        manageIconContainer.Clear();
        FishCount = default;
        // A card that has shrunk away has no width, and would stay invisible when used again.
        SetSize(Vector3.One);
    }

    Tween Grow(Vector3 from, Vector3 to)
    {
        Tweens.Kill(this);
        SetSize(from);
        return Tweens.To(() => from, SetSize, to, GrowTime).SetTarget(this);
    }

    void SetSize(Vector3 scale)
    {
        Transform.LocalScale = scale with { Z = 1 };
        // The width follows the scale, so at X = 0.5 the card takes half its initial width and its
        // neighbours slide along.
        layoutElement.preferredSize.X = initialPreferredWidth * scale.X;
    }
}
