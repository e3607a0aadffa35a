namespace Keltro;

using System.Collections;

/// <summary>The reward of a link on the game's fan page.</summary>
public class DeepLinkFanpageReward : IDeepLinkReward
{
    public bool IsProcessing => false;

    public bool HasReward => false;

    public void Claim(Action? onComplete) => onComplete?.Invoke();

    public IEnumerator WaitForClaim()
    {
        yield break;
    }
}
