/*
 * Centres the stack of symbols on zero: three of height 100 span 150 to -150, with the outer
 * symbols' centres at 100 and -100.
 */
namespace SlotGame.Machine.S1052;

/// <summary>The small reel inside a wheel symbol.</summary>
public sealed class VerticalReel1052 : VerticalReel
{
    public void SetPosition()
    {
        validTopPositionY = symbolSize.Y * AllSymbolsLength / 2;
        validBottomPositionY = -validTopPositionY;
        baseTopPositionY = validTopPositionY - symbolSize.Y / 2;
        baseBottomPositionY = -baseTopPositionY;
    }

    public void OnInitializeSymbolPosition() => PlaceSymbols();
}
