/*
 * Opens error, warning and question dialogs through Popups and checks their wording, their buttons
 * and what follows when they close. The constructor builds both templates by hand and wires the
 * fields the dialogs write to, so the tests can read them back. Callbacks leave words in Story
 * through Note, and Outcome joins those words with the scene or loading screen reached. Show,
 * Press, Title and Buttons do the same work for the warning tests in short text form.
 */
namespace Pelmora.Tests;

using Keltro.LoadingScreen;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>The dialogs that tell of trouble.</summary>
public class DialogTests : PopupTest
{
    /// <summary>
    /// Field initializers run before the constructor body, so this holds the source from before it
    /// is replaced; Dispose puts it back because the source is static.
    /// </summary>
    readonly Func<string, SceneObject?> source = Scenes.Source;

    public DialogTests()
    {
        // Gives an empty scene for whatever name is asked, so a scene change can complete without
        // authored scenes.
        Scenes.Source = name => SceneObject.Blueprint(name);
        MyInfo.Initialize();
        ScriptedServer.Install();
        LoadingScreens.AddTemplates();
        LoadingScreenSystem.Instance.Initialize("Loading", 1280, 720, ScreenMatchMode.Expand, 100, 40);
        LoadingScreenSystem.Instance.PreloadAndCaching(_ => { });
        ErrorPopup error = Template<ErrorPopup>("ErrorPopup");
        (error.messageText, error.buttonText) = (Label(error, "message"), Label(error, "button"));

        WarningPopup warning = Template<WarningPopup>("WarningPopup");
        warning.messageText = Label(warning, "message");
        warning.titleText = Label(warning, "title");
        warning.closeButton = Part(warning, "x");
        warning.singelButton = Part(warning, "single");
        warning.confirmButtons = Part(warning, "pair");
        warning.buttonText = Label(warning, "ok");
        warning.positivieText = Label(warning, "yes");
        warning.negativeText = Label(warning, "no");
        warning.titleToggle = warning.SceneObject.AddComponent<VisibleToggle>();
        // Title reports the name of the active target, so these names appear in the expected texts
        // below.
        warning.titleToggle.targets = [Part(warning, "Title_Network"), Part(warning, "Title_Basic")];
    }

    public override void Dispose()
    {
        Scenes.Source = source;
        base.Dispose();
    }

    static SceneObject Part(PopupBehaviour popup, string name) => new(name, popup.Transform, rect: true);

    static Text Label(PopupBehaviour popup, string name) => Part(popup, name).AddComponent<Text>();

    void Note(string word) => Story.Add(word);

    /// <summary>What happens until nothing more does, and where that leads: the way to the lobby stops at its first question.</summary>
    string Outcome() => $"{Run()}>{SceneObject.FindFirst<LobbyLoadingScreen>()?.Name ?? Scenes.Active}";

    /// <summary>
    /// Text that looks technical, and empty text, is replaced by a general message, while plain
    /// text is shown as it is. The session text is matched with its case: "invalid sessid" offers
    /// RELOAD and leads to the intro, but "Invalid sessid" is shown unchanged and leads to the
    /// lobby.
    /// </summary>
    [Theory]
    [InlineData("Out of pearls", ErrorPopup.ActionType.None, "Out of pearls", "OK", "")]
    [InlineData("Out of pearls", ErrorPopup.ActionType.Lobby, "Out of pearls", "TO LOBBY", LoadingScreenSystem.SCREEN_OBJECT_LOBBY)]
    [InlineData("Out of pearls", ErrorPopup.ActionType.Exit, "Out of pearls", "EXIT", "")]
    [InlineData("Json parsing error (200)", ErrorPopup.ActionType.None, "Something went wrong. Please try again.", "OK", "")]
    [InlineData("bad request: no \"step\"", ErrorPopup.ActionType.None, "Something went wrong. Please try again.", "OK", "")]
    [InlineData("HTTP 503", ErrorPopup.ActionType.None, "Something went wrong. Please try again.", "OK", "")]
    [InlineData("Network Error", ErrorPopup.ActionType.None, "Unstable Network Connection.", "OK", "")]
    [InlineData("", ErrorPopup.ActionType.None, "Something went wrong. Please try again.", "OK", "")]
    [InlineData("invalid sessid", ErrorPopup.ActionType.Lobby, "Your session has expired.", "RELOAD", SceneSystem.IntroScene)]
    [InlineData("Invalid sessid", ErrorPopup.ActionType.Lobby, "Invalid sessid", "TO LOBBY", LoadingScreenSystem.SCREEN_OBJECT_LOBBY)]
    public void An_error_says_what_its_button_does(string text, ErrorPopup.ActionType action, string message, string label, string scene)
    {
        PopupObject<ErrorPopup> handle = Popups.Error(text, action, () => Note("closed"));
        // The handle comes back before its dialog exists; GetPopup has something to return only
        // after this run.
        Run();
        ErrorPopup popup = handle.GetPopup()!;
        Assert.Equal((message, label), (popup.messageText.Content, popup.buttonText.Content));
        popup.Close();
        Assert.Equal($"closed>{scene}", Outcome());
    }

    /// <summary>
    /// While the first error is open the second waits in the queue, hence the count of 1. Closing
    /// the first shows the second in the same popup object, so its text must be written anew each
    /// time.
    /// </summary>
    [Fact]
    public void Each_error_is_answered_before_the_next_one_shows()
    {
        PopupObject<ErrorPopup> first = Popups.NetworkError(ErrorPopup.ActionType.None, () => Note("first"));
        PopupObject<ErrorPopup> second = Popups.Error("second", ErrorPopup.ActionType.None, () => Note("second"));
        Run();
        ErrorPopup popup = first.GetPopup()!;
        Assert.Equal(("Unstable Network Connection.", 1), (popup.messageText.Content, Queue.Count));
        popup.Close();
        Assert.Equal("first>", Outcome());
        Assert.Same(popup, second.GetPopup());
        Assert.Equal("second", popup.messageText.Content);
    }

    /// <summary>
    /// With the templates gone, neither dialog can open. Their close callbacks still run, so a
    /// caller waiting for one goes on, but the question gets neither yes nor no.
    /// </summary>
    [Fact]
    public void A_dialog_that_can_not_be_shown_counts_as_closed()
    {
        BuiltIn.Clear();
        Popups.Error("text", ErrorPopup.ActionType.None, () => Note("error"));
        Popups.WarningConfirm("text", "", true, () => Note("yes"), () => Note("no"), () => Note("question"));
        Assert.Equal("error question", Run());
    }

    /// <summary>
    /// Closing by X or Back runs only the closed callback and leads nowhere. OK runs closed first,
    /// then ok, and then goes to the lobby. The Network title shows its own object without the
    /// "News" text.
    /// </summary>
    [Theory]
    [InlineData(WarningPopup.TitleType.None, "OK", "closed ok>LobbyLoadingScreen", "")]
    [InlineData(WarningPopup.TitleType.Network, "OK", "closed ok>LobbyLoadingScreen", "Title_Network:")]
    [InlineData(WarningPopup.TitleType.Basic, "X", "closed>", "Title_Basic:News")]
    [InlineData(WarningPopup.TitleType.Basic, "Back", "closed>", "Title_Basic:News")]
    public void A_warning_goes_on_only_when_it_is_confirmed(WarningPopup.TitleType title, string press, string outcome, string shown)
    {
        WarningPopup popup = Show(Popups.Warning("Text", WarningPopup.ActionType.Lobby, title, "News", true, () => Note("ok"), () => Note("closed")));
        Assert.Equal(shown, Title(popup));
        Assert.Equal("single x TO LOBBY", Buttons(popup));
        Press(popup, press);
        // This press reaches a dialog that is already closed and must add nothing to the outcome.
        Press(popup, "OK");
        Assert.Equal(outcome, Outcome());
    }

    /// <summary>
    /// Back depends on the close button: with one, the dialog closes unanswered; without one, Back
    /// counts as NO. The closed callback comes before the answer in each case.
    /// </summary>
    [Theory]
    [InlineData(true, "YES", "closed yes>")]
    [InlineData(true, "NO", "closed no>")]
    [InlineData(true, "Back", "closed>")]
    [InlineData(false, "Back", "closed no>")]
    public void A_question_is_answered_once(bool useCloseButton, string press, string outcome)
    {
        WarningPopup popup = Show(Popups.WarningConfirm("Text", "", useCloseButton, () => Note("yes"), () => Note("no"), () => Note("closed")));
        Assert.Equal(("", $"pair{(useCloseButton ? " x" : "")} YES NO"), (Title(popup), Buttons(popup)));
        Press(popup, press);
        Press(popup, "NO");
        Assert.Equal(outcome, Outcome());

        popup = Show(Popups.Warning("Text", WarningPopup.ActionType.None, WarningPopup.TitleType.None, "", false));
        Assert.Equal("single OK", Buttons(popup));
        // This warning has neither a close button nor a NO, so Back must leave it open.
        BackButtonSystem.Instance.Back();
        Run();
        Assert.True(popup.IsActiveAndEnabled);
    }

    /// <summary>
    /// Expects no other dialog ahead in the queue, as GetPopup would then have nothing to return.
    /// </summary>
    WarningPopup Show(PopupObject<WarningPopup> popup)
    {
        Run();
        return popup.GetPopup()!;
    }

    /// <summary>
    /// OK and YES share one method, and a word that matches no button means the Back button.
    /// </summary>
    static void Press(WarningPopup popup, string button)
    {
        if (button is "OK" or "YES")
            popup.OK();
        else if (button == "NO")
            popup.NO();
        else if (button == "X")
            popup.Close();
        else
            BackButtonSystem.Instance.Back();
    }

    static string Title(WarningPopup popup) =>
        popup.titleToggle.ActiveObject is { } title ? $"{title.Name}:{popup.titleText.Content}" : "";

    /// <summary>
    /// Active parts come first in the fixed order single, pair, x, followed by the two button
    /// texts. A question with a close button reads "pair x YES NO"; Trim removes the blank that an
    /// empty last text leaves.
    /// </summary>
    static string Buttons(WarningPopup popup)
    {
        SceneObject[] parts = [popup.singelButton, popup.confirmButtons, popup.closeButton];
        string[] words = [.. parts.Where(p => p.ActiveSelf).Select(p => p.Name), popup.positivieText.Content, popup.negativeText.Content];
        return string.Join(' ', words).Trim();
    }
}
