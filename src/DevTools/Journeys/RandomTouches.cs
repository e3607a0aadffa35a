namespace Pelmora.DevTools;

using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Players;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// An hour of pressing whatever can be pressed, and the back key, while one answer in fifty is late, lost or garbled. Nothing may
/// go wrong but what was provoked, every screen has a way out, and the books are right. <c>--seed</c> gives another hour.
/// </summary>
[LongJourney]
class RandomTouches(Traveller player) : Journey(player)
{
    const string BackKey = "the back key";
    const int Finger = 1, AnswersPerMishap = 50, EverythingOpen = 80;
    const double RoundTime = 600, LongestStandstill = 240, LongestWayHome = 1500;

    /// <summary>A link that fills its whole grid is one state of a minute and a half.</summary>
    const double LongestHalt = 150;

    /// <summary>After so many seconds in which presses have changed nothing, it may be something to wipe or drag.</summary>
    const double Puzzled = 20;

    /// <summary>So often the books are compared in the midst of play; on its way to the lobby the game would read them anew.</summary>
    const double TimeBetweenAudits = 60;

    /// <summary>After so many seconds in popups it is time for something else.</summary>
    const double Bored = 20;

    readonly Random random = new(Chance.Range(0, int.MaxValue));
    readonly Dictionary<string, int> presses = [];
    readonly Queue<string> lastDeeds = [];

    /// <summary>Some come from the server's threads.</summary>
    readonly ConcurrentQueue<string> errors = new();

    readonly HashSet<string> places = [], machines = [];
    (string Place, long Spins) situation;
    (string? State, long Spins) play;
    double since, lastFree, lastCheck, lastAudit, halt;
    bool isLineBad;
    int spins, audits, mishaps;

    /// <summary>Each is ten minutes of touches, the way back to the lobby, and a look at the books.</summary>
    protected virtual int Rounds => 6;

    protected override bool MeetsOffers => true;

    protected override bool MeetsMissions => true;

    string LastDeeds => string.Join(", ", lastDeeds);

    static bool IsAtHome =>
        Scenes.Active == SceneSystem.LobbyScene && !LoadingScreenSystem.Instance.IsLoading && PopupSystem.Instance.Count == 0
        && SceneObject.FindFirst<LobbyManager>() is { CurrentState: LobbyManager.State.Execute };

    public override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, EverythingOpen);
        (newcomer.Coins, newcomer.Pearls, newcomer.Tickets) = (500_000_000, 20_000, 30);
        newcomer.Bonuses.DailyBonusDay = 0;
    }

    public override void Run()
    {
        Player.TakesErrors = error => errors.Enqueue(error.Text.Split('\n')[0]);
        Player.Stepped += Disturb;
        for (int round = 0; round < Rounds; round++)
        {
            // A new day brings its bonus, news and missions.
            if (round > 0)
                Now = Now.AddDays(1);
            isLineBad = true;
            for (double end = Clock.RealNow + RoundTime; Clock.RealNow < end;)
                Act(homeward: false);
            isLineBad = false;
            Server.Faults.Clear();
            FindWayHome();
            CompareBooks();
            Player.Check("the player's level", ReadOnServer(books => books.Level), MyInfo.Level);
            Console.WriteLine($"{Clock.RealNow / 60:0} min: {presses.Values.Sum()} presses on {presses.Count} things in {places.Count} places, "
                + $"{spins} spins on {machines.Count} machines, {mishaps} mishaps, {audits} audits");
        }
    }

    void FindWayHome()
    {
        for (double end = Clock.RealNow + LongestWayHome, calm = 0; calm < 5; calm = IsAtHome ? calm + 1 : 0)
        {
            Player.Await("the way to the lobby", () => Clock.RealNow < end, 0);
            if (IsAtHome)
                Player.Pass(1);
            else
                Act(homeward: true);
        }
    }

    void Act(bool homeward)
    {
        CheatInfo.cheatkey = -1;
        if (World.Current!.Services.IsQuitRequested)
            Reopen();
        CheckProgress();
        if (Clock.RealNow - lastAudit > TimeBetweenAudits && (IsAtHome || CanSpin))
            Audit();
        SlotMachine? machine = SceneObject.FindFirst<SlotMachine>() is { Info: not null } found ? found : null;
        Component[] things = [.. Touchables.Everywhere().Where(Traveller.CanTouch)];
        if (PopupSystem.Instance.Count == 0)
            lastFree = Clock.RealNow;
        bool wantsOut = homeward || Clock.RealNow - lastFree > Bored;
        int luck = random.Next(100);
        if (luck < (wantsOut ? 40 : 5))
            PressBackKey();
        else if (luck < 70 && Clock.RealNow - since > Puzzled)
            Stroke(AnyPixel(), AnyPixel());
        else if (luck < 12 && !homeward)
            Stroke(AnyPixel(), luck < 9 ? AnyPixel() : null);
        else if (IsAtHome && !homeward && luck < 50)
            ChooseMachine();
        else if (machine is not null && !homeward && luck < 80 && PopupSystem.Instance.Count == 0)
            Play(machine);
        else if (things.Length > 0)
            Press(things.MinBy(thing => (presses.GetValueOrDefault(NameOf(thing)) + 1) * (0.2 + random.NextDouble()))!);

        // Mostly at a player's pace, and now and then far quicker than anything can open or close.
        Player.Pass(random.Next(4) == 0 ? 0.02 : 0.2 + random.NextDouble());
    }

    void Audit()
    {
        bool wasBad = isLineBad;
        isLineBad = false;
        Server.Faults.Clear();
        CompareBooks();
        isLineBad = wasBad;
        lastAudit = Clock.RealNow;
        audits++;
    }

    void CompareBooks()
    {
        try { CheckWallet(); }
        catch (JourneyException e)
        {
            // A letter's reward that came late waits for the player to take it.
            if (SceneObject.FindFirst<RewardViewPopup>() is null)
                throw new JourneyException($"{e.Message}; last: {LastDeeds}");
        }
    }

    /// <summary>Some buttons end the game, and the next thing a player does is to start it.</summary>
    void Reopen()
    {
        World.Current!.Services.IsQuitRequested = false;
        Note("a new start");
        StartAgain();
    }

    /// <summary>Any of them, while other things are pressed in turn.</summary>
    void ChooseMachine()
    {
        SlotListView cards = SceneObject.FindFirst<SlotListView>()!;
        string[] slots = [.. Slots];
        string slot = slots[random.Next(slots.Length)];
        cards.GoTo(slot, 0.2f);
        Player.Pass(0.5);
        if (cards.GetSlotCard(slot)?.CurrentSkin is { } card && Traveller.CanTouch(card))
            Press(card);
    }

    /// <summary>Spins, stops the reels, and touches what a feature offers.</summary>
    void Play(SlotMachine machine)
    {
        if (machine.MachineUI?.GetSpinButton() is { IsInteractable: true } spin && Traveller.CanTouch(spin))
            PressSpin(machine, spin);
        else if (Touchables.Of(machine).Where(Traveller.CanTouch).ToArray() is { Length: > 0 } parts)
            Press(parts[random.Next(parts.Length)]);
    }

    /// <summary>Features would hardly ever come in the few spins of a visit.</summary>
    void PressSpin(SlotMachine machine, Button spin)
    {
        ScenarioSheet[] scenarios = [.. MachineSheets.Find(int.Parse(machine.Info.ID!))!.Scenarios.Where(scenario => scenario.LowestBet <= machine.Info.TotalBetIndex)];
        if (scenarios.Length > 0 && random.Next(4) == 0)
            CheatInfo.cheatkey = scenarios[random.Next(scenarios.Length)].Id;
        if (machine.CurrentState == SlotMachineState.IDLE)
            spins++;
        Press(spin);
    }

    /// <summary>What the machine remembers, such as wilds that stay, may rule out the scenario that is forced upon it.</summary>
    static bool IsAboutScenario(string error) => error.StartsWith("Machine ", StringComparison.Ordinal);

    void Press(Component thing)
    {
        string name = NameOf(thing);
        presses[name] = presses.GetValueOrDefault(name) + 1;
        Note(name);
        Stroke(Traveller.PixelOf(thing)!.Value, null);
    }

    void Stroke(Vector2 from, Vector2? to)
    {
        InputState input = Player.Host.Input;
        input.SetFinger(Finger, true, from);
        for (int step = 1; step <= (to is null ? 1 : 10); step++)
        {
            Player.Pass(0.03);
            input.MoveFinger(Finger, Vector2.Lerp(from, to ?? from, step / 10f));
        }
        input.SetFinger(Finger, false, to ?? from);
        Player.Pass(0.03);
    }

    void PressBackKey()
    {
        Note(BackKey);
        Player.PressBackKey();
    }

    Vector2 AnyPixel() => Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());

    static string NameOf(Component thing) =>
        $"{thing.GetComponentInParent<PopupBehaviour>()?.GetType().Name ?? Scenes.Active}/{thing.Transform.Parent?.Name}/{thing.Name}";

    void Note(string deed)
    {
        if (deed == BackKey && lastDeeds.LastOrDefault()?.EndsWith(BackKey, StringComparison.Ordinal) == true)
            return;
        lastDeeds.Enqueue(string.Create(CultureInfo.InvariantCulture, $"{Clock.RealNow:0.0} {deed}"));
        if (lastDeeds.Count > 20)
            lastDeeds.Dequeue();
    }

    void CheckProgress()
    {
        SlotMachine? machine = SceneObject.FindFirst<SlotMachine>() is { Info: not null } found ? found : null;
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

    void Disturb()
    {
        while (errors.TryDequeue(out string? error))
            if (!IsAboutScenario(error))
                Report($"{error} ({Traveller.Place}; last: {LastDeeds})");
        if (Server.Faults.Happened > mishaps)
        {
            mishaps = Server.Faults.Happened;
            Note("a mishap");
        }
        if (!isLineBad || !Server.Faults.IsEmpty)
            return;
        FaultKind[] kinds = [FaultKind.Delay, FaultKind.LoseRequest, FaultKind.LoseAnswer, FaultKind.Garble];
        FaultKind kind = kinds[random.Next(kinds.Length)];
        if (kind == FaultKind.Delay)
            MainThread.DelayNext(1 + 7 * random.NextDouble());
        Server.Faults.Add(new Fault(kind) { After = random.Next(2 * AnswersPerMishap), Delay = TimeSpan.Zero });
    }
}
