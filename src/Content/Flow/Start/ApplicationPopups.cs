/*
 * Defines four independent bundles, each of which builds one popup in its callback: for a blocked
 * account, for leaving, for maintenance and for a new version. They take the same path: make the
 * popup from a template, lay out its window, wire the buttons to the popup's own methods, store
 * the parts that it changes later, and add it to the bundle at the end. No state is shared between
 * them. Update draws its own window instead of calling Window, because its opening clips need a
 * view around it.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Pelmora.Engine;

/// <summary>Popups about the program itself rather than the game.</summary>
public static class ApplicationPopups
{
    /// <summary>
    /// Made without a close button, and the two buttons only copy the ID or turn to support, so no
    /// button here leads past the message.
    /// </summary>
    public static readonly ContentBundle Blocked = new("popup_blocked", bundle =>
    {
        BlockedUserPopup popup = Template.Ui<BlockedUserPopup>();
        Image window = popup.Window("ACCOUNT BLOCKED", 760, 440, canClose: false);
        Dialogs.Message(window, 640, 90).At(0, 90).Content = "This account can't enter the casino.\nOur support team will gladly tell you more.";
        // The popup keeps this line and the next to write the real values into. Centring holds
        // them in the middle however long those are.
        popup.textVersion = window.Words("VERSION: Real 1.0.0-r1-000000000000", 640, 34, 24).At(0, 10).With(text => text.Align = TextAlign.MiddleCenter);
        popup.textUserID = window.Words("USER ID: 000000000000000", 640, 34, 24).At(0, -28).With(text => text.Align = TextAlign.MiddleCenter);
        window.Button("COPY ID", Tone.Blue, 260).At(-150, -130).ClickToCopy(popup.CopyUserID);
        window.Button("SUPPORT", Tone.Green, 260).At(150, -130).Click(popup.SendEmailOpenURL);
        bundle.Add(popup);
    });

    public static readonly ContentBundle Exit = new("popup_exit", bundle =>
    {
        ExitAppPopup popup = Template.Ui<ExitAppPopup>();
        Image window = popup.Window("LEAVING SO SOON?", 720, 460, canClose: false);
        // This button, the back key and STAY all run OnCloseClick, so they must keep meaning the
        // same. Only EXIT calls ExitApp.
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 12).Click(popup.OnCloseClick).OnBackKey(popup.OnCloseClick);
        Dialogs.Message(window, 600, 100).At(0, 88).Content = "The fish will miss you.\nDo you really want to surface?";
        // At 0.72 a button is about 173 wide, so the two, whose centres are 200 apart, leave a gap
        // of about 27 between them.
        window.Button("FAN PAGE", Tone.Blue, 240).At(-100, -10).Scaled(0.72f).Click(popup.GoToFanPage);
        window.Button("RATE US", Tone.Blue, 240).At(100, -10).Scaled(0.72f).Click(popup.GoToReview);
        window.Button("EXIT", Tone.Coral, 240).At(-140, -142).Click(popup.ExitApp);
        window.Button("STAY", Tone.Green, 240).At(140, -142).Click(popup.OnCloseClick);
        bundle.Add(popup);
    });

    public static readonly ContentBundle Maintenance = new("popup_maintenance", bundle =>
    {
        MaintenancePopup popup = Template.Ui<MaintenancePopup>();
        Image window = popup.Window("MAINTENANCE", 900, 430, canClose: false);
        popup.message = Dialogs.Message(window, 820, 300, 25).At(0, -20);
        // A child of the popup, not of the window, so that either can be shown or moved without
        // the other. The popup gets both objects for that.
        Image sign = popup.Picture(Art.Pill(), 700, 92).Named("sign").Pinned(Side.Top, 0, -74).Scaled(0.6f).MovedIfUpright(0, -210);
        popup.signText = sign.Words("", 660, 80, 25).With(text => text.Align = TextAlign.MiddleCenter);
        (popup.window, popup.sign) = (window.SceneObject, sign.SceneObject);
        bundle.Add(popup);
    });

    public static readonly ContentBundle Update = new("popup_update", bundle =>
    {
        AppUpdatePopup popup = Template.Ui<AppUpdatePopup>();
        // The clips fade and scale this view, and the window goes along with everything on it.
        RectTransform view = popup.Box("view");
        Image window = view.Picture(Art.Popup(), 860, 560).Named("window");
        window.Ribbon("A NEW VERSION", 560);
        popup.imageLoader = window.Picture(Art.White(), NoticePictures.Width, NoticePictures.Height).Named("news").At(0, 34).Add<ImageLoader>();
        // The loaded picture's own size counts from here on, so served pictures should have the
        // dimensions in NoticePictures to fit between ribbon and buttons.
        popup.imageLoader.useNativeSize = true;
        window.Button("UPDATE NOW", Tone.Green, 280).At(150, -210).Click(popup.UpdateNow);
        popup.laterButton = window.Button("LATER", Tone.Blue, 240).At(-150, -210).Click(popup.Later).SceneObject;
        // Wait fades from 0 to 0, which keeps the window unseen while it plays. Open then grows it
        // from 0.55 to full size, and it is opaque by 0.15, well before the growth ends at 0.4.
        popup.anim = popup.Animate(new Clip("Wait", 0.1f).Fade(view, 0, 0), new Clip("Open", 0.4f).Scale(view, 0.55f, 1, Ease.OutBack).Fade(view, 0, 1, end: 0.15f));
        bundle.Add(popup);
    });
}
