namespace Keltro.Lobby;

using Keltro.Ocean;
using Keltro.User;

/// <summary>The fish that act a sea's story.</summary>
static class HiddenStoryFlocks
{
    /// <summary>Takes those of one kind out of the water, or all of them.</summary>
    public static void Remove(FlockRoot flockRoot, string? assetID)
    {
        foreach (FishHiddenStoryInfo actor in SeaHiddenStorySystem.Instance.GetFishHiddenStory(MyInfo.Ocean.CurrentSeaID) ?? [])
            if (assetID is null || FishSystem.Instance.GetAssetID(actor.FishType, actor.FishID) == assetID)
                flockRoot.RemoveFlock(new FishFlockCount(actor.FishType, actor.FishID, actor.FishCount));
    }
}
