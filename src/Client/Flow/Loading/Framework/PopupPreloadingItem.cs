/*
 * Has PopupSystem cache a popup as one loading step, turning its callback into a wait from frame
 * to frame.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Net;
using SlotGame.Popup;

/// <summary>A step that gets a popup ready, so that it opens at once later.</summary>
public sealed class PopupPreloadingItem<T>(string abName, string popupName, int weight = 1, Action<Result>? onComplete = null)
    : BaseLoadingItem(weight, onComplete) where T : PopupBehaviour
{
    public override string Name => $"{base.Name} '{popupName}' from '{abName}' bundle";

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        // Null stands for no answer yet, so false ends the wait too; the step then fails without
        // an error text.
        bool? success = null;
        PopupSystem.Instance.AddCachedPopupAsync<T>(Address.CDN_ASSETBUNDLES, abName, popupName, answer => success = answer);
        while (success is null)
            yield return null;
        result.success = success.Value;
    }
}
