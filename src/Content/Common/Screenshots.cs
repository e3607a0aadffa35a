/*
 * Builds the bundle "screenshots" from code: an overlay with logo and background, a shutter sound,
 * and a share sheet. The sheet's own methods answer its two copy buttons, and its fields hold the
 * picture and texts to be filled.
 */
namespace Pelmora.Content;

using Keltro.Util;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The flash and logo of a screenshot, and the sheet that stands in for sharing it.</summary>
public static class Screenshots
{
    public static readonly ContentBundle Bundle = new("screenshots", bundle =>
    {
        CanvasGroup overlay = Template.Ui<CanvasGroup>(ScreenshotSystem.LogoResource);
        overlay.Headline("PELMORA CASINO", "ffe052", "1156c2", 250, 56).Named("Logo").Tinted(Color.Clear);
        // Like the logo it starts fully transparent, and it is hidden too. Once shown, it catches
        // touches.
        overlay.Picture(Art.White(), "Bg").Filling().Tinted(Color.Clear).Hidden().HitTarget = true;
        bundle.Add(overlay);
        SoundPlayer shutter = Template.World<SoundPlayer>(ScreenshotSystem.SoundResource);
        shutter.audioItems[0].value = Sounds.Flip;
        bundle.Add(shutter);
        bundle.Add(Sheet());
    })
    { IsBuiltIn = true };

    static ShareSheetPopup Sheet()
    {
        ShareSheetPopup sheet = Template.Ui<ShareSheetPopup>();
        Image window = sheet.Window("SHARE", 940, 540);
        // The picture is a child of the well and 20 smaller each way, which leaves a frame of 10.
        // The well ends at x = 15 and the texts begin at 35.
        sheet.picture = window.Picture(Art.Well(), 440, 270).At(-205, 60).Picture(Art.White(), 420, 250);
        sheet.picture.PreserveAspect = true;
        sheet.subject = window.Title("", 30).At(230, 172, 390, 40);
        sheet.message = window.Words("", 390, 220, 20).At(230, 35);
        window.Words("This stands in for a phone's share sheet: nothing is sent. Your picture is saved as", 840, 30, 20).At(0, -102);
        sheet.place = window.Words("", 840, 44, 18).At(0, -136).Tinted(SeaParts.Aqua);
        window.Button("COPY FILE NAME", Tone.Blue, 330).At(-180, -205).ClickToCopy(sheet.CopyPlace);
        window.Button("COPY INVITATION", Tone.Green, 330).At(180, -205).ClickToCopy(sheet.CopyInvitation);
        return sheet;
    }
}
