namespace Keltro;

using System.Collections;

/// <summary>Turns the target of a notice or banner into what the game does.</summary>
public static class KeltroLink
{
    public enum KeltroLinkActionType
    {
        None = 0,

        /// <summary>A screen opens by <see cref="DoAction"/>, and the caller waits for it.</summary>
        Wait = 1,

        /// <summary>The game is leaving the screen, so nothing more may be shown.</summary>
        Exit = 2,
    }

    public static KeltroLinkActionType EstimateAction(int target1, int target2, string? link) => KeltroLinkActionType.None;

    public static IEnumerator DoAction(int target1, int target2, string? link)
    {
        yield break;
    }
}
