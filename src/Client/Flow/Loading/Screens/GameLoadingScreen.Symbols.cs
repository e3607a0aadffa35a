/*
 * Introduces a machine by two symbols and its scenery before the loading steps run. ShowSymbols
 * fetches the info asset for slotID from a bundle, waits for it and fades the pictures in; if
 * there is none, it just ends and loading goes on. ClearSymbols empties the view for the next
 * machine, and ForgetSymbols, called at the end of Exit, takes the sprites off the images before
 * unloading their bundle.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using System.Globalization;
using Keltro.Game;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame.AssetBundle;

partial class GameLoadingScreen
{
    const string ASSETBUNDLE_NAME = "game_loading_info";
    /// <summary>
    /// Filled with the slot's id: slot 12 has the asset GameLoadingInfo_12.
    /// </summary>
    const string InfoFormat = "GameLoadingInfo_{0}";
    const float SymbolDelay = 0.1f;

    public CanvasGroup symbolCanvasGroup;
    public Image symbol1Image;
    public Text symbol1Text;
    public Image symbol2Image;
    public Text symbol2Text;
    public Image sceneryImage;
    public CanvasGroup sceneryCanvasGroup;

    /// <summary>Not every machine has something to tell.</summary>
    IEnumerator ShowSymbols()
    {
        bool isDone = false;
        GameLoadingInfo? info = null;
        AssetBundleSystem.Instance.Load(AssetBundleLoadType.Load, Address.CDN_ASSETBUNDLES, ASSETBUNDLE_NAME, (_, bundle) =>
        {
            // Both branches have to set isDone, or the wait below wouldn't end. Without a bundle
            // info stays null.
            if (bundle is null)
                isDone = true;
            else
                bundle.GetAssetAsync<GameLoadingInfo>(
                    string.Format(CultureInfo.InvariantCulture, InfoFormat, slotID), found => (isDone, info) = (true, found));
        }, null, AssetBundleSystem.VersionManagementType.None);
        while (!isDone)
            yield return null;
        if (info is null)
            yield break;

        // ShowSymbol fills in only what the machine has, so whatever was there before must go
        // first.
        ClearSymbols();
        symbolCanvasGroup.alpha = 0;
        symbolCanvasGroup.SceneObject.SetActive(true);
        ShowSymbol(symbol1Image, info.Symbol1, symbol1Text, info.Description1);
        ShowSymbol(symbol2Image, info.Symbol2, symbol2Text, info.Description2);
        // With the default 0.3 s this fade ends after 0.4 s, while the wait below is over after
        // 0.3 s, so loading begins during its last third.
        symbolCanvasGroup.TweenFade(1, symbolShowAnimation).SetDelay(SymbolDelay);
        sceneryImage.Sprite = info.scenery;
        sceneryImage.SceneObject.SetActive(info.scenery is not null);
        sceneryCanvasGroup.alpha = 0;
        sceneryCanvasGroup.TweenFade(1, symbolShowAnimation);
        yield return Wait.Seconds(symbolShowAnimation);
    }

    void ClearSymbols()
    {
        symbol1Image.SceneObject.SetActive(false);
        symbol2Image.SceneObject.SetActive(false);
        sceneryImage.SceneObject.SetActive(false);
        symbol1Text.Content = symbol2Text.Content = "";
    }

    /// <summary>The pictures go with their bundle.</summary>
    void ForgetSymbols()
    {
        symbol1Image.Sprite = symbol2Image.Sprite = sceneryImage.Sprite = null;
        sceneryImage.SceneObject.SetActive(false);
        AssetBundleSystem.Instance.Unload(ASSETBUNDLE_NAME, true);
    }

    static void ShowSymbol(Image image, Sprite? sprite, Text text, string? description)
    {
        if (sprite is not null)
        {
            image.Sprite = sprite;
            image.SetNativeSize();
            image.SceneObject.SetActive(true);
        }
        if (!string.IsNullOrEmpty(description))
            text.Content = description;
    }
}
