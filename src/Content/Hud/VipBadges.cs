/*
 * Builds the template of the VIP badge and wires it to three clips: Stay keeps it invisible, Show
 * brings it in, and Hide shrinks it away. The badge gets its texts, its sounds and a handle to
 * play each clip. Show also calls back into the badge, so the bonus is added by the clock of the
 * animation.
 */
namespace Pelmora.Content;

using Keltro.UI;
using Pelmora.Engine;

/// <summary>The badge that adds the player's VIP bonus to a reward.</summary>
public static class VipBadges
{
    public static readonly ContentBundle Bundle = new("vip_bonus_badge", bundle =>
    {
        VipBonusBadge badge = Template.Ui<VipBonusBadge>(200, 150, "VipBonusBadge");
        RectTransform all = badge.Box("all", 200, 150);
        Image light = all.Glow(Color.Hex("cd8bff"), 260);
        Image plate = all.Picture(Art.Plate(Tone.Purple), 190, 64).At(0, -22);
        badge.classVisibleToggle = TopBars.AddClasses(all, 92).At(0, 34);
        badge.classNameText = all.Label("Purple Diamond", 17).At(0, -10, 164, 22);
        badge.itemValueText = all.Number("+200%", 32).At(0, -34, 164, 38);
        Image flash = all.Picture(Art.Sparkle(), 150, 150).At(0, 20);
        // In Show the badge has popped up by 0.45, the flash starts at 0.7, and AddVipBonus is
        // called at 0.8, just before the plate is largest at 0.85. Move these times together, or
        // the bonus comes out of step with the flash.
        Animator moving = badge.Animate(
            new Clip("Stay", 0.1f).Fade(all, 0, 0),
            new Clip("Show", 1.2f).Fade(all, 0, 1, end: 0.12f).Scale(all, 0.2f, 1, Ease.OutBack, 0, 0.45f).Fade(light, 0.4f, 1, start: 0.4f, end: 0.8f)
                .Along(plate, AnimatedProperty.Scale, (0, 1), (0.7f, 1), (0.85f, 1.2f), (1.1f, 1)).Scale(flash, 0, 1.2f, Ease.OutQuad, 0.7f, 1).Fade(flash, 1, 0, Ease.InQuad, 0.8f, 1.1f)
                .Call(0.8f, badge.AddVipBonus),
            new Clip("Hide", 0.3f).Scale(all, 1, 0.4f, Ease.InBack).Fade(all, 1, 0));
        (badge.stayAnimation, badge.showAnimation, badge.hideAnimation) = (moving.Playing("Stay"), moving.Playing("Show"), moving.Playing("Hide"));
        (badge.showSound, badge.addSound) = (badge.Sound(Sounds.Magic), badge.Sound(Sounds.Collect));
        bundle.Add(badge);
    });
}
