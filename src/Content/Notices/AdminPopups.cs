/*
 * Builds the three popups in which the operator's messages appear: a notice, a sale and a win
 * challenge. The bundle's callback makes each from a UI template, and AddWindow gives them a
 * common frame, button and close cross. Notice and sale then get a wide picture through
 * AddPicture, while Event composes its own scene. NameOf and AddProgress are shared with the
 * lobby's banner, so a change to them shows there too.
 */
namespace Pelmora.Content;

using Keltro;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>The operator's notices, events and sales.</summary>
public static class AdminPopups
{
    /// <summary>
    /// The picture is 760 by 400 and centred at 50, so it spans -150 to 250 and leaves the strip
    /// around FootY free for the button, the tick and the countdown.
    /// </summary>
    const float Width = 840, Height = 580, PictureY = 50, FootY = -212;

    public static readonly ContentBundle Bundle = new("popup_admin", bundle =>
    {
        AdminNoticePopup notice = Template.Ui<AdminNoticePopup>();
        // AddWindow runs first, being an argument, and its window then becomes the parent of the
        // picture.
        AddPicture(notice, AddWindow(notice, notice.OnCloseButtonClicked, canHide: true));
        bundle.Add(notice);

        AdminSalePopup sale = Template.Ui<AdminSalePopup>();
        AddPicture(sale, AddWindow(sale, sale.Close, canHide: false));
        bundle.Add(sale);

        bundle.Add(Event());
    });

    /// <summary>
    /// The grade none has no name of its own and yields plain "WINS"; any other grade is put in
    /// front in capitals.
    /// </summary>
    internal static string NameOf(BigwinType grade) => grade == BigwinType.none ? "WINS" : $"{grade} WINS".ToUpperInvariant();

    /// <summary>
    /// Builds a slider that only displays: it can't be touched and has no transition. The fill lies
    /// in a box 4 units inside the track, and the label for the count is handed out for the caller
    /// to keep.
    /// </summary>
    internal static Slider AddProgress(Component parent, float width, out Text count)
    {
        Image track = parent.Picture(Art.Track(), width, 34).Named("progress");
        Slider bar = track.Add<Slider>();
        bar.transition = ControlTransition.None;
        bar.Interactable = false;
        bar.fill = track.Box("room").Filling(4).Picture(Art.Fill(Tone.Green), "fill").Filling().RectTransform;
        count = track.Label("00 / 00", 22).At(0, 1, width - 20, 28);
        return bar;
    }

    static AdminEventPopup Event()
    {
        const float X = 165;
        AdminEventPopup popup = Template.Ui<AdminEventPopup>();
        Image ground = AddWindow(popup, popup.OnCloseButtonClicked, canHide: true).Picture(NoticePictures.Ground(Scenery.CasinoNight), "ground").At(0, PictureY);
        // Here the loaded image is the trophy on the left, not the whole picture as in AddPicture,
        // so a replacement is shown at 240 by 240.
        popup.imageLoader = ground.Picture(Art.Icon("trophy", 256), 240, 240).At(-200, 0).Floating();
        ground.Sparkles(260, 260).At(-200, 0);
        ground.Picture(Art.Well(), 390, 350).At(X, 0);
        // NameOf ends in "WINS", and trimming the S gives the singular: none becomes "WIN
        // CHALLENGE".
        popup.challengeTypeVisibleToggle = ground.Choice<BigwinType>((box, grade) => box.Headline($"{NameOf(grade).TrimEnd('S')} CHALLENGE", "ffc83a", "8a3bd6", 360, 130)).At(X, 100);
        ground.Label("GET", 30).At(X - 130, 6);
        popup.winCountText = ground.Number("100", 44).At(X - 58, 6, 76, 54);
        popup.winTypeVisibleToggle = ground.Choice<BigwinType>((box, grade) => box.Label(NameOf(grade), 30).Left().At(0, 0)).At(X - 12, 6);
        popup.winCountSlider = AddProgress(ground, 330, out popup.currText).At(X, -50);
        // A dark copy five units below the reward serves as its shadow. The two are separate
        // texts, so they have to be given the same words.
        popup.rewardShadowText = ground.Number("", 44).At(X, -120, 350, 56).Tinted(Color.Hex("00000090"));
        popup.rewardText = ground.Number("", 44).At(X, -115, 350, 56);
        return popup;
    }

    static void AddPicture(BaseAdminPopup popup, Component window)
    {
        // The well with its shell lies behind the picture at the same place, and is 8 units
        // smaller each way so that no rim of it shows around the picture.
        window.Picture(Art.Well(), NoticePictures.Width - 8, NoticePictures.Height - 8).At(0, PictureY).Picture(Art.Icon("spiral-shell", 160));
        popup.imageLoader = window.Picture(Art.White(), NoticePictures.Width, NoticePictures.Height).Named("picture").At(0, PictureY);
        window.Sparkles(300, 300).At(-190, PictureY);
    }

    /// <summary>It stays unseen until the popup has its picture.</summary>
    static Image AddWindow(BaseAdminPopup popup, Action close, bool canHide)
    {
        Image window = popup.Window("", Width, Height, canClose: false, waits: true);
        popup.animator = popup.GetComponent<Animator>()!;
        Button button = window.Button("GO TO SHOP", Tone.Green, 280).At(0, FootY).Click(popup.Execute);
        // The template's words are a sample; the text is kept so that the popup can rename its
        // button. Passing true also searches inactive children.
        popup.buttonNameText = button.GetComponentInChildren<Text>(true)!;
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 20, 18).Click(close);
        // A popup that can't be put off gets no tick and no countdown, so for the sale
        // dontShowToggle and the three time fields are not set here.
        if (!canHide)
            return window;
        popup.dontShowToggle = window.Tick("NOT TODAY").At(-346, FootY);
        Image time = window.Countdown(out popup.remainingTimeText, "EVENT FINISHED", 20).At(272, FootY);
        popup.timeContainer = time.SceneObject;
        // The search also returns the image of the countdown itself, which has to be skipped to
        // reach the icon inside. First throws if there is no other image.
        popup.timeIcon = time.GetComponentsInChildren<Image>(true).First(part => part != time).SceneObject;
        return window;
    }
}
