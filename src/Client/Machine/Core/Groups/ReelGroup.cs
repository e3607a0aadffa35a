namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// The reels of one reel window. Starts them and stops them on a result, one after another, and knows when all of them
/// are at rest.
/// </summary>
public sealed partial class ReelGroup : Component
{
    /// <summary>Visible rows.</summary>
    public int mainSymbolsLength = 3;

    /// <summary>Reels that don't take part in a spin stop without any pause.</summary>
    public bool useIntervalForSpinningReelOnly;

    /// <summary>One for each column.</summary>
    public ReelInfo[] reelInfoList = [];

    /// <summary>The next starts do nothing.</summary>
    public bool isSpinSkip;

    /// <summary>The next start does nothing.</summary>
    public bool isSpinSkipOnce;

    [NotAuthored] public IntervalType intervalType;

    /// <summary>Nobody waits until the next stop is over.</summary>
    [NotAuthored] public bool ignoreInterval;

    /// <summary>The machine's setting, for others to read.</summary>
    [NotAuthored] public bool enableFastSpin;

    public BoundEvent<(int reelIndex, ReelState state, BaseReel reel)> OnStateStart = new();
    public BoundEvent<(int reelIndex, ReelState state, BaseReel reel)> OnStateEnd = new();

    /// <summary>The group begins to spin, or has come to rest.</summary>
    public BoundEvent<bool> OnSpinStateChange = new();

    public BoundEvent<(int reelIndex, Symbol symbol, SymbolVisualType visualType, bool activation)> OnSymbolVisualActivationEvent = new();

    readonly Dictionary<int, float> reelExtraStopDelayTimes = [];
    bool pauseSpins;
    bool spinState;

    public int Row => mainSymbolsLength;

    public int Column => reelInfoList.Length;

    /// <summary>From the order to spin until every reel is at rest again.</summary>
    public bool IsBusy
    {
        get => spinState;
        set
        {
            if (spinState == value)
                return;
            spinState = value;
            OnSpinStateChange.Invoke(value);
        }
    }

    public bool IsSpinning
    {
        get
        {
            foreach (ReelInfo info in reelInfoList)
                if (info.reel.IsSpinning)
                    return true;
            return false;
        }
    }

    /// <summary>Halts the reels, and holds back those that are to start or stop.</summary>
    public bool PauseSpins
    {
        get => pauseSpins;
        set
        {
            pauseSpins = value;
            foreach (ReelInfo info in reelInfoList.Concat(Substitutes))
                info.reel.pause = value;
        }
    }

    /// <summary>This group doesn't begin to stop while that one spins.</summary>
    public ReelGroup? PrecedingReelGroup { get; set; }

    public bool IsPrecedingReelGropuSpinning => PrecedingReelGroup.OrNull()?.IsSpinning ?? false;

    public int GetCount() => Column;

    public BaseReel? GetReel(int index) => GetReelInfo(index)?.reel;

    public ReelInfo? GetReelInfo(int index) => index >= 0 && index < Column ? reelInfoList[index] : null;

    /// <summary>-1 for a reel of another group.</summary>
    public int GetReelIndex(BaseReel reel) => Array.FindIndex(reelInfoList, info => info.reel == reel);

    public Vector3 GetSymbolPos(int column, int row) => reelInfoList[column].reel.GetMainSymbolWoldPosition(row);

    public float GetStartInterval(ReelInfo reelInfo) => reelInfo.GetStartInterval(intervalType);

    public float GetStartInterval(int reelIndex) => GetStartInterval(reelInfoList[reelIndex]);

    public float GetStopInterval(ReelInfo reelInfo) => reelInfo.GetStopInterval(intervalType);

    public float GetStopInterval(int reelIndex) => GetStopInterval(reelInfoList[reelIndex]);

    public float GetExtraStopDelayTime(int reelIndex) => reelExtraStopDelayTimes.GetValueOrDefault(reelIndex);

    public void SetExtraStopDelayTime(int reelIndex, float extraTime) => reelExtraStopDelayTimes[reelIndex] = extraTime;

    public void SetExtraStopDelayTime(float extraTime)
    {
        for (int i = 0; i < Column; i++)
            SetExtraStopDelayTime(i, extraTime);
    }

    public void ClearExtraStopDelayTimes() => reelExtraStopDelayTimes.Clear();

    protected override void Start()
    {
        for (int i = 0; i < Column; i++)
            Listen(i, reelInfoList[i]);
    }

    /// <summary>With the object its routines have ended, so nothing is under way any more.</summary>
    protected override void OnDisable()
    {
        if (SceneObject.ActiveInHierarchy)
            return;
        spinStartTrigger = spinStopTirgger = ignoreInterval = false;
        IsBusy = false;
    }

    void Listen(int index, ReelInfo info)
    {
        BaseReel reel = info.reel;
        info.index = index;
        reel.OnStateStart.Add(state => OnStateStart.Invoke((index, state, reel)));
        reel.OnStateEnd.Add(state => OnStateEnd.Invoke((index, state, reel)));
        reel.OnSymbolVisualActivationChange.Add(e =>
            OnSymbolVisualActivationEvent.Invoke((index, e.symbol, e.visualType, e.activation)));
    }
}
