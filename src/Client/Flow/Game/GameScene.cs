/*
 * Sets up the machine scene from the parameters handed to it, and takes it down again. Awake
 * checks parameters and loaded bundles, then either goes to the lobby or copies the machine from
 * its template and prepares the UI. Start hands both to GameManager, which runs the game, and
 * begins to listen for popups that need another orientation. OnDestroy unloads the bundles and
 * stops listening.
 */
namespace Keltro.Game;

using System.Globalization;
using Keltro.Scene;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.Popup;
using AssetBundleName = SlotGame.AssetBundleName;
using OutsideUIType = SlotGame.Machine.SlotMachine.OutsideUIType;

/// <summary>The scene in which a machine is played. The loading screen before it has got everything that the machine needs.</summary>
public partial class GameScene : BaseScene
{
    /// <summary>A slot's own wish: seconds until anything but the machine shows.</summary>
    public const string PROP_SHOW_UI = "show_ui";

    const int ButtonShareBigWin = 4;
    const int ButtonShareJackpot = 5;

    public GameManager gameManager;
    public GameUI gameUI;

    /// <summary>Seconds until the widgets at the sides show.</summary>
    public float otherTypeUIShowDelay = 0.4f;

    string slotID = "";
    /// <summary>
    /// Stays null when Awake turns back to the lobby; Start then does nothing and CanBack answers
    /// false.
    /// </summary>
    SlotMachine? slotMachine;

    /// <summary>Not while a link's gift is being claimed, which is shown next.</summary>
    public override bool CanBack() =>
        slotMachine is not null && gameUI.TopUI.homeButtonBasic.IsInteractable && PopupSystem.Instance.Count < 1
        && !DeepLinkReward.Fanpage.IsProcessing && base.CanBack();

    public override void GoBack()
    {
        base.GoBack();
        gameUI.GoLobby();
    }

    protected override void Awake()
    {
        ScreenSystem.Instance.SetFrameRate(ScreenSystem.DEFALUT_FRAME_RATE);
        // Taken as an object and turned into text, so that an id passed as a string or as a number
        // works alike.
        slotID = GetParameter<object>(0)?.ToString() ?? "";
        AssetBundle? slotBundle = AssetBundleSystem.Instance.GetLoadedAssetBundle(AssetBundleName.Slot(slotID));
        bool isComplete = slotBundle is not null && AssetBundleSystem.Instance.IsLoadComplete(AssetBundleName.COMMON)
            && GetParameter<EnterData>(1) is not null && GetParameter<BetData>(2) is not null;
        if (!isComplete || GetParameter<SlotMachine>(4) is not { } template)
        {
            SceneSystem.LoadLobby();
            return;
        }
        slotMachine = template.CopyObject(gameManager.Transform);
        slotMachine.OnShare.Add(Share);
        gameUI.Initialize(SceneObject);
        ShowUI(slotBundle!.GetAsset<SlotPreset>(nameof(SlotPreset))?.general.properties ?? "");
    }

    protected override void Start()
    {
        if (slotMachine is null)
            return;
        // Awake sets slotMachine only after it has found parameters 1 and 2, so neither is null
        // here. Parameter 5 may be missing, which gives 0: no automatic spins.
        gameManager.Initialize(GetParameter<EnterData>(1)!, GetParameter<BetData>(2)!, slotMachine, gameUI, GetParameter<int>(5));
        PopupSystem.Instance.onPopupOpen += OnPopupOpen;
        PopupSystem.Instance.onPopupClose += OnPopupClose;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Either system may be gone before the scene is, so each is used only if it still exists.
        if (AssetBundleSystem.InstanceOrNull is { } bundles)
        {
            bundles.Unload(AssetBundleName.COMMON, true);
            bundles.Unload(AssetBundleName.Slot(slotID), true);
        }
        if (PopupSystem.InstanceOrNull is not { } popups)
            return;
        // Removing a handler that was never added does nothing, so this also holds when Start
        // returned early.
        popups.onPopupOpen -= OnPopupOpen;
        popups.onPopupClose -= OnPopupClose;
    }

    /// <summary>
    /// A missing index and a value of another type both give the default: null for EnterData, 0 for
    /// an int.
    /// </summary>
    static T? GetParameter<T>(int index) => parameters.ElementAtOrDefault(index) is T value ? value : default;

    /// <summary>The machine is to be seen first.</summary>
    void ShowUI(string properties)
    {
        (OutsideUIType part, float delay) = FindProperty(properties, PROP_SHOW_UI) is { } text && float.TryParse(text, CultureInfo.InvariantCulture, out float wish)
            ? (OutsideUIType.All, wish) : (OutsideUIType.Side, otherTypeUIShowDelay);
        // With "show_ui=1.5" all parts stay hidden for 1.5 seconds, and the invariant culture
        // reads the point alike on every device. Without the property, or if its text is no
        // number, only the side parts wait, for otherTypeUIShowDelay.
        gameUI.Hide(part, false);
        gameUI.Show(part, true, delay);
    }

    /// <summary>The first of that name among "key=value" pairs between commas.</summary>
    static string? FindProperty(string properties, string key)
    {
        // Cut at the first "=" only, so a value may contain more of them: "a=b=c" gives "b=c" for
        // "a". The name is trimmed, the value isn't, and a piece without "=" is passed over.
        foreach (string property in properties.Split(','))
            if (property.Split('=', 2) is [var name, var value] && name.Trim() == key)
                return value;
        return null;
    }

    void Share()
    {
        // Awake adds this handler only after it has set slotMachine, so that isn't null here. In
        // other states the picture is shared without a ButtonSlot entry.
        if (slotMachine!.CurrentState == SlotMachineState.HIT_BIGWIN)
            KeltroGameLog.Quenlo.ButtonSlot(ButtonShareBigWin);
        else if (slotMachine.CurrentState == SlotMachineState.HIT_JACKPOT)
            KeltroGameLog.Quenlo.ButtonSlot(ButtonShareJackpot);
        ScreenshotSystem.Instance.TakeAndShare(null, null, ScreenshotLogoAlign.RightBottom);
    }
}
