/*
 * Checks small lobby widgets one at a time, without opening the lobby. Make copies a widget from
 * its template, or the test builds one by hand; the test then feeds it values, lets time run where
 * something is delayed or animated, and reads the buttons, texts or visibility. Callbacks write
 * into the story, which shows what was reported and in which order.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;

public class LobbyWidgetTests : PlayerTest
{
    /// <summary>
    /// Finds the template by the type's name, so the two must agree, and hands out a copy that a
    /// test may change.
    /// </summary>
    static T Make<T>() where T : Component, new() => Wired.Template<T>(typeof(T).Name).CopyObject();

    /// <summary>
    /// Both buttons are pressed even when hidden, left before right. With 3 pages from index 2,
    /// left reports 1 and right 2, which ends on the last page with "&lt;-" again. From index 0,
    /// left stays at 0 and right goes to 1, where both buttons show.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "--", "<0 >0", "--")]
    [InlineData(3, 0, "->", "<0 >1", "<>")]
    [InlineData(3, 2, "<-", "<1 >2", "<-")]
    [InlineData(0, 0, "--", "<0 >0", "--")]
    public void Pages_end_at_both_ends(int count, int index, string buttons, string presses, string after)
    {
        ButtonNavigation pages = Make<ButtonNavigation>();
        pages.Setup(count, index, page => Story.Add(page));
        Host.Step();
        Assert.Equal(buttons, Buttons());
        pages.leftButton.clicked.Invoke();
        pages.rightButton.clicked.Invoke();
        Assert.Equal(presses.Replace("<", "").Replace(">", ""), Story.Take());
        Assert.Equal(after, Buttons());

        string Buttons() => (pages.leftButton.SceneObject.ActiveSelf ? "<" : "-") + (pages.rightButton.SceneObject.ActiveSelf ? ">" : "-");
    }

    /// <summary>
    /// Shortening begins at 10,000. The signed form is tried with 1,500, which stays below that and
    /// keeps its digits.
    /// </summary>
    [Theory]
    [InlineData(9_999, "9,999")]
    [InlineData(10_000, "10K")]
    [InlineData(12_345_678, "12.3M")]
    [InlineData(0, "0")]
    public void Long_numbers_are_shortened(long value, string shown)
    {
        MagnetValueText text = Make<MagnetValueText>();
        text.UpdateValue(value);
        Assert.Equal(shown, text.valueText.Content);
        text.UpdateValueWithSign(1500);
        Assert.Equal("+1,500", text.valueText.Content);
        text.Clear();
        Assert.Equal("", text.valueText.Content);
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(5, 0, true)]
    [InlineData(0, 5, true)]
    public void Coins_waiting_in_the_aquarium_are_marked(long feed, long clean, bool isMarked)
    {
        MyInfo.OceanBonus.Update(new OceanBonusData { feed = feed, clean = clean });
        BonusNoti noti = Make<BonusNoti>();
        Assert.False(noti.content.ActiveSelf);
        noti.StartRoutine(noti.ShowWithDelay(0.5f));
        Host.Run(0.4);
        // Checked at 0.4 and 0.6 seconds, either side of the 0.5 second delay. With nothing
        // waiting, the mark stays hidden even afterwards.
        Assert.False(noti.content.ActiveSelf);
        Host.Run(0.2);
        Assert.Equal(isMarked, noti.content.ActiveSelf);
    }

    [Fact]
    public void A_gain_rises_and_fades_each_time()
    {
        SceneObject root = new("gain", rect: true);
        CanvasGroup group = root.AddComponent<CanvasGroup>();
        new SceneObject("text", root.Transform, rect: true).AddComponent<Text>();
        CountChanging gain = root.AddComponent<CountChanging>();
        // The second round fails if Play doesn't put height and opacity back to 0 and 1 before it
        // starts.
        for (int i = 0; i < 2; i++)
        {
            gain.Play("+5", () => Story.Add("done"));
            Assert.Equal((0, 1), (root.Transform.LocalPosition.Y, group.alpha));
            Host.Run(0.4);
            Assert.Equal(36, root.Transform.LocalPosition.Y, 0.1);
            // By 0.7 seconds the text has faded out and the callback has run once.
            Host.Run(0.3);
            Assert.Equal((0, "done"), (group.alpha, Story.Take()));
        }
    }
}
