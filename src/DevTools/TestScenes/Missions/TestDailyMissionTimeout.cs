/*
 * Lets a mission run out after 10 seconds and puts a new one in its place, which a single spin
 * completes. LoadMissionResponse stages the answer and keeps its mission and point event in two
 * fields, from which the enter and spin answers are made. PrepareVisit therefore has to make the
 * enter answer before it loads the next mission.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Net;

public sealed class TestDailyMissionTimeout : MissionIconScene
{
    public static readonly TestScene Layout = TestScene.Of<TestDailyMissionTimeout>("The day ends after 10 seconds; a spin fulfils the new mission", (scene, desk) =>
    {
        scene.AddBar(desk);
        desk.Button("SPIN", scene.Spin);
    }) with
    { Rest = 14, Watch = 12, Rounds = 2 };

    const int UnlockLevel = 30, Soon = 10, Span = 100;
    const long Goal = 2_500_000;

    DailyMissionData? latestDailyMissionData;
    TidorBlitzData? latestTidorBlitzData;

    public void Spin()
    {
        // 2,500,000 of 2,500,000 is a full mission, so the base class goes straight on to the
        // claim. Loading it first also renews the two fields that the next line reads.
        LoadMissionResponse(Mission(1, Goal, Goal));
        SpinWith(latestDailyMissionData!, FirstMissionAt(latestTidorBlitzData!, 0));
    }

    protected override void PrepareMissions() => LoadMissionResponse(Mission(4, 78, 90, Soon));

    protected override void PrepareVisit()
    {
        MakeEnterResponse(latestDailyMissionData!, FirstMissionAt(latestTidorBlitzData!, 0));
        PlayOnFirstMachine(latestTidorBlitzData!);

        // What the icon gets when the time of the first mission has run out.
        LoadMissionResponse(Mission(1, 0, Goal));
        // Built when the claim is made, so the 100 seconds of the next mission count from then.
        Fake.LoadedDailyMissionItemClaimResponse = () => MakeClaimResponse(MakeDailyMissionClaimData(1, 3, Mission(2, 0, 100)));
    }

    void LoadMissionResponse(DailyMissionData mission)
    {
        latestDailyMissionData = mission;
        latestTidorBlitzData = NewBlitz(600, 1500);
        // Whatever has ended already would ask for new missions at once.
        Maker.LoadMissionResponse(
            Maker.NewMissionPass(1, 0, 3, Span), mission, Maker.MakeClamHarvestData(FakeTime.Now, FakeTime.Now + Span), latestTidorBlitzData);
    }

    DailyMissionData Mission(int step, long curr, long all, long seconds = Span) =>
        Maker.NewDailyMission(Unlocked, UnlockLevel, step, curr, all, FakeTime.Now + seconds, MissionPassPoints, 127, 1800, FakeTime.Now + Span, 0);
}
