/*
 * Checks what the game keeps about the player: settings, alarms, profile, newer versions and
 * tutorial chapters. Data goes in through MyInfo's objects, and results are read from them, from
 * the texts of popup pages or from the values stored in KeltroPrefs under their keys. PlayerTest's
 * constructor has already entered the game before each test, so a test that needs a second start
 * calls Restart and then Enter itself. Events are collected in Story and compared in the order
 * they came.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

public class ProfileTests : PlayerTest
{
    [Fact]
    public void SettingsAreKeptAndToldEvenWhenTheyStayTheSame()
    {
        MySettings settings = MyInfo.Settings;
        Assert.Equal((1f, 1f, false, true, true),
            (settings.BgmVolume, settings.SoundVolume, settings.Vibrate, settings.AlwaysScreenOn, settings.BroadcastAlarm));

        settings.onBgmVolume += value => Story.Add($"music:{value}");
        settings.onVibrate += value => Story.Add($"vibrate:{value}");
        settings.BgmVolume = 0.25f;
        // Vibrate is false already, as asserted above, and setting it must tell the listeners all
        // the same.
        settings.Vibrate = false;
        settings.Vibrate = true;
        Assert.Equal("music:0.25 vibrate:False vibrate:True", Story.Take());

        // Enter initializes MyInfo anew, so the values are read through MyInfo.Settings
        // afterwards. They can only match if the setters stored them.
        Restart();
        Enter();
        Assert.Equal((0.25f, true), (MyInfo.Settings.BgmVolume, MyInfo.Settings.Vibrate));
    }

    [Fact]
    public void MessagesStayUnreadUntilTheInboxHasShownThem()
    {
        GameProfilePopupInbox inbox = New<GameProfilePopupInbox>();
        inbox.inboxIsEmpty = new SceneObject("empty");
        inbox.itemListView = New<RecyclerListView>();
        MyInfo.Alarms.UpdateInbox(6);
        // Closing the inbox before its list has come must not mark the messages as read. Only
        // after UpdateListView, even with an empty list, does Unload set the count to 0.
        inbox.StartRoutine(inbox.Unload());
        Assert.Equal(6, MyInfo.Alarms.InboxCount);

        inbox.UpdateListView([]);
        inbox.StartRoutine(inbox.Unload());
        Assert.Equal(0, MyInfo.Alarms.InboxCount);
    }

    /// <summary>
    /// The chapter is the step divided by 4, plus 1, and at most 3. Step 11 gives 2 + 1 = 3, while
    /// step 12 would give 4 without the limit.
    /// </summary>
    [Theory]
    [InlineData(0, "1-1")]
    [InlineData(11, "1-3")]
    [InlineData(12, "1-3")]
    public void TheProfileNamesNoChapterThatASeaDoesNotHave(int step, string chapter)
    {
        MyInfo.Profile.Update(new ProfileData { seas = 2 });
        MyInfo.Ocean.UpdateSeaList([new SeaData { sea = 1, step = step }]);
        GameProfilePopupProfile page = HudTest.Make<GameProfilePopupProfile>();
        page.UpdateSeaName();
        Assert.Equal(chapter, page.storyText.Content);
    }

    /// <summary>Coins may still be on their way when the player turns from his letters to the profile.</summary>
    [Fact]
    public void TheProfileShowsWhatArrivesWhileItIsOpen()
    {
        (MyInfo.Coin, MyInfo.Pearl, MyInfo.Ticket) = (5_000, 20, 3);
        GameProfilePopupCommonProfile header = HudTest.Make<GameProfilePopupCommonProfile>();
        // UpdateMoney is called just this once. The later amounts must reach the texts through the
        // header's own listening.
        header.UpdateMoney();
        (MyInfo.Coin, MyInfo.Pearl, MyInfo.Ticket) = (7_000, 30, 4);
        Assert.Equal(("7,000", "30", "4"), (header.coinText.Content, header.pearlText.Content, header.ticketText.Content));
    }

    [Fact]
    public void AChosenPictureIsRememberedAndNoneGivesAny()
    {
        // With no picture chosen, the player gets some number from 1 up, but the stored value
        // stays 0, so this isn't taken for a choice.
        Assert.InRange(MyInfo.Profile.LoadPicNum(), 1, int.MaxValue);
        Assert.Equal("0", KeltroPrefs.GetRemoteValue(MyProfile.KEY_PIC_NUM));

        MyInfo.Profile.OnPicUpdated += () => Story.Add("updated");
        MyInfo.Profile.Update("Mia", 5, "");
        // A pic_num of 0 means that the server knows no choice. It must not replace the 5, and as
        // nothing changes, no second "updated" follows.
        MyInfo.Profile.Update(new ProfileData { nick = "Mia", pic_num = 0 });
        Assert.Equal(("updated", 5), (Story.Take(), MyInfo.Profile.LoadPicNum()));
    }

    /// <summary>
    /// The app's own version is 1.0.0. A higher latest version is recommended, but a minimum above
    /// the app's forces the update, and its image wins over the latest one's, as with 1.3.0 and
    /// 1.2.1. Two-part versions like 1.10 are read too, and an empty one asks for nothing. Only a
    /// forced update makes the popup visible.
    /// </summary>
    [Theory]
    [InlineData("1.0.0", "0.9.0", MyUpdateInfo.UpdateState.None, null)]
    [InlineData("0.9.9", "0.9.0", MyUpdateInfo.UpdateState.None, null)]
    [InlineData("1.0.1", "0.9.0", MyUpdateInfo.UpdateState.Recommendation, "latest")]
    [InlineData("1.10", "", MyUpdateInfo.UpdateState.Recommendation, "latest")]
    [InlineData("1.3.0", "1.2.1", MyUpdateInfo.UpdateState.Force, "min")]
    [InlineData("", "", MyUpdateInfo.UpdateState.None, null)]
    public void NewerVersionsAreRecommendedOrForced(string latest, string min, MyUpdateInfo.UpdateState state, string? image)
    {
        MyInfo.UpdateInfo.Update(new VersionData { ver = latest, img = "latest" }, new VersionData { ver = min, img = "min" });
        Assert.Equal((state, image, state == MyUpdateInfo.UpdateState.Force, null),
            (MyInfo.UpdateInfo.State, MyInfo.UpdateInfo.PopupImageURL, MyInfo.UpdateInfo.IsPopupVisible, MyInfo.UpdateInfo.ErrorMessage));
    }

    [Fact]
    public void AVersionThatIsNoneIsReportedAndHoldsNobodyUp()
    {
        // There is no minimum version here, and the message shows 1.0.0 in its place.
        MyInfo.UpdateInfo.Update(new VersionData { ver = "soon" }, null);
        Assert.Equal("Version Parsing failed. app: 1.0.0 min: 1.0.0 latst: soon", MyInfo.UpdateInfo.ErrorMessage);
        Assert.Equal(MyUpdateInfo.UpdateState.None, MyInfo.UpdateInfo.State);
    }

    [Fact]
    public void FinishedChaptersAreStoredInTheirOrder()
    {
        // The unreadable part is dropped and the order 3, 1 is kept instead of being sorted. Two
        // chapters are completed below, but only 6 is added, because a chapter that is stored
        // already isn't repeated.
        KeltroPrefs.SetRemoteValue(MyTutorial.KEY_TUTORIAL, "3,oops,1");
        TutorialSystem.Instance.onComplete?.Invoke(TutorialChapter.UnlockSea);
        TutorialSystem.Instance.onComplete?.Invoke(TutorialChapter.PlaySlot);
        Assert.Equal("3,1,6", KeltroPrefs.GetRemoteValue(MyTutorial.KEY_TUTORIAL));

        MyInfo.Tutorial.SetTutorial(TutorialChapter.Welcome, false);
        Assert.Equal("3,6", KeltroPrefs.GetRemoteValue(MyTutorial.KEY_TUTORIAL));
        Assert.False(MyInfo.Tutorial.IsComplete(TutorialChapter.Welcome));
    }

    [Fact]
    public void ChaptersThatThePlayerIsPastNeverComeUp()
    {
        Assert.True(MyInfo.Tutorial.IsReady(TutorialChapter.Welcome));
        Assert.True(MyInfo.Tutorial.IsReady(TutorialChapter.PlaySlot));

        MyInfo.Coin = 1;
        MyInfo.Level = 5;
        // Sea 1 unlocks at level 5, which is exactly the player's level, and SyncAll completes
        // nothing but chapter 1. The next level, two spins and the opened mission pass then bring
        // 3, 6 and 200.
        MyInfo.Ocean.UpdateSeaMine(new SeaMineData { sea = 1, unlock = 5 });
        MyInfo.Tutorial.SyncAll();
        Assert.Equal([1], MyInfo.Tutorial.GetCompleteList());

        MyInfo.spins = 2;
        MyInfo.Level = 6;
        MyInfo.MissionPass.IsMissionPassPopupFirstOpen = false;
        MyInfo.Tutorial.SyncAll();
        Assert.Equal([1, 3, 6, 200], MyInfo.Tutorial.GetCompleteList());
    }

    [Fact]
    public void MarksOfNewFishGoWhenThePlayerHasLooked()
    {
        MyAlarms alarms = MyInfo.Alarms;
        alarms.OnBookNewFishes += () => Story.Add("book");
        alarms.OnInventoryNewFishes += () => Story.Add("inventory");
        alarms.UpdateBookNewFishes(new FishBookListData { new_fishes = [4, 5] });
        // Neither a missing list nor an empty one tells anything or clears the marks, so "book"
        // appears once below and there is still something to consume.
        alarms.UpdateBookNewFishes(new FishBookListData());
        alarms.UpdateBookNewSwimmers(new SwimmerBookListData { new_fishes = [] });
        // news is shorter than the other arrays, and the third item, f 7, counts as not new. The
        // type is part of the mark, which keeps fish 3 and swimmer 3 apart.
        alarms.UpdateInventoryNewFishes(new SeaItemListItemsData { types = ["f", "s", "f"], ids = [3, 3, 7], cnts = [1, 1, 1], news = [1, 1] });
        Assert.Equal(["f_3", "s_3"], alarms.InventoryNewFishes);
        Assert.Equal("book inventory", Story.Take());

        Assert.True(alarms.ConsumeBookNewFishes());
        Assert.False(alarms.ConsumeBookNewFishes());
        Assert.Equal("book", Story.Take());
    }
}
