/*
 * Keeps the callback that Open receives, so that ChangeMySea can pass it the chosen sea's ID;
 * without a callback that step is skipped, and onComplete still gets true.
 */
namespace Keltro.Popup;

using System.Numerics;
using SlotGame.Popup;

/// <summary>The map of all seas, chapter by chapter.</summary>
public class StoryMapPopup : PopupBackable
{
    Action<int>? onChangeSea;

    public int CurrentUnlockedSeaID { get; private set; }

    public void Open(int? chapterIndexBegin, int? chapterIndexEnd, Action<int>? onChangeSea, Action? onClose) =>
        this.onChangeSea = onChangeSea;

    public void ChangeMySea(int seaID, Action<bool>? onComplete)
    {
        onChangeSea?.Invoke(seaID);
        onComplete?.Invoke(true);
    }

    public Vector2 GetLatestedUnlockedSeaPosition() => Vector2.Zero;
}
