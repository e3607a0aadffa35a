/*
 * Checks one spin record against its machine's sheet and fails the running test with the first
 * contradiction. Check calls FindFault, which goes from the whole record to each window and its
 * pays, then compares the pays with the extras, and last asks the machine itself. Each step
 * returns null when it finds nothing. The test for missing fields has to stay first, because the
 * later steps use the grid and the pays without asking again.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;
using SlotGame.Machine;

/// <summary>What the client relies on in a spin record without asking.</summary>
public static class RecordCheck
{
    public static void Check(SheetMachine machine, SpinData record)
    {
        if (FindFault(machine, record) is { } fault)
            Assert.Fail($"{machine.Sheet.Name}: {fault}: {Wire.Write(record)}");
    }

    static string? FindFault(SheetMachine machine, SpinData record)
    {
        MachineSheet sheet = machine.Sheet;
        if (record.syms is not { Length: > 0 } || record.pays is null || record.extras is null || record.extras.Length < sheet.ExtrasLength)
            return "the grid, the pays or extras are missing";
        if (record.progs?.Length != sheet.Jackpots.Length)
            return "the jackpots are not the sheet's";
        if (ClientBooks.WinOf(record, sheet) != record.earn)
            return $"the client adds the win up to {ClientBooks.WinOf(record, sheet)}";
        if (record.free_remained < 0 || record.free_remained > record.free_total)
            return $"{record.free_remained} of {record.free_total} free spins are left";
        // A record without multi_result becomes a single window of its own grid and pays, so both
        // kinds go through the same checks.
        SpinData.MachineData[] windows = record.multi_result ?? [new() { syms = record.syms, pays = record.pays }];
        // The windows are checked lazily and ?? stops at the first text, so wins are compared only
        // after each window has passed.
        return windows.Select(window => FindWindowFault(sheet, window, record.link_respin_cnt > 0)).FirstOrDefault(fault => fault is not null)
            ?? FindShownFault(machine, record, [.. windows.SelectMany(window => window.pays!)])
            ?? machine.FindFault(record);
    }

    /// <summary>Both ways: a win that the extras don't show, and one that they show but nothing pays.</summary>
    static string? FindShownFault(SheetMachine machine, SpinData record, SpinData.Pay[] pays)
    {
        MachineSheet sheet = machine.Sheet;
        // The link and the sheet's own features join the paid ones, or a win that is shown but not
        // paid would go unnoticed.
        IEnumerable<int> features = pays.Select(pay => pay.feature).Append(sheet.Link?.Feature ?? 0).Union(sheet.FeaturePays.Select(pay => pay.Number));
        foreach (int feature in features.Where(feature => feature > 0 && !sheet.FeaturePays.Any(pay => pay.Number == feature && !pay.IsInExtras)))
        {
            long shown = machine.ShownWinOf(record, feature), paid = pays.Where(pay => pay.feature == feature).Sum(pay => pay.pay);
            if (shown != paid)
                return $"\"{sheet.NameOfFeature(feature)}\" shows {shown} but pays {paid}";
        }
        return null;
    }

    static string? FindWindowFault(MachineSheet sheet, SpinData.MachineData window, bool isLink)
    {
        int[] cells = window.syms!;
        if (cells.Any(id => sheet.FindSymbol(id) is null))
            return "a symbol is not the sheet's";
        foreach (SpinData.Pay pay in window.pays!)
        {
            // On a 5 by 3 grid reach is 15, so a bit from 15 upwards is a fault. From 64 on the
            // test is skipped, as C# takes a 64-bit shift count modulo 64.
            int reach = sheet.HoldsLinesBack && pay.line > 0 ? sheet.MainSet.Columns * sheet.MainSet.Rows : cells.Length;
            if (pay.pay <= 0 || pay.line < 0 || (reach < 64 && pay.pos >> reach != 0))
                return "a pay is empty or lies outside the grid";
            if (pay is { line: > 0, feature: 0 } && !IsOnLine(sheet, sheet.Lines, pay) && !IsOnLine(sheet, sheet.SecondLines, pay))
                return $"a pay leaves line {pay.line}";
        }
        return isLink || sheet.LeavesStrips || sheet.Sets.Any(set => CanShow(set, cells)) ? null : "no strips show this grid";
    }

    /// <summary>
    /// Lines count from 1. A pay may cover fewer cells than its line, but none beside it.
    /// </summary>
    static bool IsOnLine(MachineSheet sheet, string[] lines, SpinData.Pay pay) =>
        pay.line <= lines.Length && (pay.pos & ~sheet.LineMask(lines[pay.line - 1])) == 0;

    /// <summary>
    /// Cells lie row by row: with 5 columns, reel 2 in row 1 is cell 7.
    /// </summary>
    static bool CanShow(ReelSetSheet set, int[] cells) =>
        cells.Length == set.Columns * set.Rows && (set.SingleCells || Enumerable.Range(0, set.Columns).All(reel =>
        {
            string column = string.Join(',', Enumerable.Range(0, set.RowsOf(reel)).Select(row => cells[reel + row * set.Columns]));
            return IsOn(column, set.StripOf(reel)) || IsOn(column, set.StripOf(reel, true));
        }));

    /// <summary>
    /// Doubling the strip lets a column run over its end: "2,3" is found on "3,1,2". The outer
    /// commas keep 1 from matching 11.
    /// </summary>
    static bool IsOn(string column, string strip) => $",{strip},{strip},".Contains($",{column},");
}
