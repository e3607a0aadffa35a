namespace Keltro.User;

using Pelmora.Engine;

/// <summary>Tells the listeners of an event one by one, so that a broken view can't cut a server's record in half.</summary>
static class Listeners
{
    public static void Tell<T>(this T? listeners, Action<T> call) where T : Delegate
    {
        foreach (T listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { call(listener); }
            catch (Exception e) { Log.Exception(e, null, "a listener of the player's state"); }
        }
    }
}
