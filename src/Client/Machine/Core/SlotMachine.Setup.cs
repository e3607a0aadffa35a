namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.AssetBundle;

partial class SlotMachine
{
    /// <summary>The usual dress.</summary>
    public static readonly string SKIN_EMPTY = "";

    SlotOrientationType? forceUiOrientationType;

    /// <summary>How the bar and the popups are turned.</summary>
    SlotOrientationType UiOrientation => forceUiOrientationType ?? Info.OrientationType;

    /// <summary>Makes the bar and the popups turn otherwise than the machine. Only before it is set up.</summary>
    public void SetForceUiOrientationType(SlotOrientationType orientationType)
    {
        if (!isInitialize)
            forceUiOrientationType = orientationType;
    }

    /// <inheritdoc cref="Initialize(EnterData, BetData, int, RectTransform, HoldType, MaxbetType, string, BuyFeatureOptions)"/>
    public void Initialize(
        EnterData enterData, BetData betData, int machineUiLayoutIndex, RectTransform? machineUiContainer, HoldType holdFeature,
        MaxbetType maxbetType, BuyFeatureOptions? buyFeatureOptions = null) =>
        Initialize(enterData, betData, machineUiLayoutIndex, machineUiContainer, holdFeature, maxbetType, SKIN_EMPTY, buyFeatureOptions);

    /// <summary>Sets the machine up from the server's records, once. Whoever wants its events subscribes before.</summary>
    /// <param name="machineUiContainer">Where the machine's bar goes.</param>
    public void Initialize(
        EnterData enterData, BetData betData, int machineUiLayoutIndex, RectTransform? machineUiContainer, HoldType holdFeature,
        MaxbetType maxbetType, string skin, BuyFeatureOptions? buyFeatureOptions = null)
    {
        if (isInitialize)
            return;
        commonAssets = SlotGameAsset.commonAsset;
        slotAssets = SlotGameAsset.slotAsset;
        slotPreset = SlotGameAsset.slotPreset;
        winSoundPlayer = GetComponentInChildren<WinSoundPlayer>();
        this.maxbetType = maxbetType;
        holdType = holdFeature;
        SlotPresetGeneral preset = slotPreset?.general ?? new SlotPresetGeneral();

        string? fault = FindFault(enterData) ?? FindFault(betData);
        if (fault is not null)
            (enterData, betData) = (new EnterData { slotid = enterData.slotid }, new BetData());
        SetupInfo(enterData, betData, preset.orientation);
        SetupMachineItems();
        SetupPopups();
        summaryFormat = summary;
        UpdateLineBetSummary();
        FastSpin = true;
        DispatchTotalWinCoins(Info.TotalWinCoins, 0);
        isInitialize = true;
        Skin = skin;
        BroadcastMessage("OnSlotMachineAwake");
        SetupSignalEffect();
        CurrentReelMode = ReelMode.None;
        SetupUI(machineUiContainer, preset.machineUiType, machineUiLayoutIndex, UiOrientation);
        if (fault is not null)
        {
            // Without its first state the machine takes no spins.
            Refuse("enter", fault);
            return;
        }
        if (Info.HasReels)
            PostInitialize(enterData);
        else
            PostInitializeLegacy(enterData);
        SetupBuyFeature(buyFeatureOptions);
    }

    /// <summary>Calls the method on every component of the machine that has it, inactive ones included.</summary>
    /// <param name="requireReceiver">It is an error when none has it.</param>
    public void BroadcastMessage(string methodName, object? parameter = null, bool requireReceiver = false)
    {
        bool isReceived = false;
        foreach (Component component in GetComponentsInChildren<Component>(true))
            isReceived |= component.Exists() && Members.Call(component, methodName, parameter);
        if (requireReceiver && !isReceived)
            throw new InvalidOperationException($"SendMessage {methodName} has no receiver!");
    }

    protected virtual void SetupInfo(EnterData enterData, BetData betData, SlotOrientationType slotOrientationType)
    {
        Info = CreateSlotMachineInfo(reelGroup.Column, reelGroup.mainSymbolsLength, slotOrientationType, jackpotWinType);
        Info.SetData(enterData);
        Info.SetData(betData);
    }

    /// <summary>For machines that know more than others.</summary>
    protected virtual SlotMachineInfo CreateSlotMachineInfo(
        int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        new(reelColumn, reelRow, slotOrientationType, jackpotWinType);

    /// <summary>The second half of the set-up, with strips from the server.</summary>
    protected virtual void PostInitialize(EnterData enterData)
    {
        ReelStripJumpToStartIndex(enterData);
        BroadcastMessage("OnSlotMachineStart");
        bool isInFreeSpins = Info.FreespinTotalCount != 0 && !Info.IsFreespinStart;
        SetReelMode(isInFreeSpins ? ReelMode.Free : ReelMode.Regular);
        SetupFSM();
    }

    /// <summary>The second half of the set-up, with the template's own strips.</summary>
    protected virtual void PostInitializeLegacy(EnterData enterData)
    {
        bool hasFreeSpins = enterData.free_total != 0;
        SetReelMode(hasFreeSpins && enterData.free_total != enterData.free_remained ? ReelMode.Free : ReelMode.Regular);
        ReelStripJumpToStartIndex(enterData);
        BroadcastMessage("OnSlotMachineStart");
        if (hasFreeSpins)
            SetReelMode(ReelMode.Free);
        SetupFSM();
    }

    /// <summary>Where the reels begin: on the server's grid, or anywhere when it has sent none.</summary>
    protected virtual void ReelStripJumpToStartIndex(EnterData enterData)
    {
        if (Info.GetSymsListCount() < 1)
            machineGroup.AllReelStripsJumpToStartIndex();
        else
            machineGroup.AllReelStripsJumpToStartIndexFromServer(Info);
    }

    protected override void OnDestroy()
    {
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        try
        {
            if (isInitialize)
                RemovePopups();
        }
        catch (Exception e) { Log.Exception(e, this, "the release of the machine's popups"); }
        BroadcastMessage("OnSlotMachineExit");
    }

    /// <summary>A machine with a single reel window needs no item in its template.</summary>
    void SetupMachineItems()
    {
        machineGroup = new MachineItemGroup();
        if (machineItems.Length == 0)
        {
            machineItems = [.. GetComponentsInChildren<MachineItem>(true).OrderBy(item => item.index)];
            if (machineItems.Length == 0)
                machineItems = [AddMachineItem()];
        }
        foreach (MachineItem item in machineItems)
        {
            item.Setup(Info);
            if (item == machineItems[0])
                item.WakeUp();
            else
                item.Sleep();
            machineGroup.Add(item);
        }
        reelStripHelper = MainMachine.ReelStripHelper;
        reelGroupHelper = MainMachine.ReelGroupHelper;
        paylinesHelper = MainMachine.PaylinesHelper;
    }

    MachineItem AddMachineItem()
    {
        MachineItem item = SceneObject.AddComponent<MachineItem>();
        item.baseReelGroup = reelGroup;
        return item;
    }

    void SetupSignalEffect()
    {
        SignalEffect = GetComponentInChildren<SignalEffect>(true);
        SignalEffect?.StopAll();
    }
}
