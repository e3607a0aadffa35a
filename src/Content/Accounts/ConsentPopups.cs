/*
 * Builds four popups in code, each inside the callback of its own content bundle. A callback makes
 * the popup from a template, has AddWindow lay out title, message and picture, binds the buttons
 * to the popup's own methods, and adds the result to the bundle. What a choice leads to is
 * therefore decided in the popup classes, while wording and layout are decided here.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>What the game asks of the player: a rating, and permissions.</summary>
public static class ConsentPopups
{
    /// <summary>
    /// Shared by the pairs of buttons and the single OK, so that they sit at the same height in
    /// every window.
    /// </summary>
    const float ButtonsY = -170;

    public static readonly ContentBundle Rateus = new("popup_rateus", bundle =>
    {
        RateusPopup popup = Template.Ui<RateusPopup>();
        Image window = AddWindow(popup, "HAVING FUN?", "If you like it down here,\nplease tell others by rating us!");
        for (int i = -2; i <= 2; i++)
        {
            // The five stars form an arc: for i = 0 the size is 132 at (0, 96), for i = 2 it is
            // 100 at (232, 68), turned by -18. The last breathing number runs from 1.3 to 1.9,
            // different for each star.
            float size = 132 - 16 * Math.Abs(i);
            window.Box($"star {i + 3}").At(i * 116, 96 - 7 * i * i).Turned(-9 * i).Picture(Art.Star(Tone.Gold, 132), size, size).Breathing(0.07f, 1.6f + 0.15f * i);
        }
        window.Sparkles(560, 130).At(0, 84);
        AddButtons(window, "LATER", popup.Later, "RATE US", popup.Review);
        bundle.Add(popup);
    });

    public static readonly ContentBundle Notifications = new("popup_ios_noti_consent", bundle =>
    {
        IosNotiConsentPopup popup = Template.Ui<IosNotiConsentPopup>();
        AddButtons(AddWindow(popup, "NEVER MISS A GIFT", "May we remind you\nwhen a free bonus is ready?", "bell"), "LATER", popup.Later, "ALLOW", popup.Allow);
        bundle.Add(popup);
    });

    public static readonly ContentBundle Tracking = new("popup_ios_att_consent", bundle =>
    {
        IosAttConsentPopup popup = Template.Ui<IosAttConsentPopup>();
        Image window = AddWindow(popup, "YOUR PRIVACY", "Your device may ask whether apps can track you.\nThe game plays the same either way.", "shield");
        AddButtons(window, "PRIVACY", popup.OnPrivacyNoticeClick, "CONTINUE", popup.Close);
        bundle.Add(popup);
    });

    public static readonly ContentBundle SystemSettings = new("popup_android_noti_setting", bundle =>
    {
        // Closing is all this popup has to do, so the general class is enough and only the name is
        // its own.
        PopupBehaviour popup = Template.Ui<PopupBehaviour>("AndroidNotiSettingPopup");
        AddWindow(popup, "NOTIFICATIONS", "You can turn them on and off\nin the settings of your device.", "bell").Button("OK", Tone.Green, 240).At(0, ButtonsY).Click(popup.Close);
        bundle.Add(popup);
    });

    /// <summary>
    /// Returns the window so that the caller can put its buttons on it. Without a picture the space
    /// around y = 92 stays free, which the rating uses for its stars.
    /// </summary>
    static Image AddWindow(PopupBehaviour popup, string title, string message, string? picture = null)
    {
        Image window = popup.Window(title, 760, 500);
        window.Glow(Color.Hex("ffe9a070")).At(0, 88, 620, 260);
        if (picture is not null)
            window.Picture(Art.Icon(picture, 160)).At(0, 92).Swaying(8, 2);
        Dialogs.Message(window, 660, 100).At(0, -58).Content = message;
        return window;
    }

    /// <summary>
    /// The second choice comes first in the parameters, as it stands on the left. With centres 280
    /// apart and widths of 240, a gap of 40 remains.
    /// </summary>
    static void AddButtons(Component window, string second, Action onSecond, string first, Action onFirst)
    {
        window.Button(second, Tone.Blue, 240).At(-140, ButtonsY).Click(onSecond);
        window.Button(first, Tone.Green, 240).At(140, ButtonsY).Click(onFirst);
    }
}
