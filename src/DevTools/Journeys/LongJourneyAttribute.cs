namespace Pelmora.DevTools;

/// <summary>CI takes this journey, other test runs only when it is asked for by name or with <c>--journeys</c>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LongJourneyAttribute : Attribute;
