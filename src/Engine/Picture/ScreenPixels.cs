namespace Pelmora.Engine;

/// <summary>Reads back what was drawn. Only the end of a frame, after the drawing, is the time for it.</summary>
public static class ScreenPixels
{
    public static Texture Read() => Read(0, 0, Screen.Width, Screen.Height);

    /// <summary>A part of the screen, in pixels from its lower left. Without a window the picture is black.</summary>
    public static Texture Read(int x, int y, int width, int height) => Read(null, Screen.Width, Screen.Height, x, y, width, height);

    public static Texture Read(RenderTexture source) => Read(source, source.Width, source.Height, 0, 0, source.Width, source.Height);

    static Texture Read(RenderTexture? source, int fullWidth, int fullHeight, int x, int y, int width, int height)
    {
        int left = Math.Clamp(x, 0, fullWidth - 1), bottom = Math.Clamp(y, 0, fullHeight - 1);
        width = Math.Clamp(x + width - left, 1, fullWidth - left);
        height = Math.Clamp(y + height - bottom, 1, fullHeight - bottom);
        byte[] pixels = World.Current?.Graphics?.ReadPixels(source, left, bottom, width, height) ?? new byte[width * height * 4];
        if (source is null)
            for (int i = 3; i < pixels.Length; i += 4)
                pixels[i] = 255;
        return new Texture(width, height, pixels);
    }
}
