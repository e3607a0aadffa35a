/*
 * Shows at most one item in a vault symbol: a text, a jackpot letter or gold. Set clears the
 * former item, picks the label by bonus type, fills it and scales it; SetWithDelay does the same
 * later through a routine. Hiding also stops that routine, so a late item can't appear in a symbol
 * that has been cleared. The light behind the door follows the symbol's visuals instead, through
 * an event.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>What is seen in a vault symbol once its door is open.</summary>
public sealed class VaultSymbol1049 : Component
{
    public const string GOLD_EFFECT_ANIM = "Hit";

    public VaultBonusText1049 dpText;
    public VaultBonusText1049 extraSpinText;
    public VaultBonusJackpot1049 jackpotText;
    public SceneObject gold;
    [Plays(GOLD_EFFECT_ANIM)] public Animator? goldAnimator;

    /// <summary>Shines behind a door that stands ajar.</summary>
    public SceneObject? openBack;

    Routine? pending;

    public Symbol Symbol => field ??= GetComponent<Symbol>()!;

    /// <summary>What was still to be shown stays away too.</summary>
    public void HideAllItems()
    {
        pending?.Stop();
        new[] { dpText.SceneObject, extraSpinText.SceneObject, jackpotText.SceneObject, gold }.ShowOnlyAt(-1);
    }

    public void Set(VaultBonusType vaultBonusType, string value, long origin, float scale)
    {
        // Also stops the routine when called from SetLater. The rest of Set still runs, as a
        // routine can only end between its yields.
        HideAllItems();
        if (vaultBonusType == VaultBonusType.None)
            return;
        // Gold has no label and falls back to its own object below. Types not named here are taken
        // for jackpots.
        BaseVaultBonus1049? label = vaultBonusType switch
        {
            VaultBonusType.Gold => null,
            VaultBonusType.DP => dpText,
            VaultBonusType.ExtraSpin => extraSpinText,
            _ => jackpotText,
        };
        label?.Set(vaultBonusType, value, origin);
        SceneObject shown = label?.SceneObject ?? gold;
        shown.Transform.LocalScale = new Vector3(scale, scale, 1);
        shown.SetActive(true);
    }

    /// <summary>
    /// What is shown now stays until the delay is over, since nothing is hidden before Set runs.
    /// </summary>
    public void SetWithDelay(float delay, VaultBonusType vaultBonusType, string value, long origin, float scale)
    {
        pending = StartRoutine(SetLater());

        IEnumerator SetLater()
        {
            yield return Wait.Seconds(delay);
            Set(vaultBonusType, value, origin, scale);
        }
    }

    public void HitGold() => goldAnimator.OrNull()?.SetTrigger(GOLD_EFFECT_ANIM);

    protected override void Awake() => Symbol.onVisualActivationChange += (_, visual, isOn) =>
    {
        // Visuals that are switched off are ignored; the one switched on decides. Any but the open
        // and idle vault puts the light out.
        if (isOn)
            openBack.OrNull()?.SetActive(visual is VISUAL_VAULT_OPEN or VISUAL_VAULT_IDLE);
    };

    /// <summary>
    /// A symbol starts empty each time it is enabled, so Set has to come after that.
    /// </summary>
    protected override void OnEnable() => HideAllItems();
}
