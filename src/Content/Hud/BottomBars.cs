/*
 * Builds the bar along the lower edge of the screen, with a display for each feature beside the
 * machines. Fill lays the ground and a row, then the Add methods put one display each into that
 * row and hand it to the bar's fields. They share a pattern: Place makes the display, pictures go
 * into it, Waiting gives it its clips, Finish adds the name and the button, and AddBadge a hidden
 * count. The VIP display has clips of its own instead, and the missions are filled by
 * MissionIcons.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The bar with the ways to everything beside the machines, for lobbies and over popups whose rewards fly into it.</summary>
public static class BottomBars
{
    const float Height = 104;
    const float Size = 100;

    public static readonly ContentBundle Bundle = new("game_bottom_ui", bundle =>
    {
        GameBottomUI bar = Template.Ui<GameBottomUI>();
        Fill(bar);
        bundle.Add(bar);
    });

    /// <summary>
    /// Expects a bar that is still empty: everything here is added as a new child, so a second call
    /// would put a second set into the same bar.
    /// </summary>
    public static void Fill(GameBottomUI bar)
    {
        // Anchors at both lower corners stretch the bar over the full width, so the 0 in its size
        // means no more and no less than its parent. With the pivot at the bottom, Height grows
        // upwards from the edge.
        RectTransform rect = bar.RectTransform;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0));
        (rect.SizeDelta, rect.AnchoredPosition) = (new Vector2(0, Height), Vector2.Zero);
        // The ground reaches 34 beyond the bar on both sides, as much as the side borders of the
        // shelf picture, so its rounded corners lie outside.
        Image ground = bar.Picture(HudParts.Shelf(), "ground").Filling(-34, -8, -34, 18);
        ground.HitTarget = true;
        bar.closingTargets = [ground.SceneObject];
        RectTransform row = bar.Box("displays").Filling();
        HorizontalLayout line = row.Add<HorizontalLayout>();
        (line.spacing, line.childAlign) = (26, TextAlign.MiddleCenter);

        // The layout places its children in the order in which they are added, so the order of
        // these calls is the order on the screen.
        AddVip(bar, row);
        AddRewards(bar, row);
        bar.missionIconManager = row.Child<MissionIconManager>("missions");
        MissionIcons.Fill(bar.missionIconManager, isPlaying: false);
        AddSea(bar, row);
        AddInbox(bar, row);
        AddPiggyBank(bar, row);
    }

    static void AddVip(GameBottomUI bar, Component row)
    {
        VipIconDisplay vip = bar.vipIcon = Place<VipIconDisplay>(row, "vip");
        Image light = vip.Glow(Color.Hex("d9a8ff"), 150).At(0, 8);
        // One emblem for each class, with a crown for none. The loops below turn an index back
        // into a class by a cast, so the values of the enum have to run from 0 without gaps.
        Image[] emblems = [.. Enum.GetValues<VipClassType>().Select(kind => vip.Picture(kind == VipClassType.none ? Art.Icon("crown", 76) : Art.Vip((int)kind, 76), 76, 76).Named($"{kind}").At(0, 12))];
        List<Clip> clips = [];
        for (int i = 0; i < emblems.Length; i++)
            clips.Add(Emblem(emblems, i, $"{(VipClassType)i}", 3).Fade(light, 0, 0).Loops());
        // 0 tells the animator of no change.
        for (int i = 1; i < emblems.Length; i++)
            clips.Add(Emblem(emblems, i, $"to {(VipClassType)i}", 1).When(VipIconDisplay.TRIGGER_TO_VIP_CLASS, i).Fade(light, 1, 0, Ease.InQuad)
                .Along(emblems[i], AnimatedProperty.Scale, (0, 2.2f), (0.4f, 0.92f), (0.6f, 1.08f), (1, 1)));
        vip.animator = vip.Animate([.. clips]);
        Finish(vip, "VIP").Click(bar.OpenVipBenefit);
    }

    /// <summary>
    /// Hides all the other emblems as well as showing the one, so a clip looks right whichever
    /// class was shown before it.
    /// </summary>
    static Clip Emblem(Image[] emblems, int shown, string name, float seconds)
    {
        Clip clip = new(name, seconds);
        for (int i = 0; i < emblems.Length; i++)
        {
            if (i == shown)
                clip.Show(emblems[i]);
            else
                clip.Hide(emblems[i]);
        }
        return clip;
    }

    static void AddRewards(GameBottomUI bar, Component row)
    {
        RewardsCenterDisplay rewards = bar.rewardsCenter = Place<RewardsCenterDisplay>(row, "rewards");
        Image chest = rewards.Picture(Art.Chest(false, Tone.Gold, 84), 84, 84).At(0, 10);
        rewards.animator = Waiting(rewards, chest);
        Finish(rewards, "REWARDS").Click(bar.OpenRewardsCenter);
        (rewards.badgeText, rewards.badgeObject) = AddBadge(rewards);
    }

    static void AddSea(GameBottomUI bar, Component row)
    {
        AqualiumDisplay sea = bar.aqualium = Place<AqualiumDisplay>(row, "sea");
        Image fish = sea.Picture(Art.Icon("tropical-fish", 84), 84, 84).At(0, 10);
        RectTransform locked = sea.Box("locked", Size, Size);
        // The disc isn't quite opaque (d8 is 216 of 255), so the fish still shows faintly through
        // it.
        locked.Picture(Art.RoundButton(Tone.Grey, "", 84), 84, 84).At(0, 10).Tinted(Color.Hex("ffffffd8"));
        locked.Picture(Art.Icon("locked", 48), 44, 44).At(0, 20);
        sea.unlockLevelText = locked.Steps(7, 20).At(0, -13);
        sea.animator = Waiting(sea, fish, locked);
        // Presses are bound to the gate that Locking returns and not to the button itself, as a
        // locked sea must shake instead of opening.
        Finish(sea, "MY SEA").Locking(sea).onClick.Bind(bar, nameof(bar.OpenAqualium));
        (sea.badgeText, sea.badgeObject) = AddBadge(sea);
    }

    static void AddInbox(GameBottomUI bar, Component row)
    {
        InboxDisplay inbox = Place<InboxDisplay>(row, "inbox");
        bar.inboxObject = inbox.SceneObject;
        inbox.animator = Waiting(inbox, inbox.Picture(Art.Icon("envelope", 80), 80, 80).At(0, 10));
        Finish(inbox, "INBOX").Click(bar.OpenInbox);
        (inbox.badgeText, inbox.badgeObject) = AddBadge(inbox);
    }

    static void AddPiggyBank(GameBottomUI bar, Component row)
    {
        PiggyBankDisplay piggyBank = bar.piggyBank = Place<PiggyBankDisplay>(row, "piggy bank");
        piggyBank.piggyBankHUD = PiggyBanks.Add(piggyBank, 84).At(0, 10);
        Finish(piggyBank, "PIGGY BANK").Click(bar.OpenPiggyBank);
    }

    static T Place<T>(Component row, string name) where T : BaseMetaFeatureDisplay, new() => row.Child<T>(name).Sized(Size, Size);

    /// <summary>A name, and something to press.</summary>
    static Button Finish(Component display, string name)
    {
        // The name is 16 wider than its display. With 26 between displays, that leaves 10 between
        // the room of two neighbouring names.
        display.Label(name, 18).At(0, -Size / 2 + 12, Size + 16, 24);
        // A clear picture over the whole display takes the presses, so the gaps around the icon
        // and the name count too.
        Image touch = display.Picture(Art.White(), "touch").Tinted(Color.Clear).Filling();
        touch.HitTarget = true;
        Button button = touch.Add<Button>();
        button.transition = ControlTransition.None;
        return button;
    }

    static (Text, SceneObject) AddBadge(Component display)
    {
        Text count = display.CountBadge(34, 38);
        // The parent of the number is the red dot. Switching the dot switches both, and it starts
        // switched off so that no made-up count is seen.
        count.Transform.Parent!.SceneObject.SetActive(false);
        return (count, count.Transform.Parent!.SceneObject);
    }

    /// <summary>Quiet, or hopping because something is waiting.</summary>
    static Animator Waiting(Component display, Component picture, Component? locked = null)
    {
        // The place is read here once, so the picture must have been put there before this call.
        // From a home of 10 it hops to 24, lands, hops to 15, and rests from 0.64 until the clip
        // starts again at 1.5.
        float home = picture.RectTransform.AnchoredPosition.Y;
        Clip idle = new Clip("Idle", 3).Along(picture, AnimatedProperty.Scale, (0, 1), (1.5f, 1.04f), (3, 1)).Loops();
        Clip bounce = new Clip("IdleBounce", 1.5f).Along(picture, AnimatedProperty.AnchoredY, (0, home), (0.2f, home + 14), (0.4f, home), (0.52f, home + 5), (0.64f, home), (1.5f, home))
            .Along(picture, AnimatedProperty.Scale, (0, 1), (0.2f, 1.08f), (0.42f, 0.95f), (0.56f, 1), (1.5f, 1)).Loops();
        // With something to lock, both quiet clips must also hide it, or it would stay in sight
        // after the lock is gone.
        if (locked is null)
            return display.Animate(idle, bounce);
        return display.Animate(idle.Hide(locked), bounce.Hide(locked), new Clip("Locked", 0.2f).Show(locked).While("Lock"));
    }
}
