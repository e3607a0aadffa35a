namespace Pelmora.Engine;

/// <summary>Fits canvases to the screen and places what layouts arrange, once a frame.</summary>
static class LayoutSystem
{
    internal static void Join(World world) { }
}
