/*
 * Announces a slot by its icon, which is fetched by number and may arrive after the view is shown.
 */
namespace Keltro.Game;

using System.Globalization;
using Pelmora.Engine;
using SlotGame;

/// <summary>Announces a slot of the lobby.</summary>
public class UnlockSlotView : BaseGameUnlock
{
    public Image thumbnail;

    protected override void OnPlay(string slotID)
    {
        // Emptied first, so that an earlier slot's picture isn't seen meanwhile.
        thumbnail.SetPicture(null);
        _ = int.TryParse(slotID, CultureInfo.InvariantCulture, out int id);
        SlotIconSystem.Instance.GetAsync(id, icon =>
        {
            if (IsDestroyed)
                return;
            if (icon is null)
                Stop();
            else
                thumbnail.SetPicture(icon);
        });
    }
}
