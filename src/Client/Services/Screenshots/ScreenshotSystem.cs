/*
 * Flashes the screen, reads its pixels once the flash is gone, and hands the texture to a caller
 * or turns it into a PNG for ShareSheetPopup. Take and TakeAndShare both go through TakeRoutine,
 * which builds the overlay on first use, places the logo, waits for FlashScreen and then calls the
 * step it was given. The overlay's images and the sound player are kept for later pictures, and a
 * missing one is passed over, so the picture is still taken.
 */
namespace Keltro.Util;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Keltro.Net;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Takes pictures of the screen, with a flash and a shutter's sound, for the caller or to be shared.</summary>
public class ScreenshotSystem : CanvasSingleton<ScreenshotSystem>
{
    public const string LogoResource = "ScreenshotLogo", SoundResource = "ScreenshotSoundPlayer";

    const string ShareTitle = "Pelmora Casino - Slots";
    const float FlashTime = 0.25f;

    static readonly Vector2 logoPlace = new(131, 30);

    Image? bg, logoImage;
    SoundPlayer? soundPlayer;

    public static Texture GetScreenShot() => GetScreenShot(ScreenSystem.Picture);

    /// <summary>
    /// The casts drop fractions, so an edge at 10.9 is read from pixel 10.
    /// </summary>
    public static Texture GetScreenShot(Rect rect) => ScreenPixels.Read((int)rect.XMin, (int)rect.YMin, (int)rect.Width, (int)rect.Height);

    /// <summary>The picture belongs to the caller.</summary>
    public void Take(Action<Texture>? onEnd) => StartRoutine(TakeRoutine(ScreenshotLogoAlign.Hide, null, () => onEnd?.Invoke(GetScreenShot())));

    /// <summary>
    /// onBegin runs after the logo is placed and before the flash; onEnd runs once the save has
    /// been tried, whether it worked or not.
    /// </summary>
    public void TakeAndShare(Action? onBegin, Action? onEnd, ScreenshotLogoAlign align) => StartRoutine(TakeRoutine(align, onBegin, () => Share(onEnd)));

    public void ApplyAlign(ScreenshotLogoAlign align)
    {
        if (logoImage is null)
            return;
        bool isRight = align == ScreenshotLogoAlign.RightBottom;
        RectTransform logo = logoImage.RectTransform;
        logo.SceneObject.SetActive(align != ScreenshotLogoAlign.Hide);
        // UnitX is (1, 0), the right corner, from which the offset must point inwards: RightBottom
        // gives (-131, 30), LeftBottom (131, 30).
        logo.AnchorMin = logo.AnchorMax = isRight ? Vector2.UnitX : Vector2.Zero;
        logo.AnchoredPosition = isRight ? logoPlace with { X = -logoPlace.X } : logoPlace;
    }

    public IEnumerator FlashScreen(float duration)
    {
        bg?.SceneObject.SetActive(true);
        bg?.TweenFade(1, duration).SetEase(Ease.OutCirc);
        yield return Wait.Seconds(duration);
        // Share leaves the logo faded out, so it is made opaque again here, while the flash covers
        // the change.
        logoImage?.Color = Color.White;
        bg?.TweenFade(0, duration);
        yield return Wait.Seconds(duration);
        bg?.SceneObject.SetActive(false);
        // Two halves of 0.25 s have passed by now; this wait lets a frame be drawn without bg
        // before the pixels are read.
        yield return Wait.EndOfFrame;
    }

    IEnumerator TakeRoutine(ScreenshotLogoAlign align, Action? onBegin, Action onFlashed)
    {
        if (bg is null)
            BuildOverlay();
        soundPlayer?.Play();
        ApplyAlign(align);
        onBegin?.Invoke();
        yield return FlashScreen(FlashTime);
        onFlashed();
    }

    void BuildOverlay()
    {
        Transform? overlay = BuiltIn.Load<SceneObject>(LogoResource)?.Copy(root).Transform;
        overlay?.ToLayer(root.SceneObject.Layer);
        bg = overlay?.FindChild("Bg")?.GetComponent<Image>();
        logoImage = overlay?.FindChild("Logo")?.GetComponent<Image>();
        soundPlayer = BuiltIn.Load<SceneObject>(SoundResource)?.Copy(Transform).GetComponent<SoundPlayer>();
    }

    void Share(Action? onEnd)
    {
        Texture picture = GetScreenShot();
        string path = Path.Combine(Folders.Root, "shared", string.Create(CultureInfo.InvariantCulture, $"Pelmoracasino_{Clock.UtcNow.ToLocalTime():yyyyMMdd}.png"));
        bool isSaved = Save(path, PictureFile.Png(picture));
        // ShareSheetPopup reads the file into a texture of its own, so this one ends here.
        picture.Destroy();
        logoImage?.TweenFade(0, FlashTime);
        onEnd?.Invoke();
        string[] invitation = ["", "Endless sea aquarium at your fingertips while playing thrilling slot games!", "",
    "Let's Join Pelmora Casino NOW.", $"Click to Play: {ServerSettings.Current.StorePage}", ""];
        if (isSaved)
            ShareSheetPopup.Open(path, ShareTitle, string.Join(Environment.NewLine, invitation));
        else
            Popups.Error("The picture could not be saved.", ErrorPopup.ActionType.None);
    }

    static bool Save(string path, byte[] file)
    {
        // Only exceptions that IsCause accepts become false; others pass on to the caller.
        try
        {
            SafeFile.Write(path, file);
            return true;
        }
        catch (Exception e) when (StorageException.IsCause(e))
        {
            Log.Warning($"A picture can't be saved: {e.Message}");
            return false;
        }
    }
}
