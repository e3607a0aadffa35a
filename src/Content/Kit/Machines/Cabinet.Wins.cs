namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

partial class Cabinet<T>
{
    const float DimAlpha = 0.3f;

    /// <summary>The machine's name, where there is room for it.</summary>
    Image? title;

    /// <summary>The middle of what stands right above the reels.</summary>
    float Top => Layout.Center.Y + Layout.SizeOf(Sheet.MainSet).Y / 2 + 72;

    /// <summary>A plate with a number that grows for each jackpot of the sheet, side by side.</summary>
    public JackpotHUD AddJackpots(float x, float y, float width)
    {
        JackpotHUD jackpots = Canvas.Child<JackpotHUD>("jackpots").At(x, y, width, 62);
        jackpots.useGlobalSettings = true;
        float each = width / Sheet.Jackpots.Length;
        jackpots.jackpotItemList = [.. Sheet.Jackpots.Select((jackpot, grade) =>
        {
            Image plate = jackpots.Picture(Art.JackpotPlate(Theme, grade), each - 8, 62).At((grade + 0.5f) * each - width / 2, 0);
            plate.Label(jackpot.Name.ToUpperInvariant(), 15).At(0, 16);
            return new JackpotHUD.JackpotItem { text = plate.Number("100,000,000", 27).At(0, -8, each - 44, 32) };
        })];
        return jackpots;
    }

    /// <summary>Above the reels: the machine's jackpots, and its name where there is room for it.</summary>
    void AddHeader()
    {
        float top = Top;
        if (Sheet.Jackpots.Length > 0)
        {
            AddJackpots(Layout.Center.X, top + 4, MathF.Min(Layout.SizeOf(Sheet.MainSet).X + 60, 220 * Sheet.Jackpots.Length));
            top += 100;
        }
        if (Sheet.Jackpots.Length == 0 || Sheet.Portrait)
            title = Canvas.Picture(Art.Logo(Theme, 460, 104)).At(Layout.Center.X, top).Floating(4);
    }

    /// <summary>What darkens the symbols that don't win, and the lines between those that do.</summary>
    void AddWins(MachineItem item, System.Numerics.Vector2 window)
    {
        DimPanel dim = item.Child<DimPanel>("dim");
        dim.targetList = [dim.Sprite(Art.White(), SortingOrders.Dim).Sized(window.X, window.Y).Tinted(Color.Hex("03102e").WithAlpha(DimAlpha))];
        item.dimPanel = dim;

        item.Paylines(item.baseReelGroup!);
    }

    /// <summary>Wins without a popup; those with one bring their own music.</summary>
    void AddJingles()
    {
        WinSoundPlayer jingles = Machine.Child<WinSoundPlayer>("jingles");
        jingles.jukeboxes[0].infos = [Jingle(0, 1.3f, WinGrade.Normal), Jingle(5, 2.7f, WinGrade.Mini)];

        WinSoundInfo Jingle(float from, float seconds, WinGrade grade) =>
            new() { multiple = from, duration = seconds, useFadeOut = true, fadeOutVol = 0.25f, sound = jingles.Sound(Sounds.Win(grade)) };
    }
}
