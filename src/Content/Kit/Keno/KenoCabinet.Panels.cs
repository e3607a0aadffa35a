namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The column left of the board.</summary>
partial class KenoCabinet
{
    const float PanelWidth = 188, RowHeight = 31;

    public void AddPanels<TPanels, TPayTable, THotCold>() where TPanels : KenoPanels, new() where TPayTable : KenoPayTable, new() where THotCold : HotCold, new()
    {
        TPanels panels = Window.Child<TPanels>("panels").At((PanelWidth - Width) / 2 + 5, 0);
        panels.markCountText = AddCounter(panels, "MARKED", style.Marked, -1);
        panels.hitCountText = AddCounter(panels, "HITS", Tone.Gold, 1);
        panels.payTableUI = FillPayTable(AddPanel<TPayTable>(panels, "HOT & COLD"));
        panels.hotColdUI = FillHotCold(AddPanel<THotCold>(panels, "PAY TABLE")).Hidden();
        machine.kenoUI = panels;
    }

    static Text AddCounter(Component panels, string name, Tone tone, int side)
    {
        Image plate = panels.Picture(Art.Plate(tone), PanelWidth / 2, 58).At(side * PanelWidth / 4, 174);
        plate.Label(name, 14).At(0, 14);
        return plate.Label("0", 26).At(0, -7, 60, 30);
    }

    static T AddPanel<T>(Component panels, string other) where T : KenoUIBase, new()
    {
        T panel = panels.Child<T>(typeof(T).Name);
        panel.changeStateBtn = panel.Button(other, Tone.Teal, 280).At(0, -180).Scaled(0.64f);
        return panel;
    }

    static KenoPayTable FillPayTable(KenoPayTable table)
    {
        table.jackpotTitle.jackpotKind = table.JackpotNames(96, 26, 0, 124);
        table.jackpotTitle.jackpotValue = table.Number("100,000,000", 26).At(0, 99, PanelWidth - 16, 30);
        table.columnNames = AddColumnNames(table, "HITS", "WIN", 75).SceneObject;
        RectTransform lower = AddColumnNames(table, "HITS", "WIN", 46).Hidden();
        lower.Label($"WITH {KenoSheet.MostMarks} SPOTS MARKED", 16).At(0, 76, PanelWidth - 16, 22);
        table.lowerColumnNames = lower.SceneObject;
        table.payTables = [.. Enumerable.Range(0, KenoSheet.Pays.Values.Max(pays => pays.Length)).Select(i =>
        {
            RectTransform row = AddRow(table, i).Hidden();
            return new KenoPayTable.PayTable
            {
                jackpotObj = row.SceneObject,
                hitBar = row.Picture(Art.Plate(Tone.Coral), PanelWidth - 6, RowHeight + 6).Twinkling(0.6f, 0.6f).Hidden().SceneObject,
                jackpotNumber = row.Label("10", 24).At(-64, 0),
                jackpotValue = AddAmount(row),
                jackpotKind = i == 0 ? row.JackpotNames(84, 24, 40) : [],
            };
        })];
        AddBestPays(table);
        return table;
    }

    static void AddBestPays(KenoPayTable table)
    {
        RectTransform best = AddColumnNames(table, "SPOTS", "ALL HIT", 75).Hidden();
        List<Text> amounts = [];
        foreach ((int i, int marks) in KenoSheet.Pays.Keys.OrderDescending().Index())
        {
            RectTransform row = AddRow(best, i);
            row.Label($"{marks}", 24).At(-64, 0);
            if (KenoSheet.JackpotOf(marks, marks) is >= 0 and int grade)
                row.Picture(KenoArt.Sign(KenoArt.Jackpots[grade].Name, KenoArt.Jackpots[grade].Tone, 84, 24)).At(40, 0);
            else
                amounts.Insert(0, AddAmount(row));
        }
        table.bestPays = best.SceneObject;
        table.bestPayTexts = [.. amounts];
    }

    static RectTransform AddColumnNames(Component table, string left, string right, float y)
    {
        RectTransform names = table.Box(right);
        names.Label(left, 16).At(-62, y);
        names.Label(right, 16).Right().At(82, y, 110, 20);
        return names;
    }

    static RectTransform AddRow(Component parent, int i)
    {
        RectTransform row = parent.Box($"row {i}").At(0, 50 - i * RowHeight);
        row.Picture(Art.White(), PanelWidth - 16, RowHeight - 3).Tinted(Color.White.WithAlpha(i % 2 == 0 ? 0.2f : 0.08f));
        return row;
    }

    static Text AddAmount(Component row) => row.Number("", 24).Right().At(82, 0, 130, 29);

    static HotCold FillHotCold(HotCold panel)
    {
        panel.hotNumbers = AddNumbers("HOT", "fire", Tone.Red, -1);
        panel.coldNumbers = AddNumbers("COLD", "snowflake", Tone.Blue, 1);
        panel.Picture(Art.Star(), 18, 18).At(-74, -138);
        panel.Words("recent last ball", 140, 20, 14).At(8, -138);
        return panel;

        HotCold.NumberSet[] AddNumbers(string name, string icon, Tone tone, int side)
        {
            RectTransform half = panel.Box(name).At(side * 45, 0);
            half.Picture(Art.Icon(icon, 26)).At(-27, 120);
            half.Label(name, 19).At(12, 119);
            return [.. Enumerable.Range(0, KenoSheet.Hot.Length).Select(i =>
            {
                Image ball = half.Picture(KenoArt.Ball(tone, BallSize)).At(i % 2 * 42 - 21, 80 - i / 2 * 45);
                return new HotCold.NumberSet { number = ball.BallNumber(BallSize), mark = ball.Picture(Art.Star(), 22, 22).At(14, 14).SceneObject };
            })];
        }
    }
}
