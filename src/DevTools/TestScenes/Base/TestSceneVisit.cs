namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Popup;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.Popup;

/// <summary>
/// Presses every button of a test scene, and then whatever that brings up, until the scene is as before. An error in the log fails it,
/// and so do an error popup, a button that brings nothing, and a popup or wait without an end.
/// </summary>
sealed class TestSceneVisit(Traveller player, TestScene scene) : Journey(player)
{
    const int MostTries = 16;
    const double LongestWayBack = 240, Pace = 1.5, Calm = 3;

    readonly Dictionary<string, int> presses = [];
    readonly HashSet<string> seen = [];
    int popupsOpened;
    bool hasShown;

    static Transform? Board => SceneObject.Find(TestDesk.BoardName)?.Transform;

    static bool IsBusy => PopupSystem.Instance.Count > 0 || PopupSystem.Instance.IsLoading() || Board?.Children.FirstOrDefault() is { } first && !Traveller.CanTouch(first);

    bool HasLeft => Scenes.Active != scene.Name || LoadingScreenSystem.Instance.IsLoading;

    public override ServerOptions Arrange(ServerOptions usual) => usual with { Newcomer = Tester.Receive, Features = new(), RationsHeadlines = true };

    public override void Run()
    {
        PopupSystem.Instance.onPopupOpen += Note;
        if (scene.Shows is { } wanted)
            Player.Stepped += () => hasShown = hasShown || SceneObject.FindAll<Component>().Exists(wanted.IsInstanceOfType);
        AwaitScene();
        string[] buttons = [.. Board!.Children.Select(button => button.Name)];
        if (buttons.Length == 0)
            Follow(scene.Name);
        else
            Player.Look(scene.Name);
        for (int round = 0; round < scene.Rounds; round++)
            foreach (string words in buttons)
            {
                Doing = words;
                Player.Pass(scene.Rest);
                popupsOpened = 0;
                Button button = Board!.FindChild(words)!.GetComponent<Button>()!;
                Player.Await("the button is enabled", () => button.IsInteractable, LoadingTime);
                Player.Press("the button", button, LoadingTime);
                Follow(words);
            }
        if (scene.Shows is not null && !hasShown)
            Report($"no {scene.Shows.Name} was seen");
        Console.WriteLine($"{buttons.Length} buttons, {presses.Values.Sum()} presses on {presses.Count} things behind them");
    }

    void AwaitScene()
    {
        Player.Await("the scene", () => !HasLeft, LoadingTime);
        Player.Pass(0.1);
        Player.Await("the scene has loaded", () => SceneObject.FindFirst<BaseTestScene>() is not { IsLoading: true }, LoadingTime);
        Player.Pass(1);
    }

    void Note(PopupBehaviour popup)
    {
        popupsOpened++;
        if (popup is ErrorPopup)
            Report($"an error is shown: {string.Join(" ", popup.GetComponentsInChildren<Text>().Select(text => text.Content))}");
    }

    void Follow(string label)
    {
        Player.Look(label, Calm);
        if (scene.Watch > Calm)
            Player.Look($"{label}, later", scene.Watch - Calm);
        if (scene.OpensPopups && popupsOpened == 0)
            Report("no popup has opened");
        if (!scene.OpensPopups && Board!.Children.Count == 0)
            TryWhatIsShown();
        double end = Clock.RealNow + LongestWayBack, lastBusy = Clock.RealNow;
        for (int tries = 0; Clock.RealNow - lastBusy < Calm; Player.Pass(Pace))
        {
            Player.Await("the way back to the scene", () => Clock.RealNow < end, 0);
            if (HasLeft)
                Return();
            if (!IsBusy)
                continue;
            if (seen.Add(Traveller.Place))
                Player.Look(Traveller.Place);
            Act(isCurious: tries++ < MostTries);
            lastBusy = Clock.RealNow;
        }
    }

    /// <summary>In a scene without buttons or popups, that is what is under test.</summary>
    void TryWhatIsShown()
    {
        if (Touchables.Everywhere().FirstOrDefault(thing => thing is Button && Traveller.CanTouch(thing)) is { } first)
            Press(first);
    }

    /// <summary>Some popups lead into the game.</summary>
    void Return()
    {
        AwaitAsPlayer("the game", () => !LoadingScreenSystem.Instance.IsLoading, LoadingTime);
        PopupSystem.Instance.Clear(clearSequence: true, ignoreCloseAction: true);
        Scenes.Load(scene.Name);
        AwaitScene();
    }

    /// <summary>First what hasn't been tried, but for the crosses; then the ways out.</summary>
    void Act(bool isCurious)
    {
        Transform root = Board!.Parent!;
        Component[] things = [.. Touchables.Everywhere().Where(thing => !thing.Transform.IsChildOf(root) && Traveller.CanTouch(thing))];
        Component? next = isCurious ? things.FirstOrDefault(thing => !presses.ContainsKey(NameOf(thing)) && !thing.Name.Contains("close", StringComparison.OrdinalIgnoreCase)) : null;
        if (next is null)
        {
            string before = Traveller.Place;
            Player.PressBackKey();
            Player.Pass(Pace);
            if (before != Traveller.Place)
                return;
            next = things.Where(Traveller.CanTouch).MinBy(thing => presses.GetValueOrDefault(NameOf(thing)));
        }
        if (next is not null)
            Press(next);
    }

    void Press(Component next)
    {
        string name = NameOf(next);
        presses[name] = presses.GetValueOrDefault(name) + 1;
        Log.Info($"Pressing {name}");
        Player.Press(name, next, 0);
    }

    /// <summary>The same thing counts anew behind each of the scene's buttons, where it may do something else.</summary>
    string NameOf(Component thing) => $"{Doing}: {thing.GetComponentInParent<PopupBehaviour>()?.Name}/{thing.Transform.Parent?.Name}/{thing.Name}";
}
