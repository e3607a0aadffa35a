/*
 * Adds paging parts to any component: a sideways list that moves by whole pages, a dot to copy for
 * each page, and a story panel that combines both. FishStory builds on the other two, and
 * InfoPages uses them for its help popups. The dot and the panel start hidden, so whoever uses
 * them has to show them.
 */
namespace Pelmora.Content;

using Keltro.Lobby;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>Lists that show one page at a time.</summary>
public static class PageParts
{
    extension(Component parent)
    {
        public T Pages<T>(float width, float height) where T : BaseListView, new() =>
            parent.List<T>(width, height, 0, sideways: true).With(list => list.movement = BaseListView.Movement.Page);

        /// <summary>The dot of a page, for code to copy.</summary>
        public VisibleToggle PageDot()
        {
            Button dark = parent.PictureButton(Art.Knob(Tone.Deep)).Named("dot").Sized(28, 29).Hidden();
            dark.transition = ControlTransition.None;
            VisibleToggle dot = dark.Add<VisibleToggle>();
            // The gold knob is a little larger than the dark one, 32 by 33 against 28 by 29, so it
            // covers it when the toggle shows it.
            dot.onTarget = dark.Picture(Art.Knob(Tone.Gold), 32, 33).Hidden().SceneObject;
            return dot;
        }

        /// <summary>The panel with the story of a fish. It rests at the lower edge of its parent.</summary>
        public FishStoryView FishStory(float width, float height)
        {
            FishStoryView view = parent.Box("story", width, height).Pinned(Side.Bottom).Hidden().Add<FishStoryView>();
            view.Picture(Art.Popup(Tone.Teal), "ground").Filling().HitTarget = true;
            view.textPageList = view.Pages<RecyclerListView>(width - 110, height - 90).At(0, 10);
            // The item must keep the size of the list above, so that one item fills exactly one
            // page.
            view.textPageItemRef = view.Box("measure", width - 110, height - 90).Item<TextPageItem>("page", width - 110, height - 90);
            StyledText text = view.textPageItemRef.text = view.textPageItemRef.Styled("", 24, Fonts.Strong, Fonts.Plain).Filling();
            text.Wrap = true;
            text.Page = 1;
            // The list ends at -height / 2 + 55, so the dots are centred 17 below it.
            view.pagenation = view.Row(8, "dots").At(0, -height / 2 + 38).Add<Pagenation>();
            view.pagenation.pageIndicatorRef = view.pagenation.PageDot();
            view.closeButton = view.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 10, 14).OnBackKey(view.OnClosed);
            return view;
        }
    }
}
