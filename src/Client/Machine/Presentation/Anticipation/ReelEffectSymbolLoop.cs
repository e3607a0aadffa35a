namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Keeps symbols that have landed moving while the player may still hope for more of them.</summary>
public sealed class ReelEffectSymbolLoop : Component
{
    public enum AnimationType
    {
        Skeleton = 0,
        None = 10,
    }

    public enum LoopStopCondition
    {
        ReelGroupNotSpinning = 0,
        ReelGroupNotBusy = 1,
    }

    [AuthoredRecord]
    public sealed class Item
    {
        /// <summary>The preset whose effects start it.</summary>
        public int presetIndex;
        public string targetSymbolID = "";

        /// <summary>A symbol with this look is left alone.</summary>
        public SymbolVisualType ignoreVisualType = SymbolVisualType.Etc9;
        public int ignoreVisualIndex;

        /// <summary>What has to come to its end before the symbol loops.</summary>
        public AnimationType waitAnimType;
        public string waitSkeletonAnimName = "";

        /// <summary>How far it has to have come, from 0 to 1: for the first symbols, and for those that land later.</summary>
        public float firstWaitSkeletonAnimProgress = 1;
        public float otherWaitSkeletonAnimProgress = 1;
        public SymbolVisualType loopVisualType;
        public int loopVisualIndex;

        /// <summary>Seconds between two looks at the reels.</summary>
        public float loopAnimCycle = 1;
        public LoopStopCondition loopStopCondition;
        public SymbolVisualType stopVisualType;
        public int stopisualIndex;
    }

    /// <summary>That of the own object unless set.</summary>
    public ReelEffect? reelEffect;
    public Item[] items = [];

    readonly HashSet<Item> runningItems = [];

    ReelGroup ReelGroup => reelEffect!.ReelGroup;

    /// <summary>Machines change when it stops.</summary>
    public Item GetItem(int index) => items[index];

    protected override void Awake()
    {
        reelEffect ??= GetComponent<ReelEffect>()!;
        reelEffect.onReelEffecAppear.Add(e => StartLoops(e.presetIndex));
    }

    /// <summary>With the object its routines have ended.</summary>
    protected override void OnDisable()
    {
        if (!SceneObject.ActiveInHierarchy)
            runningItems.Clear();
    }

    void StartLoops(int presetIndex)
    {
        if (!SceneObject.ActiveInHierarchy)
            return;
        foreach (Item item in items)
            if (item.presetIndex == presetIndex && runningItems.Add(item))
                StartRoutine(Loop(item));
    }

    IEnumerator Loop(Item item)
    {
        HashSet<Symbol> looping = [];
        SymbolVisualInfo loop = new(item.loopVisualType, item.loopVisualIndex);
        while (IsWorthwhile(item) && !ListMainSymbols(_ => true).Any(symbol => CanLoop(symbol, item, item.firstWaitSkeletonAnimProgress)))
            yield return null;
        while (IsWorthwhile(item))
        {
            foreach (Symbol symbol in ListMainSymbols(reel => !reel.IsSpinning && reel.CurrentState != ReelState.Slowdown))
            {
                if (!CanLoop(symbol, item, item.otherWaitSkeletonAnimProgress))
                    continue;
                symbol.SetVisual(item.loopVisualType, item.loopVisualIndex);
                looping.Add(symbol);
            }
            yield return Wait.Seconds(item.loopAnimCycle);
        }
        runningItems.Remove(item);
        foreach (Symbol symbol in looping)
            if (symbol.Exists() && symbol.currentVisual == loop)
                symbol.SetVisual(item.stopVisualType, item.stopisualIndex);
    }

    bool IsWorthwhile(Item item) => item.loopStopCondition == LoopStopCondition.ReelGroupNotSpinning ? ReelGroup.IsSpinning : ReelGroup.IsBusy;

    IEnumerable<Symbol> ListMainSymbols(Func<BaseReel, bool> isWanted) =>
        from info in ReelGroup.reelInfoList
        where isWanted(info.reel)
        from row in Enumerable.Range(0, info.reel.mainSymbolsLength)
        select info.reel.GetMainSymbol(row);

    static bool CanLoop(Symbol symbol, Item item, float progress) =>
        symbol.id == item.targetSymbolID
        && symbol.currentVisual != new SymbolVisualInfo(item.ignoreVisualType, item.ignoreVisualIndex)
        && symbol.currentVisual != new SymbolVisualInfo(item.loopVisualType, item.loopVisualIndex)
        && symbol.GetVisualElement() is { } look
        && (item.waitAnimType == AnimationType.None || look.IsSkeletonAnimationComplete(item.waitSkeletonAnimName, 0, progress));
}
