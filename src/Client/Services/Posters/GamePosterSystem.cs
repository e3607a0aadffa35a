namespace Keltro;

using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Skin;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>
/// Lends out the posters of the machines. They are heavy, so some are made ahead, and a few of each are kept for later.
/// </summary>
public class GamePosterSystem : SceneSingleton<GamePosterSystem>
{
    public const string POSTER_OPTIONS_NAME = "GamePosterOptions";

    /// <summary>More idle posters of one kind are not kept.</summary>
    public const int MAX_POSTER_POOL_CNT = 3;

    AssetBundle? posterAssetBundle;
    SceneObjectPoolGroup<GamePoster> posterPoolGroup;

    /// <summary>None when the bundle lacks them.</summary>
    public GamePosterOptions? PosterOptions { get; private set; }

    /// <summary>Takes the bundle that has been loaded before. When that has failed, the next call may have more luck.</summary>
    public void Initialize()
    {
        if (posterAssetBundle is not null)
            return;
        posterAssetBundle = AssetBundleSystem.Instance.GetLoadedAssetBundle(AssetBundleName.SLOT_POSTERS);
        PosterOptions = posterAssetBundle?.GetAsset<GamePosterOptions>(POSTER_OPTIONS_NAME);
    }

    /// <summary>Makes one poster for each machine of the lobby.</summary>
    public void Preload()
    {
        foreach (SlotData slot in MyInfo.SlotGame.GetSlotDatas(MySlotGame.DEFAULT_ORDER))
        {
            string posterID = CreatePosterID(slot.slotid, Skin.ConvertToSkinType(slot.Skin));
            if (IsValidPosterID(posterID))
                AddPosterPool(posterID);
        }
    }

    /// <summary>None for a machine without a poster.</summary>
    public GamePoster? Get(string slotID, SkinType skin)
    {
        string posterID = CreatePosterID(slotID, skin);
        if (!IsValidPosterID(posterID))
            return null;
        AddPosterPool(posterID);
        GamePoster? poster = posterPoolGroup.Get(posterID);
        poster?.Reset();
        return poster;
    }

    public void Return(GamePoster poster)
    {
        if (!poster.Exists())
            return;
        if (!ContainsPosterPool(poster.ID) || CountPosterPool(poster.ID) >= MAX_POSTER_POOL_CNT || !posterPoolGroup.Return(poster.ID, poster))
            poster.SceneObject.Destroy();
    }

    /// <summary>A machine that has nothing for the season wears its everyday dress.</summary>
    public string CreatePosterID(string id, SkinType skin)
    {
        string plain = "Poster" + id, dressed = $"{plain}_{skin}";
        return skin != SkinType.None && IsValidPosterID(dressed) ? dressed : plain;
    }

    public bool IsValidPosterID(string posterID) => posterAssetBundle?.ContainsAssetName(posterID) ?? false;

    public bool IsValidPosterID(string slotID, SkinType skin) => IsValidPosterID(CreatePosterID(slotID, skin));

    public bool ContainsPosterPool(string posterID) => posterPoolGroup.Contains(posterID);

    public bool ContainsPosterPool(string slotID, SkinType skin) => ContainsPosterPool(CreatePosterID(slotID, skin));

    /// <summary>How many posters of that kind are idle.</summary>
    public int CountPosterPool(string posterID) => posterPoolGroup.IdleCount(posterID);

    public int CountsPosterPool(string slotID, SkinType skin) => CountPosterPool(CreatePosterID(slotID, skin));

    /// <summary>A kind that has its posters already keeps them.</summary>
    public void AddPosterPool(string posterID) => posterPoolGroup.Add(posterID, () => Create(posterID), 1, autoPooling: true);

    protected override void Awake() => posterPoolGroup = new SceneObjectPoolGroup<GamePoster>(new SceneObject("Pool", Transform, rect: true));

    protected override void OnDestroy()
    {
        if (posterAssetBundle is not null)
            AssetBundleSystem.InstanceOrNull?.Unload(AssetBundleName.SLOT_POSTERS, false);
    }

    GamePoster Create(string posterID)
    {
        GamePoster poster = posterAssetBundle!.GetSceneObject(posterID, true)!.AddComponent<GamePoster>();
        poster.Init(posterID);
        return poster;
    }
}
