namespace Pelmora.DevTools;

/// <summary>The tests take this journey only when it is asked for by name, or with <c>--long</c>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LongJourneyAttribute : Attribute;
