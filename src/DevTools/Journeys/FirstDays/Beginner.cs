/*
 * Base for journeys of a player who meets lessons, popups and offers as they come. Attend is its
 * heart: at each glance it notes what is shown, then touches the lesson, answers the newest popup,
 * lets the Hand play at a machine or wipes the glass, until the condition it was given has held
 * long enough. All these share touchAt, which keeps him from touching anything before he has had
 * time to read. Derived journeys wait through Attend and learn of news through the two Meet
 * methods.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Somebody who comes as real players do and meets everything. He does as he is told, takes what is free, and buys nothing.</summary>
abstract class Beginner(Traveller player) : SeaKeeper(player)
{
    /// <summary>Seconds that he looks at a popup or a lesson, and after which one that is still there waits for ever.</summary>
    const double ReadingTime = 2, LongestPopup = 120;

    /// <summary>
    /// Compared with the whole text of a button. Their order here doesn't matter: the popup's first
    /// button that bears any of them is taken.
    /// </summary>
    static readonly string[] welcomeWords = ["COLLECT", "CLAIM", "NEXT", "OK", "GO!", "CHECK IT OUT", "LET THEM IN", "LET'S GO!"];

    /// <summary>
    /// When each open popup was first seen. NotePopups keeps it, and Answer relies on finding its
    /// popup there.
    /// </summary>
    readonly Dictionary<PopupBehaviour, double> openSince = [];
    SceneObject? lesson;
    /// <summary>
    /// The earliest time for the next touch. A new lesson or popup pushes it back by the reading
    /// time.
    /// </summary>
    double touchAt;

    protected override bool IsTaught => true;

    protected override bool MeetsMissions => true;

    /// <summary>What he answers when a sea offers its intro.</summary>
    protected bool SkipsIntro { get; set; }

    /// <summary>A popup that he has opened himself, and isn't done with.</summary>
    protected PopupBehaviour? Kept { get; set; }

    protected static TutorialSystem Tutorial => TutorialSystem.Instance;

    /// <summary>The panel that the tutorial shows now, such as "PlaySlot: card".</summary>
    protected static string? Lesson => FindLesson() is { } panel ? $"{Tutorial.CurrPlayingChapter}: {panel.Name}" : null;

    protected static bool IsInLobby => Scenes.Active == SceneSystem.LobbyScene && IsCalm && SceneObject.FindFirst<LobbyManager>() is { CurrentState: LobbyManager.State.Execute };

    protected static bool IsInSea => IsCalm && IsFree;

    protected static bool IsAtMachine => IsCalm && CanSpin;

    static bool IsCalm => !Tutorial.IsInPlay && !LoadingScreenSystem.Instance.IsLoading && PopupSystem.Instance.Count == 0 && !Popups.IsLoading();

    /// <summary>
    /// Popups from outside the Keltro namespaces count as the machine's own and are left to the
    /// Hand. A type without a namespace counts as such too.
    /// </summary>
    static bool IsOfMachine(PopupBehaviour popup) => popup.GetType().Namespace?.StartsWith(nameof(Keltro), StringComparison.Ordinal) != true;

    /// <summary>
    /// Nothing is switched off here, whatever the base class would do, so that he meets everything.
    /// </summary>
    public override ServerOptions Arrange(ServerOptions usual) => usual;

    /// <summary>A popup of the game around the machines has come up.</summary>
    protected virtual void Meet(PopupBehaviour popup)
    {
    }

    protected virtual void Meet(string newLesson)
    {
    }

    /// <summary>Answers whatever comes up, until something has held for a while.</summary>
    protected void Attend(string what, Func<bool> isThere, double calm = 0, double seconds = LongestSpin)
    {
        const double Glance = 0.1;
        double end = Clock.RealNow + seconds;
        for (double since = Clock.RealNow; ; Player.Pass(Glance))
        {
            // A wait of 0 seconds, used as a check that fails the journey once the time is up.
            Player.Await($"{what} in {seconds} s", () => Clock.RealNow < end, 0);
            PopupBehaviour? top = NotePopups();
            NoteLesson();
            // An unmet look restarts the count. With a calm of 2, if the last one was at 10.0,
            // since becomes 10.1 and Attend returns from 12.0 on. With a calm of 0 it returns at
            // the first look that is met.
            if (!isThere() || Hand.IsBusy)
                since = Clock.RealNow + Glance;
            else if (Clock.RealNow >= since + calm - Glance)
                return;
            // After a touch the loop still passes a glance before it looks again, as continue runs
            // the loop's own step.
            if (Tutorial is { IsInPlay: true, IsInterrupted: false } && TouchLesson())
                continue;
            if (top is not null && top != Kept && !IsOfMachine(top) && !Hand.IsBusy)
                Answer(top);
            else if (SceneSystem.IsGameSceneInActive && lesson is null)
                LetHandPlay(Glance);
            else if (SceneObject.FindFirst<CleanBonusView>() is not null && Clock.RealNow > touchAt)
                Wipe();
        }
    }

    /// <summary>One spin, at a bet that his coins bear for a long while.</summary>
    protected void SpinOnce()
    {
        Attend("the machine is free", () => IsAtMachine && Traveller.CanTouch(Machine.MachineUI!.GetSpinButton()));
        BottomUI bar = Machine.MachineUI!;
        long bet = Machine.GetCurrentTotalBet(), fitting = BetTable.ComfortableFor(MyInfo.Coin, MyInfo.Level);
        Player.Check("the coins suffice for a spin", true, MyInfo.Coin >= BetTable.Lowest);
        // He is slower to go down than up.
        Button change = fitting > bet ? bar.betUpButton : bar.betDownButton;
        // Up whenever a higher bet fits, down only when the fitting one is less than half. At a
        // bet of 100, a fitting 60 changes nothing and a fitting 40 lowers it. The button is
        // pressed once per spin, so the bet nears the fitting one step by step.
        if ((fitting > bet || 2 * fitting < bet) && change.IsInteractable && Traveller.CanTouch(change))
        {
            Player.Press("the bet", change, Patience);
            Player.Pass(0.5);
            Attend("the bet is taken", () => IsAtMachine && Traveller.CanTouch(bar.GetSpinButton()));
        }
        Player.Press("the spin button", bar.GetSpinButton(), Patience);
        // Lets the spin begin, as the machine might otherwise still look free and the wait would
        // end at once.
        Player.Pass(0.3);
        Attend("the spin ends", () => IsAtMachine, calm: 0.3);
    }

    protected void AttendLobby() => Attend("the lobby comes to rest", () => IsInLobby, calm: 1.5);

    protected void LeaveMachine()
    {
        Attend("the machine rests", () => IsAtMachine, calm: 2);
        Player.Press("the way home", SceneObject.FindFirst<TopUI>()!.homeButtonBasic, Patience);
        AttendLobby();
    }

    /// <summary>
    /// Intro and prologue are asked for before the chapter's steps, so they win when both are
    /// active. Without a chapter the result is null.
    /// </summary>
    static SceneObject? FindLesson() => Tutorial.GetComponentInChildren<BaseTutorial>() switch
    {
        UnlockSeaTutorial { prologueObject.ActiveSelf: true } sea => sea.prologueObject,
        UnlockSeaTutorial { introObject.ActiveSelf: true } sea => sea.introObject,
        FirstVisitToSeaChapter { introObject.ActiveSelf: true } visit => visit.introObject,
        var chapter => chapter?.stepList.Find(panel => panel.ActiveSelf),
    };

    static Button[] ButtonsOf(Component root) => [.. root.GetComponentsInChildren<Button>().Where(button => button.IsInteractable && Traveller.CanTouch(button))];

    static string WordsOn(Button button) => button.GetComponentInChildren<Text>()?.Content ?? "";

    void LetHandPlay(double seconds)
    {
        // The Hand acts only during this pass, so it can't interfere with the touches that he
        // makes himself.
        Player.Stepped += Hand.Step;
        Player.Pass(seconds);
        Player.Stepped -= Hand.Step;
    }

    void Wipe()
    {
        WipeGlass();
        // Ten seconds for the wiping to take effect before he tries again.
        touchAt = Clock.RealNow + 10;
    }

    void NoteLesson()
    {
        SceneObject? shown = FindLesson();
        // The same panel must not restart the reading time, or he would never get to touch it.
        if (shown == lesson)
            return;
        lesson = shown;
        touchAt = Clock.RealNow + ReadingTime;
        if (shown is not null)
            Meet(Lesson!);
    }

    bool TouchLesson()
    {
        // Returns false when there is nothing to touch yet, so that Attend can turn to popups in
        // the same glance.
        if (lesson is null || Clock.RealNow < touchAt || ButtonsOf(Tutorial) is not [var first, ..] buttons)
            return false;
        // The last button stands for skipping, the first for going along. With a single button
        // both are the same.
        Player.Press($"{Lesson}", SkipsIntro ? buttons[^1] : first, Patience);
        touchAt = Clock.RealNow + ReadingTime;
        return true;
    }

    /// <returns>The one that came last.</returns>
    PopupBehaviour? NotePopups()
    {
        List<PopupBehaviour> open = PopupSystem.Instance.Count == 0 ? [] : SceneObject.FindAll<PopupBehaviour>();
        foreach (PopupBehaviour gone in openSince.Keys.Except(open).ToArray())
            openSince.Remove(gone);
        foreach (PopupBehaviour popup in open)
        {
            // Only a popup seen for the first time goes on from here. The machine's are recorded
            // as well, but never met.
            if (!openSince.TryAdd(popup, Clock.RealNow) || IsOfMachine(popup))
                continue;
            if (popup is ErrorPopup)
                throw new JourneyException($"an error is shown: {string.Join(' ', popup.GetComponentsInChildren<Text>().Select(text => text.Content))}");
            touchAt = Clock.RealNow + ReadingTime;
            Meet(popup);
        }
        return open.Count == 0 ? null : openSince.MaxBy(pair => pair.Value).Key;
    }

    void Answer(PopupBehaviour popup)
    {
        double waited = Clock.RealNow - openSince[popup];
        Player.Await($"{popup.Name} can be got past", () => waited < LongestPopup, 0);
        if (Clock.RealNow < touchAt || !popup.Exists())
            return;
        // At most one answer a second, which gives the popup time to react or close.
        touchAt = Clock.RealNow + 1;
        // Three choices in turn: a button with a welcome word, one named "close", and, once the
        // popup has been open for more than 4 seconds, the last button without a "$", so that he
        // never buys. If none fits, nothing is pressed and a later glance tries again.
        Button[] buttons = ButtonsOf(popup);
        // These are places to stay in, where he presses only what he came for.
        Button? chosen = (popup is MissionPassPopup or GameProfilePopup or RewardsCenterPopup or ShopPopup ? null : Array.Find(buttons, button => welcomeWords.Contains(WordsOn(button))))
            ?? Array.Find(buttons, button => button.Name == "close")
            ?? (waited > 2 * ReadingTime ? buttons.LastOrDefault(button => !WordsOn(button).Contains('$')) : null);
        if (chosen is not null)
            Player.Press($"{chosen}", chosen, Patience);
    }
}
