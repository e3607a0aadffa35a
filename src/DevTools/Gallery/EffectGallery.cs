/*
 * Builds one scene from a wheel, a pot and five flying coins and pearls, and hands them to an
 * EffectDemo, which sets them going in its Start.
 */
namespace Pelmora.DevTools;

using Pelmora.Content;
using Pelmora.Engine;

/// <summary>Effects of machines that play by themselves: <c>--scene effect_gallery/Effects</c>.</summary>
public static class EffectGallery
{
    public static readonly ContentBundle Bundle = new("effect_gallery", bundle => bundle.Add(Effects()));

    static EffectDemo Effects()
    {
        EffectDemo demo = Template.World<EffectDemo>("Effects");
        // EffectDemo moves on by three slices: over ten slices that reaches each one (1, 4, 7, 0,
        // 3 and so on), over nine only three.
        Wheel(demo, -330, 500, "100", "JACKPOT", "50", "x2", "200", "10", "MEGA", "25", "500", "x5");
        demo.goal = demo.Pot(190, 3).With(pot => pot.targets[2].SetActive(true)).At(330, 220).Transform;
        demo.flights = [.. Enumerable.Range(0, 5).Select(i => demo.Flight(i % 2 == 0 ? Art.Coin() : Art.Pearl(), i % 2 == 0 ? Color.Hex("ffd24a") : Color.Hex("9fe8ff")).At(60 + 130 * i, -240))];
        return demo;
    }

    static void Wheel(EffectDemo demo, float x, float size, params string[] texts)
    {
        SlotGame.Machine.Wheel wheel = demo.Wheel(size, texts);
        wheel.Transform.Parent!.At(x, 10);
        demo.wheels = [.. demo.wheels, wheel];
    }
}
