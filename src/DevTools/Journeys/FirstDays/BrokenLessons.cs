/*
 * Breaks the lessons for new players in many ways and checks each time that the game can still be
 * played. Each case has the same shape: GoTo resets the player on the server and plays up to a
 * given lesson, then something goes wrong, and PlayOn or a check shows how the game came through.
 * Run first ends the game at every lesson, then goes through the special cases. The refused start
 * bonus must stay last.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Players;
using Pelmora.StandIns;
using SlotGame.DeveloperTools;
using SlotGame.Machine;

/// <summary>The game is ended at each step of each chapter, and things go wrong in the middle of them. The player can always play on.</summary>
sealed class BrokenLessons(Traveller player) : Beginner(player)
{
    public override ServerOptions Arrange(ServerOptions usual) => usual with { Features = usual.Features with { DailyBonus = false, Offers = false, Coupons = false } };

    public override void Run()
    {
        Player.Press("PLAY AS GUEST", LoadingTime);
        Attend("the greeting", () => Lesson is not null);
        foreach (string lesson in NewPlayer.Lessons)
        {
            Doing = $"ended at {lesson}";
            GoTo(lesson);
            StartAgain();
            // Only these chapters start from empty books. For the later ones PutBefore skips the
            // first lessons, so the sum would not hold.
            if (lesson.StartsWith(nameof(TutorialChapter.Welcome)) || lesson.StartsWith(nameof(TutorialChapter.PlaySlot)))
                CheckStartBonus();
            PlayOn();
        }
        EndWhileCoinsFly();
        ComeByLink();
        MissTheCard();
        WinInTheLesson();
        LoseInTheStore("fish_list", "UnlockSea: store");
        LoseInTheStore("fish_buy", "UnlockSea: exit");
        FinishSeaInTheLesson();
        OwnThePass();
        RefuseStartBonus();
    }

    /// <summary>Makes the player one who has that lesson before him, and plays up to it.</summary>
    void GoTo(string lesson, Action<Player>? change = null)
    {
        TutorialChapter chapter = Enum.Parse<TutorialChapter>(lesson.Split(':')[0]);
        StartAgain();
        ChangeOnServer(books =>
        {
            // Applied after the reset, which would otherwise wipe it out.
            PutBefore(books, chapter);
            change?.Invoke(books);
        });
        // These chapters are shown at sea, so he has to be taken there before the lesson can come.
        if (chapter is TutorialChapter.UnlockSea or TutorialChapter.NewSea or TutorialChapter.FirstVisitToSea)
        {
            AttendLobby();
            GoToSea();
        }
        Attend(lesson, () => Lesson == lesson, seconds: 180);
    }

    static void PutBefore(Player books, TutorialChapter chapter)
    {
        books.Coins = books.Spins = books.Experience = books.LevelBegan = books.TotalWin = 0;
        books.Level = 1;
        books.Settings = [];
        books.Seas = new();
        books.Missions = new();
        books.Bonuses = new();
        books.Machines = new();
        // PlaySlot starts from the same empty books as Welcome, so its lessons are reached by
        // playing through the greeting first.
        if (chapter is TutorialChapter.Welcome or TutorialChapter.PlaySlot)
            return;
        Welcome.SkipLessons(books);
        Progress.Raise(books, chapter == TutorialChapter.MissionPass ? DailyMissionTable.UnlockLevel : SeaTable.At(1).Level);
        if (chapter is TutorialChapter.UnlockSea or TutorialChapter.MissionPass)
        {
            books.Settings = new() { [MyTutorial.KEY_TUTORIAL] = "1,3" };
            return;
        }
        // What is left are the chapters that come after the first sea, so that one has to be
        // finished.
        NewPlayer.FinishFirstSea(books);
    }

    /// <summary>Up to the end of the first lesson at the machine, every coin is accounted for.</summary>
    void CheckStartBonus()
    {
        Attend("the first spins", () => IsAtMachine);
        // Experience grows by what is bet, so adding it and taking off the wins gives back the
        // start. With 1000 given, a bet of 100 and a win of 50, he has 950 coins, and 950 + 100 -
        // 50 is 1000.
        Player.Check("the coins that he was given", Welcome.Coins, ReadOnServer(books => books.Coins + books.Experience - books.TotalWin));
    }

    /// <summary>Sea and machine are free to use, after whatever is left of the lessons.</summary>
    void PlayOn()
    {
        Attend("something to play", () => IsInLobby || IsAtMachine, calm: 2);
        if (IsInLobby && Ocean.IsSeaUnlocked)
        {
            GoToSea();
            Player.Pass(3);
            // Lessons that remain may send him back to the lobby by themselves, so either place
            // will do.
            Attend("the sea, or the way back", () => IsInSea || IsInLobby, calm: 2);
            if (!IsInLobby)
                Press(Manager.GetComponentsInChildren<Button>().First(button => button.Name == "home"));
            AttendLobby();
        }
        // Right after the first lessons he may be at a machine already, and then he spins there.
        if (IsInLobby)
            BeginToEnter(Welcome.Machine);
        SpinOnce();
        CheckWallet();
    }

    void EndWhileCoinsFly()
    {
        Doing = "ended while the start bonus flies";
        GoTo("Welcome: bonus");
        Press("COLLECT");
        // Follows the press at once, with no wait, so that the game ends before the coins have
        // landed.
        StartAgain();
        CheckStartBonus();
    }

    /// <summary>He gets what everybody begins with, and what the link brings.</summary>
    void ComeByLink()
    {
        Doing = "come by a link";
        StartAgain();
        ChangeOnServer(books => PutBefore(books, TutorialChapter.Welcome));
        DeviceLinks.Open("pelmora://fanpage?link_key=welcome");
        long gift = 0;
        // Stays 0 until the server has noted the key, then holds the start coins and the gift
        // together, reckoned as in CheckStartBonus. The next check takes the gift off again.
        Attend("the gift", () => (gift = ReadOnServer(books => books.Store.FanPageKeys.Count > 0 ? books.Coins + books.Experience - books.TotalWin : 0)) > 0, seconds: 180);
        Player.Check("his coins beside the gift", Welcome.Coins, gift - FanPageTable.All.First(row => row.Key == "welcome").Gift.Value);
        Attend("the lessons end", () => IsAtMachine, seconds: 60);
        CheckCoins();
    }

    void MissTheCard()
    {
        Doing = "taught on a machine that has no card";
        GoTo("Welcome: bonus");
        // Set once the bonus is shown, before the game looks for the card to point at.
        MyInfo.Tutorial.tutorialSlotID = "9999";
        Attend("the lobby is his", () => IsInLobby, calm: 2, seconds: 60);
        PlayOn();
    }

    void WinInTheLesson()
    {
        foreach (var scenario in Pelmora.Contract.MachineSheets.Find(Welcome.Machine)!.Scenarios)
        {
            Doing = $"\"{scenario.Name}\" at the first spin";
            GoTo("PlaySlot: first spin");
            CheatInfo.cheatkey = scenario.Id;
            Attend("the spin", () => Machine.CurrentState != SlotMachineState.IDLE);
            Player.Pass(0.3);
            // Taken back as soon as the spin is under way, so that only the first spin is forced.
            CheatInfo.cheatkey = -1;
            Attend("the second lesson", () => Lesson == "PlaySlot: second spin");
            Player.Check("the machine waits for him", true, CanSpin);
            Attend("the lessons end", () => IsAtMachine);
            CheckCoins();
        }
    }

    void LoseInTheStore(string request, string lesson)
    {
        Doing = $"{request} refused";
        // Nothing sets this back, so the cases that follow skip the intros too.
        SkipsIntro = true;
        GoTo(lesson);
        // Added only when the lesson is reached, so that the press below is what runs into it.
        Server.Faults.Add(new Fault(FaultKind.Refuse, request));
        Press(Tutorial.GetComponentInChildren<Button>()!);
        // Must come before the next Attend, which throws when it finds an error popup.
        DismissError($"{request} refused");
        Attend("the way back", () => IsInLobby, calm: 2);
        PlayOn();
    }

    /// <summary>Whoever comes late to the sea brings so many fish that they tell its story to the end.</summary>
    void FinishSeaInTheLesson()
    {
        Doing = "the first sea finished in its lesson";
        GoTo("UnlockSea: exit", NewPlayer.FinishFirstSea);
        Attend("the way back", () =>
        {
            // Stands inside the condition so that it is checked at each glance on the way, not
            // just at the end.
            Player.Check("a map on which no sea can be entered yet", false, SceneObject.FindFirst<StoryMapPopup>() is not null);
            return IsInLobby;
        }, calm: 2);
        GoToSea();
        Attend("the second sea", () => IsInSea && Ocean.CurrentSeaID == 2, calm: 2);
    }

    void OwnThePass()
    {
        Doing = "with the pass bought";
        GoTo("MissionPass: reward", books => books.Missions.Pass = new MissionPassState
        {
            Season = MissionCalendar.PassSeasonAt(Now.ToUnixTimeSeconds()).Number,
            Owned = MissionPassKind.Mission,
        });
        Attend("the chapter ends", () => !Tutorial.IsInPlay, seconds: 10);
        Player.Check("the hub is held open", false, SceneObject.FindFirst<MissionPassPanel>()!.HoldBeforeClose);
        // The hub itself is the one popup that may be open.
        Player.Check("the popups", 1, SlotGame.Popup.PopupSystem.Instance.Count);
    }

    /// <summary>Its button ends the program, so this comes last.</summary>
    void RefuseStartBonus()
    {
        Doing = "start bonus refused";
        GoTo("Welcome: greeting");
        Server.Faults.Add(new Fault(FaultKind.Refuse, "start_bonus_claim"));
        // Awaited directly, since Attend would throw at an error popup. The button is only tested
        // for being within reach and isn't pressed.
        Button exit = AwaitPopup<ErrorPopup>().GetComponentsInChildren<Button>()[^1];
        Player.Await("the error can be answered", () => Traveller.CanTouch(exit), Patience);
        Player.Check("his coins", 0L, MyInfo.Coin);
    }
}
