namespace Pelmora.Content;

using SkiaSharp;

/// <summary>What cabinets stand on. The bar hides it in a flat window; one of 4:3 shows it all.</summary>
partial class CabinetPainter
{
    /// <summary>How far a stand reaches down from the window: to the ground even while a feature has hidden the bar.</summary>
    public const float StandHeight = 262;

    /// <summary>Below the picture, so that no outline ends it.</summary>
    const float Ground = StandHeight + 10;

    void DrawStand()
    {
        switch (theme.Shape)
        {
            case CabinetShape.Drums:
                CoinTray();
                break;
            case CabinetShape.Boulders:
                break; // more boulders, which come last
            default:
                Steps();
                break;
        }
    }

    void Steps()
    {
        for (int step = 0; step < 3; step++)
            Beam(edge + 86 + step * 10, foot + step * 36, height + Ground, step == 1 ? main : metal);
    }

    /// <summary>The lower half of a classic machine, where the coins come out.</summary>
    void CoinTray()
    {
        const int Coins = 9;
        float half = edge + 62, top = foot + 14, bottom = height + Ground;
        Solid($"M{-half} {top} H{half} V{bottom} H{-half} Z", metal);
        Solid($"M{14 - half} {top} H{half - 14} V{bottom} H{14 - half} Z", main);
        SKRect tray = new(-half * 0.54f, top + 32, half * 0.54f, top + 72);
        Solid(Shapes.Rounded(tray.Grown(9), 18), gold);
        using (SKPath mouth = Shapes.Rounded(tray, 11))
        {
            c.Draw(mouth, Ink.Down(tray.Top, tray.Bottom, Ink.Night, main.Edge));
            c.Within(mouth, () =>
            {
                for (int i = 0; i < Coins; i++)
                {
                    c.Save();
                    c.Translate((i - Coins / 2f) * half / Coins, tray.Bottom - 25 + i * 5 % 3 * 4);
                    c.Scale(0.36f);
                    Treasures.Coin(c, i * 3 % 4 * 0.12f);
                    c.Restore();
                }
            });
        }
        Beam(half + 12, top, top + 18, metal);
    }
}
