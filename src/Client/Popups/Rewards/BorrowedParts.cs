namespace Keltro.Popup;

using Keltro.UI;
using Pelmora.Engine;

/// <summary>Gives back what a popup has borrowed, if it holds it, and forgets it.</summary>
static class BorrowedParts
{
    public static void Return(ref TopUI? topUI)
    {
        if (topUI.Exists())
            TopUISystem.InstanceOrNull?.Return(topUI);
        topUI = null;
    }

    public static void Return(ref GameBottomUI? bottomUI)
    {
        if (bottomUI.Exists())
        {
            // Its next user mustn't see the end of this one's slide.
            Tweens.Kill(bottomUI.RectTransform);
            GameBottomUISystem.InstanceOrNull?.Return(bottomUI);
        }
        bottomUI = null;
    }

    public static void Return(ref VipBonusBadge? badge)
    {
        if (badge.Exists())
            VipBonusBadgeSystem.InstanceOrNull?.Return(badge);
        badge = null;
    }
}
