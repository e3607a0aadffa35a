/*
 * Builds the template from which the pass's list draws its entries: a container that can show a
 * normal step, a vault or a super vault. Container makes the choice of the three looks and stores
 * what Step and Vault return in the container's own fields. Step in turn calls Element twice, for
 * the reward above the way and the one below it. Looks and motions are clips on animators, looked
 * up afterwards by their state names, so a clip and its lookup have to be renamed together.
 * Positions count from the middle of a step, with the way along y = 0.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>What the pass's list is made of: steps and vaults.</summary>
static class PassSteps
{
    /// <summary>
    /// Sizes are shared with PassTab. A reward is 156 high and centred 114 from the way, so it
    /// reaches 114 + 78 = 192 and stays inside the half height of 210.
    /// </summary>
    public const float Height = 420;
    public const float LaneY = 114;
    public const float Width = 150;

    public static MissionPassItemContainer Container(Component panel)
    {
        MissionPassItemContainer container = panel.Item<MissionPassItemContainer>("step", Width, Height);
        // The callback writes into container, which is why the container has to exist before its
        // choice is made. A type that is neither the normal step nor the vault falls to the last
        // branch and becomes the super vault.
        container.itemVisibleToggle = container.Choice<MissionPassItemContainer.MissionPassItemType>((box, type) =>
        {
            box.Sized(Width, Height);
            if (type == MissionPassItemContainer.MissionPassItemType.MissionPassNormalItem)
                container.basicItem = Step(box);
            else if (type == MissionPassItemContainer.MissionPassItemType.MissionPassVaultItem)
                container.missionVaultItem = Vault(box, isSuper: false);
            else
                container.superVaultItem = Vault(box, isSuper: true);
        });
        return container;
    }

    /// <summary>
    /// A piece of the way is a white bar 12 high that gets its colour by tinting; x is the middle
    /// of the piece, not its left end.
    /// </summary>
    static SceneObject Way(Component item, Color color, float width, float x = 0) => item.Picture(Art.White(), width, 12).At(x, 0).Tinted(color).SceneObject;

    /// <summary>
    /// The locked and the unlocked bar get the same width and place, so the way doesn't shift when
    /// the gold one shows in place of the dark one.
    /// </summary>
    static void AddWay(MissionPassBaseItem item, float width, float x)
    {
        item.gaugeLockBg = Way(item, MissionParts.Ink, width, x);
        item.gaugeUnlockBg = Way(item, Color.Hex("ffd23c"), width, x);
    }

    static MissionPassNormalItem Step(RectTransform box)
    {
        MissionPassNormalItem step = box.Add<MissionPassNormalItem>();
        AddWay(step, Width, 0);
        // Covers just the right half of the step: 75 wide and centred at 37.5, it runs from 0 to
        // 75, so on a first step the way can begin at the badge and not at the step's left edge.
        step.gaugeStartBg = Way(step, Color.Hex("ffd23c"), Width / 2, Width / 4);
        step.bonusElement = Element(step, "bonus", Tone.Purple).At(0, LaneY);
        step.freeElement = Element(step, "free", Tone.Blue).At(0, -LaneY);

        RectTransform badge = step.Box("badge");
        // The names are keys as well as labels: "FreePass" gives the deep tone and the other name
        // purple. Anything that picks a look by name depends on this spelling.
        step.badgeLockVisibleToggle = badge.Choice(["FreePass", "SuperPass"],
            (look, name) => look.Picture(Art.RoundButton(name == "FreePass" ? Tone.Deep : Tone.Purple, "", 56), 56, 56));
        step.badgeLockBg = step.badgeLockVisibleToggle.SceneObject;
        step.badgeUnlockBg = badge.Picture(Art.RoundButton(Tone.Gold, "", 56), 56, 56).SceneObject;
        step.badgeStepText = badge.Label("100", 24).At(0, 3, 42, 30);
        step.badgeStartIcon = badge.Icon("triangular-flag", 36).At(2, 3).SceneObject;
        // Idle holds the badge at its normal size, and the other three pulse it. The three lookups
        // below use the names Level, Super and Unlock, so a renamed clip needs its lookup changed
        // too.
        Animator animator = badge.Animate(
            new Clip("Idle", 0.1f).Scale(badge, 1, 1),
            new Clip("Level", 0.8f).Pulse(badge, 1.6f), new Clip("Super", 1.2f).Pulse(badge, 1.6f), new Clip("Unlock", 0.9f).Pulse(badge, 1.2f));
        step.buyLevelAnimation = animator.Playing("Level");
        step.unlockSuperPassAnimation = animator.Playing("Super");
        step.unlockItemAnimation = animator.Playing("Unlock");
        step.buyLevelSound = step.Sound(Sounds.Pop);
        return step;
    }

    /// <summary>
    /// Makes one reward with its marks for ready, locked, complete and collectable. Both lanes use
    /// it and differ in name and tone alone, so a change here reaches the two of them.
    /// </summary>
    static MissionPassNormalItemElement Element(Component step, string name, Tone tone)
    {
        MissionPassNormalItemElement element = step.Child<MissionPassNormalItemElement>(name).Sized(130, 156);
        RectTransform card = element.Box("card");
        card.Picture(Art.Panel(tone), 128, 152);
        Image ready = card.Picture(Art.Panel(Tone.Green), 134, 158);
        element.rewardItem = card.RewardItem(86, 108, opens: false).At(0, 0);
        Image padlock = element.Icon("locked", 44).At(46, 56);
        Image tick = element.Picture(Art.RoundButton(Tone.Green, "check", 56), 56, 56).At(0, 14);
        Image call = element.Picture(Art.Plate(Tone.Coral), 112, 34).At(0, 72);
        call.Label("COLLECT", 19).At(0, 1, 96, 26);
        // The touch area covers the whole 130 by 156 element, so a touch on the padlock, the tick
        // or the reward itself ends in the same handler.
        element.button = element.TouchArea("touch", 130, 156).Click(element.OnClickHandler);
        element.unlockSound = element.Sound(Sounds.Unlock);

        // These are the parts that come and go with the state. A new mark has to be listed here,
        // or the clips made by Look won't govern whether it is seen.
        Component[] marks = [ready, padlock, tick, call];
        // A resting state and the change that leads to it have to agree where they meet.
        // RewardToComplete fades the card from 1 to 0.45, and Complete then holds it at 0.45, so
        // nothing jumps. The two Unlocking clips end in Reward or in Idle, depending on whether
        // the opened reward can be collected.
        element.animators = [element.Animate(
            Look("Idle", 0.1f).Holds(card),
            Look("Lock", 0.1f, padlock).Holds(card).Scale(padlock, 1, 1),
            Look("Reward", 1.3f, ready, call).Fade(card, 1, 1).Pulse(card, 1.05f).Loops(),
            Look("Complete", 0.1f, tick).Holds(card, 0.45f).Scale(tick, 1, 1),
            Look("RewardToComplete", 0.5f, tick).Fade(card, 1, 0.45f).Scale(tick, 2.2f, 1, Ease.OutBack).Then("Complete"),
            Look("IdleToReward", 0.5f, ready, call).PopsIn(card).Then("Reward"),
            Unlocking("Reward"), Unlocking("Idle"))];
        return element;

        // Starts a clip in which, of all the marks, just the given ones are seen. With none given,
        // as in Idle, the card stands alone.
        Clip Look(string state, float seconds, params Component[] shown) => new Clip(state, seconds).Only(marks, shown);

        // Builds the name from its target: "Reward" gives LockToReward, which goes on to Reward.
        // The padlock swells to 1.7 at 0.5 s and is down to 0 at 0.8 s, exactly when the clip
        // ends.
        Clip Unlocking(string next) =>
            Look($"LockTo{next}", 0.8f, padlock).Holds(card).Shakes(padlock, 20).Along(padlock, AnimatedProperty.Scale, (0, 1), (0.5f, 1.7f), (0.8f, 0)).Then(next);
    }

    /// <summary>
    /// Builds either vault. isSuper decides the type, the colours, the chest and the words, while
    /// layout and animations are common to both.
    /// </summary>
    static MissionPassVaultItem Vault(RectTransform box, bool isSuper)
    {
        MissionPassVaultItem vault = box.Add<MissionPassVaultItem>();
        vault.type = isSuper ? MissionPassVaultItem.MissionPassVaultType.SuperPass : MissionPassVaultItem.MissionPassVaultType.MissionPass;
        // The way enters from the left and ends at the vault. Its middle is 10 - 75 = -65, so it
        // runs from -75 to -55 and goes 15 units under the card, whose left edge is at -70.
        AddWay(vault, 20, 10 - Width / 2);
        RectTransform card = vault.Box("card");
        card.Picture(Art.Panel(isSuper ? Tone.Purple : Tone.Coral), 140, 384);
        // The closed and the emptied chest share one place, and the toggle below swaps them: off
        // shows full, on shows emptied. Emptied starts hidden to match the off state.
        RectTransform full = card.Box("full").At(0, 10), emptied = card.Box("emptied").At(0, 10).Hidden();
        full.Rays(MissionParts.Warm, 170);
        full.Picture(RewardArt.Chest(isSuper, false, 200), 132, 132).Breathing();
        emptied.Picture(RewardArt.Chest(isSuper, true, 200), 132, 132);
        emptied.Picture(Art.RoundButton(Tone.Green, "check", 56), 56, 56).At(0, -96);
        vault.emptiedToggle = card.Add<VisibleToggle>();
        vault.emptiedToggle.offTarget = full.SceneObject;
        vault.emptiedToggle.onTarget = emptied.SceneObject;
        card.Title(isSuper ? "SUPER\nVAULT" : "PASS\nVAULT", 32).At(0, 134);
        vault.button = vault.TouchArea("touch", 140, 384).Click(vault.OnClickHandler);
        // The padlock and the COLLECT plate sit on the same spot, so whoever shows one has to hide
        // the other.
        vault.lockBadge = card.Icon("locked", 60).At(0, -84).SceneObject;
        vault.rewardBadge = card.Picture(Art.Plate(Tone.Green), 124, 44).At(0, -84).With(plate => plate.Label("COLLECT", 22)).Breathing(0.08f, 1.2f).SceneObject;
        Animator looks = card.Animate(new Clip("Lock", 0.1f).Scale(card, 1, 1), new Clip("Unlock", 0.8f).Pulse(card, 1.15f).Shakes(card, 4));
        vault.lockAnimation = looks.Playing("Lock");
        vault.unlockAnimation = looks.Playing("Unlock");
        vault.RoundButton("info", Tone.Blue, 50).At(0, -152).Click(vault.OpenTooltip);

        // The balloon is 310 wide around -190, so it spans -345 to -35 and reaches far over the
        // steps to the left of this one.
        RectTransform tip = vault.Box("tip").At(-190, -120);
        tip.Picture(Art.Balloon(), 310, 116).Centred(
            isSuper ? "The Super Pass adds 30 levels, with this vault at the end." : "A hoard of coins for pass owners who reach the last level.", 280, 96, 22)
            .Tinted(MissionParts.Ink);
        // Wait keeps the balloon unseen until Open is played. Close reports OnTooltipClose at 0.24
        // s of its 0.25, when the balloon is all but gone; keep the call inside the clip if its
        // length changes.
        Animator tips = vault.Animate(
            new Clip("Wait", 0.1f).Fade(tip, 0, 0), new Clip("Open", 0.4f).PopsIn(tip), new Clip("Close", 0.25f).PopsOut(tip).Call(0.24f, vault.OnTooltipClose));
        vault.openTooltipAnimation = tips.Playing("Open");
        vault.closeTooltipAnimation = tips.Playing("Close");
        return vault;
    }
}
