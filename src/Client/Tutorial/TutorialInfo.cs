/*
 * Finds a chapter's template by searching the authored items from the front, so the first of two
 * entries for one chapter wins, and a chapter without an entry gives null.
 */
namespace Keltro.Tutorial;

using Pelmora.Engine;

/// <summary>The templates of all chapters.</summary>
public class TutorialInfo : DataAsset
{
    public Item[] items = [];

    public Item? Get(TutorialChapter chapter) => Array.Find(items, item => item.chapter == chapter);

    public bool Contains(TutorialChapter chapter) => Get(chapter) is not null;

    [AuthoredRecord]
    public class Item
    {
        public TutorialChapter chapter;

        /// <summary>Carries the chapter's <see cref="BaseTutorial"/>.</summary>
        public SceneObject tutorial;
    }
}
