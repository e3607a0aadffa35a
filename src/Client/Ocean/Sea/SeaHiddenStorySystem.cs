namespace Keltro.Ocean;

using Keltro.User;
using SlotGame;

/// <summary>Knows which fish a sea's hidden story brings.</summary>
public class SeaHiddenStorySystem : SceneSingleton<SeaHiddenStorySystem>
{
    readonly Dictionary<int, List<FishHiddenStoryInfo>> fishHiddenStoryByID = [];

    public void Initialize() => fishHiddenStoryByID[1] =
    [
        new(FishVisibleType.OnSeaUnlock, SeaItemType.f, 135, 1, SeaItemType.n, -1),
        new(FishVisibleType.OnHiddenStoryUnlock, SeaItemType.f, 136, 1, SeaItemType.f, 135),
    ];

    public List<FishHiddenStoryInfo>? GetFishHiddenStory(int seaID) => fishHiddenStoryByID.GetValueOrDefault(seaID);

    /// <summary>By the stars of the sea that the player is in.</summary>
    public bool IsHiddenStoryEnabled(FishHiddenStoryInfo info) => info.IsVisible(MyInfo.Ocean.CurrentStar == MyOcean.MAX_STARS);

    public bool IsFishHiddenStoryEnabled(int seaID, SeaItemType fishType, int fishID) =>
        GetFishHiddenStory(seaID)?.Exists(info => info.FishType == fishType && info.FishID == fishID && IsHiddenStoryEnabled(info)) ?? false;
}

/// <summary>Fish that nobody buys, and the kind that they keep company.</summary>
public sealed record FishHiddenStoryInfo(FishVisibleType VisibleType, SeaItemType FishType, int FishID, int FishCount, SeaItemType CoType, int CoID)
{
    public bool IsVisible(bool isStoryTold) => VisibleType switch
    {
        FishVisibleType.OnSeaUnlock => MyInfo.Ocean.IsSeaUnlocked,
        FishVisibleType.OnHiddenStoryUnlock => isStoryTold,
        _ => true,
    };
}

public enum FishVisibleType
{
    Always = 0,
    OnSeaUnlock = 1,
    OnHiddenStoryUnlock = 2,
}

public enum HiddenStoryState
{
    Locked = 0,
    Unlocked = 1,
    Activated = 2,
}
