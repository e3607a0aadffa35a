/*
 * Holds the bundles of five small popups together with the helpers they are built from. Two are
 * made here on the plain message template, or on its closable kind; Highlight has a template of
 * its own, and the mission pass and point event leave their layout to MissionPassNews and
 * TidorBlitzHelp. Those classes call back into Make, Board, Emblem and Centred, so a change to a
 * helper shows in their popups too. A builder finishes by adding its popup to the bundle it was
 * given.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;

/// <summary>Short messages, each with a button that ends it.</summary>
public static class MessagePopups
{
    public static readonly ContentBundle UniqueWarning = new("popup_uniquewarning", bundle =>
    {
        InstantMessagePopup popup = Make("UniqueWarningPopup", 5);
        Image window = popup.Board("ONE OF A KIND", 760, 520);
        RectTransform emblem = window.Emblem(420).At(0, 92);
        emblem.Picture(Art.Star(Tone.Gold, 180), 180, 180).Breathing().Number("1", 88).At(0, -8);
        emblem.Sparkles(360, 160, 5);
        // Only this line is handed to the popup as its messageText; the sentence below it is
        // fixed.
        popup.messageText = window.Number("\" Sir Bartholomew Bubble \"", 46).At(0, -32, 660, 60);
        window.Centred("There can be only one like this in each sea, and it already swims here.", 580, 74, 26).At(0, -100);
        popup.okButton = window.Button("OK", Tone.Green, 220).At(0, -188);
        bundle.Add(popup);
    });

    public static readonly ContentBundle MissionPassOpen = new("popup_missionpass_open", bundle => bundle.Add(MissionPassNews.Make()));

    public static readonly ContentBundle TidorBlitz = new("popup_tidorblitz_info", bundle => bundle.Add(TidorBlitzHelp.Make()));

    public static readonly ContentBundle CollectAll = new("popup_missionpasscollectall", bundle =>
    {
        // This popup is of another class than the one Make returns, so it is taken from the
        // template directly and has to set its own duration; 0 lets it wait for an answer.
        InstantClosablePopup popup = Template.Ui<InstantClosablePopup>("MissionPassCollectAllPopup");
        popup.duration = 0;
        Image window = popup.Board("COLLECT ALL", 760, 480, canClose: true);
        RectTransform treasure = window.Emblem(440).At(0, 56);
        treasure.Picture(Art.Icon("wrapped-gift", 110), 104, 104).At(-128, -26).Floating(7, 2.8f);
        treasure.Picture(Art.Ticket(size: 110), 104, 104).At(126, -32).Floating(7, 3.4f);
        treasure.Picture(Art.Chest(true, size: 190), 186, 186).At(0, 6).Breathing();
        treasure.Sparkles(360, 200);
        window.Centred("Collect every reward you have reached?", 600, 40, 28).At(0, -82);
        popup.okButton = window.Button("COLLECT ALL", Tone.Green, 300).At(0, -168).Breathing();
        bundle.Add(popup);
    });

    public static readonly ContentBundle Highlight = new("popup_highlight", bundle =>
    {
        HighlightPopup popup = Template.Ui<HighlightPopup>();
        // A button over the whole popup makes a tap at any point close it. It has no picture of
        // its own to change when pressed, hence no transition.
        Button anywhere = popup.Child<TouchCatcher>("anywhere").Filling().Add<Button>().Click(popup.Close);
        anywhere.transition = ControlTransition.None;
        RectTransform hint = popup.Box("hint", 420, 60);
        // The words sit in a box of their own, so their upright scale and twinkling are kept apart
        // from the opening, which is given the outer hint box.
        hint.Box("words", 420, 60).LargerIfUpright(1.7f).Label("TAP TO CONTINUE", 34).Twinkling(0.6f, 2);
        popup.Opening(hint);
        bundle.Add(popup);
    });

    /// <param name="seconds">After them the popup goes by itself; 0 for one that waits.</param>
    internal static InstantMessagePopup Make(string name, float seconds)
    {
        InstantMessagePopup popup = Template.Ui<InstantMessagePopup>(name);
        popup.duration = seconds;
        return popup;
    }

    /// <summary>
    /// Title, size and cross all go to Window; the cross is left out unless asked for.
    /// </summary>
    internal static Image Board(this InstantMessagePopup popup, string title, float width, float height, bool canClose = false) =>
        popup.Window(title, width, height, canClose: canClose);

    /// <summary>A place for what is to be admired, with rays that stay behind the title.</summary>
    internal static RectTransform Emblem(this Image window, float size)
    {
        RectTransform emblem = window.Box("emblem", size, size);
        // Later siblings are drawn over earlier ones, so the first place puts the rays behind
        // whatever the window already holds, its title included. Without it they would cover the
        // title.
        emblem.Transform.SetAsFirstSibling();
        emblem.Rays(Color.Hex("ffe9a0"), size);
        return emblem;
    }

    internal static Text Centred(this Component parent, string words, float width, float height, float size) =>
        parent.Words(words, width, height, size).With(text => text.Align = TextAlign.MiddleCenter);
}
