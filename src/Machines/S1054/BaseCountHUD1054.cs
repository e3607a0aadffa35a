namespace SlotGame.Machine.S1054;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Counts the spins up to that of the frames.</summary>
public sealed class BaseCountHUD1054 : Display1054
{
    public Text countText;

    /// <summary>Lit on the tenth.</summary>
    public SceneObject frameSpinLight;

    public void Counting(int count, bool isTrigger)
    {
        if (isTrigger)
            TriggerAnimator("Counting");
        countText.Content = $"{count}";
        frameSpinLight.SetActive(count == Sheet1054.FrameSpin);
    }
}
