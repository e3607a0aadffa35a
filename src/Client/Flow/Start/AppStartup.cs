/*
 * Sets up drawing layers, screen, canvases and bundles first, then the player's data and the
 * services, in one straight run from ProgramBegins. BaseScene.OnRuntimeMethodLoad leads here. A
 * static flag makes repeated calls harmless, and the beginning of a new world clears it, so that
 * the whole sequence runs again there.
 */
namespace Keltro;

using System.Numerics;
using Keltro.Auth;
using Keltro.Effect;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Ocean;
using Keltro.Platform;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;
using SlotGame.Sound;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Brings every service of the program up, once and in an order on which they rely, before the first scene does anything.</summary>
public static class AppStartup
{
    const int Width = 1280, Height = 720, PixelsPerUnit = 100;
    /// <summary>
    /// The depths rise in the same order as the layers in DrawingLayers: loading 40, popups 50,
    /// effects 60, tutorial 100. A new canvas has to fit both orders.
    /// </summary>
    const int LoadingDepth = 40, PopupDepth = 50, EffectDepth = 60, TutorialDepth = 100, ScreenshotDepth = 110, VipNoticeDepth = 120;
    const float IndicatorZ = -1600;
    const int BundleTries = 3;
    const float BundleInterval = 0.333333f;
    const float SlowDownload = 15;

    static bool hasBegun;

    static AppStartup() => World.Beginning += () => hasBegun = false;

    public static void ProgramBegins()
    {
        if (hasBegun)
            return;
        // Set before the work, so a call that arrives during the start returns at once instead of
        // starting it a second time.
        hasBegun = true;
        DrawingLayers.Define();
        SetUpScreen();
        SetUpLayers();
        SetUpBundles();

        AccountSystem.Initialize();
        // Has to come before the lines that read MyInfo.Settings: the one for staying awake and
        // the two volume limits.
        MyInfo.Initialize();
        World.Current!.Services.KeepsAwake = MyInfo.Settings.AlwaysScreenOn;
        PlatformLoginSystem.Instance.Initialize();
        SoundSystem.Instance.Initialize();
        SoundSystem.Instance.SfxVolumeLimit = MyInfo.Settings.SoundVolume;
        SoundSystem.Instance.BgmVolumeLimit = MyInfo.Settings.BgmVolume;
        NetworkSystem.Initialize();
        SeaSystem.Instance.Initialize();
        SeaHiddenStorySystem.Instance.Initialize();
        // Subscribes to Scenes.Loaded. A scene loaded before this would go unnoticed, and its
        // OnSceneEnter might never be broadcast.
        SceneSystem.Initialize();
        DownloadSystem.Instance.Initialize();
        FishIconSystem.Instance.Initialize();
        FishSystem.Instance.Initialize();
        DeepLinkSystem.Instance.Initialize();
        OfferSystem.Instance.Initialize();
        AdminNoticeSystem.Instance.Initialize();
        AdminSaleSystem.Instance.Initialize();
        AdminEventSystem.Instance.Initialize();
        CouponSystem.Instance.Initialize();
        MaintenanceSystem.Instance.Initialize();
        DownloadMonitor.Instance.Initialize(SlowDownload);
        EffectSystem.Instance.Initialize(DrawingLayers.Effect, Width, Height, EffectDepth);
    }

    static void SetUpScreen()
    {
        ScreenSystem screen = ScreenSystem.Instance;
        screen.Initialize(subscribeSceneLoadedEvent: true);
        screen.SetFrameRate(ScreenSystem.DEFALUT_FRAME_RATE);
        screen.SetResolution(Width, Height, ScreenSystem.ScreenMatchMode.Height);
        // The first pair bounds landscape ratios, from 4:3 (1.33) to 19.5:9 (about 2.17), the
        // second pair portrait ones, from 9:19.5 (about 0.46) to 3:4 (0.75). A screen of 2400 x
        // 1080 has 2.22 and so meets the first condition.
        screen.SetLetterBox(
            Bars(ScreenSystem.LetterBox.Condition.Greater, 19.5f, 9, ScreenSystem.LetterBox.BoxMode.Pillar),
            Bars(ScreenSystem.LetterBox.Condition.Less, 4, 3, ScreenSystem.LetterBox.BoxMode.Letter),
            Bars(ScreenSystem.LetterBox.Condition.Less, 9, 19.5f, ScreenSystem.LetterBox.BoxMode.Letter),
            Bars(ScreenSystem.LetterBox.Condition.Greater, 3, 4, ScreenSystem.LetterBox.BoxMode.Pillar));
    }

    static void SetUpLayers()
    {
        LoadingIndicator.Initialize();
        SetUp(LoadingScreenSystem.Instance, DrawingLayers.Loading, LoadingDepth);
        SetUp(PopupSystem.Instance, DrawingLayers.Popup, PopupDepth);
        // Needs LoadingIndicator.Initialize and the popup canvas from the lines above.
        PopupSystem.Instance.SetIndicator(LoadingIndicator.Get(autoReturn: false).SetZ(IndicatorZ));
        SetUp(TutorialSystem.Instance, DrawingLayers.Tutorial, TutorialDepth);
        SetUp(ScreenshotSystem.Instance, "", ScreenshotDepth);
        SetUp(VipResetNoticeSystem.Instance, "", VipNoticeDepth);
    }

    /// <summary>
    /// The bundle list is looked up under its type's own name, so renaming StreamingAssetBundles
    /// also changes which built-in asset is loaded.
    /// </summary>
    static void SetUpBundles() => AssetBundleSystem.Instance.Initialize(
        developMode: false,
        AssetBundleName.ReadPlatformName(),
        BuiltIn.Load<StreamingAssetBundles>(nameof(StreamingAssetBundles)),
        new NetConfig(timeout: 0, BundleTries, BundleInterval),
        AssetBundleSystem.VersionManagementType.Hash);

    /// <summary>
    /// Gives these canvases one reference size and scale, leaving only layer and depth to differ.
    /// </summary>
    static void SetUp<T>(CanvasSingleton<T> service, string layer, int depth) where T : CanvasSingleton<T>, new() =>
        service.Initialize(layer, Width, Height, ScreenMatchMode.Expand, PixelsPerUnit, depth);

    static ScreenSystem.LetterBox Bars(ScreenSystem.LetterBox.Condition condition, float width, float height, ScreenSystem.LetterBox.BoxMode mode) =>
        new(condition, new Vector2(width, height), mode);
}
