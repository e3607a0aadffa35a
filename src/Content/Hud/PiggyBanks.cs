/*
 * Builds a piggy bank out of a glow, a pig, a falling coin and two plates, and gives it an
 * animator with the clips Idle, Hit, Max and Sale. Widths and offsets follow the size passed in,
 * while plate heights and lettering are fixed.
 */
namespace Pelmora.Content;

using Keltro.UI;
using Pelmora.Engine;

/// <summary>The piggy bank as the bars show it.</summary>
static class PiggyBanks
{
    public static PiggyBankHUD Add(Component parent, float size)
    {
        PiggyBankHUD bank = parent.Child<PiggyBankHUD>("bank");
        bank.RectTransform.SizeDelta = new(size);
        Image light = bank.Glow(Color.Hex("ffb3d6"), size * 1.7f);
        Image pig = bank.Picture(Art.Icon("pig"), size, size);
        Image coin = bank.Picture(Art.Coin(), size * 0.4f, size * 0.4f).At(0, size * 0.42f);
        // Both plates lie in the same place, so the clips must never show the two together.
        Image full = bank.Picture(Art.Plate(Tone.Red), size * 0.86f, 26).At(0, -size * 0.36f), sale = bank.Picture(Art.Plate(Tone.Green), size * 0.86f, 26).At(0, -size * 0.36f);
        full.Label("FULL", 17).At(0, 1, size * 0.7f, 20);
        sale.Label("SALE", 17).At(0, 1, size * 0.7f, 20);
        bank.mainAnimator = bank.Animate(
            new Clip("Idle", 3).Hide(full).Hide(sale).Hide(coin).Fade(light, 0, 0).Along(pig, AnimatedProperty.Scale, (0, 1), (1.5f, 1.04f), (3, 1)).Loops(),
            new Clip("Hit", 0.5f).Show(coin).Hide(coin, 0.26f).Move(coin, new(0, size * 0.3f), new(0, -size * 0.2f), Ease.InQuad, 0, 0.26f)
                .Along(pig, AnimatedProperty.Scale, (0, 1), (0.24f, 1), (0.32f, 1.16f), (0.5f, 1)).Then("Idle"),
            Waiting("Max", full, sale),
            Waiting("Sale", sale, full));
        return bank;

        // Hides the coin too, in case a hit was cut short. The pig shakes for 0.6 seconds and
        // rests for as long.
        Clip Waiting(string name, Image shown, Image hidden) => new Clip(name, 1.2f).Show(shown).Hide(hidden).Hide(coin)
            .Along(light, AnimatedProperty.Alpha, (0, 0.3f), (0.6f, 0.9f), (1.2f, 0.3f))
            .Along(pig, AnimatedProperty.RotationZ, (0, 0), (0.15f, -8), (0.3f, 8), (0.45f, -6), (0.6f, 0), (1.2f, 0)).Loops();
    }
}
