/*
 * Fills the picture, point text and count text of a fish reward, and leaves everything as it is
 * for other kinds. The caller lends the two texts, while the picture belongs to this component.
 * Icon and points are looked up by the id of the fish; the count comes from the caller.
 */
namespace Keltro.Popup;

using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The fish of a reward item: its picture in the size of its grade, its points and how many there are.</summary>
public class FishRewardDisplay : Component
{
    public Image? fishImage;
    public float baseFishImageSize = 100;
    public ValueType valueDisplayType;

    /// <summary>By size grade, from 1.</summary>
    public List<float> fishImageSizeMuitiples = [1.4f, 0.9f, 0.9f];

    public enum ValueType
    {
        /// <summary>As authored.</summary>
        None = -1,
        PointOnly = 0,
        CountOnly = 1,
        Both = 2,
    }

    public ValueType GetValueType() => valueDisplayType;

    /// <summary>
    /// Grade 1 reads the first entry, so the default base size of 100 becomes 140; a grade outside
    /// the list gives 0.
    /// </summary>
    public float GetFishImageMultiple(int fishImageSizeGrade) => fishImageSizeMuitiples.ElementAtOrDefault(fishImageSizeGrade - 1);

    /// <param name="rewardValue">The id of the fish.</param>
    /// <param name="additionalValue">How many of them.</param>
    public void UpdateContent(
        RewardType rewardType, Text? rewardValueText, long rewardValue, Text? additionalValueText, long additionalValue, ValueType valueType)
    {
        if (rewardType != RewardType.fish)
            return;
        // None falls back to the authored mode; if that is None too, both texts are filled, as
        // with Both.
        if (valueType == ValueType.None)
            valueType = valueDisplayType;
        int id = (int)rewardValue;
        UpdateImage(id);
        if (rewardValueText.Exists())
        {
            if (valueType == ValueType.CountOnly)
                rewardValueText.Content = "";
            else if (MyInfo.Ocean.Book.GetBookInfo(SeaItemType.f, id) is { } book)
                rewardValueText.Content = book.Point.ToKMB(StringUtils.GeneralKMBOption(0));
        }
        additionalValueText.OrNull()?.Content = valueType == ValueType.PointOnly ? "" : RewardTexts.Count(additionalValue);
    }

    void UpdateImage(int id)
    {
        // Without an icon the previous picture stays; a fish without a preset is sized as grade 1.
        if (!fishImage.Exists() || FishIconSystem.Instance.GetFishIcon(SeaItemType.f, id) is not { } icon)
            return;
        int grade = FishSystem.Instance.GetFishPreset(SeaItemType.f, id)?.ui.sizeGrade ?? 1;
        fishImage.Sprite = icon;
        fishImage.ScaleToFit(baseFishImageSize * GetFishImageMultiple(grade));
    }
}
