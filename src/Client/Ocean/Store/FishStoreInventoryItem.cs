/*
 * Draws one entry of a book as a store card. Setup hands the entry to the form for picture and
 * points and chooses which of the free, lock, owned and price views is on; a click on the form
 * comes back through OnClick and goes on to the callback. Cards are reused, so Setup has to set
 * every view anew.
 */
namespace Keltro.Lobby;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The card of a fish in the store.</summary>
public class FishStoreInventoryItem : Component
{
    public FishStoreInventoryItemForm formView;
    public FishStoreInventoryItemLock lockView;
    public FishStoreInventoryItemCost costView;
    public SceneObject ownedView, newFlag, freeView;
    public ValueText countView;

    Action<BaseBookInfo>? onDetail;
    /// <summary>
    /// Outlives Setup, so drawing the same entry again does not bring the mark back, while the
    /// comparison in WasOpened keeps it from hiding the mark of another entry.
    /// </summary>
    BaseBookInfo? opened;

    public BaseBookInfo? BookInfo { get; private set; }

    public int Index { get; private set; }

    public float Width => RectTransform.Size.X;

    /// <summary>A card that was looked at is no longer new. The player's marks stay until the server hears of the visit.</summary>
    public bool WasOpened(BaseBookInfo entry) => opened == entry;

    public void Setup(int index, BaseBookInfo entry, Action<BaseBookInfo>? onDetail, bool isNew)
    {
        Index = index;
        BookInfo = entry;
        this.onDetail = onDetail;
        // Exactly one of four views results: free beats locked, locked beats owned, and what is
        // left shows its price. An entry that is both owned and locked shows the lock.
        bool isLocked = !entry.IsFree && entry.IsLocked, isOwned = !entry.IsFree && entry.Type == SeaItemType.s && entry.IsOwned;
        formView.Setup(entry, OnClick);
        freeView.SetActive(entry.IsFree);
        lockView.SceneObject.SetActive(isLocked);
        lockView.levelText.Content = $"LV. {entry.MinLevel}";
        ownedView.SetActive(isOwned && !isLocked);
        costView.SceneObject.SetActive(!entry.IsFree && !isOwned && !isLocked);
        FishStoreInventoryItemCost.Draw(entry, costView.coinValue, costView.pearlValue, costView.ticketValue);
        countView.SceneObject.SetActive(entry.Type == SeaItemType.f && entry.CountInThisSea >= 1);
        countView.UpdateValue(entry.CountInThisSea);
        newFlag.SetActive(isNew && !entry.IsFree);
    }

    public void OnClick()
    {
        // Noted before the callback runs. The mark itself goes at the next Setup, when the
        // inventory asks WasOpened.
        opened = BookInfo;
        onDetail?.Invoke(BookInfo!);
    }
}

/// <summary>A card's ground, picture and points.</summary>
public class FishStoreInventoryItemForm : Component
{
    const float LockedAlpha = 0.4f;

    /// <summary>On for a swimmer.</summary>
    public VisibleToggle bgToggle;
    /// <summary>On while the fish can be had.</summary>
    public VisibleToggle blueLockToggle, purpleLockToggle;
    public FishStoreIconContainer iconContainer;
    public Text pointText;

    public void Setup(BaseBookInfo entry, Action onClick)
    {
        // The opposite of isLocked in the card's Setup; change both together, or the picture and
        // the lock view will disagree.
        bool isOpen = entry.IsFree || !entry.IsLocked;
        // Set first, because the next statement picks the lock toggle by it.
        bgToggle.IsOn = entry.Type == SeaItemType.s;
        (bgToggle.IsOn ? purpleLockToggle : blueLockToggle).IsOn = isOpen;
        iconContainer.SetIcon(entry.Icon);
        iconContainer.SetAlpha(isOpen ? 1 : LockedAlpha);
        iconContainer.WaitToClick(onClick);
        pointText.Content = ((long)entry.Point).ToCommaWithSign();
    }
}

public class FishStoreInventoryItemLock : Component
{
    public Text levelText;
}

public class FishStoreInventoryItemCost : Component
{
    public ValueText coinValue, pearlValue, ticketValue;

    /// <summary>Shows those of the three prices that have to be paid.</summary>
    internal static void Draw(BaseBookInfo entry, ValueText coins, ValueText pearls, ValueText tickets)
    {
        foreach ((ValueText text, long price) in (ReadOnlySpan<(ValueText, long)>)[(coins, entry.Coin), (pearls, entry.Pearl), (tickets, entry.Ticket)])
        {
            // A price of zero hides its text, so 500 coins, 0 pearls and 2 tickets show two texts.
            // The value is written in either case.
            text.SceneObject.SetActive(!entry.IsFree && price > 0);
            text.UpdateValue(price);
        }
    }
}
