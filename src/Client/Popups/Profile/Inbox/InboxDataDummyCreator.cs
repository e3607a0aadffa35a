namespace Keltro.Popup;

/// <summary>What a test scene adds to the inbox. Its messages have the id 0.</summary>
public static class InboxDataDummyCreator
{
    public static InboxItemData[] DummyItems { get; set; } = [];

    public static InboxItemData[] AddDummyItems(InboxItemData[]? items) => [.. items ?? [], .. DummyItems];

    public static InboxItemRewardData CreateDummyReward(InboxItemData item) =>
        new() { rwd = item.rwd == RewardData.RANDOM ? RewardData.COIN : item.rwd, val = item.val };
}
