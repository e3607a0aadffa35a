/*
 * Holds the steps of the panel's state queue; each routine's name pairs with a value of State.
 * Clicks and refreshes only queue a state, and the routine then does the work, often queuing what
 * must follow. A pick loads the harvest and redraws the stack; a purchase refreshes the hub,
 * collects the pickaxes and removes its layer. Removing the last layer leads to the release, which
 * lets the tab close.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

using Layer = ClamHarvestPanelLayerState;
using State = ClamHarvestPanelState;

partial class ClamHarvestPanel
{
    IEnumerator UpdateContentRoutine()
    {
        // The layers are visited in the order of allLayers, not of the stack. The main buttons are
        // set for each visible layer, so the last visible one decides.
        foreach ((Layer kind, BaseClamHarvestPanelLayer view) in allLayers)
        {
            // The entrance stays on the stack beneath the picking layer but is hidden, and comes
            // back when picking is removed.
            bool isVisible = layerStates.Contains(kind) && !(kind == Layer.Entrance && layerStates.Contains(Layer.Picking));
            if (isVisible && kind == Layer.Purchase)
            {
                // Set by OnPick when a pick was tried without pickaxes; cleared first, so that
                // later redraws do not blink again.
                if (blinkPickaxIsEmtpy)
                {
                    blinkPickaxIsEmtpy = false;
                    yield return pickingLayer.BlinkPickaxIsEmpty();
                }
                yield return Wait.Seconds(view.LayerOpenDelay);
                // The wait before the purchase layer appears is over, so the picking layer may
                // take input again.
                pickingLayer.IsInteractable = true;
            }
            view.SceneObject.SetActive(isVisible);
            if (!isVisible)
                continue;
            UpdateMainButtons(true, kind is Layer.Entrance or Layer.Message);
            view.Reset(false);
            yield return view.UpdateContent();
        }
    }

    IEnumerator LoadHarvestRoutine()
    {
        ClamHarvestClamType type = Harvest.SelectedClamInfo!.clamType;
        IRequest<HarvestResponse> request = RunAsFake
            ? FakeHttpRequester.Instance.Harvest(type, Harvest.SelectedClamIndex)
            : NetworkSystem.HTTPRequester.Harvest(type, Harvest.SelectedClamIndex);
        yield return request.WaitBehindIndicator();
        if (!request.isSuccess || request.data!.data is not { } harvest)
        {
            OnError?.Invoke(request.ErrorText());

            // Without an answer the clam may be open on the server.
            if (request.data is not { isSuccess: true })
                OnRefresh?.Invoke();
            yield break;
        }

        // The data must be updated before the check below, which would otherwise not count the
        // clam just opened.
        Harvest.Update(harvest);
        MyInfo.MissionPass.UpdateStep(harvest.mission_pass_step);

        // The prize is paid from here on, so its tab must stay until it is collected.
        if (Harvest.SelectedClamInfo.IsAllClamsPicked)
            TabBlock?.Invoke(true);
        ShowPurchaseLayer();
    }

    IEnumerator LoadPurchaseRoutine(ClamHarvestPurchaseItemInfo package)
    {
        yield return RunAsFake
            ? FakeHttpRequester.Instance.PurchasePickax(package.rewardType, package.val).WaitForResponse()
            : PurchaseSystem.Instance.Purchase(package.itemID, null, null, -1, "", null, showReward: false);
        if (!RunAsFake && PurchaseSystem.Instance.IsFailed)
        {
            // The buttons are released only on failure; after a success the layer is about to be
            // removed.
            purchaseLayer.BuyButtonsInteractable(true);
            yield break;
        }
        // Must be set before the refresh, because UpdateContent reads it to queue the collection
        // of the pickaxes instead of a plain redraw.
        hasBoughtPickaxes = true;
        OnRefresh?.Invoke();
    }

    IEnumerator CollectPurchaseItemRoutine()
    {
        // Another layer may be on top by now, or the purchase layer gone; then there is nothing to
        // fly from, and a redraw is enough.
        if (GetLatestLayerState() != Layer.Purchase)
        {
            stateQueue.Add(State.UpdateContent);
            yield break;
        }
        bool hasArrived = false;
        yield return purchaseLayer.CollectPickax(pickingLayer.PickaxBoardPosition, () => hasArrived = true);
        // The layer is removed only after the callback has reported the arrival, so the flight is
        // not cut off.
        yield return Wait.Until(() => hasArrived);
        yield return RemoveLatestLayerRoutine();
    }

    IEnumerator RemoveLatestLayerRoutine()
    {
        RemoveLatestLayerState();
        if (layerStates.Count == 0)
        {
            // With an empty stack nothing is left to draw, so the tab closes instead.
            stateQueue.Add(State.Release);
            yield break;
        }
        stateQueue.Add(State.UpdateContent);
        stateQueue.Add(State.CheckVipLevelUp);
    }

    IEnumerator CheckVipLevelUpRoutine()
    {
        if (MyInfo.VipClass.ConsumeLevelUp())
            yield return Popups.VipLevelUpRoutine(runAsFake: false, gameBottomUiVipIcon: false);
    }

    IEnumerator CollectRoutine() => pickingLayer.CollectRoutine();

    IEnumerator RefreshRoutine()
    {
        OnRefresh?.Invoke();
        yield break;
    }

    IEnumerator ReleaseRoutine()
    {
        // Set before OnClose, since the hub answers by calling Close, which must now return true.
        isReleased = true;
        OnClose?.Invoke();
        yield break;
    }
}
