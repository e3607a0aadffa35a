/*
 * Shows the sign of one multiplier and, when played, passes the target tile's kind to the trail
 * animator, so Active has to run before OnPlay.
 */
namespace SlotGame.Machine.S1055;

using Pelmora.Engine;

/// <summary>The wheel's multiplier on its way to a tile.</summary>
public sealed class WheelWin1055 : Component
{
    const string TRIGGER_Trail = "Trail";

    [Plays(TRIGGER_Trail)] public Animator anim;
    public SceneObject[] mulObjects = [];

    /// <summary>The multiplier of each sign.</summary>
    public List<int> mulIndexes = [5, 6, 2, 7, 4, 3];

    public TopDollar1055 TargetDollar { get; private set; } = null!;

    public void Active(int mul, TopDollar1055 targetDollar)
    {
        SetActiveMultiplierObject(mul);
        TargetDollar = targetDollar;
    }

    public void SetActiveMultiplierObject(int mul)
    {
        // The place in mulIndexes picks the object: 2 shows the third one, and a value that isn't
        // listed gives -1 and hides them all.
        for (int i = 0; i < mulObjects.Length; i++)
            mulObjects[i].SetActive(i == mulIndexes.IndexOf(mul));
    }

    public void OnPlay() => anim.SetInt(TRIGGER_Trail, (int)TargetDollar.TopDollarKind);
}
