namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>What shows that a reel may bring the missing symbol.</summary>
public static class AnticipationParts
{
    /// <summary>Seconds in which the light goes out, or flares up when the symbol has come.</summary>
    public const float FarewellTime = 0.45f;

    const string Good = "Success", Bad = "Failure";
    const float Dark = 0.62f;

    /// <summary>A frame of light around one reel, in which everything rushes upwards, while the others step back.</summary>
    /// <param name="reel">The room of the reel.</param>
    /// <param name="window">The width of all reels together.</param>
    public static SceneObject AnticipationLight(this Component effect, Theme theme, Vector2 reel, float window)
    {
        ReelEffectElement light = effect.Child<ReelEffectElement>("light").Hidden();
        Color bright = Color.Lerp(theme.Accent, Color.White, 0.55f);

        // On light reels a full flash would blot out the symbols.
        float flash = theme.HasLightReels ? 0.35f : 1;
        SpriteRenderer left = Curtain(-1), right = Curtain(1);
        SpriteRenderer rush = Shine(light.Sprite(Rush(), SortingOrders.Dim + 2, "rush"), theme.Accent).Turned(90);
        rush.SharedMaterial!.Shader = "scroll";
        rush.SharedMaterial.SetFloat("_Speed", -1.6f);
        rush.Transform.LocalScale = new Vector3(reel.Y / 256, reel.X / 128, 1);
        rush.MaskInteraction = MaskInteraction.VisibleInside;
        SpriteRenderer halo = light.Halo(SortingOrders.Frame + 2).Tinted(theme.Accent).Sized(reel.X + 60, reel.Y + 60);
        SpriteRenderer ring = light.Sprite(Ring("anticipation-ring", false), SortingOrders.Frame + 3, "ring").Sized(reel.X + 60, reel.Y + 60).Tinted(bright);
        SpriteRenderer flare = Shine(light.Sprite(Art.Glow(), SortingOrders.Frame + 4, "flare"), bright);
        flare.Transform.LocalScale = new Vector3(reel.X / 45, reel.Y / 60, 1);
        Particles sparks = light.Sparkles(reel.X, reel.Y, 22);
        (sparks.SortingOrder, sparks.startSpeed, sparks.gravity) = (SortingOrders.Frame + 3, new FloatRange(20, 90), new Vector3(0, 160, 0));

        light.loopParticles = [sparks];
        (light.animatorSuccessTrigger, light.animatorFailureTrigger) = (Good, Bad);
        light.animator = light.Animate(
            new Clip("Show", 0.22f)
                .Fade(left, 0, Dark).Fade(right, 0, Dark).Fade(rush, 0, 0.5f).Fade(halo, 0, 1).Fade(ring, 0, 1).Fade(flare, 0.9f * flash, 0)
                .Scale(ring, 1.25f, 1, Ease.OutBack).Scale(halo, 1.25f, 1, Ease.OutBack).Then("Run"),
            new Clip("Run", 0.44f)
                .Along(halo, AnimatedProperty.Alpha, (0, 1), (0.22f, 0.55f), (0.44f, 1)).Along(halo, AnimatedProperty.Scale, (0, 1), (0.22f, 1.02f), (0.44f, 1))
                .Along(ring, AnimatedProperty.Scale, (0, 1), (0.22f, 1.015f), (0.44f, 1)).Loops(),
            new Clip(Good, FarewellTime)
                .Fade(left, Dark, 0).Fade(right, Dark, 0).Fade(rush, 0.5f, 0, Ease.OutQuad, 0, 0.15f).Fade(halo, 1, 0).Fade(ring, 1, 0)
                .Scale(ring, 1, 1.3f, Ease.OutCubic).Scale(halo, 1, 1.35f, Ease.OutCubic).Along(flare, AnimatedProperty.Alpha, (0, 0), (0.08f, flash), (FarewellTime, 0)),
            new Clip(Bad, FarewellTime)
                .Fade(left, Dark, 0).Fade(right, Dark, 0).Fade(rush, 0.5f, 0, Ease.OutQuad, 0, 0.15f).Fade(halo, 1, 0, Ease.OutQuad, 0, 0.25f).Fade(ring, 1, 0, Ease.OutQuad, 0, 0.25f));
        return light.SceneObject;

        // Right in front of the symbols, but behind one that has just landed and still flashes.
        SpriteRenderer Curtain(int side)
        {
            SpriteRenderer curtain = light.Sprite(Art.White(), SortingOrders.Symbol, "curtain").At(side * (reel.X + window) / 2, 0, window, reel.Y).Tinted(Color.Hex("03102e").WithAlpha(Dark));
            curtain.Transform.LocalPosition -= Vector3.UnitZ / 2;
            curtain.MaskInteraction = MaskInteraction.VisibleInside;
            return curtain;
        }
    }

    /// <summary>A calmer frame, around a reel that stays as it is.</summary>
    public static Transform HeldLight(this Component item, Theme theme, Vector2 reel)
    {
        Transform light = item.Child<Transform>("held light");
        SpriteRenderer halo = light.Halo(SortingOrders.Frame + 2).Tinted(theme.Accent).Sized(reel.X + 60, reel.Y + 60);
        light.Sprite(Ring("anticipation-ring", false), SortingOrders.Frame + 3, "ring").Sized(reel.X + 60, reel.Y + 60).Tinted(Color.Lerp(theme.Accent, Color.White, 0.55f));
        light.Sparkles(reel.X, reel.Y, 10).SortingOrder = SortingOrders.Frame + 3;
        halo.Twinkling(0.5f, 0.9f);
        return light;
    }

    /// <summary>Symbols that count for a preset go on winning while the anticipation lasts.</summary>
    public static void KeepAlive(this ReelEffect effect, int preset)
    {
        ReelEffectSymbolLoop loop = effect.GetComponent<ReelEffectSymbolLoop>() ?? effect.Add<ReelEffectSymbolLoop>();
        loop.items = [.. loop.items, .. effect.presets[preset].triggerSymbols.Select(symbol => new ReelEffectSymbolLoop.Item
        {
            presetIndex = preset, targetSymbolID = symbol.id, waitAnimType = ReelEffectSymbolLoop.AnimationType.None,
            loopVisualType = SymbolVisualType.Hit, loopAnimCycle = 0.25f, stopVisualType = SymbolVisualType.Idle,
        })];
    }

    /// <summary>All presets share one player, so that a reel held for two reasons isn't louder.</summary>
    public static void AddSound(this ReelEffect effect, int preset)
    {
        SoundPlayer player = effect.GetComponent<ReelEffectSoundPlayer>()?.soundPlayer ?? effect.Suspense();
        ReelEffectSoundPlayer sound = effect.Add<ReelEffectSoundPlayer>();
        sound.soundPlayer = player;
        sound.targetPresetIndex = preset;
        sound.useDuration = true;
    }

    /// <summary>For machines that play sounds of their own.</summary>
    public static void WithoutSound(this ReelEffect effect)
    {
        foreach (ReelEffectSoundPlayer sound in effect.SceneObject.GetComponents<ReelEffectSoundPlayer>())
            sound.DestroyComponentNow();
    }

    /// <summary>Soft light along the edge of a box that is smaller by 30 on each side.</summary>
    internal static SpriteRenderer Halo(this Component parent, int order) => Shine(parent.Sprite(Ring("anticipation-halo", true), order, "halo"), Color.White);

    static SpriteRenderer Shine(SpriteRenderer part, Color color)
    {
        part.SharedMaterial = LightParts.Shining();
        return part.Tinted(color);
    }

    /// <summary>Light around an opening, to be sliced: its soft part, or its sharp one.</summary>
    static Sprite Ring(string name, bool isSoft) => Art.Draw(new Picture(name, 132, 132, canvas =>
    {
        SKRect box = new(30, 30, 102, 102);
        if (isSoft)
            foreach ((float width, float blur, float strength) in (ReadOnlySpan<(float, float, float)>)[(16, 11, 0.9f), (9, 4, 1)])
                canvas.Box(box, 16, Ink.Line(SKColors.White.Fade(strength), width).Soft(blur));
        else
            canvas.Box(box, 16, Ink.Line(SKColors.White, 5.5f));
    })
    { Border = new Vector4(56) });

    /// <summary>Streaks that pass by, running to the right.</summary>
    static Sprite Rush() => Art.Draw(new Picture("anticipation-rush", 256, 128, canvas =>
    {
        Random random = new(3);
        for (int i = 0; i < 34; i++)
        {
            float y = 4 + 120 * random.NextSingle(), x = 256 * random.NextSingle(), length = 50 + 110 * random.NextSingle(), width = 1.5f + 3.5f * random.NextSingle();
            foreach (float turn in (ReadOnlySpan<float>)[-256, 0])
                canvas.Box(new SKRect(x + turn, y, x + turn + length, y + width), width / 2,
                    Ink.Shade(Ink.Across(x + turn, 0, x + turn + length, 0, SKColors.White.Fade(0), SKColors.White.Fade(0.8f), SKColors.White.Fade(0))).Soft(0.8f));
        }
    })
    { Repeats = true, Density = 1 });
}
