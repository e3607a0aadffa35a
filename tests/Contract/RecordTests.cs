/*
 * Checks the small rules that the contract's records add to their data: which pays belong to a
 * reel set, what a symbol pays, and what a mark, a message type or a reward name stands for. The
 * records are built by hand, without any JSON, and much of the weight lies on null, empty and
 * unknown input.
 */
namespace Pelmora.Contract.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.User;
using SlotGame.Machine;

public class RecordTests
{
    [Fact]
    public void WinsComeFromTheReelSetWhenThereAreSeveral()
    {
        // Two arrays that look alike; Assert.Same tells them apart by reference.
        SpinData.Pay[] common = [new()], second = [new()];
        var spin = new SpinData { pays = common };
        Assert.Same(common, spin.GetPaysAt(3));

        // An empty list counts as no list, so the common pays still hold.
        spin.multi_result = [];
        Assert.Same(common, spin.GetPaysAt(0));

        // Once there are reel sets, the common pays are out of play: set 0 has none of its own and
        // gives null, and so does set 2, past the end.
        spin.multi_result = [new(), new() { pays = second }];
        Assert.Null(spin.GetPaysAt(0));
        Assert.Same(second, spin.GetPaysAt(1));
        Assert.Null(spin.GetPaysAt(2));
    }

    [Fact]
    public void ASymbolPaysItsFirstEntry()
    {
        var table = new DirectPayData { syms = [4, 9, 4, 5], pays = [40, 90, 41] };
        // Symbol 4 stands twice and pays 40, its first entry. Symbol 5 is at index 3, where `pays`
        // has ended, and 6 isn't listed, so both pay 0.
        Assert.Equal([40, 90, 0, 0], new[] { 4, 9, 5, 6 }.Select(table.GetPay));
        Assert.Equal(0, new DirectPayData().GetPay(4));
    }

    [Fact]
    public void AnOfferWithoutFeaturesIsOff()
    {
        Assert.False(new BuyData().IsOn);
        Assert.False(new BuyData { list = [] }.IsOn);
        Assert.True(new BuyData { list = [new()] }.IsOn);
    }

    /// <summary>
    /// The two answers are independent: "christmas" is special and a skin, "halloween" only a skin,
    /// "new" only special.
    /// </summary>
    [Theory]
    [InlineData("", false, null)]
    [InlineData("new", true, null)]
    [InlineData("featured", true, null)]
    [InlineData("christmas", true, "christmas")]
    [InlineData("halloween", false, "halloween")]
    public void AMarkIsATagOrASkin(string mark, bool special, string? skin)
    {
        var slot = new SlotData("1020") { mark = mark };
        Assert.Equal((special, skin), (slot.IsSpecialState, slot.Skin));
    }

    [Theory]
    [InlineData(0, false, false, true)]
    [InlineData(11, false, false, false)]
    [InlineData(12, true, false, true)]
    [InlineData(24, true, false, true)]
    [InlineData(32, true, false, true)]
    [InlineData(41, false, true, true)]
    [InlineData(43, false, true, true)]
    public void TheKindOfAMessageDecidesWhatCanBeDone(int type, bool collect, bool send, bool delete)
    {
        Assert.Equal(
            (collect, send, delete),
            (InboxItemData.IsCollectableItem(type), InboxItemData.IsSendableItem(type), InboxItemData.IsDeletableItem(type)));
    }

    /// <summary>
    /// Enum.TryParse would take "1" as a number and split a list at its commas, so the name has to
    /// be matched whole, capitals included.
    /// </summary>
    [Theory]
    [InlineData("rand", RewardType.rand)]
    [InlineData("pearl_booster", RewardType.pearl_booster)]
    [InlineData("Coin", RewardType.none)]
    [InlineData("1", RewardType.none)]
    [InlineData("coin,pearl", RewardType.none)]
    [InlineData(null, RewardType.none)]
    public void OnlyTheExactNameIsAReward(string? name, RewardType type) => Assert.Equal(type, RewardTypes.FromName(name));

    [Fact]
    public void WhatIsAbsentCountsAsEmpty()
    {
        Assert.False(new SeaStoryCollectedData().HasNewFish);
        // Only an entry of 1 marks a new fish here; 0 and 2 do not.
        Assert.False(new SeaStoryCollectedData { news = [0, 2] }.HasNewFish);
        Assert.True(new SeaStoryCollectedData { news = [0, 1] }.HasNewFish);
        // One list is empty and the other was never set, and both count as nothing placed.
        Assert.True(new SeaStoryPlacedData { fish_ids = [] }.IsEmpty);
        Assert.False(new SeaStoryPlacedData { swimmer_ids = [3] }.IsEmpty);
    }
}
