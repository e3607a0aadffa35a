/*
 * Plays the widgets around a running slot machine and checks what the player would see of them. A
 * test writes data into MyInfo as a server answer would, or calls a widget directly, then lets the
 * game run for some seconds with Host and reads the widget's state. Events are noted in Story,
 * whose Take hands back the entries since the last call, joined by spaces, so one string proves
 * both content and order. The constructor enters the machine first, and every popup that opens
 * after that adds its type name to Story. Balances are compared as differences from the start of a
 * test.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Effect;
using Keltro.Game;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using Pelmora.Server.Data;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>The widgets beside the machine, with news that the server may send.</summary>
public class GameWidgetTests : GamePlayTest
{
    /// <summary>Without quests and news of its own, the server doesn't change what the tests tell the widgets.</summary>
    protected override FeatureTable Features => new() { SpinQuest = false, QuestClam = false, Challenges = false, WinNews = false };

    /// <summary>
    /// Time stamp of the last mission data told, kept so that the next one is later in any case.
    /// </summary>
    long toldAt;

    public GameWidgetTests()
    {
        // Entering comes before the subscription, so popups that open on the way in leave no names
        // in Story and each test starts with it empty of them.
        EnterAndWait();
        PopupSystem.Instance.onPopupOpen += popup => Story.Add(popup.GetType().Name);
    }

    /// <summary>As the server would in its next answer.</summary>
    void TellMission(int unlocked, int progress)
    {
        // Strictly rising even when the clock stands still between two calls: with the clock at
        // 1000 the first call gives 1001 and the second 1002.
        toldAt = Math.Max(toldAt, GlobalTime.Instance.GetTimeStamp()) + 1;
        // The goal is fixed at 4, so a progress of 4 means a reached mission and 0 a fresh one.
        // Both end times lie 900 after the stamp, which keeps the mission running during a test.
        MyInfo.DailyMission.Update(toldAt, new DailyMissionData
        {
            is_unlock = unlocked,
            step = 1,
            mission = "spin",
            curr = progress,
            all = 4,
            daily_end_ts = toldAt + 900,
            weekly_end_ts = toldAt + 900,
        });
    }

    /// <summary>
    /// Evaluated anew at each enumeration, so call it after the game has run. It asks for activity
    /// in the hierarchy, so a banner under a hidden parent doesn't count as shown.
    /// </summary>
    static IEnumerable<string> ShownBanners(GameBannerUI column) => column.banners.Where(banner => banner.SceneObject.ActiveInHierarchy).Select(banner => banner.Name);

    /// <summary>
    /// An amount of zero never makes the reels wait, and neither does kind 9 in spite of its amount
    /// of 5. Kind 0 with an amount of 1 does wait, though it changes neither pearls nor tickets.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(2, 0, false)]
    [InlineData(9, 5, false)]
    [InlineData(2, 25, true)]
    [InlineData(3, 25, true)]
    [InlineData(0, 1, true)]
    public void The_reels_wait_for_a_random_bonus(int kind, long amount, bool waits)
    {
        (long pearls, long tickets) = (MyInfo.Pearl, MyInfo.Ticket);
        UI.RandomBonus.Collect(new RandomBonusData { type = kind, id = 3, value = amount }, () => Story.Add("collected"));
        // Without a wait the callback has to run inside Collect itself, since no game time passes
        // before this check.
        Assert.Equal(waits ? "" : "collected", Story.Take());
        Host.Run(0.5);
        Assert.Equal("", Story.Take());
        // In the waiting cases the callback must come between 0.5 and 1.5 seconds after Collect.
        // In the others this second look proves that it isn't called twice.
        Host.Run(1);
        Assert.Equal(waits ? "collected" : "", Story.Take());
        Host.Run(5);
        // Kind 2 pays pearls and kind 3 tickets: (2, 25) gives (25, 0), (3, 25) gives (0, 25), and
        // the remaining cases give (0, 0).
        Assert.Equal((kind == 2 ? amount : 0, kind == 3 ? amount : 0), (MyInfo.Pearl - pearls, MyInfo.Ticket - tickets));
        Assert.False(UI.fishPot.content.SceneObject.ActiveInHierarchy);
        Assert.Null(SceneObject.FindFirst<RandomBonusView>());
    }

    [Fact]
    public void The_hint_at_the_pay_table_waits_until_a_lesson_is_over()
    {
        TutorialSystem lessons = TutorialSystem.Instance;
        lessons.Initialize(DrawingLayers.Tutorial, 1280, 720, ScreenMatchMode.Expand, 100, 100);
        bool isReady = false;
        // Loading ends in a callback, so the game must run until it comes. A load that reports
        // failure leaves isReady false and ends in the timeout below.
        lessons.LoadAssets(success => isReady = success);
        Assert.True(Host.RunUntil(() => isReady, 60));
        TakeHandsOff();
        // This one begins at the list of machines, which isn't here.
        lessons.Play(TutorialChapter.PlaySlot, null);
        // Longer than the hint needs without a lesson, so its absence here is owed to the lesson.
        Host.Run(12);
        Assert.Equal((true, false), (lessons.IsInPlay, UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy));
        lessons.Clear();
        // The wait starts over when the lesson ends: the 12 seconds before don't count, or the
        // hint would be up by now.
        Host.Run(0.5);
        Assert.False(UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy);
        Host.Run(10);
        Assert.True(UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy);
    }

    [Fact]
    public void The_hint_at_the_pay_table_comes_after_a_big_win_too()
    {
        const int BigWin = 2;
        Spin(BigWin);
        TakeHandsOff();
        Host.Run(11);
        Assert.True(UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy);
    }

    [Fact]
    public void Whoever_goes_on_to_another_machine_sees_his_spin_to_its_end()
    {
        // On a resting machine the callback runs within the call.
        Scene.gameManager.LeaveWhenFree(() => Story.Add("at once"));
        Assert.Equal("at once", Story.Take());
        PressSpin();
        // A later request replaces an earlier one that is still waiting, so this callback must not
        // run.
        Scene.gameManager.LeaveWhenFree(() => Story.Add("never"));
        // The state is read when the callback runs, not when it is registered, so Story tells in
        // which state the machine let the player go.
        Scene.gameManager.LeaveWhenFree(() => Story.Add(Machine.CurrentState));
        Host.Run(0.5);
        Assert.Equal("", Story.Take());
        WaitForPlayer();
        Host.Run(0.1);
        Assert.Equal(SlotMachineState.IDLE, Story.Take());
    }

    [Fact]
    public void Whoever_goes_on_to_another_machine_hears_first_what_his_great_win_brings()
    {
        // Set again at each state change, so another level written in the meantime lasts only
        // until the next change.
        Machine.OnStateChange.Add(_ => MyInfo.Level = 20);
        PressSpin();
        Scene.gameManager.LeaveWhenFree(() => Story.Add("gone"));
        // Reports the closing of a great win directly, so the test doesn't depend on what the
        // reels bring. With a total bet of 1,000 the win would be 30,000.
        Machine.DispatchHitBigwinClosed(Machine.GetCurrentTotalBet() * 30, WinGrade.Mega);
        WaitForPlayer();
        Host.Run(0.1);
        // The order matters: the popup has to open before the waiting callback lets the player go.
        Assert.Equal($"{nameof(RateusPopup)} gone", Story.Take());
    }

    [Fact]
    public void The_fish_pot_stays_for_the_last_fish()
    {
        FishPot pot = UI.fishPot;
        // Shown twice, so it takes two calls of Hide to put the pot away. The first one below
        // leaves it standing.
        pot.Show(0);
        pot.Show(0);
        Host.Run(0.5);
        for (int i = 0; i < 9; i++)
            pot.Collect();
        pot.Hide();
        Host.Run(1);
        Assert.Equal((true, "9"), (pot.content.SceneObject.ActiveSelf, pot.badgeText.Content));
        // The tenth fish arrives after the first Hide and still counts. The badge writes numbers
        // up to 9 and then stays at "9+".
        pot.Collect();
        Assert.Equal("9+", pot.badgeText.Content);
        pot.Hide();
        Host.Run(1);
        Assert.False(pot.content.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Announcements_take_turns_and_nothing_holds_them_up()
    {
        GameUnlockController controller = UI.UnlockController;
        // Five requests in a row, of which the last two name the same machine. The slot view must
        // be up after 0.5 and 4.5 seconds and gone after 8.5, so none of the requests may block
        // those behind it.
        controller.Unlock(GameUnlockController.UnlockType.Fish, "12");
        controller.Unlock(GameUnlockController.UnlockType.Slot, "");
        controller.Unlock(GameUnlockController.UnlockType.Slot, "999999");
        controller.Unlock(GameUnlockController.UnlockType.Slot, "1012");
        controller.Unlock(GameUnlockController.UnlockType.Slot, "1012");
        Host.Run(0.5);
        Assert.True(controller.slotUnlockView!.SceneObject.ActiveSelf);
        Host.Run(4);
        Assert.True(controller.slotUnlockView.SceneObject.ActiveSelf);
        Host.Run(4);
        Assert.False(controller.slotUnlockView.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_spin_quest_hands_over_its_reward_and_leaves()
    {
        GameBannerUI column = SceneObject.FindFirst<GameBannerUI>()!;
        Assert.Empty(ShownBanners(column));
        // With no quest told yet, updating the banner is allowed and reports None.
        Assert.Equal(SpinQuestBanner.QuestUpdateResult.None, UI.spinQuestBanner.UpdateQuest());
        SpinQuestData quest = new() { mission = "spins", curr = 9, goal = 10, reward_coin = 250_000, step = 3 };
        MyInfo.SpinQuest.Update(quest);
        UI.spinQuestBanner.UpdateQuest();
        Host.Run(1);
        Assert.Equal(["spin quest"], ShownBanners(column));
        // 9 of 10 fills the gauge to 0.9, and 250,000 is shortened to "250K". Step counts from 1,
        // so step 3 lights the third of the five marks.
        Assert.Equal(("9/10", 0.9f, "250K"), (UI.spinQuestBanner.missionProgressText.Content, UI.spinQuestBanner.gauge.Value, UI.spinQuestBanner.missionRewardText.Content));
        Assert.Equal([false, false, true, false, false], UI.spinQuestBanner.stepObjects.Select(step => step.ActiveSelf));

        // Reaching the goal exactly is enough for Complete. The banner then has to leave by itself
        // within 5 seconds.
        quest.curr = 10;
        MyInfo.SpinQuest.Update(quest);
        Assert.Equal(SpinQuestBanner.QuestUpdateResult.Complete, UI.spinQuestBanner.UpdateQuest());
        Host.Run(5);
        Assert.Empty(ShownBanners(column));
        CheckCoins();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_quests_coins_fly_only_where_nothing_is_open(bool isReading)
    {
        TakeHandsOff();
        long coins = MyInfo.Coin;
        MyInfo.SpinQuest.Update(new SpinQuestData { mission = "spins", curr = 10, goal = 10, reward_coin = 250_000, step = 3 });
        UI.spinQuestBanner.UpdateQuest();
        Host.Run(1);
        // This overload takes the answer that pays the reward, while the one above takes the state
        // of the quest.
        MyInfo.SpinQuest.Update(new SpinQuestCollectData { reward_coin = 250_000, next_mission = "" });
        if (isReading)
            Machine.DispatchPayTable();
        // RunUntil tells whether the condition came true in time. With the pay table open it has
        // to use up its 5 seconds and return false.
        Assert.Equal(!isReading, Host.RunUntil(() => EffectSystem.Instance.IsPlaying, 5));
        Host.Run(5);
        // The coins are credited in both cases; only the flight depends on the open pay table.
        Assert.Equal(250_000, MyInfo.Coin - coins);
    }

    [Fact]
    public void The_clam_opens_with_its_level()
    {
        GameBannerUI column = SceneObject.FindFirst<GameBannerUI>()!;
        QuestClamBanner clam = column.banners.OfType<QuestClamBanner>().First();
        MyInfo.QuestClam.Update(new QuestClamData { unlock = 4, mission = "spins", curr = 0, goal = 30 });
        // One level below the unlock level of 4, so the call of LevelUP further down must leave
        // the lock on and name the level to reach.
        MyInfo.Level = 3;
        clam.Reactivate(false);
        Host.Run(1);
        clam.LevelUP();
        Assert.Equal("LV.4", clam.unlockLevelText.text);
        Host.Run(1);
        Assert.True(clam.unlockLevelText.SceneObject.ActiveInHierarchy);

        // The level is raised in MyInfo before the interface is told of it. Now that it equals the
        // unlock level, the lock text gives way to the progress, "0/30".
        MyInfo.Level = 4;
        UI.LevelUp(4, 60_000, VipClassType.none, 0, null, null, false, false, null, null);
        Host.Run(2);
        Assert.Equal((false, "0/30"), (clam.unlockLevelText.SceneObject.ActiveInHierarchy, clam.missionProgressText.Content));
        WaitForPlayer();
    }

    [Fact]
    public void A_clam_that_is_put_away_while_it_opens_lets_the_machine_go()
    {
        QuestClamBanner clam = SceneObject.FindFirst<GameBannerUI>()!.banners.OfType<QuestClamBanner>().First();
        MyInfo.QuestClam.Update(new QuestClamData { unlock = 1, mission = "spins", curr = 30, goal = 30 });
        clam.Reactivate(false);
        Host.Run(1);
        // The quest stands at 30 of 30, and a click on it in that state pauses the machine.
        clam.OnClickHandler();
        Host.Run(0.1);
        Assert.True(Machine.IsPause());
        clam.SceneObject.SetActive(false);
        // No game time passes after SetActive, so the pause must be lifted during that call and
        // not by a later step.
        Assert.False(Machine.IsPause());

        // The same must hold for a pause that was set without a click.
        clam.SceneObject.SetActive(true);
        clam.PauseSlotMachine();
        clam.SceneObject.SetActive(false);
        Assert.False(Machine.IsPause());
    }

    [Fact]
    public void The_game_goes_on_soon_after_the_missions_have_opened()
    {
        foreach (OpeningMissionDisplay display in SceneObject.FindAll<OpeningMissionDisplay>())
        {
            // Each display is put into its locked state and given half a second to settle there,
            // so that the time measured below covers the opening alone.
            display.GetComponent<Animator>()!.SetBool("Lock", true);
            Host.Run(0.5);
            float begin = Clock.Now;
            Routine opening = display.StartRoutine(display.UnlockRoutine())!;
            Assert.True(Host.RunUntil(() => opening.IsDone, 5));
            // The lower bound catches a routine that ends without showing anything, the upper one
            // a routine that keeps the game waiting. The 5 seconds above are only a limit against
            // hanging.
            Assert.InRange(Clock.Now - begin, 0.5f, 1.5f);
        }
    }

    /// <summary>The player can't do anything before he has the reward.</summary>
    [Fact]
    public void A_reached_mission_is_paid_although_its_icons_have_never_begun_to_take_turns()
    {
        // All that is shown a moment after entering.
        Host.Run(5);
        TellMission(0, 0);
        // Switching off and on, setting up and showing again brings the icons back to their
        // beginning, before they have taken any turn.
        UI.missionIconManager.SceneObject.SetActive(false);
        UI.missionIconManager.SceneObject.SetActive(true);
        UI.missionIconManager.Setup(Machine);
        UI.missionIconManager.checkTimeout = false;
        UI.missionIconManager.Show(false);
        TellMission(1, 4);
        // The first check finds a mission that has only just been unlocked. It has to end within a
        // second instead of waiting for the icons.
        Routine early = UI.StartRoutine(UI.CheckReward(0))!;
        Host.Run(1);
        Assert.True(early.IsDone);
        // More than a check: the call also uses up the state of being just unlocked, and the
        // second CheckReward runs without it.
        Assert.True(MyInfo.DailyMission.DisplayInfo!.ConsumeJustUnlockState());
        Assert.False(UI.missionIconManager.IsInPlay());

        UI.StartRoutine(UI.CheckReward(0));
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<DailyMissionRewardPopup>, 30));
    }

    [Fact]
    public void Banners_close_up_from_top_to_bottom()
    {
        GameBannerUI column = SceneObject.FindFirst<GameBannerUI>()!;
        // Four copies of the clam banner with different heights, so that a banner in a wrong place
        // shows up in the positions below.
        BaseGameBanner[] banners = [.. new[] { 100f, 80, 60, 40 }.Select(height =>
        {
            QuestClamBanner banner = column.banners.OfType<QuestClamBanner>().First().CopyObject(column.layoutGroup.Transform);
            banner.RectTransform.SetHeight(height);
            banner.Initialize(null, UI, UI.TopUI);
            return banner;
        })];
        // The list, padding and spacing have to be in place before the column is initialized with
        // them.
        column.banners = [.. banners];
        (column.layoutGroup.padding, column.layoutGroup.spacing) = (new(0, 0, 0, 10), 5);
        column.Initialize(UI, UI.TopUI);
        banners[3].OnActiveChanged += _ => Story.Add("changed");
        banners[3].Deactivate(false);
        // Putting away a banner that is already leaving must not raise the event again, so Story
        // holds a single "changed".
        banners[3].Deactivate(false);
        Assert.Equal("changed", Story.Take());
        Host.Run(2);
        // Positions are the middles of the banners, counted down from the top with 10 of padding
        // and 5 between: 10 + 50 = 60, then 10 + 100 + 5 + 40 = 155, then 10 + 100 + 5 + 80 + 5 +
        // 30 = 230.
        Assert.Equal([-60, -155, -230], banners[..3].Select(banner => banner.RectTransform.AnchoredPosition.Y));
        Assert.True(column.layoutGroup.Enabled);
    }

    [Fact]
    public void A_reached_goal_holds_the_machine_until_it_is_celebrated()
    {
        long coins = MyInfo.Coin;
        UI.gameChallenge.OnChallengeComplete += challenge => Story.Add(challenge);
        MyInfo.Challenge.Update(new ChallengeData { noti = 2, noti_level = 15, sea = 1 });
        // New data alone starts nothing; the sign reacts when LevelUp is called.
        Assert.Equal((true, false), (UI.gameChallenge.IsDone, UI.gameChallenge.IsBusy));
        UI.gameChallenge.LevelUp();
        Host.Run(1);
        // A goal still locked behind level 15 is only displayed, and the machine isn't paused for
        // it.
        Assert.Equal((true, "15", false), (UI.gameChallenge.root.ActiveSelf, UI.gameChallenge.challengeContents[0].lockText.Content, Machine.IsPause()));

        MyInfo.Challenge.Update(new ChallengeData { noti = 3, noti_level = 15, sea = 1, reward_coin = 70_000 });
        UI.gameChallenge.LevelUp();
        Host.Run(1);
        Assert.Equal((true, true), (UI.gameChallenge.IsBusy, Machine.IsPause()));
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<GameChallengeCompletePopup>() is not null));
        Host.Run(5);
        // The name of the goal comes last, after the popups that opened before it. The leading
        // space demands at least one such entry.
        Assert.EndsWith(" Broadcast", Story.Take());
        Assert.Equal((false, false, 70_000), (UI.gameChallenge.root.ActiveSelf, Machine.IsPause(), MyInfo.Coin - coins));
        Assert.True(UI.gameChallenge.IsChallengeComplete(MyChallenge.ChallengeType.Broadcast));
    }

    [Fact]
    public void The_sign_never_opens_with_another_goal_than_the_next()
    {
        // Starts with the closed sign, so only changes are added. Both calls of Watch write to the
        // same list, which makes it one history of the sign.
        List<string> seen = [""];
        MyInfo.Challenge.Update(new ChallengeData { noti = 2, noti_level = 3, sea = 1 });
        UI.gameChallenge.LevelUp();
        Watch(1);
        MyInfo.Challenge.Update(new ChallengeData { noti = 3, noti_level = 3, sea = 2, sea_level = 15 });
        UI.gameChallenge.LevelUp();
        Watch(8);
        Assert.Equal(["", "Broadcast", "", "Sea"], seen);

        void Watch(double seconds)
        {
            // Looks at the sign after every single step, so even a wrong goal that appears for one
            // step gets into the list.
            for (double end = Clock.Now + seconds; Clock.Now < end; Host.Step())
            {
                // While the sign is opening or closing it counts as closed, which puts the empty
                // entry between the two goals.
                bool isOpen = UI.gameChallenge.root.ActiveSelf && UI.gameChallenge.frameAnimator.State == "Open";
                // Two goals visible at once would be joined by " and " and so fail the comparison.
                string goals = isOpen ? string.Join(" and ", UI.gameChallenge.challengeContents.Where(goal => goal.contents[0].ActiveSelf).Select(goal => goal.challenge)) : "";
                if (goals != seen[^1])
                    seen.Add(goals);
            }
        }
    }

    /// <summary>What the slot remembers of him starts his auto spins, and shows the way back to it.</summary>
    [Fact]
    public void Who_stays_at_the_slot_when_the_sea_opens_is_not_brought_back_to_it_later()
    {
        MyInfo.Tutorial.backToSlotAfterSwimmerTuto = true;
        MyInfo.Challenge.Update(new ChallengeData { noti = 1, sea = 3, sea_level = 5 });
        UI.gameChallenge.LevelUp();
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<UnlockSeaPopup>, 20));
        // While the popup is open the remembered play must still be valid. Only closing it, and so
        // staying here, makes it invalid.
        Assert.True(MyInfo.SlotGame.GetSlotPlayInfo().IsValid);
        SceneObject.FindFirst<UnlockSeaPopup>()!.Close();
        WaitForPlayer();
        Assert.False(MyInfo.SlotGame.GetSlotPlayInfo().IsValid);
    }

    [Fact]
    public void News_are_told_one_at_a_time_and_applauded()
    {
        long coins = MyInfo.Coin;
        WinNoti notice = UI.winBroadcast.winNoti;
        NotiData[] news =
        [
            new() { ts = 1, type = "mega", nick = "A", win = 1_000_000, sid = "1012", pic = 1 }, new() { ts = 2, type = "unlock", nick = "B", pic = 2 },
        ];
        // Every request gets the same two entries, so the test relies on news that have been told
        // not being told again.
        FakeHttpRequester.Instance.LoadedNotiResponse = () => new NotiResponse { data = news };
        FakeHttpRequester.Instance.LoadedClapResponse = (_, _) => new ClapResponse { data = new ClapData { bonus = 500 } };
        (MyInfo.broadcastPollingTime, UI.winBroadcast.RunAsFake) = (100, true);
        MyInfo.Challenge.SetState(MyChallenge.ChallengeType.Broadcast, MyChallenge.State.CompleteNow);
        // The first notice may come only after 9.9 seconds and has to be there by 11.1.
        Host.Run(9.9);
        Assert.False(notice.SceneObject.ActiveSelf);
        Host.Run(1.2);
        Assert.Equal(("A", "1,000,000", true), (notice.normalNicknameText.Content, notice.winText.Content, notice.megawin.ActiveInHierarchy));
        // Applauding brings the bonus of 500 from the fake answer and makes way for the next
        // notice, which must be up 2 seconds later.
        notice.OnCollectButtonClick();
        Host.Run(2);
        Assert.Equal(("B", true), (notice.unlockNicknameText.Content, notice.unlockRoot.ActiveInHierarchy));
        Host.Run(3);
        Assert.True(notice.SceneObject.ActiveSelf);
        Host.Run(2);
        // Only the first notice was applauded, so the bonus is credited once.
        Assert.Equal((false, 500L), (notice.SceneObject.ActiveSelf, MyInfo.Coin - coins));
    }

    [Fact]
    public void News_make_room_for_free_spins_and_go_on_after_them()
    {
        const int FreeSpins = 1;
        WinNoti notice = UI.winBroadcast.winNoti;
        // Names of one letter in alphabetical order, with rising time stamps, let the test compare
        // neighbours by their character codes.
        NotiData[] news = [.. "ABCD".Select((name, i) => new NotiData { ts = i + 1, type = "mega", nick = $"{name}", win = 1_000_000, sid = "1012", pic = 1 })];
        FakeHttpRequester.Instance.LoadedNotiResponse = () => new NotiResponse { data = news };
        (MyInfo.broadcastPollingTime, UI.winBroadcast.RunAsFake) = (10_000, true);
        MyInfo.Challenge.SetState(MyChallenge.ChallengeType.Broadcast, MyChallenge.State.CompleteNow);
        Assert.True(Host.RunUntil(() => notice.SceneObject.ActiveSelf, 20));
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(() => !Machine.IsInPlainPlay, 20));
        // Remembers who was told last before the free spins, whichever of the four it is.
        char last = notice.normalNicknameText.Content[0];
        // Time for a notice that is already up to finish, so that the check below doesn't mistake
        // it for a new one.
        Host.Run(UI.winBroadcast.winNotiShowDuration + UI.winBroadcast.winNotiHideDuration + 0.2);
        // The condition is evaluated while the game runs, so the assertion in it watches the whole
        // stretch of free spins and not just its end.
        Assert.True(Host.RunUntil(() =>
        {
            Assert.False(Machine.Info.IsFreespin && notice.SceneObject.ActiveSelf);
            return notice.SceneObject.ActiveSelf;
        }, 400));
        // The next letter must follow, 'B' after 'A' for example: the interruption neither skips
        // an entry nor repeats one.
        Assert.Equal(last + 1, notice.normalNicknameText.Content[0]);
        WaitForPlayer();
    }

    [Fact]
    public void Everything_that_a_level_brings_comes_in_its_order()
    {
        long coins = MyInfo.Coin;
        GrowthData growth = new() { shop = 10, daily = 20 };
        UI.LevelUp(12, 150_000, VipClassType.none, 0, null, null, true, false, null, growth);
        Host.Run(1);
        Assert.Equal(("TotalGrowthPopup", true), (Story.Take(), Machine.IsPause()));
        SceneObject.FindFirst<TotalGrowthPopup>()!.Close();
        // By now the coins of the level are credited, but the second popup must still be away. It
        // has to follow within the next second.
        Host.Run(2.4);
        Assert.Equal(("", 150_000), (Story.Take(), MyInfo.Coin - coins));
        Host.Run(1);
        Assert.Equal("ShopGrowthPopup", Story.Take());
        SceneObject.FindFirst<ShopGrowthPopup>()!.Close();
        WaitForPlayer();
        // The same difference as before the second popup shows that the level is paid only once.
        Assert.Equal((150_000, "12"), (MyInfo.Coin - coins, UI.TopUI.LevelHUD.levelText.Content));
    }

    /// <summary>The machine rests until the reward is there, and nothing is left to be read.</summary>
    [Fact]
    public void A_missions_reward_comes_soon_after_the_news_of_a_level()
    {
        // Told as locked first and then as unlocked with its goal reached, so the change itself is
        // seen. The state of being just unlocked is then used up by hand.
        TellMission(0, 0);
        TellMission(1, 4);
        MyInfo.DailyMission.DisplayInfo!.ConsumeJustUnlockState();
        UI.LevelUp(12, 150_000, VipClassType.none, 0, null, null, false, false, null, new GrowthData { shop = 10, daily = 20 });
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<TotalGrowthPopup>, 5));
        SceneObject.FindFirst<TotalGrowthPopup>()!.Close();
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<ShopGrowthPopup>, 5));
        SceneObject.FindFirst<ShopGrowthPopup>()!.Close();
        // The limit of 3.7 seconds below counts from the moment when no popup is left.
        Assert.True(Host.RunUntil(() => PopupSystem.Instance.Count == 0, 5));
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<DailyMissionRewardPopup>, 3.7));
    }

    [Fact]
    public void A_quest_tells_its_name_and_its_progress_in_turn()
    {
        MyInfo.SpinQuest.Update(new SpinQuestData { mission = "spins", curr = 7, goal = 10, reward_coin = 250_000, step = 2 });
        UI.spinQuestBanner.UpdateQuest();
        for (int i = 0; i < 4; i++)
        {
            // Looks after 1, 2.7, 4.4 and 6.1 seconds, which must fall alternately on the name and
            // on the progress.
            Host.Run(i == 0 ? 1 : 1.7);
            // Single fails when both texts are visible as well as when none is, so each look must
            // also avoid the change between them.
            Text shown = Assert.Single([UI.spinQuestBanner.missionText, UI.spinQuestBanner.missionProgressText], text => text.Color.A > 0);
            Story.Add(shown.Content);
        }
        Assert.Equal("SPINS 7/10 SPINS 7/10", Story.Take());
    }
}
