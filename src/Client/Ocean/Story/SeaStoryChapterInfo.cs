namespace Keltro.UI;

using Keltro.User;

public enum SeaStoryBonusState
{
    Idle = 0,
    /// <summary>The bar has just run past it.</summary>
    Reached = 1,
    /// <summary>Its coins have just been paid.</summary>
    Complete = 2,
    End = 3,
}

/// <summary>The markers of one chapter: three bonuses, and last the goal.</summary>
public class SeaStoryChapterInfo(long start, long[] points)
{
    public const int Goal = MySeaStory.STEP_COUNT - 1;

    public long start { get; } = start;

    public long[] Points { get; } = points;

    public SeaStoryBonusState[] States { get; } = new SeaStoryBonusState[points.Length];

    public long goal => Points[Goal];

    public long GetRelativeGoal() => goal - start;

    /// <summary>How far along the chapter a point lies, from 0 to 1.</summary>
    public float ShareOf(long point) => GetRelativeGoal() <= 0 ? 0 : Math.Clamp((float)(point - start) / GetRelativeGoal(), 0, 1);
}
