namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>The wins that an event counts, by how many total bets they bring.</summary>
public enum BigwinType
{
    none = 0,
    big = 10,
    huge = 30,
    mega = 50,
    epic = 100,
}

/// <summary>What an event's popup and its page of the banner show alike.</summary>
sealed class WinEventView
{
    const int FirstSlot = 1000;
    const float FadeDuration = 0.3f;

    int latestSlotIndex;

    public static string GradeOf(AdminEventData data) => Enum.GetNames<BigwinType>().Contains(data.win_type) ? data.win_type! : nameof(BigwinType.none);

    public static void ShowProgress(AdminEventData data, Text count, Slider bar)
    {
        long curr = Math.Min(data.cur, data.win_count);
        count.Content = $"{curr} / {data.win_count}";
        bar.Value = data.win_count > 0 ? (float)curr / data.win_count : 0;
    }

    /// <summary>An event that isn't about one machine keeps the picture that is there.</summary>
    public void ShowSlot(int slot, Image icon)
    {
        bool isThere = slot < FirstSlot || slot == latestSlotIndex;
        icon.Color = Color.White.WithAlpha(isThere ? 1 : 0);
        if (isThere)
            return;
        SlotIconSystem.Instance.GetAsync(slot, sprite =>
        {
            if (!icon.Exists())
                return;
            latestSlotIndex = slot;
            icon.TweenFade(1, FadeDuration);
            icon.Sprite = sprite ?? icon.Sprite;
        });
    }
}
