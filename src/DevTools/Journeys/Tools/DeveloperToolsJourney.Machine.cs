/*
 * Drives the panels that need a machine: the symbols editor, the cheats, and the strips with the
 * spin recorder. VisitMachines sets the order, and PaintAndSpin and Cheat leave behind what it
 * checks later, namely a saved preset and the recorder's counts. Forced symbols and the cheat key
 * travel through the static CheatInfo and last for one spin. An added, dropped or moved spin
 * therefore changes expected values further on.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.DeveloperTools;
using SlotGame.Machine;

partial class DeveloperToolsJourney
{
    const int First = 1012, Second = 1008;

    /// <summary>
    /// Looked up anew at each use, because changing machines may replace it, and with inactive
    /// children included, so that it can be read while its panel is closed.
    /// </summary>
    static SymbolsContentView Editor => Panel<SymbolsContents>().contentView.GetComponentInChildren<SymbolsContentView>(true)!;

    /// <summary>
    /// The first window only; ForceFourWindows compares the others itself.
    /// </summary>
    static string Reels => string.Join(',', Editor.GetCurrentSyms()[0]);

    public override void Prepare(Player newcomer)
    {
        newcomer.Coins = 1_000_000_000;
        // The higher of the two unlock levels opens both machines.
        newcomer.Level = newcomer.Missions.CountedLevel = Math.Max(MachineSheets.Find(Upright)!.UnlockLevel, MachineSheets.Find(FourWindows)!.UnlockLevel);
    }

    static string PresetFile(int machine) => Path.Combine(Folders.Root, $"syms_{machine}.sav");

    void VisitMachines()
    {
        // A valid type name followed by JSON that breaks off. It has to be in place before the
        // machine is entered; PaintAndSpin then expects blank presets instead of an error.
        File.WriteAllText(PresetFile(First), typeof(SymbolsContents.SymbolsContentsInfo).FullName + "\n{\"presetGroupInfos\":[null,{\"id\"");
        Enter(First);
        string saved = PaintAndSpin();
        Cheat();
        Choose(DeveloperOverlay.Strips);
        Player.Look("strips", 0.1);
        Choose(DeveloperOverlay.Strips);
        Player.Look("the recorder");
        // The 4 are two spins from PaintAndSpin and two from Cheat; free spins are counted apart.
        Player.Check("paid spins and features", true, Panel<SpinRecorder>().text.Content.StartsWith("<size=15><b>4</b></size> : SPIN\n<size=15><b>2</b></size> : FREE GAME\n", StringComparison.Ordinal));
        GoHome();
        Player.Check("cheats in the lobby", false, overlay.viewer.ContainsID(DeveloperOverlay.Cheats));

        // This time the JSON is whole but its only group is null. The key 1 must still force a
        // full grid, one symbol for each column and row.
        File.WriteAllText(PresetFile(Second), typeof(SymbolsContents.SymbolsContentsInfo).FullName + "\n{\"presetGroupInfos\":[null]}");
        Enter(Second);
        Tap(Key.Digit1);
        Player.Check("cells forced in another machine", Machine.reelGroup.Column * Machine.reelGroup.mainSymbolsLength, CheatInfo.symbols?.Length);
        Choose(DeveloperOverlay.Strips);
        // Leaves with the strips panel still open, for the recorder check after the next machine
        // is entered.
        Player.PressBackKey();
        AwaitLobby();
        Enter(First);
        Player.Check("the recorder after a panel was left open", true, Panel<SpinRecorder>()?.SceneObject.ActiveInHierarchy);
        Tap(Key.Digit2);
        // Index 1 is the second preset, painted on the first visit; it must have outlived the stay
        // in another machine.
        Player.Check("the preset that was saved", saved, Editor.ConvertPresetsToArray(1, false)[0]);
        StandUpright();
        ForceFourWindows();
        CheckCoins();
    }

    /// <returns>What has been saved as the second preset.</returns>
    string PaintAndSpin()
    {
        Choose(DeveloperOverlay.Symbols);
        Player.Check("presets of a damaged file", true, Editor.PresetList.Values.All(preset => preset[0].All(cell => cell == "")));
        // Moves on to the second preset, which is read back below with index 1.
        Tap(Key.Right);
        SymbolsContentReelView grid = Editor.GetComponentInChildren<SymbolsContentReelView>()!;
        SymbolsContentsSymbolItem[] palette = [.. Editor.symbolMenu.GetComponentsInChildren<SymbolsContentsSymbolItem>()];
        string a = palette[2].GetID()!, b = palette[5].GetID()!;
        // The separators are mixed on purpose: this has to be read as a, one blank cell, and b.
        Type(Editor.symsInputField, $"{a}; ,,{b}");
        Tap(Key.Enter);
        Player.Press("a symbol", palette[5], 1);
        Drag(Enumerable.Range(0, grid.Column).Select(column => grid.GetCell(column, 0)));
        Player.Press("a painted cell", grid.GetCell(1, 0), 1);
        string painted = Editor.ConvertPresetsToArray(1, false)[0];
        // With five columns and three rows: a,,b,, then five blanks, then b,,b,b,b. Cells of row 0
        // come last in the array, and column 1 is blank there because pressing a painted cell
        // cleared it. The written-out rows hold for five columns only.
        Player.Check("the painted grid", $"{a},,{b},,,{new string(',', grid.Column * (grid.Row - 2))}{b},,{b},{b},{b}", painted);
        Tap(Key.S);
        Player.Look("the symbols editor");
        Player.Press("Apply (A)", 1);
        string forced = string.Join(',', CheatInfo.symbols!);
        // Blank cells may be forced to anything, so only the painted ones are compared.
        Player.Check("painted cells are forced", true, painted.Split(',').Zip(forced.Split(',')).All(cell => cell.First == "" || cell.First == cell.Second));
        Player.Look("applied", 0.2);
        SpinAsSet(() => Player.Check("the reels", forced, Reels));
        Player.Check("symbols for the spin after", null, CheatInfo.symbols);
        // A second spin, so that the oldest entry in the history is not also the newest.
        SpinAsSet(() => { });

        Choose(DeveloperOverlay.Symbols);
        // Switches to the tenth preset, index 9, so that the history entry doesn't overwrite the
        // painted one.
        Tap(Key.Digit0);
        Player.Press("the oldest spin", Editor.historyMenu.GetComponentsInChildren<SymbolsContentsTabItem>()[^1], 1);
        Player.Check("the first spin in the history", forced, Editor.ConvertPresetsToArray(9, false)[0]);
        Player.Look("from the history");
        Type(Editor.symsInputField, "x");
        Tap(Key.Enter);
        Player.Press("Apply (A)", 1);
        // Text that is no symbol must force nothing, and the panel stays open.
        Player.Check("after a letter was applied", (true, false), (Panel<SymbolsContents>().IsOn, CheatInfo.symbols is not null));
        return painted;
    }

    void Cheat()
    {
        ScenarioSheet[] scenarios = MachineSheets.Find(First)!.Scenarios;
        int index = FreeSpinsOf(First);
        Choose(DeveloperOverlay.Cheats);
        Player.Press(scenarios[index].Name, 1);
        Player.Look("cheats");
        Player.Press("Apply", 1);
        Player.Check("the cheat brings free spins", true, SpinAsSet(() => { }).Contains(SlotMachineState.FREESPIN_END));
        Player.Check("the cheat for the spin after", -1, CheatInfo.cheatkey);

        Player.Host.Input.SetKey(Key.LeftShift, true);
        // Without Shift this key forces a preset's symbols, as in the second machine. With Shift
        // it must set the first scenario's cheat and leave the symbols null.
        Tap(Key.Digit1);
        Player.Host.Input.SetKey(Key.LeftShift, false);
        Player.Check("after Shift with 1", (scenarios[0].Id, false), (CheatInfo.cheatkey, CheatInfo.symbols is not null));
        Player.Look("a cheat by its key", 0.2);
        SpinAsSet(() => { });
    }

    /// <summary>Leaves the cheats as the panels have set them.</summary>
    List<string> SpinAsSet(Action whenStopped)
    {
        List<string> states = [];
        Action<string> note = states.Add;
        Machine.OnStateChange.Add(note);
        Player.Press("the spin button", Machine.MachineUI!.GetSpinButton(), 5);
        Player.Await("the reels stop", () => states.Contains(SlotMachineState.SPIN_STOP) && !Machine.reelGroup.IsSpinning, LongestSpin);
        Player.Look("stopped", 0.3);
        // Runs between stop and end, while the forced symbols still show; free spins before the
        // end could change the reels.
        whenStopped();
        AwaitEnd("the spin ends");
        Machine.OnStateChange.Remove(note);
        return states;
    }

    void Drag(IEnumerable<Component> across)
    {
        InputState input = Player.Host.Input;
        Vector2[] places = [.. across.Select(cell => Traveller.PixelOf(cell)!.Value)];
        input.MoveMouse(places[0]);
        input.SetButton(MouseButton.Left, true);
        // A drag only begins some way from the press.
        foreach (Vector2 place in (Vector2[])[places[0], places[0] + new Vector2(20, 0), .. places[1..]])
        {
            input.MoveMouse(place);
            // Time has to pass at each place, or the game would see only the last one.
            Player.Pass(0.05);
        }
        input.SetButton(MouseButton.Left, false);
        Player.Pass(0.05);
    }
}
