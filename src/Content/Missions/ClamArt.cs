/*
 * Draws the clams of the harvest and maps a clam's type to its tone and its pickaxe. Clam places
 * the picture that Shell draws, and adds the pearl as a child so that it moves with the shell.
 * Shell builds the drawing from half shells, which take their outline and ribs from the Clam class
 * of this namespace. That class is written with its full name, since the bare name means the
 * method in here.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The golden and silver clams of the harvest.</summary>
static class ClamArt
{
    /// <summary>
    /// Only gold is tested, so another type counts as silver; PickaxeOf does the same.
    /// </summary>
    public static Tone ToneOf(ClamHarvestClamType type) => type == ClamHarvestClamType.gold ? Tone.Gold : Tone.Grey;

    public static RewardType PickaxeOf(ClamHarvestClamType type) => type == ClamHarvestClamType.gold ? RewardType.g_pickaxe : RewardType.s_pickaxe;

    /// <summary>A clam from the front. An open one shows its upper shell from within, and may hold a pearl.</summary>
    public static Image Clam(this Component parent, ClamHarvestClamType type, float size, bool isOpen = false, bool hasPearl = false)
    {
        Image clam = parent.Picture(Shell(type, isOpen), size, size);
        if (hasPearl)
            clam.Picture(Art.Pearl(128), size * 0.36f, size * 0.36f).At(0, -size * 0.08f).Breathing(0.06f);
        return clam;
    }

    /// <summary>
    /// Type and openness are both part of the picture's name, because both change what is drawn.
    /// </summary>
    static Sprite Shell(ClamHarvestClamType type, bool isOpen) => Art.Draw(new Picture($"harvest-clam-{type}-{isOpen}", 256, 256, c =>
    {
        Shades metal = Shades.Of(ToneOf(type));
        Shades inside = Shades.Of(Tone.Pink);
        c.Oval(128, 226, 104, 16, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(6));
        // A negative height turns the half downwards: y grows down, so this lower shell reaches
        // from 172 to 218.
        Half(172, -46, metal, 112);
        Half(176, isOpen ? 148 : 112, metal, 112);
        if (!isOpen)
        {
            c.Oval(94, 108, 30, 12, Ink.Fill(SKColors.White.Fade(0.7f)).Soft(5));
            return;
        }
        // Narrower and lower than the metal half behind it (94 to 112, 128 to 148), so a metal rim
        // stays visible around the pink.
        Half(176, 128, inside, 94);
        c.Oval(128, 178, 106, 18, Ink.Fill(metal.Light));
        c.Oval(128, 178, 92, 12, Ink.Fill(inside.Dark));

        void Half(float hingeY, float height, Shades shades, float width)
        {
            SKPoint hinge = new(128, hingeY);
            using SKPath fan = Pelmora.Content.Clam.Fan(hinge, width, height);
            // The line goes under the fill, which covers its inner half and leaves a thin edge
            // outside.
            c.Draw(fan, Ink.Line(shades.Edge, 7));
            // The gradient needs its upper end first, and that is the hinge for a half that points
            // down but the rim for one that points up.
            c.Draw(fan, Ink.Down(Math.Min(hingeY, hingeY - height), Math.Max(hingeY, hingeY - height), shades.Shine, shades.Light, shades.Main, shades.Dark));
            c.Within(fan, () =>
            {
                for (int rib = 1; rib < Pelmora.Content.Clam.Ribs; rib++)
                {
                    using SKPath ray = Pelmora.Content.Clam.Ray(hinge, rib, width * 1.2f, height * 1.2f);
                    // The rays are 1.2 times as long as the shell, to reach its rim everywhere;
                    // the clipping around them cuts off the rest.
                    c.Draw(ray, Ink.Line(shades.Dark.Fade(0.6f), 4).Soft(1));
                }
            });
        }
    }));
}
