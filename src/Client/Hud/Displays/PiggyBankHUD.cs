/*
 * Moves the piggy bank's animator between idle, full and on sale. The bank's two events lead to
 * Refresh, which works out the state and fires its trigger only when it differs from currentState.
 * Hit plays on top of the idle state and leaves it as it is.
 */
namespace Keltro.UI;

using Keltro.User;
using Pelmora.Engine;

/// <summary>The piggy bank beside the balances: it swallows coins of bets until it is full.</summary>
public class PiggyBankHUD : Component
{
    public Animator? mainAnimator;
    public string animTriggerIdle = "Idle";
    public string animTriggerHit = "Hit";
    public string animTriggerMax = "Max";
    public string animTriggerSale = "Sale";

    State currentState;
    MyPiggyBank? piggyBank;

    public enum State
    {
        None = 0,
        Idle = 1,
        Max = 2,
        Sale = 3,
    }

    /// <summary>A full bank takes nothing any more.</summary>
    public void Hit()
    {
        if (currentState == State.Idle)
            Fire(animTriggerHit);
    }

    protected override void OnEnable()
    {
        piggyBank = MyInfo.PiggyBank;
        piggyBank.OnMaxChanged += OnChanged;
        piggyBank.OnSaleChanged += OnChanged;
        // Matches no target, so the animator gets its trigger again after each enabling.
        currentState = State.None;
        Refresh();
    }

    protected override void OnDisable() => Unsubscribe();

    protected override void OnDestroy() => Unsubscribe();

    void OnChanged(bool value) => Refresh();

    void Refresh()
    {
        if (!SceneObject.ActiveInHierarchy || piggyBank is null)
            return;
        // A sale counts only for a full bank; one that isn't full is idle even during a sale.
        State target = !piggyBank.IsMax ? State.Idle : piggyBank.IsSale ? State.Sale : State.Max;
        string trigger = target switch
        {
            State.Max => animTriggerMax,
            State.Sale => animTriggerSale,
            _ => animTriggerIdle,
        };
        // The state is taken over only if the trigger was sent. Without an animator or a trigger
        // name it stays as it was, and the next Refresh tries again.
        if (target != currentState && Fire(trigger))
            currentState = target;
    }

    bool Fire(string trigger)
    {
        if (!mainAnimator.Exists() || trigger.Length == 0)
            return false;
        mainAnimator.SetTrigger(trigger);
        return true;
    }

    void Unsubscribe()
    {
        if (piggyBank is null)
            return;
        piggyBank.OnMaxChanged -= OnChanged;
        piggyBank.OnSaleChanged -= OnChanged;
        piggyBank = null;
    }
}
