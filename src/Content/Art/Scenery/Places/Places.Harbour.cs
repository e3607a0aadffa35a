/*
 * Paints a harbour from back to front: sky, low sun, clouds and city first, then the sea over
 * whatever reaches below 500, and last the sailboat and lighthouse.
 */
namespace Pelmora.Content;

static partial class Places
{
    static void Harbour(Landscape l)
    {
        l.Haze = Ink.Rgb("c888b0");
        l.Sky(Ink.Rgb("1c2c7c"), Ink.Rgb("6c58b0"), Ink.Rgb("ff9c80"), Ink.Rgb("ffe0a0"));
        Sun(l, l.Right - 40, 330, 60, Ink.Rgb("ffe0a0"));
        l.Clouds(Ink.Rgb("ffc0b0"), 60, 340, 2.2f, 0.8f, 4);
        City(l, 450, 0.6f, 30);
        Sea(l, 500, 700, "3c68b8", "28387c");
        l.Stand(l.Left, 590, 130, 0.05f, "sailboat");
        l.Stand(l.Right, 570, 330, 0, "lighthouse");
        l.Vignette(Ink.Rgb("100c38"), 0.55f);
    }
}
