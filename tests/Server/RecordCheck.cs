namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>What the client relies on in a spin record without asking.</summary>
public static class RecordCheck
{
    public static void Check(MachineSheet sheet, SpinData record)
    {
        string text = Wire.Write(record);
        Assert.True(record.syms is { Length: > 0 } && record.extras is not null && record.pays is not null, text);
        Assert.Equal(sheet.Jackpots.Length, record.progs!.Length);
        Assert.All(record.syms, id => Assert.NotNull(sheet.FindSymbol(id)));
        Assert.Equal(ClientBooks.WinOf(record), record.earn);
        Assert.InRange(record.free_remained, 0, record.free_total);
        foreach (SpinData.Pay pay in record.pays)
        {
            Assert.InRange(pay.line, 0, sheet.Lines.Length + sheet.SecondLines.Length);
            Assert.True(pay.pay > 0 && pay.pos >> record.syms.Length == 0, text);
            if (pay.line > 0 && pay.line <= sheet.Lines.Length)
                Assert.Equal(0, pay.pos & ~(long)sheet.LineMask(sheet.Lines[pay.line - 1]));
        }
        if (record.link_respin_cnt == 0 && sheet.MainSet is { SingleCells: false } reels && record.syms.Length == reels.Columns * reels.Rows)
            for (int reel = 0; reel < reels.Columns; reel++)
            {
                string column = string.Join(',', Enumerable.Range(0, reels.Rows).Select(row => record.syms[reel + row * reels.Columns]));
                Assert.True(IsOn(column, reels.Strips[reel]) || (reels.FreeStrips is { } free && IsOn(column, free[reel])), $"No strip shows {column}: {text}");
            }
    }

    static bool IsOn(string column, string strip) => $",{strip},{strip},".Contains($",{column},");
}
