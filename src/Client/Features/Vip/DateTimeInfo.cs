namespace Keltro.Popup;

using Keltro.User;

/// <summary>A date that a test scene lets stand for now in the VIP popups.</summary>
public sealed record DateTimeInfo(DateTime dateTime)
{
    internal static DateTime OrNow(DateTimeInfo? fake) => fake?.dateTime ?? MyInfo.VipClass.Now;
}
