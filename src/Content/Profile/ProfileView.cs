/*
 * Builds the whole profile popup as a content bundle. The bundle's function makes the window, then
 * the tabs, then the three layers, and last the header with the player's card and the editing
 * sheet, so that the sheet lies above the layers. Progress and Records build their pages here,
 * while InboxView and ProfileEditView build theirs from the window and header they are given. The
 * builders store the texts, toggles and images in the popup's fields and bind the clicks to its
 * methods. Both of those views also use constants or helpers from here.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The player's own room in the palace: who he is on the left, and the tabs beside it.</summary>
public static class ProfileView
{
    internal const float Width = 1080;
    internal const float Height = 560;
    /// <summary>
    /// A page 640 wide around 178 runs from -142 to 498. The player's card ends at -336 + 165 =
    /// -171, so 29 stay free between them. The inbox does not use this and spans both.
    /// </summary>
    const float PageX = 178;
    const float PageWidth = 640;

    public static readonly ContentBundle Bundle = new("popup_game_profile", bundle =>
    {
        GameProfilePopup popup = Template.Ui<GameProfilePopup>();
        RectTransform root = popup.Box("root").Filling();
        root.Shade();
        RectTransform content = root.Box("content").At(0, -54);
        Image window = content.SceneWindow(popup, "", Scenery.Palace, Width, Height);
        AddTabs(popup, window);
        // The layers stand in the order in which AddTabs adds its toggles: profile, records,
        // inbox. Change one order and the other has to follow. Only the first layer is built
        // visible.
        popup.layers = [popup.profile = Progress(window), popup.record = Records(window), popup.inbox = InboxView.Add(window)];
        popup.commonProfile = Header(window);
        popup.OpensAfterLoading(root, content);
        bundle.Add(popup);
    });

    /// <summary>A round window for a picture of any shape.</summary>
    internal static Image Porthole(this Component parent, float size)
    {
        // The disc is both the backdrop and the shape that cuts the picture. What the caller gets
        // is the picture inside, so moving the result shifts the picture behind the hole and not
        // the hole. It keeps its proportions, so one that is not square is not stretched.
        Image window = parent.Picture(HudParts.Disc(size), "window").Tinted(Color.Hex("0b2f78"));
        window.Add<ShapeMask>();
        return window.Picture(Art.Portrait(1), size, size).Named("picture").With(picture => picture.PreserveAspect = true);
    }

    static void AddTabs(GameProfilePopup popup, Image window)
    {
        // The group ties the toggles together, so that choosing one tab lets go of the others.
        ToggleGroup group = window.Box("tabs").At(0, Height / 2 - 6).Add<ToggleGroup>();
        foreach ((string words, string icon, float x) in (ReadOnlySpan<(string, string, float)>)[("PROFILE", "diving-mask", -280), ("RECORDS", "trophy", 0), ("INBOX", "envelope", 280)])
        {
            Image tab = group.Picture(Art.Tab(false), 270, 66).Named(words).At(x, 0);
            tab.HitTarget = true;
            // Added before the icon and the words, so that the bright tab covers the plain one but
            // not what is written on it.
            Image chosen = tab.Picture(Art.Tab(true), 270, 66).Named("chosen").Hidden();
            tab.Picture(Art.Icon(icon, 56), 50, 50).At(-88, 2);
            tab.Label(words, 30).At(26, 0, 170, 40);
            Toggle toggle = tab.Add<Toggle>();
            // The toggle changes no colours itself; the look of a chosen tab comes from the
            // VisibleToggle below, which shows the bright picture.
            toggle.transition = ControlTransition.None;
            toggle.group = group;
            tab.Clicking();
            // Both lists grow once per tab, so an index means the same tab in each.
            popup.tabToggles.Add(toggle);
            popup.tabVisibleToggles.Add(tab.Add<VisibleToggle>().With(look => look.onTarget = chosen.SceneObject));
        }
    }

    static GameProfilePopupCommonProfile Header(Image window)
    {
        GameProfilePopupCommonProfile header = window.Child<GameProfilePopupCommonProfile>("header");
        Image card = header.Picture(RewardArt.Glass(), 330, 470).At(-336, -12);
        RectTransform face = card.Box("face").At(0, 132);
        face.Glow(RewardParts.WarmLight, 280);
        header.profileImage = face.Add<ProfileImage>();
        header.profileImage.image = face.Porthole(160);
        face.Picture(HudParts.Ring(168, 8), "rim").Tinted(Color.Hex("ffc83a"));
        card.Button("EDIT", Tone.Blue, 140).Scaled(0.66f).At(96, 76).Click(header.Edit);
        header.nickText = card.Title("Guest", 36).At(0, 18, 296, 46).AsTyped();
        header.fbNameText = card.Centred("", 296, 26, 18).At(0, -16).AsTyped();
        header.coinText = Purse(card, Art.Coin(), -62);
        header.pearlText = Purse(card, Art.Pearl(), -124);
        header.ticketText = Purse(card, Art.Ticket(), -186);
        // Stands at the height of the first purse, -62, so the plus belongs to the coins.
        card.RoundButton("plus", Tone.Green, 48).At(134, -62).Click(header.Shop);
        // Built last and under the header, so that the sheet and its shade cover the card.
        header.edit = ProfileEditView.Add(header);
        return header;
    }

    /// <summary>
    /// The callers place the purses 62 apart, and each is 48 high, which leaves a gap of 14. The
    /// returned text is the number alone, without icon or pill.
    /// </summary>
    static StyledText Purse(Image card, Sprite icon, float y)
    {
        Image pill = card.Picture(Art.Pill(), 270, 48).At(8, y);
        pill.Picture(icon, 54, 54).At(-126, 1);
        return pill.Styled("999,999,999", 28, Fonts.Title, Fonts.White).At(2, 1, 196, 36);
    }

    static GameProfilePopupProfile Progress(Image window)
    {
        GameProfilePopupProfile page = window.Child<GameProfilePopupProfile>("profile").At(PageX, -12);
        Image level = page.Picture(RewardArt.Glass(), PageWidth, 120).At(0, 175);
        level.Picture(Art.Star(Tone.Gold, 128), 116, 116).At(-248, 4).Swaying();
        page.levelText = level.Label("999", 36).At(-248, -2, 64, 46);
        level.Title("LEVEL", 32).Left().At(-170, 26);
        page.xpSlider = level.Gauge(460, Tone.Teal, 38).At(60, -20);
        page.xpText = level.Label("100%", 24).At(60, -19);

        Image vip = Tile(page, "VIP CLASS", Tone.Purple, -165);
        // The number behind each class picks its emblem, so renumbering the enum would change the
        // pictures. No class at all gets a crown instead.
        page.classSymbolVisibleToggle = vip.Choice<VipClassType>((box, kind) => box.Picture(kind == VipClassType.none ? Art.Icon("crown", 128) : Art.Vip((int)kind, 128), 124, 124)).At(0, 8).Floating(4);
        page.classSymbol = page.classSymbolVisibleToggle.SceneObject;
        page.classText = vip.Label("PURPLE\nDIAMOND", 26).At(0, -84, 260, 54);
        vip.RoundButton("info", Tone.Blue, 52).At(118, 92).Click(page.OpenVipBenefit);

        Image story = Tile(page, "SEA STORY", Tone.Teal, 165);
        page.seaImage = story.Picture(Art.Bubble(128), 124, 124).At(0, 6);
        page.storyText = story.Label("24-3", 34).At(0, -84, 260, 44);

        Button connect = page.Button("CONNECT WITH FACEBOOK", Tone.Blue, 460).Scaled(0.9f).At(0, -200).Click(page.ConnectFacebook);
        // The field holds the button itself, so hiding it hides the whole offer to connect.
        page.fbButtonContainer = connect.SceneObject;
        return page;
    }

    /// <summary>
    /// Two tiles of 310 around -165 and 165 leave 20 between them and together fill the page width
    /// of 640.
    /// </summary>
    static Image Tile(Component page, string title, Tone tone, float x)
    {
        Image tile = page.Picture(Art.Panel(tone), 310, 256).At(x, -26);
        tile.Glow(RewardParts.WarmLight.WithAlpha(0.7f), 240).At(0, 6);
        tile.Title(title, 30).At(0, 94);
        return tile;
    }

    static GameProfilePopupRecord Records(Image window)
    {
        GameProfilePopupRecord page = window.Child<GameProfilePopupRecord>("records").At(PageX, -12).Hidden();
        page.biggestWinText = Record(page, 0, "BIGGEST WIN", Tone.Coral, Art.Icon("trophy", 128));
        page.totalWinningsText = Record(page, 1, "TOTAL WINNINGS", Tone.Purple, RewardArt.Hoard(160));
        page.congratsSentText = Record(page, 2, "CONGRATULATIONS SENT", Tone.Teal, Art.Icon("party-popper", 128));
        return page;
    }

    static Text Record(Component page, int index, string name, Tone tone, Sprite picture)
    {
        // The lines stand at 161, 0 and -161. At 148 high, they are 13 apart.
        Image line = page.Picture(Art.Panel(tone), PageWidth, 148).At(0, 161 - index * 161);
        line.Rays(Color.Hex("ffe9a0c0"), 170).At(-226, 2);
        // Each line floats at a pace of its own, 2.6, 3.0 and 3.4, so that the three pictures do
        // not bob in step.
        line.Picture(picture, 112, 112).At(-226, 4).Floating(4, 2.6f + index * 0.4f);
        line.Label(name, 26).At(80, 40);
        return line.Picture(Art.Pill(), 400, 68).At(80, -18).Number("999,999K", 46).At(0, 1, 360, 56);
    }
}
