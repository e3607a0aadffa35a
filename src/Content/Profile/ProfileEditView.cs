/*
 * Builds the sheet where the player changes name and picture; ProfileView's header calls Add and
 * keeps the result. Add makes the shade, the window with its field, pages and buttons, the
 * warning, and the animator that brings the sheet up and away. Page and Slot make the reference
 * page of ten pictures that the list of pages works from. The outer box carries the shade and the
 * fade, while the inner sheet does the sliding, so the shade stays put as the window moves.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.UI;
using VisibleState = Keltro.Popup.GameProfilePopupEditIconPageItem.VisibleState;

/// <summary>The sheet for a new nick and picture, which rises over the profile.</summary>
static class ProfileEditView
{
    const float PageWidth = 720;
    const float PageHeight = 280;
    const float Face = 112;

    /// <summary>As many as the server takes.</summary>
    const int MostLetters = 20;

    public static GameProfilePopupEdit Add(Component header)
    {
        GameProfilePopupEdit edit = header.Child<GameProfilePopupEdit>("editor");
        RectTransform all = edit.Box("all");
        // Far larger than the window, and a target for touches, so that those beside the sheet do
        // not reach the profile behind it.
        all.Picture(Art.White(), 4000, 4000).Tinted(Color.Hex("030a28a0")).HitTarget = true;
        RectTransform sheet = all.Box("sheet");
        Image window = sheet.Picture(Art.Popup(Tone.Teal), 900, 540);
        window.Ribbon("YOUR LOOK", 440);
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 12).Click(edit.Close);
        window.Label("NAME", 30).At(-300, 166);
        edit.inputField = window.Field("Your name", 420, MostLetters).At(-28, 166);
        window.Button("CHANGE", Tone.Blue, 190).Scaled(0.8f).At(276, 164).Click(edit.Edit);
        // The well is 20 wider and 10 higher than a page and has the same centre, which leaves a
        // rim of 10 at the sides and 5 above and below.
        window.Picture(Art.Well(), PageWidth + 20, PageHeight + 10).At(0, -22);
        edit.listView = window.Pages<ListView>(PageWidth, PageHeight).At(0, -22);
        edit.pageRef = Page(window);
        edit.leftButton = window.RoundButton("back", size: 60).At(-400, -22);
        edit.rightButton = window.RoundButton("next", size: 60).At(400, -22);
        edit.pageIndicatorRoot = window.Row(12, "dots").At(0, -190).RectTransform;
        edit.pageIndicatorRef = window.PageDot();
        window.Button("SAVE", Tone.Green, 260).At(0, -256).Click(edit.Save);

        // Added after the list, so that it covers the pictures when it shows.
        Image warning = window.Picture(Art.Balloon(), 660, 96).Named("warning").At(0, 76).Hidden();
        warning.Picture(Art.Icon("warning", 64), 56, 56).At(-280, 4);
        edit.warningText = warning.Centred("", 540, 68, 24).At(30, 2).Tinted(Color.Hex("0a2468"));
        warning.Animate(new Clip("Show").Scale(warning, 0.6f, 1, Ease.OutBack));
        edit.warningPanel = warning.SceneObject;

        // Closed, it waits far below the screen, where its list stays awake and nothing touches it.
        Vector2 away = new(0, -6000);
        // Open sets the height of the outer box to 0 at its very start, as Stay has left it at
        // -6000; without that key the sheet would open out of sight. Close only fades and slides,
        // and Stay then takes the box away once it can no longer be seen.
        edit.animator = edit.Animate(
            new Clip("Stay", 0.1f).Move(all, away, away).Fade(all, 0, 0),
            new Clip("Open", 0.35f).Along(all, AnimatedProperty.AnchoredY, (0, 0)).Fade(all, 0, 1, end: 0.15f).Move(sheet, new(0, -260), Vector2.Zero, Ease.OutBack),
            new Clip("Close", 0.18f).Fade(all, 1, 0).Move(sheet, Vector2.Zero, new(0, -160), Ease.InQuad).Then("Stay"));
        return edit;
    }

    static GameProfilePopupEditIconPage Page(Component window)
    {
        GameProfilePopupEditIconPage page = window.Item<GameProfilePopupEditIconPage>("page", PageWidth, PageHeight);
        // Two rows of five, filled from the left, the upper row first. Slot 7 has 7 % 5 - 2 = 0,
        // so it stands at x 0 in the lower row, at -66.
        page.items = [.. Enumerable.Range(0, 10).Select(index => Slot(page, index).At((index % 5 - 2) * 140, index < 5 ? 68 : -66))];
        page.clickSound = page.Sound(Sounds.Pop);
        return page;
    }

    static GameProfilePopupEditIconPageItem Slot(Component page, int index)
    {
        GameProfilePopupEditIconPageItem slot = page.Child<TouchCatcher>($"slot {index}").Sized(Face + 16, Face + 16).Add<GameProfilePopupEditIconPageItem>();
        // Porthole returns the picture inside the round window, not the window, so a new sprite
        // set here stays cut to the circle.
        slot.pictureImage = slot.Porthole(Face);
        slot.defaultImage = slot.Picture(Art.Bubble(128), Face, Face);
        slot.visibleToggle = slot.Choice<VisibleState>((box, state) =>
        {
            // The rim is green for the picture being chosen, gold for the one in use and pale blue
            // otherwise, and the first two are 9 thick instead of 5.
            Color rim = Color.Hex(state switch { VisibleState.Choice => "7dff5a", VisibleState.Now => "ffc83a", _ => "9fd8ff" });
            box.Picture(HudParts.Ring(Face + 8, state == VisibleState.Default ? 5 : 9)).Tinted(rim);
            if (state == VisibleState.Choice)
                box.Picture(Art.Check(true), 44, 44).At(42, -40);
            if (state == VisibleState.Now)
                box.Picture(Art.Pill(Tone.Coral), 76, 32).At(0, -50).Label("NOW", 18);
        });
        return slot;
    }
}
