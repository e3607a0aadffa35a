/*
 * Turns a count of seconds, or in one method of minutes, into short texts for durations. There are
 * two layouts: parts with a letter each, which AppendPart writes into the caller's handler and
 * Finish makes into a string, and the clock that ToClock builds. Methods that know both choose by
 * size, days for long times and the clock below that. Divisions cut, so a unit counts only once it
 * is full.
 */
namespace SlotGame;

using System.Runtime.CompilerServices;

/// <summary>The small operations that every screen needs, on times, objects, pictures and collections.</summary>
public static partial class CommonExtensions
{
    const long Minute = 60;
    const long Hour = 60 * Minute;
    const long Day = 24 * Hour;

    public const string FORMAT_NDays = "{0}DAYS LEFT";
    public const string FORMAT_SUMMARY_DHMS = "{0}:{1}:{2}";
    public const string FORMAT_DIGITS = "00";
    public const string FORMAT_D = "D";
    public const string TIME_SUFFIX_D_BLANK = "d ";
    public const string TIME_SUFFIX_H_BLANK = "h ";
    public const string TIME_SUFFIX_M_BLANK = "m ";
    public const string TIME_SUFFIX_S_BLANK = "s ";

    /// <summary>"25h 1m 1s"; empty when no time is left.</summary>
    public static string ToHMS(this long seconds)
    {
        DefaultInterpolatedStringHandler text = new(0, 0, StringUtils.culture, stackalloc char[64]);
        // The conditions test the whole time and not the part, so zeros after a larger unit stay:
        // 3601 gives "1h 0m 1s".
        AppendPart(ref text, seconds / Hour, TIME_SUFFIX_H_BLANK, seconds >= Hour);
        AppendPart(ref text, seconds / Minute % 60, TIME_SUFFIX_M_BLANK, seconds >= Minute);
        AppendPart(ref text, seconds % 60, TIME_SUFFIX_S_BLANK, seconds > 0);
        return Finish(ref text);
    }

    /// <summary>The largest units that aren't zero, down to minutes: "2d 7h".</summary>
    public static string ToSummeryDHM(this long seconds, int unitCount)
    {
        DefaultInterpolatedStringHandler text = new(0, 0, StringUtils.culture, stackalloc char[64]);
        Append(ref text, seconds / Day, TIME_SUFFIX_D_BLANK);
        Append(ref text, seconds / Hour % 24, TIME_SUFFIX_H_BLANK);
        Append(ref text, seconds / Minute % 60, TIME_SUFFIX_M_BLANK);
        return Finish(ref text);

        // Lowers unitCount only for a part that was written, so zeros don't use it up: 173100
        // seconds with two units give "2d 5m".
        void Append(ref DefaultInterpolatedStringHandler text, long value, string suffix)
        {
            if (AppendPart(ref text, value, suffix, unitCount > 0 && value > 0))
                unitCount--;
        }
    }

    /// <summary>
    /// 172799 seconds still count as 1 day; below one day the clock takes over, and negative time
    /// shows as 00:00:00.
    /// </summary>
    public static string ToNDaysLeft(this long seconds) =>
        seconds >= Day ? string.Format(StringUtils.culture, FORMAT_NDays, seconds / Day) : ToClock(Math.Max(0, seconds));

    /// <summary>Days and hours from two days on, then a clock, and at the end the message if there is one.</summary>
    public static string ToSummaryDHMS(this long seconds, string? endMessage = null) =>
        seconds >= 2 * Day ? seconds.ToSummeryDHM(2)
        : seconds > 0 || string.IsNullOrEmpty(endMessage) ? ToClock(Math.Max(0, seconds))
        : endMessage;

    /// <summary>
    /// From 120 minutes on the rest of the hour is dropped: 150 gives "2h", while 119 stays
    /// "119min".
    /// </summary>
    public static string ToBoosterRewardHM(this long minute) =>
        minute >= 120 ? string.Create(StringUtils.culture, $"{minute / 60}h") : string.Create(StringUtils.culture, $"{minute}min");

    /// <summary>Without the blank after the last part.</summary>
    static string Finish(ref DefaultInterpolatedStringHandler text)
    {
        // Copied before Clear, which gives up the buffer that Text looks into.
        string finished = text.Text.TrimEnd().ToString();
        text.Clear();
        return finished;
    }

    /// <summary>
    /// Hours run on past 24: 100000 seconds give "27:46:40". Callers raise negative values to 0
    /// first.
    /// </summary>
    static string ToClock(long seconds) => string.Format(
        StringUtils.culture, FORMAT_SUMMARY_DHMS,
        (seconds / Hour).ToString(FORMAT_DIGITS, StringUtils.culture),
        (seconds / Minute % 60).ToString(FORMAT_DIGITS, StringUtils.culture),
        (seconds % 60).ToString(FORMAT_DIGITS, StringUtils.culture));

    static bool AppendPart(ref DefaultInterpolatedStringHandler text, long value, string suffix, bool shown)
    {
        if (!shown)
            return false;
        text.AppendFormatted(value, FORMAT_D);
        text.AppendLiteral(suffix);
        return true;
    }
}
