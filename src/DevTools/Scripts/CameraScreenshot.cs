/*
 * Renders one frame of the camera into a texture and writes it as a PNG with a time stamp in its
 * name. TakeScreenshot prepares the path and starts Take, which redirects the camera, waits for
 * the end of the frame, restores it and saves the picture.
 */
namespace Pelmora.DevTools;

using System.Collections;
using System.Globalization;
using Pelmora.Engine;

/// <summary>Saves what the camera on its object sees, at a size of its own, into the data folder.</summary>
public sealed class CameraScreenshot : Component
{
    public int width = 1024;
    public int height = 512;
    public string folder = "Screenshots";
    public string filenamePrefix = "screenshot";
    public bool ensureTransparentBackground;

    public void TakeScreenshot()
    {
        // A leading slash would make Path.Combine drop the root folder. Inner slashes remain, so
        // "a/b" is a nested folder; the cleaned name is written back to the field.
        folder = Clean(folder.Trim('/'), Path.GetInvalidPathChars());
        filenamePrefix = Clean(filenamePrefix, Path.GetInvalidFileNameChars());
        string time = Clock.UtcNow.ToLocalTime().ToString("yyMMdd_HHmmss", CultureInfo.InvariantCulture);
        // A camera that already draws into a texture is left alone, which also ignores a second
        // request while a picture is being taken.
        if (GetComponent<Camera>() is { Target: null } camera)
            StartRoutine(Take(camera, Path.Combine(Folders.Root, folder, $"{filenamePrefix}_{time}.png")));
    }

    static string Clean(string name, char[] forbidden) => string.Join('_', name.Split(forbidden));

    /// <summary>Cameras draw with the frame, so this one is borrowed until its end.</summary>
    IEnumerator Take(Camera camera, string file)
    {
        (CameraClear clear, Color background) = (camera.Clear, camera.Background);
        if (ensureTransparentBackground)
            (camera.Clear, camera.Background) = (CameraClear.Color, new Color(0, 0, 0, 0));
        RenderTexture picture = camera.Target = new RenderTexture(width, height);
        yield return Wait.EndOfFrame;
        // The camera is restored before the file work, so an error while writing can't leave it
        // drawing into the texture.
        camera.Target = null;
        (camera.Clear, camera.Background) = (clear, background);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        SafeFile.Write(file, PictureFile.Png(ScreenPixels.Read(picture)));
    }
}
