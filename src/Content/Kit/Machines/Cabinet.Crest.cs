namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>What stands above the reels: the machine's name, and its jackpots around it.</summary>
partial class Cabinet<T>
{
    const float PlateHeight = 62, CrestWidth = 916, CrestLogoWidth = 236;

    /// <summary>The machine's name. Boards of features take its place while they run.</summary>
    Image? title;

    /// <summary>The name above the reels, for a machine that moves or replaces it.</summary>
    public Image Title => title!;

    /// <summary>The plates of the jackpots, by grade.</summary>
    public Image[] JackpotPlates { get; private set; } = [];

    /// <summary>The middle of what stands right above the reels.</summary>
    public float Top => Layout.Center.Y + Layout.SizeOf(Sheet.MainSet).Y / 2 + 72;

    /// <summary>A plate with a number that grows for each jackpot of the sheet, side by side.</summary>
    /// <param name="gap">Left free in the middle of an even number of plates.</param>
    public JackpotHUD AddJackpots(float x, float y, float width, float gap = 0)
    {
        JackpotHUD jackpots = Canvas.Child<JackpotHUD>("jackpots").At(x, y, width, PlateHeight);
        jackpots.useGlobalSettings = true;
        int count = Sheet.Jackpots.Length;
        float each = (width - gap) / count;
        JackpotPlates = [.. Enumerable.Range(0, count).Select(grade =>
            jackpots.Picture(Art.JackpotPlate(Theme, grade), each, PlateHeight).At((grade + 0.5f) * each - width / 2 + (grade < count / 2 ? 0 : gap), 0))];
        jackpots.jackpotItemList = [.. JackpotPlates.Select((plate, grade) =>
        {
            plate.Label(Sheet.Jackpots[grade].Name.ToUpperInvariant(), 15).At(0, 13);
            return new JackpotHUD.JackpotItem { text = plate.Number("100,000,000", 25).At(0, -7, each - 36, 29), growth = (float)Sheet.Jackpots[grade].Growth };
        })];
        return jackpots;
    }

    void AddHeader()
    {
        int jackpots = Sheet.Jackpots.Length;
        float x = Layout.Center.X, row = Top - 30;
        if (Sheet.Portrait)
        {
            if (jackpots > 0)
                AddJackpots(x, row, MathF.Min(Layout.Screen.X - 20, 220 * jackpots));
            title = Canvas.Picture(Art.Crest(Theme, 500, 104)).At(x, jackpots > 0 ? row + 78 : Top);
        }
        else if (jackpots == 0)
        {
            title = Canvas.Picture(Art.Crest(Theme, 540, 104)).At(x, Top - 4);
        }
        else if (jackpots is 2 or 4)
        {
            AddJackpots(x, row + 4, jackpots == 2 ? CrestLogoWidth + 440 : CrestWidth, CrestLogoWidth);
            title = Canvas.Picture(Art.Logo(Theme, CrestLogoWidth + 12, 116)).At(x, Top - 8);
        }
        else
        {
            AddJackpots(x, row - 4, MathF.Min(CrestWidth, 220 * jackpots));
            title = Canvas.Picture(Art.Logo(Theme, 420, 66)).At(x, Top + 22);
        }
        title.Floating(3);
    }
}
