/*
 * Shows the player's VIP class with its bonus on coin packs. UpdateContent reads both from MyInfo,
 * and Show and Apply play the animations.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The player's class, and what it makes of coin packs.</summary>
public class ShopVipPanel : BaseShopPopupContentPanel
{
    public VisibleToggle classVisibleToggle;
    public Text bonusRateText;
    public float applyDelay = 1 / 6f;
    public AnimatorParser applyAnimation;
    public AnimatorParser showAnimation;

    public RectTransform VipClassTransform => classVisibleToggle.RectTransform;

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        MyVipClass vipClass = MyInfo.VipClass;
        // Without a class there is no look to turn on, so the view is left as it is.
        if (vipClass.Type == VipClassType.none)
            yield break;
        classVisibleToggle.TurnOnByNameInMultiple(vipClass.Type.ToString());
        bonusRateText.Content = vipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.CoinPackages).ToString();
    }

    public IEnumerator Apply()
    {
        applyAnimation.SetTrigger();
        // Holds the caller back for about 0.17 seconds, so that its next step follows the start of
        // this animation.
        yield return Wait.Seconds(applyDelay);
    }

    public void Show() => showAnimation.SetTrigger();
}
