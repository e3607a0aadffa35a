namespace Keltro;

/// <summary>The steps of a sea's story and the points collected for them.</summary>
public class SeaStoryData
{
    public long[]? points;
    public long[]? rewards;
    public int step;
    public long point;
    public long not_claimed_point;
    public long prize;
    public SeaStoryCollectedData? collected;
    public int new_sea;
}

/// <summary>What was collected since the story was last looked at.</summary>
public class SeaStoryCollectedData
{
    public long point;
    public int[]? types;
    public int[]? ids;
    public int[]? cnts;
    public int[]? news;

    public bool HasNewFish => news != null && news.Contains(1);
}

/// <summary>What a finished step of a sea's story brings.</summary>
public class SeaStoryClaimData
{
    public long reward;
    public int step;
    public long point;
    public long not_claimed_point;
    public int new_sea;
    public SeaStoryPlacedData? placed;
    public long vip_bonus;
    public float vip_rate;
}

/// <summary>Fish and swimmers that moved into the sea by themselves.</summary>
public class SeaStoryPlacedData
{
    public int[]? swimmer_ids;
    public int[]? swimmer_cnts;
    public int[]? fish_ids;
    public int[]? fish_cnts;

    public bool IsEmpty => swimmer_ids is not { Length: > 0 } && fish_ids is not { Length: > 0 };
}
