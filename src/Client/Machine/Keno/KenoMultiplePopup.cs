namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Announces by how much a keno win is multiplied. Its template has to close it.</summary>
public class KenoMultiplePopup : PopupBehaviour
{
    public Text? multipleText;
    public Button? button;
    public SoundPlayer? openSound;

    public virtual void Initialize(long multiple)
    {
        button?.clicked.Remove(OnConfirm);
        button?.clicked.Add(OnConfirm);
        openSound?.Play();
        multipleText?.Content = StringUtils.Format("{0}X", $"{multiple}");
    }

    public virtual void OnConfirm() { }
}
