/*
 * Builds the popup that shows a finished quest and lets the player collect up to three rewards,
 * and offers it as a content bundle. The bundle's callback runs Make, which lays out the window
 * and hands the popup each part that it has to change: the mission's number and titles, the reward
 * places and the button. AddItem builds one reward place, with the icons for coins, pearls and
 * tickets on the same spot, so only one of them should be visible at a time.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using MissionType = Keltro.User.MyQuestClam.MissionType;

/// <summary>The clam opens on what a finished quest has brought.</summary>
public static class QuestClamParts
{
    /// <summary>
    /// The place, the item, its body and its plate share this size, so that they cover each other
    /// exactly. Three places take 3 × 236 = 708 of the window's 780, which leaves 72 for gaps and
    /// margins.
    /// </summary>
    const float ItemWidth = 236, ItemHeight = 76;

    public static readonly ContentBundle Bundle = new("popup_questclam", bundle => bundle.Add(Make()));

    static QuestClamPopup Make()
    {
        QuestClamPopup popup = Template.Ui<QuestClamPopup>();
        RectTransform root = popup.Box("root", 780, 600);
        popup.contentRoot = root.SceneObject;
        Image window = root.Picture(Art.Popup(Tone.Purple), 780, 560).Named("window").LargerIfUpright(1.5f);
        window.Ribbon("QUEST COMPLETE!", 560);
        window.Rays(Color.Hex("ffd9f2").WithAlpha(0.8f), 540).At(0, 90);
        window.Bubbles(680, 420, 5).At(0, -240);
        window.Sparkles(640, 300, 8).At(0, 80);
        window.Box("clam").At(0, 100).Scaled(0.62f).AddClam();

        RectTransform mission = window.Box("mission", 700, 50).At(0, -34);
        popup.missionView = mission.SceneObject;
        popup.missionText = mission.Number("999.9M", 40).Sized(200, 48).Right().At(-14, 0);
        // One title for each mission type but None, all on the same spot and each stored with its
        // type, so that one can be picked by type. A new enum value gets a title here by itself,
        // with the words that GetMissionName returns.
        popup.missionTitles =
        [
            .. Enum.GetValues<MissionType>().Where(type => type != MissionType.None).Select(type => new QuestClamPopup.MissionTitle
            {
                missionType = type, title = mission.Label(MyQuestClam.GetMissionName(type), 32).Left().At(6, 0).SceneObject,
            }),
        ];

        HorizontalLayout row = window.Row(12, "rewards").At(0, -112);
        popup.missionItems = [.. Enumerable.Range(1, 3).Select(number => AddItem(row, $"reward {number}"))];
        popup.claimButton = window.Button("COLLECT", Tone.Green, 260).At(0, -208).Breathing().Click(popup.Collect);
        popup.Opening(root);
        return popup;
    }

    static QuestClamPopup.ItemInfo AddItem(Component row, string name)
    {
        RectTransform place = row.Box(name, ItemWidth, ItemHeight);
        QuestClamItem item = place.Child<QuestClamItem>("item").Sized(ItemWidth, ItemHeight);
        // The clips scale and fade this inner body only, so the place in the row keeps its size
        // and its neighbours don't move.
        RectTransform body = item.Box("body", ItemWidth, ItemHeight);
        body.Picture(Art.Plate(), ItemWidth, ItemHeight);
        item.coinIcon = body.Picture(Art.Coin(), 58, 58).At(-82, 2).SceneObject;
        item.pearlIcon = body.Picture(Art.Pearl(58), 58, 58).At(-82, 2).SceneObject;
        item.ticketIcon = body.Picture(Art.Ticket(), 58, 58).At(-82, 2).SceneObject;
        item.text = body.Number("99,999,999", 34).At(24, 2, 146, 44);
        item.animator = item.Animate(
            new Clip("Show", 0.3f).Scale(body, 0.3f, 1, Ease.OutBack).Fade(body, 0, 1, end: 0.1f),
            new Clip("Claim", 0.4f).Pulse(body, 1.2f).Fade(body, 1, 0, start: 0.25f));
        // Tied to the item being enabled, not to the Show clip: switching an item on is what makes
        // the sound.
        item.Sound(Sounds.Pop).triggerType = SlotGame.Sound.AudioTriggerType.OnEnable;
        return new() { container = place.SceneObject, content = item };
    }
}
