namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Tells what has grown with a new level.</summary>
public class TotalGrowthPopup : PopupBehaviour
{
    public void Initialize(long level, long bonusCoin, int shop, int daily, int free, int feed, int chest, int congrat)
    {
    }
}
