namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>
/// Where the presets of one set of reel groups are painted. A preset has, for each group, its cells row by row from the top; an empty
/// cell is left to chance.
/// </summary>
public sealed class SymbolsContentView : SymbolsContentsBaseView
{
    const int MAX_HISTORY_COUNT = 15;

    public SymbolsContentSymbolMenu symbolMenu;
    public SymbolsContentTabMenu tabMenu;
    public SymbolsContentsHistoryMenu historyMenu;
    public TextField symsInputField;

    /// <summary>The last spin first.</summary>
    readonly List<List<string[]>> historyList = [];
    PresetCallback onSaveCallback, onApplyCallback;

    /// <param name="presets">The cells of each reel group, joined with commas.</param>
    public delegate void PresetCallback(string id, int presetIndex, string[] presets);

    public Dictionary<int, List<string[]>> PresetList { get; } = [];

    /// <param name="presets">What is stored of each preset: a text for each reel group.</param>
    public void Initialize(string id, SlotMachine slotMachine, List<List<string>> presets, ReelGroup[] reelGroups, PresetCallback onSaveCallback, PresetCallback onApplyCallback)
    {
        Initialize(id, slotMachine, reelGroups);
        this.onSaveCallback = onSaveCallback;
        this.onApplyCallback = onApplyCallback;
        SetupPresets(presets);
        symbolMenu.Initialize(symbolSpriteFactory, OnSelectSymbolInMenu);
        tabMenu.Initialize(SymbolsContents.PRESET_NUM, OnSelectTab);
        historyMenu.Initialize(MAX_HISTORY_COUNT, OnSelectHistory);
        symsInputField.Filter = OnValidateInputField;
        symsInputField.ended.Add(OnInputFieldEndEdit);
        slotMachine.OnStateChange.Add(OnStateChangeHandler);
        SelectTabMenu(0);
    }

    public void SelectTabMenu(int presetIndex) => tabMenu.Select(presetIndex);

    public int GetCurrentPresetIndex() => tabMenu.CurrentTabIndex;

    public int GetIndexOfReelView(SymbolsContentReelView reelView) => contentReelViewList.IndexOf(reelView);

    public void Apply(int presetIndex) => onApplyCallback(id, presetIndex, ConvertPresetsToArray(presetIndex, true));

    public void Save(int presetIndex) => onSaveCallback(id, presetIndex, ConvertPresetsToArray(presetIndex, false));

    public void OnApplyButtonClickHandler() => Apply(GetCurrentPresetIndex());

    public void OnSaveButtonClickHandler() => Save(GetCurrentPresetIndex());

    public void ClearSymbols() => Fill([]);

    public void UpdatePreset(int presetIndex, int reelIndex, int symbolIndex, string? id) => PresetList[presetIndex][reelIndex][symbolIndex] = id ?? "";

    /// <param name="useRandomID">Whether empty cells get something from the strip of their reel.</param>
    public string[] ConvertPresetsToArray(int presetIndex, bool useRandomID) =>
    [
        .. PresetList[presetIndex].Zip(reelGroups, (cells, group) =>
            string.Join(',', cells.Select((cell, i) => cell == "" && useRandomID ? DrawID(group.GetReel(i % group.Column)!.reelStrip) : cell))),
    ];

    /// <summary>What the reels show, without what sticks on them.</summary>
    public List<string[]> GetCurrentSyms() => MakeCells((index, i) =>
    {
        ReelGroup group = reelGroups[index];
        return group.GetReel(i % group.Column)!.GetMainSymbol(group.mainSymbolsLength - 1 - i / group.Column).id;
    });

    public void AppendHistory()
    {
        historyList.Insert(0, GetCurrentSyms());
        if (historyList.Count > MAX_HISTORY_COUNT)
            historyList.RemoveAt(MAX_HISTORY_COUNT);
        historyMenu.SetActiveMenuItem(historyList.Count - 1, true);
    }

    protected override void OnSymbolChangedCallback(SymbolsContentReelView reelView, int column, int row, string? id)
    {
        if (GetIndexOfReelView(reelView) is >= 0 and int index)
            UpdatePreset(GetCurrentPresetIndex(), index, column + (reelView.Row - 1 - row) * reelView.Column, id);
    }

    protected override void Update()
    {
        DeveloperToolsContents.ignoreShortcut = symsInputField.IsFocused;
        // The room for the grids changes when the window turns.
        UpdateReelViewPosition();
    }

    protected override void OnDisable() => DeveloperToolsContents.ignoreShortcut = false;

    protected override void OnDestroy() => slotMachine.OrNull()?.OnStateChange.Remove(OnStateChangeHandler);

    static string DrawID(ReelStrip strip) => strip.Length > 0 && int.TryParse(strip.GetID(Chance.Range(0, strip.Length)), out int id) ? $"{id}" : "1";

    static char OnValidateInputField(string text, int charIndex, char addedChar) =>
        addedChar != ',' && (char.IsPunctuation(addedChar) || char.IsWhiteSpace(addedChar) || addedChar == '\uFFFD') ? '\0' : addedChar;

    /// <param name="cellAt">Is asked with the group's index and the cell's.</param>
    List<string[]> MakeCells(Func<int, int, string> cellAt) =>
        [.. contentReelViewList.Select((view, index) => Enumerable.Range(0, view.Row * view.Column).Select(i => cellAt(index, i)).ToArray())];

    /// <summary>What was stored for a grid of another size is cut or filled up.</summary>
    void SetupPresets(List<List<string>> presets)
    {
        for (int preset = 0; preset < SymbolsContents.PRESET_NUM; preset++)
        {
            List<string>? stored = presets.ElementAtOrDefault(preset);
            PresetList[preset] = MakeCells((index, i) => stored?.ElementAtOrDefault(index)?.Split(',').ElementAtOrDefault(i) ?? "");
        }
    }

    /// <summary>One group after the other, as far as the ids reach.</summary>
    void Fill(IEnumerable<string> ids)
    {
        Queue<string> rest = new(ids);
        List<string[]> cells = MakeCells((_, _) => rest.TryDequeue(out string? next) ? next : "");
        PresetList[GetCurrentPresetIndex()] = cells;
        ShowCells(cells);
    }

    void OnSelectTab(int index) => ShowCells(PresetList[index]);

    void OnSelectHistory(int historyIndex) => Fill(historyList[historyIndex].SelectMany(cells => cells));

    void OnSelectSymbolInMenu(SymbolsContentsSymbolItem item) => contentReelViewList.ForEach(view => view.SetTargetSymbolItem(item));

    void OnInputFieldEndEdit(string value)
    {
        if (value == "")
            return;
        Fill(value.Split(','));
        symsInputField.Content = "";
    }

    void OnStateChangeHandler(string state)
    {
        if (state == SlotMachineState.SPIN_END && IsOn)
            AppendHistory();
    }
}
