/*
 * Drives a guest through the lessons and then through forty evenings of collecting rewards and
 * spinning. Two clocks run here: Now is the calendar, which leaps in ComeBack, and Clock.RealNow
 * counts the seconds that the day's minutes are measured in. The two Meet overrides judge the
 * lessons and popups on the way. They share row and isAsked with the steps, which clear the row
 * when the player does something himself. Findings go to Report, which lets the journey run on. A
 * subclass can set the minutes, and read HoursToLevel after Run.
 */
namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using SlotGame.Popup;

/// <summary>
/// Forty days of somebody who buys nothing, across the ends of weeks, a season and a year, and a long absence. It prints what opened
/// when, and how he stood after each hour and day.
/// </summary>
class ManyDays(Traveller player) : Beginner(player)
{
    /// <summary>
    /// Day 30 falls on firstDay plus 29 days and day 31 on firstDay plus 30 + 16 = 46, so 17 days
    /// lie between these two evenings.
    /// </summary>
    const int Days = 40, LastDayBeforeAbsence = 30, DaysAway = 16;

    /// <summary>More in a row, with no play between them, are a wall.</summary>
    const int MostPopupsInARow = 5;

    /// <summary>Seconds at one machine, and between two rounds through lobby and sea.</summary>
    const double Sitting = 7 * 60;

    static readonly DateTimeOffset firstDay = new(2026, 12, 10, 18, 0, 0, TimeSpan.Zero);
    /// <summary>
    /// Meet reports these at their second coming. Other popups may return, but not twice in one
    /// row.
    /// </summary>
    static readonly Type[] onceInALife = [typeof(UnlockSeaPopup), typeof(VipOpenPopup)];

    readonly HashSet<Type> everMet = [];
    readonly HashSet<string> lessons = [];
    readonly HashSet<int> played = [];

    /// <summary>What has come unasked since the player last did something of his own.</summary>
    readonly List<string> row = [];

    string[] longestRow = [];
    long spinsAtRow;
    /// <summary>
    /// True during MakeRound: what opens then is his own doing, and Meet keeps it out of the row.
    /// </summary>
    bool isAsked;
    /// <summary>
    /// The last level that NoteProgress has written down. It starts at 1, so HoursToLevel begins
    /// with level 2.
    /// </summary>
    long level = 1;
    int hours;

    protected virtual int MinutesOnFirstDay => 20;

    protected virtual int MinutesADay => 1;

    /// <summary>Of play, from the title on.</summary>
    protected Dictionary<long, double> HoursToLevel { get; } = [];

    public override void Run()
    {
        Now = firstDay;
        Player.Press("PLAY AS GUEST", LoadingTime);
        Attend("the first lessons", () => IsAtMachine);
        played.Add(Welcome.Machine);
        for (int day = 1; day <= Days; day++)
        {
            Doing = $"day {day}";
            // Taken before ComeBack, so the way from the title to the lobby and the round for
            // rewards use up the day's minutes too.
            double end = Clock.RealNow + 60 * (day == 1 ? MinutesOnFirstDay : MinutesADay);
            if (day > 1)
                ComeBack(firstDay.AddDays(day - 1 + (day > LastDayBeforeAbsence ? DaysAway : 0)));
            // One sitting is certain, and a rest of a minute or less is dropped. With MinutesADay
            // at 1, end - 60 is the moment the day began, so there is just one pass.
            do
            {
                // On day 1 the lessons end at a machine, so the first sitting begins without a
                // round.
                if (IsInLobby)
                    MakeRound();
                Play(Math.Min(end, Clock.RealNow + Sitting));
            }
            while (Clock.RealNow < end - 60);
            CheckWallet();
            Tell($"day {day} ({Now:MMM d}): {Standing}");
        }
        Tell($"most popups in a row: {string.Join(", ", longestRow)}");
        Player.Check("he was welcomed back", true, everMet.Contains(typeof(WelcomeBackPopup)));
    }

    string Standing =>
        $"level {MyInfo.Level}, {MyInfo.Coin:N0} coins, {MyInfo.Pearl:N0} pearls, sea {Ocean.CurrentSeaID} with {Ocean.CurrentFishCount} fish, {MyInfo.spins} spins";

    protected override void Meet(string newLesson)
    {
        // A lesson ends a row of popups. Add returns false for a name that has come before, which
        // is accepted for names like "NewSea: sea" and "FirstVisitToSea: story".
        row.Clear();
        if (!lessons.Add(newLesson) && !newLesson.EndsWith("sea") && !newLesson.StartsWith("FirstVisit"))
            Report($"the lesson {newLesson} came twice");
    }

    protected override void Meet(PopupBehaviour popup)
    {
        if (everMet.Add(popup.GetType()))
            Tell($"first {popup.GetType().Name}");
        else if (onceInALife.Contains(popup.GetType()))
            Report($"{popup.Name} came again");
        // What a mission pays is no wall, and one spin can fulfil two of them.
        bool isEarned = Machine is not null && popup is MissionPassPopup or DailyMissionRewardPopup or MissionPassLevelUpPopup;
        // Popups that return here leave row and spinsAtRow as they are: they neither lengthen the
        // row nor end it.
        if (isAsked || isEarned || Tutorial.IsInPlay)
            return;
        // Reels that have turned in between, as in free spins, have ended the row.
        long spins = ReadOnServer(books => books.Spins);
        if (spins != spinsAtRow)
            row.Clear();
        spinsAtRow = spins;
        // Asked before the name is added, or each popup would find itself.
        if (row.Contains(popup.Name))
            Report($"{popup.Name} came twice in a row: {string.Join(", ", row)}");
        row.Add(popup.Name);
        // A copy, because row itself is cleared and filled again. Of two equally long rows the
        // earlier one stays.
        if (row.Count > longestRow.Length)
            longestRow = [.. row];
        // The sixth popup is the first to be reported. Each one after it gives another line, since
        // the list in the text has grown and Report drops only equal lines.
        if (row.Count > MostPopupsInARow)
            Report($"a wall of popups: {string.Join(", ", row)}");
    }

    static void Tell(string words) => Console.WriteLine($"{Clock.RealNow / 60,6:0.0} min  {words}");

    void ComeBack(DateTimeOffset evening)
    {
        // The calendar leaps while the game stands at its title, so that what it asks on its way
        // to the lobby is answered for the new evening.
        StartAgain();
        Now = evening;
        row.Clear();
        AttendLobby();
        CheckWallet();
    }

    /// <summary>At the machine that has opened last, or at any when he knows them all.</summary>
    void Play(double end)
    {
        if (IsInLobby)
        {
            MachineSheet[] open = [.. MachineSheets.All.Where(sheet => sheet.UnlockLevel <= MyInfo.Level && Slots.Contains($"{sheet.Id}"))];
            // Among open machines that he hasn't played, the one with the highest UnlockLevel:
            // with 1, 5 and 10 open and 10 played, it is 5. MaxBy gives null when none is left,
            // and then chance picks. At least one machine must be open.
            int machine = (open.Where(sheet => !played.Contains(sheet.Id)).MaxBy(sheet => sheet.UnlockLevel) ?? open[Chance.Range(0, open.Length)]).Id;
            played.Add(machine);
            row.Clear();
            BeginToEnter(machine);
        }
        // The round may have used up the time, so he still plays for 40 seconds. The clock is read
        // between spins, so the last one may run past the end.
        end = Math.Max(end, Clock.RealNow + 40);
        while (Clock.RealNow < end)
        {
            SpinOnce();
            NoteProgress();
        }
        TakeQuestReward();
        row.Clear();
        LeaveMachine();
    }

    void TakeQuestReward()
    {
        // CanPress is asked just once, so the machine has to rest first, or a reward that shows
        // late would be missed.
        Attend("the machine rests", () => IsAtMachine, calm: 2);
        if (Player.CanPress("COLLECT!"))
            Player.Press("COLLECT!", Patience);
    }

    void NoteProgress()
    {
        // One spin can bring several levels. From 3 to 5 the loop writes 4 and 5 with the same
        // time, so HoursToLevel has no gaps.
        while (level < MyInfo.Level)
        {
            HoursToLevel[++level] = Clock.RealNow / 3600;
            Tell($"level {level} at a bet of {Machine.GetCurrentTotalBet():N0} {string.Join(' ', MachineSheets.All.Where(sheet => sheet.UnlockLevel == level).Select(sheet => sheet.Id))}");
        }
        if (Clock.RealNow >= 3600 * (hours + 1))
            Tell($"hour {++hours}: {Standing}");
    }

    /// <summary>Takes all that is there to be taken.</summary>
    void MakeRound()
    {
        isAsked = true;
        TakeRewards();
        ReadLetters();
        if (MyInfo.Level >= Pelmora.Server.Data.Missions.DailyMissionTable.UnlockLevel)
            TakePassRewards();
        if (Ocean.IsSeaUnlocked)
            TendSea();
        isAsked = false;
        CheckWallet();
    }

    void TakeRewards()
    {
        RewardsCenterPopup center = OpenRewards();
        PressIfOffered(center, center.GetComponentInChildren<FreeCoinsPanel>()!.timeButton.collectButton);
        PressIfOffered(center, center.GetComponentInChildren<GoldChestPanel>()!.timeButton.collectButton);
        PressIfOffered(center, center.GetComponentInChildren<EpicChestPanel>()!.stackButton.collectButton);
        AttendLobby();
    }

    void ReadLetters()
    {
        if (ReadOnServer(books => books.Store.Messages.Count) == 0)
            return;
        GameProfilePopupInbox inbox = OpenInbox();
        // Each turn looks for a letter anew, and the count from the start bounds the loop: 3
        // letters mean at most 3 turns, even if one stays in the list.
        for (int letters = inbox.GetItemsCount(); letters > 0 && SceneObject.FindFirst<InboxPopupItem>() is { } letter; letters--)
            PressIfOffered(AwaitPopup<GameProfilePopup>(), letter.collectButton);
        AttendLobby();
    }

    void TakePassRewards()
    {
        Press(SceneObject.FindFirst<MissionIconManager>()!.GetComponentsInChildren<Button>().First(Traveller.CanTouch));
        MissionPassPopup hub = AwaitPopup<MissionPassPopup>();
        AttendAbove(hub);
        Player.Press("the pass's tab", hub.tabToggles[(int)MissionPassPopupTab.MissionPass], Patience);
        AttendAbove(hub);
        PressIfOffered(hub, SceneObject.FindFirst<MissionPassPanel>()!.collectAllButton);
        AttendLobby();
    }

    void TendSea()
    {
        GoToSea();
        Attend("the sea comes to rest", () => IsInSea, calm: 2);
        if (Player.CanPress("FEED"))
            Press("FEED");
        Attend("the fish are fed", () => IsInSea, calm: 2);
        // The fish with the most points that is unlocked, within his pearls, and costs at most a
        // twentieth of his coins: with 1,000,000 coins, up to 50,000. It is null if none fits, and
        // then the store stays closed.
        BaseBookInfo? fish = Ocean.Book.GetBook(SeaItemType.f).Values
            .Where(kind => !kind.IsLocked && kind.Pearl <= MyInfo.Pearl && kind.Coin <= MyInfo.Coin / 20).MaxBy(kind => kind.Point);
        if (fish is not null && Ocean.CurrentStar < MyOcean.MAX_STARS)
        {
            Open<FishStorePopup>("STORE");
            OpenFish(fish.ID);
            Buy(1);
            Attend("the fish is welcomed", () => IsInSea, calm: 2);
        }
        Press(Manager.GetComponentsInChildren<Button>().First(button => button.Name == "home"));
        AttendLobby();
    }

    void PressIfOffered(PopupBehaviour popup, Button button)
    {
        // Whatever lies above the popup would cover the button, so it goes first. A button that
        // can't be pressed is passed over without a report.
        AttendAbove(popup);
        if (!button.IsInteractable || !Traveller.CanTouch(button))
            return;
        Player.Press($"{button}", button, Patience);
        AttendAbove(popup);
    }

    /// <summary>Answers what opens above a popup, and leaves that one open.</summary>
    void AttendAbove(PopupBehaviour popup)
    {
        // Spares this popup while Attend answers the others, and is taken back afterwards so that
        // a later wait no longer spares it. A count of 1 also means that no other popup may lie
        // beneath it.
        Kept = popup;
        Attend($"{popup.Name} is on top again", () => PopupSystem.Instance.Count == 1 && !Popups.IsLoading(), calm: 2.5);
        Kept = null;
    }
}
