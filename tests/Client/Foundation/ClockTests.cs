/*
 * Checks the clock that carries server time on between messages, using a simulated host whose time
 * moves when a test calls Host.Run or Host.Step. The constructor subscribes Story.Add to the
 * clock's updates before a test sets any time. A test then tells the clock a server time, lets the
 * host run and compares Story.Take() with the seconds that should have been announced.
 */
namespace Pelmora.Tests;

using Nibo;
using Pelmora.Engine;

public class ClockTests : GameTest
{
    readonly GlobalTime clock;

    public ClockTests()
    {
        clock = GlobalTime.Instance;
        clock.onUpdate += now => Story.Add(now);
    }

    [Fact]
    public void TheFirstServerTimeShowsAtOnceAndLaterOnesWithTheNextTick()
    {
        Assert.Equal(0, clock.timeStamp);
        clock.SetTimeStamp(1000);
        Assert.Equal(1000, clock.GetTimeStamp());
        Host.Run(2.5);
        // Half a second after tick 1002 the new time arrives twice. It waits for the next tick, so
        // timeStamp stays 1002 and SecondDiff counts from there: 1010 gives 8, while 900, already
        // past, gives 0 and not -102.
        clock.SetTimeStamp(2000);
        clock.SetTimeStamp(2000);
        Assert.Equal((1002, 8, 0), (clock.timeStamp, clock.SecondDiff(1010), clock.SecondDiff(900)));
        Host.Run(2);
        Assert.Equal("1001 1002 2000 2001", Story.Take());
    }

    /// <summary>The server tells whole seconds, at any moment of them. What seems due before its time would be refused.</summary>
    [Fact]
    public void NeverRunsAheadOfTheServer()
    {
        double begin = Clock.RealNow - 1000.7;
        double ServerTime() => Clock.RealNow - begin;
        List<double> late = [];
        clock.onUpdate += now => late.Add(ServerTime() - now);
        for (int i = 0; i < 60; i++)
        {
            // The cast drops the fraction, so 1000.7 is told as 1000. Runs of 0.37, 0.98 and 1.59
            // seconds vary the moment of telling and add up to 58.8 seconds.
            clock.SetTimeStamp((long)ServerTime());
            Host.Run(0.37 + (0.61 * (i % 3)));
        }
        Assert.True(late is { Count: > 50 } && late.Min() >= 0 && late.Max() < 2, $"{late.Count} ticks, late by {late.Min()} to {late.Max()}");
    }

    [Fact]
    public void CountsEverySecondOfALongRun()
    {
        clock.SetTimeStamp(1000);
        for (int i = 0; i < 4000; i++)
            Host.Step(1, 0.0171);
        // 4000 frames of 0.0171 make 68.4 seconds; losing the remainder of a frame at each tick
        // would end below 1068.
        Assert.Equal(1068, clock.timeStamp);
    }

    /// <summary>The device's own clock may be put right, or wrong, while the program is suspended.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-5000)]
    [InlineData(86400)]
    public void KeepsServerTimeOverASuspension(double clockChange)
    {
        clock.SetTimeStamp(1000);
        Host.Run(1);
        Host.Pause(true);
        Host.UtcNow += TimeSpan.FromSeconds(clockChange);
        Host.Pause(false);
        // A single frame brings the total to 91.7 seconds, announced once as 1091 without the
        // seconds between. Another 0.4 makes 92.1, hence 1092.
        Host.Step(1, 90.7);
        Assert.Equal(1091, clock.timeStamp);
        Host.Run(0.4);
        Assert.Equal("1001 1091 1092", Story.Take());
    }

    /// <summary>Where a sleep halts the steady clock as well, only the device's own tells of it.</summary>
    [Theory]
    [InlineData(5000, 0, 1)]
    [InlineData(5000, 5000, 0)]
    [InlineData(-5000, 0, 0)]
    [InlineData(0, 0, 0)]
    public void SuspectsASleepThatTheSteadyClockHasMissed(double device, double steady, int times)
    {
        Host.Step();
        int told = 0;
        clock.onSleepSuspected += () => told++;
        clock.SetTimeStamp(1000);
        Host.Run(3);
        Host.UtcNow += TimeSpan.FromSeconds(device - steady);
        if (steady > 0)
            Host.Step(1, steady);
        Host.Run(5);
        Assert.Equal(times, told);
    }

    [Fact]
    public void AListenerThatFailsDoesNotStopTheClock()
    {
        clock.onUpdate += _ => throw new InvalidOperationException("a broken badge");
        clock.SetTimeStamp(1000);
        Host.Run(2);
        Assert.Equal(("1001 1002", 2), (Story.Take(), TakeErrors().Length));
    }

    [Fact]
    public void StoppedItStaysSoAndDisposedItStartsWithTheNextServerTime()
    {
        clock.SetTimeStamp(1000);
        clock.StopTime();
        clock.SetTimeStamp(2000);
        Host.Run(1);
        Assert.Equal(1000, clock.timeStamp);
        // The constructor's listener must survive Dispose, or 3001 would not reach the story.
        clock.Dispose();
        clock.SetTimeStamp(3000);
        Host.Run(1);
        Assert.Equal("3001", Story.Take());
    }
}
