/*
 * Hands out the rewards of a level-up: Result starts the coins, then the fish if there is one,
 * then the VIP badges if a class is given. Coins and badges go through EffectSystem and end at
 * icons of the top bar, while the fish is moved by the routine FlyFish. Only the coins change the
 * player's data here, and they do so even without a bar.
 */
namespace Keltro.UI;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.Game;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>Flies what a new level brought to where it belongs: coins and badges into the bar, the fish into its pot.</summary>
public class LevelUpResultView : Component
{
    /// <summary>
    /// Limits the badges that fly, not the points: 40 points send 15 badges, 6 points send 6.
    /// </summary>
    const int MostBadges = 15;

    /// <summary>The bar that it belongs to.</summary>
    public TopUI? topUI;
    public RectTransform bonusCoinStartPos;

    /// <summary>Carries the fish.</summary>
    public CurveMovement fishItemEffect;
    public Image fishThumbnail;
    public Curve fishScaleUpEase = Curve.EaseInOut();
    public Curve fishMoveEase = Curve.EaseInOut();
    public SoundPlayer fishCollectSFX;
    public float fishItemStartDelay = 0.8f;
    public float fishStartSize = 1.1f;
    public float fishEndSize = 0.3f;
    public float fishScaleUpEndDelay = 0.1f;
    public float fishScaleUpTime = 0.3f;

    /// <summary>Only there while a machine is played.</summary>
    [NotAuthored] public FishPot? fishPot;

    /// <summary>
    /// Drops the depth, as the effects take flat positions.
    /// </summary>
    Vector2 StartPosition => new(bonusCoinStartPos.Position.X, bonusCoinStartPos.Position.Y);

    public void SetFishPot(FishPot? pot) => fishPot = pot;

    /// <summary>For the banner's event.</summary>
    public void OnClaim((long bonusCoin, LevelUpFishBonusInfo fishBonus, VipClassType vipClass, long vipPoint) claim) =>
        Result(claim.bonusCoin, claim.fishBonus, claim.vipClass, claim.vipPoint);

    public void Result(long bonus, LevelUpFishBonusInfo fishBonus, VipClassType vipClass, long vipPoint)
    {
        ResultCoin(bonus);
        if (fishBonus.IsValid)
            ResultFish(fishBonus);
        if (vipClass != VipClassType.none)
            ResultVipPoint(vipClass, vipPoint);
    }

    /// <summary>The coins are booked when the first of them arrives.</summary>
    public void ResultCoin(long bonus)
    {
        if (bonus <= 0)
            return;
        // Without a bar there is nowhere to fly to, so the coins are added at once and aren't
        // lost.
        if (topUI.OrNull() is { } bar)
            EffectSystem.Instance.Coin(
                StartPosition, bar.GetCoinIconPosition(), bar.GetCoinIcon(),
                onFirstArrived: () => MyInfo.Coin += bonus, onArrived: bar.CoinIconAnimation);
        else
            MyInfo.Coin += bonus;
    }

    public void ResultVipPoint(VipClassType vipClass, long vipPoint)
    {
        // The smaller number is taken as a long before the cast, so a huge number of points can't
        // overflow the int.
        if (vipPoint > 0 && topUI.OrNull() is { } bar)
            EffectSystem.Instance.VipClass(
                vipClass.ToString(), (int)Math.Min(vipPoint, MostBadges), StartPosition, bar.GetProfileIconPosition(), bar.GetProfileIcon(),
                onArrived: bar.ProfileAnimation);
    }

    public void ResultFish(LevelUpFishBonusInfo fishBonus) => StartRoutine(FlyFish(fishBonus));

    /// <summary>
    /// The carrier stays hidden until a fish flies.
    /// </summary>
    protected override void OnEnable() => fishItemEffect.SceneObject.SetActive(false);

    IEnumerator FlyFish(LevelUpFishBonusInfo fish)
    {
        fishItemEffect.SceneObject.SetActive(fish.IsValid);
        if (!fish.IsValid)
            yield break;
        // Looked up once, so the pot that is shown here is also the one that collects and hides at
        // the end, even if SetFishPot is called during the flight.
        FishPot? pot = fishPot.OrNull();
        pot?.Show(0);
        Transform flying = fishItemEffect.Transform;
        (fishThumbnail.Sprite, fishThumbnail.PreserveAspect, fishThumbnail.RectTransform.SizeDelta) = (fish.icon, fish.preserveAspect, fish.size);
        flying.Position = fish.position;
        // A scaling left from an earlier flight has to end before the size is set back, or it
        // would go on changing it.
        Tweens.Kill(flying);
        flying.LocalScale = Vector3.One;
        yield return Wait.Seconds(fishItemStartDelay);

        flying.TweenScale(fishStartSize, fishScaleUpTime).SetEase(fishScaleUpEase);
        // Waits for the growth and a short rest: 0.3 and 0.1 seconds with the values above, so the
        // flight starts 1.2 seconds after the routine.
        yield return Wait.Seconds(fishScaleUpTime + fishScaleUpEndDelay);

        fishCollectSFX.Play();
        // Goes to the pot if there is one, otherwise to the bar's home icon, and with neither to
        // where the coins start.
        Vector2 target = pot?.GetCollectPosition() ?? topUI.OrNull()?.GetHomePosition() ?? StartPosition;
        // Shrinks for as long as the movement lasts, so the fish is smallest on arrival.
        flying.TweenScale(fishEndSize, fishItemEffect.duration).SetEase(fishMoveEase);
        // Only X and Y come from the target; the fish keeps its own depth.
        fishItemEffect.Move(new Vector3(target, flying.Position.Z), () =>
        {
            if (pot is not null)
            {
                pot.Collect();
                pot.Hide();
            }
            else
                topUI.OrNull()?.HomeIconAnimation();
            // Hidden only on arrival, which leaves the carrier ready for the next fish.
            fishItemEffect.SceneObject.SetActive(false);
        });
    }
}
