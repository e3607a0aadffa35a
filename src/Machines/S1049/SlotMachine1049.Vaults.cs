/*
 * Opens vault symbols as their reels land and flies a trail from each coloured one to its vault on
 * the HUD. In the plain game OnReelStateEndHandler starts both steps; with the green or purple
 * feature it only opens the doors, and ResultStartState later calls HitAndTrailVaultSymbols to
 * release the gold. vaultTrailEffectCounts links the two ends: it goes up when a reel lands and
 * down in LandInVault, so a count above zero means that a trail is flying or still due. With the
 * red feature on, none of these trails run.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Vault symbols open, and send their gold to the vault of their colour.</summary>
partial class SlotMachine1049
{
    const int TrailPoolSize = 5;

    public VaultHUD1049 vaultHUD;
    public SceneObject vaultTrailRoot;

    /// <summary>Purple, red, green.</summary>
    public MovableEffect[] vaultTrailEffectRefs = [];

    public float vaultHalfFullOpenAfterDelay = 0.35f;
    public float hitPurpleAndGreenStartDelay = 0.5f;
    public float hitPurpleAndGreenBonusDelay = 0.15f;
    public float hitPurpleInterval = 0.3f;
    public float hitGreenInterval = 0.7f;
    public float vaultFullOpenBonusDelay = 0.5f;
    public float vaultFullOpenDelay = 0.5f;
    public float vaultCoinHitDuration = 0.3f;
    public SoundPlayer vaultSymbolTrailSFX;
    public SoundPlayer vaultSymbolOpenSFX;
    public SoundPlayer vaultSymbolFullOpenSFX;
    public SoundPlayer vaultSymbolTriggerSFX;
    public SoundPlayer goldenVaultSymbolAppearSFX;
    public SoundPlayer redVaultSymbolAppearSFX;
    public SoundPlayer purpleVaultSymbolAppearSFX;
    public SoundPlayer greenVaultSymbolAppearSFX;

    /// <summary>
    /// Trails still to land, by colour. ResetVaultTrailEffectCount must have made the keys before a
    /// symbol is counted, or the increment would throw.
    /// </summary>
    readonly Dictionary<VaultFeature, int> vaultTrailEffectCounts = [];
    SceneObjectPoolGroup<MovableEffect> vaultTrailEffectPool = null!;

    bool IsVaultTrailEffectPlaying => vaultTrailEffectCounts.Values.Any(count => count >= 1);

    /// <summary>
    /// Green decides when both features are on.
    /// </summary>
    float HitInterval => isGreenVaultFeatureOn ? hitGreenInterval : hitPurpleInterval;

    static void OpenVaultSymbol(Symbol symbol, VaultDoorOpenType vaultDoorOpenType)
    {
        (SymbolVisualType opening, SymbolVisualType resting) =
            vaultDoorOpenType == VaultDoorOpenType.Half ? (VISUAL_VAULT_OPEN, VISUAL_VAULT_IDLE) : (VISUAL_VAULT_OPEN_FULL, VISUAL_VAULT_IDLE_FULL);
        SymbolVisualType shown = symbol.currentVisual.visualType;
        // A symbol that already shows this kind of opening, or has been closed, is left alone. One
        // resting half open can still be opened fully.
        if (!symbol.isBonus || shown == opening || shown == resting || shown == VISUAL_VAULT_CLOSE)
            return;
        symbol.SetVisual(opening, 0);
        symbol.SetVisual(resting, 0);
    }

    void SetupVaultTrailEffect()
    {
        ResetVaultTrailEffectCount();
        vaultTrailEffectPool = new(vaultTrailRoot);
        // The templates are paired by position, in an order that differs from VaultColors. Zip
        // stops at the shorter list, so a missing template leaves its colour without a pool. The
        // colour's name is the key that PlayVaultTrailEffect asks for.
        foreach ((VaultFeature color, MovableEffect template) in new[] { VaultFeature.Purple, VaultFeature.Red, VaultFeature.Green }.Zip(vaultTrailEffectRefs))
            vaultTrailEffectPool.Add($"{color}", template, TrailPoolSize, true);
    }

    void ResetVaultTrailEffectCount()
    {
        foreach (VaultFeature color in VaultColors)
            vaultTrailEffectCounts[color] = 0;
    }

    /// <summary>
    /// Puts the vaults on the HUD at the steps in the feature info, with no trail involved.
    /// </summary>
    void SkipVaults(bool force)
    {
        foreach (VaultFeature color in VaultColors)
            vaultHUD.Skip(color, CurrentFeatureInfo.GetVaultPot(color).currentStep, force);
    }

    VaultDoorOpenType GetValidVaultDoorOpenType() => CurrentReelMode == ReelMode.Regular ? VaultDoorOpenType.Half : VaultDoorOpenType.Full;

    /// <summary>
    /// Evaluated anew at each enumeration, so after a wait it reflects what the reels hold then.
    /// Golden vaults are included.
    /// </summary>
    IEnumerable<ReelCell> ListVaultCells() => ReelCell.AllOf(GetCurrentReelGroup()).Where(cell => cell.Landed.isBonus);

    IEnumerable<ReelCell> ListVaultCells(int reelIndex) => ListVaultCells().Where(cell => cell.Column == reelIndex);

    bool ContainsVaultSymbols() => ListVaultCells().Any();

    bool ContainsVaultSymbolsAtReel(int reelIndex) => ListVaultCells(reelIndex).Any();

    void OnReelStateEndHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        // The handler listens to both the normal and the expanded reels, so a reel that isn't
        // shown must be ignored, and so must a nudged column.
        if (state is not (ReelState.Slowdown or ReelState.Bounce) || !reel.SceneObject.ActiveInHierarchy || CurrentFeatureInfo.IsNudge(reelIndex))
            return;
        if (state == ReelState.Slowdown)
        {
            foreach (ReelCell cell in ListVaultCells(reelIndex))
                GetAppearSound(cell.Landed.id).Play();
        }
        else if (!isRedVaultFeatureOn && ContainsVaultSymbolsAtReel(reelIndex))
        {
            // Counted before the opening delay starts, so that anyone waiting for the trails
            // already sees them as pending. Two red symbols on this reel make the red count 2.
            UpdateVaultTrailEffectCountByReel(reelIndex);
            StartRoutine(isGreenVaultFeatureOn || isPurpleVaultFeatureOn
                ? OpenVaultSymbolsByReel(vaultFullOpenDelay, reelIndex, GetValidVaultDoorOpenType())
                : OpenVaultSymbolsAndPlayTrailEffect(vaultFullOpenDelay, reelIndex, GetValidVaultDoorOpenType()));
        }
    }

    SoundPlayer GetAppearSound(string id) => ConvertSymbolIdToVaultFeature(id) switch
    {
        VaultFeature.Red => redVaultSymbolAppearSFX,
        VaultFeature.Green => greenVaultSymbolAppearSFX,
        VaultFeature.Purple => purpleVaultSymbolAppearSFX,
        _ => goldenVaultSymbolAppearSFX,
    };

    void UpdateVaultTrailEffectCountByReel(int reelIndex)
    {
        // Golden symbols have no vault to fly to, and counting them would leave a number that no
        // landing takes down.
        foreach (ReelCell cell in ListVaultCells(reelIndex))
            if (ConvertSymbolIdToVaultFeature(cell.Landed.id) is not VaultFeature.None and var color)
                vaultTrailEffectCounts[color]++;
    }

    IEnumerator OpenVaultSymbolsByReel(float delay, int reelIndex, VaultDoorOpenType vaultDoorOpenType)
    {
        if (delay > 0)
            yield return Hold(delay);
        foreach (ReelCell cell in ListVaultCells(reelIndex))
        {
            OpenVaultSymbol(cell.Landed, vaultDoorOpenType);
            (vaultDoorOpenType == VaultDoorOpenType.Half ? vaultSymbolOpenSFX : vaultSymbolFullOpenSFX).Play();
            // A fully open door first shows plain gold; HitAndTrailVaultSymbolsForResultStart puts
            // the real bonus in its place.
            if (vaultDoorOpenType == VaultDoorOpenType.Full)
                ShowVaultSymbolBonus(vaultFullOpenBonusDelay, cell.Landed, new(VaultBonusType.Gold, "", 0));
        }
    }

    IEnumerator OpenVaultSymbolsAndPlayTrailEffect(float delay, int reelIndex, VaultDoorOpenType vaultDoorOpenType)
    {
        yield return OpenVaultSymbolsByReel(delay, reelIndex, vaultDoorOpenType);
        yield return Hold(vaultHalfFullOpenAfterDelay);
        PlayVaultTrailEffectByReel(reelIndex);
    }

    void PlayVaultTrailEffectByReel(int reelIndex)
    {
        if (reelIndex >= Info.SpinResult.ReelStopInfoList.Count)
            return;
        foreach (ReelCell cell in ListVaultCells(reelIndex))
            PlayVaultTrailEffect(cell.Landed, GetVaultBonus(cell));
    }

    void PlayVaultTrailEffect(Symbol symbol, BonusVaultSymbolInfo1049 bonusVaultSymbolInfo)
    {
        VaultFeature color = ConvertSymbolIdToVaultFeature(symbol.id);
        // No pool is added for None, the colour of a golden symbol, and without an effect there is
        // no sound either.
        if (vaultTrailEffectPool.Get($"{color}") is not { } effect)
            return;
        vaultSymbolTrailSFX.Play();
        effect.Play(symbol.Transform.Position, new Vector3(vaultHUD.GetVaultPosition(color), 0), () => vaultTrailEffectPool.Return($"{color}", effect), state =>
        {
            // The state callback can report other states as well; the vault reacts once the trail
            // has reached its end effect.
            if (state != MovableEffect.State.EndEffect)
                return;
            // In free spins a vault that held nothing shuts again, and OpenVaultSymbol then leaves
            // it shut.
            if (CurrentReelMode == ReelMode.Free && bonusVaultSymbolInfo.vaultBonusType == VaultBonusType.None)
                symbol.SetVisual(VISUAL_VAULT_CLOSE, 0);
            LandInVault(color);
        });
    }

    /// <summary>Only the last trail of a colour shows what the spin has done to its vault.</summary>
    void LandInVault(VaultFeature color)
    {
        // With two red trails the count goes 2, 1, 0: the first just hits the vault, and the
        // second may raise its step. The pot is still that of this spin, because ResultEndState
        // waits for these trails before the next one.
        bool isLast = --vaultTrailEffectCounts[color] == 0;
        VaultPotInfo1049 pot = CurrentFeatureInfo.GetVaultPot(color);
        if (!pot.isMaxStep)
        {
            if (isLast && pot.isUpgrade)
                vaultHUD.UpgradeStep(color, pot.currentStep);
            else
                vaultHUD.Hit(color);
        }
        else if (isLast)
        {
            // The step must be read before Skip sets it. The trigger sound is kept for a vault
            // that has just become full, not one that was full already.
            if (vaultHUD.GetCurrentStep(color) != VaultHUD1049.MAX_STEP)
                vaultSymbolTriggerSFX.Play();
            vaultHUD.Skip(color, VaultHUD1049.MAX_STEP, false);
        }
    }

    IEnumerator WaitForEndOfVaultTrailEffect()
    {
        while (IsVaultTrailEffectPlaying)
            yield return null;
    }

    /// <summary>In the green and purple features the open vault symbols give up their gold reel by reel, or all at once for a player in a hurry.</summary>
    IEnumerator HitAndTrailVaultSymbols()
    {
        yield return Hold(hitPurpleAndGreenStartDelay);
        // The map trails finish first, so the two kinds of trail don't overlap here.
        yield return WaitForEndOfMapTrailEffect();
        yield return WaitForEndOfSymbolsSkeletonAnimation(isPurpleVaultFeatureOn ? VAULT_HALF_DOOR_OPEN_ANIM_NAME : VAULT_DOOR_OPEN_ANIM_NAME, 0);
        foreach (int reel in Enumerable.Range(0, reelGroup.Column).Where(ContainsVaultSymbolsAtReel))
        {
            Routine hit = StartRoutine(HitAndTrailVaultSymbolsForResultStart(reel));
            // A forced stop may come in the middle of the loop; the reels that remain then start
            // together.
            if (!IsForceStop)
                yield return hit;
        }
        // One shared wait replaces those skipped above. It is as long as a single reel's sequence:
        // 0.7 + 0.3 + 0.15 = 1.15 seconds by default with green, 0.75 with purple alone.
        if (IsForceStop)
            yield return WaitForSeconds(HitInterval + vaultCoinHitDuration + hitPurpleAndGreenBonusDelay);
        yield return WaitForEndOfVaultTrailEffect();
    }

    /// <summary>
    /// Plays one reel: the gold is struck, hidden and sent off as a trail, and then the bonus
    /// appears where it was. The gold has to be hidden before the bonus is shown, as both use the
    /// same symbol.
    /// </summary>
    IEnumerator HitAndTrailVaultSymbolsForResultStart(int reelIndex)
    {
        foreach (ReelCell cell in ListVaultCells(reelIndex))
            GetVaultSymbol(cell.Landed).HitGold();
        yield return Hold(vaultCoinHitDuration);
        foreach (ReelCell cell in ListVaultCells(reelIndex))
            GetVaultSymbol(cell.Landed).HideAllItems();
        PlayVaultTrailEffectByReel(reelIndex);
        yield return Hold(hitPurpleAndGreenBonusDelay);
        foreach (ReelCell cell in ListVaultCells(reelIndex))
            ShowVaultSymbolBonus(0, cell.Landed, GetVaultBonus(cell));
        yield return Hold(HitInterval);
    }
}
