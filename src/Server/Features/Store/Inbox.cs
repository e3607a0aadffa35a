/*
 * Keeps the player's messages and pays out the gifts in them. The messages live in the player's
 * store state and are reached through Open, which first drops those that are over and then adds
 * those that are due, so even listing or counting them changes that state. Claim and Delete look a
 * message up by the id in the request. Other features add to the same list through Send.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Social;
using Pelmora.Server.Requests;

/// <summary>Messages with gifts, which the player collects one by one.</summary>
static class Inbox
{
    public const int Day = 24 * 3600;

    /// <summary>More than there ever are at once.</summary>
    const int KeptWhenOver = 50;

    /// <summary>Gifts that wait, for the badge of the menu.</summary>
    public static int Count(Call call) => call.Server.Options.Features.Inbox ? Open(call).Count(IsGift) : 0;

    /// <summary>
    /// Gifts come first; the sort is stable, so messages otherwise keep the order in which they
    /// were added. Resting ones are left out of the answer but stay stored.
    /// </summary>
    public static InboxRespnose Answer(Call call) => new()
    {
        data = [.. Open(call).Where(message => !FriendMessages.Rests(call, message)).OrderByDescending(IsGift).Select(message => Describe(call, message))],
    };

    /// <summary>Collects a gift or sends one: both have the same request, and each an answer of its own.</summary>
    public static ClientResponse Claim(Call call)
    {
        // The lookup drops messages that are over first, so a gift that ended a moment ago is
        // refused here.
        Message message = Find(call) ?? throw Refusal.NothingToClaim;
        if (message.Type is InboxItemType.SendGift1Week or InboxItemType.SendGift2Week)
        {
            // Sending comes before the removal, so a refusal thrown by it leaves the message in
            // place. Delete then finds the same message by the same id.
            FriendMessages.SendGift(call, message);
            return Delete(call);
        }
        if (!IsGift(message))
            throw Refusal.NothingToClaim;
        // A surprise is drawn only when claimed, and the answer names what was drawn instead of
        // rand.
        Gift gift = message.Reward == RewardType.rand ? DrawSurprise(call) : new Gift(message.Reward, message.Value);
        Rewards.Pay(call, gift.Kind, gift.Value);
        call.Player.Store.Messages.Remove(message);
        return new InboxClaimRespnose { data = new InboxItemRewardData { rwd = $"{gift.Kind}", val = gift.Value } };
    }

    /// <summary>
    /// An unknown id is no error: the player just gets the current list.
    /// </summary>
    public static InboxRespnose Delete(Call call)
    {
        if (Find(call) is { } message)
            call.Player.Store.Messages.Remove(message);
        return Answer(call);
    }

    /// <summary>Puts a gift into the inbox. Whoever has one to give in the player's absence can use it.</summary>
    /// <param name="days">0 for a message that stays.</param>
    public static void Send(Call call, InboxItemType type, Gift gift, string text, int days, TestProfiles.Row? friend = null) => call.Player.Store.Messages.Add(new Message
    {
        Id = ++call.Player.Store.LastMessage,
        Type = type,
        Reward = gift.Kind,
        Value = gift.Value,
        Text = text,
        Ends = days == 0 ? 0 : call.Now + days * Day,
        Friend = friend?.Id ?? "",
    });

    static bool IsGift(Message message) => InboxItemData.IsCollectableItem((int)message.Type);

    static List<Message> Open(Call call)
    {
        StoreState store = call.Player.Store;
        long today = GameDay.Of(call.Now);
        // An end equal to the present second counts as over, and 0 never does.
        List<Message> over = store.Messages.FindAll(message => message.Ends > 0 && message.Ends <= call.Now);
        // Only gifts are remembered here, and the oldest drop out beyond the limit.
        store.OverMessages = [.. store.OverMessages.Concat(over.Where(IsGift)).TakeLast(KeptWhenOver)];
        store.Messages.RemoveAll(over.Contains);
        foreach (InboxTable.Row row in InboxTable.All)
        {
            bool cameBefore = store.MessageDays.TryGetValue(row.Id, out long day);
            // Every is counted in game days, and 0 means once only. With 7, a row that came on day
            // 100 is skipped up to day 106 and comes again on day 107.
            if (cameBefore && (row.Every == 0 || today < day + row.Every))
                continue;
            // Recorded whether or not the row yields gifts for this player. A row with several
            // gifts becomes several messages, each with its own id.
            store.MessageDays[row.Id] = today;
            foreach (Gift gift in RewardScale.Gifts(call, row.Gift))
                Send(call, row.Type, gift, row.Message, row.Keeps);
        }
        FriendMessages.Deliver(call);
        return store.Messages;
    }

    static Message? Find(Call call)
    {
        long id = call.Body.Long("id");
        return Open(call).Find(message => message.Id == id);
    }

    /// <summary>
    /// Surprises that yield nothing for this player are left out before the draw, so the drawn one
    /// has a first gift to take.
    /// </summary>
    static Gift DrawSurprise(Call call)
    {
        (Gift Gift, int Weight)[] open = [.. InboxTable.Surprises.Where(row => RewardScale.Gifts(call, row.Gift).Length > 0)];
        return RewardScale.Gifts(call, call.Server.Dice.Pick(open))[0];
    }

    static InboxItemData Describe(Call call, Message message) => new()
    {
        id = (ulong)message.Id,
        type = (int)message.Type,
        rwd = $"{message.Reward}",
        val = message.Value,
        msg = message.Text,
        pic = TestProfiles.Find(message.Friend) is { } friend ? call.Server.PictureUrl(friend.Picture) : "",
        xpr = message.Ends,
    };
}
