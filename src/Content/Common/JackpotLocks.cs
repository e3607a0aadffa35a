namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>For machines that pay their better jackpots only from a certain bet on.</summary>
public static class JackpotLocks
{
    /// <summary>
    /// Puts a veil and a lock on each jackpot that the bet is too low for, and a balloon that tells what it takes. The machine's
    /// most valuable jackpot has to be its first one.
    /// </summary>
    public static BenefitJackpotHUD AddLocks(this JackpotHUD jackpots)
    {
        BenefitJackpotHUD locks = jackpots.Child<BenefitJackpotHUD>("locks").Filling();
        locks.itemList = [.. jackpots.jackpotItemList.Select(jackpot =>
        {
            RectTransform plate = (RectTransform)jackpot.text.Transform.Parent!;
            Image veil = plate.Picture(Art.Plate(Tone.Grey), plate.Size.X, plate.Size.Y).Tinted(Color.White.WithAlpha(0.82f));
            veil.Picture(Art.Sign("lock", 40));
            TouchCatcher area = plate.Child<TouchCatcher>("touch").Filling();
            return new BenefitJackpotHUD.Item
            {
                button = area.Add<Button>().With(button => button.transition = ControlTransition.None),
                useSceneObject = true,
                sceneObjectInfo = new() { offList = [veil.SceneObject] },
                effectOn = plate.Burst(16, 420, Art.Sparkle()).Hidden().SceneObject,
                useSound = true,
                soundInfoList = [new() { on = plate.Sound(Sounds.Unlock), off = plate.Sound(Sounds.Toggle) }],
            };
        })];
        locks.nextTooltip = AddBalloon(locks, "next", "BET", Tone.White);
        locks.unlockTooltip = AddBalloon(locks, "unlock", "UNLOCKED", Tone.Gold);
        return locks;
    }

    static BenefitJackpotTooltip AddBalloon(BenefitJackpotHUD locks, string name, string words, Tone tone)
    {
        BenefitJackpotTooltip balloon = locks.Child<BenefitJackpotTooltip>(name).Sized(150, 66);
        balloon.Picture(Art.Beak(tone)).At(0, 34).Turned(180);
        balloon.Picture(Art.Balloon(tone), 150, 66);
        balloon.Label(words, 17).At(0, 13);
        balloon.unlockText = balloon.Number("999.9M", 26).At(0, -10, 130, 30);
        (balloon.useAutoClose, balloon.destinationList) = (true, [.. locks.itemList.Select(item => new BenefitJackpotTooltip.DestinationInfo
        {
            target = item.button.Transform, offset = new(0, -72), textOption = new() { kmbMinLength = 3, kmbIgnorZeroDecimalPoint = true },
        })]);
        return balloon;
    }
}
