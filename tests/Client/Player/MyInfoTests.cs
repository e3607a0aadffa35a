/*
 * Checks how the static player record MyInfo takes in server data and tells its listeners. Listen
 * writes the change events into Story, so a test sees both which values were announced and in what
 * order. MyInfo is shared state, and Initialize replaces its parts when the account changes.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.User;
using Nibo;

public class MyInfoTests : PlayerTest
{
    [Fact]
    public void ARecordTellsOnlyWhatHasChangedAndInOrder()
    {
        Listen();
        MyInfo.Update(new UserData { coin = 5, pearl = 6, ticket = 7, spins = 9, level = new LevelData { current = 3, xp = 10, next_xp = 20 } });
        Assert.Equal("coins:5 pearls:6 tickets:7 level:3", Story.Take());

        MyInfo.Update(new UserData { coin = 5, pearl = 1, ticket = 7 });
        // Coins and tickets are the same as before and stay silent. The missing level leaves level
        // 3 and its goal of 20 in place.
        Assert.Equal("pearls:1", Story.Take());
        Assert.Equal((3, 20.0), (MyInfo.Level, MyInfo.NextXP));
    }

    [Fact]
    public void ABrokenViewDoesNotCutARecordInHalf()
    {
        // This handler is added ahead of the one from Listen, so it throws first; the later
        // handler and the remaining fields must still get their turn.
        MyInfo.OnCoinsChanged += _ => throw new InvalidOperationException("broken view");
        Listen();
        MyInfo.Update(new UserData { coin = 5, pearl = 6, vip_class = 2 });
        Assert.Equal("coins:5 pearls:6", Story.Take());
        Assert.Equal(VipClassType.silver, MyInfo.VipClass.Type);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void ASwitchOfAccountsLeavesNothingOfTheOldOneButTheBalances()
    {
        MyInfo.Coin = 100;
        MyInfo.Position = 1020;
        MyInfo.Booster.Update(new UserData { pearl_booster_end_ts = Now + 100 });
        MyBooster old = MyInfo.Booster;
        old.onXpRemainSeconds += _ => Story.Add("tick");
        Listen();

        MyInfo.Initialize();
        Wait(2);
        MyInfo.Coin++;

        // Initialize dropped the listeners, so the added coin is not told. The old booster has
        // also stopped counting: it still shows 100 after two seconds.
        Assert.Equal("", Story.Take());
        Assert.Equal((101, MyInfo.POSITION_LOBBY_OCEAN), (MyInfo.Coin, MyInfo.Position));
        Assert.Equal((100, 0), (old.SecondaryCurrenciesRemainSec, MyInfo.Booster.SecondaryCurrenciesRemainSec));
    }

    /// <summary>
    /// At 05:00 the day before is still running, so 07:00 on the same date is already day 1.
    /// </summary>
    [Theory]
    [InlineData("2026-03-02T05:30", "2026-03-02T05:45", 0)]
    [InlineData("2026-03-02T05:00", "2026-03-02T07:00", 1)]
    [InlineData("2026-03-02T06:00", "2026-03-03T05:59", 0)]
    [InlineData("2026-03-02T06:00", "2026-03-09T06:00", 7)]
    public void DaysOfPlayBeginAtSixOClockUniversalTime(string registered, string now, int days)
    {
        MyInfo.registedTimeStmap = ToUnix(registered);
        // The clock starts a second early, so that the wait ticks it onto the exact time.
        GlobalTime.Instance.SetTimeStamp(ToUnix(now) - 1);
        Wait(1);
        Assert.Equal(days, MyInfo.PlayDays);
    }

    /// <summary>
    /// Null, an empty name and 0 fall back to slot 1020.
    /// </summary>
    [Theory]
    [InlineData("1033", "1033")]
    [InlineData("0", "1020")]
    [InlineData("", "1020")]
    [InlineData(null, "1020")]
    public void TheTutorialHasASlotEvenWhenTheServerNamesNone(string? named, string expected)
    {
        MyInfo.Update(new TutorialSlotData { slotid = named, back_to_slot_after_swimmer_tuto = 1 });
        Assert.Equal((expected, true), (MyInfo.Tutorial.tutorialSlotID, MyInfo.Tutorial.backToSlotAfterSwimmerTuto));
    }

    /// <summary>
    /// The Z marks the time as universal; without it the local zone would be used.
    /// </summary>
    static long ToUnix(string time) => DateTimeOffset.Parse(time + "Z").ToUnixTimeSeconds();

    void Listen()
    {
        MyInfo.OnCoinsChanged += value => Story.Add($"coins:{value}");
        MyInfo.OnPearlsChanged += value => Story.Add($"pearls:{value}");
        MyInfo.OnTicketsChanged += value => Story.Add($"tickets:{value}");
        MyInfo.OnLevelChanged += value => Story.Add($"level:{value}");
    }
}
