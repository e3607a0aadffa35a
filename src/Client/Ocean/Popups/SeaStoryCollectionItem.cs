/*
 * Fills a card with icon, count and a layout chosen by size grade. The collection popup also calls
 * GradeOf on its template to learn widths before cards are filled.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The card of one kind of fish; the big ones get more room.</summary>
public class SeaStoryCollectionItem : Component
{
    public GradeInfo[] gradeInfoList = [];
    public Text countText;
    public Image thumbnail;

    /// <summary>
    /// Grades count from 1, and those beyond the list use its last entry: with three entries, grade
    /// 1 gives index 0 and grade 5 gives index 2. The list must not be empty.
    /// </summary>
    public GradeInfo GradeOf(SeaItemType itemType, int id) => gradeInfoList[Math.Min(ManageItemCount.GetSizeGrade(itemType, id), gradeInfoList.Length) - 1];

    public void Set(SeaItemType itemType, int id, int count)
    {
        GradeInfo grade = GradeOf(itemType, id);
        thumbnail.Sprite = FishIconSystem.Instance.GetFishIcon(itemType, id);
        thumbnail.SetNativeSize();
        thumbnail.Transform.LocalScale = new Vector3(grade.scale, grade.scale, 1);
        RectTransform.SetWidth(grade.width);
        countText.Content = $"x{count}";
        countText.RectTransform.AnchoredPosition = countText.RectTransform.AnchoredPosition with { X = grade.countTextOffsetX };
    }

    [AuthoredRecord]
    public class GradeInfo
    {
        public float width;
        public float countTextOffsetX;
        public float scale = 1;
    }
}
