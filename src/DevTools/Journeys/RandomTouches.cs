namespace Pelmora.DevTools;

using System.Globalization;
using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Scene;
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
sealed class RandomTouches(Traveller player) : Journey(player)
{
    const string BackKey = "the back key";
    const int Finger = 1, Rounds = 6, AnswersPerMishap = 50, EverythingOpen = 80;
    const double RoundTime = 600, LongestStandstill = 240, LongestWayHome = 1500;

    /// <summary>After so many seconds in which presses have changed nothing, it may be something to wipe or drag.</summary>
    const double Puzzled = 20;

    /// <summary>For so many seconds after a mishap the log may complain about the line.</summary>
    const double Aftermath = 30;

    readonly Random random = new(Chance.Range(0, int.MaxValue));
    readonly Dictionary<string, int> presses = [];
    readonly Queue<string> lastDeeds = [];
    readonly HashSet<string> places = [];
    (string Place, long Spins) situation;
    double since, lastMishap = double.MinValue;
    bool isLineBad;
    int mishaps;

    protected override bool MeetsOffers => true;

    protected override bool MeetsMissions => true;

    static bool IsAtHome =>
        Scenes.Active == SceneSystem.LobbyScene && !LoadingScreenSystem.Instance.IsLoading && PopupSystem.Instance.Count == 0
        && SceneObject.FindFirst<LobbyManager>() is { CurrentState: LobbyManager.State.Execute };

    public override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, EverythingOpen);
        (newcomer.Coins, newcomer.Pearls, newcomer.Tickets) = (500_000_000, 20_000, 30);
    }

    public override void Run()
    {
        Player.TakesErrors = Judge;
        Player.Stepped += Disturb;
        for (int round = 0; round < Rounds; round++)
        {
            isLineBad = true;
            for (double end = Clock.RealNow + RoundTime; Clock.RealNow < end;)
                Act(homeward: false);
            isLineBad = false;
            Server.Faults.Clear();
            FindWayHome();
            CheckWallet();
        }
        Console.WriteLine($"{presses.Values.Sum()} presses on {presses.Count} things in {places.Count} places, {mishaps} mishaps");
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
        CheckProgress();
        SlotMachine? machine = SceneObject.FindFirst<SlotMachine>() is { Info: not null } found ? found : null;
        Component[] things = [.. Touchables.Everywhere().Where(Traveller.CanTouch)];
        int luck = random.Next(100);
        if (luck < (homeward ? 40 : 5))
            PressBackKey();
        else if (luck < 70 && Clock.RealNow - since > Puzzled)
            Stroke(AnyPixel(), AnyPixel());
        else if (luck < 12 && !homeward)
            Stroke(AnyPixel(), luck < 9 ? AnyPixel() : null);
        else if (!homeward && luck < 55 && machine?.MachineUI?.GetSpinButton() is { } spin && things.Contains(spin))
            PressSpin(spin);
        else if (things.Length > 0)
            Press(things.MinBy(thing => (presses.GetValueOrDefault(NameOf(thing)) + 1) * (0.2 + random.NextDouble()))!);

        // Mostly at a player's pace, and now and then far quicker than anything can open or close.
        Player.Pass(random.Next(4) == 0 ? 0.02 : 0.2 + random.NextDouble());
    }

    /// <summary>Features would hardly ever come in the few spins of a visit.</summary>
    void PressSpin(Button spin)
    {
        MachineSheet? sheet = MachineSheets.Find(int.Parse(Machine.Info.ID!));
        CheatInfo.cheatkey = sheet is not null && random.Next(4) == 0 ? sheet.Scenarios.ElementAt(random.Next(sheet.Scenarios.Count())).Id : -1;
        Press(spin);
        CheatInfo.cheatkey = -1;
    }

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
        if (lastDeeds.Count > 8)
            lastDeeds.Dequeue();
    }

    void CheckProgress()
    {
        (string Place, long) now = (Traveller.Place, SceneObject.FindFirst<SlotMachine>()?.Info?.SpinResult.UpdatedCount ?? 0);
        if (now != situation)
            (situation, since) = (now, Clock.RealNow);
        if (places.Add($"{Scenes.Active} {SceneObject.FindFirst<SlotMachine>()?.Name} {SceneObject.FindAll<PopupBehaviour>().LastOrDefault()?.Name}"))
            Player.Look(now.Place);
        if (Clock.RealNow - since > LongestStandstill)
            throw new JourneyException($"There is no way out of {now.Place}; last: {string.Join(", ", lastDeeds)}");
    }

    void Disturb()
    {
        if (Server.Faults.Happened > mishaps)
        {
            (lastMishap, mishaps) = (Clock.RealNow, Server.Faults.Happened);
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

    /// <summary>An exception is never the line's fault.</summary>
    void Judge(LogEntry error)
    {
        bool isProvoked = Server.Faults.Happened > mishaps || Clock.RealNow - lastMishap < Aftermath;
        if (!isProvoked || error.Text.Contains("   at ", StringComparison.Ordinal))
            Report($"{error.Text.Split('\n')[0]} ({Traveller.Place}; last: {string.Join(", ", lastDeeds)})");
    }
}
