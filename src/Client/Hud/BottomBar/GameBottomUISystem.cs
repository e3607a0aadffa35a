namespace Keltro.UI;

using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Lends out bottom bars to popups whose rewards fly into them.</summary>
public class GameBottomUISystem : LendingSystem<GameBottomUISystem, GameBottomUI>
{
    protected override string BundleName => AssetBundleName.GAME_BOTTOM_UI;

    protected override int SizeAtFirst => 2;

    public void LoadPool(Action<bool>? onComplete, Action<int>? onProgress) => LoadBundle(onComplete, onProgress);
}
