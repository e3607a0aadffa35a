/*
 * Puts the bonuses of a spin on the vault symbols in view and pays them out one by one or summed
 * up. SetReelStripForVaultBonus stores each bonus as text at its place on the reel strip, and
 * GetVaultBonus reads it back from there, so the strip must be written before ResultVaultsBonus
 * runs. That routine sends a trail from each carrying symbol to its target and then pays: coins to
 * the win, spins to the free spin count, letters to the jackpot words. The trails come from the
 * pool that SetupVaultBonusTrailEffect fills beforehand. The flags of the running vaults decide
 * which symbols carry a bonus and in which way they are paid.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using System.Globalization;
using System.Numerics;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>What vault symbols carry in the red and green features, and how it is paid.</summary>
partial class SlotMachine1049
{
    /// <summary>
    /// Letters are paid one symbol after another, so few of their trails are under way at once.
    /// Coins and spins can fly together and use TrailPoolSize.
    /// </summary>
    const int LetterPoolSize = 3;

    /// <summary>Coins, extra spins, and the letters of each jackpot.</summary>
    public VaultBonusMovableEffect1049[] vaultBonusTrailEffectRefs = [];

    public float jackpotWinAnimDelay = 0.3f;
    public float jackpotWinAnimDuration = 1;
    public float jackpotToIdleAnimDuration1 = 0.15f;
    public float jackpotToIdleAnimDuration2 = 0.85f;
    public float purpleVaultBonusScale = 0.6f;
    public float resultRedOpenDuration = 0.5f;
    public float resultRedBonusDuration = 0.5f;
    public float resultPurpleAndGreenBonusDuration = 0.5f;
    public float resultBonusWinCoinsDuration = 0.5f;
    public float resultBonusWinCoinsDelay = 0.2f;
    public float resultBonusWinExtraDelay = 0.3f;
    public float resultBonusWinJackpotDelay = 0.3f;
    public float vaultResultEndDelay = 0.2f;
    public SoundPlayer vaultBonusTrailStartSFX;
    public SoundPlayer vaultBonusTrailEndSFX;

    readonly Dictionary<Symbol, VaultSymbol1049> vaultSymbolCache = [];
    SceneObjectPoolGroup<VaultBonusMovableEffect1049> vaultBonusTrailEffectPool = null!;
    /// <summary>
    /// The total of free spins last shown, raised with each extra spin bonus that is paid.
    /// </summary>
    int freespinTotalCountWhenSpinStart;

    /// <summary>
    /// The form is type:value:origin, such as ExtraSpin:5:5. The value is text for the symbol and
    /// the origin is the number that counts in paying. A colon inside the value would make a fourth
    /// part, and the bonus would be read back as None.
    /// </summary>
    public static string ConvertVaultBonusToReelStripValue(BonusVaultSymbolInfo1049 bonus) =>
        string.Create(CultureInfo.InvariantCulture, $"{bonus.vaultBonusType}:{bonus.value}:{bonus.origin}");

    /// <summary>
    /// Null, a wrong number of parts, an unknown type name or an origin that is no whole number all
    /// give None with origin 0, so callers need no null check. IsDefined comes before Parse because
    /// Parse throws on an unknown name.
    /// </summary>
    public static BonusVaultSymbolInfo1049 ConvertReelStripValueToVaultBonus(string? value) =>
        value?.Split(':') is [var name, var text, var number] && Enum.IsDefined(typeof(VaultBonusType), name) && long.TryParse(number, CultureInfo.InvariantCulture, out long origin)
            ? new(Enum.Parse<VaultBonusType>(name), text, origin)
            : new(VaultBonusType.None, "", 0);

    void SetupVaultBonusTrailEffect()
    {
        vaultBonusTrailEffectPool = new(vaultTrailRoot);
        foreach ((int index, VaultBonusMovableEffect1049 template) in vaultBonusTrailEffectRefs.Index())
        {
            // The array follows the order of VaultBonusType from DP on, so entry 0 is the trail
            // for DP. The name of the type becomes the key under which PlayVaultBonusTrailEffect
            // asks for a trail.
            VaultBonusType type = VaultBonusType.DP + index;
            vaultBonusTrailEffectPool.Add($"{type}", template, IsJackpotBonusType(type) ? LetterPoolSize : TrailPoolSize, true);
        }
    }

    /// <summary>
    /// The component is looked up once for each symbol object and then kept, as the same symbols
    /// are asked for again and again.
    /// </summary>
    VaultSymbol1049 GetVaultSymbol(Symbol symbol) =>
        vaultSymbolCache.TryGetValue(symbol, out VaultSymbol1049? known) ? known : vaultSymbolCache[symbol] = symbol.GetComponent<VaultSymbol1049>()!;

    /// <summary>
    /// Row 0 lies at the stop index itself: with a stop at 12, row 3 is place 15. The spin result
    /// must be known before this is called.
    /// </summary>
    int GetStripIndex(ReelCell cell) => Info.SpinResult.GetStopInfo(cell.Column, 0).stopIndexOnReelStrip + cell.Row;

    BonusVaultSymbolInfo1049 GetVaultBonus(ReelCell cell) => ConvertReelStripValueToVaultBonus(cell.Reel.reelStrip.GetValue(GetStripIndex(cell)));

    /// <summary>Every place that comes into view is written, so that no bonus of an earlier spin shows again.</summary>
    void SetReelStripForVaultBonus()
    {
        // Without the red or the green feature the count is 0, and the loop only clears.
        int next = 0, count = isRedVaultFeatureOn || isGreenVaultFeatureOn ? CurrentFeatureInfo.GetBonusVaultSymbolCount() : 0;
        foreach (ReelCell cell in ReelCell.AllOf(GetCurrentReelGroup()))
        {
            int place = GetStripIndex(cell);
            string id = cell.Reel.reelStrip.GetID(place);
            // Bonuses are dealt out in the order of the cells, and next moves on only when a cell
            // takes one. With two bonuses and three golden vaults in view, the third gets null.
            // Green vaults take part only while the green feature runs.
            bool carries = next < count && (id == ID_SYMBOL_VAULT_GOLDEN || isGreenVaultFeatureOn && id == ID_SYMBOL_VAULT_GREEN);
            cell.Reel.reelStrip.SetValue(place, carries ? ConvertVaultBonusToReelStripValue(CurrentFeatureInfo.GetBonusVaultSymbol(next++)) : null);
        }
    }

    void ShowVaultSymbolBonus(float delay, Symbol symbol, BonusVaultSymbolInfo1049 bonus)
    {
        float scale = isPurpleVaultFeatureOn ? purpleVaultBonusScale : 1;
        if (delay > 0)
            GetVaultSymbol(symbol).SetWithDelay(delay, bonus.vaultBonusType, bonus.value, bonus.origin, scale);
        else
            GetVaultSymbol(symbol).Set(bonus.vaultBonusType, bonus.value, bonus.origin, scale);
    }

    void ResetVaultBonusSymbols()
    {
        foreach (ReelCell cell in ListVaultCells())
            GetVaultSymbol(cell.Landed).HideAllItems();
    }

    /// <summary>
    /// Each path has to end in onComplete, because FlyBonuses waits for it. When the pool has no
    /// trail to give, it is called at once and the bonus is paid without a flight.
    /// </summary>
    void PlayVaultBonusTrailEffect(Symbol symbol, BonusVaultSymbolInfo1049 info, Action onComplete)
    {
        string id = $"{info.vaultBonusType}";
        if (vaultBonusTrailEffectPool.Get(id) is not { } trail)
        {
            onComplete();
            return;
        }
        // For a letter, origin is its position in the word of the jackpot and not an amount.
        Vector2 target = info.vaultBonusType switch
        {
            VaultBonusType.ExtraSpin => MachineUI?.GetFreeSpinPosition() ?? default,
            VaultBonusType.DP => MachineUI?.GetTotalWinCoinsPosition() ?? default,
            _ => expandedJackpotHUD.GetJackpotPosition(ConvertVaultBonusTypeToJackpot(info.vaultBonusType), (int)info.origin),
        };
        trail.Bonus.Set(info.vaultBonusType, info.value, info.origin);
        trail.Effect.Play(symbol.Transform.Position, new Vector3(target, 0), () => vaultBonusTrailEffectPool.Return(id, trail), state =>
        {
            if (state == MovableEffect.State.Move)
                vaultBonusTrailStartSFX.Play();
            if (state != MovableEffect.State.EndEffect)
                return;
            vaultBonusTrailEndSFX.Play();
            onComplete();
        });
    }

    IEnumerator ResultVaultsBonus()
    {
        if (!isRedVaultFeatureOn && !isGreenVaultFeatureOn)
            yield break;
        // Pays column by column, and within a column from the highest row number down.
        ReelCell[] cells = [.. ListVaultCells().OrderBy(cell => cell.Column).ThenByDescending(cell => cell.Row)];
        // A forced stop pays everything together, except with the red vault, where each door has
        // to open and each letter has to be lit in turn.
        if (IsForceStop && !isRedVaultFeatureOn)
            yield return ResultVaultBonusAll(cells);
        else
            foreach (ReelCell cell in cells)
                yield return ResultVaultBonusBySymbol(cell);
        if (Array.Exists(cells, cell => GetVaultBonus(cell).vaultBonusType != VaultBonusType.None))
            yield return Hold(vaultResultEndDelay);
    }

    IEnumerator ResultVaultBonusBySymbol(ReelCell cell)
    {
        BonusVaultSymbolInfo1049 bonus = GetVaultBonus(cell);
        if (isRedVaultFeatureOn)
        {
            vaultSymbolFullOpenSFX.Play();
            OpenVaultSymbol(cell.Landed, GetValidVaultDoorOpenType());
            yield return Hold(resultRedOpenDuration);
            ShowVaultSymbolBonus(0, cell.Landed, bonus);
        }
        yield return Hold(isRedVaultFeatureOn ? resultRedBonusDuration : resultPurpleAndGreenBonusDuration);
        // With the red vault, a symbol without a bonus has still opened its door and taken its
        // pauses by now. It only has nothing to pay.
        if (bonus.vaultBonusType == VaultBonusType.None)
            yield break;
        yield return FlyBonuses([cell]);
        yield return bonus.vaultBonusType switch
        {
            VaultBonusType.ExtraSpin => ResultVaultBonusFreeGame(bonus.origin),
            VaultBonusType.DP => ResultVaultBonusDP(bonus.origin),
            _ => ResultVaultBonusJackpot(bonus),
        };
    }

    /// <summary>
    /// Adds up each type and pays its sum once, coins and spins side by side. Coins of 100 and 200
    /// fly as two trails and pay 300 in one step, while an extra spin is added in parallel. Letters
    /// are not handled, which fits because the caller comes here only without the red vault.
    /// </summary>
    IEnumerator ResultVaultBonusAll(ReelCell[] cells)
    {
        yield return Hold(resultPurpleAndGreenBonusDuration);
        yield return RoutineGroup.Create(this, PayAll(VaultBonusType.DP, ResultVaultBonusDP), PayAll(VaultBonusType.ExtraSpin, ResultVaultBonusFreeGame)).Parallel();

        IEnumerator PayAll(VaultBonusType type, Func<long, IEnumerator> pay)
        {
            ReelCell[] carriers = Array.FindAll(cells, cell => GetVaultBonus(cell).vaultBonusType == type);
            long sum = carriers.Sum(cell => GetVaultBonus(cell).origin);
            // This also keeps FlyBonuses from being called with no cells, where nothing would end
            // its wait.
            if (sum < 1)
                yield break;
            yield return FlyBonuses(carriers);
            yield return pay(sum);
        }
    }

    /// <summary>Until the first has arrived.</summary>
    IEnumerator FlyBonuses(ReelCell[] cells)
    {
        // One flag for all the trails: the first arrival ends the wait, and the others fly on
        // while the payment begins.
        bool hasArrived = false;
        foreach (ReelCell cell in cells)
            PlayVaultBonusTrailEffect(cell.Landed, GetVaultBonus(cell), () => hasArrived = true);
        while (!hasArrived)
            yield return null;
    }

    /// <summary>
    /// Starts from the total on display, so that payments in a row build on each other, or from 0
    /// when there is no MachineUI.
    /// </summary>
    long AddToShownTotal(long coins) => (MachineUI?.GetTotalWinCoins() ?? 0) + coins;

    IEnumerator ResultVaultBonusDP(long winCoin)
    {
        ShowWin(winCoin, AddToShownTotal(winCoin), resultBonusWinCoinsDuration, WinGrade.Normal);
        yield return Hold(resultBonusWinCoinsDelay);
    }

    IEnumerator ResultVaultBonusFreeGame(long extraSpinCount)
    {
        // The running total is kept in the field so that several bonuses of one spin add up: from
        // 8, bonuses of 2 and 1 show 10 and then 11.
        freespinTotalCountWhenSpinStart += (int)extraSpinCount;
        DispatchChangeFreespins(Info.FreespinCurrentCount, freespinTotalCountWhenSpinStart);
        yield return Hold(resultBonusWinExtraDelay);
    }

    IEnumerator ResultVaultBonusJackpot(BonusVaultSymbolInfo1049 info)
    {
        Jackpot jackpot = ConvertVaultBonusTypeToJackpot(info.vaultBonusType);
        // The letter must be lit before the word is tested, or the last letter could not complete
        // it. A complete word also needs its win in the spin result, which supplies the coins.
        // Otherwise only the letter is lit.
        expandedJackpotHUD.SetJackpotActive(jackpot, (int)info.origin, true);
        if (expandedJackpotHUD.IsJackpotTriggered(jackpot) && Info.SpinResult.Wins.FirstOrDefault(won => won.jackpot == (int)jackpot) is { } win)
        {
            yield return Hold(jackpotWinAnimDelay);
            expandedJackpotHUD.WinAnimation(jackpot);
            yield return Hold(jackpotWinAnimDuration);
            yield return HitJackpot((int)jackpot, win.winCoins, AddToShownTotal(win.winCoins));
            expandedJackpotHUD.IdleAnimation(jackpot);
            yield return Hold(jackpotToIdleAnimDuration1);
            // Darkens the word once its win has been shown, so that spelling starts over from the
            // first letter.
            expandedJackpotHUD.SetAllJackpotsActive(jackpot, false);
            yield return Hold(jackpotToIdleAnimDuration2);
        }
        yield return Hold(resultBonusWinJackpotDelay);
    }

    IEnumerator HitJackpot(int jackpotGrade, long winCoins, long totalWinCoins)
    {
        yield return Hold(jackpotHitDelayTime);
        // The coins are added only after the popup has closed, since the routine waits here.
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1049>(POPUP_JACKPOT_1049, popup => popup.Open(jackpotGrade, winCoins), dimming: 0));
        DispatchJackpotClosed(winCoins, jackpotGrade);
        ShowWin(winCoins, totalWinCoins, winCoinDuration, WinGrade.None);
        yield return WaitForSeconds(winCoinDuration);
        // Repeats the same amounts with a duration of 0 once the counting has had its time.
        ShowWin(winCoins, totalWinCoins, 0, WinGrade.None);
    }
}
