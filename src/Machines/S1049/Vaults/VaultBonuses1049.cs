/*
 * Labels for bonuses, filled through one common Set so that a symbol or a trail needn't know which
 * kind it carries. Text labels write the value they are given, and the one for free games also
 * chooses between two captions. The jackpot label ignores the value and shows one letter object
 * instead. The trail component merely pairs a label with the effect that moves it.
 */
namespace SlotGame.Machine.S1049;

using Pelmora.Engine;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>The label of a bonus, on its symbol or on its way.</summary>
public abstract class BaseVaultBonus1049 : Component
{
    /// <summary>
    /// The meaning of origin depends on the label: plain text ignores it, free games take it as a
    /// count, and a jackpot takes it as the index of a letter.
    /// </summary>
    public abstract void Set(VaultBonusType vaultBonusType, string value, long origin);
}

public class VaultBonusText1049 : BaseVaultBonus1049
{
    public WorldText text;

    public override void Set(VaultBonusType vaultBonusType, string value, long origin) => text.Content = value;
}

public sealed class VaultBonusFreegame1049 : VaultBonusText1049
{
    public SceneObject freespinDisplay;
    public SceneObject freespinsDisplay;

    public override void Set(VaultBonusType vaultBonusType, string value, long origin)
    {
        base.Set(vaultBonusType, value, origin);
        // The two conditions exclude each other, so one caption is on: 0 and 1 give
        // freespinDisplay, 2 and more freespinsDisplay.
        freespinDisplay.SetActive(origin < 2);
        freespinsDisplay.SetActive(origin > 1);
    }
}

/// <summary>One letter of a jackpot's name.</summary>
public sealed class VaultBonusJackpot1049 : BaseVaultBonus1049
{
    public Animator? animator;
    public string animTriggerOnEnable = "";
    public SceneObject[] grand = [];
    public SceneObject[] major = [];
    public SceneObject[] minor = [];
    public SceneObject[] mini = [];

    public override void Set(VaultBonusType vaultBonusType, string value, long origin)
    {
        // Zip pairs by position, so Jackpots has to run grand, major, minor, mini. The other words
        // get -1, which clears a letter left from an earlier Set.
        foreach ((Jackpot jackpot, SceneObject[] letters) in Jackpots.Zip([grand, major, minor, mini]))
            letters.ShowOnlyAt(jackpot == ConvertVaultBonusTypeToJackpot(vaultBonusType) ? (int)origin : -1);
    }

    protected override void OnEnable()
    {
        if (animTriggerOnEnable != "")
            animator.OrNull()?.SetTrigger(animTriggerOnEnable);
    }
}

/// <summary>A trail that carries a label.</summary>
public sealed class VaultBonusMovableEffect1049 : Component
{
    public MovableEffect movableEffect;
    public BaseVaultBonus1049 vaultBonus;

    public MovableEffect Effect => movableEffect;

    public BaseVaultBonus1049 Bonus => vaultBonus;
}
