/*
 * Chooses the sound players that fit the current mode and starts or stops them. SpinStartState
 * calls PlaySpinSFX after raising the spin counters, which that method compares with its
 * thresholds, and SpinStopState calls StopSpinSFX. PlayReelEffectSound remembers its player for
 * StopReelEffectSound. PlayBGM silences all three tracks before it starts one.
 */
namespace SlotGame.Machine.S1056;

using SlotGame.Sound;

/// <summary>Every mode has its own music, and its own sounds for spins, wilds and long spins.</summary>
partial class SlotMachine1056
{
    const int EndlessRespin = 4;

    public SoundPlayer baseBGM, respinBGM, mode5xBGM;
    public SoundPlayer respinSpinSFX, respin5xSpinSFX;
    public SoundPlayer baseFlameTrailSFX, baseFlameGetSFX, basePotUpgradeSFX, potSwingSFX;
    public SoundPlayer baseWildNormalSFX, baseWildNormal3SFX, baseWildNormal5SFX;
    public SoundPlayer respinWildNormalSFX, respinWildNormal3SFX, respinWildNormal5SFX;
    public SoundPlayer mode5xWildNormalSFX, mode5xWildNormal3SFX, mode5xWildNormal5SFX;
    public SoundPlayer baseReelBackSFX, respinEndlessSFX, respin5xOutro10SFX, mode5xAlmostSFX;
    public SoundPlayer respinPopJackpotBellSFX, beforeBigwinPopupBellSFX;
    public SoundPlayer baseLongSpinSFX, respinLongSpinSFX, mode5xLongSpinSFX, respin5xLongSpinSFX;
    public List<SoundPlayer> spinSFXList = [];
    public List<SoundPlayer> mode5xSpinSFXList = [];
    public List<SoundPlayer> baseIntroSFXList = [];
    public List<SoundPlayer> respinIntroSFXList = [];
    public List<SoundPlayer> mode5xIntroSFXList = [];
    public List<SoundPlayer> respin5xIntroSFXList = [];
    public List<SoundPlayer> Respin5xEndlessSFXList = [];

    /// <summary>
    /// Each list keeps its own place in the turn: the first index belongs to spinSFXList, the
    /// second to mode5xSpinSFXList.
    /// </summary>
    int currentSpinSFXIndex, currentRespin5xSpinSFXIndex;
    /// <summary>
    /// Remembered so that the stop reaches the player that was started, even if CurrentEffectType
    /// has changed since.
    /// </summary>
    SoundPlayer? longSpinSound;

    /// <summary>
    /// Built on first use and then kept, so the three players must be assigned before the first
    /// PlayBGM; a later change to the fields isn't seen.
    /// </summary>
    Dictionary<BGMType, SoundPlayer> BGMMap => field ??= new() { [BGMType.Base] = baseBGM, [BGMType.Respin] = respinBGM, [BGMType.Mode5x] = mode5xBGM };

    public void PlayReelEffectSound()
    {
        longSpinSound = CurrentEffectType switch
        {
            EffectType.Idle => baseLongSpinSFX,
            EffectType.Respin => respinLongSpinSFX,
            EffectType.Respin5x => respin5xLongSpinSFX,
            EffectType.Mode5x => mode5xLongSpinSFX,
            _ => null,
        };
        longSpinSound?.Play();
    }

    public void StopReelEffectSound() => longSpinSound?.Stop();

    void PlayBGM(BGMType type)
    {
        BGMMap.Values.StopEach();
        BGMMap[type].Play();
    }

    void PlaySpinSFX(bool isRespin, bool isMode5x)
    {
        if (isRespin)
            (isMode5x ? respin5xSpinSFX : respinSpinSFX).Play();
        else if (isMode5x)
            mode5xSpinSFXList.PlayInTurn(ref currentRespin5xSpinSFXIndex);
        else
            spinSFXList.PlayInTurn(ref currentSpinSFXIndex);
        // The count already includes the spin that starts, so this sounds as respinCount goes from
        // 3 to 4, on top of the normal spin sound.
        if (respinCount == EndlessRespin)
            (Is5xModeStep ? Respin5xEndlessSFXList : [respinEndlessSFX]).PlayAny();
        if (mode5xSpinCount == almostSFXPlayCount)
            mode5xAlmostSFX.Play();
    }

    void StopSpinSFX(bool isMode5x)
    {
        // Both respin players are stopped because the method is told the mode, but not whether the
        // spin was a respin.
        respin5xSpinSFX.Stop();
        respinSpinSFX.Stop();
        (isMode5x ? mode5xSpinSFXList : spinSFXList).StopEach();
    }

    /// <summary>
    /// Called once for each wild that OnReelStateEndHandler shows. "43" during plain respins plays
    /// respinWildNormal3SFX; an ID outside the six below plays nothing.
    /// </summary>
    void PlayWildSFX(string symbolID)
    {
        (SoundPlayer normal, SoundPlayer triple, SoundPlayer fivefold) = CurrentEffectType switch
        {
            EffectType.Mode5x or EffectType.Respin5x => (mode5xWildNormalSFX, mode5xWildNormal3SFX, mode5xWildNormal5SFX),
            EffectType.Respin => (respinWildNormalSFX, respinWildNormal3SFX, respinWildNormal5SFX),
            _ => (baseWildNormalSFX, baseWildNormal3SFX, baseWildNormal5SFX),
        };
        (symbolID switch { "11" or "41" => normal, "13" or "43" => triple, "15" or "45" => fivefold, _ => null })?.Play();
    }
}
