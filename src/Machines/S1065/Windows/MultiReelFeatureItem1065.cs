/*
 * Fills and spins a single reel set of the free spins. Set must come before SetReel, whose routine
 * reads the sticky list to choose the reels that spin, feeds the strips, and a frame later writes
 * the opening symbols over the cells. SpinStart then hands the machine the columns that are left
 * to spin.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;

/// <summary>One reel set of free spins, whose sticky reels are wild and stand still.</summary>
public sealed class MultiReelFeatureItem1065 : Component
{
    public const int FREE_SYMBOL_INDEX = 1;
    const string DEFAULT_STRIP = "2,7,1,5,3,9,6,10,4,8", WILD_SYMBOL_ID = "11", SCATTER_SYMBOL_ID = "12";

    static readonly int[] SPIN_ORDERS = [0, 1, 2, 3, 4];
    static readonly string[] NORMAL_SYMBOL_ID_LIST = ["1", "2", "3", "4", "5", "6"];

    public MachineItem machineItem;
    public ReelGroup reelGroup;
    public ReelStripFeed feed;

    SlotMachine1065 slotMachine;
    List<int> spinOrderList = [], stickyReelIndex = [];
    List<string> setSymbolList = [];
    int setSymbolIndex;

    public void Init(SlotMachine1065 machine) => slotMachine = machine;

    /// <summary>
    /// Takes one entry per column: 0 leaves the reel spinning, and anything above 0 makes it
    /// sticky.
    /// </summary>
    public void Set(List<int> stickyReelList) => stickyReelIndex = [.. stickyReelList];

    /// <param name="isContinue">The player comes back, so the wilds are there without their entrance.</param>
    public void SetReel(List<string> symbolList, bool isContinue)
    {
        setSymbolIndex = 0;
        setSymbolList = [.. symbolList];
        StartRoutine(SetReelRoutine(isContinue));
    }

    public void SpinStart() => slotMachine.SetSpinReelIndexAt(machineItem.index, spinOrderList);

    IEnumerator SetReelRoutine(bool isContinue)
    {
        // A sticky list of [0, 1, 0, 0, 1] leaves the columns [0, 2, 3] to spin.
        spinOrderList = [.. SPIN_ORDERS.Where(column => stickyReelIndex[column] == 0)];
        // A strip that is empty or holds the scatter is replaced as a whole by the default one,
        // which has neither scatter nor wild.
        feed.Feed([.. slotMachine.Info.GetReelsAt(0)!.Select(strip => string.IsNullOrEmpty(strip) || strip.Contains(SCATTER_SYMBOL_ID) ? DEFAULT_STRIP : strip)]);
        foreach (BaseReel reel in reelGroup.reelInfoList.Select(info => info.reel))
        {
            reel.reelStrip.Jump(Chance.Range(0, reel.reelStrip.Length));
            reel.Initialize();
            reel.ChangeMainSymbol(0, Chance.Pick(NORMAL_SYMBOL_ID_LIST)).SetVisual(SymbolVisualType.Idle, FREE_SYMBOL_INDEX);
        }
        yield return null;

        foreach (ReelCell cell in ReelCell.AllOf(reelGroup))
        {
            bool isSticky = stickyReelIndex[cell.Column] > 0;
            Symbol symbol = cell.Reel.ChangeMainSymbol(cell.Row, isSticky ? WILD_SYMBOL_ID : setSymbolList[setSymbolIndex]);
            symbol.SetVisual(isSticky && !isContinue ? SymbolVisualType.Etc1 : SymbolVisualType.Idle, FREE_SYMBOL_INDEX);
            // Counts on for sticky cells as well, so a cell's place in the list does not depend on
            // which reels are sticky. The list must therefore be as long as the set has cells.
            setSymbolIndex++;
        }
    }
}
