namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Engine;

/// <summary>Promises a good result while the reels gather speed.</summary>
public abstract class GoodSignalBanner : Component
{
    public const string ANIM_TYPE = "Type";

    [Plays(ANIM_TYPE)] public Animator goodSignalAnim;
    public float goodSignalHideDuration = 0.5f;

    /// <summary>How many looks the banner has.</summary>
    public int typeCount = 2;

    public void Open()
    {
        goodSignalAnim.SceneObject.SetActive(true);
        goodSignalAnim.SetInt(ANIM_TYPE, Chance.Range(1, typeCount + 1));
    }

    public IEnumerator Hide()
    {
        yield return Wait.Seconds(goodSignalHideDuration);
        goodSignalAnim.SceneObject.SetActive(false);
    }
}
