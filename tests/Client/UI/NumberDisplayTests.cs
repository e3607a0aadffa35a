/*
 * Checks how numbers are written to texts and counted up or down over time, on the three kinds of
 * text that share the SetNumber extensions. The number last shown is remembered for each text
 * apart from its content, and a new count starts from it. Tests therefore set the number first,
 * start a count, advance the time with Host.Run and read the content. The last test covers
 * SetNumberPlayer, which starts such a count at a chosen moment.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;
using Ease = SlotGame.EasingFunction.Ease;
using KMBOption = SlotGame.StringUtils.KMBOption;

public sealed class NumberDisplayTests : GameTest
{
    static readonly KMBOption kmb = StringUtils.DefaultKMBOption();

    readonly Text text = New<Text>();

    /// <summary>The same count on each kind of text.</summary>
    public static TheoryData<string> Kinds => ["interface", "world", "styled"];

    /// <summary>
    /// Wraps each kind of text in the same three delegates, so one test can run on all of them. The
    /// counts are linear, which lets a test foretell the value at a given time.
    /// </summary>
    static (Func<string> Read, Action<long> Set, Action<long, float> Count) Make(string kind)
    {
        switch (kind)
        {
            case "world":
                WorldText world = New<WorldText>();
                return (() => world.Content, value => world.SetNumber(value, true), (value, time) => world.SetNumber(value, true, time, Ease.Linear));
            case "styled":
                StyledText styled = New<StyledText>();
                return (() => styled.Content, value => styled.SetNumber(value, true), (value, time) => styled.SetNumber(value, true, time, Ease.Linear));
            default:
                Text plain = New<Text>();
                return (() => plain.Content, value => plain.SetNumber(value, true), (value, time) => plain.SetNumber(value, true, time, Ease.Linear));
        }
    }

    [Fact]
    public void Numbers_are_written_in_every_form()
    {
        Check("1234567", () => text.SetNumber(1234567, false));
        Check("1,234,567", () => text.SetNumber(1234567, true));
        Check("+1,234,567 coins", () => text.SetNumber(1234567, true, "+", " coins"));
        Check("-1,234", () => text.SetNumber(-1234L, true));
        Check("1M", () => text.SetNumber(1234567, kmb));
        Check("x1M!", () => text.SetNumber(1234567, kmb, "x", "!"));
        Check("1,234,567", () => text.SetNumber(1234567, true, 0, Ease.Linear));
        Check("<1,234,567>", () => text.SetNumber(1234567, true, "<", ">", 0, Ease.Linear));
        Check("1M", () => text.SetNumber(1234567, kmb, 0, Ease.Linear));
        Check("<1M>", () => text.SetNumber(1234567, kmb, "<", ">", 0, Ease.Linear));
        // The flag before the last argument chooses the form: true takes the short one and false,
        // below, the one with separators.
        Check("<1M>", () => text.SetNumber(1234567, true, "<", ">", 0, Ease.Linear, true, kmb));
        Check("<1,234,567>", () => text.SetNumber(1234567, true, "<", ">", 0, Ease.Linear, false, kmb));
        Check("9,223,372,036,854,775,807", () => text.SetNumber(long.MaxValue, true));

        void Check(string expected, Action write)
        {
            // Emptied so that a call which writes nothing can't pass on the text of the one
            // before. The remembered number stays, so the calls that repeat 1234567 with no time
            // also show that it is written again.
            text.Content = "";
            write();
            Assert.Equal(expected, text.Content);
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_count_goes_on_from_what_is_shown(string kind)
    {
        (Func<string> read, Action<long> set, Action<long, float> count) = Make(kind);
        count(1000, 1);
        Host.Run(0.5);
        long half = Number();
        // Half of a linear second from 0 to 1000 is 500, with some room for the length of a frame.
        Assert.InRange(half, 480, 540);
        count(0, 1);
        // The way back begins at the number in sight, not at the 1000 that was never reached.
        Assert.InRange(Number(), half - 20, half);
        Host.Run(1.1);
        Assert.Equal("0", read());
        set(5000);
        count(6000, 1);
        Assert.InRange(Number(), 5000, 5100);
        Host.Run(1.1);
        Assert.Equal("6,000", read());

        // Undoes the separators, since the counts are written as "1,000".
        long Number() => long.Parse(read().Replace(",", ""));
    }

    [Fact]
    public void A_number_written_at_once_ends_the_count()
    {
        text.SetNumber(1000, true, 1, Ease.Linear);
        Host.Run(0.3);
        text.SetNumber(7, true);
        // Longer than the 0.7 seconds that were left, so a count still running would have ended at
        // 1,000.
        Host.Run(1);
        Assert.Equal("7", text.Content);
        text.SetNumber(1000, true, 1, Ease.Linear);
        // Unlike SetNumber, SetText leaves the running count alone, which soon writes over the 5.
        text.SetText(5, true, "", "", false, default);
        Host.Run(0.5);
        Assert.NotEqual("5", text.Content);
    }

    [Fact]
    public void The_number_already_shown_is_only_written_again_without_a_time()
    {
        text.SetNumber(50, true);
        // With a time there is nothing to count from 50 to 50, so the new prefix isn't written
        // either. With a time of 0, below, it is.
        text.SetNumber(50, true, "x", "", 1, Ease.Linear);
        Host.Run(0.1);
        Assert.Equal("50", text.Content);
        text.SetNumber(50, true, "x", "", 0, Ease.Linear);
        Assert.Equal(("x50", 50), (text.Content, text.GetNumber()));
    }

    [Fact]
    public void Texts_that_are_gone_are_passed_over_and_forgotten()
    {
        Text other = New<Text>();
        other.SetNumber(9, true);
        text.SetNumber(100, true, 5, Ease.Linear);
        ((Text?)null).SetNumber(1, true);
        text.SceneObject.DestroyNow();
        text.SetNumber(3, true);
        Host.Run(0.2);
        for (int i = 0; i < 200; i++)
            other.SetNumber(i, true, 0, Ease.Linear);
        // The destroyed text reads 0 although 100 and then 3 were set on it, so no number is kept
        // for it.
        Assert.Equal((0, 199), (TextExtensions.GetCachedValue(text), other.GetNumber()));
        // Changes the remembered number but not the content. The count that follows begins at 500;
        // from the 199 in sight it could not start with a 5.
        TextExtensions.SetCachedValue(other, 500);
        other.SetNumber(1000, true, 1, Ease.Linear);
        Assert.StartsWith("5", other.Content);
    }

    [Theory]
    [InlineData(SetNumberPlayer.PlayType.Manual, "", "", "")]
    [InlineData(SetNumberPlayer.PlayType.Created, "+100!", "+100!", "")]
    [InlineData(SetNumberPlayer.PlayType.Enable, "+100!", "+100!", "+100!")]
    [InlineData(SetNumberPlayer.PlayType.FirstFrame, "", "+100!", "")]
    public void A_player_counts_when_it_is_told_to(SetNumberPlayer.PlayType type, string atOnce, string afterAFrame, string again)
    {
        SceneObject holder = new("player");
        holder.SetActive(false);
        SetNumberPlayer player = holder.AddComponent<SetNumberPlayer>();
        (player.playType, player.text, player.startValue, player.endValue, player.duration) = (type, text, 100, 1000, 100);
        (player.prefix, player.suffix) = ("+", "!");
        holder.SetActive(true);
        Assert.Equal(atOnce, text.Content);
        Host.Step();
        Assert.Equal(afterAFrame, text.Content);
        // Ends the running count before the content is emptied; otherwise it would write again and
        // hide what the second switching on does.
        text.SetNumber(0, true);
        text.Content = "";
        holder.SetActive(false);
        holder.SetActive(true);
        Assert.Equal(again, text.Content);
        player.Play();
        // Stopping with true leaves 0, not the start value of 100; with false it goes to the end
        // value. Both are written without prefix and suffix.
        player.Stop(true);
        Assert.Equal("0", text.Content);
        player.Stop(false);
        Host.Run(0.5);
        Assert.Equal("1,000", text.Content);
    }
}
