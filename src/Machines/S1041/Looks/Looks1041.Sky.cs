/*
 * Builds the scenery behind the machine and the effects around free games. AddBackgrounds stacks
 * day, dusk and night under one town, and gives the town, the reel colour and the reel glow clips
 * named after the same three triggers of the machine. AddFreeGameEffects makes the flashes, the
 * fireworks and the closing rain of bars. It hangs the fireworks on machine.bgAnim, so
 * AddBackgrounds has to run before it.
 */
namespace Pelmora.Content.S1041;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1041;

/// <summary>The town at three hours, and the sky above it, in which free games begin and end.</summary>
partial class Looks1041
{
    /// <summary>Where the view is when the machine has slid away.</summary>
    const float SkyY = 700;

    /// <summary>
    /// FlashPeak is both the moment a flash is brightest and the delay of the background change, so
    /// the two stay in step.
    /// </summary>
    const float DayFade = 0.25f, FlashPeak = 0.08f;

    static void AddBackgrounds(Cabinet<SlotMachine1041> cabinet)
    {
        SlotMachine1041 machine = cabinet.Machine;
        Transform town = machine.Child<Transform>("town");
        // The order counts: the first is shown in free games, the second in super free games.
        Component[] hours = [Hour(TimeOfDay.Dusk, "180c48", "4a2880"), Hour(TimeOfDay.Night, "2a0a50", "0a1440")];
        cabinet.Background.Transform.SetParent(town, false);
        SpriteRenderer weed = AddTumbleweed(town);

        // The day lies over the other hours. It fades as the view begins to rise, and comes back behind the flash.
        machine.bgAnim = town.Animate(
            Day(machine.bgTriggerNormal, 1), Day(machine.bgTriggerFree, 0).ShowOnly(hours, hours[0]), Day(machine.bgTriggerSuper, 0).ShowOnly(hours, hours[1]));
        // Trigger and clip share a name, and the change is blended over DayFade.
        foreach (string trigger in (string[])[machine.bgTriggerNormal, machine.bgTriggerFree, machine.bgTriggerSuper])
            machine.bgAnim.OnTrigger(trigger, "", trigger, DayFade);

        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        Transform ground = machine.reelGroup.Child<Transform>("reel colour"), glow = machine.reelGroup.Child<Transform>("reel glow");
        // The first look is an empty child, so that normal play shows no tint and no halo.
        machine.reelBgAnim = Modes(ground, [ground.Child<Transform>("plain"), Tint("ff9a2870"), Tint("5a14b0b0")]);
        machine.reelGlowAnim = Modes(glow, [glow.Child<Transform>("plain"), Halo("ff9a3a"), Halo("e070ff")]);

        // Fades the tumbleweed along with the day, since it belongs to the daytime street only.
        Clip Day(string name, float light) => new Clip(name).Fade(cabinet.Background, light, light).Fade(weed, light, light);

        Transform Hour(TimeOfDay time, string high, string low)
        {
            Transform hour = town.Child<Transform>($"{time}").Hidden();
            hour.Sprite(Art.Background(cabinet.Theme with { Time = time }), SortingOrders.Background - 2).Add<Backdrop>();
            // Doubled, the sky is 1040 high; centred at 830 it reaches from 310 to 1350, which
            // takes in the view at SkyY.
            hour.Sprite(Art1041.Sky(high, low), SortingOrders.Background - 3).At(0, 830).Scaled(2);
            SpriteRenderer clouds = hour.Sprite(Art1041.Clouds(), SortingOrders.Background - 1).At(0, 384).Scaled(3.4f).Tinted(Color.Lerp(Color.Hex(low), Color.White, 0.4f));
            clouds.SharedMaterial = new() { Shader = "scroll" };
            clouds.Add<Scrolling1041>().sprite = clouds;
            return hour;
        }

        SpriteRenderer Tint(string color) => ground.Sprite(Art.White(), SortingOrders.ReelGround + 1).Sized(window.X, window.Y).Tinted(Color.Hex(color));

        // 76 larger than the window, so the glow stands out by 38 on each side.
        SpriteRenderer Halo(string color) => glow.Halo(SortingOrders.Frame + 1).Sized(window.X + 76, window.Y + 76).Tinted(Color.Hex(color)).Twinkling(0.5f, 1.2f);

        Animator Modes(Component root, Component[] looks) => root.Animate(
            new Clip(machine.bgTriggerNormal).ShowOnly(looks, looks[0]),
            new Clip(machine.bgTriggerFree).ShowOnly(looks, looks[1]),
            new Clip(machine.bgTriggerSuper).ShowOnly(looks, looks[2]));
    }

    /// <summary>Hops down the street, behind the machine.</summary>
    static SpriteRenderer AddTumbleweed(Component street)
    {
        const float Crossing = 14, Hop = 1, Side = 860, Height = 0.35f;
        // Path carries the weed across, hops lifts it and the sprite itself turns. On one
        // transform the roll would also swing the direction of the hops.
        Transform path = street.Child<Transform>("tumbleweed").At(0, -212), hops = path.Child<Transform>("hops");
        SpriteRenderer weed = hops.Sprite(Art1041.Tumbleweed(), SortingOrders.Background + 2).Scaled(0.8f);
        hops.Animate(new Clip("Hop", Hop).Along(hops, AnimatedProperty.PositionY, (0, 0), (Hop / 2, Height), (Hop, 0)).Loops());
        // 1800 degrees are five turns in 14 seconds, during which the weed hops 14 times.
        path.Animate(new Clip("Roll", Crossing).Move(path, new Vector2(-Side, 0), new Vector2(Side, 0), Ease.Linear).Turn(weed, 0, -1800, Ease.Linear).Loops());
        return weed;
    }

    static void AddFreeGameEffects(Cabinet<SlotMachine1041> cabinet)
    {
        SlotMachine1041 machine = cabinet.Machine;
        machine.flashEffect = Flash("fff6d8", 0.7f);
        machine.flashEffect2 = Flash("ffd04a", 1);
        machine.freeTransitionEndChangeBgDelay = FlashPeak;
        // Makes effects for 3, 4 and 5 badges, so entry 0 is the one for three.
        machine.freeGameEffectList = [.. Enumerable.Range(3, 3).Select(badges => Fireworks(machine.bgAnim, badges))];
        Transform end = machine.Child<Transform>("rain of bars").At(0, 60).Hidden();
        end.Burst(26, 900, [Art1041.Bar(88, true), Art.TurningCoin(1)]).SortingOrder = SortingOrders.Effect;
        machine.freeGameEndEffect = end.SceneObject;
        cabinet.WhenState(SlotMachineState.FREESPIN_END, machine.PlayFreeGameEndEffect);

        SceneObject Flash(string color, float strength)
        {
            Transform flash = machine.Child<Transform>("flash").Hidden();
            SpriteRenderer light = flash.Sprite(Art.White(), SortingOrders.Effect + 5).Sized(1800, 1200).Tinted(Color.Hex(color));
            // Rises to full strength at 0.08, holds it until 0.13 and is gone at 0.6. The short
            // hold hides the change of background at 0.08.
            return flash.Animate(new Clip("Flash", 0.6f).Along(light, AnimatedProperty.Alpha, (0, 0), (FlashPeak, strength), (FlashPeak + 0.05f, strength), (0.6f, 0))).SceneObject;
        }
    }

    /// <summary>The badges that have won the game are shot into the sky, and burst there one after the other.</summary>
    static SceneObject Fireworks(Component town, int badges)
    {
        const int Order = SortingOrders.Background + 5;
        const float Rise = 0.55f, Interval = 0.16f;
        Transform sky = town.Child<Transform>("fireworks").At(0, SkyY).Hidden();
        FlashTrigger1041 flash = sky.Add<FlashTrigger1041>();
        // The flash comes at 0.55, when the first badge reaches the top. It is called from the
        // clip, as autoStartWhenEnable stays false.
        Clip clip = new Clip("Shoot", 3).Call(Rise, flash.Flash);
        for (int i = 0; i < badges; i++)
        {
            // Spreads the shots from -500 to 500, three of them at -500, 0 and 500, with heights
            // in turn. At least two badges are needed, since the division is by badges - 1.
            Transform place = sky.Child<Transform>("shot").At(1000f * i / (badges - 1) - 500, i % 2 == 0 ? 230 : 130);
            SpriteRenderer badge = place.Sprite(Art1041.Badge(170, true), Order + 1);
            Particles sparks = place.Burst(30, 620, [Art.Sparkle(), Art.Star()]);
            sparks.SortingOrder = Order;
            // The fifth badge starts at 0.64, tops out at 1.19 and has shrunk away at 2.09, well
            // inside the clip's 3 seconds.
            float start = i * Interval, top = start + Rise;
            // The badge climbs 760 from below while it grows, swells to 1.3 just past the top and
            // vanishes, with its sparks starting at the top.
            clip.Move(badge, new Vector2(0, -760), Vector2.Zero, Ease.OutCubic, start, top).Turn(badge, 540, 0, Ease.OutCubic, start, top + 0.4f)
                .Along(badge, AnimatedProperty.Scale, (start, 0), (top, 1), (top + 0.15f, 1.3f), (top + 0.9f, 0)).During(sparks, top);
        }
        return sky.Animate(clip).SceneObject;
    }
}
