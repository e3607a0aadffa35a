namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;

/// <summary>The base of the popups that announce a machine's features.</summary>
public class FeaturePopup : PopupBehaviour
{
    const float ShowTime = 1f;

    public virtual void Initialize(bool enableAutoClose, bool useVibrate) => StartRoutine(CloseLater());

    IEnumerator CloseLater()
    {
        yield return Wait.Seconds(ShowTime);
        Close();
    }
}
