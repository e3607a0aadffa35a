/*
 * Reports how far a player has come to two logs, Attribution and Analytics. TakeNews calls
 * LogMilestones once it has raised the spin count and set isLevelUp, and OnMoreCoins calls
 * LogFirstAllin; IsFirst holds back repeats with a flag stored remotely.
 */
namespace Keltro.Game;

using Keltro.User;

/// <summary>How far players get, for those who want to know.</summary>
partial class GameManager
{
    const string FirstAllinKey = "first_allin";
    const string SpinsOfWeekKey = "d7s600";
    const int SpinsOfFirstDay = 400;
    const int SpinsOfWeek = 600;

    /// <summary>As on entering.</summary>
    int playDays;

    void LogMilestones(long level)
    {
        // The exact match fits a single value of a count that goes up by one, so no flag is
        // stored. The test for 600 below stays true on later spins and needs IsFirst.
        if (MyInfo.spins == SpinsOfFirstDay && playDays == 0)
        {
            KeltroGameLog.Attribution.D0Spin400();
            KeltroGameLog.Analytics.D0Spin400();
        }
        else if (MyInfo.spins >= SpinsOfWeek && playDays == 7 && IsFirst(SpinsOfWeekKey))
        {
            KeltroGameLog.Attribution.D7Spin600();
            KeltroGameLog.Analytics.D7Spin600();
        }
        // The level stays the same over many spins; isLevelUp limits the report to the spin that
        // reached it.
        if (isLevelUp && level == 100)
        {
            KeltroGameLog.Attribution.Lv100();
            KeltroGameLog.Analytics.Lv100();
        }
        else if (isLevelUp && level == 75)
        {
            KeltroGameLog.Attribution.Lv75();
            KeltroGameLog.Analytics.Lv75();
        }
    }

    static void LogFirstAllin()
    {
        if (!IsFirst(FirstAllinKey))
            return;
        KeltroGameLog.Attribution.FirstAllin();
        KeltroGameLog.Analytics.FirstAllin();
    }

    /// <summary>Once for each player, who may play on another device.</summary>
    static bool IsFirst(string key)
    {
        // Asking also sets the flag, so test other conditions first, as LogMilestones does.
        if (KeltroPrefs.GetRemoteValue(key, "0") == "1")
            return false;
        KeltroPrefs.SetRemoteValue(key, "1");
        return true;
    }
}
