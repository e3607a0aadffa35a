/*
 * Builds the popup of the picture contest and draws the seas of the rivals shown in it. Make joins
 * two halves under one root: Content with its tabs for voting, scores and rank, and Camera, which
 * leads from the finder to cropping, naming and sending. Photo and Caption give the voting cards
 * and the score pages the same framed picture. The shot's width and height tie it all together,
 * since the drawn seas, the framed photos and the cropping frame take their proportions from them.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.UI;
using Nibo.Interaction;
using Nibo.UI;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The contest of sea pictures with its camera.</summary>
public static class Contests
{
    /// <summary>
    /// Keep these whole, since Pictures casts them to int while the drawing and the layout use them
    /// as they are.
    /// </summary>
    const float ShotWidth = 485, ShotHeight = 320;

    public static readonly ContentBundle Bundle = new("popup_social", bundle => bundle.Add(Make()));

    /// <summary>The seas of the other players.</summary>
    public static readonly ServedPicture[] Pictures = [.. Enumerable.Range(0, 20).Select(number => new ServedPicture($"rival-sea-{number}", (int)ShotWidth, (int)ShotHeight, c => DrawSea(c, number)))];

    /// <summary>
    /// Draws from back to front: water, rocks and landmark, haze, light, fish, corals. All variety
    /// comes from number, so a number gives the same sea each time it is drawn.
    /// </summary>
    static void DrawSea(SKCanvas canvas, int number)
    {
        SeaPlan plan = Seas.All[number % Seas.All.Count];
        SeaThumbnails.DrawWater(canvas, plan, ShotWidth, ShotHeight);
        Stand(plan.Rocks[0], 60, 0.83f, 210);
        Stand(plan.Rocks[1], ShotWidth - 50, 0.82f, 190);
        // A hash from 0 to 1 puts the landmark's middle between 40 and 60 percent of the width,
        // that is from 194 to 291.
        Stand(plan.Landmark, ShotWidth * (0.4f + 0.2f * Shading.Hash(number, 1)), 0.86f, plan == Seas.Reef ? 130 : 300);
        // What stands far off is seen through water.
        canvas.Box(SKRect.Create(ShotWidth, ShotHeight), 0, Ink.Down(0, ShotHeight, SeaThumbnails.Paint(plan.Water).Fade(0.45f), SeaThumbnails.Paint(plan.Water).Fade(0.1f)));
        for (int beam = 0; beam < 4; beam++)
        {
            // Beams start 115 apart and shift by up to 60, so they keep their order and don't
            // start at the same spot. The path is written with the invariant culture, because a
            // decimal comma would be read as a separator between coordinates.
            float x = 40 + beam * 115 + 60 * Shading.Hash(number, beam + 5);
            using SKPath light = Shapes.Svg(FormattableString.Invariant($"M{x} -20 L{x + 26} -20 L{x + 10} 300 L{x - 70} 300Z"));
            // The light is gone at 260, before the beam ends at 300, so no lower edge shows.
            canvas.Draw(light, Ink.Down(0, 260, SKColors.White.Fade(0.3f), SKColors.White.Fade(0)).Soft(7));
        }
        // Each further school has fewer, larger fish and swims lower, from five at scale 0.26 to
        // two at 0.65, which makes the later ones look nearer.
        for (int school = 0; school < 4; school++)
        {
            // Gives an id from 1 to 30, and all of these must exist. Number 3 and school 2 give 43
            // % 30 + 1 = 14. The four steps 0, 11, 22 and 33 differ modulo 30, so a sea shows four
            // different kinds.
            FishKind kind = FishKinds.Get(1 + (number * 7 + school * 11) % 30);
            using SKPictureRecorder recorder = new();
            // Records the fish once for the school and replays it at each place below, instead of
            // drawing its details again for each fish.
            Art.DrawFishIcon(recorder.BeginRecording(SKRect.Create(200, 200)), kind, 1);
            using SKPicture fish = recorder.EndRecording();
            float size = 0.26f + school * 0.13f, way = Shading.Hash(number, school) < 0.5f ? 1 : -1;
            for (int i = 0; i < 5 - school; i++)
            {
                // The remainder keeps the middle of a school between 90 and 400, and each fish
                // strays from it by up to 85 to either side. For number 3 and school 2 the middle
                // is 90 + 499 % 310 = 279.
                float x = 90 + (school * 170 + number * 53) % 310 + (Shading.Hash(number + i, school + 9) - 0.5f) * 170, y = 10 + school * 52 + Shading.Hash(i + 20, number + school) * 70;
                // A negative way mirrors the fish. The shift by 88 scaled units puts column 88 of
                // the icon at x in both directions; without it a mirrored fish would land to the
                // left of its place.
                canvas.DrawPicture(fish, SKMatrix.CreateScaleTranslation(size * way, size, x - way * size * 88, y));
            }
        }
        // These come last and their feet lie just below the lower edge, at 1.02 of the height, so
        // they stand in front of everything and seem to grow from outside the picture.
        foreach ((int i, float x) in ((float[])[35, 130, 350, 450]).Index())
            Stand(plan.Corals[(number + i * 2) % plan.Corals.Length], x, 1.02f, 95 + 35 * Shading.Hash(number, i));

        // Stands a piece with its middle at x and its foot at a fraction of the height. Drawn at
        // 1, a piece takes up half its Size, hence the doubled width here and the halved height
        // below: a Size of 600 by 400 at width 300 gives scale 1 and a top edge 200 above the
        // foot.
        void Stand(Sculpture piece, float x, float foot, float width)
        {
            float scale = width * 2 / piece.Size.Width;
            canvas.Save();
            canvas.Translate(x - width / 2, ShotHeight * foot - piece.Size.Height / 2 * scale);
            canvas.Scale(scale);
            Art.DrawSculpted(canvas, piece, 1);
            canvas.Restore();
        }
    }

    static SocialPopup Make()
    {
        SocialPopup popup = Template.Ui<SocialPopup>();
        RectTransform all = popup.Box("all").Filling();
        popup.popupbg = all.Backdrop(Scenery.Reef, 0.55f).SceneObject;
        popup.content = Content(all, popup);
        popup.capture = Camera(all);
        popup.closeButton = all.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, -16, -12).Click(popup.Close).SceneObject;
        popup.FadesIn(all);
        return popup;
    }

    static SocialPopupContent Content(RectTransform all, SocialPopup popup)
    {
        SocialPopupContent content = all.Box("contest").Hidden().Add<SocialPopupContent>();
        content.Headline("SEA CONTEST", "ffe052", "1156c2", 460, 96).At(0, 305);
        HorizontalLayout tabs = content.Row(14).At(0, 222);
        // The order is vote, score, rank. Each marker is the toggle of a tab's look, not its
        // button, so that the content can show which tab is open.
        content.tabMarkers = [Tab("VOTE", content.OpenVote), Tab("MY SCORE", content.OpenScore), Tab("RANK", content.OpenRank)];
        content.Button("TAKE A PICTURE", Tone.Coral, 300).At(400, -305).Click(popup.Close);
        AddVoting(content);
        AddScores(content);
        Image rank = content.Picture(SeaParts.Pane(Tone.Deep), 900, 400).At(0, -40).Hidden();
        rank.Picture(Art.Icon("trophy", 220)).At(-290, 0).Breathing();
        rank.Title("A NEW ROUND EVERY MONDAY", 36).At(120, 125);
        rank.Words("Enter a picture of each sea every week.\n\nOther players see it next to a rival's and pick the one they like better. Each pick is a heart for you: MY SCORE counts them.", 540, 240, 25).At(120, -35);
        content.contentRank = rank.SceneObject;
        return content;

        VisibleToggle Tab(string words, Action open) => tabs.TouchArea(words).Sized(220, 62).Click(open).TabLook(words, 220);
    }

    static void AddVoting(SocialPopupContent content)
    {
        RectTransform vote = content.Box("voting").Hidden();
        content.contentVote = vote.SceneObject;
        // The cards are 580 apart and their frames 519 wide, which leaves a gap of 61. The VS
        // comes after them so that it lies on top.
        content.left = Card(vote, -290, out content.leftTitle);
        content.right = Card(vote, 290, out content.rightTitle);
        vote.Title("VS", 48).At(0, 0).Breathing();
        vote.Label("Which sea do you like better?", 28).At(-400, -285);
        content.dailyCountText = vote.Number("5 / 5", 38).At(-400, -326);
        RectTransform reward = vote.Box("reward").At(0, -300);
        Image coins = reward.Picture(RewardArt.Hoard(96), "coins").At(-70, 0), done = reward.Picture(Art.RoundButton(Tone.Green, "check", 52), "done").At(-50, -16);
        content.rewardText = reward.Title("REWARD\n888K", 30).At(56, 0, 150, 80);
        content.coinStartPos = coins.Transform;
        // One animator plays all three clips: the mark is hidden while waiting, the coins pulse on
        // the reward, and the mark appears on completion. The last two are named by the constants
        // of SocialPopupContent, so renaming a clip here alone would cut it off from its trigger.
        content.rewardAnim = reward.Animate(
            new Clip("Wait", 0.1f).Hide(done), new Clip(SocialPopupContent.RewardTrigger, 0.6f).Pulse(coins, 1.5f), new Clip(SocialPopupContent.CompleteTrigger).Show(done).Pulse(done, 1.4f));
    }

    /// <summary>
    /// Stacks a frame, a navy ground and a transparent image for the loader, so the navy shows
    /// until there is a picture. The frame is 92 taller and sits 27 lower, which leaves 19 above
    /// the photo and 73 below for the caption.
    /// </summary>
    static ImageLoader Photo(Component parent)
    {
        parent.Picture(Art.Balloon(), ShotWidth + 34, ShotHeight + 92).At(0, -27);
        parent.Picture(Art.White(), ShotWidth, ShotHeight).Tinted(SeaParts.Navy);
        return parent.Picture(Art.White(), ShotWidth, ShotHeight).Tinted(Color.Clear).Add<ImageLoader>();
    }

    static Text Caption(Component photo) => photo.Box("caption", ShotWidth - 60, 66).At(0, -ShotHeight / 2 - 32).Said("", 26).AsTyped();

    /// <summary>
    /// The title goes out to the caller because the content, not the card, has the field for it.
    /// </summary>
    static SocialPopupSeaLoader Card(RectTransform parent, float x, out Text title)
    {
        SocialPopupSeaLoader card = parent.Box("card").At(x, 0).Add<SocialPopupSeaLoader>();
        card.loader = Photo(card);
        card.loader.useCache = true;
        title = Caption(card);
        card.button = card.TouchArea("vote").Sized(ShotWidth, ShotHeight);
        card.button.clicked.Bind(card.Sound(Sounds.Collect), nameof(SoundPlayer.Play));
        RectTransform veil = card.Box("veil"), user = card.Box("user").At(-110, -118), heart = card.Box("heart");
        veil.Picture(SeaParts.Pane(Tone.Deep), 340, 70).Label("See you tomorrow!", 28);
        user.Picture(SeaParts.Pane(Tone.Deep), 250, 70);
        card.iconLoader = user.Picture(Art.White(), 56, 56).At(-88, 0).Add<ImageLoader>();
        card.nickText = user.Label("", 24).At(30, 0, 160, 34).AsTyped();
        heart.Picture(Art.Icon("red-heart", 150));
        // Each part has its own animator and flag, so they can come and go independently of each
        // other.
        card.anims = [While(user, SocialPopupSeaLoader.UserFlag), While(heart, SocialPopupSeaLoader.VotedFlag), While(veil, SocialPopupSeaLoader.CompleteFlag)];
        return card;

        // The part stays active and is merely transparent while its flag is off; it fades in and
        // grows when the flag is set.
        static Animator While(RectTransform part, string flag) =>
            part.Animate(new Clip("Away", 0.1f).Fade(part, 0, 0), new Clip("There").Fade(part, 0, 1, end: 0.1f).Scale(part, 0.4f, 1, Ease.OutBack).While(flag));
    }

    static void AddScores(SocialPopupContent content)
    {
        RectTransform scores = content.Box("scores").Hidden();
        content.contentScore = scores.SceneObject;
        // Stands beneath the list, which is added after it, so a filled page is drawn over these
        // words.
        scores.Label("You have no pictures yet. Take one!", 26).At(0, 0);
        content.listView = scores.Pages<ListView>(760, 460).At(0, -30);
        content.prevButton = scores.RoundButton("back").At(-430, -20);
        content.nextButton = scores.RoundButton("next").At(430, -20);
        SocalPopupScoreItem page = content.itemTemplate = scores.Item<SocalPopupScoreItem>("page", 760, 460);
        RectTransform photo = page.Box("photo").At(0, 30);
        page.loader = Photo(photo);
        page.title = Caption(photo);
        photo.Amount(SeaParts.Heart, "8,888", out page.like).At(160, 125);
    }

    /// <summary>
    /// Holds two stages that fill the same space: the finder, open at first, and the hidden edit
    /// stage, where the shot is moved and scaled behind a frame and then sent with or without a
    /// title.
    /// </summary>
    static SocialPopupCapture Camera(RectTransform all)
    {
        // The frame has the proportions of a shot, 680 by about 449, so that what is cropped fits
        // the cards without being stretched.
        const float FrameWidth = 680, FrameHeight = FrameWidth * ShotHeight / ShotWidth, FrameY = 50;
        SocialPopupCapture capture = all.Box("camera").Filling().Hidden().Add<SocialPopupCapture>();
        RectTransform finder = capture.Box("finder").Filling();
        capture.captureScreen = finder.SceneObject;
        finder.Picture(Outline).Filling(90, 70, 90, 70).Tinted(Color.White.WithAlpha(0.6f));
        finder.Label("Tap to call the fish, then take the picture!", 28).Pinned(Side.Top, 0, -20);
        finder.RoundButton("camera", Tone.Coral, 108).Pinned(Side.Bottom, 0, 16).Click(capture.Capture);

        RectTransform edit = capture.Box("edit").Filling().Hidden();
        capture.submitContainer = edit.SceneObject;
        capture.seaImage = edit.Picture(Art.White(), "shot").Filling();
        // Dragging and scaling both hang on this image, so it has to receive touches itself.
        capture.seaImage.HitTarget = true;
        capture.dragObject = capture.seaImage.Add<UIDragableObject>();
        capture.dragObject.parentRect = edit;
        capture.gesture = capture.seaImage.Add<GestureScale>();
        capture.minScale = 1;
        capture.maxScale = 2.5f;
        capture.screenShotRatioFitter = Fitter(edit.Box("whole shot", 900, FrameHeight + 60).At(0, FrameY));
        RectTransform frame = edit.Box("frame", FrameWidth, FrameHeight).At(0, FrameY);
        capture.frameRatioFitter = Fitter(frame);
        capture.frameCanvas = frame.Picture(Outline).Filling(-6).Tinted(SeaParts.Sunlight).SceneObject;
        // Empty boxes that mark two opposite corners. As children of the frame they follow it when
        // its fitter changes the width, so the area to crop can be measured from them.
        capture.frameTL = frame.Box("top left").Pinned(Side.TopLeft);
        capture.frameBR = frame.Box("bottom right").Pinned(Side.BottomRight);

        capture.bottom = edit.Box("bottom").Pinned(Side.Bottom, 0, 70);
        Image form = capture.bottom.Picture(SeaParts.Pane(Tone.Deep), 1000, 104);
        capture.inputText = form.Field("Give it a title", 440, 40).At(-255, 0);
        form.Button("NO TITLE", Tone.Blue, 220).At(100, -2).Click(capture.SubmitWithoutTitle);
        form.Button("SUBMIT", Tone.Green, 240).At(350, -2).Click(capture.Submit);
        capture.submitUI = form.SceneObject;
        // Takes the place of the form above once the picture is sent, hence it is hidden at first.
        Image sent = capture.bottom.Picture(SeaParts.Pane(Tone.Teal), 700, 104).Hidden();
        sent.Title("OFF TO THE JUDGES!", 34).At(0, 20);
        capture.uploadTitleText = sent.Label("", 26).At(0, -22, 640, 34).AsTyped();
        capture.submitComplete = sent.SceneObject;
        return capture;

        // Reads the ratio from the box as it is now, so the box needs its final size, with a
        // height above zero, before it comes here.
        static AspectFitter Fitter(RectTransform box) => box.Add<AspectFitter>().With(fitter =>
        {
            fitter.mode = AspectMode.HeightControlsWidth;
            fitter.ratio = box.Size.X / box.Size.Y;
        });
    }

    /// <summary>
    /// White, so that each use can tint it. The border of 20 holds the rounded corners, which
    /// therefore keep their shape when the outline is stretched.
    /// </summary>
    static Sprite Outline => Art.Draw(new Picture("sea-outline", 64, 64, c => c.Box(new SKRect(3, 3, 61, 61), 10, Ink.Line(SKColors.White, 5))) { Border = new Vector4(20) });
}
