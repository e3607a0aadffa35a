/*
 * Puts a small game's own reels in the place of the machine's and readies them for the first spin.
 * Initialize has to run before Set, which reads the machine stored there. Set then installs the
 * reel group, feeds its strips and fills the reels with symbols that wouldn't be held, while
 * subclasses supply the result and react to the reels' states.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>A small game on reels of its own, which take the place of the machine's.</summary>
public abstract class MiniGame1062 : Component
{
    public MiniGameFrame1062 frame;
    public ReelGroup reelGroup;
    public ReelStripFeed feed;

    /// <summary>Of the even and the odd reels.</summary>
    public string defaultStrip = "", defaultStrip2 = "";

    protected SlotMachine1062 slotMachine;

    protected IEnumerable<BaseReel> Reels => reelGroup.reelInfoList.Select(info => info.reel);

    public virtual void Initialize(SlotMachine1062 slotMachine)
    {
        this.slotMachine = slotMachine;
        // Adds a listener at each call, so Initialize should run once per game.
        reelGroup.OnStateEnd.Add(ended => OnReelStateEnd(ended.reelIndex, ended.state, ended.reel));
    }

    public virtual void Set()
    {
        // The strips must be fed before the loop, because the opening symbols are picked from
        // them.
        SetReelGroup();
        SetReelStrip(slotMachine.Info.GetReelsAt(0));
        foreach (BaseReel reel in Reels)
        {
            reel.Initialize();
            reel.RemoveAllStickySymbols(true);
            ReelStripJumpToSyms(reel);
        }
    }

    /// <summary>What it shows once its reels are at rest.</summary>
    public abstract IEnumerator ResultRoutine();

    public void SetReelGroup() => slotMachine.MainMachine.SetOverrideReelGroup(reelGroup, true);

    /// <summary>
    /// Missing strips, or a number of strips other than the number of columns, lead to the default
    /// set. In a set of the right length just the empty entries are replaced.
    /// </summary>
    public void SetReelStrip(string[]? reels) =>
        feed.Feed(reels?.Length == reelGroup.Column ? [.. reels.Select(strip => string.IsNullOrEmpty(strip) ? defaultStrip : strip)] : MakeDefaultReel());

    public void SetSpinText(int num) => frame.SetSpinText(num, false);

    protected static int IdOf(string id) => int.Parse(id, global::System.Globalization.CultureInfo.InvariantCulture);

    protected abstract void OnReelStateEnd(int reelIndex, ReelState state, BaseReel reel);

    string[] MakeDefaultReel() => [.. Enumerable.Range(0, reelGroup.Column).Select(reel => reel % 2 == 0 ? defaultStrip : defaultStrip2)];

    /// <summary>A game opens on nothing that would be held.</summary>
    static void ReelStripJumpToSyms(BaseReel reel)
    {
        ReelStrip strip = reel.reelStrip;
        // Ids from Collector on are the ones a board keeps, so just the places below it qualify.
        int[] places = [.. Enumerable.Range(0, strip.Length).Where(place => IdOf(strip.GetID(place)) < Sheet1062.Collector)];
        for (int index = 0; index < reel.AllSymbolsLength; index++)
        {
            // Each symbol gets a random place of its own. A strip without a fitting place shows
            // symbol 1 throughout.
            if (places.Length > 0)
                strip.Jump(places[Chance.Range(0, places.Length)]);
            reel.ChangeSymbol(index, places.Length > 0 ? strip.GetCurrentID() : "1");
        }
    }
}
