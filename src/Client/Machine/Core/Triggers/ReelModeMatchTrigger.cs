namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells for each reel mode whether the machine above is in it.</summary>
public sealed class ReelModeMatchTrigger : Component
{
    public enum EventType
    {
        /// <summary>One event that says whether the mode matches.</summary>
        Type1 = 0,

        /// <summary>One event for a match and another for none.</summary>
        Type2 = 1,
    }

    [AuthoredRecord]
    public sealed class ReelModeMatchInfo
    {
        [NotAuthored] public ReelMode reelMode;
        public EventType eventType;
        public BoundEvent successEvent = new();
        public BoundEvent failureEvent = new();
        public BoundEvent<bool> matchEvent = new();

        internal void Tell(bool isMatch)
        {
            if (eventType == EventType.Type1)
                matchEvent.Invoke(isMatch);
            else
                (isMatch ? successEvent : failureEvent).Invoke();
        }
    }

    public ReelModeMatchInfo regular = new();
    public ReelModeMatchInfo free = new();
    public ReelModeMatchInfo respinOnRegular = new();
    public ReelModeMatchInfo respinOnFree = new();
    public ReelModeMatchInfo linkRespin = new();

    /// <summary>Respins in free spins are a mode of their own.</summary>
    public bool freeRespinEnable;

    /// <summary>Other respins are a mode of their own.</summary>
    public bool regularRespinEnable;

    readonly List<ReelModeMatchInfo> infos = [];
    SlotMachine? slotMachine;
    ReelMode currentReelMode;

    /// <summary>The mode as which a mode counts here.</summary>
    public ReelMode GetValidReelMode(ReelMode reelMode) => reelMode switch
    {
        ReelMode.RespinOnFree when !freeRespinEnable => ReelMode.Free,
        ReelMode.RespinOnRegular when !regularRespinEnable => ReelMode.Regular,
        _ => reelMode,
    };

    protected override void Awake()
    {
        Add(regular, ReelMode.Regular);
        Add(free, ReelMode.Free);
        Add(respinOnRegular, ReelMode.RespinOnRegular);
        Add(respinOnFree, ReelMode.RespinOnFree);
        Add(linkRespin, ReelMode.LinkRespin);
        slotMachine = GetComponentInParent<SlotMachine>();
        if (slotMachine is null)
            return;
        slotMachine.OnChangeReelMode.Add(OnChangeReelMode);
        OnChangeReelMode(slotMachine.CurrentReelMode);

        void Add(ReelModeMatchInfo info, ReelMode mode)
        {
            info.reelMode = mode;
            infos.Add(info);
        }
    }

    protected override void OnDestroy() => slotMachine?.OnChangeReelMode.Remove(OnChangeReelMode);

    void OnChangeReelMode(ReelMode reelMode)
    {
        reelMode = GetValidReelMode(reelMode);
        if (reelMode == currentReelMode)
            return;
        currentReelMode = reelMode;
        foreach (ReelModeMatchInfo info in infos)
            info.Tell(info.reelMode == reelMode);
    }
}
