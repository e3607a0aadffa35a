namespace SlotGame.Machine.S1010;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>How the clock follows the server, takes the scatters' minutes, and changes the mode.</summary>
partial class SlotMachine1010
{
    const long SCATTER_BONUS_MILLITIME = Sheet1010.Minute;
    const float AUTO_STOP_SECOND = 60, GoldenPitch = 1.25f;
    const string TRIGGER_GOLDEN = "golden", TRIGGER_SUPER_GOLDEN = "supergolden", WORLD_IS_GOLDEN = "isGolden";

    public GoldenTime1010 goldenTime;
    public GoldenClock1010 clock;
    public ScatterTimeEffect1010 scatterEffect;
    public SoundPlayer bgmRegular, bgmFree;

    /// <summary>The banner that announces a golden mode.</summary>
    [Plays(TRIGGER_GOLDEN, TRIGGER_SUPER_GOLDEN)] public Animator goldenTextAnim;

    /// <summary>The scenery in golden light, for as long as such a mode lasts.</summary>
    [Plays(WORLD_IS_GOLDEN)] public Animator worldAnim;

    public float goldenStartDuration = 1;
    public SoundPlayer? golden1TextSFX, superGoldenTextSFX;
    public bool useChangePitch = true;

    Routine? autoPause;
    SoundPlayer? currentBgm;
    GoldenMode currentMode;

    /// <summary>During a spin the ticking clock doesn't change the mode.</summary>
    bool lockMode;

    /// <summary>Still to set out, and on their way.</summary>
    int timeScatterCount, flyingScatterCount;

    public static bool IsGoldenMode(GoldenMode mode) => mode is GoldenMode.Golden or GoldenMode.Super;

    float GetBGMPitch() => useChangePitch && IsGoldenMode(currentMode) ? GoldenPitch : 1;

    void OnChangeReelModeHandler(ReelMode reelMode)
    {
        currentBgm = reelMode switch { ReelMode.Free => bgmFree, ReelMode.Regular => bgmRegular, _ => currentBgm };
        PlayCurrentBgm();
    }

    /// <summary>Music that is playing already isn't begun again, and would keep its pitch.</summary>
    void PlayCurrentBgm()
    {
        currentBgm?.PlayWithPitch(GetBGMPitch());
        currentBgm?.ChangePitch(GetBGMPitch(), 0);
    }

    void OnUpdateFromGoldenTime(GoldenTime1010 time) => UpdateClockAndMode();

    void UpdateClockAndMode()
    {
        clock.UpdateMinuteHand(goldenTime.GetClockAngle());
        if (!lockMode)
            ChangeMode(goldenTime.GetCurrentMode());
    }

    Routine? ChangeMode(GoldenMode mode)
    {
        if (mode == currentMode)
            return null;
        currentMode = mode;
        return StartRoutine(ChangeModeRoutine());
    }

    IEnumerator ChangeModeRoutine()
    {
        if (IsGoldenMode(currentMode))
            yield return DisplayGoldenText();
        PlayCurrentBgm();
        ChangeReelIntervalType();
        SetGoldenModeClockAndReel();
    }

    IEnumerator DisplayGoldenText()
    {
        bool isSuper = currentMode == GoldenMode.Super;
        currentBgm?.Stop();
        goldenTextAnim.SetTrigger(isSuper ? TRIGGER_SUPER_GOLDEN : TRIGGER_GOLDEN);
        (isSuper ? superGoldenTextSFX : golden1TextSFX).OrNull()?.Play();
        yield return Wait.Seconds(goldenStartDuration);
        currentBgm?.ChangeVolume(1);
    }

    void ChangeReelIntervalType() => reelGroup.intervalType = currentMode switch
    {
        GoldenMode.Super => ReelGroup.IntervalType.Extra2,
        GoldenMode.Golden => ReelGroup.IntervalType.Extra1,
        _ => ReelGroup.IntervalType.Default,
    };

    void SetGoldenModeClockAndReel()
    {
        clock.UpdateMode(currentMode);
        worldAnim.SetBool(WORLD_IS_GOLDEN, IsGoldenMode(currentMode));
        if (IsGoldenMode(currentMode))
            goldenReelEffect.In();
        else
            goldenReelEffect.Out();
    }

    void StartAutoPause()
    {
        StopAutoPause();
        if (!IsFreeGame)
            autoPause = StartRoutine(AutoPause());
    }

    void StopAutoPause() => autoPause?.Stop();

    IEnumerator AutoPause()
    {
        yield return Wait.RealSeconds(AUTO_STOP_SECOND);
        if (!IsFreeGame)
            PauseClock();
    }

    void PauseClock()
    {
        goldenTime.Pause();
        clock.Pause();
    }

    void ResumeClock()
    {
        goldenTime.Resume();
        clock.Resume();
    }

    /// <summary>The server has counted the scatters that are still flying, which add their minutes as they arrive.</summary>
    IEnumerator CalculateServerTime()
    {
        timeScatterCount = (int)Sheet1010.Scatters.In(Info.extras);
        long server = Sheet1010.Clock.In(Info.extras);
        long withoutFlying() => (server - flyingScatterCount * SCATTER_BONUS_MILLITIME + Sheet1010.Hour) % Sheet1010.Hour;

        // Where they cross into another mode they have to arrive first, or the spin would be shown in the mode before its own.
        while (flyingScatterCount > 0 && Sheet1010.LimitAfter(withoutFlying()) != Sheet1010.LimitAfter(server))
            yield return null;
        goldenTime.SyncTime(withoutFlying());

        // The clock may have ticked past the limit since the last spin, and then no scatter would move it.
        if (flyingScatterCount == 0)
            goldenTime.UpdateNextLimit();
        yield return ChangeMode(goldenTime.GetCurrentMode());
    }

    void CollectScatters()
    {
        if (IsFreeGame || timeScatterCount < 1)
        {
            goldenTime.UpdateNextLimit();
            return;
        }
        foreach ((int order, ReelCell cell) in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.isScatter).Take(timeScatterCount).Index())
            AddScatterTime(cell.Column, cell.Row, order);
        timeScatterCount = 0;
    }

    void AddScatterTime(int col, int row, int order)
    {
        flyingScatterCount++;
        scatterEffect.Play(reelGroup.GetReel(col)!.GetMainSymbol(row).Transform.Position, row, order, OnScatterEffectComplete);
    }

    void OnScatterEffectComplete()
    {
        flyingScatterCount--;
        if (!goldenTime.IsPause)
        {
            clock.ManualMove = true;
            goldenTime.AddScatterTime(SCATTER_BONUS_MILLITIME);
            clock.ManualMoveStart();
        }
        UpdateClockAndMode();
        if (flyingScatterCount == 0)
            goldenTime.UpdateNextLimit();
    }
}
