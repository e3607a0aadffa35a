/*
 * Maps ids to curved art, swaps symbol visuals globally, and keeps the run counts that tie stacked
 * wilds and sevens together. InitWild and InitSeven set up the symbols already on a reel and leave
 * the closing run in wildOrderDic and sevenOrderDic; OnSymbolAdded carries on from there with each
 * symbol that comes in. The substitutes are shared by all symbols, so ConvertSpinSymbolToDark
 * clears the last mode before it sets another.
 */
namespace SlotGame.Machine.S1040;

using Pelmora.Engine;

/// <summary>The symbols' curved art, their changing looks, and what holds stacks of wilds and sevens together.</summary>
partial class SlotMachine1040
{
    public enum SymbolSubstituteMode
    {
        ColorBlur = 0,
        HighlightWild = 1,
        Dark = 2,
    }

    public const string CONERTFORMAT_LEFT = "{0}L", CONVERTFORMAT_RIGHT = "{0}R";
    public static readonly string[] IDS_CURVED = ["1", "2", "3", "4", "5", "7"];

    const int Stack = 3, DarkBlur = 1, ColoredBlur = 2;

    static readonly string[] IDS_ALL = ["1", "2", "3", "4", "5", "6", "7"];
    static readonly string[] scatterSubstituteVisualIDs = [.. InitSubstituteVisualIDs(IDS_ALL), SYMBOL_WILDE];
    static readonly string[] sevenSubstituteVisualIDs = InitSubstituteVisualIDs(SYMBOL_SEVEN_B, SYMBOL_SEVEN_R);
    static readonly Dictionary<string, string> leftSymbolIds = IDS_CURVED.ToDictionary(id => id, id => StringUtils.Format(CONERTFORMAT_LEFT, id));
    static readonly Dictionary<string, string> rightSymbolIds = IDS_CURVED.ToDictionary(id => id, id => StringUtils.Format(CONVERTFORMAT_RIGHT, id));

    /// <summary>By reel, how many wilds or sevens have last come in one after the other.</summary>
    readonly Dictionary<int, int> wildOrderDic = [];
    readonly Dictionary<int, int> sevenOrderDic = [];

    /// <summary>
    /// Each id is followed by its left and right form: 1 gives 1, 1L and 1R.
    /// </summary>
    static string[] InitSubstituteVisualIDs(params string[] ids) =>
        [.. ids.SelectMany(id => (string[])[id, StringUtils.Format(CONERTFORMAT_LEFT, id), StringUtils.Format(CONVERTFORMAT_RIGHT, id)])];

    static string ConvertIDOnLeftReel(BaseReel reel, string id) => leftSymbolIds.GetValueOrDefault(id, id);

    static string ConvertIDOnRightReel(BaseReel reel, string id) => rightSymbolIds.GetValueOrDefault(id, id);

    static void ConvertSpinSymbolToLight() => Symbol.RemoveAllSubstituteVisualsAtGlobal();

    static void ConvertSpinSymbolToDark(SymbolSubstituteMode mode)
    {
        // Removes the substitutes of ConvertSevenHit as well, so those have to be set after any
        // change of mode.
        ConvertSpinSymbolToLight();
        if (mode != SymbolSubstituteMode.HighlightWild)
        {
            foreach (string id in scatterSubstituteVisualIDs)
                Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Spin, 0, SymbolVisualType.Spin, mode == SymbolSubstituteMode.Dark ? DarkBlur : ColoredBlur);
            return;
        }
        foreach (string id in (string[])[SYMBOL_WILD, SYMBOL_WILDE])
        {
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Spin, 0, SymbolVisualType.Disable, 1);
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Disable, 0, SymbolVisualType.Disable, 1);
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Stop, 0, SymbolVisualType.Stop, 1);
        }
    }

    static void ConvertSevenHit()
    {
        foreach (string id in sevenSubstituteVisualIDs)
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Hit, 0, SymbolVisualType.Hit, 1);
    }

    static void ClearSeventHit()
    {
        foreach (string id in sevenSubstituteVisualIDs)
            Symbol.RemoveSubstituteVisualAtGlobal(id, SymbolVisualType.Hit, 0);
    }

    void InitCurvedIDConverter()
    {
        // Of five reels, 2 is the middle and keeps its plain ids, 0 and 1 get left ones, and 3 and
        // 4 right ones.
        int middle = reels.Length / 2;
        foreach (VerticalReel1040 reel in reels.Where(reel => reel.reelIndex != middle))
            reel.SetIDConverter(reel.reelIndex < middle ? ConvertIDOnLeftReel : ConvertIDOnRightReel);
    }

    void InitWild(VerticalReel1040 reel)
    {
        int run = 0;
        foreach ((int index, Symbol symbol) in reel.Symbols.Index())
        {
            // Two wilds have gone by. If this symbol is the third, the middle is the one before
            // it: wilds at 4, 5 and 6 anchor 5. If not, the stack's first wild lies outside the
            // list, so with wilds at 0 and 1 the middle is 0, which is index - 2. This holds
            // because wilds come in exact threes.
            if (run == Stack - 1)
                Anchor(symbol.isWild ? index - 1 : index - 2);
            run = symbol.isWild ? (run + 1) % Stack : 0;
        }
        // A list that ends on two wilds has cut off the third, so its last symbol is the middle.
        if (run == Stack - 1)
            Anchor(reel.Symbols.Count - 1);
        wildOrderDic[reel.reelIndex] = run;

        void Anchor(int index)
        {
            WildBG1040 anchor = reel.Symbols[index].GetComponent<WildBG1040>()!;
            anchor.symbolIndex = index;
            anchor.SetBG(reel.reelIndex);
            anchor.UpdaetBGForStop();
        }
    }

    void InitSeven(VerticalReel1040 reel)
    {
        int run = 0;
        foreach (Symbol symbol in reel.Symbols)
        {
            // Sevens in a row get 0, -1 and -2, and the count begins again at 0 after three.
            symbol.GetComponent<SymbolSeven1040>()?.SetSevenOrder(-run);
            run = symbol.isExtra ? (run + 1) % Stack : 0;
        }
        sevenOrderDic[reel.reelIndex] = run;
    }

    void AddOnSymbolAddedEvents() => DoEachReel(reel => reel.OnSymbolAdded.Add(added => OnSymbolAdded(reel.reelIndex, added.symbol)));

    void OnSymbolAdded(int reelIndex, Symbol symbol)
    {
        ProcessWildBG(reelIndex, symbol);
        ProcessSevenOrder(reelIndex, symbol);
    }

    /// <summary>The middle wild of three carries their background.</summary>
    void ProcessWildBG(int reelIndex, Symbol symbol)
    {
        // Wilds count 1, 2, 3 and then 1 again. A 2 left by InitWild makes the next wild the
        // third, which needs no background.
        wildOrderDic[reelIndex] = symbol.isWild ? wildOrderDic.GetValueOrDefault(reelIndex) % Stack + 1 : 0;
        if (wildOrderDic[reelIndex] == 2)
            symbol.GetComponent<WildBG1040>()!.SetBG(reelIndex);
    }

    void ProcessSevenOrder(int reelIndex, Symbol symbol)
    {
        // The second seven in a row gets -1 and the third -2, while the first is left as it is. A
        // symbol with isExtra must carry a SymbolSeven1040.
        int order = sevenOrderDic[reelIndex] = symbol.isExtra ? sevenOrderDic.GetValueOrDefault(reelIndex) + 1 : 0;
        if (order >= 2)
            symbol.GetComponent<SymbolSeven1040>()!.SetSevenOrder(1 - order);
    }

    static void SetSymbolIndexToWildBG(VerticalReel1040 reel)
    {
        for (int index = 0; index < reel.Symbols.Count; index++)
        {
            if (reel.Symbols[index].GetComponent<WildBG1040>() is not { } wild)
                continue;
            // A wild's place in the list shifts as the reel turns, so it is set again at the stop.
            wild.symbolIndex = index;
            wild.UpdaetBGForStop();
        }
    }
}
