namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>An effect in three parts: something shows at the start, something flies, something shows where it arrives.</summary>
public partial class MovableEffect : Component
{
    public enum State
    {
        StartEffect = 0,
        Move = 1,
        EndEffect = 2,
    }

    /// <summary>The parts and the seconds between them. Each part may be missing.</summary>
    [AuthoredRecord]
    public sealed class Preset
    {
        public float startDelay;
        public SceneObject? startEffect;

        /// <summary>Hides the start effect as the flight begins.</summary>
        public bool startEffectAutoDisable;
        public float moveDelay;
        public CurveMovement? movableEffect;

        /// <summary>Hides what flies as it arrives.</summary>
        public bool movableEffectAutoDisable;
        public float endDuration;
        public SceneObject? endEffect;

        /// <summary>Without the delay before the start.</summary>
        public float TotalDuration => moveDelay + (movableEffect.OrNull()?.duration ?? 0) + endDuration;
    }

    public List<Preset> presets = [];

    Preset? currentPreset;
    Action? onComplete;
    Action<State>? onStateChange;
    bool isQuit;

    public Preset? GetPreset() => GetPreset(0);

    public Preset? GetPreset(int index) => presets.ElementAtOrDefault(index);

    public void AddPreset(Preset preset)
    {
        if (!presets.Contains(preset))
            presets.Add(preset);
    }

    public void RemovePreset(Preset preset) => presets.Remove(preset);

    /// <summary>One play at a time: while it plays, further ones are ignored. On an inactive object a play is over at once.</summary>
    public void Play(int presetIndex, Vector3 from, Vector3 to, bool isLocalPosition, Action? onComplete, Action<State>? onStateChange)
    {
        if (currentPreset is not null || GetPreset(presetIndex) is not { } preset)
            return;
        (currentPreset, this.onComplete, this.onStateChange) = (preset, onComplete, onStateChange);
        if (StartRoutine(PlayRoutine(preset, from, to, isLocalPosition)).IsDone)
            Stop(false);
    }

    /// <summary>Ends the play now. Whoever started it is told as usual.</summary>
    /// <param name="ignoreEffectActivationReset">Leaves its parts as they are.</param>
    public void Stop(bool ignoreEffectActivationReset)
    {
        if (isQuit || currentPreset is not { } preset)
            return;
        Stop(preset, ignoreEffectActivationReset);
        currentPreset = null;
        Action? report = onComplete;
        onComplete = null;
        report?.Invoke();
    }

    public void Stop(Preset preset, bool ignoreEffectActivationReset)
    {
        preset.movableEffect.OrNull()?.Stop();
        StopAllRoutines();
        if (!ignoreEffectActivationReset)
            HideParts(preset);
    }

    protected override void Awake()
    {
        foreach (Preset preset in presets)
            HideParts(preset);
    }

    protected override void OnDisable() => Stop(false);

    protected override void OnApplicationQuit() => isQuit = true;

    IEnumerator PlayRoutine(Preset preset, Vector3 from, Vector3 to, bool isLocalPosition)
    {
        HideParts(preset);
        yield return Wait.Seconds(preset.startDelay);

        onStateChange?.Invoke(State.StartEffect);
        Show(preset.startEffect, from, isLocalPosition);
        yield return Wait.Seconds(preset.moveDelay);

        if (preset.startEffectAutoDisable)
            preset.startEffect.OrNull()?.SetActive(false);
        onStateChange?.Invoke(State.Move);
        if (preset.movableEffect.Exists())
        {
            Show(preset.movableEffect.SceneObject, from, isLocalPosition);
            yield return preset.movableEffect.WaitForMoveComplete(to, isLocalPosition);
            if (preset.movableEffectAutoDisable)
                preset.movableEffect.SceneObject.SetActive(false);
        }

        onStateChange?.Invoke(State.EndEffect);
        Show(preset.endEffect, to, isLocalPosition);
        yield return Wait.Seconds(preset.endDuration);
        Stop(false);
    }

    static void Show(SceneObject? part, Vector3 place, bool isLocalPosition)
    {
        if (!part.Exists())
            return;
        if (isLocalPosition)
            part.Transform.LocalPosition = place;
        else
            part.Transform.Position = place;
        part.SetActive(true);
    }

    static void HideParts(Preset preset)
    {
        preset.movableEffect.OrNull()?.SceneObject.SetActive(false);
        preset.startEffect.OrNull()?.SetActive(false);
        preset.endEffect.OrNull()?.SetActive(false);
    }
}
