namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Announces the tower, with one of several calls.</summary>
public sealed class MegaBonusGameStartPopup1049 : FeaturePopup
{
    public SoundPlayer[] introSfxList = [];

    public override void Initialize(bool enableAutoClose, bool useVibrate)
    {
        base.Initialize(enableAutoClose, useVibrate);
        Chance.Pick(introSfxList).Play();
    }
}
