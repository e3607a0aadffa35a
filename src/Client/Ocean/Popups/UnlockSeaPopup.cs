namespace Keltro.Popup;

using Keltro.Ocean;
using Keltro.Scene;
using SlotGame.Popup;

/// <summary>Invites a player who has just reached the first sea's level to come and see it.</summary>
public class UnlockSeaPopup : PopupBehaviour
{
    Action<bool>? onResult;
    bool result;

    public void Initialize(Action<bool>? onResult)
    {
        this.onResult = onResult;
        result = false;
    }

    public void OnCheckItOutButtonClicked()
    {
        // First the answer: with the thumbnails at hand, the scene is left at once.
        result = true;
        Close();
        SeaThumbnailSystem.Instance.Load(_ => SceneSystem.LoadCurrentOcean(), null);
    }

    public override void Close()
    {
        onResult?.Invoke(result);
        onResult = null;
        base.Close();
    }
}
