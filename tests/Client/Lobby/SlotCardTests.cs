/*
 * Checks a single card of the lobby: its tag, skin, poster, jackpot lines and lock. NewCard takes
 * a card out of the loaded lobby's template, Info builds the slot's data from a short text, and
 * SetInfo joins the two, with a JackpotRollingInfo where jackpots matter. Shown and Tag then read
 * back what is visible. The tests with time in them let the host run to watch amounts grow, lines
 * change and the lock's explanation end.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;

/// <summary>What a slot's card shows.</summary>
public class SlotCardTests : LobbyTest
{
    /// <summary>
    /// The container can hold other things than a card, so it is switched to SlotCard before the
    /// card is taken from it. The scene must be loaded first, because the template hangs on its
    /// list of cards.
    /// </summary>
    SlotCard NewCard()
    {
        LoadScene();
        SlotItemContainer item = Cards.slotItemContainerRef.CopyObject();
        item.SceneObject.SetActive(true);
        item.ToggleItem(SlotItemType.SlotCard);
        return item.SlotCard;
    }

    /// <summary>
    /// The text reads as id, mark and a number that locks the slot, as in "1:normal:99". Without
    /// amounts the jackpots become null, not an empty array.
    /// </summary>
    static SlotCardInfo Info(string slot, params long[] jackpots)
    {
        SlotCardInfo info = MyInfo.SlotGame.CreateSlotCardInfo(Slot(slot))!;
        info.jackpotProgs = jackpots.Length > 0 ? jackpots : null;
        return info;
    }

    /// <summary>
    /// There are three names whatever the count, so the count alone decides how many lines are
    /// expected.
    /// </summary>
    static JackpotRollingInfo Jackpots(int count) => new() { slotID = "1", jackpotCount = count, jackpotNames = ["GRAND", "MAJOR", "MINOR"] };

    /// <summary>
    /// Null when the whole panel is off as well as when none of its layouts is active.
    /// </summary>
    static SlotCardJackpotItem? Shown(SlotCard card) =>
        card.JackpotPanel!.SceneObject.ActiveSelf ? card.JackpotPanel.items.Find(item => item.SceneObject.ActiveSelf) : null;

    static string Tag(SlotCard card) => card.tagPanel!.tagVisibleToggle.ActiveObject!.Name;

    /// <summary>
    /// The marks featured and new change the tag and keep the default skin; christmas changes both.
    /// The number 99 locks the card without giving it a tag.
    /// </summary>
    [Theory]
    [InlineData("1", "None", false, false)]
    [InlineData("1:featured", "Featured", false, false)]
    [InlineData("1:new", "New", false, false)]
    [InlineData("1:christmas", "Christmas", true, false)]
    [InlineData("1:normal:99", "None", false, true)]
    public void A_card_tells_what_is_special(string slot, string tag, bool isDressed, bool isLocked)
    {
        SlotCard card = NewCard();
        card.SetInfo(Info(slot), null);
        Assert.Equal((tag, isDressed, isLocked), (Tag(card), card.CurrentSkin != card.defaultSkin, card.lockPanel!.SceneObject.ActiveSelf));
        // Whichever skin was chosen, the search must find exactly one within this card.
        Assert.Single(SceneObject.FindAll<SlotCardSkin>(), skin => skin.Transform.IsChildOf(card.Transform));
    }

    /// <summary>A season without a face of its own doesn't leave the card empty.</summary>
    [Fact]
    public void A_card_always_has_a_face()
    {
        SlotCard card = NewCard();
        // Leaves no skin that could match the season, so the card has to fall back on its default.
        card.otherSkins = [];
        card.SetInfo(Info("1:christmas"), null);
        Assert.Same(card.defaultSkin, card.CurrentSkin);
        Assert.True(card.defaultSkin.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData("1012", true)]
    [InlineData("1", false)]
    public void A_machine_without_a_poster_shows_its_name(string slot, bool hasPoster)
    {
        SlotCard card = NewCard();
        card.SetInfo(Info(slot), null);
        SlotCardSkin skin = card.CurrentSkin!;
        Assert.Equal((hasPoster, !hasPoster), (skin.CurrentPoster.Exists(), skin.posterFallbakText!.SceneObject.ActiveSelf));
        if (!hasPoster)
            Assert.Equal("Slot 1", skin.posterFallbakText.Content);
        // Switching the card off gives up its poster, and switching it on brings the poster back
        // without another SetInfo.
        card.SceneObject.SetActive(false);
        Assert.Null(skin.CurrentPoster);
        card.SceneObject.SetActive(true);
        Assert.Equal(hasPoster, skin.CurrentPoster.Exists());
    }

    /// <summary>
    /// The count picks the layout: 1 Single, 2 QuickHit, 3 Basic. No panel shows for a count of 0,
    /// even with an amount, or for a count of 3 without amounts.
    /// </summary>
    [Theory]
    [InlineData(0, null, new long[] { 5 })]
    [InlineData(1, JackpotRollingType.Single, new long[] { 5 })]
    [InlineData(2, JackpotRollingType.QuickHit, new long[] { 5, 6 })]
    [InlineData(3, JackpotRollingType.Basic, new long[] { 5 })]
    [InlineData(3, null, new long[0])]
    public void Jackpots_have_a_line_each(int count, JackpotRollingType? type, long[] jackpots)
    {
        SlotCard card = NewCard();
        card.SetInfo(Info("1", jackpots), Jackpots(count));
        Assert.Equal(type, Shown(card)?.type);
        if (type is null)
            return;
        // A line without an amount shows 0: three lines with the one amount 5 read "5", "0", "0".
        Assert.Equal(Enumerable.Range(0, count).Select(i => $"{jackpots.ElementAtOrDefault(i)}"), Shown(card)!.valueTexts.Select(text => text.Content));
        Assert.Equal("GRAND", Shown(card)!.titleTexts[0].Content);
    }

    [Fact]
    public void Jackpots_grow_and_take_turns_and_a_new_card_goes_on_there()
    {
        SlotCard card = NewCard();
        SlotCardInfo info = Info("1", 1_000_000, 500_000);
        JackpotRollingInfo rolling = Jackpots(2);
        card.JackpotPanel!.incresingValues = [new() { min = 600, max = 1200 }, new() { min = 600, max = 1200 }];
        card.SetInfo(info, rolling);
        // For a range of 600 to 1200, the speed drawn for a line must lie between 10 and 19.
        Assert.All(card.JackpotPanel.incresingValues, speed => Assert.InRange(speed.value, 10, 19));
        Host.Run(3.5);
        Assert.Equal(1, rolling.currIndex);
        // The growing amount is written back into the slot's own data, which is why the text can
        // be compared with it.
        Assert.InRange(info.jackpotProgs![0], 1_000_100, 1_002_000);
        Assert.Equal(info.jackpotProgs[0].ToString("N0", System.Globalization.CultureInfo.InvariantCulture), Shown(card)!.valueTexts[0].Content);
        // The turn is kept in the rolling info, not in the card. With currIndex at 1, the first
        // line hides and the second is revealed after the card is set anew.
        card.SetInfo(info, rolling);
        Host.Step(3);
        Assert.Equal(["Hide", "Reveal"], Shown(card)!.rollingTextAnimators.Select(line => line.State));
    }

    [Fact]
    public void A_single_jackpot_stays_in_sight()
    {
        SlotCard card = NewCard();
        card.SetInfo(Info("1", 1_000_000), Jackpots(1));
        Host.Run(0.2);
        CanvasGroup line = Shown(card)!.rollingTextAnimators[0].GetComponent<CanvasGroup>()!;
        // RunUntil returns false when its condition isn't met in time, so the line must stay fully
        // opaque for six seconds, longer than it took two jackpots to change turns.
        Assert.False(Host.RunUntil(() => line.alpha < 1, 6));
    }

    [Fact]
    public void A_lock_explains_itself_for_a_while()
    {
        SlotCard card = NewCard();
        card.SetInfo(Info("1:normal:99"), null);
        SlotCardLockPanel panel = card.lockPanel!;
        Assert.Equal("99", panel.lockItems[0].text!.Content);
        panel.Click();
        // The explanation lasts about five seconds: still there at 4.9, gone at 5.1.
        Host.Run(4.9);
        Assert.Equal(SlotCardLockPanel.SlotCardLockPanelState.Explain, panel.State);
        Host.Run(0.2);
        Assert.Equal(SlotCardLockPanel.SlotCardLockPanelState.Idle, panel.State);
        panel.Click();
        // A second press ends the explanation early instead of starting its time again.
        panel.Click();
        Assert.Equal(SlotCardLockPanel.SlotCardLockPanelState.Idle, panel.State);
        panel.Click();
        // Switching the panel off also ends it, so no half-finished explanation is left for the
        // next time it shows.
        panel.SceneObject.SetActive(false);
        Assert.Equal(SlotCardLockPanel.SlotCardLockPanelState.Idle, panel.State);
    }
}
