namespace Keltro.Popup;

using Pelmora.Contract;
using Pelmora.StandIns;
using SlotGame.Popup;

/// <summary>These come with the program: the title needs them before anything is downloaded.</summary>
public static partial class Popups
{
    public static PopupObject<WebPagePopup> WebPage(PageVisit visit) => OpenBuiltIn<WebPagePopup>(popup => popup.Open(visit));

    public static PopupObject<TestProfilePopup> TestProfiles(string title, TestProfileData[] profiles, Action<TestProfileData> onChosen) =>
        OpenBuiltIn<TestProfilePopup>(popup => popup.Open(title, profiles, onChosen));

    static PopupObject<T> OpenBuiltIn<T>(Action<T> initialize) where T : PopupBehaviour =>
        PopupSystem.Instance.Open<T>(typeof(T).Name)!.OnInitialize(initialize).SetBackgroundAlpha(DEFAULT_BACKGROUND_ALPHA, true);
}
