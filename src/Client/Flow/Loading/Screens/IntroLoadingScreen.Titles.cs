namespace Keltro.LoadingScreen;

using Nibo;
using Pelmora.Engine;

partial class IntroLoadingScreen
{
    /// <summary>For when no other picture has its time.</summary>
    public SceneObject fallbackTitleView;
    public List<TitleView> titleViews = [];

    /// <summary>Shows the first picture whose time it is and whose slot is open.</summary>
    void SetupTitleView()
    {
        long now = GlobalTime.Instance.GetTimeStamp();
        TitleView? chosen = titleViews.Find(view => view.IsDue(now) && MaintenanceSystem.Instance.GetSlotData(view.slotID) is null);
        foreach (TitleView view in titleViews)
            view.target.OrNull()?.SetActive(view == chosen);
        fallbackTitleView.SetActive(chosen is null);
    }

    /// <summary>A title picture for some days, which advertises a slot.</summary>
    [AuthoredRecord]
    public sealed class TitleView
    {
        public SceneObject? target;
        public string slotID = "";
        public TimeInfo startTime = new();
        public TimeInfo endTime = new();

        public bool IsDue(long now) => target.Exists() && startTime.ToTimeStmap() <= now && now < endTime.ToTimeStmap();
    }

    /// <summary>A date and time where the player is.</summary>
    [AuthoredRecord]
    public sealed class TimeInfo
    {
        public uint year;
        public uint month;
        public uint day;
        public uint hour;
        public uint min;

        /// <summary>Unix seconds; 0 for a date that there isn't.</summary>
        public long ToTimeStmap() => DateTime.TryParseExact(
            FormattableString.Invariant($"{year:0000}-{month:00}-{day:00} {hour:00}:{min:00}"), "yyyy-MM-dd HH:mm",
            global::System.Globalization.CultureInfo.InvariantCulture, global::System.Globalization.DateTimeStyles.AssumeLocal, out DateTime time)
            ? new DateTimeOffset(time).ToUnixTimeSeconds() : 0;
    }
}
