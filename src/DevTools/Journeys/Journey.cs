namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.LoadingScreen;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// A way through the whole game, from the first picture on. Its steps are what players do, and what they can rely on. Each class of
/// this kind is found by <see cref="Journeys"/>, and so by the tests.
/// </summary>
public abstract partial class Journey(Traveller player)
{
    protected const double LoadingTime = 30, LongestSpin = 900;

    /// <summary>More than pass from one of the lobby's requests to the next.</summary>
    const int QuietFrames = 3;

    Action<string>? noteState;

    protected Traveller Player { get; } = player;

    /// <summary>Plays what a machine waits for, during <see cref="AwaitAsPlayer"/>.</summary>
    protected AutoPlayer Hand { get; } = new(Chance.Range(0, int.MaxValue));

    protected static SlotMachine Machine => SceneObject.FindFirst<SlotMachine>()!;

    /// <summary>The machines in the lobby.</summary>
    protected static IEnumerable<string> Slots =>
        MyInfo.SlotGame.GetSlotDatas(MySlotGame.DEFAULT_ORDER).Where(slot => MyInfo.SlotGame.CreateSlotCardInfo(slot) is not null).Select(slot => slot.slotid);

    static LobbyManager Lobby => SceneObject.FindFirst<LobbyManager>()!;

    static bool IsLobbyQuiet =>
        Scenes.Active == SceneSystem.LobbyScene && !LoadingScreenSystem.Instance.IsLoading && Lobby is { CurrentState: LobbyManager.State.Execute }
        && PopupSystem.Instance.Count == 0 && !PopupSystem.Instance.IsLoading();

    /// <summary>Nothing keeps the player from pressing the spin button.</summary>
    protected static bool CanSpin =>
        SceneSystem.IsGameSceneInActive && !LoadingScreenSystem.Instance.IsLoading && SceneObject.FindFirst<SlotMachine>() is
        {
            CurrentState: SlotMachineState.IDLE, AutoSpin: false, Info: { IsFreespin: false, IsRespin: false, IsLinkRespin: false },
        }
        machine && !machine.IsPause() && PopupSystem.Instance.Count == 0;

    /// <exception cref="JourneyException">It doesn't get to its end.</exception>
    public abstract void Run();

    protected void LogInAsGuest()
    {
        Player.Press("PLAY AS GUEST", LoadingTime);
        AwaitLobby();
    }

    /// <summary>The game begins anew, and knows only what the server tells it.</summary>
    protected void StartAgain()
    {
        SceneSystem.LoadIntro();
        MyInfo.Initialize();
        Player.Await("the title", () => Scenes.Active == SceneSystem.IntroScene, LoadingTime);
    }

    protected void Enter(int machine)
    {
        BeginToEnter(machine);
        AwaitMachine();
    }

    protected void BeginToEnter(int machine) => Player.Press($"the card of {machine}", FindCard(machine), 5);

    /// <summary>Scrolls the lobby to it.</summary>
    protected SlotCardSkin FindCard(int machine)
    {
        SlotListView cards = Lobby.GameLobby.SlotListView;
        SlotCardSkin? card = null;
        cards.GoTo($"{machine}", 0.2f);
        Player.Await($"the lobby has machine {machine}", () => cards.IsStop() && (card = cards.GetSlotCard($"{machine}")?.CurrentSkin) is not null, 5);
        return card!;
    }

    protected void AwaitMachine() => AwaitAsPlayer("the machine is ready", () => CanSpin, LoadingTime);

    protected void GoHome()
    {
        Player.Press("the way home", SceneObject.FindFirst<Keltro.UI.TopUI>()!.homeButtonBasic, 5);
        AwaitLobby();
    }

    /// <summary>
    /// As soon as it is seen, the lobby asks the server for offers and more, one after the other. It is open when that is over, so that
    /// nothing a journey changes on the server gets into those answers.
    /// </summary>
    protected void AwaitLobby()
    {
        int frames = 0;
        AwaitAsPlayer("the lobby is open", () => (frames = IsLobbyQuiet ? frames + 1 : 0) > QuietFrames, LoadingTime);
    }

    /// <summary>Spins, and waits for everything that follows. Returns the states that the machine went through.</summary>
    /// <param name="scenario">By its number in the machine's sheet.</param>
    protected List<string> Spin(int scenario = -1)
    {
        List<string> states = PressSpin(scenario);
        AwaitEnd(scenario > 0 ? $"the spin of scenario {scenario} ends" : "a spin ends");
        return states;
    }

    protected void AwaitEnd(string what) => AwaitAsPlayer(what, () => CanSpin, LongestSpin);

    /// <summary>Waits, and meanwhile plays whatever a machine waits for.</summary>
    protected void AwaitAsPlayer(string what, Func<bool> isThere, double seconds)
    {
        Player.Stepped += Hand.Step;
        try { Player.Await(what, () => isThere() && !Hand.IsBusy, seconds); }
        finally { Player.Stepped -= Hand.Step; }
    }

    /// <summary>The states are noted as the machine goes through them, until the next press.</summary>
    protected List<string> PressSpin(int scenario = -1)
    {
        SlotMachine machine = Machine;
        List<string> states = [];
        if (noteState is not null)
            machine.OnStateChange.Remove(noteState);
        machine.OnStateChange.Add(noteState = states.Add);
        Button button = machine.MachineUI!.GetSpinButton();
        AwaitAsPlayer("the spin button is free", () => CanSpin && button.Interactable && Traveller.CanTouch(button), LoadingTime);
        CheatInfo.cheatkey = scenario;
        Player.Press("the spin button", button, 5);
        Player.Await("the machine spins", () => states.Contains(SlotMachineState.SPIN_START), 5);
        Player.Pass(0.05);
        CheatInfo.cheatkey = -1;
        return states;
    }
}
