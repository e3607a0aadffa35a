namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using RespinResultType = Machine.SlotMachineInfo.RespinResultType;

/// <summary>The win of the spin, the win of the series, and the coins that rain for them.</summary>
partial class BottomUI
{
    const float FadeTime = 0.3f;

    /// <summary>One thing goes, then the other comes.</summary>
    const float FadeOutDelay = 0.3f;
    const float FadeInDelay = 0.6f;

    /// <summary>The last total that the machine has told.</summary>
    long toldTotal;

    /// <summary>What lies on the grid of a running link.</summary>
    long heldCoins;

    /// <summary>The most that a feature has added up since then.</summary>
    long featureCoins;

    /// <summary>How often the machine has told a win, be it of the spin or of the series.</summary>
    public int ToldWins { get; private set; }

    /// <summary>The win of a single spin has a number of its own only where the total goes on growing.</summary>
    bool CountsSingleSpins => slotMachine.Info is { IsFreespinEnd: true } or { IsFreespin: true, IsFreespinStart: false }
        or { CurrentRespinResultType: RespinResultType.AllSpins, IsRespinEnd: true }
        or { CurrentRespinResultType: RespinResultType.AllSpins, IsRespin: true, IsRespinStart: false };

    /// <param name="coinInit">The number starts from 0.</param>
    public void SetCurrentWinCoins(long coins, float duration, WinGrade winGrade, bool coinInit)
    {
        ToldWins++;
        StopCoinShower();
        if (!CountsSingleSpins)
        {
            SetCurrentWinVisual(CurrentWinVisualType.Image);
        }
        else if (coins == 0)
        {
            SetCurrentWinVisual(CurrentWinVisualType.Image);
            return;
        }
        else
        {
            SetCurrentWinVisual(CurrentWinVisualType.Coins);
            if (coinInit)
                SetNumber(currentWinCoins, 0);
            SetNumber(currentWinCoins, coins, duration, "+ ");
        }
        if (coins <= 0 || duration <= 0)
            return;
        if (winGrade == WinGrade.Mini)
            PlayCoinShower(duration);
        else if (winGrade == WinGrade.Normal)
            winCoinEffect.Restart();
    }

    /// <summary>Free spins begin with an empty total; elsewhere the summary takes the place of none.</summary>
    public void SetTotalWinCoins(long coins, float duration)
    {
        ToldWins++;
        toldTotal = coins;
        featureCoins = 0;
        // Each respin of a link begins a total, which would hide what the link has already.
        if (coins == 0 && heldCoins > 0)
            return;
        heldCoins = 0;
        // The spin that wins them isn't one of them yet. Some machines clear the bar only after its answer has come.
        SlotMachineInfo info = slotMachine.Info;
        bool isInFreespins = info.IsFreespin && !(info.IsFreespinStart && slotMachine.CurrentReelMode == ReelMode.Regular);
        if (coins == 0 && !isInFreespins)
        {
            SetTotalWinVisual(TotalWinVisualType.Summary);
            return;
        }
        SetTotalWinVisual(TotalWinVisualType.Coins);
        SetNumber(totalWinCoins, coins, coins == 0 ? 0 : duration);
        if (coins == 0)
            totalWinCoins.Content = "";
    }

    /// <summary>
    /// Counts along while a feature adds up what it has won, and stays there while a popup counts a part or all of it once more. The
    /// machine tells the whole total at its end.
    /// </summary>
    public void ShowFeatureSum(long coins)
    {
        featureCoins = Math.Max(featureCoins, Math.Min(coins, slotMachine.Info.TotalWinCoins - toldTotal));
        long sum = toldTotal + Math.Max(heldCoins, featureCoins);
        if (sum == 0)
            return;
        SetTotalWinVisual(TotalWinVisualType.Coins);
        SetNumber(totalWinCoins, sum);
    }

    /// <summary>Counts what a link holds so far, which it adds up at its end.</summary>
    public void ShowHeldCoins(long coins)
    {
        heldCoins = coins;
        if (coins > 0)
            ShowFeatureSum(coins);
    }

    public long GetTotalWinCoins() => totalWinCoins.GetNumber();

    public Vector2 GetTotalWinCoinsPosition() => PlaceOf(totalWinCoins);

    public Vector2 GetFreeSpinPosition() => PlaceOf(FreeSpinText);

    void SetCurrentWinVisual(CurrentWinVisualType type)
    {
        Tweens.Kill(totalWinImage);
        Tweens.Kill(currentWinCoins);
        bool showsCoins = type == CurrentWinVisualType.Coins, hasCoins = currentWinCoins.GetNumber() != 0;
        totalWinImage.SceneObject.SetActive(!showsCoins);
        totalWinImage.Color = totalWinImage.Color.WithAlpha(hasCoins ? 0 : 1);
        if (showsCoins)
        {
            currentWinCoins.SetAlpha(1);
            currentWinCoins.SceneObject.SetActive(true);
        }
        else if (hasCoins)
        {
            totalWinImage.TweenFade(1, FadeTime).SetDelay(FadeInDelay).SetEase(Ease.Linear);
            currentWinCoins.TweenFade(0, FadeTime).SetDelay(FadeOutDelay).SetEase(Ease.Linear).OnComplete(ClearCurrentWin);
        }
        else
        {
            currentWinCoins.SceneObject.SetActive(false);
        }
    }

    void ClearCurrentWin()
    {
        SetNumber(currentWinCoins, 0);
        currentWinCoins.SceneObject.SetActive(false);
    }

    /// <summary>A machine that doesn't update the summary keeps it to itself.</summary>
    void SetTotalWinVisual(TotalWinVisualType type)
    {
        bool updatesSummary = slotMachine.updateSummary, hasCoins = totalWinCoins.GetNumber() != 0;
        Tweens.Kill(winCoinsRoot);
        if (updatesSummary)
            Tweens.Kill(summaryRoot);
        if (type == TotalWinVisualType.Coins)
        {
            if (updatesSummary)
                summaryRoot.SceneObject.SetActive(false);
            winCoinsRoot.alpha = 1;
            winCoinsRoot.SceneObject.SetActive(true);
            return;
        }
        if (!hasCoins)
        {
            winCoinsRoot.SceneObject.SetActive(false);
            summaryRoot.alpha = 1;
            summaryRoot.SceneObject.SetActive(true);
            return;
        }
        winCoinsRoot.alpha = 1;
        winCoinsRoot.TweenFade(0, FadeTime).SetDelay(FadeOutDelay).SetEase(Ease.Linear).OnComplete(ClearTotalWin);
        if (!updatesSummary)
            return;
        summaryRoot.SceneObject.SetActive(true);
        summaryRoot.alpha = 0;
        summaryRoot.TweenFade(1, FadeTime).SetDelay(FadeInDelay).SetEase(Ease.Linear);
    }

    void ClearTotalWin()
    {
        SetNumber(totalWinCoins, 0);
        winCoinsRoot.SceneObject.SetActive(false);
    }

    /// <summary>The jingle of a win takes the place of the shower's own sound.</summary>
    void PlayCoinShower(float duration)
    {
        winCoinShowerBgEffect.Restart();
        winCoinShowerEffect.SetActive(true);
        foreach (Particles particles in winCoinShowerParticles)
        {
            particles.SceneObject.Restart();
            particles.Stop();
            particles.duration = particles.simulationSpeed * duration;
            particles.deactivateAtEnd = true;
            particles.Play();
        }
        if (slotMachine.winSoundInfo is null)
            coinShowerSFX.Play();
    }

    void StopCoinShower()
    {
        if (!winCoinShowerEffect.ActiveSelf)
            return;
        winCoinShowerBgEffect.SetActive(false);
        foreach (Particles particles in winCoinShowerParticles)
            particles.Stop();
        coinShowerSFX.Stop();
    }
}
