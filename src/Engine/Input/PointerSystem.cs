namespace Pelmora.Engine;

/// <summary>Turns fingers and mouse into events of the objects under them.</summary>
static class PointerSystem
{
    internal static void Join(World world) { }
}
