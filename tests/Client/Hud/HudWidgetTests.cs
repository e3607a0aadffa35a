/*
 * Checks the small displays of the HUD one by one: page dots, slanted letters, tooltips, highlight
 * copies, marks and counting numbers. Each test builds its display with Make, which fills the
 * required links that the test has left empty and wakes a finished copy, so only values that
 * matter are set by hand. It then calls the display as the game would, lets time pass with
 * Host.Run and reads what can be seen. Many of the durations are chosen to fall just before or
 * after a moment at which the display changes.
 */
namespace Pelmora.Tests;

using Keltro.UI;
using Pelmora.Engine;
using SlotGame;

public sealed class HudWidgetTests : HudTest
{
    /// <summary>
    /// With dot 1 lit, removing dot 0 moves the light to index 0, as the same page is now one place
    /// further left, while removing dot 2 changes nothing. If the lit dot is the last and goes
    /// itself, the one before it is lit. An index outside the range, such as 7, still takes one dot
    /// away.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 0, 0)]
    [InlineData(3, 1, 2, 1)]
    [InlineData(3, 2, 2, 1)]
    [InlineData(3, 0, 7, 0)]
    public void The_same_page_stays_lit_when_another_goes(int pages, int lit, int removed, int then)
    {
        Pagenation dots = Make<Pagenation>();
        dots.Setup(pages, lit, page => Story.Add(page));
        Assert.Equal((lit, pages), (dots.GetCurrentIndex(), CountOf(dots)));
        dots.RemoveOne(removed);
        Assert.Equal((then, pages - 1), (dots.GetCurrentIndex(), CountOf(dots)));
        dots.AddOne(0);
        Assert.Equal((then, pages), (dots.GetCurrentIndex(), CountOf(dots)));
        // A single page needs no dots, so none is seen.
        dots.Setup(1, 0, null);
        Assert.Equal((0, 0), (dots.GetCurrentIndex(), CountOf(dots)));
    }

    /// <summary>How many dots can be seen.</summary>
    static int CountOf(Pagenation dots) => dots.Transform.Children.Count(child => child.SceneObject.ActiveSelf && child.SceneObject.GetComponent<VisibleToggle>() is not null);

    [Fact]
    public void Slanted_letters_are_centred_and_climb()
    {
        SlantedText steps = Make<SlantedText>(made =>
        {
            made.texts = [.. Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}", made.Transform, rect: true).AddComponent<Text>())];
            made.charWidths = [new() { character = '.', width = 40 }];
        });
        steps.text = "V.7";
        // "V" is not in charWidths and takes 100, the dot takes its 40. That puts the letters 140
        // apart from first to last, and centring makes it -70, 30 and 70. Each letter stands 10
        // higher than the one before.
        Assert.Equal([(-70, 0, "V"), (30, 10, "."), (70, 20, "7")], steps.texts.Where(t => t.SceneObject.ActiveSelf)
            .Select(t => ((int)t.Transform.LocalPosition.X, (int)t.Transform.LocalPosition.Y, t.Content)));
        // There are four Text objects, so the fifth letter is dropped.
        steps.text = "12345";
        Assert.Equal("1234", string.Concat(steps.texts.Select(t => t.Content)));
        steps.text = "";
        Assert.DoesNotContain(steps.texts, t => t.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_message_takes_the_place_of_one_that_waits()
    {
        MsgTooltip tooltip = Make<MsgTooltip>();
        tooltip.msgObject.SetActive(false);
        // The second argument is how long the message stays, the third how long it waits. "first"
        // would be seen from 1 to 2 seconds. "second" comes at 0.8 and replaces it, so nothing is
        // seen at 1.6, "second" shows from 1.8 and is gone by 3.
        tooltip.Show("first", 1, 1);
        Host.Run(0.8);
        tooltip.Show("second", 1, 1);
        Host.Run(0.8);
        Assert.False(tooltip.msgObject.ActiveSelf);
        Host.Run(0.4);
        Assert.Equal((true, "second"), (tooltip.msgObject.ActiveSelf, tooltip.msgText.Content));
        Host.Run(1);
        Assert.False(tooltip.msgObject.ActiveSelf);
    }

    [Theory]
    [InlineData(HighlightVisibleType.Active)]
    [InlineData(HighlightVisibleType.Alpha)]
    public void A_lifted_object_gets_its_place_back(HighlightVisibleType type)
    {
        HighlightPanel panel = Make<HighlightPanel>();
        RectTransform origin = (RectTransform)New<Text>("origin", new SceneObject("screen", rect: true).Transform).Transform;
        HighlightObjectInfo info = new(origin, type, initialActive: true);
        panel.Register(info);
        // Moved after Register, so the check proves that the copy follows its origin and was not
        // merely placed once.
        origin.Position = new(3, 4, 0);
        Host.Step();
        Assert.Equal((false, true, origin.Position), (IsSeen(origin), info.clonedTransform!.SceneObject.ActiveSelf, info.clonedTransform.Position));
        panel.Dispose();
        Host.Step();
        Assert.Equal((true, false), (IsSeen(origin), info.clonedTransform.Exists()));

        // Covers both ways of hiding: Active switches the object off, Alpha sets its CanvasGroup
        // to 0. Without a CanvasGroup the comparison is null != 0, which is true, so the object
        // counts as seen.
        static bool IsSeen(RectTransform rect) => rect.SceneObject.ActiveSelf && rect.SceneObject.GetComponent<CanvasGroup>()?.alpha != 0;
    }

    [Fact]
    public void A_copy_that_was_never_shown_does_not_flash_at_the_end()
    {
        HighlightPanel panel = Make<HighlightPanel>();
        HighlightObjectInfo info = new((RectTransform)new SceneObject("origin", rect: true).Transform, HighlightVisibleType.Alpha, initialActive: false);
        panel.Register(info);
        Host.Run(0.5);
        // Fading out a copy that is off must not switch it on first, or it would still be active
        // 0.1 seconds later.
        info.SetCloneActive(false, keepFade: true);
        Host.Run(0.1);
        Assert.False(info.clonedTransform!.SceneObject.ActiveSelf);
    }

    [Fact]
    public void A_mark_that_is_shown_again_stays_its_whole_time()
    {
        MessageMark mark = Make<MessageMark>();
        mark.Show(true, 0);
        Host.Run(2.5);
        // The second Show has to cancel the end of the first. A mark is gone at most 3.5 seconds
        // after its Show, so the first would have cleared it before the check at 5 seconds.
        mark.Show(true, 0);
        Host.Run(2.5);
        Assert.Equal(1, mark.canvasGroup.alpha);
        Host.Run(1);
        Assert.Equal(0, mark.canvasGroup.alpha);
    }

    [Fact]
    public void A_copy_button_tells_each_time_that_it_is_done()
    {
        TextReaction reaction = Make<TextReaction>();
        reaction.targetText.Content = "COPY";
        for (int i = 0; i < 3; i++)
        {
            reaction.Do();
            Host.Run(0.2);
            Assert.Equal("COPIED", reaction.targetText.Content);
            Assert.InRange(reaction.targetText.Color.A, 0.1f, 0.99f);
            // The first round stops at 0.45 seconds, when the old text is back but still fading
            // in. The next Do starts from there and must not take the half-faded colour for the
            // real one: later rounds have to end at full alpha.
            Host.Run(i == 0 ? 0.25 : 0.6);
            Assert.Equal(("COPY", i > 0), (reaction.targetText.Content, reaction.targetText.Color.A == 1));
        }
    }

    [Fact]
    public void The_empty_text_leaves_the_letters()
    {
        TextGroup group = Make<TextGroup>();
        group.TextValue = "SEA";
        group.TextValue = "";
        Assert.Equal("SEA", Letters());
        // "CORAL" needs more letters than "SEA" had, and "GO" fewer, so the surplus ones must be
        // switched off.
        group.TextValue = "CORAL";
        Assert.Equal("CORAL", Letters());
        group.TextValue = "GO";
        Assert.Equal("GO", Letters());

        // Leaves out the object named after the textRef field, which is not one of the shown
        // letters.
        string Letters() => string.Concat(group.Transform.Children.Select(child => child.SceneObject)
            .Where(letter => letter.ActiveSelf && letter.Name != nameof(TextGroup.textRef)).Select(letter => letter.GetComponent<Text>()?.Content));
    }

    [Fact]
    public void An_authored_count_ends_written_out()
    {
        // The values are set before the copy wakes, because with WhenEnabled the count begins at
        // that moment.
        SetNumberPlayerTM player = Make<SetNumberPlayerTM>(made =>
        {
            made.text = new SceneObject("text", made.Transform, rect: true).AddComponent<StyledText>();
            (made.startValue, made.endValue, made.useKMB, made.prefix, made.suffix) = (500_000, 1_500_000, true, "+", "!");
            made.playType = SetNumberPlayerTM.PlayType.WhenEnabled;
        });
        Assert.StartsWith("+5", player.text!.Content);
        Host.Run(0.5);
        Assert.EndsWith("!", player.text.Content);
        Assert.DoesNotContain(",", player.text.Content);
        // Stop(false) jumps to the end value and writes it in full. A count that runs to its end
        // stays short instead, with the fraction dropped: 1,500,000 becomes 1M. Stop(true) leaves
        // 0, not the start value.
        player.Stop(false);
        Host.Run(1);
        Assert.Equal("+1,500,000!", player.text.Content);
        player.Play();
        Host.Run(1.1);
        Assert.Equal("+1M!", player.text.Content);
        player.Stop(true);
        Assert.Equal("+0!", player.text.Content);
    }

    [Fact]
    public void A_message_can_stay_until_it_is_hidden()
    {
        MsgTooltip tooltip = Make<MsgTooltip>();
        tooltip.msgObject.SetActive(false);
        tooltip.Show("stay", float.MaxValue, 0);
        Host.Run(20);
        Assert.True(tooltip.msgObject.ActiveSelf);
        // ActiveSelf reads the message's own flag, so the tooltip itself has to switch the message
        // off when it is disabled.
        tooltip.SceneObject.SetActive(false);
        Assert.False(tooltip.msgObject.ActiveSelf);
    }
}
