namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Short teases before the reels stop and before a big win. They come by chance, so that they don't give every result away.</summary>
public partial class SignalEffect : Component
{
    const float SoundFadeOut = 0.3f;

    public List<SpinSignalItem> spinList = [];
    public List<BigwinSignalItem> bigwinList = [];

    SlotMachine? slotMachine;

    SlotMachine Machine => slotMachine ??= GetComponentInParent<SlotMachine>()!;

    public IReadOnlyList<BaseSignalItem> GetItemList(SignalPosition position) => position == SignalPosition.Spin ? spinList : bigwinList;

    public BaseSignalItem? GetItem(SignalPosition position, string id) =>
        string.IsNullOrEmpty(id) ? null : GetItemList(position).FirstOrDefault(item => item.id == id);

    public BaseSignalItem? GetItem(SignalPosition position, int index) => GetItemList(position).ElementAtOrDefault(index);

    /// <summary>The next time the item is considered its first condition counts as met.</summary>
    public void ForcePlayOnce(SignalPosition position, string id) => GetItem(position, id)!.forcePlayOnce = true;

    public void ForcePlayOnce(SignalPosition position, int index) => GetItem(position, index)!.forcePlayOnce = true;

    /// <summary>Plays the first item that fits the coming result, and ends at once when none does.</summary>
    public IEnumerator Play(SignalPosition position)
    {
        bool isStarted = false;
        foreach (BaseSignalItem item in GetItemList(position).ToArray())
        {
            yield return Play(item, () => isStarted = true);
            if (isStarted)
                yield break;
        }
    }

    public IEnumerator Play(SignalPosition position, string id) => Play(GetItem(position, id), null);

    public IEnumerator Play(SignalPosition position, int index) => Play(GetItem(position, index), null);

    /// <summary>Ends when nobody has to wait for the item any longer; it may still show then.</summary>
    public IEnumerator Play(BaseSignalItem? item, Action? onStart)
    {
        if (item is null || !item.IsValid(Machine))
            yield break;
        if (item.routine is { IsDone: false })
            Stop(item);
        onStart?.Invoke();
        item.routine = StartRoutine(Show(item));
        yield return Wait.Seconds(item.delay);
        yield return Wait.Seconds(item.lifeTime);
    }

    public void Stop(SignalPosition position, string id) => Stop(GetItem(position, id));

    public void Stop(SignalPosition position, int index) => Stop(GetItem(position, index));

    public void Stop(BaseSignalItem? item)
    {
        if (item is null)
            return;
        item.routine?.Stop();
        item.routine = null;
        item.target.OrNull()?.SetActive(false);
        item.forcePlayOnce = false;
    }

    public void StopAll()
    {
        foreach (BaseSignalItem item in (IEnumerable<BaseSignalItem>)[.. spinList, .. bigwinList])
            Stop(item);
    }

    IEnumerator Show(BaseSignalItem item)
    {
        item.OnSignalStart.Invoke();
        item.target.OrNull()?.SetActive(false);
        yield return Wait.Seconds(item.delay);
        item.target.OrNull()?.SetActive(true);
        if (item.sound.Exists())
        {
            item.sound.fadeOut = 0;
            item.sound.Play();
        }
        yield return Wait.Seconds(item.duration);
        if (item.sound.Exists())
        {
            item.sound.fadeOut = SoundFadeOut;
            item.sound.Stop();
        }
        item.OnSignalEnd.Invoke();
        Stop(item);
    }
}
