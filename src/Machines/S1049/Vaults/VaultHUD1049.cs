/*
 * Turns the steps of three coloured vaults into animator triggers and remembers the step of each
 * colour. UpgradeStep plays an ordinary step forward, Skip jumps to any step including the full
 * one, and Hit replays a reaction at the present step without changing it. The remembered step
 * decides whether a jump is needed and from where a vault fills, so it has to be kept in line with
 * what the animators show.
 */
namespace SlotGame.Machine.S1049;

using System.Numerics;
using Pelmora.Engine;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>The three vaults above the reels, each in one of its steps.</summary>
public sealed class VaultHUD1049 : Component
{
    public const int MAX_STEP = FeatureInfo1049.VAULT_POT_MAX_STEP;

    /// <summary>Each is followed by a step: the one that is reached or shown, or one more than that from which the vault fills.</summary>
    public const string TRIGGER_UPGRADE = "Upgrade", TRIGGER_HIT = "Hit", TRIGGER_SKIP = "Skip", TRIGGER_SKIP_5 = "Skip5_";

    public Animator vault1;
    public Animator vault2;
    public Animator vault3;
    public Transform purpleVaultTrailPoint;
    public Transform redVaultTrailPoint;
    public Transform greenVaultTrailPoint;

    readonly Dictionary<VaultFeature, int> steps = VaultColors.ToDictionary(color => color, _ => 0);

    public void Skip(VaultFeature vaultType, int index, bool force)
    {
        int before = GetCurrentStep(vaultType);
        // Without force an unchanged step is skipped. A colour without an animator returns here
        // too, before its step is recorded.
        if (index == before && !force || GetAnimator(vaultType) is not { } vault)
            return;
        // A trigger still waiting from an upgrade or a hit would otherwise fire after the jump.
        vault.ResetAllTriggers();
        // The trigger for a full vault names where the filling starts: from step 2 it is Skip5_3.
        // A vault forced while already full uses MAX_STEP itself.
        if (index == MAX_STEP)
            vault.SetTrigger($"{TRIGGER_SKIP_5}{(before is >= 0 and < MAX_STEP ? before + 1 : MAX_STEP)}");
        else if (index is >= 0 and < MAX_STEP)
            vault.SetTrigger($"{TRIGGER_SKIP}{index}");
        SetCurrentStep(vaultType, index);
    }

    public void UpgradeStep(VaultFeature vaultType, int index)
    {
        // Filling up is left to Skip, which has the triggers for it; here 1 to MAX_STEP - 1 are
        // accepted.
        if (index is <= 0 or >= MAX_STEP)
            return;
        GetAnimator(vaultType)?.SetTrigger($"{TRIGGER_UPGRADE}{index}");
        SetCurrentStep(vaultType, index);
    }

    public void Hit(VaultFeature vaultType)
    {
        if (GetCurrentStep(vaultType) is >= 0 and < MAX_STEP and int step)
            GetAnimator(vaultType)?.SetTrigger($"{TRIGGER_HIT}{step}");
    }

    public int GetCurrentStep(VaultFeature vaultType) => steps.GetValueOrDefault(vaultType);

    public void SetCurrentStep(VaultFeature vaultType, int step)
    {
        if (steps.ContainsKey(vaultType))
            steps[vaultType] = step;
    }

    public Animator? GetAnimator(VaultFeature vaultType) =>
        vaultType switch { VaultFeature.Purple => vault1, VaultFeature.Red => vault2, VaultFeature.Green => vault3, _ => null };

    /// <summary>
    /// Unlike GetAnimator, which gives null for other values, this falls back to the green point.
    /// </summary>
    public Vector2 GetVaultPosition(VaultFeature vaultType) =>
        (vaultType switch { VaultFeature.Purple => purpleVaultTrailPoint, VaultFeature.Red => redVaultTrailPoint, _ => greenVaultTrailPoint }).Position.AsVector2();
}
