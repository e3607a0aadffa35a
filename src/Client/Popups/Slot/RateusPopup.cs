/*
 * Asks for a rating and remembers the answer in preferences. CanOpen is the test to make before
 * opening: it combines the player's level, an earlier review and the time since the popup was last
 * closed. Later and Review both end in Close, which stores that time and tells the opener once.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Asks the player to rate the game.</summary>
public class RateusPopup : PopupBackable
{
    const string KEY_HAS_REVIEWED = "k_keltro_hasreviewed", KEY_LATER_REVIEW = "k_keltro_later_review", KEY_OPEN_COUNT = "rate_open_cnt";
    const int LowestLevel = 9, DaysOfPeace = 3, ButtonLater = 1, ButtonReview = 2;

    Action? onComplete;

    public static bool CanOpen => MyInfo.Level >= LowestLevel && !HasReviewed && CanReviewed;

    public static bool HasReviewed
    {
        get => KeltroPrefs.GetLocalValue(KEY_HAS_REVIEWED, 0) == 1;
        set => KeltroPrefs.SetLocalValue(KEY_HAS_REVIEWED, value ? 1 : 0);
    }

    /// <summary>Whether the player's last "later" is long enough ago.</summary>
    public static bool CanReviewed => (Clock.UtcNow - DateTimeOffset.FromUnixTimeSeconds(KeltroPrefs.GetLocalValue(KEY_LATER_REVIEW, 0))).TotalDays >= DaysOfPeace;

    /// <summary>
    /// Makes the player askable again as far as these two keys go; the count of openings stays.
    /// </summary>
    public static void Reset()
    {
        KeltroPrefs.DeleteLocalValue(KEY_HAS_REVIEWED);
        KeltroPrefs.DeleteLocalValue(KEY_LATER_REVIEW);
    }

    public void Open(Action? onCompelte)
    {
        onComplete = onCompelte;
        // A count that can't be read starts from 0, so this opening is stored as 1.
        int count = int.TryParse(KeltroPrefs.GetRemoteValue(KEY_OPEN_COUNT, "0"), out int stored) ? stored : 0;
        KeltroPrefs.SetRemoteValue(KEY_OPEN_COUNT, $"{count + 1}");
    }

    public void Later()
    {
        KeltroGameLog.Quenlo.PopupStar(ButtonLater);
        Close();
    }

    public void Review()
    {
        KeltroGameLog.Quenlo.PopupStar(ButtonReview);
        HasReviewed = true;
        AppService.OpenStore();
        Close();
    }

    /// <summary>The cross means "later" too, or the question would come again with every great win.</summary>
    public override void Close()
    {
        KeltroPrefs.SetLocalValue(KEY_LATER_REVIEW, (int)Clock.UtcNow.ToUnixTimeSeconds());
        // The callback is taken out before it runs, so closing again, even from within it, doesn't
        // call it twice.
        Interlocked.Exchange(ref onComplete, null)?.Invoke();
        base.Close();
    }
}
