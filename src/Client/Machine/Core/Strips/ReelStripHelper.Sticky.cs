namespace SlotGame.Machine;

using System.Globalization;
using Pelmora.Engine;

public partial class ReelStripHelper
{
    /// <summary>
    /// Dresses the part of each strip that a sticky symbol will cover when the reels stop, so that it doesn't show twice.
    /// </summary>
    /// <param name="maxRange">Can occur as well.</param>
    public void ReplaceStickySymbolWithRandom(ReelGroup reelGroup, SpinResult spinResult, int minRange, int maxRange)
    {
        for (int i = 0; i < reelGroup.Column; i++)
        {
            BaseReel reel = reelGroup.GetReel(i)!;
            int stopIndex = spinResult.GetStopInfo(i, 0).stopIndexOnReelStrip;
            for (int row = 0; row < reelGroup.mainSymbolsLength; row++)
                if (reel.IsStickyMainSymbol(row))
                    reel.reelStrip.SetID(stopIndex + row, Chance.Range(minRange, maxRange + 1).ToString(CultureInfo.InvariantCulture));
            reel.reelStrip.Jump(stopIndex + reelGroup.mainSymbolsLength);
        }
    }
}
