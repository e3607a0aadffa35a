namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Fills the strips of a reel group, with authored ones or with those that the server sends.</summary>
public sealed class ReelStripFeed : Component
{
    public enum FeedType
    {
        ReelMode = 0,
        Key = 1,
        Server = 2,
    }

    /// <summary>How developers see the strips.</summary>
    public enum ViewerType
    {
        String = 0,
        Sprite = 1,
        Both = 2,
    }

    /// <summary>In which order developers see the strips.</summary>
    public enum OrderType
    {
        Forward = 0,
        Reverse = 1,
    }

    const char Separator = ',';

    public List<ReelStripPreset> presets = [];
    public ViewerType viewerType;
    public OrderType orderType;

    /// <summary>The machine item that these reels belong to.</summary>
    public int relatvieMachineItemIndex;

    /// <summary>The server's strips before this one are for other reels.</summary>
    public int startColumnIndex;

    /// <summary>For reels that the server sends no strip for.</summary>
    public string fallbackReelStrip = "";

    int[]? stopIndexes;
    ReelGroup? reelGroup;
    SlotMachine? slotMachine;

    public List<ReelStripPreset> Presets => presets;

    public ReelMode CurrentReelMode { get; private set; }

    public string CurrentPresetKey { get; private set; } = "";

    public ReelGroup ReelGroup => reelGroup ??= GetComponent<ReelGroup>()!;

    public SlotMachine? SlotMachine => slotMachine ??= GetComponentInParent<SlotMachine>();

    public int ReelColumns => ReelGroup.Column;

    public int ReelRows => ReelGroup.GetReel(0)?.mainSymbolsLength ?? 0;

    /// <summary>Takes the preset of a reel mode, if there is one.</summary>
    public void Feed(ReelMode mode)
    {
        if (FindPreset(mode) is not { } preset)
            return;
        CurrentReelMode = mode;
        CurrentPresetKey = "";
        SetReelStrips(preset, false);
    }

    /// <summary>Takes the preset of that name, if there is one.</summary>
    /// <param name="mode">The mode that it counts as from now on; none leaves the current one.</param>
    public void Feed(string key, ReelMode mode)
    {
        if (FindPreset(key) is not { } preset)
            return;
        if (mode != ReelMode.None)
            CurrentReelMode = mode;
        CurrentPresetKey = key;
        SetReelStrips(preset, false);
    }

    /// <summary>Takes the server's strips, which list the highest symbol first. They replace the authored ones for good.</summary>
    public void Feed(string[]? serverReels)
    {
        if (serverReels is null || !IsActiveAndEnabled)
            return;
        ClearStopIndex();
        ReelStripPreset preset = FindServerPreset() ?? new ReelStripPreset { feedType = FeedType.Server };
        preset.symbolChunks.Clear();
        for (int i = startColumnIndex; i < serverReels.Length; i++)
            preset.symbolChunks.Add(string.IsNullOrEmpty(serverReels[i]) ? fallbackReelStrip : serverReels[i]);
        presets.Clear();
        presets.Add(preset);
        SetReelStrips(preset, true);
    }

    public ReelStripPreset? FindPreset(ReelMode mode) => presets.Find(preset => preset.feedType == FeedType.ReelMode && preset.mode == mode);

    public ReelStripPreset? FindPreset(string key) => presets.Find(preset => preset.feedType == FeedType.Key && preset.key == key);

    public ReelStripPreset? FindServerPreset() => presets.Find(preset => preset.feedType == FeedType.Server);

    /// <summary>A reel that turns gets its strip when the machine changes over.</summary>
    public void SetReelStrips(ReelStripPreset preset, bool reverse)
    {
        for (int i = 0; i < preset.symbolChunks.Count; i++)
        {
            if (string.IsNullOrEmpty(preset.symbolChunks[i]) || ReelGroup.GetReel(i) is not { } reel)
                continue;
            string[] ids = preset.symbolChunks[i].Split(Separator);
            if (reverse)
                Array.Reverse(ids);
            if (reel.IsBusy)
                reel.reelStrip.SetNextData(ids);
            else
                reel.reelStrip.Setup(ids);
        }
        SlotMachine?.UpdateVariableSymbols(ReelGroup);
    }

    public void CheckServerReels()
    {
        if (SlotMachine is { Info.HasReels: true })
            OnReelStripChanged();
    }

    /// <summary>For the machine's event of that name.</summary>
    public void OnReelStripChanged() => Feed(SlotMachine?.Info.GetReelsAt(relatvieMachineItemIndex));

    /// <summary>For the machine's state changes: notes where the reels stop.</summary>
    public void OnSlotMachineStageChange(string state)
    {
        if (state != SlotMachineState.SPIN_STOP || SlotMachine is null)
            return;
        for (int i = 0; i < ReelColumns; i++)
            SetStopIndex(i, SlotMachine.Info.SpinResult.GetStopInfo(i, relatvieMachineItemIndex).stopIndexOnReelStrip);
    }

    public void SetStopIndex(int reelIndex, int stopIndex)
    {
        if (stopIndexes is null)
        {
            stopIndexes = new int[ReelColumns];
            ClearStopIndex();
        }
        stopIndexes[reelIndex] = stopIndex;
    }

    /// <summary>-1 while the reel hasn't stopped on its current strip.</summary>
    public int GetStopIndex(int reelIndex) => stopIndexes is not null && reelIndex < stopIndexes.Length ? stopIndexes[reelIndex] : -1;

    public void ClearStopIndex() => stopIndexes?.AsSpan().Fill(-1);

    void OnSlotMachineAwake() => CheckServerReels();
}
