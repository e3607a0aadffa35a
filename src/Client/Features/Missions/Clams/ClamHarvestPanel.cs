/*
 * Manages the clam harvest's layers as a stack in layerStates, whose last entry is on top, and a
 * queue of states that carries out each change in turn. Init wires the layers' callbacks to the
 * methods here, and these check times and pending states before they push a layer or queue a
 * request. UpdateContent starts the stack at the entrance on the first opening and keeps it on
 * later refreshes. Close queues the removal of a layer and agrees only once the panel is released
 * or bought pickaxes still wait.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;

using Layer = ClamHarvestPanelLayerState;
using State = ClamHarvestPanelState;

/// <summary>The hub's tab of the clam harvest: a stack of layers, of which each wish to close takes one away.</summary>
public partial class ClamHarvestPanel : BaseMissionPassContentPanel
{
    public Button closeButton;
    public Button infoButton;
    public ClamHarvestPanelEntranceLayer entranceLayer;
    public ClamHarvestPanelPickingLayer pickingLayer;
    public ClamHarvestPanelPurchaseLayer purchaseLayer;
    public ClamHarvestPanelMessageLayer messageLayer;

    readonly List<Layer> layerStates = [];
    (Layer Kind, BaseClamHarvestPanelLayer View)[] allLayers = [];
    StateQueue<State> stateQueue;
    /// <summary>
    /// Carries the reason for opening the purchase layer from OnPick to the redraw that shows it.
    /// </summary>
    bool blinkPickaxIsEmtpy;
    /// <summary>
    /// True from a finished purchase until UpdateContent queues the collection; a refresh that
    /// fails in between leaves it set.
    /// </summary>
    bool hasBoughtPickaxes;
    bool isReleased;

    public ClamHarvestPanelPickingLayer PickingLayer => pickingLayer;
    public ClamHarvestPanelPurchaseLayer PurchaseLayer => purchaseLayer;

    static MyClamHarvest Harvest => MyInfo.ClamHarvest;
    /// <summary>
    /// False for no selected clam, no list and an empty list alike.
    /// </summary>
    static bool HasPackages => Harvest.SelectedClamInfo?.purchaseItemInfos is { Count: > 0 };

    public override void Init()
    {
        stateQueue = new(this);
        // The order matters: UpdateContentRoutine shows the layers in it, and the later visible
        // one decides the main buttons.
        allLayers = [(Layer.Entrance, entranceLayer), (Layer.Picking, pickingLayer), (Layer.Purchase, purchaseLayer), (Layer.Message, messageLayer)];
        entranceLayer.OnPlayClick = OnPlayClick;
        pickingLayer.TabTransformInfo = TabTransformInfo;
        pickingLayer.OnPick = OnPick;
        pickingLayer.OnGotcha = OnGotcha;
        pickingLayer.OnCollect = OnCollect;
        pickingLayer.OnTabBlock = isBlocked => TabBlock?.Invoke(isBlocked);
        purchaseLayer.OnBuy = OnBuy;
        messageLayer.OnClose = OnMessageClose;
        // The layers are initialized last, when their callbacks and tab information are already in
        // place.
        foreach ((_, BaseClamHarvestPanelLayer view) in allLayers)
            view.Init();
    }

    public override void Reset()
    {
        foreach ((Layer kind, BaseClamHarvestPanelLayer view) in allLayers)
        {
            view.Reset(true);
            view.SceneObject.SetActive(kind == Layer.Entrance);
        }
        UpdateMainButtons(false, false);
        stateQueue.Reset();
        // Without this a tab opened again would agree to its first Close instead of going back by
        // one layer.
        isReleased = hasBoughtPickaxes = false;
    }

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        // Only the first update starts over; a refresh keeps the stack, so the player stays on the
        // layer that was open.
        if (updateType == UpdateContentType.First)
        {
            layerStates.Clear();
            layerStates.Add(Layer.Entrance);
        }
        stateQueue.Add(hasBoughtPickaxes ? State.CollectPurchaseItem : State.UpdateContent);
        hasBoughtPickaxes = false;
        yield break;
    }

    /// <summary>Goes back by one layer. After the last one the panel asks to be closed again, and then agrees.</summary>
    public override bool Close()
    {
        // Bought pickaxes that a failed refresh keeps out of sight are there when the hub opens again.
        if (isReleased || hasBoughtPickaxes)
            return true;
        // A prize ready to be collected is collected rather than left behind. Otherwise one
        // removal is queued, and repeated wishes to close while it waits add no more.
        if (GetLatestLayerState() == Layer.Picking && pickingLayer.IsCollectable)
            pickingLayer.Collect();
        else if (!stateQueue.Contains(State.RemoveLatestLayer))
            stateQueue.Add(State.RemoveLatestLayer);
        return false;
    }

    /// <summary>The clam that is being opened may hold the prize, and what is being paid for comes to this tab.</summary>
    public override bool CanBack() =>
        !Popups.IsLoading() && !stateQueue.Contains(State.LoadHarvest) && !stateQueue.Contains(State.LoadPurchase)
        && allLayers.All(layer => !layer.View.SceneObject.ActiveInHierarchy || layer.View.CanBack());

    public void OnPlayClick(ClamHarvestClamType clamType)
    {
        // The start is checked before the end, so an event that has not begun is reported as such.
        // With 0 seconds to the start and 1 to the end, play is allowed.
        if (Harvest.StartRemainingSec > 0)
        {
            OpenMessage(ClamHarvestPanelMessageType.ReturnLater);
        }
        else if (Harvest.EndRemainingSec < 1)
        {
            OpenMessage(ClamHarvestPanelMessageType.TimeIsOver);
        }
        else if (!layerStates.Contains(Layer.Picking))
        {
            // The clam must be selected before the layer is pushed, since the picks, requests and
            // packages all refer to the selected one.
            Harvest.UpdateSelectedClamInfo(clamType);
            Push(Layer.Picking);
        }
    }

    public void OnPick(int clamIndex)
    {
        if (Harvest.EndRemainingSec < 1)
        {
            OpenMessage(ClamHarvestPanelMessageType.TimeIsOver);
            return;
        }
        // Further picks are ignored while one is being loaded or the purchase layer is on top, so
        // the selected index cannot change under a waiting request.
        if (stateQueue.Contains(State.LoadHarvest) || GetLatestLayerState() == Layer.Purchase)
            return;

        Harvest.UpdateSelectedClamIndex(clamIndex);
        // Packages are offered only when no pickaxe is left and there is something to buy; in all
        // other cases the pick goes to the server.
        blinkPickaxIsEmtpy = Harvest.SelectedClamInfo!.pickax < 1 && HasPackages;
        if (blinkPickaxIsEmtpy)
            Push(Layer.Purchase);
        else
            stateQueue.Add(State.LoadHarvest);
    }

    /// <summary>
    /// The button stays visible but dead until UpdateMainButtons next sets it.
    /// </summary>
    public void OnGotcha() => closeButton.Interactable = false;

    public void OnCollect()
    {
        UpdateMainButtons(false, false);
        // The prize is collected while the picking layer is still there to show it; then the layer
        // is removed and the hub asked for new data.
        stateQueue.Add(State.Collect);
        stateQueue.Add(State.RemoveLatestLayer);
        stateQueue.Add(State.Refresh);
    }

    public void OnBuy(ClamHarvestPurchaseItemInfo package)
    {
        // Blocks a second purchase from the first click until the pickaxes are collected. The flag
        // covers the gap between the finished purchase and the refresh that queues the collection.
        if (!stateQueue.Contains(State.LoadPurchase) && !stateQueue.Contains(State.CollectPurchaseItem) && !hasBoughtPickaxes)
            stateQueue.Add(State.LoadPurchase, package);
    }

    public void OnMessageClose()
    {
        // A message that is no longer on top must not remove the layer beneath it.
        if (GetLatestLayerState() == Layer.Message)
            stateQueue.Add(State.RemoveLatestLayer);
    }

    public void OpenMessage(ClamHarvestPanelMessageType type)
    {
        // Repeated clicks on an ended event would otherwise stack up messages that each need
        // closing.
        if (layerStates.Contains(Layer.Message))
            return;
        messageLayer.MessageVisibleToggle.TurnOnByNameInMultiple(type.ToString());
        Push(Layer.Message);
    }

    public void ShowPurchaseLayer()
    {
        if (HasPackages)
            layerStates.Add(Layer.Purchase);
        // The redraw is queued even without packages, because the picking layer must show the
        // result of the harvest.
        stateQueue.Add(State.UpdateContent);
    }

    /// <summary>
    /// An empty stack gives the default value of the enum, so callers that must tell the two apart
    /// check the count, as RemoveLatestLayerRoutine does.
    /// </summary>
    public Layer GetLatestLayerState() => layerStates.LastOrDefault();

    public Layer RemoveLatestLayerState()
    {
        Layer top = GetLatestLayerState();
        layerStates.Remove(top);
        return top;
    }

    public void UpdateMainButtons(bool closeButtonVisible, bool infoButtonVisible)
    {
        // The assignment passes its value on, so a button is visible exactly when this call makes
        // it clickable.
        closeButton.SceneObject.SetActive(closeButton.Interactable = closeButtonVisible);
        infoButton.SceneObject.SetActive(infoButton.Interactable = infoButtonVisible);
    }

    public void OpenInfo() => Popups.ClamHarvestInfo().Async();

    /// <summary>
    /// Only the stack changes at once; the layer appears when the queue reaches the redraw.
    /// </summary>
    void Push(Layer layer)
    {
        layerStates.Add(layer);
        stateQueue.Add(State.UpdateContent);
    }
}
