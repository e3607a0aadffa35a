/*
 * Builds the effects in which won items fly to their counter, one for each kind of item. Make sets
 * up what they share: a switched-off item, the timing, the sounds and two flashes from AddFlash.
 * Add then gives the item a single picture, while AddClasses gives it one for each VIP class and a
 * toggle between them. An effect goes into the bundle only after its item has its pictures.
 */
namespace Pelmora.Content;

using Keltro.Effect;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>What flies to where it is counted.</summary>
public static class FlyEffects
{
    public static readonly ContentBundle Bundle = new("effect", bundle =>
    {
        // The first word becomes part of the effect's name, so Coin makes CoinEffect. The last is
        // the colour of its flashes, which is all that tells the two pickaxes apart, as they share
        // a picture.
        Add(bundle, "Coin", Art.Coin(), "ffd24a");
        Add(bundle, "Pearl", Art.Pearl(), "c8f2ff");
        Add(bundle, "Ticket", Art.Ticket(), "ff9a7a");
        Add(bundle, "MissionPassPoint", Art.Star(Tone.Purple), "cd8bff");
        Add(bundle, "DailyMissionPoint", Art.Star(), "ffe052");
        Add(bundle, "BlitzPoint", Art.Icon("high-voltage", 64), "ffe052");
        Add(bundle, "GoldPickax", Art.Icon("pick", 64), "ffd24a");
        Add(bundle, "SilverPickax", Art.Icon("pick", 64), "e2f3ff");
        Add(bundle, "Fish", Art.Fish(3, 72), "8ff0ff");
        Add(bundle, "Happy", Art.Icon("red-heart", 64), "ff9ed2");
        Add(bundle, "Light", Art.Sparkle(), "fff3c0");
        AddClasses(bundle);
    });

    static void Add(BundleBuild bundle, string kind, Sprite picture, string light)
    {
        ItemGainEffect effect = Make(kind, Color.Hex(light));
        effect.refernceObject.Transform.Sprite(picture);
        bundle.Add(effect);
    }

    /// <summary>Each badge shows one of the emblems.</summary>
    static void AddClasses(BundleBuild bundle)
    {
        ItemGainEffect effect = Make("VipClass", Color.Hex("cd8bff"));
        VisibleToggle looks = effect.refernceObject.AddComponent<VisibleToggle>();
        looks.type = VisibleToggleType.Multiple;
        // Values come in ascending order and none is left out. If none is 0 and the others follow
        // without gaps, class 1 is the target at index 0.
        foreach (VipClassType kind in Enum.GetValues<VipClassType>())
            if (kind != VipClassType.none)
                looks.targets.Add(looks.Sprite(Art.Vip((int)kind, 64), name: kind.ToString()).SceneObject);
        bundle.Add(effect);
    }

    /// <summary>Items spring out of a flash, and the first to arrive sets off another.</summary>
    static ItemGainEffect Make(string kind, Color light)
    {
        ItemGainEffect effect = Template.World<ItemGainEffect>(kind + "Effect");
        effect.refernceObject = new SceneObject("item", effect.Transform);
        // The item is only a pattern inside the effect and must not be seen by itself.
        effect.refernceObject.SetActive(false);
        // It starts a little small at 0.9, swells to 1.15 about a third of the way, and shrinks to
        // 0.7 at the end.
        effect.sizeOverLifetime = Curves.Through((0, 0.9f), (0.35f, 1.15f), (1, 0.7f));
        effect.moveDuration = 0.75f;
        effect.autoRatation = ItemGainEffect.AutoRotationType.Zero;
        effect.beginningEffect = AddFlash(effect, "beginning", light, 2.6f);
        effect.firstArrivedEffect = AddFlash(effect, "arrived", light, 1.7f);
        // Slightly longer than the 0.5 of the clip in AddFlash, so the flash can fade out fully.
        effect.firstArrivedEffectDuration = 0.6f;
        effect.spreadSFX = effect.Sound(Sounds.Whoosh);
        effect.firstArrivedSFX = effect.Sound(Sounds.Collect);
        return effect;
    }

    static SceneObject AddFlash(Component effect, string name, Color light, float size)
    {
        SpriteRenderer flash = effect.Sprite(Art.Glow(), -1, name).Tinted(light);
        flash.SharedMaterial = LightParts.Shining();
        flash.Transform.LocalScale = new(size);
        // It fades to nothing while it grows, so nothing of it is left to see when the clip ends.
        flash.Animate(new Clip("Flash", 0.5f).Scale(flash, 0.4f, 1, Ease.OutQuad).Fade(flash, 1, 0, Ease.InQuad));
        return flash.Hidden().SceneObject;
    }
}
