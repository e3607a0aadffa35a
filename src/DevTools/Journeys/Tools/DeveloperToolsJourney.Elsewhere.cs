/*
 * Tries the overlay at an upright machine and at one whose free spins show four windows.
 * StandUpright checks that the panels' controls can be touched there, and ForceFourWindows forces
 * symbols in the middle of free spins and compares every window. Both start by going home and need
 * the overlay that Run has opened.
 */
namespace Pelmora.DevTools;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using SlotGame.Machine;

/// <summary>Machines that are not one flat window.</summary>
partial class DeveloperToolsJourney
{
    const int Upright = 1050, FourWindows = 1065;

    /// <summary>
    /// The first scenario with "free" in its name, in lower case. Without one this gives -1, which
    /// callers use as an index straight away, so the sheet must have one.
    /// </summary>
    static int FreeSpinsOf(int machine) => Array.FindIndex(MachineSheets.Find(machine)!.Scenarios, scenario => scenario.Name.Contains("free", StringComparison.Ordinal));

    void StandUpright()
    {
        GoHome();
        Enter(Upright);
        Player.Press(">>>", 1);
        foreach (string id in (string[])[DeveloperTools.ITEM_ID_TIMESCALE, DeveloperTools.ITEM_ID_LOG, DeveloperTools.ITEM_ID_TEST, DeveloperOverlay.Cheats, DeveloperOverlay.Symbols])
        {
            Choose(id);
            Player.Look($"{id}, upright", 0.1);
            // Controls inside a scroll view are left out, since they may be scrolled out of sight.
            foreach (Control control in overlay.viewer.contentsRoot.GetComponentsInChildren<Control>().Where(control => control.GetComponentInParent<ScrollView>() is null))
                Player.Check($"{control.Name} is in reach", true, Traveller.CanTouch(control));
        }
        Player.Press("Apply (A)", 1);
        // Read before the spin, which uses the symbols up and leaves null.
        string forced = string.Join(',', CheatInfo.symbols!);
        SpinAsSet(() => Player.Check("the upright reels", forced, Reels));
    }

    /// <summary>The editor follows the machine into its free spins, and all of their windows show what it has laid out.</summary>
    void ForceFourWindows()
    {
        GoHome();
        Enter(FourWindows);
        Choose(DeveloperOverlay.Symbols);
        // The second press puts the editor away again, so it has already met the base game when
        // the free spins change the windows.
        Choose(DeveloperOverlay.Symbols);
        List<string> states = PressSpin(MachineSheets.Find(FourWindows)!.Scenarios[FreeSpinsOf(FourWindows)].Id);
        // The paid spin stops first, so the second stop is that of the first free spin. Symbols
        // applied now reach the second free spin, whose end is the third after the paid spin's and
        // the first free spin's.
        AwaitAsPlayer("the first free spin stops", () => states.Count(state => state == SlotMachineState.SPIN_STOP) == 2, LongestSpin);
        Choose(DeveloperOverlay.Symbols);
        SymbolsContentView editor = Panel<SymbolsContents>().contentView.GetComponentInChildren<SymbolsContentView>()!;
        Player.Check("windows in the editor", 4, editor.GetCurrentSyms().Count);
        // Ids 5 to 8 in turn, shifted by one for each window: window 0 begins 5,6,7,8 and window 1
        // begins 6,7,8,5, so neighbouring windows that were swapped would be noticed.
        string[] wanted = [.. editor.GetCurrentSyms().SelectMany((cells, window) => cells.Select((_, i) => $"{5 + (window + i) % 4}"))];
        Type(editor.symsInputField, string.Join(',', wanted));
        Tap(Key.Enter);
        Player.Look("four windows");
        Player.Press("Apply (A)", 1);
        AwaitAsPlayer("the second free spin ends", () => states.Count(state => state == SlotMachineState.SPIN_END) == 3, LongestSpin);
        Player.Look("four forced windows");
        // The wheel has turned some reels wild.
        string wild = $"{MachineSheets.Find(FourWindows)!.Symbols.First(symbol => symbol.Name == "Genie").Id}";
        string[] shown = [.. editor.GetCurrentSyms().SelectMany(cells => cells)];
        // A cell that shows the wild passes whatever was wanted there; the others must show their
        // wanted id.
        Player.Check("the four windows", string.Join(',', wanted.Zip(shown, (id, seen) => seen == wild ? wild : id)), string.Join(',', shown));
        AwaitEnd("the free spins end");
    }
}
