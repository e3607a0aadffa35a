/*
 * Fills one page of picture slots from the whole list and shows which of them is chosen. Setup
 * gives the page its place in that list and hands the slots their pictures; a press comes back
 * through OnPressed to OnItemClick, which reports the place in the whole list and redraws the
 * marks.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame.Sound;
using VisibleState = GameProfilePopupEditIconPageItem.VisibleState;

/// <summary>One page of the pictures to choose from.</summary>
public class GameProfilePopupEditIconPage : Component
{
    public List<GameProfilePopupEditIconPageItem> items = [];
    public SoundPlayer clickSound;

    Action<int>? onInfoSelected;

    /// <summary>The place of its first picture among all.</summary>
    public int InfoOffset { get; private set; }

    public void Setup(int pageIndex, List<UserIconInfo> infos, Action<int> onInfoSelected)
    {
        this.onInfoSelected = onInfoSelected;
        // With 8 slots a page, page 2 begins at 16, and its slot 3 shows infos[19].
        InfoOffset = pageIndex * items.Count;
        foreach ((int index, GameProfilePopupEditIconPageItem item) in items.Index())
        {
            // Slots past the end of the list are only cleared, so they keep no picture and no
            // handler.
            item.Clear();
            bool isUsed = InfoOffset + index < infos.Count;
            if (isUsed)
                item.Setup(index, infos[InfoOffset + index], OnPressed);
            item.SetDefaultVisibleState(isUsed && item.Info.IsCurrent ? VisibleState.Now : VisibleState.Default);
        }
    }

    public void OnItemClick(int itemIndex)
    {
        onInfoSelected?.Invoke(itemIndex + InfoOffset);
        // Reset may bring a place on another page, such as -3 or 12 of 8; then no slot matches and
        // all fall back to their default marks.
        for (int i = 0; i < items.Count; i++)
            items[i].SetVisibleState(i == itemIndex ? VisibleState.Choice : items[i].DefaultVisibleState);
    }

    /// <summary>Shows a choice that may have been made on another page.</summary>
    public void Reset(int infoIndex) => OnItemClick(infoIndex - InfoOffset);

    void OnPressed(int itemIndex)
    {
        clickSound.Play();
        OnItemClick(itemIndex);
    }
}
