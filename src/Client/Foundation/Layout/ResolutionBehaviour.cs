namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Adapts an object to the shape of the screen, which it sorts into twelve classes.</summary>
public abstract class ResolutionBehaviour : Component
{
    public const double ROUND_VALUE = 0.0001;

    /// <summary>From the widest to the narrowest, as in the enum.</summary>
    static readonly (ResolutionType Type, float Aspect)[] classes =
    [
        (ResolutionType.L_IPHONE_X, CalcAspect(2436, 1125)),
        (ResolutionType.L_IPHONE, CalcAspect(1334, 750)),
        (ResolutionType.L_16_9, CalcAspect(16, 9)),
        (ResolutionType.L_16_10, CalcAspect(16, 10)),
        (ResolutionType.L_3_2, CalcAspect(3, 2)),
        (ResolutionType.L_4_3, CalcAspect(4, 3)),
        (ResolutionType.P_4_3, CalcAspect(3, 4)),
        (ResolutionType.P_3_2, CalcAspect(2, 3)),
        (ResolutionType.P_16_10, CalcAspect(10, 16)),
        (ResolutionType.P_16_9, CalcAspect(9, 16)),
        (ResolutionType.P_IPHONE, CalcAspect(750, 1334)),
        (ResolutionType.P_IPHONE_X, CalcAspect(1125, 2436)),
    ];

    static Vector2 fixedScreenSize;

    public ExecuteType executeType;

    static ResolutionBehaviour() => World.Beginning += ClearFixedScreenSize;

    /// <summary>Everybody lays out for this size instead of the screen's.</summary>
    public static void SetFixedScreenSize(float width, float height) => fixedScreenSize = new Vector2(width, height);

    public static void ClearFixedScreenSize() => fixedScreenSize = Vector2.Zero;

    public static bool IsValidFixedScreenSize() => fixedScreenSize != Vector2.Zero;

    public static Vector2 CurrentScreenSize() => IsValidFixedScreenSize() ? fixedScreenSize : ScreenSystem.Picture.Size;

    /// <summary>Rounded, so that aspects of one class are equal.</summary>
    public static float CalcAspect(float width, float height) =>
        height == 0 ? 0 : (float)(Math.Round(width / (double)height / ROUND_VALUE) * ROUND_VALUE);

    public static float GetAspect() => CalcAspect(CurrentScreenSize().X, CurrentScreenSize().Y);

    public static float GetAspectFrom(ResolutionType resolution) => Array.Find(classes, known => known.Type == resolution).Aspect;

    public static ResolutionType GetResolutionType() => GetResolutionType(CurrentScreenSize());

    public static ResolutionType GetResolutionType(Vector2 screenSize) =>
        screenSize.X <= 0 || screenSize.Y <= 0 ? ResolutionType.UNKNOWN : GetResolutionTypeFromRatio(CalcAspect(screenSize.X, screenSize.Y));

    /// <summary>The nearest class towards the square; in landscape and portrait the last one takes all the rest.</summary>
    public static ResolutionType GetResolutionTypeFromRatio(float aspect)
    {
        if (aspect >= 1)
            return Array.Find(classes, known => known.Aspect <= aspect || known.Type == ResolutionType.L_4_3).Type;
        return Array.FindLast(classes, known => known.Aspect >= aspect || known.Type == ResolutionType.P_4_3).Type;
    }

    public static bool IsMatchedCondition(float aspect, Condition condition) =>
        IsMatched(aspect.CompareTo(GetAspectFrom(condition.resolution)), condition.compareType);

    /// <summary>Compares the classes by width, so the smaller number is the greater.</summary>
    public static bool IsMatchedCondition(ResolutionType current, Condition condition) =>
        IsMatched(((int)condition.resolution).CompareTo((int)current), condition.compareType);

    /// <summary>Undoes what the screen's shape has changed.</summary>
    public abstract void ResetElement();

    /// <param name="force">Lays out even if nothing has changed.</param>
    public abstract void UpdateElement(bool force);

    protected override void Awake()
    {
        if (executeType == ExecuteType.Created)
            UpdateElement(false);
    }

    protected override void Start()
    {
        if (executeType == ExecuteType.FirstFrame)
            UpdateElement(false);
    }

    protected override void Update()
    {
        if (executeType == ExecuteType.EveryFrame)
            UpdateElement(false);
    }

    static bool IsMatched(int order, ComparisonType comparison) => comparison switch
    {
        ComparisonType.Greater => order > 0,
        ComparisonType.Less => order < 0,
        ComparisonType.Equal => order == 0,
        ComparisonType.GreaterOrEqual => order >= 0,
        ComparisonType.LessOrEqual => order <= 0,
        _ => false,
    };

    /// <summary>A screen class, and on which side of it the screen has to lie.</summary>
    public struct Condition
    {
        public ResolutionType resolution;
        public ComparisonType compareType;
    }
}
