/*
 * Holds a finger's place and last step, and rests equality, hash and order on Id alone, so that
 * Update can change the fields without changing which finger it is.
 */
namespace Nibo.Interaction;

using global::System.Globalization;
using global::System.Numerics;

/// <summary>A finger that is being followed. The same finger stays equal to itself wherever it moves.</summary>
public sealed record TouchInfo(int Id) : IComparable<TouchInfo>
{
    public Vector2 previous;
    public Vector2 position;
    public Vector2 deltaPosition;

    public void Update(Vector2 position, Vector2 deltaPosition)
    {
        this.position = position;
        this.deltaPosition = deltaPosition;
        // A position of (110, 50) reached by a step of (10, 0) gives (100, 50).
        previous = position - deltaPosition;
    }

    public bool Equals(TouchInfo? other) => other?.Id == Id;

    public override int GetHashCode() => Id;

    public int CompareTo(TouchInfo? other) => other is null ? 1 : Id.CompareTo(other.Id);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[TouchInfo] id: {Id} pos: {position}");
}
