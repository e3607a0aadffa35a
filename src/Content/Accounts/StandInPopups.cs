/*
 * Assembles two popups in code and returns them with their fields pointing at the parts just made.
 * Headings, paragraphs, links and profile cards are each built once, hidden and with empty or
 * sample content, and handed over in the fields ending in Ref. Nothing is filled in here; that is
 * left to the popup that holds the fields.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Pelmora.Engine;

/// <summary>What stands in for a browser and for the dialogs of sign-in services. The title needs both, so they come with the program.</summary>
static class StandInPopups
{
    public static WebPagePopup WebPage()
    {
        // The widths nest: the well is 860, the scroll area 810 and a line of text 790.
        const float Width = 940, Height = 610, Line = Width - 150;
        WebPagePopup popup = Template.Ui<WebPagePopup>();
        Image window = popup.Window("QUESTIONS & ANSWERS", Width, Height);
        // Fetched before any other text is added to the window, so the search can't find one of
        // those instead.
        popup.title = window.GetComponentInChildren<Text>(true)!;
        Image well = window.Picture(Art.Well(), Width - 80, 436).At(0, 22);
        // At 170 in size it reaches 401 of the well's 430 to the side and 207 of its 218 in
        // height, so it stays inside.
        well.Picture(Art.Icon("octopus", 256), 170, 170).At(316, -122).Tinted(Color.White.WithAlpha(0.16f));
        popup.scroll = well.Scroll(Line + 20, 420);
        VerticalLayout column = popup.scroll.content.GetComponent<VerticalLayout>()!;
        column.padding = new(14);
        column.spacing = 9;
        column.controlHeight = true;
        popup.headingRef = column.Title("", 32).Sized(Line, 40).Hidden();
        popup.paragraphRef = column.Words("", Line, 34, 26).Hidden();
        foreach (Text text in (ReadOnlySpan<Text>)[popup.headingRef, popup.paragraphRef])
        {
            text.Align = TextAlign.UpperLeft;
            text.Fit = false;
        }
        // The well ends at 22 - 218 = -196 and the window at -305, so the row at -242 lies between
        // them. Only the button is hidden, not its row.
        popup.linkRef = window.Row(8, "links").At(0, -242).Button("LINK", Tone.Green, 210).Hidden();
        popup.backButton = window.RoundButton("back", Tone.Blue, 64).Pinned(Side.TopLeft, -14, 12).Click(popup.GoBack).SceneObject;
        return popup;
    }

    public static TestProfilePopup TestProfiles()
    {
        TestProfilePopup popup = Template.Ui<TestProfilePopup>();
        Image window = popup.Window("INVITE A FRIEND", 960, 540);
        popup.title = window.GetComponentInChildren<Text>(true)!;
        Dialogs.Message(window, 840, 70, 24).At(0, 168).Content = "This stands in for a social network. Choose a test profile:\nthey are all friends, and none needs a password.";

        // The card component sits on this panel, and its picture, text and button are all inside
        // it, so a card refers to nothing beyond its own panel.
        Image panel = window.Row(10, "profiles").At(0, -54).Picture(Art.Panel(Tone.Blue), 208, 340).Hidden();
        TestProfileCard card = popup.cardRef = panel.Add<TestProfileCard>();
        Image ring = panel.Picture(Art.Knob(Tone.Gold), 184, 192).At(0, 68);
        card.picture = ring.Picture(Art.Glow(), 140, 140).Named("face").At(0, 7).Add<ImageLoader>();
        card.account = panel.Words("", 186, 60, 22).At(0, -48).With(text => text.Align = TextAlign.MiddleCenter);
        card.button = panel.Button("MARINA", Tone.Green, 180).At(0, -120);
        // Searched from the button, because the panel already holds the account's text.
        card.buttonText = card.button.GetComponentInChildren<Text>(true)!;
        return popup;
    }
}
