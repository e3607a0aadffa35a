namespace Pelmora.Content;

/// <summary>Places rectangles in an area, each as low as it goes. Tall ones first give the best filling.</summary>
sealed class Skyline(int width, int height)
{
    /// <summary>The upper edge of what is placed: where each step begins and how far it reaches.</summary>
    readonly List<(int X, int Y)> steps = [(0, 0)];

    /// <summary>How much of the height is in use.</summary>
    public int Used { get; private set; }

    public bool TryPlace(int wide, int high, out int x, out int y)
    {
        int best = -1;
        x = y = int.MaxValue;
        for (int i = 0; i < steps.Count && steps[i].X + wide <= width; i++)
        {
            int level = LevelUnder(i, wide);
            if (level + high <= height && level < y)
                (best, x, y) = (i, steps[i].X, level);
        }
        if (best < 0)
            return false;
        int end = x + wide, levelAfter = 0, covered = best;
        while (covered < steps.Count && steps[covered].X < end)
            levelAfter = steps[covered++].Y;
        bool endsInside = (covered < steps.Count ? steps[covered].X : width) > end;
        steps.RemoveRange(best, covered - best);
        steps.Insert(best, (x, y + high));
        if (endsInside)
            steps.Insert(best + 1, (end, levelAfter));
        Used = Math.Max(Used, y + high);
        return true;
    }

    int LevelUnder(int first, int wide)
    {
        int level = 0, end = steps[first].X + wide;
        for (int i = first; i < steps.Count && steps[i].X < end; i++)
            level = Math.Max(level, steps[i].Y);
        return level;
    }
}
