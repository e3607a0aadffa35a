namespace Keltro.Popup;

using System.Collections;
using Keltro.Platform;

/// <summary>What the profile asks of Facebook, answered as by a client that isn't initialised.</summary>
static class WithoutFacebook
{
    public static IEnumerator UpdateFacebook(this PlatformLoginSystem logins)
    {
        yield break;
    }

    public static void SendAppInvite(this FacebookLogin login, string title, string message, IEnumerable<object> filters, string data, Action<Invitation?> onComplete) =>
        onComplete(null);

    public sealed record Invitation(bool Cancelled, string Error, string RequestID);
}
