/*
 * Adds the settings button, its drop-down menu and the pay table hint to a top bar. AddSettings
 * first makes a layer that closes the menu on a touch or the back key, then the button, and then
 * calls AddHint and AddMenu. The order of siblings matters: the layer lies over the button, and
 * hint and menu, added later, lie over the layer. Handlers and animations are those of the bar,
 * which receives the finished objects.
 */
namespace Pelmora.Content;

using Keltro.UI;
using Pelmora.Engine;
using SettingMenuItemType = Keltro.UI.TopUI.SettingMenuItemType;

/// <summary>The settings button with its menu, and the hint that the pay table is in there.</summary>
partial class TopBars
{
    const float EntryHeight = 66;

    static void AddSettings(TopUI bar, float size, float margin)
    {
        TouchCatcher block = bar.Child<TouchCatcher>("menu block").Filling().OnBackKey(bar.CloseSettingMenu);
        // No colour change on press, as this button is only the layer that catches touches outside
        // the menu.
        block.Add<Button>().Click(bar.CloseSettingMenu).transition = ControlTransition.None;
        bar.settingMenuBlockPanel = block.Hidden().SceneObject;

        (SettingMenuItemType Type, string Words, string Sign, Action Open)[] entries =
        [
            (SettingMenuItemType.Paytable, "PAY TABLE", "info", bar.OnPayTableClick),
            (SettingMenuItemType.System, "SETTINGS", "sound", bar.OnSystemClick),
            (SettingMenuItemType.Help, "HELP", "help", bar.OnHelpClick),
        ];
        bar.settingButton = bar.RoundButton("settings", Tone.Blue, size).Click(bar.OpenSettingMenu).Pinned(Side.TopRight, -margin, -2);
        // Over the button, so that a second press closes the menu.
        block.Transform.SetAsLastSibling();
        AddHint(bar, size + 10);
        AddMenu(bar, entries, size + 14);
    }

    static void AddMenu(TopUI bar, (SettingMenuItemType Type, string Words, string Sign, Action Open)[] entries, float top)
    {
        RectTransform menu = bar.Box("menu", 250, 0).Pinned(Side.TopRight, -10, -top);
        // Moves the point the menu grows from towards the button. A tenth of the width of 250 is
        // 25, and the next line shifts the menu by that much so that it stays where it was pinned.
        menu.Pivot = new(0.9f, 1);
        menu.AnchoredPosition += new System.Numerics.Vector2(-25, 0);
        Image panel = menu.Picture(Art.Panel(), "panel").Filling(-8, -10, -8, -4);
        // Touches between the entries stop at the panel and do not reach the closing layer behind
        // it.
        panel.HitTarget = true;
        // Keeps the background out of the list, which would otherwise lay it out as one more row.
        panel.Add<LayoutElement>().ignoreLayout = true;
        VerticalLayout list = menu.Add<VerticalLayout>();
        (list.spacing, list.padding, list.childAlign) = (4, new(10), TextAlign.UpperCenter);
        // The menu is made with height 0 and gets its height from the entries: three of 66, two
        // gaps of 4 and a padding of 10 at both ends make 226.
        menu.Add<ContentFitter>().vertical = FitMode.Preferred;
        foreach ((SettingMenuItemType type, string words, string sign, Action open) in entries)
        {
            Image entry = menu.Picture(Art.Well(), 226, EntryHeight).Named(words);
            entry.HitTarget = true;
            entry.Add<Button>().Click(open);
            entry.Picture(Art.Sign(sign), 36, 36).At(-80, 0);
            entry.Label(words, 24).At(24, 1, 140, 34);
            // Ties each entry to its type, so that the bar can find it.
            bar.settingMenuItemInfos.Add(new() { type = type, item = entry.SceneObject });
        }
        bar.settingMenuAnimator = menu.Animate(
            new Clip("Open", 0.22f).Scale(menu, 0.4f, 1, Ease.OutBack).Fade(menu, 0, 1, end: 0.1f),
            new Clip("Close", 0.2f).Scale(menu, 1, 0.5f, Ease.InQuad).Fade(menu, 1, 0));
        // Hidden only once the entries and the animator are in place.
        bar.settingMenu = menu.Hidden().SceneObject;
    }

    static void AddHint(TopUI bar, float top)
    {
        RectTransform hint = bar.Box("pay table hint", 250, 70).Pinned(Side.TopRight, -12, -top);
        // Turned round, the beak points up from the top edge, towards the settings button.
        hint.Picture(Art.Beak(), 30, 24).Turned(180).At(92, 42);
        hint.Picture(Art.Balloon(), 250, 70);
        hint.Words("The pay table is\nin this menu!", 226, 56, 20).Tinted(Color.Hex("123a7a"));
        // Show leads into Wait, which loops until End is played. End hides the hint at 0.25
        // seconds, when it has faded out.
        Animator floating = hint.Animate(
            new Clip("Show", 0.35f).Scale(hint, 0.3f, 1, Ease.OutBack).Fade(hint, 0, 1, end: 0.12f).Then("Wait"),
            new Clip("Wait", 1.4f).Along(hint, AnimatedProperty.Scale, (0, 1), (0.7f, 1.04f), (1.4f, 1)).Loops(),
            new Clip("End", 0.25f).Scale(hint, 1, 0.5f, Ease.InBack).Fade(hint, 1, 0).Hide(hint, 0.25f));
        (bar.paytableGuideTooltip, bar.paytableGuideTooltipEndAnimation) = (hint.Hidden().SceneObject, floating.Playing("End"));
    }
}
