namespace Keltro;

using System.Collections;
using SlotGame;

/// <summary>Tells the player when the VIP classes have been reset.</summary>
public class VipResetNoticeSystem : CanvasSingleton<VipResetNoticeSystem>
{
    public IEnumerator ShowVipResetNotice()
    {
        yield break;
    }
}
