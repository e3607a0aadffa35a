/*
 * Opens through the inherited animation with the benefit callback, then reads name and type from
 * MyInfo.VipClass, which must already hold the new class.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Celebrates a new VIP class.</summary>
public class VipLevelUpPopup : InstantOpenAnimationPopup
{
    public Text vipClassText;
    public VisibleToggle vipClassVisibleToggle;

    public void Open(Action? onCheckTheBenefit)
    {
        Open("", onCheckTheBenefit);
        vipClassText.Content = MyInfo.VipClass.Name.ToUpperInvariant();
        vipClassVisibleToggle.TurnOnByNameInMultiple(MyInfo.VipClass.Type.ToString());
    }
}
