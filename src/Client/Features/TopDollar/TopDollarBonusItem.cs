/*
 * Keeps what one card is worth and plays its animations. The value from the server is stored
 * twice: DPvalue changes with the card pick and the wheel, while originalValue lets RestoreValue
 * bring the first amount back. The board calls these methods in step with its own routines and
 * adds up DirectPay for the offer.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>One of the board's twelve cards.</summary>
public class TopDollarBonusItem : Component
{
    public Kind kind = Kind.Dollar_0;
    [Plays("Idle", "Flash", "FlashIntro", "Select", "Result", "Take", "Upgrade")] public Animator anim;
    public StyledText? valueText;
    public SceneObject takeFX;

    long originalValue;
    long DPvalue;

    /// <summary>
    /// The numbers matter: the intro divides them by three to find a card's row, so 0 to 2 share
    /// one row and 9 to 11 another.
    /// </summary>
    public enum Kind
    {
        CardPick = 0,
        Dollar_0 = 1,
        Wheel = 2,
        Dollar_1 = 3,
        Dollar_2 = 4,
        Dollar_3 = 5,
        Dollar_4 = 6,
        Dollar_5 = 7,
        Dollar_6 = 8,
        Dollar_7 = 9,
        Dollar_8 = 10,
        Dollar_9 = 11,
    }

    /// <summary>
    /// SelectCards sets it for the chosen cards, and ResetAllTrigger clears it when new values
    /// arrive.
    /// </summary>
    public bool IsSelected { get; set; }
    public long DirectPay => DPvalue;

    public void SetValue(long value, float duration, EasingFunction.Ease ease)
    {
        Show(value, duration, ease);
        originalValue = value;
    }

    public void ResetAllTrigger()
    {
        Play("Idle");
        IsSelected = false;
        OnReset();
    }

    public void OnFlash() => Play("Flash");

    public void OnFlashIntro() => Play("FlashIntro");

    public void OnSelected() => Play("Select");

    /// <summary>
    /// The won amount becomes DirectPay, so it enters the sum and the wheel can multiply it.
    /// </summary>
    public void OnCardResult(long value)
    {
        Show(value);
        Play("Result");
    }

    public void OnWheelResult(long value)
    {
        // Writes the text alone and leaves DPvalue as it was, because a multiplier is not an
        // amount.
        valueText.OrNull()?.Content = $"{value}x";
        Play("Result");
    }

    public void OnUpgrade(long mul)
    {
        // The wheel card keeps its multiplier on show; an upgrade would write an amount over it.
        if (kind == Kind.Wheel)
            return;
        Show(DPvalue * mul);
        Play("Upgrade");
    }

    public void RestoreValue(float time)
    {
        // A dollar card of 100 that the wheel raised to 300 counts back to 100. An unchanged card
        // is left alone.
        if (kind is not (Kind.CardPick or Kind.Wheel) && originalValue != DPvalue)
            Show(originalValue, time);
    }

    public void OnTake()
    {
        Play("Take");
        takeFX.SetActive(true);
    }

    public void OnReset() => takeFX.SetActive(false);

    void Show(long value, float duration = 0, EasingFunction.Ease ease = EasingFunction.Ease.Linear)
    {
        // The worth changes at once even when the text takes time to count, so a sum taken
        // straight afterwards is right.
        DPvalue = value;
        valueText.OrNull()?.SetNumber(value, false, duration, ease);
    }

    void Play(string trigger)
    {
        // A trigger not yet used up would otherwise play after or instead of the new one.
        anim.ResetAllTriggers();
        anim.SetTrigger(trigger);
    }
}
