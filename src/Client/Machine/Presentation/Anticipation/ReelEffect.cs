namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// Teases the player on reels that may still complete a feature: it counts what the stopping reels bring, shows an effect on the
/// next one and lets it run longer.
/// </summary>
public partial class ReelEffect : Component, IPaylinesDataSetter
{
    /// <summary>Marks the count of a trigger that can't lead to the feature any more.</summary>
    public const int MIN_COUNT = -99999999;

    /// <summary>Tells whether the feature has been completed on the effect's reel.</summary>
    public delegate bool JudgeEffectSuccessDelegate(ActivatedEffect effect);

    /// <summary>An effect shows for so many seconds.</summary>
    public BoundEvent<float> onReelEffectOccured = new();
    public BoundEvent<(int presetIndex, int reelIndex, BaseReel reel)> onReelEffecAppear = new();

    /// <summary>All effects that showed have been told to vanish.</summary>
    public BoundEvent onReelEffecDisappear = new();
    public BoundEvent<(int presetIndex, int reelIndex, SceneObject effect)> onReelEffecDisappearDetail = new();

    public List<ReelEffectPreset> presets = [];
    public ReelEffectType type;

    /// <summary>Symbols that already stick to the reels count as well.</summary>
    public bool includeStickySymbols;

    /// <summary>The machine's first one unless set.</summary>
    public ReelGroup? reelGroup;

    readonly List<ReelEffectInfo> infos = [];
    readonly List<TriggeredInfo> triggeredSymbols = [];
    readonly List<TriggeredInfo> canceledSymbols = [];
    List<List<int>> paylineDatas = [];
    SlotMachine? slotMachine;

    public ReelGroup ReelGroup => reelGroup ??= Machine.GetComponentInChildren<ReelGroup>(true)!;

    public int ReelColumns => ReelGroup.GetCount();

    public int ReelRows => ReelGroup.GetReel(0)?.mainSymbolsLength ?? 0;

    SlotMachine Machine => slotMachine ??= GetComponentInParent<SlotMachine>()!;

    public void SetPaylinesData(bool allWays, List<List<int>> datas) => paylineDatas = datas;

    /// <summary>Lets a preset count and show again.</summary>
    public void Enable(int presetIndex) => GetInfo(presetIndex).enabled = true;

    public void Disable(int presetIndex) => GetInfo(presetIndex).enabled = false;

    /// <summary>Leaves reels out until <see cref="EnableColumn"/>.</summary>
    public void DisableColumn(int presetIndex, int[] targetColumns)
    {
        ReelEffectInfo info = GetInfo(presetIndex);
        info.originEnabledColumns ??= [.. info.preset.enabledColumns];
        TurnOff(info, targetColumns);
    }

    public void EnableColumn(int presetIndex) => RestoreColumns(GetInfo(presetIndex));

    /// <summary>The same for every preset that counts the symbol.</summary>
    public void DisableColumnBySimbolID(string symbolID, int[] targetColumns)
    {
        foreach (ReelEffectInfo info in ListInfosWith(symbolID))
        {
            info.originEnabledColumns = [.. info.preset.enabledColumns];
            TurnOff(info, targetColumns);
        }
    }

    public void EnableColumnBySymbolID(string symbolID)
    {
        foreach (ReelEffectInfo info in ListInfosWith(symbolID))
            RestoreColumns(info);
    }

    /// <summary>Machines change its durations between spins.</summary>
    public ReelEffectPreset GetPreset(int index) => presets[index];

    /// <summary>0 when only one symbol is missing, more with every further one.</summary>
    public int GetLevelIndex(int presetIndex) => GetInfo(presetIndex).totalCount - presets[presetIndex].startCount + 1;

    /// <summary>Goes up with every call of a spin.</summary>
    public int GetStepIndex(int presetIndex) => GetInfo(presetIndex).stepIndex++;

    /// <summary>Puts another rule in the place of the count.</summary>
    public void SetExternalJudgeEffectSuccess(JudgeEffectSuccessDelegate judge) => judgeEffectSuccess = judge;

    public void ClearExternalJudgeEffectSuccess() => judgeEffectSuccess = null;

    /// <summary>What the reel has brought that still counts. The next question fills the same list.</summary>
    public List<TriggeredInfo> GetTriggeredSymbols(int reelIndex)
    {
        triggeredSymbols.Clear();
        for (int i = 0; i < infos.Count; i++)
            foreach (TriggerInfo trigger in infos[i].triggers)
            {
                int sum = 0;
                foreach (SymbolInfo symbol in trigger.symbols)
                {
                    if (symbol.column > reelIndex)
                        break;
                    sum += symbol.count;
                    if (symbol.column == reelIndex && sum > 0)
                        AddOnce(triggeredSymbols, new TriggeredInfo(i, symbol));
                }
            }
        return triggeredSymbols;
    }

    /// <summary>What counts for nothing any more, up to that reel; each is told once a spin. The next question fills the same list.</summary>
    public List<TriggeredInfo> GetCanceledSymbols(int reelIndex)
    {
        canceledSymbols.Clear();
        for (int i = 0; i < infos.Count; i++)
            foreach (TriggerInfo trigger in infos[i].triggers)
            {
                if (trigger.isCanceled || !trigger.symbols.Exists(IsCancelMarker))
                    continue;
                trigger.isCanceled = true;
                foreach (SymbolInfo symbol in trigger.symbols)
                    if (symbol.column <= reelIndex && !IsCancelMarker(symbol))
                        AddOnce(canceledSymbols, new TriggeredInfo(i, symbol));
            }
        return canceledSymbols;
    }

    protected override void Start()
    {
        SetUp();
        Machine.OnForceStop.Add(StopAll);
        ReelGroup.OnStateStart.Add(OnReelStateStart);
        ReelGroup.OnSpinStateChange.Add(OnSpinStateChange);
    }

    /// <summary>With the object the routines end that would have hidden what shows.</summary>
    protected override void OnDisable()
    {
        HideAll(true);
        while (vanishingEffects.Count > 0)
            HideNow(vanishingEffects[^1]);
    }

    protected override void OnDestroy()
    {
        slotMachine?.OnForceStop.Remove(StopAll);
        reelGroup?.OnStateStart.Remove(OnReelStateStart);
        reelGroup?.OnSpinStateChange.Remove(OnSpinStateChange);
    }

    /// <summary>Machines may switch presets before the first frame.</summary>
    void SetUp()
    {
        if (infos.Count > 0)
            return;
        Dictionary<SceneObject, ObjectPool<SceneObject>> pools = [];
        foreach (ReelEffectPreset preset in presets)
        {
            if (!pools.TryGetValue(preset.template, out ObjectPool<SceneObject>? pool))
                pools[preset.template] = pool = new(INITIAL_EFFECT_COUNT, () => CreateEffect(preset.template), true);
            infos.Add(new() { preset = preset, pool = pool, remainingCountsCanAppear = CountWhatCanAppear(preset) });
        }
    }

    ReelEffectInfo GetInfo(int presetIndex)
    {
        SetUp();
        return infos[presetIndex];
    }

    IEnumerable<ReelEffectInfo> ListInfosWith(string symbolID)
    {
        SetUp();
        return infos.Where(info => info.preset.FindTriggerSymbol(symbolID) is not null);
    }

    static void TurnOff(ReelEffectInfo info, int[] columns)
    {
        foreach (int column in columns)
            info.preset.enabledColumns[column] = false;
    }

    static void RestoreColumns(ReelEffectInfo info)
    {
        if (info.originEnabledColumns is null)
            return;
        info.preset.enabledColumns = info.originEnabledColumns;
        info.originEnabledColumns = null;
    }

    static bool IsCancelMarker(SymbolInfo symbol) => symbol.count == MIN_COUNT;

    static void AddOnce(List<TriggeredInfo> list, TriggeredInfo info)
    {
        if (!list.Contains(info))
            list.Add(info);
    }
}
