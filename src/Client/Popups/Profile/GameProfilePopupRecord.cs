/*
 * Shows the biggest win, the total winnings and the congratulations sent, read from the profile
 * that MyInfo already holds, so UpdateContent ends without waiting. Both coin amounts go through
 * Shorten, while the congratulations are written in full.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>What the player can be proud of.</summary>
public class GameProfilePopupRecord : BaseGameProfilePopupLayer
{
    public Text biggestWinText;
    public Text totalWinningsText;
    public Text congratsSentText;

    public override void Reset() => biggestWinText.Content = totalWinningsText.Content = congratsSentText.Content = "";

    public override IEnumerator UpdateContent()
    {
        biggestWinText.Content = Shorten(MyInfo.Profile.MaxWin);
        totalWinningsText.Content = Shorten(MyInfo.Profile.TotWin);
        congratsSentText.Content = $"{MyInfo.Profile.ClapSent}";
        yield break;
    }

    static string Shorten(long coins) => coins.ToKMB(2, false, 1, false);
}
