namespace Keltro.Util;

using SlotGame;

/// <summary>Takes pictures of the screen and shares them.</summary>
public class ScreenshotSystem : CanvasSingleton<ScreenshotSystem>
{
    public void TakeAndShare(Action? onBegin, Action? onEnd, ScreenshotLogoAlign align)
    {
        onBegin?.Invoke();
        onEnd?.Invoke();
    }
}
