namespace Pelmora.Engine;

/// <summary>Fits canvases to the screen and places what layouts arrange, once a frame.</summary>
static class LayoutSystem
{
    internal static void Join(World world)
    {
        world.On(FramePhase.Clock, () => FitCanvases(world));
        world.On(FramePhase.Layout, () => Update(world));
    }

    internal static void Update()
    {
        if (World.Current is { } world)
            Update(world);
    }

    static void Update(World world)
    {
        FitCanvases(world);
    }

    /// <summary>So that the size of the screen is right in the first callbacks of a frame as well.</summary>
    internal static void FitCanvases(World world)
    {
        TrackedList canvases = world.Tracked(typeof(Canvas));
        for (int i = 0; i < canvases.Count; i++)
            ((Canvas)canvases[i]).Fit();
    }
}
