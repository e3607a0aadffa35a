namespace SlotGame.Machine.S1037;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>With two digits on the middle row, every further reel runs faster and longer.</summary>
partial class SlotMachine1037
{
    const int REEL_EFFECT_PRESET_INDEX = 0;
    const string FastSetting = "fast", NormalSetting = "normal";

    /// <summary>Seconds for a reel that isn't the last to stop, and for the last.</summary>
    public List<float> reelEffectDurations = [3, 5, 10];

    [Authored(Min = 2)] public List<SoundPlayer> sfxReelAcces = [];

    ReelEffect reelEffect = null!;
    List<VerticalReel1037> verticalReels = [];
    List<VerticalReelSpinTranstion> verticalReelSpinTranstions = [];
    int firstReelIndexInSpin;
    SoundPlayer? sfxReelAccInPlay;

    int BeginReel => respinState == RespinState.Zero ? LastReel : 0;

    IEnumerable<int> StopOrder => Walk(BeginReel, LastReel - BeginReel);

    int GetNextReelIndexInSpin(int skipped) => StopOrder.Skip(skipped).FirstOrDefault(reelGroup.ContainsReelIndexOnSpin, -1);

    void OnSpinStateChange(bool isBusy)
    {
        if (isBusy)
            firstReelIndexInSpin = GetNextReelIndexInSpin(0);
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Spin)
            SetTriggerToReel(change.reelIndex, TRIGGER_REEL_IDLE);
        else if (change.state == ReelState.Wind && change.reelIndex == firstReelIndexInSpin)
            ExtendStopDelay(change.reelIndex, 0);
        else if (change.state == ReelState.Slowdown)
            ExtendStopDelay(GetNextReelIndexInSpin(Math.Abs(change.reelIndex - BeginReel) + 1), 0.4f);
    }

    void ExtendStopDelay(int reel, float soundDelay)
    {
        if (reel < 0 || reelGroup.ignoreInterval)
            return;
        IEnumerable<int> stopped = StopOrder.TakeWhile(each => each != reel);
        IEnumerable<int> held = defaultSpinReelIndexList.Except(latestSpinReelIndexList);
        int digits = stopped.Union(held).Sum(ReadDigitCount);
        if (digits < 2)
            return;
        bool isLast = reel == latestSpinReelIndexList[^1];
        reelEffect.ShowWithDuration(REEL_EFFECT_PRESET_INDEX, reel, reelEffectDurations[isLast ? 1 : 0]);
        Array.ForEach(defaultSpinReelIndexList, each => ApplySpinSetting(each, FastSetting));
        StopSound(sfxReelSpin, soundDelay);
        StopSound(sfxRespin2Spin, soundDelay);
        if (isLast && digits > 2)
            StopSound(sfxReelAcces[0], soundDelay);
        if (!isLast || digits > 2 || sfxReelAccInPlay is null)
            PlayReelAccSound(isLast ? 1 : 0);
    }

    void PlayReelAccSound(int index) => PlaySound(sfxReelAccInPlay = sfxReelAcces[index]);

    void ApplySpinSetting(int reel, string type)
    {
        if (type == FastSetting)
            verticalReelSpinTranstions[reel].Set(0);
        else
            verticalReelSpinTranstions[reel].SetDefault();
        latestReelInfos[reel].spinSettingType = type;
    }

    void RevertSpinSettings() => Array.ForEach(defaultSpinReelIndexList, reel => ApplySpinSetting(reel, NormalSetting));

    void SetSpinDirectionToReel(bool reverse) => verticalReels.ForEach(reel => reel.reverse = reverse);

    void SetRespinStateToReel() => verticalReels.ForEach(reel => reel.RespinState = respinState);
}
