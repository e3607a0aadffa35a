/*
 * Builds the globe in layers: its inside, a light, the whirling balls with an icon among them, and
 * the glass in front. The whirl is one looping clip, computed here key by key, that runs
 * regardless of the game. The light has an animator of its own, which two triggers switch as the
 * machine's state changes.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>Above the tubes, a globe in which balls whirl around somebody. While numbers are drawn, light fills it.</summary>
partial class KenoCabinet
{
    /// <summary>What stands on the right column, half above the frame.</summary>
    public const float GlobeSize = 126, GlobeY = 262;

    static readonly Tone[] whirlingTones = [Tone.Red, Tone.Gold, Tone.Green, Tone.Blue, Tone.Purple, Tone.Pink, Tone.Teal, Tone.Coral];

    void AddGlobe(string icon)
    {
        // The farthest that a ball's centre gets from the middle: 63 - 13.5 - 7 = 42.5.
        const float Ball = 27, Reach = GlobeSize / 2 - Ball / 2 - 7, Round = 5;
        const int Steps = 10;
        RectTransform globe = Window.Box("globe").At(SideX, GlobeY);
        globe.Picture(KenoArt.Globe(style, GlobeSize, false));
        Image light = globe.Glow(Color.Hex("fff0b0").WithAlpha(0), GlobeSize * 1.5f).Named("light");
        RectTransform whirl = globe.Box("whirl");
        Clip turns = new("Whirl", Round);
        // Seeded by the length of the theme's name, so a theme gets the same whirl each time it is
        // built.
        Random random = new(theme.Name.Length);
        foreach ((int i, Tone tone) in whirlingTones.Index())
        {
            // Added halfway, after balls 0 to 3 and before 4 to 7, so that the balls pass on both
            // sides of it.
            if (i == whirlingTones.Length / 2)
                whirl.Picture(Art.Icon(icon, 56)).Swaying(12, 1.7f);
            Image ball = whirl.Picture(KenoArt.Ball(tone, Ball, true), $"ball {i}");
            (float Time, float Value)[] across = new (float, float)[Steps + 1], up = new (float, float)[Steps + 1];
            int way = i % 2 == 0 ? 1 : -1;
            for (int step = 0; step < Steps; step++)
            {
                // Around and around, now near the glass, now near the middle.
                (float sine, float cosine) = MathF.SinCos(way * (step * 2 / (float)Steps + i / (float)whirlingTones.Length) * MathF.Tau);
                // Between 45% and all of Reach, about 19 to 42.5. The angle moves on by a fifth of
                // a turn per step, which makes two turns in ten steps.
                float distance = Reach * (0.45f + 0.55f * random.NextSingle());
                across[step] = (step * Round / Steps, cosine * distance);
                up[step] = (step * Round / Steps, sine * distance);
            }
            // The last key repeats the first, or the ball would jump when the clip starts over.
            // The 720 degrees of its own turning close in the same way.
            across[Steps] = (Round, across[0].Value);
            up[Steps] = (Round, up[0].Value);
            turns.Along(ball, AnimatedProperty.AnchoredX, across).Along(ball, AnimatedProperty.AnchoredY, up).Turn(ball, 0, way * 720, Ease.Linear);
        }
        whirl.Animate(turns.Loops());
        globe.Picture(KenoArt.Globe(style, GlobeSize, true));
        Animator draws = globe.Animate(
            new Clip("Rest", 0.4f).Fade(light, 0, 0),
            new Clip("Draw", 0.5f).Along(light, AnimatedProperty.Alpha, (0, 0.35f), (0.25f, 0.8f), (0.5f, 0.35f)).Loops());
        // The second string is passed to SetTrigger and must match the name of a clip above.
        foreach ((string state, string clip) in (ReadOnlySpan<(string, string)>)[(SlotMachineState.SPIN_END, "Draw"), (SlotMachineState.RESULT_START, "Rest")])
        {
            SlotMachineStateMatchTrigger trigger = globe.Child<SlotMachineStateMatchTrigger>(state);
            trigger.targetState = state;
            trigger.onMatched.Bind(draws, nameof(Animator.SetTrigger), clip);
        }
    }
}
