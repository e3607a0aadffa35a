/*
 * Gives the machine its leap timings through GetValue and runs a test panel for developers. Awake
 * ties the buttons to Reset, Jump and Jump5, then hides the panel's children. Both jump methods
 * build a path of symbol positions and hand it to the machine's MoveDolphin routine.
 */
namespace SlotGame.Machine.S1009;

using Pelmora.Engine;

/// <summary>The timing of each length of leap, and a hidden panel on which developers can try them.</summary>
public sealed class DolphinJumpSettings : Component
{
    public bool testMode;
    public SlotMachine1009 slotMachine;
    public Button resetButton;
    public List<Button> jumpButtons = [], jump5Buttons = [];
    public Toggle skipWildToggle;
    [Authored(Min = 5)] public List<DolphinJumpSetting> values = [];

    ReelGroup Reels => slotMachine.reelGroup;

    public DolphinJumpSetting GetValue(int index) => values[index];

    public void Reset()
    {
        slotMachine.ClearPool();
        // Each landed wild becomes a random plain symbol, from 1 up to and including
        // LastPlainSymbol.
        foreach (ReelCell cell in ReelCell.AllOf(Reels).Where(cell => cell.Landed.isWild))
            cell.Reel.ChangeMainSymbol(cell.Row, $"{Chance.Range(1, SlotMachine1009.LastPlainSymbol + 1)}");
    }

    /// <summary>Leaps of so many reels, up and down by chance.</summary>
    public void Jump(int offset)
    {
        List<SymbolPosition> path = [];
        int row = Chance.Range(0, Reels.Row);
        // The offset must be at least 1, or the loop would not end. On five reels an offset of 2
        // visits reels 0, 2 and 4.
        for (int reel = 0; reel < Reels.Column; reel += offset)
        {
            // The first reel is added even if it is wild, so the path is never empty.
            if (!skipWildToggle.IsOn || reel == 0 || !Reels.GetReel(reel)!.GetMainSymbol(row).isWild)
                path.Add(new SymbolPosition(reel, row));
            // Moves the row by -1, 0 or 1 and holds it inside the grid.
            row = Math.Clamp(row + Chance.Range(-1, 2), 0, Reels.Row - 1);
        }
        slotMachine.StartRoutine(slotMachine.MoveDolphin(path));
    }

    /// <summary>One leap over all reels.</summary>
    public void Jump5(int mainIndex) => slotMachine.StartRoutine(slotMachine.MoveDolphin([new SymbolPosition(0, mainIndex)]));

    protected override void Awake()
    {
        resetButton.clicked.Add(Reset);
        foreach ((int index, Button button) in jumpButtons.Index())
            button.clicked.Add(() => Jump(index + 1));
        foreach ((int index, Button button) in jump5Buttons.Index())
            button.clicked.Add(() => Jump5(index));
        // Overrides whatever was set beforehand, so the children are hidden at each start.
        testMode = false;
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).SceneObject.SetActive(testMode);
    }
}
