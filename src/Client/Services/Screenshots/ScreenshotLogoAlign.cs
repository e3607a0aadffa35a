namespace Keltro.Util;

/// <summary>Where the game's logo stands on a shared picture.</summary>
public enum ScreenshotLogoAlign
{
    LeftBottom = 0,
    RightBottom = 1,
    Hide = 2,
}
