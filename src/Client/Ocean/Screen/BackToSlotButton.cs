/*
 * Remembers the slot last played and shows its poster each time the button is enabled, so that
 * Play can load that same game. Without a valid last play nothing is remembered and Play does
 * nothing.
 */
namespace Keltro.Lobby;

using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Leads back to the machine from which the player came to the sea.</summary>
public class BackToSlotButton : Component
{
    public SlotCard? slotCard;

    string? currentSlotID;

    public void UpdatePoster()
    {
        SlotPlayInfo played = MyInfo.SlotGame.GetSlotPlayInfo();
        if (!played.IsValid || !slotCard.Exists())
            return;
        currentSlotID = played.slotID;
        // Without card info an empty poster item is used, so the card still gets its slot ID.
        SlotPosterItem poster = MyInfo.SlotGame.CreateSlotCardInfo(MyInfo.SlotGame.GetSlotData(currentSlotID))?.posterItem ?? new();
        slotCard.SetInfo(new SlotCardInfo { slotData = new SlotData { slotid = currentSlotID! }, posterItem = poster }, null);
    }

    public void Play()
    {
        if (currentSlotID is not null)
            SceneSystem.LoadGame(currentSlotID, slotCard?.CurrentSkin);
    }

    protected override void OnEnable() => UpdatePoster();
}
