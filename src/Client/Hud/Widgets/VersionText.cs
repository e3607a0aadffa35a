/*
 * Shows what AppService.GetAppVersion returns, written in Awake and again at each
 * OnDisplayVersionChanged.
 */
namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>The version of the program and its content.</summary>
public class VersionText : Component
{
    public Text text;

    protected override void Awake()
    {
        Write();
        AssetBundleSystem.Instance.OnDisplayVersionChanged += Write;
    }

    protected override void OnDestroy()
    {
        // InstanceOrNull, because the bundle system may be gone before this text is.
        if (AssetBundleSystem.InstanceOrNull is { } bundles)
            bundles.OnDisplayVersionChanged -= Write;
    }

    void Write() => text.Content = AppService.GetAppVersion();
}
