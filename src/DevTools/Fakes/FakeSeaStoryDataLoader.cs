/*
 * Prepares the reply about a sea's story, with fixed points, rewards and step. The overload with a
 * fish ID records one more catch and then builds the reply anew; the one without sends what has
 * been caught up to then. Catches add up over the life of the object.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

/// <summary>Makes up a sea's story, with the fish that a test scene has caught so far.</summary>
public sealed class FakeSeaStoryDataLoader : FakeService<FakeSeaStoryDataLoader>
{
    /// <summary>
    /// Parallel lists: the same index in all four is the same fish, so they must grow together.
    /// </summary>
    readonly List<int> types = [], ids = [], cnts = [], news = [];

    public void LoadSeaStoryResponse() => FakeHttpRequester.Instance.LoadedSeaStory = new SeaStoryResponse
    {
        data = new SeaStoryData
        {
            collected = new SeaStoryCollectedData { point = 100, types = [.. types], ids = [.. ids], cnts = [.. cnts], news = [.. news] },
            points = [300, 600, 900, 1200, 1700, 2200, 2700, 3200, 3900, 4600, 5300, 6000],
            rewards = [300_000, 300_000, 300_000, 1_200_000, 500_000, 500_000, 500_000, 2_000_000, 700_000, 700_000, 700_000, 2_800_000],
            step = 1,
        },
    };

    public void LoadSeaStoryResponse(int fishID)
    {
        if (!ids.Contains(fishID))
        {
            types.Add((int)SeaItemType.f);
            ids.Add(fishID);
            // Starts at 0 because the line after this block counts the catch, for new and known
            // fish alike; a first catch ends at 1.
            cnts.Add(0);
            news.Add(1);
        }
        cnts[ids.IndexOf(fishID)]++;
        LoadSeaStoryResponse();
    }
}
