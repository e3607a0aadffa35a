/*
 * Adds two reactions to the machine. AddSignals is the way in: it adds the surge if the theme
 * brings signals, and in any case a shake that a state trigger starts on a big win. AddSurge
 * registers the surge with its sound and its conditions, and MakeSurge builds what is seen, hidden
 * until it is wanted.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What announces a good result, now and then, and what shakes the machine.</summary>
partial class Cabinet<T>
{
    /// <summary>
    /// Names the shake in the list and is also the argument bound to the trigger, so both have to
    /// use this same id.
    /// </summary>
    const string Shudder = "shudder";
    /// <summary>
    /// Both the duration of the signal and the length of its clip. The clip has fixed times up to
    /// 1.15, so this must stay above that for its keys to remain in order.
    /// </summary>
    const float SignalTime = 1.5f;

    /// <summary>How often a result that is worth it is announced.</summary>
    const float SignalChance = 0.4f;

    void AddSurge()
    {
        SignalEffect signals = Machine.Child<SignalEffect>("signals");
        signals.spinList =
        [
            new()
            {
                id = "surge", duration = SignalTime, lifeTime = 1, target = MakeSurge(signals), sound = signals.Sound(Sounds.Magic),
                conditions = [new() { condition = SignalEffect.SpinCondition.Bigwin, probability = SignalChance }, new() { condition = SignalEffect.SpinCondition.FreeGame, probability = SignalChance }],
            },
        ];
    }

    void AddSignals()
    {
        if (Theme.Brings(Unasked.Signal))
            AddSurge();
        ShakeHelper shakes = Machine.Child<ShakeHelper>("shakes");
        shakes.shakeInfoList = [new() { id = Shudder, target = Item.Transform, duration = 0.28f, strength = 0.08f, vibrato = 30 }];
        ShakeTrigger trigger = shakes.Add<ShakeTrigger>();
        SlotMachineStateMatchTrigger moment = shakes.Add<SlotMachineStateMatchTrigger>();
        moment.targetState = SlotMachineState.HIT_BIGWIN;
        moment.onMatched.Bind(trigger, nameof(trigger.StopAndShake), Shudder);
    }

    /// <summary>Light breaks out behind the reels, their frame glows, and coins shoot up.</summary>
    SceneObject MakeSurge(Component signals)
    {
        Vector2 window = Layout.SizeOf(Sheet.MainSet);
        Transform surge = signals.Child<Transform>("surge").Hidden().At(Layout.Center.X, Layout.Center.Y);
        Color light = Theme.Accent;
        // The surge stands at the centre of the layout, so moving back by that centre lets the
        // night cover the whole screen. The orders from -4 to -2 keep night, rays and glow behind
        // the ground of the reels.
        SpriteRenderer night = surge.Sprite(Art.White(), SortingOrders.ReelGround - 4, "night").At(-Layout.Center.X, -Layout.Center.Y, Layout.Screen.X, Layout.Screen.Y).Tinted(Color.Hex("04163c"));
        SpriteRenderer rays = Shine(surge.Sprite(Art.Rays(), SortingOrders.ReelGround - 3, "rays"), window.X * 2.1f / 512);
        SpriteRenderer glow = Shine(surge.Sprite(Art.Glow(), SortingOrders.ReelGround - 2, "glow"), window.X * 1.9f / 128);
        // The line of the halo runs 30 inside its picture. With 42 more on each side of the
        // window, it lies 12 outside the reels.
        SpriteRenderer halo = AnticipationParts.Halo(surge, SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(light);
        Particles coins = surge.CoinFountain(40, 1300).At(0, -Layout.Screen.Y * 0.5f);
        // Without prewarming the fountain starts empty, so the coins are seen shooting up and
        // don't already fill the air.
        coins.prewarm = false;
        coins.SortingOrder = SortingOrders.Effect;
        surge.Animate(new Clip("Surge", SignalTime)
            .Along(night, AnimatedProperty.Alpha, (0, 0), (0.2f, 0.72f), (SignalTime - 0.35f, 0.72f), (SignalTime, 0))
            .Along(rays, AnimatedProperty.Alpha, (0, 0), (0.25f, 0.95f), (SignalTime - 0.35f, 0.8f), (SignalTime, 0)).Turn(rays, 0, 50, Ease.Linear)
            .Along(glow, AnimatedProperty.Alpha, (0, 0), (0.25f, 0.8f), (SignalTime - 0.35f, 0.6f), (SignalTime, 0))
            .Along(halo, AnimatedProperty.Alpha, (0, 0), (0.15f, 1), (0.4f, 0.35f), (0.65f, 1), (0.9f, 0.35f), (1.15f, 1), (SignalTime, 0)));
        return surge.SceneObject;

        SpriteRenderer Shine(SpriteRenderer part, float scale)
        {
            part.SharedMaterial = LightParts.Shining();
            return part.Tinted(light).Scaled(scale);
        }
    }
}
