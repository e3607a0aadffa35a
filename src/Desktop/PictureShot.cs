namespace Pelmora.Desktop;

using Pelmora.Engine;

/// <summary>Runs the game for some seconds of its own time and saves what it then shows.</summary>
static class PictureShot
{
    public static int Take(DesktopHost host, string file, double after)
    {
        host.IsDriven = true;
        byte[]? picture = null;
        host.World.On(FramePhase.Draw, () =>
        {
            if (Clock.Now >= after)
                picture ??= PictureFile.Png(ScreenPixels.Read());
        });
        while (picture is null && !host.IsOver)
            host.Step();
        if (picture is null)
            return 1;
        SafeFile.Write(Path.GetFullPath(file), picture);
        return Log.ErrorCount == 0 ? 0 : 1;
    }
}
