namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Small things that keno boards, panels and popups share.</summary>
public static class KenoParts
{
    extension(Component parent)
    {
        /// <summary>The names of the three jackpots in one place, all hidden.</summary>
        public SceneObject[] JackpotNames(float width, float height, float x = 0, float y = 0) =>
            [.. KenoArt.Jackpots.Select(jackpot => parent.Picture(KenoArt.Sign(jackpot.Name, jackpot.Tone, width, height), jackpot.Name).At(x, y).Hidden().SceneObject)];

        /// <summary>The number in the white field of a ball.</summary>
        public Text BallNumber(float size)
        {
            Text number = parent.Label("80", size * 0.47f).Sized(size * 0.58f, size * 0.6f).Tinted(Color.Hex("0a1c4e"));
            number.Style = Fonts.Plain;
            return number;
        }

        /// <summary>A multiplier in a burst of light.</summary>
        public RectTransform Multiplier(string words, float size, out Text text)
        {
            RectTransform badge = parent.Box(words, size, size);
            badge.Glow(Color.Hex("ffb82a"), size * 2.1f).Twinkling(0.5f, 0.6f);
            badge.Picture(Art.Star(Tone.Red, 160), size * 1.45f, size * 1.45f).At(0, size * 0.05f).Swaying(7, 1.1f);
            text = badge.Number(words, size * 0.5f).At(0, 0, size * 1.05f, size * 0.62f);
            return badge;
        }

        /// <summary>Flies slowly at first, so that it can be read, and leaves sparks.</summary>
        public SlotGame.Machine.CurveMovement Comet(float seconds)
        {
            SlotGame.Machine.CurveMovement comet = parent.Box("comet").Add<SlotGame.Machine.CurveMovement>();
            comet.duration = seconds;
            comet.animationCurve = Curves.Ease(Ease.InCubic);
            comet.min = 0.3f;
            comet.max = 0.6f;
            comet.Sparkles(50, 50, 60).useWorldSpace = true;
            return comet;
        }
    }
}
