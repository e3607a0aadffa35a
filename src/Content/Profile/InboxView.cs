/*
 * Builds the inbox layer of the profile popup, which ProfileView asks for through Add. Add lays
 * out the list, the sign for an empty inbox and the button to the fan page, and hands them to the
 * popup's fields. Letter makes the one hidden letter that the list takes as its reference, with
 * the papers, labels and buttons of different kinds stacked in the same places. AddSender and
 * AddReward fill the boxes of its two choices. Which of the stacked parts shows is not decided
 * here, so a part left out of its field cannot be switched on.
 */
namespace Pelmora.Content;

using Keltro;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The letters of the inbox, each kind on paper of its own colour.</summary>
static class InboxView
{
    const float Width = 990;
    const float LetterHeight = 124;
    const float RewardSize = 84;

    public static GameProfilePopupInbox Add(Component window)
    {
        // Starts hidden, as the records do, so that the profile page is the one in view when the
        // popup has been built.
        GameProfilePopupInbox inbox = window.Child<GameProfilePopupInbox>("inbox").Hidden();
        inbox.itemListView = inbox.List<RecyclerListView>(Width, 452, 8).At(0, -2).Hidden();
        inbox.itemReference = Letter(inbox);
        RectTransform empty = inbox.Box("empty").Hidden();
        empty.Picture(Art.Bubble(260), 250, 250).At(0, 76).Floating().Picture(Art.Icon("open-mailbox-with-lowered-flag", 160), 160, 160);
        Image words = empty.Picture(RewardArt.Glass(), 640, 120).At(0, -126);
        words.Title("NO MAIL TODAY", 40).At(0, 22);
        words.Centred("Gifts wash ashore here. Check back soon!", 600, 34, 24).At(0, -26);
        inbox.inboxIsEmpty = empty.SceneObject;
        // Half of ProfileView.Height is 280, so the button's centre lies at -264, 16 above the
        // lower edge of the window, and it follows when that height changes.
        inbox.Button("MORE GIFTS ON OUR FAN PAGE", Tone.Blue, 520).Scaled(0.8f).At(0, -ProfileView.Height / 2 + 16).Click(inbox.GoToFanpage);
        return inbox;
    }

    /// <summary>
    /// Counted from the letter's centre, the sender stands around -428, the message from -369 to
    /// 81, the reward around 152, the action button from 228 to 424 and the round button around
    /// 456. A wider part soon runs into its neighbour.
    /// </summary>
    static InboxPopupItem Letter(Component inbox)
    {
        InboxPopupItem item = inbox.Box("letter", Width, LetterHeight).Hidden().Add<InboxPopupItem>();
        // The box has to carry a CanvasGroup already. The exclamation mark only quiets the
        // compiler and checks nothing at run time.
        item.group = item.GetComponent<CanvasGroup>()!;
        // The papers are added before the rest, so that the sender, message, reward and buttons
        // lie over them.
        item.bgFBLogin = Paper(Tone.Blue);
        item.bgSeason = Paper(Tone.Purple);
        item.bgCS = Paper(Tone.Teal);
        item.bgGift = Paper(Tone.Pink);
        item.bgSend = Paper(Tone.Deep);
        item.bgOceanPass = Paper(Tone.Coral);
        item.iconVisibleToggle = item.Choice<InboxPopupItem.InboxIconType>((box, kind) => AddSender(item, box, kind)).At(-428, 2);

        Image sheet = item.Picture(RewardArt.Glass(), 450, 100).At(-144, 2);
        item.message = sheet.Words("", 420, 58, 22).At(0, 14);
        item.message.Align = TextAlign.MiddleLeft;
        item.expireText = sheet.Small("EXPIRES IN 00:00:00", 16).Left().At(-210, -30, 230, 24).Tinted(Color.Hex("ffd98a"));
        item.expireObject = item.expireText.SceneObject;
        item.labelVisibleToggle = sheet.Box("labels").At(126, -30).Add<VisibleToggle>();
        item.labelVisibleToggle.type = VisibleToggleType.Multiple;
        item.labelSendGift = item.labelVisibleToggle.Title("SEND A GIFT", 20).Named("send");
        item.labelInviteFriends = item.labelVisibleToggle.Title("INVITE FRIENDS", 20).Named("invite");
        item.labelVisibleToggle.targets.AddRange(item.labelSendGift.SceneObject, item.labelInviteFriends.SceneObject);

        item.rewardItemVisibleToggle = item.Choice<InboxPopupItem.InboxItemRewardType>((box, kind) =>
        {
            if (kind == InboxPopupItem.InboxItemRewardType.Common)
                AddReward(item, box);
            else
                box.Picture(RewardArt.Hoard(160), 104, 104);
        }).At(152, 8);
        item.rewardStartPos = item.rewardItemVisibleToggle.RectTransform;
        // Three buttons share one handler that gets no argument, so it has to learn from the
        // letter itself which action is meant.
        item.loginButton = Action("CONNECT", Tone.Blue).Click(item.ExecucteItem);
        item.collectButton = Action("COLLECT", Tone.Green).Click(item.ExecucteItem);
        item.sendButton = Action("SEND", Tone.Gold).Click(item.ExecucteItem);
        // This button and the next only tell a state, so they take no clicks.
        item.sentButton = Action("SENT", Tone.Grey).With(button => button.Interactable = false);
        item.expiredButton = Action("EXPIRED", Tone.Grey).With(button => button.Interactable = false);
        item.deleteButton = item.RoundButton("close", Tone.Red, 44).At(456, 2);
        return item;

        RectTransform Paper(Tone tone) => item.Picture(Art.Panel(tone), Width, LetterHeight).Hidden().RectTransform;

        // The action buttons lie on the same spot and start hidden. Two shown together would cover
        // each other.
        Button Action(string words, Tone tone) => item.Button(words, tone, 196).At(326, 0).Hidden();
    }

    static void AddSender(InboxPopupItem item, RectTransform box, InboxPopupItem.InboxIconType kind)
    {
        // Only the masked kind keeps its image in a field, so that its picture can be set later.
        // The others get a fixed icon, and a kind not listed gets the link.
        if (kind == InboxPopupItem.InboxIconType.Mask)
            item.maskedIconImage = box.Porthole(88);
        else
            box.Picture(Art.Knob(Tone.Deep), 96, 96).Picture(Art.Icon(kind switch
            {
                InboxPopupItem.InboxIconType.App => "spiral-shell",
                InboxPopupItem.InboxIconType.MissionPass => "admission-tickets",
                InboxPopupItem.InboxIconType.FacebookInvite => "love-letter",
                _ => "link",
            }, 64), 60, 60).At(0, 2);
    }

    static void AddReward(InboxPopupItem item, RectTransform box)
    {
        InboxRewardItem reward = box.Add<InboxRewardItem>();
        reward.rewardBG = box.Glow(RewardParts.WarmLight, 150).SceneObject;
        reward.randomReward = Icon(RewardType.rand);
        reward.coinReward = Icon(RewardType.coin);
        reward.pearlReward = Icon(RewardType.pearl);
        reward.ticketReward = Icon(RewardType.ticket);
        reward.goldenReward = Icon(RewardType.golden);
        reward.obsidianReward = Icon(RewardType.obsidian);
        reward.xpBoosterReward = Icon(RewardType.xp_booster);
        reward.pearlTicketBoosterReward = Icon(RewardType.pearl_booster);
        reward.silverPickaxeReward = Icon(RewardType.s_pickaxe);
        reward.goldPickaxeReward = Icon(RewardType.g_pickaxe);
        reward.fishReward = Icon(RewardType.fish);
        // Icon hands back the scene object, so the image is looked up on it again; both fields
        // point to the same icon.
        reward.fishRewardImage = reward.fishReward.GetComponent<Image>();
        reward.vipClassVisibleToggle = box.VipEmblems(RewardSize).Hidden();
        reward.vipClass = reward.vipClassVisibleToggle.SceneObject;
        reward.valueText = box.Number("999.9M", 28).At(0, -44, 120, 34);

        Image gift = reward.randomReward.GetComponent<Image>()!;
        // While it opens, the box swings wider with each tenth of a second: 1.6 at step 1, -3.2 at
        // step 2, 14.4 at step 9. Step 10 is set to 0, or the box would end tilted by -16.
        item.mysteryBox = gift.Animate(
            new Clip("Wait", 2).Pulse(gift, 1.1f, 0, 0.5f).Loops(),
            new Clip("Open", 1).Scale(gift, 1, 1.35f, Ease.InQuad)
                .Along(gift, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, 11).Select(i => (i * 0.1f, i == 10 ? 0 : (i % 2 * 2 - 1) * i * 1.6f))]),
            new Clip("Expired").Fade(gift, 1, 0.4f));

        // The icons share one place and start hidden, each named after its reward type.
        SceneObject Icon(RewardType kind) => box.Picture(RewardArt.Icon(kind), RewardSize, RewardSize).Named($"{kind}").Hidden().SceneObject;
    }
}
