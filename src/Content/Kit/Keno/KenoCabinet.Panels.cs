/*
 * Builds the column of counters, pay table and hot and cold numbers, and connects its texts and
 * objects to the machine's keno UI. AddPanels is the way in: it makes the two panels, which share
 * their place, and fills each through its own method. The pay table starts visible and the other
 * hidden, each with a button to change over. How many rows and balls there are comes from
 * KenoSheet, while what they show at run time is left to the components that receive them.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>The column with the pays, beside the board.</summary>
partial class KenoCabinet
{
    const float PanelWidth = 188, RowHeight = 34;

    public void AddPanels<TPanels, TPayTable, THotCold>() where TPanels : KenoPanels, new() where TPayTable : KenoPayTable, new() where THotCold : HotCold, new()
    {
        // With a Width of 800 and a side of 1 the centre is at -301, so the column starts 5 inside
        // the left edge; a side of -1 mirrors it.
        TPanels panels = Window.Child<TPanels>("panels").At(side * ((PanelWidth - Width) / 2 + 5), 0);
        panels.markCountText = AddCounter(panels, "MARKED", style.Marked, -1);
        panels.hitCountText = AddCounter(panels, "HITS", Tone.Gold, 1);
        // The text is for the button that leads away, so each panel is given the name of the
        // other.
        panels.payTableUI = FillPayTable(AddPanel<TPayTable>(panels, "HOT & COLD"));
        // Looked up now, so the jackpot display must already be under the machine when this is
        // called.
        panels.payTableUI.jackpotHUD = machine.GetComponentInChildren<JackpotHUD>(true);
        panels.hotColdUI = FillHotCold(AddPanel<THotCold>(panels, "PAY TABLE")).Hidden();
        machine.kenoUI = panels;
    }

    static Text AddCounter(Component panels, string name, Tone tone, int side)
    {
        // Two plates of half the column's width, a quarter of it to either side of the middle,
        // meet without a gap.
        Image plate = panels.Picture(Art.Plate(tone), PanelWidth / 2, 58).At(side * PanelWidth / 4, 174);
        plate.Label(name, 14).At(0, 14);
        return plate.Label("0", 26).At(0, -7, 60, 30);
    }

    static T AddPanel<T>(Component panels, string other) where T : KenoUIBase, new()
    {
        T panel = panels.Child<T>(typeof(T).Name);
        // 280 wide at a scale of 0.64 makes about 179, which fits the column's 188.
        panel.changeStateBtn = panel.Button(other, Tone.Teal, 280).At(0, -180).Scaled(0.64f);
        return panel;
    }

    /// <summary>The jackpot on top is the row of its hits, or tells what more marks would play for.</summary>
    static KenoPayTable FillPayTable(KenoPayTable table)
    {
        const float CaptionY = 138, JackpotY = 104;
        table.columnNames = AddColumnNames(table, "HITS", "WIN").SceneObject;
        // A second heading in the same place, with the caption about playing for more; it starts
        // hidden.
        RectTransform lower = AddColumnNames(table, "HITS", "WIN").Hidden();
        table.lowerColumnNames = lower.SceneObject;
        AddCaption(lower);
        // The jackpot row comes first and takes the place of one pay: if the longest list in
        // KenoSheet has 8 pays, 7 plain rows follow it. Rows start hidden, as do the bars that
        // mark a hit.
        table.payTables = [AddJackpotRow(), .. Enumerable.Range(0, KenoSheet.Pays.Values.Max(pays => pays.Length) - 1).Select(i =>
        {
            RectTransform row = AddRow(table, i, RowHeight).Hidden();
            return new KenoPayTable.PayTable
            {
                jackpotObj = row.SceneObject,
                hitBar = row.Picture(Art.Plate(Tone.Coral), PanelWidth - 6, RowHeight + 6).Twinkling(0.6f, 0.6f).Hidden().SceneObject,
                jackpotNumber = row.Label("10", 26).At(-72, 0),
                jackpotValue = AddAmount(row, 25),
            };
        })];
        AddBestPays(table);
        table.jackpotTitle.jackpotKind = table.JackpotNames(110, 28, 0, JackpotY + 12);
        table.jackpotTitle.jackpotValue = table.Number("100,000,000", 28).At(0, JackpotY - 14, PanelWidth - 14, 32);
        return table;

        KenoPayTable.PayTable AddJackpotRow()
        {
            RectTransform row = table.Box("jackpot row").Hidden();
            // The number stands to the left of these words, so that together they read like "10
            // HITS WIN".
            row.Label("HITS WIN", 17).At(14, CaptionY);
            return new()
            {
                jackpotObj = row.SceneObject,
                hitBar = row.Picture(Art.Plate(Tone.Coral), PanelWidth - 4, 64).At(0, JackpotY).Twinkling(0.6f, 0.6f).Hidden().SceneObject,
                jackpotNumber = row.Label("10", 22).At(-42, CaptionY + 1),
                jackpotValue = AddAmount(row, 27),
            };
        }

        void AddBestPays(KenoPayTable table)
        {
            const float Height = 29;
            RectTransform best = AddColumnNames(table, "SPOTS", "ALL HIT").Hidden();
            AddCaption(best);
            List<Text> amounts = [];
            // The most marks come first, so they get the top row.
            foreach ((int i, int marks) in KenoSheet.Pays.Keys.OrderDescending().Index())
            {
                RectTransform row = AddRow(best, i, Height);
                row.Label($"{marks}", 24).At(-72, 0);
                // A grade from 0 up is an index into KenoArt.Jackpots and shows as a sign. Other
                // rows get an amount, inserted at the front, so bestPayTexts runs from the fewest
                // marks to the most although the rows are made the other way round. Jackpot rows
                // have no entry in it.
                if (KenoSheet.JackpotOf(marks, marks) is >= 0 and int grade)
                    row.Picture(KenoArt.Sign(KenoArt.Jackpots[grade].Name, KenoArt.Jackpots[grade].Tone, 84, 24)).At(40, 0);
                else
                    amounts.Insert(0, AddAmount(row, 24));
            }
            table.bestPays = best.SceneObject;
            table.bestPayTexts = [.. amounts];
        }

        static void AddCaption(Component parent) => parent.Label($"{KenoSheet.MostMarks} SPOTS PLAY FOR", 17).At(0, CaptionY, PanelWidth - 16, 22);
    }

    static RectTransform AddColumnNames(Component table, string left, string right)
    {
        const float Y = 65;
        RectTransform names = table.Box(right);
        names.Label(left, 16).At(-62, Y);
        names.Label(right, 16).Right().At(82, Y, 110, 20);
        return names;
    }

    static RectTransform AddRow(Component parent, int i, float height)
    {
        const float Top = 56;
        // Half a row is added to reach the middle: at a height of 34, row 0 lies at 39 and row 1
        // at 5.
        RectTransform row = parent.Box($"row {i}").At(0, Top - (i + 0.5f) * height);
        // Even rows are brighter than odd ones, and 3 less in height leaves a gap between them.
        row.Picture(Art.White(), PanelWidth - 16, height - 3).Tinted(Color.White.WithAlpha(i % 2 == 0 ? 0.2f : 0.08f));
        return row;
    }

    static Text AddAmount(Component row, float size) => row.Number("", size).Right().At(84, 0, 122, size + 5);

    static HotCold FillHotCold(HotCold panel)
    {
        panel.hotNumbers = AddNumbers("HOT", "fire", Tone.Red, -1);
        panel.coldNumbers = AddNumbers("COLD", "snowflake", Tone.Blue, 1);
        // Explains the star that the balls below carry as their mark.
        panel.Picture(Art.Star(), 18, 18).At(-74, -138);
        panel.Words("recent last ball", 140, 20, 14).At(8, -138);
        return panel;

        HotCold.NumberSet[] AddNumbers(string name, string icon, Tone tone, int side)
        {
            RectTransform half = panel.Box(name).At(side * 45, 0);
            half.Picture(Art.Icon(icon, 26)).At(-27, 120);
            half.Label(name, 19).At(12, 119);
            // The length of Hot sets the number of balls in both halves, the cold one too.
            return [.. Enumerable.Range(0, KenoSheet.Hot.Length).Select(i =>
            {
                // Two columns, filled row by row: balls 0 and 1 lie at -21 and 21 on a height of
                // 80, balls 2 and 3 below them at 35.
                Image ball = half.Picture(KenoArt.Ball(tone, BallSize)).At(i % 2 * 42 - 21, 80 - i / 2 * 45);
                return new HotCold.NumberSet { number = ball.BallNumber(BallSize), mark = ball.Picture(Art.Star(), 22, 22).At(14, 14).SceneObject };
            })];
        }
    }
}
