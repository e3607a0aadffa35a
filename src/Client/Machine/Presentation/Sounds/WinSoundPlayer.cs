namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Chooses and plays the jingle that fits a win.</summary>
public class WinSoundPlayer : Component
{
    const int DuckingDepth = 1;

    /// <summary>Seconds in which the music is turned down.</summary>
    public float bgmFadeOutDuration = 0.1f;

    /// <summary>The last part of a jingle, in which the music comes back.</summary>
    public float bgmFadeInBlendingRatio = 0.1f;
    public List<WinSoundJukebox> jukeboxes = [new()];

    WinSoundInfo? latestSoundInfo;
    float latestPlayTime;
    int jukeboxIndex;
    SlotMachine? slotMachine;
    Routine? restoring;
    bool isMusicDown;

    /// <summary>Machines have other jingles for their free games.</summary>
    public void SelectJukeBox(int index) => jukeboxIndex = Math.Min(index, jukeboxes.Count - 1);

    public WinSoundJukebox GetCurrentJukeBox() => jukeboxes[jukeboxIndex];

    public WinSoundInfo? GetInfo(long winCoins, long totalbet) => GetInfo((float)winCoins / totalbet);

    /// <param name="multiple">The win in total bets.</param>
    public WinSoundInfo? GetInfo(float multiple)
    {
        WinSoundInfo[] infos = GetCurrentJukeBox().infos;
        for (int i = 0; i < infos.Length - 1; i++)
            if (multiple < infos[i + 1].multiple)
                return infos[i];
        return infos.LastOrDefault();
    }

    /// <param name="index">Beyond the last jingle it means that one.</param>
    public WinSoundInfo? GetInfo(int index)
    {
        WinSoundInfo[] infos = GetCurrentJukeBox().infos;
        return infos.ElementAtOrDefault(Math.Min(index, infos.Length - 1));
    }

    /// <summary>No jingle is chosen by grade.</summary>
    public WinSoundInfo? GetInfo(WinGrade grade) => null;

    /// <summary>Jackpots have no jingle here.</summary>
    public WinSoundInfo? GetJackpotInfo(int jackpotGrade) => null;

    public void Play(WinSoundInfo info)
    {
        if (info.sound.Exists())
        {
            info.sound.PlayWithDuration(info.duration);
            latestPlayTime = Clock.Now;
        }
        latestSoundInfo = info;
        if (info.useFadeOut)
            TurnMusicDown(info);
        if (info.stopSound.Exists())
        {
            info.stopSound.delay = info.duration;
            info.stopSound.Play();
        }
    }

    /// <summary>Cuts the jingle short.</summary>
    public void Stop()
    {
        if (latestSoundInfo is not { } info || !info.sound.Exists())
            return;
        latestSoundInfo = null;
        if (Clock.Now < latestPlayTime + info.duration)
        {
            info.sound.Stop();
            if (info.stopSound.Exists())
            {
                info.stopSound.Stop();
                info.stopSound.delay = 0;
                info.stopSound.Play();
            }
        }
        RestoreMusic(0);
    }

    protected override void Start()
    {
        slotMachine = GetComponentInParent<SlotMachine>();
        slotMachine?.OnWinCoins.Add(OnWinCoins);
    }

    /// <summary>The music outlives the machine.</summary>
    protected override void OnDisable() => RestoreMusic(0);

    protected override void OnDestroy() => slotMachine?.OnWinCoins.Remove(OnWinCoins);

    void OnWinCoins((long coins, float duration, WinGrade winGrade, bool coinInit) win)
    {
        if (win.duration != 0 && slotMachine!.winSoundInfo is { } info)
            Play(info);
        else
            Stop();
    }

    /// <summary>Music that is down already stays there for the new jingle.</summary>
    void TurnMusicDown(WinSoundInfo info)
    {
        restoring?.Stop();
        if (!isMusicDown)
            SoundSystem.Instance.TurnDownWholeVolume(DuckingDepth, bgmFadeOutDuration, info.fadeOutVol, SoundProofDepthType.Bgm);
        isMusicDown = true;
        restoring = StartRoutine(RestoreAtEnd(info.duration));
    }

    IEnumerator RestoreAtEnd(float duration)
    {
        float fadeIn = duration * bgmFadeInBlendingRatio;
        yield return Wait.Seconds(duration - fadeIn);
        RestoreMusic(fadeIn);
    }

    void RestoreMusic(float fadeIn)
    {
        restoring?.Stop();
        if (!isMusicDown)
            return;
        isMusicDown = false;
        SoundSystem.InstanceOrNull?.RestoreWholeVolume(DuckingDepth, fadeIn, 0, SoundProofDepthType.Bgm);
    }
}
