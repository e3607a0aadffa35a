/*
 * Builds two things for the game's screen: a card that shows what a spin has brought, and a pot
 * for fish. AddBonus hangs the card, hidden, into the GameUI, with one picture for each kind of
 * bonus and a clip that reports when to collect. AddFishPot leaves it to its caller to store the
 * pot.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Game;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame.Machine;
using RandomBonusType = Keltro.Game.RandomBonus.RandomBonusType;

/// <summary>What a spin brings besides coins, and the pot for fish among it.</summary>
public static class GameBonuses
{
    /// <summary>The reels wait so long.</summary>
    const float CollectTime = 1.3f;

    public static void AddBonus(GameUI ui)
    {
        RandomBonus bonus = ui.randomBonus = ui.Child<RandomBonus>("random bonus").Filling();
        // A separate, empty box, so that pooled views have a parent apart from the shown one.
        bonus.viewPoolRoot = bonus.Box("idle").SceneObject;
        RandomBonusView view = bonus.viewRefernce = bonus.Child<RandomBonusView>("bonus").Sized(420, 320).Hidden();
        RectTransform card = view.Box("card", 420, 320);
        card.Glow(Color.Hex("1b6fd680"), 560);
        card.Rays(Color.Hex("ffe9a080"), 520);
        Image plate = card.Picture(Art.Plate(Tone.Purple), 300, 74).At(0, -110);
        view.prefixText = plate.Label("PEARLS", 24).At(-64, 2, 130, 34);
        view.earnText = plate.Number("1,000,000", 36).At(66, 2, 140, 46);

        // One mover carries all four pictures, which lie on the same spot. Each entry's root lets
        // its picture be switched alone.
        CurveMovement item = view.itemEffect = card.Child<CurveMovement>("item").Sized(170, 170).At(0, 20);
        view.items =
        [
            Item(item, RandomBonusType.Fish, Art.Fish(0, 170), "POINTS"), Item(item, RandomBonusType.Swimmer, Art.Fish(1, 170), "POINTS"),
            Item(item, RandomBonusType.Pearl, Art.Pearl(150), "PEARLS"), Item(item, RandomBonusType.Ticket, Art.Ticket(size: 150), "TICKETS"),
        ];
        // Sits on the card beside the animator. The clip below calls it at 1.3 seconds, and that
        // is the signal to collect.
        AnimationEventTrigger moment = view.animationEventTrigger = card.Add<AnimationEventTrigger>();
        // The card is opaque from 0.12 to 1.4 seconds and gone at 1.7. Collecting thus begins
        // while it is still fully seen; both fade times follow CollectTime, but the clip's length
        // of 2 doesn't.
        view.animator = card.Animate(new Clip("Show", 2).Scale(card, 0.2f, 1, Ease.OutBack, 0, 0.4f)
            .Along(card, AnimatedProperty.Alpha, (0, 0), (0.12f, 1), (CollectTime + 0.1f, 1), (CollectTime + 0.4f, 0)).Call(CollectTime, moment.Trigger));
        view.fishCollectSFX = view.Sound(Sounds.Fly);
    }

    /// <summary>
    /// Pinned 14 inside the right edge, at the height the caller gives.
    /// </summary>
    public static FishPot AddFishPot(Component sides, float y)
    {
        FishPot pot = sides.Child<FishPot>("fish pot").Sized(120, 120).Pinned(Side.Right, -14, y);
        RectTransform content = pot.Box("content", 120, 120);
        Image icon = content.Picture(Art.Icon("amphora", 110), 110, 110);
        // Reaches 3 beyond the pot's right edge and 4 above its top, so it sits on the corner.
        Image badge = content.Picture(Art.Badge(), 42, 40).At(42, 44);
        (pot.content, pot.icon, pot.moveDistance) = (content, icon.Transform, 220);
        (pot.badgeObject, pot.badgeText) = (badge.SceneObject, badge.Label("9+", 20).At(0, 1, 34, 26));
        pot.collectOffset = new Vector2(-0.6f, 0.5f);
        pot.collectSFX = pot.Sound(Sounds.Bubbles);
        return pot;
    }

    /// <summary>
    /// Root and image belong to the same object, so hiding the root hides the picture. The name
    /// becomes the word before the amount.
    /// </summary>
    static RandomBonusView.RandomBonusItem Item(Component holder, RandomBonusType kind, Sprite picture, string name)
    {
        Image image = holder.Picture(picture).Named($"{kind}");
        return new() { bonusType = kind, root = image.SceneObject, image = image, prefix = name };
    }
}
