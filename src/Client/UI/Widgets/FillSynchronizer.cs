namespace Nibo.UI;

using Pelmora.Engine;

/// <summary>Fills its image as far as another one is.</summary>
public sealed class FillSynchronizer : Component
{
    public Image? target;

    Image? myImage;

    protected override void Awake() => myImage = GetComponent<Image>();

    protected override void LateUpdate()
    {
        if (target.Exists() && myImage.Exists())
            myImage.FillAmount = target.FillAmount;
    }
}
