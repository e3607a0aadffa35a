/*
 * Explains the reset rules and remembers, in a remote preference, the day on which it was shown.
 * IsOpened tells callers whether to skip the popup; Open sets it and fills the texts from
 * templates. Dates come from ReadNow, so a test date also changes the key and the stored day.
 */
namespace Keltro.Popup;

using System.Globalization;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Announces the coming reset of the VIP points, once on each of the first days of December.</summary>
public class VipResetKickOffPopup : PopupBackable
{
    public const string KEY_IS_VIP_RESET_KICKOFF_OPENED = "k_vr_kickoff";

    const string Never = "0";
    const string Top = "Here is a perfect opportunity for you to get ahead if\nothers on VIP Points at the beginning of {next_year}!";
    const string FirstRule = "{coe}% of the total VIP Points received from {begin_month} {this_year} to {end_month} {this_year}\n+\n";
    const string SecondRule = "{coe}% of VIP Points you earn in {begin_month} {this_year} X Multiplier(based on your VIP Level)";
    const string Bottom = "{this_year} VIP Points will reset on January 1st, {next_year}.\nHowever your VIP Status is GUARANTEED to remain the same!\n"
        + "(WITH THE EXCEPTION OF BLACK DIAMOND, WHICH IS A SPECIAL, ANUUAL STATUS LEVEL.)";

    public Text titleYearText;
    public Text topContentText;
    public Text middleContentText;
    public Text bottomContentText;

    public static DateTimeInfo? FakeNow { get; set; }

    /// <summary>Whether there is nothing to announce today.</summary>
    public static bool IsOpened
    {
        // True outside December 1 to 5, even if the popup was never shown.
        get => ReadNow() is not { Month: 12, Day: <= 5 } || WasShownToday;
        // Setting false forgets the day; setting true stores today, or keeps the stored text if it
        // already names today.
        set => KeltroPrefs.SetRemoteValue(Key, !value ? Never : WasShownToday ? LastShown : Today);
    }

    /// <summary>
    /// One entry a year, so last year's showing doesn't count.
    /// </summary>
    static string Key => $"{KEY_IS_VIP_RESET_KICKOFF_OPENED}_{ReadNow().Year}";

    /// <summary>
    /// December 3 gives "123". Within the five days no such text contains another, so the search in
    /// WasShownToday is exact.
    /// </summary>
    static string Today => $"{ReadNow().Month}{ReadNow().Day}";

    static string LastShown => KeltroPrefs.GetRemoteValue(Key, Never) ?? Never;

    static bool WasShownToday => LastShown.Contains(Today, StringComparison.Ordinal);

    public static DateTime ReadNow() => DateTimeInfo.OrNow(FakeNow);

    public void Open()
    {
        IsOpened = true;
        titleYearText.Content = WithYears("{next_year}");
        topContentText.Content = WithYears(Top);
        // Describe fills in percent and months and leaves the years to WithYears. A missing rule
        // adds no text.
        middleContentText.Content = WithYears(Describe(FirstRule, 0) + Describe(SecondRule, 1));
        bottomContentText.Content = WithYears(Bottom);
    }

    static string WithYears(string template) => template.Replace("{this_year}", $"{ReadNow().Year}").Replace("{next_year}", $"{ReadNow().Year + 1}");

    static string Describe(string template, int index) => MyInfo.VipClass.GetVipResetInfo(index) is not { } rule ? "" : template
        .Replace("{coe}", $"{rule.Percent}").Replace("{begin_month}", MonthName(rule.beginMonth)).Replace("{end_month}", MonthName(rule.endMonth));

    /// <summary>
    /// Month 1 gives "JAN"; a number outside the year gives an empty text.
    /// </summary>
    static string MonthName(int month) => DateTimeFormatInfo.InvariantInfo.AbbreviatedMonthNames.ElementAtOrDefault(month - 1)?.ToUpperInvariant() ?? "";
}
