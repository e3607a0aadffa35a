namespace SlotGame.Machine;

using System.Collections;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>The popups that all machines share.</summary>
partial class SlotMachine
{
    public static readonly string POPUP_NAME_BIGWIN = "CommonBigWinPopup";
    public static readonly string POPUP_NAME_HUGEWIN = "CommonHugeWinPopup";
    public static readonly string POPUP_NAME_MEGAWIN = "CommonMegaWinPopup";
    public static readonly string POPUP_NAME_EPICWIN = "CommonEpicWinPopup";
    public static readonly string POPUP_NAME_JACKPOT = "CommonJackpotPopup";
    public static readonly string POPUP_NAME_FREE = "CommonFreeSpinPopup";
    public static readonly string POPUP_NAME_EXTRA = "CommonExtraSpinPopup";
    public static readonly string POPUP_NAME_RESULT_WIN = "CommonResultWinPopup";
    public static readonly string POPUP_NAME_RESULT_LOSE = "CommonResultLosePopup";

    /// <summary>In the machine's own bundle, if anywhere.</summary>
    public static readonly string POPUP_NAME_CHOICE = "ChoicePopup";
    public static readonly string POPUP_NAME_KENO_WIN = "CommonKenoWinPopup";
    public static readonly string POPUP_NAME_KENO_MULTIPLE = "CommonKenoMultiplePopup";
    public static readonly string POPUP_NAME_BIGWIN_PORTRAIT = "CommonBigWinPopup_Portrait";
    public static readonly string POPUP_NAME_HUGEWIN_PORTRAIT = "CommonHugeWinPopup_Portrait";
    public static readonly string POPUP_NAME_MEGAWIN_PORTRAIT = "CommonMegaWinPopup_Portrait";
    public static readonly string POPUP_NAME_EPICWIN_PORTRAIT = "CommonEpicWinPopup_Portrait";
    public static readonly string POPUP_NAME_JACKPOT_PORTRAIT = "CommonJackpotPopup_Portrait";
    public static readonly string POPUP_NAME_RESULT_WIN_PORTRAIT = "CommonResultWinPopup_Portrait";
    public static readonly string POPUP_NAME_RESULT_LOSE_PORTRAIT = "CommonResultLosePopup_Portrait";

    static readonly Dictionary<string, string> portraitPopupNames = new()
    {
        [POPUP_NAME_BIGWIN] = POPUP_NAME_BIGWIN_PORTRAIT,
        [POPUP_NAME_HUGEWIN] = POPUP_NAME_HUGEWIN_PORTRAIT,
        [POPUP_NAME_MEGAWIN] = POPUP_NAME_MEGAWIN_PORTRAIT,
        [POPUP_NAME_EPICWIN] = POPUP_NAME_EPICWIN_PORTRAIT,
        [POPUP_NAME_JACKPOT] = POPUP_NAME_JACKPOT_PORTRAIT,
        [POPUP_NAME_RESULT_WIN] = POPUP_NAME_RESULT_WIN_PORTRAIT,
        [POPUP_NAME_RESULT_LOSE] = POPUP_NAME_RESULT_LOSE_PORTRAIT,
    };

    /// <summary>What the player's share button in a popup does; no button without it.</summary>
    protected Action? ShareAction => useShare ? DispatchShare : null;

    /// <summary>Names in the machine's own bundle that can't wait to be loaded.</summary>
    protected virtual IEnumerable<string> OwnPopups => [];

    /// <summary>Popups close by themselves.</summary>
    protected bool EnableAutoClose => holdType != HoldType.On;

    /// <summary>The upright form of a popup, if the machine is upright and there is one.</summary>
    public string GetPopupNameForOrientation(string landscapePopupName) =>
        UiOrientation == SlotOrientationType.Portrait ? portraitPopupNames.GetValueOrDefault(landscapePopupName, landscapePopupName) : landscapePopupName;

    /// <summary>The name of a popup's form for one jackpot alone, which a machine's own bundle may have.</summary>
    public static string GetPopupNameForGrade(string popupName, int jackpotGrade) => $"{popupName}_{jackpotGrade}";

    /// <summary>Has the popups ready that can't wait to be loaded.</summary>
    protected virtual void SetupPopups()
    {
        if (commonAssets is not null)
        {
            Keep<BigWinPopup>(commonAssets, GetPopupNameForOrientation(POPUP_NAME_BIGWIN));
            Keep<BigWinPopup>(commonAssets, GetPopupNameForOrientation(POPUP_NAME_HUGEWIN));
            Keep<BigWinPopup>(commonAssets, GetPopupNameForOrientation(POPUP_NAME_MEGAWIN));
            Keep<BigWinPopup>(commonAssets, GetPopupNameForOrientation(POPUP_NAME_EPICWIN));
            Keep<FreeSpinPopup>(commonAssets, POPUP_NAME_FREE);
            Keep<ResultWinPopup>(commonAssets, GetPopupNameForOrientation(POPUP_NAME_RESULT_WIN));
            Keep<ResultLosePopup>(commonAssets, GetPopupNameForOrientation(POPUP_NAME_RESULT_LOSE));
            Keep<ExtraSpinPopup>(commonAssets, POPUP_NAME_EXTRA);
        }
        if (HasOwnPopup(POPUP_NAME_CHOICE))
            Keep<ChoicePopup>(slotAssets!, POPUP_NAME_CHOICE);
        KeepOwnPopups();

        void Keep<T>(AssetBundle assets, string name) where T : PopupBehaviour => PopupSystem.Instance.AddCachedPopup<T>(PreferOwn(assets, name), name);
    }

    protected void KeepOwnPopups()
    {
        if (slotAssets is not null)
            foreach (string name in OwnPopups)
                PopupSystem.Instance.AddCachedPopup<PopupBehaviour>(slotAssets, name);
    }

    protected virtual void RemovePopups()
    {
        if (PopupSystem.InstanceOrNull is not { } popups)
            return;
        string[] names =
        [
            POPUP_NAME_BIGWIN, POPUP_NAME_HUGEWIN, POPUP_NAME_MEGAWIN, POPUP_NAME_EPICWIN, POPUP_NAME_FREE,
            POPUP_NAME_RESULT_WIN, POPUP_NAME_RESULT_LOSE, POPUP_NAME_EXTRA, POPUP_NAME_CHOICE,
        ];
        foreach (string name in names)
            popups.RemoveCachedPopup(GetPopupNameForOrientation(name));
        foreach (string name in OwnPopups)
            popups.RemoveCachedPopup(name);
    }

    /// <summary>Opens a popup of the machine's own bundle, and keeps it for the next time; null when there is no way to show it.</summary>
    /// <param name="dimming">How dark it gets behind the popup.</param>
    /// <param name="isFullSize">Others are drawn among the machine.</param>
    public PopupObject<T>? OpenOwnPopup<T>(
        string name, Action<T>? initialize = null, float dimming = PopupSystem.DEFAULT_BG_ALPHA, bool isFullSize = true) where T : PopupBehaviour =>
        RequestPopup<T>(slotAssets, name, isFullSize)?.OnInitialize(initialize).SetBackgroundAlpha(dimming, true).Cache();

    /// <summary>A request for one of the machine's popups; null when there is no way to show it.</summary>
    /// <param name="isFullSize">Others are drawn among the machine.</param>
    protected PopupObject<T>? RequestPopup<T>(AssetBundle? assets, string name, bool isFullSize) where T : PopupBehaviour
    {
        PopupObject<T>? popup = assets is null ? null : PopupSystem.Instance.Open<T>(PreferOwn(assets, name), name);
        return isFullSize ? popup : popup?.SetLayer(DEFAULT_LAYER);
    }

    /// <summary>Until the popup has closed, or at once without one.</summary>
    protected static IEnumerator WaitForClose<T>(PopupObject<T>? popup) where T : PopupBehaviour
    {
        if (popup is not null)
            yield return popup.WaitForClose();
    }

    /// <summary>A machine's own bundle may have a shared popup in its own dress.</summary>
    protected AssetBundle PreferOwn(AssetBundle assets, string name) => assets == commonAssets && HasOwnPopup(name) ? slotAssets! : assets;

    bool HasOwnPopup(string name) => slotAssets?.ContainsAssetName(name) ?? false;
}
