/*
 * Asks the feature display on the same object at each press whether it is locked, then either
 * invokes onClick or plays the shake and the sound. The button is listened to only while this
 * component is enabled.
 */
namespace Keltro.UI;

using Keltro.Transition;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lets presses through to a feature that is open; one that is locked shakes instead.</summary>
public class MetaFeatureLockButton : Component
{
    public BoundEvent onClick = new();
    public Button button;
    public TransformShaker? shaker;
    public SoundPlayer? lockSound;

    BaseMetaFeatureDisplay metaFeatureDisplay;

    public BoundEvent OnClick => onClick;

    protected override void OnEnable()
    {
        metaFeatureDisplay = GetComponent<BaseMetaFeatureDisplay>()!;
        button.clicked.Add(Click);
    }

    protected override void OnDisable() => button.clicked.Remove(Click);

    void Click()
    {
        // Asked at the press and not remembered, so an unlock takes effect without enabling anew.
        if (!metaFeatureDisplay.IsInLock())
        {
            onClick.Invoke();
            return;
        }
        shaker.OrNull()?.Do();
        lockSound.OrNull()?.Play();
    }
}
