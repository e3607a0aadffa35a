/*
 * Shows the pay lines one after another, each in place of the one before, and hides them all at
 * the end. Draw is a coroutine that waits, runs DrawLine and waits again; DrawLine hands each line
 * it reaches the reels that hit, and cachePayline holds the one to switch off next. SkipPay only
 * sets isSkipPay, which both coroutines read.
 */
namespace SlotGame.Machine.S1075;

using System.Collections;
using Pelmora.Engine;

/// <summary>Goes through all lines in turn, since expanded reels win on every one.</summary>
public sealed class ExpandPaylines1075 : Component
{
    public ExpandPayline1075[] expandPaylineArray = [];
    public float beforeDelayTime = 0.2f;
    public float afterDelayTime = 0.2f;

    /// <summary>How long each line stays.</summary>
    public float payDelayTime = 0.5f;

    ExpandPayline1075? cachePayline;
    bool isSkipPay;

    public float GetDrawTime() => payDelayTime * expandPaylineArray.Length;

    public void SkipPay() => isSkipPay = true;

    public IEnumerator Draw(List<int> hitReelIndexList)
    {
        yield return Wait.Seconds(beforeDelayTime);
        yield return DrawLine(hitReelIndexList);
        if (isSkipPay)
            isSkipPay = false;
        else
            yield return Wait.Seconds(afterDelayTime);
    }

    public void RemoveAllPayline()
    {
        foreach (ExpandPayline1075 payline in expandPaylineArray)
            payline.SceneObject.SetActive(false);
    }

    IEnumerator DrawLine(List<int> hitReelIndexList)
    {
        isSkipPay = false;
        foreach (ExpandPayline1075 payline in expandPaylineArray)
        {
            cachePayline?.SceneObject.SetActive(false);
            payline.Draw(hitReelIndexList);
            cachePayline = payline;
            // Read once for each line, just after it is drawn, so a skip lets the running wait end
            // first.
            if (isSkipPay)
                break;
            yield return Wait.Seconds(payDelayTime);
        }
        RemoveAllPayline();
    }
}
