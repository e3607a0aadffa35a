/*
 * Paints a spooky night from back to front, so a later call covers the earlier ones. The two
 * ridges take a callback that gets the ridge's edge and plants trees or headstones along it.
 */
namespace Pelmora.Content;

static partial class Places
{
    static void Haunted(Landscape l)
    {
        l.Haze = Ink.Rgb("5c4a9c");
        l.Sky(Ink.Rgb("0c0624"), Ink.Rgb("2c1458"), Ink.Rgb("5c3488"), Ink.Rgb("3c8a70"));
        Sun(l, l.Right, 240, 96, Ink.Rgb("e4f8c0"));
        l.Clouds(Ink.Rgb("1c0c3c"), 60, 380, 2.2f, 0.9f, 4);
        l.Ridge(470, 50, Ink.Rgb("2c1c54"), 0.4f, 0.2f, behind: edge => Row(l, edge, ["leafless-tree:onyx"], 12, 110, 220, 0.35f));
        l.Stand(l.Right, 520, 240, 0.1f, "castle:onyx");
        l.Stand(l.Right - 50, 200, 56, 0, "bat:onyx", tilt: 14);
        l.Ridge(560, 30, Ink.Rgb("241844"), 0.1f, 0.1f, 300, Ink.Rgb("a0f0b0"), behind: edge => Row(l, edge, ["headstone"], 14, 60, 96, 0.3f));
        l.Mist(500, 700, 0.4f, Ink.Rgb("70e8a8"));
        foreach (float x in (ReadOnlySpan<float>)[l.Left - 30, l.Left + 60, l.Right - 30])
        {
            // The glow goes down before its lantern, so the pumpkin stands in front of the light
            // and isn't washed out.
            l.Light(x, 570, 130, Ink.Rgb("ff8a20"), 0.7f);
            l.Stand(x, 622, 96, 0, "jack-o-lantern");
        }
        l.Vignette(Ink.Rgb("06020f"), 0.7f);
    }
}
