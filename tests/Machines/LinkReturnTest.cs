namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>For machines whose link takes a request for each respin, so that a player can leave after any of them.</summary>
public abstract class LinkReturnTest(MachineSheet sheet) : GamePlayTest
{
    protected override bool ClosesOffers => true;

    /// <summary>The link's grid, values and counters, as the player sees them.</summary>
    protected abstract string Shown();

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, sheet.UnlockLevel);

    protected void RunUntil(Func<bool> isThere) => Assert.True(Host.RunUntil(isThere, 300), $"the machine stands in {Machine.CurrentState}");

    protected void Start(string scenario)
    {
        EnterAndWait($"{sheet.Id}");
        PressSpin(Array.Find(sheet.Scenarios, row => row.Name == scenario)!.Id);
    }

    /// <returns>What was shown after each respin but the last.</returns>
    protected List<string> LeaveAfterEveryRespin(string scenario)
    {
        List<string> pictures = [];
        Start(scenario);
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START);
        string reels = Reels();
        while (GoesOnAfter(pictures.Count + 1))
        {
            pictures.Add(Shown());
            Assert.Equal(pictures[^1], ComeBack());
        }

        Assert.NotEmpty(pictures);
        WaitForPlayer(400);
        CheckCoins();
        Assert.Equal(reels, Reels());
        return pictures;
    }

    /// <summary>What was spun before the link, and must be there again after it.</summary>
    protected virtual string Reels() => string.Join(' ', Machine.ReelGroup.ListShown().Select(symbol => symbol.id));

    /// <summary>Waits for the end of a respin, and tells whether it wasn't the last.</summary>
    bool GoesOnAfter(int respin)
    {
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END && Machine.Info.LinkRespinCurrentCount == respin);
        return Machine.Info.IsLinkRespin;
    }

    /// <summary>What is shown just before the link goes on.</summary>
    string ComeBack()
    {
        string? shown = null;
        StartAnew();
        Enter($"{sheet.Id}");
        RunUntil(() => Machine is { Info: not null });
        Machine.OnStateEnd.Add(_ => shown ??= Shown());
        RunUntil(() => shown is not null);
        return shown!;
    }
}
