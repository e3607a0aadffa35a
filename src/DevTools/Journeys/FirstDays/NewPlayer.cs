/*
 * Plays the tutorial from the title to the second sea, and checks that its panels come in the
 * order of Lessons. Run calls PlayTo to spin up to a chapter's level and wait for its end, then
 * checks what the chapter left behind. Meanwhile Meet gathers the panels in met, which the last
 * step holds against Lessons. FinishFirstSea shortens the way to the second sea by changing the
 * server's books.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Data.Seas;
using SlotGame.Popup;

/// <summary>From an empty folder through every chapter of the tutorial.</summary>
sealed class NewPlayer(Traveller player) : Beginner(player)
{
    /// <summary>All panels in their order.</summary>
    public static readonly string[] Lessons =
    [
        "Welcome: greeting", "Welcome: bonus", "PlaySlot: card", "PlaySlot: first spin", "PlaySlot: second spin",
        "UnlockSea: prologue", "UnlockSea: story", "UnlockSea: store", "UnlockSea: fish", "UnlockSea: buy", "UnlockSea: exit", "UnlockSea: back",
        "MissionPass: intro", "MissionPass: level", "MissionPass: reward", "MissionPass: unlock", "NewSea: sea", "FirstVisitToSea: story",
    ];

    readonly List<string> met = [];

    public override void Run()
    {
        // The clock is read only once the title can be pressed, so first_spin_s leaves out the
        // loading before it.
        Player.Await("the title", () => Player.CanPress("PLAY AS GUEST"), LoadingTime);
        double began = Clock.RealNow;
        Press("PLAY AS GUEST");
        // ReadOnServer parses MyInfo.ID, so the login must have set it before the books are asked.
        Attend("the first spin", () => MyInfo.ID != "" && ReadOnServer(books => books.Spins) == 1, seconds: 60);
        Console.WriteLine($"first_spin_s {Clock.RealNow - began:0}");
        Attend("the lessons end", () => IsAtMachine);
        CheckCoins();
        Player.Look("on his own", 1);

        PlayTo(SeaTable.At(1).Level, TutorialChapter.UnlockSea);
        Player.Check("the free fish lives in the sea", true, ReadOnServer(books => books.Seas.At(1).Life.CountOf(FishTable.Free)) > 0);
        // The store is closed by now, so inactive objects are searched too.
        FishStoreInventory kept = SceneObject.FindFirst<FishStorePopup>(includeInactive: true)!.SelectedInventory!;
        Player.Check("the store will begin with fish that he can buy", true,
            kept.listView.GetComponentsInChildren<FishStoreInventoryItem>(true).Any(card => !card.BookInfo!.IsLocked && !card.BookInfo.IsFree));
        Player.Check("the machine that he is back at", $"{Welcome.Machine}", Machine.GetID());
        CheckWallet();
        PlayTo(DailyMissionTable.UnlockLevel, TutorialChapter.MissionPass);
        LeaveMachine();

        // The next sea is hours away.
        ChangeOnServer(FinishFirstSea);
        // The books have changed without the game's knowledge. Starting again makes it take level
        // and sea from them.
        StartAgain();
        AttendLobby();
        GoToSea();
        Attend("the second sea", () => IsInSea && Ocean.CurrentSeaID == 2, calm: 2);
        CheckSea();
        // Compared as one text, so a missing, repeated or misplaced panel fails the check.
        Player.Check("the lessons", string.Join(", ", Lessons), string.Join(", ", met));
    }

    /// <summary>Gives the level of the second sea, and the fish that tell the story of the first to its end.</summary>
    public static void FinishFirstSea(Pelmora.Server.Players.Player books)
    {
        Pelmora.Server.Players.Progress.Raise(books, SeaTable.At(2).Level);
        // One point short of the last step: if that were 100, he would stand at 99. The story is
        // thus still unfinished in the books when he returns to the sea.
        books.Seas.At(1).StoryPoints = SeaStoryTable.PointsOf(1)[^1] - 1;
        books.Seas.Catch.Change(Small, 1);
    }

    protected override void Meet(string newLesson)
    {
        // Tested at the first panel only: by then the loading screen must be gone.
        if (met.Count == 0)
            Player.Check("the title is still there", false, LoadingScreenSystem.Instance.IsLoading);
        met.Add(newLesson);
        Player.Look(newLesson, 1.2);
    }

    protected override void Meet(PopupBehaviour popup)
    {
        if (popup is not FishStorePopup and not MissionPassPopup)
            Player.Look(popup.Name, 1);
    }

    void PlayTo(int level, TutorialChapter chapter)
    {
        // Makes no spin if the level is already reached. A chapter may lead away from the machine,
        // so the wait below asks for both its completion and the return.
        while (MyInfo.Level < level)
            SpinOnce();
        Attend($"the chapter {chapter}", () => MyInfo.Tutorial.IsComplete(chapter) && IsAtMachine, calm: 2, seconds: 180);
    }
}
