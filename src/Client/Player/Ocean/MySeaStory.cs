namespace Keltro.User;

/// <summary>The story of the current sea: what its steps need and bring, and what has been collected for them.</summary>
public class MySeaStory : IDisposable
{
    public const int CHAPTER_COUNT = 3;
    public const int STEP_COUNT = 4;
    const int Fish = 1;

    /// <summary>What the progress bar promises after a purchase, until the reward has been shown.</summary>
    public long guidePoint;

    readonly CollectionInfo collection = new();

    /// <summary>With the number of items that wait to be claimed.</summary>
    public event Action<int>? onChangedCollectionCount;

    public List<ChapterInfo> chapterInfoList { get; } = [.. Enumerable.Range(0, CHAPTER_COUNT).Select(_ => new ChapterInfo())];

    /// <summary>The player's points in this story.</summary>
    public long Point { get; private set; }

    /// <summary>The sea that the last step has opened.</summary>
    public int newSeaID { get; private set; }

    public bool HasCollection => collection.point > 0;

    public void Update(SeaStoryData? data)
    {
        if (data is null)
            return;
        newSeaID = data.new_sea;
        UpdateSteps(data.points, data.rewards);
        Point = data.point;
        if (data.collected is { point: > 0 } collected)
        {
            UpdateCollection(collected, data.prize);
            return;
        }
        collection.Reset();
        collection.point = Math.Max(0, data.not_claimed_point);
        TellCount();
    }

    public void Update(SeaStoryClaimData? data)
    {
        if (data is null)
            return;
        Point = data.point;
        collection.Reset();
        collection.point = data.not_claimed_point;
    }

    /// <summary>Counted from the beginning of the story.</summary>
    public long GetPoint(int chapter, int step) => chapterInfoList[chapter].stepInfoList[step].point;

    public long GetReward(int chapter, int step) => chapterInfoList[chapter].stepInfoList[step].reward;

    public long GetTotalPoint() => GetPoint(CHAPTER_COUNT - 1, STEP_COUNT - 1);

    public long GetAllRewards() => chapterInfoList.Sum(chapter => chapter.stepInfoList.Sum(step => step.reward));

    public CollectionInfo? GetCollection() => HasCollection ? collection : null;

    public CollectionInfo? CloneCollection() => GetCollection()?.Clone();

    /// <summary>Clears what was collected; false when there was nothing.</summary>
    public bool ConsumeCollection()
    {
        if (!HasCollection)
            return false;
        collection.Reset();
        TellCount();
        return true;
    }

    public void Dispose() => onChangedCollectionCount = null;

    /// <summary>Steps that the server doesn't name stay as they are.</summary>
    void UpdateSteps(long[]? points, long[]? rewards)
    {
        for (int i = 0; i < CHAPTER_COUNT * STEP_COUNT; i++)
        {
            StepInfo step = chapterInfoList[i / STEP_COUNT].stepInfoList[i % STEP_COUNT];
            if (i < points?.Length)
                step.point = points[i];
            if (i < rewards?.Length)
                step.reward = rewards[i];
        }
    }

    void UpdateCollection(SeaStoryCollectedData collected, long prize)
    {
        int before = collection.totalItemCount;
        collection.Reset();
        collection.point = collected.point;
        collection.prize = prize;
        collection.hasNewFish = collected.HasNewFish;
        if (collected.types is not { } types)
            return;
        for (int i = 0; i < types.Length; i++)
        {
            SeaItemType itemType = types[i] == Fish ? SeaItemType.f : SeaItemType.s;
            int count = collected.cnts.At(i);
            collection.items.Add(new CollectionInfo.Item(itemType, collected.ids.At(i), count, collected.news.At(i) == 1));
            collection.totalItemCount += count;
        }
        if (collection.totalItemCount != before)
            TellCount();
    }

    void TellCount() => onChangedCollectionCount.Tell(listener => listener(collection.totalItemCount));

    public class ChapterInfo
    {
        public List<StepInfo> stepInfoList { get; } = [.. Enumerable.Range(0, STEP_COUNT).Select(_ => new StepInfo())];
    }

    public class StepInfo
    {
        public long point;
        public long reward;
    }

    /// <summary>What was collected in the sea and waits to be turned into story points.</summary>
    public class CollectionInfo
    {
        public long point;
        public int totalItemCount;
        public long prize;
        public bool hasNewFish;

        public List<Item> items { get; private init; } = [];

        public CollectionInfo Clone() => new()
        {
            point = point,
            totalItemCount = totalItemCount,
            prize = prize,
            hasNewFish = hasNewFish,
            items = [.. items],
        };

        internal void Reset()
        {
            point = 0;
            totalItemCount = 0;
            items.Clear();
        }

        public readonly record struct Item(SeaItemType itemType, int id, int count, bool isNew);
    }
}
