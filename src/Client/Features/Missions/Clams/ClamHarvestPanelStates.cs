/*
 * Lists the states of the panel and its layers; the layers' values 1, 2, 4 and 8 are separate
 * bits, so several can be held in one value.
 */
namespace Keltro.Popup;

public enum ClamHarvestPanelState
{
    None = 0,
    LoadClamHarvest = 1,
    LoadHarvest = 2,
    LoadPurchase = 3,
    PurchaseLayerOpenDelay = 4,
    UpdateContent = 5,
    Collect = 6,
    RemoveLatestLayer = 7,
    Refresh = 8,
    CollectPurchaseItem = 9,
    CheckVipLevelUp = 10,
    Release = 11,
}

public enum ClamHarvestPanelLayerState
{
    None = 0,
    Entrance = 1,
    Picking = 2,
    Message = 4,
    Purchase = 8,
}
