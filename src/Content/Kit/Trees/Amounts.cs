namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Numbers with what they count.</summary>
public static class Amounts
{
    extension(Component parent)
    {
        /// <summary>A number in a dark hollow behind a picture of what it counts.</summary>
        /// <param name="widest">As long as it may get.</param>
        /// <param name="number">For code to set.</param>
        public Image Amount(Sprite icon, string widest, out Text number, float size = 30)
        {
            Image well = parent.Picture(Art.Pill(), "amount");
            number = well.Number(widest, size);
            float width = number.RectTransform.Size.X, height = size * 1.5f;
            well.Sized(width + height * 1.6f, height);
            well.Picture(icon, height * 1.25f, height * 1.25f).Pinned(Side.Left, -height * 0.25f);
            number.At(height * 0.35f, 1, width, size * 1.25f);
            return well;
        }

        /// <summary>What the player gets: a picture in its own light over a number.</summary>
        public RectTransform Prize(Sprite picture, string widest, out Text number, float size = 130)
        {
            RectTransform prize = parent.Box("prize", size * 1.4f, size * 1.6f);
            prize.Glow(Color.Hex("ffd98a"), size * 1.9f).At(0, size * 0.2f).Twinkling(0.6f);
            prize.Picture(picture, size, size).At(0, size * 0.2f).Breathing();
            number = prize.Number(widest, size * 0.3f).At(0, -size * 0.5f, size * 1.4f, size * 0.36f);
            return prize;
        }

        /// <summary>Time that runs out.</summary>
        /// <param name="time">For code to set.</param>
        public Image Countdown(out Text time, string longest = "00:00:00", float size = 22)
        {
            Image plate = parent.Picture(Art.Pill(), "countdown");
            time = plate.Label(longest, size);
            float width = time.RectTransform.Size.X;
            plate.Sized(width + size * 2.6f, size * 1.7f);
            plate.Picture(Art.Icon("stopwatch", 64), size * 1.6f, size * 1.6f).Pinned(Side.Left, size * 0.25f);
            time.At(size * 0.75f, 0, width, size * 1.2f);
            return plate;
        }
    }

    /// <summary>Lets the number count up to whatever it is told.</summary>
    public static SetNumberPlayer Counting(this Text number, float seconds)
    {
        SetNumberPlayer counter = number.Add<SetNumberPlayer>();
        (counter.text, counter.duration) = (number, seconds);
        return counter;
    }
}
