namespace Keltro.Util;

using Keltro.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Stands in for a phone's share sheet: shows the picture and where it lies, and copies what the player wants to pass on.</summary>
public class ShareSheetPopup : PopupBackable
{
    public Image picture;
    public Text subject, message, place;

    Texture? shown;
    string file = "";

    public static void Open(string file, string title, string text) =>
        PopupSystem.Instance.Open<ShareSheetPopup>(nameof(ShareSheetPopup))?.OnInitialize(sheet => sheet.Show(file, title, text));

    public void CopyInvitation() => message.Content.CopyToClipboard();

    public void CopyPlace() => file.CopyToClipboard();

    protected override void OnDestroy() => shown?.Destroy();

    void Show(string file, string title, string text)
    {
        this.file = file;
        shown = SafeFile.Read(file) is { } bytes ? PictureFile.Read(bytes) : null;
        picture.Sprite = ImageLoader.ConvertToSprite(shown, 0.5f, 0.5f);
        subject.Content = title;
        message.Content = text.Trim().ReplaceLineEndings("\n");
        place.Content = file;
    }
}
