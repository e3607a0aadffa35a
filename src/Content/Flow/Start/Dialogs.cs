/*
 * Builds the error and warning dialogs, and the centred message text that other popups use as
 * well. Error has one title and one button, while Warning carries two titles and two sets of
 * buttons on the same spots, for the popup to choose from. Both put their message on a light
 * balloon and return the popup without registering it; LoadingContent adds them to its bundle.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;

/// <summary>The dialogs for trouble and questions.</summary>
static class Dialogs
{
    const float Width = 720, Height = 420;

    public static ErrorPopup Error()
    {
        ErrorPopup popup = Template.Ui<ErrorPopup>();
        // Otherwise the key would close what lies below the message.
        popup.Add<BackKeyCatcher>();
        Image window = popup.Window("SORRY!", Width, Height, canClose: false);
        popup.messageText = OnBalloon(window);
        Button button = window.Button("TO LOBBY", Tone.Green, 260).At(0, -134).Click(popup.Close);
        popup.buttonText = button.GetComponentInChildren<Text>(true)!;
        return popup;
    }

    public static WarningPopup Warning()
    {
        WarningPopup popup = Template.Ui<WarningPopup>();
        Image window = popup.Window("", Width, Height);
        // Found by its name, so this depends on Window making a child called "close", which it is
        // not told to leave out here.
        popup.closeButton = window.Transform.FindChild("close")!.SceneObject;
        popup.messageText = OnBalloon(window);

        RectTransform titles = window.Box("titles").Pinned(Side.Top);
        Image network = titles.Ribbon("SORRY!", 520).Named("Title_Network"), basic = titles.Ribbon("A MESSAGE", 520).Named("Title_Basic");
        popup.titleText = basic.GetComponentInChildren<Text>(true)!;
        popup.titleToggle = titles.Add<VisibleToggle>();
        // The order counts for whoever switches by index: network first, basic second. Only the
        // basic ribbon's text is handed over as titleText, so a new title leaves the other
        // ribbon's words alone.
        popup.titleToggle.targets = [network.SceneObject, basic.SceneObject];

        Button single = window.Button("TO LOBBY", Tone.Green, 260).At(0, -134).Click(popup.OK).Named("single");
        // On the same spot as the single button, so only one of the two may be visible. YES and
        // the single button both run OK, and NO has its own method.
        RectTransform pair = window.Box("pair", 600, 80).At(0, -134);
        Button no = pair.Button("NO", Tone.Coral, 240).At(-140, 0).Click(popup.NO), yes = pair.Button("YES", Tone.Green, 240).At(140, 0).Click(popup.OK);
        (popup.singelButton, popup.confirmButtons) = (single.SceneObject, pair.SceneObject);
        (popup.buttonText, popup.positivieText, popup.negativeText) = (LabelOf(single), LabelOf(yes), LabelOf(no));
        return popup;
    }

    /// <summary>Errors have details in dark blue and magenta, which only a light ground shows.</summary>
    static Text OnBalloon(Image window) => Message(window.Picture(Art.Balloon(), 640, 200).At(0, 20), 600, 164, 26).At(0, 2).Tinted(Color.Hex("123a6e"));

    /// <summary>In the middle above the buttons.</summary>
    internal static Text Message(Component window, float width = 640, float height = 230, float size = 27)
    {
        // Starts empty and slightly above the middle; a caller can place it anew, as OnBalloon
        // does.
        Text text = window.Words("", width, height, size).At(0, 30);
        text.Align = TextAlign.MiddleCenter;
        return text;
    }

    /// <summary>
    /// The argument true also finds labels that are inactive. The button must have a Text below it,
    /// or the popup would get null.
    /// </summary>
    static Text LabelOf(Button button) => button.GetComponentInChildren<Text>(true)!;
}
