namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lets symbols be heard that come to rest with their reel.</summary>
public sealed class ReelSoundPlayer : Component, IPaylinesDataSetter
{
    /// <summary>What a sound is chosen by.</summary>
    public enum SoundTriggerType
    {
        None = 0,
        Symbol = 1,

        /// <summary>How many of the symbols the spin has brought.</summary>
        SymbolCount = 2,
        ReelIndex = 3,
    }

    [AuthoredRecord]
    public sealed class SoundBySymbol
    {
        public string SymbolID = "";
        public SoundPlayer AppearedSound;
    }

    [AuthoredRecord]
    public sealed class SoundBySymbolCount
    {
        public int SymbolAppearCount;
        public SoundPlayer AppearedSound;
    }

    [AuthoredRecord]
    public sealed class SoundByReelIndex
    {
        public int SymbolAppearReelIndex;
        public SoundPlayer AppearedSound;
    }

    /// <summary>The machine's first one unless set. Not used with <see cref="useReelEffect"/>.</summary>
    public ReelGroup? reelGroup;

    /// <summary>The machine's first one unless set.</summary>
    public ReelEffect? reelEffect;
    public SoundTriggerType soundTriggerType;

    /// <summary>Listens to the reels that the anticipation effects watch.</summary>
    public bool useReelEffect = true;

    /// <summary>Only on reels whose symbols count for the effect preset <see cref="presetIndex"/>.</summary>
    public bool allowReelEffectTrigger;
    public int presetIndex;

    /// <summary>One sound for each reel at most.</summary>
    public bool playOnceByReel = true;

    /// <summary>A reel that shows one of these is silent.</summary>
    public string[] exceptionSymbols = [];

    /// <summary>What counts where the sound isn't chosen by the symbol itself.</summary>
    public string[] symbolID = [];
    public SoundBySymbol[] soundBySymbols = [];
    public SoundBySymbolCount[] soundBySymbolCount = [];
    public SoundByReelIndex[] soundByReelIndexes = [];

    SlotMachine? slotMachine;
    ReelGroup? heard;
    int symbolAppearCount = 1;

    /// <summary>The sounds don't depend on the paylines.</summary>
    public void SetPaylinesData(bool allWays, List<List<int>> datas)
    {
    }

    protected override void OnEnable()
    {
        if (slotMachine is null)
        {
            slotMachine = GetComponentInParent<SlotMachine>()!;
            slotMachine.OnStateChange.Add(OnMachineStateChange);
            reelEffect ??= slotMachine.GetComponentInChildren<ReelEffect>(true);
            reelGroup ??= slotMachine.GetComponentInChildren<ReelGroup>(true);
        }
        heard = useReelEffect && reelEffect.Exists() ? reelEffect.ReelGroup : reelGroup;
        heard?.OnStateEnd.Add(OnReelStateEnd);
    }

    protected override void OnDisable() => heard?.OnStateEnd.Remove(OnReelStateEnd);

    protected override void OnDestroy() => slotMachine?.OnStateChange.Remove(OnMachineStateChange);

    void OnMachineStateChange(string state)
    {
        if (state == SlotMachineState.IDLE)
            symbolAppearCount = 1;
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown || soundTriggerType == SoundTriggerType.None || exceptionSymbols.Any(id => change.reel.ContainsMainSymbol(id)))
            return;
        if (useReelEffect && allowReelEffectTrigger && !IsTriggered(change.reelIndex))
            return;
        for (int row = 0; row < change.reel.mainSymbolsLength; row++)
        {
            if (FindSound(change.reel.GetMainSymbol(row).id, change.reelIndex) is not { } sound)
                continue;
            sound.Play();
            if (playOnceByReel || soundTriggerType == SoundTriggerType.ReelIndex)
                return;
        }
    }

    bool IsTriggered(int reelIndex) =>
        reelEffect.Exists() && reelEffect.GetTriggeredSymbols(reelIndex).Exists(info => info.presetIndex == presetIndex);

    SoundPlayer? FindSound(string id, int reelIndex)
    {
        if (soundTriggerType == SoundTriggerType.Symbol)
            return Array.Find(soundBySymbols, sound => sound.SymbolID == id)?.AppearedSound;
        if (!symbolID.Contains(id))
            return null;
        if (soundTriggerType == SoundTriggerType.ReelIndex)
            return Array.Find(soundByReelIndexes, sound => sound.SymbolAppearReelIndex == reelIndex)?.AppearedSound;
        SoundPlayer? counted = Array.Find(soundBySymbolCount, sound => sound.SymbolAppearCount == symbolAppearCount)?.AppearedSound;
        if (counted is not null)
            symbolAppearCount++;
        return counted;
    }
}
