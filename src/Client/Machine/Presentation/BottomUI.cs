namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The control bar under every slot machine.</summary>
public class BottomUI : Component
{
    /// <summary>The spin, stop and skip button; also raised for each spin of an auto spin.</summary>
    public BoundEvent OnSpinStart = new();

    /// <summary>With the total bet that the player asks for.</summary>
    public BoundEvent<long> OnTotalBetChange = new();

    public BoundEvent OnPaytable = new();
    public BoundEvent OnMaxbet = new();

    [Authored(Optional = true)] public Button? spinButton;

    /// <summary>Auto spins left; below 0 they are endless.</summary>
    public int AutoSpinCount { get; set; }

    public bool IsAutoSpin => AutoSpinCount != 0;

    public void Initialize(SlotMachine machine, bool showFreespinCounting)
    {
    }

    public void SetBalance(long value)
    {
    }

    public void SetAutoSpin(bool isAutoSpin) => AutoSpinCount = isAutoSpin ? -1 : 0;

    public void SetActive(bool show, bool animation) => SceneObject.SetActive(show);

    public void SetupExternalIcon(RectTransform icon)
    {
    }

    public void OnSpinButtonClick() => OnSpinStart.Invoke();

    public void OnAutoCountButtonClick(int count)
    {
    }

    public bool IsBetUpButtonActivated() => false;

    public Vector2 GetBetUpButtonPosition() => Vector2.Zero;

    public Vector2 GetMaxBetButtonPosition() => Vector2.Zero;
}
