namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The control bar below the machine, and the button that sells its feature.</summary>
partial class SlotMachine
{
    /// <summary>From orientation, kind of machine and layout to the name of a bar's template.</summary>
    public static readonly string MACHINE_UI_FORMAT = "MachineUI_{0}_{1}_{2}";

    const float THRESHOLD_REQUEST_TOTALBET = 0.2f;

    /// <summary>Makes a bar of its own for hosts that want one.</summary>
    public Func<MachineUiType, int, SlotOrientationType, BottomUI?>? CreateCustomMachineUI;

    /// <summary>None when the shared bundle has none that fits.</summary>
    [NotAuthored] public BottomUI? MachineUI;

    bool enableTotalBetRequest = true;

    /// <summary>For a lock that is touched: asks for the bet that opens it, as the bar's buttons would. Touches that follow at once are dropped.</summary>
    public IEnumerator RequestTotalBet(long totalBet)
    {
        if (!enableTotalBetRequest)
            yield break;
        enableTotalBetRequest = false;
        MachineUI.OrNull()?.OnTotalBetChange.Invoke(totalBet);
        yield return WaitForSeconds(THRESHOLD_REQUEST_TOTALBET);
        enableTotalBetRequest = true;
    }

    protected virtual void SetupUI(RectTransform? container, MachineUiType uiType, int layoutIndex, SlotOrientationType orientationType)
    {
        MachineUI = CreateCustomMachineUI?.Invoke(uiType, layoutIndex, orientationType)
            ?? CreateUI(uiType, layoutIndex, orientationType)
            ?? CreateUI(uiType, 0, orientationType)
            ?? CreateUI(uiType, 0, SlotOrientationType.Landscape);
        if (MachineUI is null)
            return;
        SetUiContainer(container);
        MachineUI.Initialize(this, showFreespinCounting);
        MachineUI.OnSpinStart.Add(OnStartButtonClicked);
        MachineUI.OnTotalBetChange.Add(OnTotalBetButtonClicked);
        MachineUI.OnPaytable.Add(OnPaytableButtonClicked);
    }

    protected BottomUI? CreateUI(MachineUiType uiType, int layoutIndex, SlotOrientationType orientationType) =>
        commonAssets?.GetSceneObject(StringUtils.Format(MACHINE_UI_FORMAT, $"{orientationType}", $"{uiType}", $"{layoutIndex}"), true)?
            .GetComponent<BottomUI>();

    public virtual void SetUiContainer(RectTransform? container) => MachineUI?.Transform.SetParent(container, false);

    public virtual void SetActiveUI(bool isOn, GameUIType uiType, bool animation)
    {
        if (uiType is GameUIType.All or GameUIType.Machine)
            MachineUI.OrNull()?.SetActive(isOn, animation);
        if (uiType != GameUIType.Machine)
            DispatchOutsideUiActive(isOn, uiType switch
            {
                GameUIType.Top => OutsideUIType.Top,
                GameUIType.Side => OutsideUIType.Side,
                _ => OutsideUIType.All,
            }, animation);
    }

    protected virtual void OnStartButtonClicked() => StartSpin();

    /// <summary>Between two spins only.</summary>
    protected virtual void OnTotalBetButtonClicked(long totalBet)
    {
        if (CurrentState == SlotMachineState.IDLE)
            DispatchTotalBetRequest(totalBet);
    }

    protected virtual void OnPaytableButtonClicked() => DispatchPayTable();

    protected virtual void SetupBuyFeature(BuyFeatureOptions? buyFeatureOptions) =>
        GetComponentInChildren<BuyFeatureUI>(true)?.Initialize(buyFeatureOptions ?? new BuyFeatureOptions());
}
