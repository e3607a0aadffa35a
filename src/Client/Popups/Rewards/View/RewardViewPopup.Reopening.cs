namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame;

/// <summary>Another chest: with a key, after an ad, or for money.</summary>
partial class RewardViewPopup
{
    public void UpdateGoldChestOpenCount(long value)
    {
        if (openType != OpenType.GoldenChest || rewardDatas.Length == 0)
            return;
        openCountText.Content = value.ToSingleUnit();
        rewardDatas[^1].openCount = value;
        // Nobody has to watch a film for a chest that is free by now.
        if (value >= 1 && openButtonToggle.SceneObject.ActiveSelf)
            openButtonToggle.TurnOnByIndexInMultiple((int)OpenButtonType.NormalButton);
    }

    /// <summary>With the cross: whoever closed the popup while a chest is opened would miss what is in it.</summary>
    public void OpenButtonsInteractable(bool value)
    {
        closeButton.Interactable = value;
        normalOpenButton.Interactable = value;
        adsOpenButton.Interactable = value;
        buyOpenButton.Interactable = value;
    }

    /// <summary>The next chest is paid for, but still shut.</summary>
    public void ShowPaid() => openPriceText.Content = "OPEN";

    public void OnReopenClick()
    {
        // Without somebody who opens it, nothing would give the cross back.
        if (onReopenClick is null)
            return;
        OpenButtonsInteractable(false);
        onReopenClick();
    }

    public void OnOpenFail()
    {
        if (stateQueue.CurrentState != RewardViewPopupState.NoAds)
            stateQueue.Add(RewardViewPopupState.NoAds);
    }

    public void OnInfoButtonClick() => AppService.OpenEpicChestProbabilityTable();

    void OfferAnother(RewardData latest)
    {
        if (latest.openCount >= 1)
        {
            ShowOpenButton(OpenButtonType.NormalButton, latest.openCount.ToSingleUnit(), "");
        }
        else if (latest.openAds)
        {
            ShowOpenButton(OpenButtonType.AdsButton, "", "");
            if (!adsOpenButton.IsLoaded)
                OnOpenFail();
        }
        else if (latest.openBuy)
        {
            ShowOpenButton(OpenButtonType.BuyButton, "", latest.openPrice.ToCurrency());
        }
        else
        {
            Close();
        }
    }

    void ShowOpenButton(OpenButtonType buttonType, string count, string price)
    {
        closeButton.SceneObject.SetActive(true);
        infoButton.SceneObject.SetActive(openType == OpenType.ObsidianChest);
        openButtonToggle.SceneObject.SetActive(true);
        openButtonToggle.TurnOnByIndexInMultiple((int)buttonType);
        openCountText.Content = count;
        openPriceText.Content = price;
        HideFishStory(false);
        if (openType is not (OpenType.GoldenChest or OpenType.ObsidianChest))
            return;
        ResetBoxSounds();
        animator.SetTrigger(openType == OpenType.GoldenChest ? GoldAgainTrigger : ObsidianAgainTrigger);
    }

    IEnumerator NoAdsRoutine()
    {
        // After a skipped ad nobody else asks for the next one.
        if (!adsOpenButton.IsLoaded)
            AdsSystem.Instance.Load();
        noAdsObject.SetActive(true);
        yield return Wait.Seconds(noAdsDuration);
        noAdsObject.SetActive(false);
    }
}
