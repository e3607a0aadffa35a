/*
 * Holds what one tile pays and drives its animator, while TopDollarFeature1055 decides when. A
 * round starts with ResetAllTrigger and SetValue, goes on to OnSelectedReady when a pick claims
 * the tile, and to OnSelected when it lights up. In a taken offer the card, the wheel and
 * OnUpgrade change the pay or the text, and RestoreValue later brings a dollar tile back to what
 * SetValue stored.
 */
namespace SlotGame.Machine.S1055;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>One tile of the board.</summary>
public sealed class TopDollar1055 : Component
{
    /// <summary>Row by row from the top left.</summary>
    public enum Kind
    {
        /// <summary>
        /// The order is part of the layout: ClimbRows divides the number by three to get the row,
        /// so Dollar_4, which is 6, lies in row 2.
        /// </summary>
        CardPick, Dollar_0, Wheel,
        Dollar_1, Dollar_2, Dollar_3,
        Dollar_4, Dollar_5, Dollar_6,
        Dollar_7, Dollar_8, Dollar_9,
    }

    const string TRIGGER_FLASH = "Flash", TRIGGER_FLASH_INTRO = "FlashIntro", TRIGGER_SELECT = "Select", TRIGGER_RESULT = "Result";
    const string TRIGGER_TAKE = "Take", TRIGGER_IDLE = "Idle", TRIGGER_UPGRADE = "Upgrade", WHEEL_TEXT_FORMAT = "{0}x";

    public Kind kind = Kind.Dollar_0;
    [Plays(TRIGGER_FLASH, TRIGGER_FLASH_INTRO, TRIGGER_SELECT, TRIGGER_RESULT, TRIGGER_TAKE, TRIGGER_IDLE, TRIGGER_UPGRADE)] public Animator anim;
    public Text? valueText;
    public SceneObject takeFX;
    public int kiloStartingPoint = 1;

    StringUtils.KMBOption kmbOption = StringUtils.DefaultKMBOption();
    long DPvalue;

    /// <summary>What it showed before the wheel.</summary>
    long originalValue;

    public Kind TopDollarKind => kind;
    public bool IsDollar => kind is not (Kind.CardPick or Kind.Wheel);
    public bool IsSelected { get; private set; }

    public long DirectPay
    {
        get => DPvalue;
        set => valueText.SetNumber(DPvalue = value, false);
    }

    public void SetValue(long value) => DirectPay = originalValue = value;

    public void ResetAllTrigger()
    {
        // Clearing comes first, or it would take the idle trigger away again.
        anim.ResetAllTriggers();
        OnIdle();
        IsSelected = false;
    }

    public void OnIdle() => anim.SetTrigger(TRIGGER_IDLE);

    public void OnFlash() => anim.SetTrigger(TRIGGER_FLASH);

    public void OnFlashIntro() => anim.SetTrigger(TRIGGER_FLASH_INTRO);

    public void OnSelected() => anim.SetTrigger(TRIGGER_SELECT);

    public void OnSelectedReady() => IsSelected = true;

    public void OnTake()
    {
        anim.SetTrigger(TRIGGER_TAKE);
        takeFX.SetActive(true);
    }

    public void OnReset() => takeFX.SetActive(false);

    public void OnCardResult(long value)
    {
        DirectPay = value;
        anim.SetTrigger(TRIGGER_RESULT);
    }

    public void OnWheelResult(long value)
    {
        // Only the text changes, so DirectPay keeps the number the board came with.
        valueText?.Content = StringUtils.Format(WHEEL_TEXT_FORMAT, $"{value}");
        anim.SetTrigger(TRIGGER_RESULT);
    }

    public void OnUpgrade(long mul)
    {
        if (kind == Kind.Wheel)
            return;
        // The setter also writes the text, which a card then replaces with the short form. A pay
        // of 500 under a multiplier of 3 becomes 1500.
        DirectPay *= mul;
        if (kind == Kind.CardPick)
            valueText?.Content = DPvalue.ToKMB(kmbOption);
        anim.SetTrigger(TRIGGER_UPGRADE);
    }

    public void RestoreValue(float time)
    {
        if (!IsDollar || originalValue == DPvalue)
            return;
        // Gives the count its start: the text runs from 1500 down to 500, while DPvalue is 500 at
        // once.
        valueText.SetNumber(DPvalue, false);
        valueText.SetNumber(DPvalue = originalValue, false, time, EasingFunction.Ease.Linear);
    }

    /// <summary>
    /// A claimed tile refuses, so that two equal picks land on two tiles.
    /// </summary>
    public bool CollectValue(long dpvalue) => dpvalue == DPvalue && !IsSelected;

    public string GetRewardTextValue() => valueText?.Content ?? "";

    protected override void Awake()
    {
        kmbOption.kiloStartingPoint = kiloStartingPoint;
        OnReset();
    }
}
