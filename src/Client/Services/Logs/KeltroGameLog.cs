namespace Keltro;

/// <summary>The services that want to know what players do.</summary>
public static class KeltroGameLog
{
    public static QuenloLog Quenlo { get; } = new();

    public static AttributionLog Attribution { get; } = new();

    public static AnalyticsLog Analytics { get; } = new();
}
