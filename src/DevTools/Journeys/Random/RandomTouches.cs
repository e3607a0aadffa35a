namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// An hour of pressing whatever can be pressed, and the back key, while answers take their time and one in twenty is lost or
/// garbled. Nothing may go wrong but what was provoked, every screen has a way out, and the books are right. <c>--seed</c> gives
/// another hour of another player.
/// </summary>
[LongJourney]
partial class RandomTouches(Traveller player) : Journey(player)
{
    const int AnswersPerMishap = 20;
    const double LongestWayHome = 1500;

    readonly Random random = new(Chance.Range(0, int.MaxValue));
    bool isLineBad;
    int mishaps;

    /// <summary>Each is some minutes of touches, the way back to the lobby, and a look at the books.</summary>
    protected virtual int Rounds => 6;

    protected virtual double RoundTime => 600;

    protected override bool MeetsOffers => true;

    protected override bool MeetsMissions => true;

    static bool IsAtHome =>
        Scenes.Active == SceneSystem.LobbyScene && !LoadingScreenSystem.Instance.IsLoading && PopupSystem.Instance.Count == 0
        && SceneObject.FindFirst<LobbyManager>() is { CurrentState: LobbyManager.State.Execute };

    static SlotMachine? OpenMachine => SceneObject.FindFirst<SlotMachine>() is { Info: not null } machine ? machine : null;

    public override void Run()
    {
        Player.Host.FrameLength = Draw(frameLengths);
        Player.TakesErrors = error => errors.Enqueue(error.Text.Split('\n')[0]);
        Player.Stepped += Disturb;
        for (int round = 0; round < Rounds; round++)
        {
            Begin(round);
            isLineBad = true;
            for (double end = Clock.RealNow + RoundTime; Clock.RealNow < end;)
            {
                LiveOn();
                Act(homeward: false);
            }
            isLineBad = false;
            Server.Faults.Clear();
            do
                FindWayHome();
            while (!CompareBooks());
            Player.Check("the player's level", ReadOnServer(books => books.Level), MyInfo.Level);
            Console.WriteLine($"{Clock.RealNow / 60:0} min, level {MyInfo.Level}, {MyInfo.Coin:N0} coins, {Now:yyyy-MM-dd}: {presses.Values.Sum()} presses on {presses.Count} things "
                + $"in {places.Count} places, {spins} spins on {machines.Count} machines, {mishaps} mishaps, {audits} audits");
        }
    }

    protected virtual void Begin(int round)
    {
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
        if (IsAtHome || CanSpin)
        {
            NoteDifference();
            if (Clock.RealNow - lastAudit > TimeBetweenAudits)
                Audit();
        }
        Touch(homeward);

        // Mostly at a player's pace, and now and then far quicker than anything can open or close.
        Player.Pass(random.Next(4) == 0 ? 0.02 : 0.2 + random.NextDouble());
    }

    /// <summary>Some buttons end the game, and the next thing a player does is to start it.</summary>
    void Reopen()
    {
        World.Current!.Services.IsQuitRequested = false;
        Note("a new start");
        StartAgain();
    }

    void Disturb()
    {
        TakeErrors();
        if (Server.Faults.Happened > mishaps)
        {
            mishaps = Server.Faults.Happened;
            Note("a mishap");
        }
        if (!isLineBad)
            return;
        MainThread.DelayNext(DrawDelay());
        if (Server.Faults.IsEmpty)
            Server.Faults.Add(new Fault(Draw([FaultKind.LoseRequest, FaultKind.LoseAnswer, FaultKind.Garble])) { After = random.Next(2 * AnswersPerMishap), Delay = TimeSpan.Zero });
    }

    /// <summary>Without one each answer would be there with the next frame, as on no real line.</summary>
    double DrawDelay() => random.NextDouble() * random.Next(100) switch { 0 => 8, < 10 => 3, < 40 => 0.6, _ => 0.15 };

    T Draw<T>(T[] choices) => choices[random.Next(choices.Length)];
}
