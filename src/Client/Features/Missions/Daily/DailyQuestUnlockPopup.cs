namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>The notice that the daily quests are unlocked.</summary>
public class DailyQuestUnlockPopup : PopupBackable
{
    public override bool CanBack() => !Popups.IsLoading();
}
