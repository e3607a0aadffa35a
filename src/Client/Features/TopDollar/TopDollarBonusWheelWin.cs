/*
 * Shows one multiplier and plays the trail towards its target card; Active must come before
 * OnPlay, which needs the target.
 */
namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>The wheel's multiplier on its way to a card.</summary>
public class TopDollarBonusWheelWin : Component
{
    /// <summary>What each of <see cref="mulObjects"/> shows.</summary>
    public static readonly IReadOnlyList<int> mulIndexes = [5, 6, 2, 7, 4, 3];

    [Plays("Trail")] public Animator anim;
    public SceneObject[] mulObjects = [];

    public TopDollarBonusItem? TargetDollar { get; private set; }

    public void Active(long mul, TopDollarBonusItem target)
    {
        SetActiveMultiplierObject(mul);
        TargetDollar = target;
    }

    public void SetActiveMultiplierObject(long mul)
    {
        // For a multiplier of 2 the third object is shown, as mulIndexes[2] is 2; a value not in
        // the list hides them all.
        foreach ((SceneObject shown, int value) in mulObjects.Zip(mulIndexes))
            shown.SetActive(value == mul);
    }

    public void OnPlay() => anim.SetInt("Trail", (int)TargetDollar!.kind);
}
