namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>The respins of a link that one record has decided: a count of three that every new coin brings back, and the spin button.</summary>
public abstract class ReplayedLink : Component
{
    public const int DEFAULT_SPIN_COUNT = 3;

    /// <summary>Respins start by themselves.</summary>
    [NotAuthored] public bool autoSpin;
    [NotAuthored] public bool fastSpin;

    protected ReplayCells cells;
    protected bool isInitialize;
    /// <summary>Below 0 until someone has set it.</summary>
    protected int remainSpinCount = -1;
    /// <summary>The number of the running respin, from 1.</summary>
    protected int currentSpinOrder;

    bool isPlay;
    bool readyToSpin;
    bool isHit;

    /// <summary>Starts the next respin, or hurries the one that runs.</summary>
    public void StartSpin()
    {
        if (!isPlay)
            return;
        if (cells.Reels.IsBusy)
        {
            StopSpin();
            return;
        }
        if (remainSpinCount <= 0 || !readyToSpin)
            return;
        readyToSpin = false;
        cells.Reels.enableFastSpin = fastSpin;
        currentSpinOrder++;
        remainSpinCount--;
        cells.DelayFirstStop();
        isHit = BeginRespin();
        StartRoutine(cells.Spin());
    }

    /// <summary>The cells stop without waiting for each other.</summary>
    public void StopSpin()
    {
        if (isPlay)
            cells.Reels.ignoreInterval = true;
    }

    /// <summary>Until the count has run out or the grid is full. It has to be set before: most links begin with <see cref="Refill"/>.</summary>
    /// <param name="pause">Seconds before each respin that starts by itself.</param>
    protected IEnumerator PlayRespins(float pause = 0)
    {
        if (remainSpinCount < 0)
            Log.Error("The link plays no respin, since nothing has set their count: begin with Refill");
        currentSpinOrder = 0;
        isHit = false;
        isPlay = true;
        cells.Reels.OnStateEnd.Add(OnReelStateEnd);
        ShowHeldCoins();
        while (remainSpinCount > 0 && !IsFull())
        {
            readyToSpin = true;
            EnableButton(true);
            yield return Wait.Seconds(pause);
            while (readyToSpin)
            {
                if (autoSpin)
                    StartSpin();
                yield return null;
            }
            while (cells.Reels.IsBusy)
                yield return null;
            if (!isHit)
                continue;
            ShowHeldCoins();
            EnableButton(false);
            yield return Refill();
        }
        cells.Reels.OnStateEnd.Remove(OnReelStateEnd);
        isPlay = false;
        EnableButton(false);
    }

    /// <summary>What the coins pay that have landed until this respin, 0 on the spin's own grid. The bar counts it.</summary>
    protected virtual long WorthUntil(int respin) => 0;

    /// <summary>Shows the new count and plans the stops; answers whether a coin is going to land.</summary>
    protected abstract bool BeginRespin();

    /// <summary>Brings the count back.</summary>
    protected abstract IEnumerator Refill();

    protected abstract bool IsFull();

    protected abstract void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change);

    /// <summary>The player can start and hurry respins, but not what comes between them, nor the adding up.</summary>
    void EnableButton(bool value) => GetComponentInParent<SlotMachine>()?.DispatchEnableSpinButton(value);

    void ShowHeldCoins() => GetComponentInParent<SlotMachine>()?.MachineUI.OrNull()?.ShowHeldCoins(WorthUntil(currentSpinOrder));

    protected override void OnDisable()
    {
        isPlay = false;
        if (isInitialize)
            cells.Release();
    }
}
