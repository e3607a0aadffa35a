/*
 * Builds the map popup on which the seas lie as portholes along a dotted way, three to a page.
 * Make sets up the visible tree and a hidden box called spare, which holds the templates the popup
 * refers to: the page, the page dot and the scenery of the chapters. Sea builds one porthole with
 * its lock, stars, bonus and sounds, and ends with an animator whose clips are named after the
 * triggers of StoryMapPopupListItem. HeightOfWay draws the dotted way through the same places
 * array that positions the portholes, so the two fit together.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The map of the seas: portholes on a dotted way.</summary>
public static class StoryMaps
{
    const float ThumbnailScale = 0.84f;

    const float ChainTilt = 31;

    /// <summary>
    /// The outer two must mirror each other, with equal heights and opposite x, because HeightOfWay
    /// reads just the first height, the middle height and the last x.
    /// </summary>
    static readonly Vector2[] places = [new(-405, 20), new(0, -35), new(405, 20)];

    public static readonly ContentBundle Bundle = new("popup_storymap", bundle => bundle.Add(Make()));

    static StoryMapPopup Make()
    {
        StoryMapPopup popup = Template.Ui<StoryMapPopup>();
        RectTransform all = popup.Box("all").Filling(), spare = popup.Box("spare").Hidden();
        // Made before the content box, so the chapter's scenery lies behind the pages.
        popup.bgRoot = all.Box("grounds");
        RectTransform content = all.Box("content").Filling();
        popup.canvasGroup = content.GetComponent<CanvasGroup>()!;
        popup.listView = content.Pages<ListView>(1280, 600).At(0, -20);
        popup.title = content.Box("titles").At(0, 285).Add<StoryMapPopupTitle>();
        popup.title.listView = popup.title.Pages<RecyclerListView>(900, 130);
        // The titles can't be dragged on their own, so they can't be pulled away from the page
        // they belong to.
        popup.title.listView.enableDrag = false;
        popup.pageIndicatorRoot = content.Row(12, "dots").At(0, -335).Transform;
        popup.pageIndicatorReference = spare.PageDot();
        content.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, -16, -12).Click(popup.Close);
        popup.chapterInfos = [Chapter(spare, "THE SUNLIT SEAS", Scenery.Lagoon, "sailboat")];
        popup.defaultChapter = Chapter(spare, "UNCHARTED WATERS", Scenery.Trench, "compass");
        StoryMapPopupListItemGroup page = popup.listItemGroupRef = spare.Item<StoryMapPopupListItemGroup>("page", 1280, 600);
        page.decorationRoot = page.Box("decoration");
        page.items = [.. places.Select(place => Sea(page).At(place.X, place.Y))];
        // Start lets the seas pop up one after another: sea 0 from 0.1 to 0.5 seconds, sea 2 from
        // 0.4 to 0.8. ShowItemsLock follows at 0.9, when the last has grown. A fourth place would
        // end at 0.95 and need a later call and perhaps a longer clip.
        Clip rest = new("Rest", 0.1f), start = new("Start", 1.1f);
        foreach ((int i, StoryMapPopupListItem sea) in page.items.Index())
        {
            rest.Scale(sea, 1, 1);
            start.Scale(sea, 0, 1, Ease.OutBack, 0.1f + 0.15f * i, 0.5f + 0.15f * i);
        }
        page.startAnimator = page.Animate(rest, start.Call(0.9f, page.ShowItemsLock));
        popup.FadesIn(all);
        return popup;
    }

    /// <summary>Links that lie flat and stand on edge by turns.</summary>
    static Sprite Chain => Art.Draw(new Picture("map-chain", 372, 30, c =>
    {
        // Eighteen links of 28 units at a step of 20 run from 2 to 370 in a picture 372 wide, so
        // neighbours overlap by 8. Changing the number or the step means changing the picture's
        // width.
        const float Step = 20, Half = 14;
        Shades steel = Shades.Of(Tone.Grey);
        for (int i = 0; i < 18; i++)
        {
            float x = 16 + i * Step;
            if (i % 2 == 0)
            {
                SKRect link = new(x - Half, 7, x + Half, 23);
                // A dark stroke of 8 under a steel one of 4.5 leaves an outline of 1.75 on both
                // sides; the links on edge get nearly the same by growing 1.8.
                c.Box(link, 8, Ink.Line(Ink.Night, 8));
                c.Box(link, 8, Ink.Line(Ink.Across(0, 4, 0, 26, steel.Light, steel.Dark), 4.5f));
            }
            else
            {
                SKRect link = new(x - Half, 12, x + Half, 18);
                c.Box(link.Grown(1.8f), 4, Ink.Fill(Ink.Night));
                c.Box(link, 3, Ink.Down(12, 18, steel.Main, steel.Edge));
            }
        }
    }));

    /// <summary>
    /// Background and way are built inside the hidden spare box and handed over as scene objects.
    /// </summary>
    static StoryMapPopup.ChapterInfo Chapter(RectTransform spare, string title, Scenery place, string icon)
    {
        RectTransform way = spare.Box("way");
        // Dots from -630 to 630 make 43 in all; the limit of 640 lets the last one in.
        for (float x = -630; x < 640; x += 30)
            way.Picture(HudParts.Disc(13)).Tinted(SeaParts.Sunlight).At(x, HeightOfWay(x));
        way.Picture(Art.Icon(icon, 120)).At(203, -190).Swaying(7);
        return new()
        {
            title = Art.Logo(new Theme(title) { Accent = Color.Hex("ffe052"), Main = Color.Hex("1156c2") }, 640, 110),
            bg = spare.Backdrop(place, 0.12f).SceneObject,
            decoration = way.SceneObject,
        };
    }

    /// <summary>A wave that runs through all places, lowest in the middle.</summary>
    static float HeightOfWay(float x)
    {
        // With heights 20 and -35 the middle is -7.5 and the swing 27.5. At x 0 the cosine is 1
        // and gives -35; at 405 either way it is -1 and gives 20.
        float outer = places[0].Y, inner = places[1].Y;
        return (outer + inner) / 2 - (outer - inner) / 2 * MathF.Cos(x / places[2].X * MathF.PI);
    }

    static StoryMapPopupListItem Sea(Component page)
    {
        const float Width = SeaThumbnails.Width * ThumbnailScale, Height = SeaThumbnails.Height * ThumbnailScale, Bursts = 0.5f;
        StoryMapPopupListItem item = page.Box("sea", Width, Height).Add<StoryMapPopupListItem>();
        // The pulses of the clips act on this inner body, while the page's Start clip scales the
        // item itself, so the two don't overwrite each other's scale.
        RectTransform body = item.Box("body"), here = body.Box("here");
        here.Glow(SeaParts.Sunlight, 560).Twinkling(0.6f);
        // Said returns the text, whose parent is the balloon and whose grandparent is the whole
        // marker; that one has to be moved.
        here.Speech("marker", 190, 54).Said("YOU ARE HERE", 20).Transform.Parent!.Parent!.At(0, Height / 2 + 78);
        item.selectView = here.SceneObject;
        item.thumbnailRoot = body.Box("thumbnail").Scaled(ThumbnailScale).GetComponent<CanvasGroup>()!;
        Image shade = body.Picture(SeaParts.Pane(Tone.Deep), Width - 14, Height - 14).Named("shade");
        RectTransform chains = body.Box("chains");
        Image rising = chains.Picture(Chain).Turned(ChainTilt), falling = chains.Picture(Chain).Turned(-ChainTilt);
        Image padlock = body.Picture(Art.Icon("locked", 100), "padlock").At(0, 20);
        RectTransform stars = body.Box("stars").At(0, Height / 2);
        // The array holds the gold stars alone. Each is a child of a dark one, so switching it off
        // leaves the empty place visible.
        SceneObject[] won = [.. Enumerable.Range(-1, 3).Select(i => stars.Picture(Art.Star(Tone.Deep, 60)).At(i * 62, i == 0 ? 10 : 0).Picture(Art.Star(Tone.Gold, 60)).SceneObject)];
        item.star1 = won[0];
        item.star2 = won[1];
        item.star3 = won[2];
        item.seaNameText = body.Title("", 32).At(0, -Height / 2 - 20, Width, 42);
        Text level = item.unlockLevelText = body.Label("LV.100", 36).At(0, -56);
        item.unlockLevelObject = level.Hidden().SceneObject;
        item.levelFadeAnimation = level.Animate(new Clip("Stay", 0.1f).Fade(level, 1, 1), new Clip("Fade", 0.5f).Fade(level, 1, 0)).Playing("Fade");

        RectTransform bonus = body.Box("bonus").At(0, -Height / 2 - 70);
        bonus.Amount(Art.Coin(), "88,888,888", out item.bonusText, 26);
        Text secured = item.presecuredValueText = bonus.Label("Pre-secured 100.00%", 22).At(0, -40);
        item.presecuredValueAnimation = secured.Animate(new Clip("Stay", 0.1f), new Clip("Grow", 0.6f).Pulse(secured, 1.3f)).Playing("Grow");
        item.bonusObject = bonus.SceneObject;
        // Made after the body, so it takes taps over the whole porthole; the update button comes
        // later still and thus stays reachable above it.
        item.TouchArea("enter").Sized(Width, Height).Click(item.Click);
        item.updateObject = item.Button("UPDATE").At(0, -70).Click(item.OnUpdateButtonClicked).Hidden().SceneObject;
        RectTransform why = item.Speech("why", 300, 84);
        why.Said("Finish the story of the previous sea first.");
        Transform tooltip = why.Parent!.At(0, 120).Hidden();
        item.lockTooltip = tooltip.SceneObject;
        item.chainSFX = OnCue(Sounds.Chain);
        item.shakeSFX = OnCue(Sounds.Flip);
        item.unlockSFX = OnCue(Sounds.Unlock);
        item.lockButtonSound = item.Sound(Sounds.Error);
        item.addPointSound = item.Sound(Sounds.CountEnd);

        // Idle, Lock and Empty are resting looks and set the same four pieces. Unlock rattles for
        // half a second, then the padlock swells and fades while the chains drop by 150. The
        // tooltip clip runs 2.6 seconds so that its last key, which hides the balloon at 2.51, is
        // still reached.
        item.animator = item.Animate(
            new Clip(StoryMapPopupListItem.IdleTrigger, 0.1f).Hide(shade).Hide(chains).Hide(padlock).Show(stars),
            new Clip(StoryMapPopupListItem.LockTrigger, 0.1f).Show(shade).Show(chains).Show(padlock).Hide(stars),
            new Clip(StoryMapPopupListItem.EmptyTrigger, 0.1f).Hide(shade).Hide(chains).Hide(padlock).Hide(stars),
            Rattle(StoryMapPopupListItem.UnlockTrigger, 1.1f, item.shakeSFX).Show(item.unlockSFX, Bursts)
                .Scale(padlock, 1, 2.2f, start: Bursts).Fade(padlock, 1, 0, start: Bursts).Fade(shade, 1, 0, start: Bursts).Pulse(body, 1.12f, Bursts)
                .Move(chains, Vector2.Zero, new Vector2(0, -150), Ease.InQuad, Bursts).Fade(chains, 1, 0, start: Bursts + 0.2f),
            new Clip(StoryMapPopupListItem.IdleButtonTrigger).Pulse(body, 0.94f),
            Rattle(StoryMapPopupListItem.LockButtonTrigger, 0.5f, item.chainSFX),
            Rattle(StoryMapPopupListItem.TooltipButtonTrigger, 2.6f, item.chainSFX).Along(tooltip, AnimatedProperty.Active, (0, 1), (2.5f, 1), (2.51f, 0)));
        return item;

        // A hidden player that sounds when it is enabled, so a clip can start it simply by showing
        // it.
        SoundPlayer OnCue(SoundClip clip) => item.Sound(clip).Hidden().With(sound => sound.triggerType = AudioTriggerType.OnEnable);

        // The keys end at 0.5, so no clip that uses this may be shorter. Both chains swing the
        // same way, to 34 and -28, then to 28 and -34, and return to their tilt, so that a repeat
        // starts without a jump.
        Clip Rattle(string name, float seconds, SoundPlayer sound) => new Clip(name, seconds).Show(sound, 0.02f)
            .Along(padlock, AnimatedProperty.RotationZ, (0, 0), (0.1f, 14), (0.2f, -14), (0.3f, 10), (0.4f, -6), (0.5f, 0))
            .Along(rising, AnimatedProperty.RotationZ, (0, ChainTilt), (0.12f, ChainTilt + 3), (0.26f, ChainTilt - 3), (0.5f, ChainTilt))
            .Along(falling, AnimatedProperty.RotationZ, (0, -ChainTilt), (0.12f, 3 - ChainTilt), (0.26f, -3 - ChainTilt), (0.5f, -ChainTilt));
    }
}
