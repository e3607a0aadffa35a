namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.LoadingScreen;
using Keltro.Popup;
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
    const double LoadingTime = 30, LongestSpin = 400;

    protected Traveller Player { get; } = player;

    protected static SlotMachine Machine => SceneObject.FindFirst<SlotMachine>()!;

    /// <summary>The machines in the lobby.</summary>
    protected static IEnumerable<string> Slots =>
        MyInfo.SlotGame.GetSlotDatas(MySlotGame.DEFAULT_ORDER).Where(slot => MyInfo.SlotGame.CreateSlotCardInfo(slot) is not null).Select(slot => slot.slotid);

    static LobbyManager Lobby => SceneObject.FindFirst<LobbyManager>()!;

    /// <summary>Nothing keeps the player from pressing the spin button.</summary>
    static bool CanSpin =>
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

    protected void Enter(int machine)
    {
        BeginToEnter(machine);
        AwaitMachine();
    }

    protected void BeginToEnter(int machine)
    {
        SlotListView cards = Lobby.GameLobby.SlotListView;
        SlotCardSkin? card = null;
        cards.GoTo($"{machine}", 0.2f);
        Player.Await($"the lobby has machine {machine}", () => cards.IsStop() && (card = cards.GetSlotCard($"{machine}")?.CurrentSkin) is not null, 5);
        Player.Press($"the card of {machine}", card!, 5);
    }

    protected void AwaitMachine() => Player.Await("the machine is ready", () => CanSpin, LoadingTime);

    protected void GoHome()
    {
        Player.Press("the way home", SceneObject.FindFirst<Keltro.UI.TopUI>()!.homeButtonBasic, 5);
        AwaitLobby();
    }

    protected void AwaitLobby() => Player.Await("the lobby is open", () =>
        Scenes.Active == SceneSystem.LobbyScene && !LoadingScreenSystem.Instance.IsLoading && Lobby is { CurrentState: LobbyManager.State.Execute } && PopupSystem.Instance.Count == 0, LoadingTime);

    /// <summary>Spins, and waits for everything that follows. Returns the states that the machine went through.</summary>
    /// <param name="scenario">By its number in the machine's sheet.</param>
    protected List<string> Spin(int scenario = -1)
    {
        List<string> states = PressSpin(scenario);
        AwaitEnd(scenario > 0 ? $"the spin of scenario {scenario} ends" : "a spin ends");
        return states;
    }

    protected void AwaitEnd(string what) => AwaitAsPlayer(what, () => CanSpin, LongestSpin);

    /// <summary>Waits, and takes the first choice wherever there is one, and the reward of a challenge.</summary>
    protected void AwaitAsPlayer(string what, Func<bool> isThere, double seconds)
    {
        while (!isThere())
        {
            Player.Await(what, () => isThere() || FindChoice() is not null, seconds);
            if (FindChoice() is not { } choice)
                continue;
            Player.Press("a choice", choice, 5);
            Player.Await("the choice counts", () => FindChoice() is null, 20);
        }
    }

    static Button? FindChoice()
    {
        Button[] choices = SceneObject.FindFirst<ChoicePopup>()?.choices ?? SceneObject.FindFirst<GameChallengeCompletePopup>()?.GetComponentsInChildren<Button>().ToArray() ?? [];
        return choices.FirstOrDefault(choice => choice.IsInteractable && Traveller.CanTouch(choice));
    }

    /// <summary>The states are noted as the machine goes through them.</summary>
    protected List<string> PressSpin(int scenario = -1)
    {
        SlotMachine machine = Machine;
        List<string> states = [];
        machine.OnStateChange.Add(states.Add);
        CheatInfo.cheatkey = scenario;
        Player.Press("the spin button", machine.MachineUI!.GetSpinButton(), 5);
        Player.Await("the machine spins", () => states.Count > 0, 1);
        Player.Pass(0.05);
        CheatInfo.cheatkey = -1;
        return states;
    }
}
