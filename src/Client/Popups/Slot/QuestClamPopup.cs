namespace Keltro.Popup;

using Keltro.User;
using SlotGame.Popup;

/// <summary>Pays out a finished mission of the clam.</summary>
public class QuestClamPopup : PopupBackable
{
    public enum CollectType
    {
        Mission = 0,
    }

    public void Initialize(MyQuestClam.MissionType missionType, long value) => Initialize(CollectType.Mission, value);

    /// <param name="value">The goal that was reached.</param>
    public void Initialize(CollectType collectType, long value)
    {
    }
}
