namespace Pelmora.DevTools;

using System.Collections.Concurrent;
using System.Globalization;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>What must hold wherever he is.</summary>
partial class RandomTouches
{
    const double LongestStandstill = 240;

    /// <summary>A link that fills its whole grid is one state of a minute and a half.</summary>
    const double LongestHalt = 150;

    /// <summary>So often the books are compared in the midst of play; on its way to the lobby the game would read them anew.</summary>
    const double TimeBetweenAudits = 60;

    /// <summary>Some come from the server's threads.</summary>
    readonly ConcurrentQueue<string> errors = new();

    readonly HashSet<string> places = [], machines = [];
    (string Place, long Spins) situation;
    (string? State, long Spins) play;
    double since, lastCheck, lastAudit, halt;
    int audits;

    /// <summary>How far the game's coins are from the server's, and where that began: an audit may come much later.</summary>
    (long Coins, string Since) difference;

    /// <summary>What the machine remembers, such as wilds that stay, may rule out the scenario that is forced upon it.</summary>
    static bool IsAboutScenario(string error) => error.StartsWith("Machine ", StringComparison.Ordinal);

    void TakeErrors()
    {
        while (errors.TryDequeue(out string? error))
            if (!IsAboutScenario(error))
                Report($"{error} ({Traveller.Place}; last: {LastDeeds})");
    }

    void NoteDifference()
    {
        long coins = MyInfo.Coin - ReadOnServer(books => books.Coins);
        if (coins != difference.Coins)
            difference = (coins, string.Create(CultureInfo.InvariantCulture, $"{Clock.RealNow:0.0} {Traveller.Place}, after {lastDeeds.LastOrDefault()}"));
    }

    void Audit()
    {
        bool wasBad = isLineBad;
        isLineBad = false;
        Server.Faults.Clear();
        if (CompareBooks())
        {
            lastAudit = Clock.RealNow;
            audits++;
        }
        isLineBad = wasBad;
    }

    /// <summary>False when that must wait: a popup that has opened meanwhile may hold what the player has yet to take.</summary>
    bool CompareBooks()
    {
        try
        {
            CheckWallet();
            return true;
        }
        catch (JourneyException) when (PopupSystem.Instance.Count > 0) { return false; }
        catch (JourneyException e) { throw new JourneyException($"{e.Message}; since {difference.Since}; last: {LastDeeds}"); }
    }

    void CheckProgress()
    {
        SlotMachine? machine = OpenMachine;
        if (machine?.Info.ID is { } id)
            machines.Add(id);
        long spins = machine?.Info.SpinResult.UpdatedCount ?? 0;
        (string Place, long) now = (Traveller.Place, spins);
        if (now != situation)
            (situation, since) = (now, Clock.RealNow);
        if (places.Add($"{Scenes.Active} {SceneObject.FindAll<PopupBehaviour>().LastOrDefault()?.Name}"))
            Player.Look(now.Place);
        if (Clock.RealNow - since > LongestStandstill)
            throw new JourneyException($"There is no way out of {now.Place}; last: {LastDeeds}");
        CheckPlay(machine, spins);
    }

    /// <summary>The bars around a machine always lead somewhere, even when the machine itself has stopped for good.</summary>
    void CheckPlay(SlotMachine? machine, long spins)
    {
        (string?, long) now = (machine?.CurrentState, spins);
        bool canSpin = machine?.CurrentState == SlotMachineState.IDLE && machine.MachineUI?.GetSpinButtonInteractable() == true;
        if (machine is null || canSpin || now != play)
            (play, halt) = (now, 0);
        else if (PopupSystem.Instance.Count == 0)
            halt += Clock.RealNow - lastCheck;
        lastCheck = Clock.RealNow;
        if (halt > LongestHalt)
            throw new JourneyException($"The machine doesn't go on: {Traveller.Place}; last: {LastDeeds}");
    }
}
