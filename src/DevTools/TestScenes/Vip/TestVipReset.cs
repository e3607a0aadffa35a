/*
 * Plays through the yearly VIP reset on a date that buttons move forward. Start runs Begin, which
 * loads real server answers, keeps the profile, builds fake answers from it in Init, loads the
 * rest and then lets Init2 set the date and start the notice watch. Day, Year and Reset change the
 * year, month and day fields, and UpdateDateTime carries these to the popups' FakeNow and to the
 * labels. The kick-off and notice buttons open nothing while their popup's IsOpened flag is set.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

public sealed class TestVipReset : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestVipReset>("The yearly reset on a made-up day; the kick-off shows from 1 to 5 December", (scene, desk) =>
    {
        HorizontalLayout date = desk.Stage.Row(24).At(0, -300);
        // Starting texts only: UpdateDateTime overwrites all three labels from the fields once
        // Init2 has run.
        scene.yearText = date.Number("2022");
        scene.monthText = date.Number("11");
        scene.dayText = date.Number("30");
        desk.Button("NEXT DAY", scene.Day);
        desk.Button("NEXT YEAR", scene.Year);
        desk.Button("KICK-OFF", scene.OpenVipResetKickOffPopup);
        desk.Button("NOTICE", scene.OpenVipResetNoticePopup);
        desk.Button("DETAILS", scene.OpenVipResetDetailPopup);
        desk.Button("BENEFITS", scene.OpenVipBenefitPopup);
        desk.Button("SHOP", scene.OpenShopPopup);
        desk.Button("PROFILE", scene.OpenGameProfilePopup);
        desk.Button("NOT YET SEEN", scene.ResetIsOpened);
        desk.Button("FIRST DAY", scene.Reset);
    }) with
    { OpensPopups = false, Shows = typeof(VipResetKickOffPopup) };

    const int DaysInMonth = 30, December = 12, SecondsToReset = 3, NoticeDepth = 120, LastTab = -1;

    public long xp = 1250;
    public long nextXp = 4000;
    public VipClassType vipClass = VipClassType.gold;
    /// <summary>
    /// When false, the date buttons still change the fields and labels, but the popups' FakeNow is
    /// left alone.
    /// </summary>
    public bool useFakeNow = true;
    public int year = 2022;
    public int month = 11;
    public int day = 30;
    public Text yearText;
    public Text monthText;
    public Text dayText;

    /// <summary>
    /// The two ranges cover the twelve months without a gap, 1 to 11 and then 12 alone. Both the
    /// fake profile and the fake reset answer are filled from this list.
    /// </summary>
    readonly List<VipResetData> vipResetDatas =
    [
        new() { range_index = 0, coe = 0.1f, begin_month = 1, end_month = 11, point = 450 },
        new() { range_index = 1, coe = 0.5f, begin_month = 12, end_month = 12, point = 800 },
    ];

    (int Year, int Month, int Day) initial;
    ProfileData? cachedProfileData;

    public void Day()
    {
        // Every month counts 30 days here, so 30 November is followed by 1 December and a 31st
        // never comes up.
        if (++day > DaysInMonth)
        {
            day = 1;
            month++;
        }
        // Checked after the day has rolled over, since that may have just made the month 13: 30
        // December 2022 becomes 1 January 2023.
        if (month > December)
        {
            month = 1;
            year++;
        }
        UpdateDateTime();
    }

    public void Year()
    {
        year++;
        UpdateDateTime();
    }

    /// <summary>What was seen is forgotten for the year that is left.</summary>
    public void Reset()
    {
        (year, month, day) = initial;
        // Comes before UpdateDateTime, while the popups' FakeNow still holds the day that is being
        // left.
        ResetIsOpened();
        UpdateDateTime();
    }

    public void ResetIsOpened() => VipResetNoticePopup.IsOpened = VipResetKickOffPopup.IsOpened = false;

    public void OpenVipResetKickOffPopup()
    {
        if (!VipResetKickOffPopup.IsOpened)
            Popups.VipResetKickOff();
    }

    public void OpenVipResetNoticePopup()
    {
        if (!VipResetNoticePopup.IsOpened)
            StartRoutine(Popups.VipResetNoticeRoutine());
    }

    public void OpenVipResetDetailPopup() => Popups.VipResetDetail().Async();

    public void OpenVipBenefitPopup()
    {
        PopupObject<VipBenefitPopup>? benefits = null;
        // The callback reads the variable only when it runs, so it must not run before Async has
        // returned and the assignment is done; until then the variable is null.
        benefits = Popups.VipBenefit(() => benefits!.GetPopup()!.RunAsFake = true).Async();
    }

    public void OpenShopPopup() => Popups.Shop(ShopProductItemType.Coin).Async();

    public void OpenGameProfilePopup()
    {
        PopupObject<GameProfilePopup>? profile = null;
        profile = Popups.GameProfile(LastTab, () => profile!.GetPopup()!.RunAsFake = true).Async();
    }

    protected override void Start() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        IGameRequests server = NetworkSystem.HTTPRequester;
        yield return SetupAndLoad(
            new LoginLoadingItem(), new SettingsLoadingItem(), LoadingRequests.UserCore(), LoadingRequests.SeaList(), LoadingRequests.FishBookList(),
            LoadingRequests.SwimmerBookList(), new HTTPLoadingItem<VipResetResponse>(() => server.VipReset(), NetworkSystem.HTTPHandler.Do),
            new HTTPLoadingItem<ProfileResponse>(() => server.Profile(), KeepProfile));
        // Has to stand between the two loads: it needs the profile that KeepProfile stored during
        // the first, and its fake answers must be in place before the second begins with
        // FakeProfile.
        Init();
        yield return JustLoad(
            TestSteps.FakeProfile(), new ProfileIconLoadingItem(), new SeaProfileIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem(),
            new ProfileFirstPicLoadingItem(), new PurchaseInitLoadingItem());
        Init2();
    }

    void KeepProfile(ProfileResponse response)
    {
        // The normal handling still takes place; the data is only remembered in addition.
        NetworkSystem.HTTPHandler.Do(response);
        cachedProfileData = response.data;
    }

    void Init()
    {
        // Without a kept profile a blank one is used. The xp and class come from this scene's
        // fields either way.
        FakeProfileDataLoader.Instance.SetupProfileResponse(cachedProfileData ?? new ProfileData(), xp, nextXp, vipClass, [.. vipResetDatas]);
        Fake.LoadedVipReset = new VipResetResponse { vip = new VipData { vip_class = (int)vipClass, xp = xp, next_xp = nextXp }, vip_reset = [.. vipResetDatas] };
    }

    /// <summary>Lets the reset fall due in a moment.</summary>
    void Init2()
    {
        // Must be taken before Reset, which copies it back into the fields; unset, it would give
        // year 0, and DateTime throws on that.
        initial = (year, month, day);
        Reset();
        // Set before the watch starts, so that the reset falls due three seconds from now.
        MyInfo.VipClass.UpdateResetTimeStamp(FakeTime.Now + SecondsToReset);
        VipResetNoticeSystem notices = VipResetNoticeSystem.Instance;
        notices.Initialize("", 1280, 720, ScreenMatchMode.Expand, 100, NoticeDepth);
        notices.StartWatch();
        notices.RunAsFake = true;
    }

    void UpdateDateTime()
    {
        if (useFakeNow)
        {
            // The day is cut to the real length of the month, because DateTime throws on a day
            // that doesn't exist: 30 February 2022 becomes the 28th. The day field itself stays at
            // 30, so counting goes on unchanged.
            DateTimeInfo today = new(new DateTime(year, month, Math.Min(day, DateTime.DaysInMonth(year, month))));
            VipResetKickOffPopup.FakeNow = VipBenefitPopup.FakeNow = VipResetNoticePopup.FakeNow = VipResetDetailPopup.FakeNow = today;
        }
        yearText.Content = $"{year}";
        monthText.Content = $"{month}";
        dayText.Content = $"{day}";
    }
}
