namespace SlotGame.Machine.S1061;

/// <summary>The win of a link. The main reels come back behind it.</summary>
public sealed class LinkResultPopup1061 : GuardedResultPopup
{
    Action? OnLinkTransition;

    public void Initialize(long coins, bool enableAutoClose, Action onLinkTransition, Action? onShare)
    {
        OnLinkTransition = onLinkTransition;
        Initialize(coins, enableAutoClose, onShare);
    }

    /// <summary>Called by the opening animation.</summary>
    public void OnTransition() => OnLinkTransition?.Invoke();
}
