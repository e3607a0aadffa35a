namespace Keltro.UI;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;

/// <summary>How icons take turns while a machine is played.</summary>
partial class MissionIconManager
{
    /// <summary>For a case that nobody has authored.</summary>
    const float UsualStay = 5;

    Routine? playRoutine;
    MissionIconManagerPlayType pending;

    /// <summary>Begins with the event's icon when the player has come for the event.</summary>
    void Register()
    {
        AddMissionIcons();
        bool isClicked = MyInfo.TidorBlitz.ConsumeMissionClicked();
        BaseMissionIcon? chosen = isClicked && !IsMissionIconsInLock ? missionIconsInPlay.Find(icon => icon.Type == MissionIconType.TidorBlitz) : null;
        ShowFirst(chosen ?? missionIconsInPlay[0]);
    }

    /// <summary>The daily mission gives way to the event's only when it has nothing more to tell.</summary>
    void AddMissionIcons()
    {
        bool hasEvent = MyInfo.TidorBlitz.LatestMissionSpinIndex != -1;
        bool isOver = MyInfo.DailyMission.DisplayInfo is { step: 0, unlockState: FeatureDisplayUnlockState.Unlock };
        missionIconsInPlay.Clear();
        if (!hasEvent || !isOver)
            missionIconsInPlay.Add(DailyMissionIcon);
        if (hasEvent)
            missionIconsInPlay.Add(GetIcon(MissionIconType.TidorBlitz));
        Renumber();
        BaseMissionIcon.ResetState();
    }

    void Renumber()
    {
        for (int i = 0; i < missionIconsInPlay.Count; i++)
            missionIconsInPlay[i].Index = i;
    }

    void ShowFirst(BaseMissionIcon icon)
    {
        shown = next = icon;
        ShowNext();
    }

    /// <summary>Once for each set-up, when the group is set up, shown and open.</summary>
    void CheckToPlay()
    {
        if (!isInShow || !isInSetup || beginOnce || IsMissionIconsInLock)
            return;
        beginOnce = true;
        Play(MissionIconManagerPlayType.BeginOnce);
    }

    void Play(MissionIconManagerPlayType playType)
    {
        StopPlaying();
        pending = playType;
        playRoutine = StartRoutine(TakeTurns());
    }

    void StopPlaying()
    {
        playRoutine?.Stop();
        playRoutine = null;
    }

    /// <summary>The time of the icon that is shown has run out, so there may be other missions.</summary>
    void OnTimeout()
    {
        int place = missionIconsInPlay.IndexOf(shown!);
        AddMissionIcons();
        bool isEvent = missionIconsInPlay.ElementAtOrDefault(place)?.Type == MissionIconType.TidorBlitz;
        ShowFirst(missionIconsInPlay[0]);
        Play(isEvent ? MissionIconManagerPlayType.SwitchOnce | MissionIconManagerPlayType.ResetOnce : MissionIconManagerPlayType.ResetOnce);
    }

    /// <summary>The last mission of a kind is done. An icon that is alone stays.</summary>
    void OnRemove(MissionIconType type)
    {
        if (missionIconsInPlay.Count < 2 || !missionIconsInPlay.Exists(icon => icon.Type == MissionIconType.TidorBlitz))
            return;
        if (missionIconsInPlay.Find(icon => icon.Type == type) is { } icon)
        {
            icon.Display!.Reset();
            missionIconsInPlay.Remove(icon);
        }
        Renumber();
        ShowFirst(missionIconsInPlay[0]);
        Play(MissionIconManagerPlayType.SwitchOnce);
    }

    IEnumerator TakeTurns()
    {
        while (true)
        {
            while (missionIconsInPlay.Count == 0 || missionIconsInPlay.Exists(icon => icon.Display!.IsInLock()))
                yield return null;
            if (Consume(MissionIconManagerPlayType.BeginOnce))
                yield return shown!.BeginRoutine();

            ShowNext();
            BaseMissionIcon current = shown!;
            if (Consume(MissionIconManagerPlayType.SwitchOnce) || hasSwitched)
            {
                yield return current.SwitchRoutine();
                if (current.IsInFull)
                    current.Full();
            }
            if (Consume(MissionIconManagerPlayType.ResetOnce))
                yield return current.ResetRoutine();
            yield return Stay(current);
        }
    }

    /// <summary>Until its time is over or another icon wants to be seen. While it plays something, its time stands still.</summary>
    IEnumerator Stay(BaseMissionIcon current)
    {
        for (float passed = 0; shown == next && passed <= GetDuration(current.Type); passed += current.IsActive ? 0 : Clock.Delta)
            yield return null;
        if (shown == next)
            next = missionIconsInPlay.ElementAtOrDefault(missionIconsInPlay.IndexOf(current) + 1);
        next ??= missionIconsInPlay[0];
    }

    float GetDuration(MissionIconType type)
    {
        bool isFull = false;
        foreach (BaseMissionIcon icon in missionIconsInPlay)
            isFull |= icon.Type == MissionIconType.TidorBlitz && icon.IsInFull;
        return allDurations.GetValueOrDefault((type, isFull ? MissionIconManagerState.FullOfTidorBlitz : MissionIconManagerState.Normal), UsualStay);
    }

    bool Consume(MissionIconManagerPlayType flag)
    {
        bool isSet = (pending & flag) != 0;
        pending &= ~flag;
        return isSet;
    }
}

public enum MissionIconManagerState
{
    Normal = 0,

    /// <summary>The event's mission is reached.</summary>
    FullOfTidorBlitz = 1,
}

/// <summary>What is to be played once when icons begin to take turns.</summary>
[Flags]
public enum MissionIconManagerPlayType
{
    None = 0,

    /// <summary>The mission is introduced.</summary>
    BeginOnce = 1,

    /// <summary>The first icon comes in as if it took another's place.</summary>
    SwitchOnce = 2,

    /// <summary>The missions are told to be new.</summary>
    ResetOnce = 4,
}

/// <summary>How long an icon stays in one case.</summary>
[AuthoredRecord]
public class MissionIconSpinDuration
{
    public MissionIconManagerState state;

    /// <summary>In seconds.</summary>
    public float duration = 5;
}
