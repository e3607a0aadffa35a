namespace Keltro.UI;

using System.Collections;
using System.Globalization;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The banner that celebrates a new level. When it has been read, it hands over what the level brought.</summary>
public class LevelUpView : Component
{
    const string ShowTrigger = "show";
    const string HideTrigger = "hide";

    /// <summary>Numbers are written out up to here.</summary>
    const long LongestNumber = 1_000_000;

    [Plays(ShowTrigger, HideTrigger)] public Animator animator;

    /// <summary>Seconds that the banner stays.</summary>
    public float levelUpTime = 3;
    public Text levelText;
    public Text bonusCoinText;
    public Text vipPointText;

    /// <summary>A symbol for each VIP class, named after it.</summary>
    public VisibleToggle classSymbolVisibleToggle;
    public SceneObject fishBonusGroup;

    /// <summary>Frames for the fish, named after <see cref="FishThumbnailType"/>.</summary>
    public VisibleToggle fishThumbnailVisibleToggle;

    /// <summary>The fish that need the tall frame.</summary>
    public List<SeaHorseLevelRange> seaHorseLevelRanges = [];
    public SceneObject fishNewTag;
    public bool fishThumbnailPreserveAspect = true;
    public SoundPlayer levelupSFX;

    /// <summary>What the level brought: coins, a fish, and VIP points of a class.</summary>
    public BoundEvent<(long bonusCoin, LevelUpFishBonusInfo fishBonus, VipClassType vipClass, long vipPoint)> onClaim = new();

    readonly Dictionary<int, Image> fishThumbnailInfos = [];
    long currentBonusCoin;

    public enum FishThumbnailType
    {
        Basic = 0,
        SeaHorse = 1,
    }

    /// <summary>The banner is up, and its coins aren't booked yet.</summary>
    public bool HasCoins => currentBonusCoin > 0;

    /// <summary>The coins of a banner that is still up are handed over first.</summary>
    public void Show(long level, long bonusCoin, VipClassType vipClass, long vipPoint, RandomBonusData? randomBonus)
    {
        StopAllRoutines();
        StartRoutine(Play(level, bonusCoin, vipClass, vipPoint, randomBonus));
    }

    public void Hide() => StopAllRoutines();

    public void ClaimBonus(long bonus, LevelUpFishBonusInfo fishBonus, VipClassType vipClass, long vipPoint) =>
        onClaim.Invoke((bonus, fishBonus, vipClass, vipPoint));

    /// <summary>Nothing can fly any more when the bar goes, so the coins are booked at once.</summary>
    protected override void OnDisable()
    {
        if (currentBonusCoin > 0)
            MyInfo.Coin += currentBonusCoin;
        currentBonusCoin = 0;
    }

    IEnumerator Play(long level, long bonusCoin, VipClassType vipClass, long vipPoint, RandomBonusData? randomBonus)
    {
        if (currentBonusCoin > 0)
            ClaimBonus(currentBonusCoin, default, VipClassType.none, 0);
        currentBonusCoin = bonusCoin;
        StringUtils.KMBOption form = StringUtils.GeneralKMBOption(LongestNumber);
        levelText.Content = level.ToString(CultureInfo.InvariantCulture);
        bonusCoinText.SetNumber(bonusCoin, form);
        vipPointText.SetNumber(vipPoint, form);
        classSymbolVisibleToggle.TurnOnByNameInMultiple(vipClass.ToString());
        LevelUpFishBonusInfo fish = new() { isNew = randomBonus?.IsNew ?? false, isPrize = randomBonus?.IsPrize ?? false };
        Image? thumbnail = ShowFish(randomBonus, ref fish);

        animator.SetTrigger(ShowTrigger);
        levelupSFX.Play();
        yield return Wait.Seconds(levelUpTime);

        if (thumbnail is not null)
            fish.position = thumbnail.Transform.Position;
        fishThumbnailVisibleToggle.SceneObject.SetActive(false);
        currentBonusCoin = 0;
        ClaimBonus(bonusCoin, fish, vipClass, vipPoint);
        animator.SetTrigger(HideTrigger);
    }

    /// <summary>The frame that shows the fish; none when there is no fish or no picture of it.</summary>
    Image? ShowFish(RandomBonusData? bonus, ref LevelUpFishBonusInfo fish)
    {
        bool hasFish = bonus is { id: > 0 };
        fishBonusGroup.SetActive(hasFish);
        if (!hasFish)
            return null;
        fishThumbnailVisibleToggle.SceneObject.SetActive(true);
        fishNewTag.SetActive(bonus!.IsNew);
        if (FishIconSystem.Instance.GetFishIcon(bonus.type == 0 ? SeaItemType.f : SeaItemType.s, bonus.id) is not { } icon)
        {
            fishThumbnailVisibleToggle.TurnOff();
            return null;
        }
        bool isTall = seaHorseLevelRanges.Exists(range => range.Contains(bonus.id));
        fishThumbnailVisibleToggle.TurnOnByNameInMultiple((isTall ? FishThumbnailType.SeaHorse : FishThumbnailType.Basic).ToString());
        if (fishThumbnailVisibleToggle.ActiveObject is not { } frame)
            return null;
        if (!fishThumbnailInfos.TryGetValue(frame.InstanceId, out Image? thumbnail))
            thumbnail = fishThumbnailInfos[frame.InstanceId] = frame.GetComponentInChildren<Image>(true)!;
        thumbnail.Sprite = icon;
        (fish.icon, fish.size, fish.preserveAspect) = (icon, thumbnail.RectTransform.Size, fishThumbnailPreserveAspect);
        return thumbnail;
    }

    /// <summary>Fish ids, both ends included.</summary>
    [AuthoredRecord]
    public class SeaHorseLevelRange
    {
        public int begin;
        public int end;

        public bool Contains(int id) => id >= begin && id <= end;
    }
}
