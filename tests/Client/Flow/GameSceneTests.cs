/*
 * Plays machines through the client against the test's own GameServer and checks that the coins in
 * MyInfo, in the machine and in the server's books end up equal. A typical test enters a machine,
 * presses spins that may be forced by a scenario's number, disturbs them with faults, late
 * balances, a new level or leaving the scene, and closes with CheckCoins or a look at what opened.
 * Events on the way go to Story and are compared in order. Changes to the player on the server
 * come before EnterAndWait where the client has to know them, since entering reads the player's
 * data.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro;
using Keltro.Effect;
using Keltro.Game;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.UI;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using Pelmora.Server.Players;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>Playing a machine against the server, to the coin.</summary>
public class GameSceneTests : GamePlayTest
{
    /// <summary>
    /// WaitForPlayer needs an empty popup system, so the automatic player has to close the offers
    /// that come up between spins, or the wait would run out.
    /// </summary>
    protected override bool ClosesOffers => true;

    /// <summary>Of the machine's sheet, and none.</summary>
    static readonly int[] scenarios = [-1, .. Sheet1012.Sheet.Scenarios.Select(scenario => scenario.Id)];

    /// <summary>
    /// Numbers of scenarios in the sheet of machine 1012, which PressSpin puts into
    /// CheatInfo.cheatkey.
    /// </summary>
    const int FreeSpins = 1, BigWin = 2;

    [Fact]
    public void Every_spin_costs_and_pays_what_the_server_says()
    {
        EnterAndWait();
        Machine.OnChangeReelMode.Add(mode => Story.Add(mode));
        Machine.OnBigWinClosed.Add(win => Story.Add(win.winGrade));
        long spins = MyInfo.spins;
        for (int i = 0; i < 100; i++)
        {
            // The first two rounds go through the whole list, beginning with -1, which forces
            // nothing; the rest of the 100 spins are left to chance.
            Spin(i < scenarios.Length * 2 ? scenarios[i % scenarios.Length] : -1);
            CheckCoins();
        }
        // More than the 100 presses, because spins that the machine makes by itself, such as free
        // spins, count too.
        Assert.True(MyInfo.spins > spins + 100);
        string told = Story.Take();
        foreach (string word in (string[])["Free", "Regular", $"{WinGrade.Big}", $"{WinGrade.Huge}", $"{WinGrade.Mega}", $"{WinGrade.Epic}"])
            Assert.Contains(word, told);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_asks_for_a_rating_before_the_free_spins_are_over(bool isLast)
    {
        EnterAndWait();
        // The level is set again at each change of state, so that it is 20 whatever the spin's
        // answer says when the rating is considered.
        Machine.OnStateChange.Add(_ => MyInfo.Level = 20);
        PopupSystem.Instance.onPopupOpen += popup => Story.Add(popup is RateusPopup ? $"{Machine.CurrentState} {Machine.Info.IsFreespin}" : "");
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(() => Machine.CurrentReelMode == ReelMode.Free && (isLast ? Machine.Info.IsFreespinEnd : Machine.Info.FreespinCurrentCount == 3), 300));
        // A great win of 30 times the bet is reported by hand in the middle of the feature. The
        // request for a rating must be held back until the machine rests outside free spins.
        Machine.DispatchHitBigwinClosed(Machine.GetCurrentTotalBet() * 30, WinGrade.Mega);
        WaitForPlayer(300);
        Assert.Equal($"{SlotMachineState.IDLE} False", Story.Take().Trim());
    }

    [Fact]
    public void Nobody_asks_for_a_rating_between_a_win_and_its_feature()
    {
        const int Pick = 9;
        EnterAndWait("1028");
        Machine.OnStateChange.Add(_ => MyInfo.Level = 20);
        PopupSystem.Instance.onPopupOpen += popup => Story.Add(popup is RateusPopup ? Machine.CurrentState : "");
        PressSpin(Pick);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 20));
        Machine.DispatchHitBigwinClosed(Machine.GetCurrentTotalBet() * 30, WinGrade.Mega);
        WaitForPlayer();
        Assert.Equal(SlotMachineState.IDLE, Story.Take().Trim());
    }

    [Fact]
    public void Nobody_asks_for_a_rating_before_a_new_level_is_celebrated()
    {
        RaiseBeforeLevel(20);
        EnterAndWait();
        // A count of 1 at each opening shows that the popups come one after the other: the level's
        // bonus, the shop's growth and only then the rating.
        PopupSystem.Instance.onPopupOpen += popup => Story.Add($"{popup.GetType().Name} {PopupSystem.Instance.Count}");
        PressSpin();
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 20));
        Machine.DispatchHitBigwinClosed(Machine.GetCurrentTotalBet() * 30, WinGrade.Mega);
        WaitForPlayer();
        Assert.Equal($"{nameof(TotalGrowthPopup)} 1 {nameof(ShopGrowthPopup)} 1 {nameof(RateusPopup)} 1", Story.Take());
    }

    [Fact]
    public void Who_closes_a_great_win_on_the_resting_machine_is_asked_for_a_rating_at_once()
    {
        EnterAndWait();
        MyInfo.Level = 20;
        Machine.DispatchHitBigwinClosed(Machine.GetCurrentTotalBet() * 30, WinGrade.Mega);
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<RateusPopup>, 5));
    }

    [Fact]
    public void Free_spins_go_on_after_a_new_start()
    {
        EnterAndWait();
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(() => Machine.CurrentReelMode == ReelMode.Free && Machine.Info.FreespinCurrentCount == 3, 120));
        int total = Machine.Info.FreespinTotalCount;
        long coins = MyInfo.Coin;

        StartAnew();
        // Not EnterAndWait, which would play out the remaining free spins before the counts could
        // be compared.
        Enter();
        Assert.Equal((ReelMode.Free, total, 3), (Machine.CurrentReelMode, Machine.Info.FreespinTotalCount, Machine.Info.FreespinCurrentCount));
        Assert.Equal(coins, MyInfo.Coin);
        WaitForPlayer(200);
        Assert.True(MyInfo.Coin > coins);
        CheckCoins();
    }

    [Theory]
    [InlineData(SlotMachineState.SPIN_START)]
    [InlineData(SlotMachineState.SPIN_STOP)]
    [InlineData(SlotMachineState.HIT_BIGWIN)]
    public void Whoever_leaves_in_the_middle_of_a_spin_gets_its_win(string state)
    {
        EnterAndWait();
        PressSpin(BigWin);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == state, 20));
        UI.GoLobby();
        // Any other scene will do. It replaces the machine's scene in mid-spin, and the two checks
        // below make sure that the machine and its common bundle went with it.
        Scenes.Load("anywhere");
        Host.Run(2);
        Assert.Null(SceneObject.FindFirst<SlotMachine>());
        Assert.Null(AssetBundleSystem.Instance.GetLoadedAssetBundle(AssetBundleName.COMMON));

        // Entering reads the balances anew, so the win that the player left behind must be in
        // them; the spin after it shows that the machine can go on from there.
        EnterAndWait();
        CheckCoins();
        Spin();
        CheckCoins();
    }

    /// <summary>One answer in fifty gets lost in some way. Whoever is told to come back from the lobby finds his coins in order.</summary>
    [Fact]
    public void Lost_answers_cost_and_pay_nothing()
    {
        FaultKind[] kinds = [FaultKind.Delay, FaultKind.LoseRequest, FaultKind.LoseAnswer, FaultKind.Garble, FaultKind.HttpError, FaultKind.Refuse];
        EnterAndWait();
        int failures = 0;
        for (int i = 0; i < 1000; i++)
        {
            // Spins 50, 100, 150 and so on meet a fault, taken from kinds in turn: i = 49 gives
            // Delay, i = 99 LoseRequest and i = 349 Delay again.
            if (i % 50 == 49)
                Server.Faults.Add(new Fault(kinds[i / 50 % kinds.Length], "spin") { Delay = TimeSpan.FromMilliseconds(50) });
            PressSpin();
            Machine.SkipResult();
            Assert.True(Host.RunUntil(() => IsWaiting || PopupSystem.Instance.IsOpen<WarningPopup>(), 400));
            if (!PopupSystem.Instance.IsOpen<WarningPopup>())
                continue;
            failures++;
            SceneObject.FindFirst<WarningPopup>()!.OK();
            Scenes.Load("anywhere");
            Host.Run(1);
            EnterAndWait();
            Assert.Equal(AskForCoins(), MyInfo.Coin);
        }
        // 1000 spins meet 20 faults. Delay comes at rounds 0, 6, 12 and 18 and only holds the
        // answer up for 50 milliseconds, so these 4 raise no warning and 20 - 4 = 16 remain.
        Assert.Equal(16, failures);
        CheckCoins();
    }

    /// <summary>When its answer is lost, the server has it long before the game.</summary>
    [Fact]
    public void A_spin_waits_for_the_new_bet()
    {
        EnterAndWait();
        Server.Faults.Add(new Fault(FaultKind.LoseAnswer, "bet"));
        Bar.OnTotalBetChange.Invoke(Machine.Info.GetTotalBet(2));
        // Pressed without a step in between, while the new bet isn't confirmed; the spin has to
        // run at index 2 all the same.
        PressSpin();
        WaitForPlayer();
        Assert.Equal(2, Machine.Info.TotalBetIndex);
        CheckCoins();
    }

    [Fact]
    public void A_win_counts_once_when_the_balances_are_read_meanwhile()
    {
        EnterAndWait();
        PressSpin(BigWin);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.HIT_BIGWIN, 20));
        // By now the server has booked the win and the client hasn't. The balances bring it along,
        // and the end of the celebration must not add it again.
        UI.StartRoutine(Balances.CatchUp());
        WaitForPlayer();
        CheckCoins();
    }

    /// <summary>The popup of a tenth level hands over the level's bonus when the player closes it.</summary>
    [Fact]
    public void A_levels_bonus_counts_once_when_the_balances_are_read_meanwhile()
    {
        RaiseBeforeLevel(10);
        EnterAndWait();
        PressSpin();
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<TotalGrowthPopup>, 60));
        UI.StartRoutine(Balances.CatchUp());
        WaitForPlayer();
        CheckCoins();
    }

    /// <summary>The scene that comes next reads the balances, which have the bonus.</summary>
    [Fact]
    public void A_levels_bonus_counts_once_when_its_banner_ends_on_the_way_out()
    {
        EnterAndWait();
        long coins = AskForCoins();
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        SceneSystem.LoadLobby();
        Host.Step(3);
        // The server knows nothing of this bonus, so the client must end with the coins read
        // before. A banner that still booked it on the way out would leave 500,000 too many.
        UI.TopUI.LevelHUD.levelUpView.ClaimBonus(500_000, default, VipClassType.none, 0);
        Assert.True(EffectSystem.Instance.IsPlaying);
        Assert.True(Host.RunUntil(() => Scenes.Active == SceneSystem.LoadingScene, 5));
        Host.Run(1);
        Assert.Equal(coins, MyInfo.Coin);
    }

    /// <summary>The old scene lives on for a moment behind the loading screen, longer on a slow computer.</summary>
    [Fact]
    public void The_reward_of_a_quest_counts_once_when_the_player_leaves_before_it_flies()
    {
        Server.ChangePlayer(long.Parse(MyInfo.ID), player => Progress.Raise(player, 20));
        EnterAndWait();
        FulfilSpinQuest();
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        // Nine lost requests for the machine list hold up the loading scene, so the books are
        // compared while it is still there.
        Server.Faults.Add(new Fault(FaultKind.LoseRequest, "slot_list", 9));
        SceneSystem.LoadLobby();
        MainThread.DelayNext(3);
        Assert.True(Host.RunUntil(() => Scenes.Active == SceneSystem.LoadingScene, 5));
        Host.Run(0.5);
        Assert.Equal(AskForCoins(), MyInfo.Coin);
    }

    /// <summary>Its view outlives the machine, and would book it on top of the balances that are read on the way.</summary>
    [Fact]
    public void The_gift_of_a_link_isnt_claimed_on_the_way_out()
    {
        EnterAndWait();
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        SceneSystem.LoadLobby();
        MainThread.DelayNext(3);
        DeepLinkSystem.Instance.Parse("pelmora://fanpage?link_key=welcome");
        Host.Run(2);
        // The machine's scene is still the active one, so its view had two seconds to claim.
        // HasReward shows that it left the gift alone.
        Assert.Equal((SceneSystem.GameScene, true), (Scenes.Active, DeepLinkReward.Fanpage.HasReward));
    }

    [Fact]
    public void The_back_key_waits_for_the_gift_of_a_link()
    {
        EnterAndWait();
        DeepLinkSystem.Instance.Parse("pelmora://fanpage?link_key=welcome");
        Assert.True(Host.RunUntil(() => DeepLinkReward.Fanpage.IsProcessing, 2));
        Assert.False(Scene.CanBack());
    }

    /// <summary>The claim gets through at the third try, and the balances that are read on the way have the gift.</summary>
    [Fact]
    public void The_gift_of_a_link_isnt_shown_when_it_comes_on_the_way_out()
    {
        EnterAndWait();
        long coins = AskForCoins();
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        Server.Faults.Add(new Fault(FaultKind.LoseRequest, "fan_page_reward", 2));
        DeepLinkSystem.Instance.Parse("pelmora://fanpage?link_key=welcome");
        Assert.True(Host.RunUntil(() => DeepLinkReward.Fanpage.IsProcessing, 2));
        Server.Faults.Add(new Fault(FaultKind.LoseRequest, "slot_list", 9));
        SceneSystem.LoadLobby();
        Assert.True(Host.RunUntil(() => Scenes.Active == SceneSystem.LoadingScene && !DeepLinkSystem.Instance.HasData, 5));
        Host.Run(1);
        Assert.True(MyInfo.Coin > coins);
        Assert.Equal(AskForCoins(), MyInfo.Coin);
        Assert.Equal((0, false), (PopupSystem.Instance.Count, DeepLinkReward.Fanpage.IsProcessing));
    }

    /// <summary>The claim gets through at the third try, and by then the player is on his way.</summary>
    [Fact]
    public void The_reward_of_a_quest_counts_when_the_player_leaves_before_it_is_paid()
    {
        EnterAndWait();
        // Changed on the server after entering, so the client doesn't know that the quest is done;
        // the test sends the claim itself and steps once to get it under way before leaving.
        Server.ChangePlayer(long.Parse(MyInfo.ID), player => player.Missions.SpinQuest.Mission.Count = player.Missions.SpinQuest.Mission.Goal);
        long coins = AskForCoins();
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        Server.Faults.Add(new Fault(FaultKind.LoseRequest, "spin_quest_claim", 2));
        NetworkSystem.HTTPRequester.CollectSpinQuest();
        Host.Step();
        Server.Faults.Add(new Fault(FaultKind.LoseRequest, "slot_list", 9));
        SceneSystem.LoadLobby();
        Assert.True(Host.RunUntil(() => Scenes.Active == SceneSystem.LoadingScene, 5));
        Host.Run(1);
        Assert.True(MyInfo.Coin > coins);
        Assert.Equal(AskForCoins(), MyInfo.Coin);
    }

    [Fact]
    public void The_reward_of_a_quest_counts_once_when_the_balances_are_read_meanwhile()
    {
        // No new level comes in between.
        Server.ChangePlayer(long.Parse(MyInfo.ID), player => Progress.Raise(player, 20));
        EnterAndWait();
        FulfilSpinQuest();
        UI.StartRoutine(Balances.CatchUp());
        CheckCoinsAfterQuest();
    }

    /// <summary>The banner claims the reward by itself a moment after the spin.</summary>
    [Fact]
    public void The_reward_of_a_quest_counts_once_when_it_comes_before_the_balances()
    {
        Server.ChangePlayer(long.Parse(MyInfo.ID), player => Progress.Raise(player, 20));
        EnterAndWait();
        FulfilSpinQuest(() =>
        {
            // This runs after every press. Faults left from the spin before are cleared first, so
            // that just three requests for the balances get lost for this one and their answer
            // comes after the reward.
            Server.Faults.Clear();
            Server.Faults.Add(new Fault(FaultKind.LoseRequest, "user_core", 3));
            UI.StartRoutine(Balances.CatchUp());
        });
        CheckCoinsAfterQuest();
    }

    /// <summary>Features hide the column of banners, and what a banner does ends with that.</summary>
    [Fact]
    public void The_reward_of_a_quest_is_booked_when_its_banner_is_hidden()
    {
        EnterAndWait();
        SceneObject banner = UI.spinQuestBanner.SceneObject;
        FulfilSpinQuest();
        banner.SetActive(false);
        Host.Run(1);
        banner.SetActive(true);
        WaitForPlayer();
        CheckCoins();
    }

    [Fact]
    public void A_level_is_celebrated_before_the_machine_goes_on()
    {
        EnterAndWait();
        long level = MyInfo.Level;
        // PressSpin and not Spin, because WaitForPlayer would wait until the celebration is over,
        // and the pause checked below would be gone.
        while (MyInfo.Level == level)
        {
            Assert.Equal((4, false), (Machine.Info.MaxTotalbetIndex, Machine.IsPause()));
            PressSpin();
            Host.RunUntil(() => Machine.CurrentState == SlotMachineState.IDLE, 400);
            Host.Step();
        }
        Assert.Equal((true, true), (Machine.IsPause(), UI.TopUI.LevelHUD.levelText.Content == $"{level + 1}"));
        Bar.OnSpinButtonClick();
        Host.Run(0.5);
        Assert.False(Machine.ReelGroup.IsSpinning);
        WaitForPlayer();
        CheckCoins();
    }

    [Theory]
    [InlineData("auto spin")]
    [InlineData("settings")]
    public void The_back_key_closes_an_open_menu(string menu)
    {
        EnterAndWait();
        TopUI top = SceneObject.FindFirst<GameUI>()!.TopUI;
        if (menu == "settings")
            top.OpenSettingMenu();
        else
            Bar.OpenSetting();
        Host.Run(0.5);
        Assert.True(Bar.settingRoot.ActiveInHierarchy || top.settingMenu.ActiveInHierarchy);
        Host.Input.SetKey(Key.Escape, true);
        Host.Step(3);
        Host.Input.SetKey(Key.Escape, false);
        Host.Run(0.5);
        Assert.Equal((SceneSystem.GameScene, false, false), (Scenes.Active, Bar.settingRoot.ActiveInHierarchy, top.settingMenu.ActiveInHierarchy));
        // The scene on top of the stack shows that the menu has taken itself off; if it hadn't,
        // the next press would go to a closed menu.
        Assert.Equal(SceneObject.FindFirst<GameScene>(), BackButtonSystem.Instance.Pop());
    }

    /// <summary>Whoever left now would never see the celebration.</summary>
    [Fact]
    public void The_back_key_waits_for_what_a_new_level_brings()
    {
        EnterAndWait();
        Assert.True(Scene.CanBack());
        long level = MyInfo.Level;
        for (int spins = 0; MyInfo.Level == level; spins++)
        {
            Assert.InRange(spins, 0, 100);
            MyInfo.VipClass.Update((int)MyInfo.VipClass.Type + 1, 0);
            PressSpin();
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.IDLE, 400));
            Host.Step();
        }
        Host.Run(1);
        // The machine is idle again, but what the level brings is still to come, so idleness alone
        // must not let the player leave.
        Assert.False(Scene.CanBack());
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<VipLevelUpPopup>, 10));
    }

    [Fact]
    public void The_bonus_of_a_level_pays_for_the_next_spin()
    {
        EnterAndWait();
        long level = MyInfo.Level;
        Machine.OnMoreCoins.Add(() => Story.Add("more"));
        Machine.OnStateChange.Add(state =>
        {
            if (MyInfo.Level == level)
                return;
            // The machine comes to rest with nothing left, so only the level's bonus can pay for
            // the next automatic spin. If the bonus came too late, "more" would stand in the
            // story.
            if (state == SlotMachineState.IDLE)
                MyInfo.Coin = 0;
            Story.Add(state);
        });
        Bar.SetAutoSpin(true);
        Assert.True(Host.RunUntil(() => MyInfo.Level > level && Machine.CurrentState != SlotMachineState.IDLE, 600));
        Assert.Equal("IdleState SpinStartState", Story.Take());
        Assert.True(Machine.AutoSpin);
    }

    [Fact]
    public void Without_enough_coins_nothing_spins()
    {
        EnterAndWait();
        // One coin less than the 10,000 with which the second press below does spin. No change of
        // state may happen, not even a start that is taken back.
        MyInfo.Coin = 9_999;
        Machine.OnStateChange.Add(Story.Add);
        PressSpin();
        Host.Run(3);
        Assert.Equal("", Story.Take());
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<ShopPopup>));
        WaitForPlayer();
        Assert.Equal("1", KeltroPrefs.GetRemoteValue("first_allin"));
        MyInfo.Coin = 10_000;
        PressSpin();
        Assert.Equal(SlotMachineState.SPIN_START, Story.Take());
    }

    /// <summary>
    /// Bet 9 needs level 15, so the notice names that level and the machine takes index 4, the
    /// highest open to this player. Bet 2 is open and is taken without a notice.
    /// </summary>
    [Theory]
    [InlineData(9, "LevelLock 15", 4)]
    [InlineData(2, "", 2)]
    public void Only_the_bets_of_the_level_can_be_had(int index, string notice, int chosen)
    {
        EnterAndWait();
        Bar.OnTotalBetChange.Invoke(Machine.Info.GetTotalBet(index));
        Host.Run(0.5);
        BetNoticePanel panel = UI.BetNotice;
        Assert.Equal(notice, panel.root.ActiveInHierarchy ? $"{(panel.levelLockRoot.ActiveSelf ? "LevelLock" : "?")} {panel.levelText.Content}" : "");
        Assert.Equal(chosen, Machine.Info.TotalBetIndex);
        Host.Run(5);
        Assert.False(panel.root.ActiveInHierarchy);
        Spin();
        CheckCoins();
    }

    [Theory]
    [InlineData("1012")]
    [InlineData("1050")]
    public void Words_about_bets_leave_bet_and_win_readable(string slot)
    {
        EnterAndWait(slot);
        UI.BetNotice.ShowUnlock();
        UI.MaxBetNotice.Show(100_000_000);
        Host.Run(1);
        Component[] notices = [UI.BetNotice.root.Transform, UI.MaxBetNotice.root.Transform];
        foreach (Text amount in (Text[])[Bar.totalBetText, Bar.totalWinCoins])
            Assert.DoesNotContain(notices, notice => Overlap(notice, amount));
    }

    [Fact]
    public void The_sign_beside_a_machine_covers_none_of_its_words()
    {
        EnterAndWait("1059");
        MyInfo.Challenge.Update(new ChallengeData { noti = 1, sea = 2, sea_level = 15 });
        UI.gameChallenge.LevelUp();
        Host.Run(2);
        Component sign = UI.gameChallenge.challengeContents.Single(goal => goal.contents[0].ActiveInHierarchy).contents[0].Transform;
        Assert.DoesNotContain(Machine.GetComponentsInChildren<Text>(), words => Overlap(words, sign));
    }

    /// <summary>
    /// Two rectangles overlap when each begins before the other ends, in width and in height. Edges
    /// that only touch don't count: one from 0 to 10 and one from 10 to 20 are apart, since 10 &lt;
    /// 10 is false.
    /// </summary>
    static bool Overlap(Component one, Component other)
    {
        ((float Left, float Bottom, float Right, float Top) a, (float Left, float Bottom, float Right, float Top) b) = (Place(one), Place(other));
        return a.Left < b.Right && b.Left < a.Right && a.Bottom < b.Top && b.Bottom < a.Top;

        // The smallest and greatest of the four corners give an upright frame in world space even
        // when the part is turned or mirrored, so parts of different parents can be compared.
        static (float, float, float, float) Place(Component part)
        {
            Vector3[] corners = new Vector3[4];
            part.RectTransform.GetWorldCorners(corners);
            return (corners.Min(at => at.X), corners.Min(at => at.Y), corners.Max(at => at.X), corners.Max(at => at.Y));
        }
    }

    [Fact]
    public void The_screen_turns_for_a_popup_and_back()
    {
        EnterAndWait();
        // A popup made here and registered under a name of its own, so that Open finds it like
        // built-in content.
        PopupBehaviour template = SceneObject.Blueprint("Tall", rect: true).AddComponent<PopupBehaviour>();
        template.orientation = PopupOrientationType.PortraitOnly;
        BuiltIn.Add("Tall", template.SceneObject);
        Assert.True(Scene.CanBack());
        PopupObject<PopupBehaviour> popup = PopupSystem.Instance.Open<PopupBehaviour>("Tall")!;
        Host.Run(0.5);
        Assert.Equal((true, false), (ScreenSystem.IsPortrait, Scene.CanBack()));
        popup.GetPopup()!.Close();
        Host.Run(0.5);
        Assert.Equal((true, true), (ScreenSystem.IsLandscape, Scene.CanBack()));
        PressSpin();
        Assert.False(Scene.CanBack());
    }

    [Fact]
    public void A_scene_without_its_machine_leads_back_to_the_lobby()
    {
        // Enter fills these with the machine's data and template. Without them the scene must
        // still come up, with neither machine nor TopUI.
        BaseScene.parameters.Clear();
        Scenes.Load(SceneSystem.GameScene);
        Host.Run(1);
        Assert.Null(SceneObject.FindFirst<SlotMachine>());
        Assert.True(Scene.gameUI.TopUI is null);
    }

    /// <summary>The next spin reaches the level.</summary>
    void RaiseBeforeLevel(int level) => Server.ChangePlayer(long.Parse(MyInfo.ID), player =>
    {
        // The player first reaches the level and is then put one point of experience short of it.
        // The level goes down before LevelTable is asked, so for 20 the start moves back by what
        // level 19 takes, and the next spin's experience is enough to rise.
        Progress.Raise(player, level);
        player.Level--;
        player.Experience--;
        player.LevelBegan -= LevelTable.At(player.Level).Experience;
    });

    /// <summary>The machine doesn't wait for what the banner hands over.</summary>
    void CheckCoinsAfterQuest()
    {
        WaitForPlayer();
        Host.Run(5);
        CheckCoins();
    }

    /// <summary>Spins until the server has paid for the quest; nothing has been booked by then.</summary>
    void FulfilSpinQuest(Action? onSpin = null)
    {
        // RewardCoin rises above 0 when the client learns of the quest's reward, which ends the
        // loop; 50 spins are the limit, and the check after the loop fails if they weren't enough.
        for (int spins = 0; MyInfo.SpinQuest.RewardCoin == 0 && spins < 50; spins++)
        {
            PressSpin();
            onSpin?.Invoke();
            Assert.True(Host.RunUntil(() => IsWaiting || MyInfo.SpinQuest.RewardCoin > 0, 200));
            // The reward may come shortly after the machine rests, so two more seconds are given.
            // The outcome is ignored, because a spin that doesn't complete the quest is no
            // failure.
            Host.RunUntil(() => MyInfo.SpinQuest.RewardCoin > 0, 2);
        }
        Assert.True(MyInfo.SpinQuest.RewardCoin > 0);
    }
}
