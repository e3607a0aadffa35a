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
    const int MostTries = 40, Patience = 4, MostReturns = 2;
    const double LongestWayBack = 300, Pace = 1.5, Calm = 3;

    readonly Dictionary<(string Button, string Path), int> presses = [];
    readonly HashSet<string> seen = [], tried = [], exits = [];
    int popupsOpened, idleTurns;
    bool hasShown, wasCutShort;

    static Transform? Board => SceneObject.Find(TestDesk.BoardName)?.Transform;

    static bool IsBusy => PopupSystem.Instance.Count > 0 || PopupSystem.Instance.IsLoading() || Board?.Children.FirstOrDefault() is { } first && !Traveller.CanTouch(first);

    static IEnumerable<Component> InReach => Touchables.Everywhere().Where(thing => !thing.Transform.IsChildOf(Board!.Parent!) && Traveller.CanTouch(thing));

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
                Player.Await("the button is enabled", () => ButtonOf(words).IsInteractable, LoadingTime);
                Player.Press("the button", ButtonOf(words), LoadingTime);
                Follow(words);
                ComeAgain(words);
            }
        // It may come at the end of an animation during which nothing is open.
        if (scene.Shows is not null && !hasShown)
            Follow("afterwards");
        if (scene.Shows is not null && !hasShown)
            Report($"no {scene.Shows.Name} was seen");
        Console.WriteLine($"{buttons.Length} buttons, {presses.Values.Sum()} presses on {tried.Count} things behind them");
    }

    static Button ButtonOf(string words) => Board!.FindChild(words)!.GetComponent<Button>()!;

    /// <summary>For what was left untried because something closed the popup.</summary>
    void ComeAgain(string words)
    {
        for (int visit = 0; visit < MostReturns && wasCutShort && ButtonOf(words).IsInteractable; visit++)
        {
            Player.Press("the button", ButtonOf(words), LoadingTime);
            Player.Pass(Calm);
            PlayThrough();
        }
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
        if (popup is ErrorPopup or WarningPopup { titleToggle.ActiveObject.Name: "Title_Network" })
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
        if (scene.PressesFirst is { } first)
            Player.Press(first, LoadingTime);
        PlayThrough();
    }

    void PlayThrough()
    {
        wasCutShort = false;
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

    /// <summary>First what hasn't been tried; when nothing new has come for a while, the ways out.</summary>
    void Act(bool isCurious)
    {
        if (isCurious && FindUntried() is [var untried, .. var others])
        {
            idleTurns = 0;
            string kind = KindOf(untried);
            Press(untried);
            Player.Pass(Pace / 2);
            if ((HasLeft || !IsBusy) && others.Length > 0 && exits.Add(kind))
                wasCutShort = true;
            return;
        }
        if (isCurious && ++idleTurns < Patience)
            return;
        idleTurns = 0;
        if (isCurious && InReach.LastOrDefault(thing => IsWayOut(thing) && !tried.Contains(PathOf(thing))) is { } wayOut)
        {
            Press(wayOut);
            return;
        }
        string before = Traveller.Place;
        Player.PressBackKey();
        Player.Pass(Pace);
        if (before == Traveller.Place && InReach.MinBy(thing => presses.GetValueOrDefault((Doing, PathOf(thing)))) is { } leastUsed)
            Press(leastUsed);
    }

    /// <summary>
    /// Behind each of the scene's buttons a thing may do something else, and is tried anew. Tabs lead away from what the button
    /// has staged, so they come last and only once.
    /// </summary>
    Component[] FindUntried() =>
    [
        .. from thing in InReach
           let path = PathOf(thing)
           let isTab = thing.GetComponent<Toggle>() is not null
           where !IsWayOut(thing) && !(isTab ? tried.Contains(path) : presses.ContainsKey((Doing, path)))
           orderby exits.Contains(KindOf(thing)), isTab, tried.Contains(path)
           select thing,
    ];

    static bool IsWayOut(Component thing) => thing.Name.Contains("close", StringComparison.OrdinalIgnoreCase) || thing.GetComponentInChildren<Text>()?.Content == "SKIP";

    /// <summary>The same for all rows of a list.</summary>
    static string KindOf(Component thing) => string.Concat(PathOf(thing).Where(letter => !char.IsDigit(letter)));

    void Press(Component thing)
    {
        string path = PathOf(thing);
        presses[(Doing, path)] = presses.GetValueOrDefault((Doing, path)) + 1;
        tried.Add(path);
        Log.Info($"{Doing}: pressing {path}");
        Player.Press(path, thing, 0);
    }

    /// <summary>From its popup down, with numbers, since neighbours often have the same name.</summary>
    static string PathOf(Component thing) =>
        thing.Transform.Parent is not { } parent || thing.GetComponent<PopupBehaviour>() is not null ? thing.Name
        : $"{PathOf(parent)}/{thing.Name} {parent.Children.Take(thing.Transform.SiblingIndex).Count(other => other.Name == thing.Name)}";
}
