namespace SlotGame.Skin;

using Pelmora.Engine;

public enum SkinType
{
    None = 0,
    Christmas = 1,
}

/// <summary>Dresses an object for the season: the whole game's, or one of its own.</summary>
public abstract class Skin : Component
{
    static SkinType globalSkin;

    public bool useGlobalSkin = true;
    public SkinType currentSkin;
    bool isGlobalEventSubscribed;

    static event Action<SkinType>? GlobalSkinEvent;

    static Skin() => World.Beginning += () =>
    {
        globalSkin = SkinType.None;
        GlobalSkinEvent = null;
    };

    public static void SetGlobalSkin(SkinType skin)
    {
        if (globalSkin == skin)
            return;
        globalSkin = skin;
        GlobalSkinEvent?.Invoke(skin);
    }

    public static SkinType GetGlobalSkin() => globalSkin;

    /// <summary>A name that is no skin's means none.</summary>
    public static SkinType ConvertToSkinType(string? name) =>
        string.Equals(name, nameof(SkinType.Christmas), StringComparison.OrdinalIgnoreCase) ? SkinType.Christmas : SkinType.None;

    public static string ConvertToSkinName(SkinType skinType) => skinType.ToString().ToLowerInvariant();

    /// <summary>Changes the object's own skin. While it follows the game's, it only takes note of that one.</summary>
    public void SetSkin(SkinType skin)
    {
        if (useGlobalSkin)
        {
            currentSkin = globalSkin;
        }
        else if (currentSkin != skin)
        {
            currentSkin = skin;
            UpdateSkin();
        }
    }

    public SkinType GetSkin() => useGlobalSkin ? globalSkin : currentSkin;

    public void UpdateSkin() => OnUpdateSkin(GetSkin());

    public abstract void OnUpdateSkin(SkinType skin);

    protected override void OnEnable()
    {
        if (!isGlobalEventSubscribed)
            GlobalSkinEvent += OnGlobalSkin;
        isGlobalEventSubscribed = true;
        UpdateSkin();
    }

    protected override void OnDestroy() => GlobalSkinEvent -= OnGlobalSkin;

    void OnGlobalSkin(SkinType skin)
    {
        if (useGlobalSkin)
            OnUpdateSkin(skin);
    }
}
