/*
 * Names the tests that ResolutionBehaviour.IsMatched applies to a CompareTo result.
 */
namespace SlotGame;

public enum ComparisonType
{
    Greater = 0,
    Less = 1,
    Equal = 2,
    GreaterOrEqual = 3,
    LessOrEqual = 4,
}
