namespace Keltro;

using System.Collections;

/// <summary>A reward that a link brings.</summary>
public interface IDeepLinkReward
{
    bool IsProcessing { get; }

    bool HasReward { get; }

    void Claim(Action? onComplete);

    IEnumerator WaitForClaim();
}
