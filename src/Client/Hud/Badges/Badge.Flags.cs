/*
 * Ties items of the player's state to badges, one small class for each kind of flag. OnInitialize
 * subscribes to the item's event and Clear takes the same handler off again. An event leads to
 * Update in the base class, which asks IsOn, switches the mark and, for counting flags, rewrites
 * the text if the count differs. The classes here store no count; they read the item again
 * whenever they are asked.
 */
namespace Keltro.Lobby;

using Keltro.User;

/// <summary>What badges can tell. Each follows the item that was there when it was made, and leaves that one.</summary>
partial class Badge
{
    public sealed class AppearNewFishFlag : CountBehaviour
    {
        /// <summary>
        /// Kept in a field so that Clear unsubscribes from the very object that OnInitialize
        /// subscribed to, even if MyInfo.Alarms returns another by then.
        /// </summary>
        readonly MyAlarms alarms = MyInfo.Alarms;

        /// <summary>
        /// Update is virtual, so the event runs the version of CountBehaviour, which refreshes the
        /// text as well as the mark.
        /// </summary>
        public override void OnInitialize() => alarms.OnBookNewFishes += Update;

        public override void Clear() => alarms.OnBookNewFishes -= Update;

        /// <summary>
        /// Counts anew because the base Update calls IsOn before it stores the new count; a stored
        /// one would lag by one update.
        /// </summary>
        public override bool IsOn() => GetCount() > 0;

        /// <summary>
        /// Both lists share one number: 2 new fishes and 1 new swimmer show as 3.
        /// </summary>
        public override long GetCount() => alarms.BookNewFishes.Count + alarms.BookNewSwimmers.Count;
    }

    public sealed class GetNewFishFlag : CountBehaviour
    {
        readonly MyAlarms alarms = MyInfo.Alarms;

        public override void OnInitialize() => alarms.OnInventoryNewFishes += Update;

        public override void Clear() => alarms.OnInventoryNewFishes -= Update;

        public override bool IsOn() => GetCount() > 0;

        public override long GetCount() => alarms.InventoryNewFishes.Count;
    }

    public class NewMessagesFlag : CountBehaviour
    {
        readonly MyAlarms alarms = MyInfo.Alarms;

        public override void OnInitialize() => alarms.onInboxChanged += Update;

        public override void Clear() => alarms.onInboxChanged -= Update;

        public override bool IsOn() => GetCount() > 0;

        public override long GetCount() => alarms.InboxCount;
    }

    /// <summary>
    /// Behaves just as its base; a badge of this kind differs only in the FlagType that it reports
    /// to onChanged.
    /// </summary>
    public sealed class InboxFlag : NewMessagesFlag;

    public sealed class OnFeedFlag : FlagBehaviour
    {
        readonly MyOceanBonus oceanBonus = MyInfo.OceanBonus;

        public override void OnInitialize() => oceanBonus.OnFeedReady += OnFeedReady;

        public override void Clear() => oceanBonus.OnFeedReady -= OnFeedReady;

        public override bool IsOn() => oceanBonus.IsFeedReady;

        /// <summary>
        /// Adapts the event's signature to Update. The value can be dropped, as IsOn reads
        /// IsFeedReady itself.
        /// </summary>
        void OnFeedReady(bool value) => Update();
    }

    /// <summary>Of the sea that the player is in when the badge is made.</summary>
    public sealed class FishCollectionFlag : CountBehaviour
    {
        /// <summary>
        /// Null when the player is in no sea at that moment; then nothing is subscribed, and the
        /// badge changes only when Badge itself asks for an update.
        /// </summary>
        readonly MySeaStory? seaStory = MyInfo.Ocean.CurrentSeaStory;

        public override void OnInitialize()
        {
            if (seaStory is not null)
                seaStory.onChangedCollectionCount += OnCollectionCount;
        }

        public override void Clear()
        {
            if (seaStory is not null)
                seaStory.onChangedCollectionCount -= OnCollectionCount;
        }

        public override bool IsOn() => GetCount() > 0;

        /// <summary>
        /// Asks for the current sea at each call; without a sea or a collection the count is 0 and
        /// the mark stays off.
        /// </summary>
        public override long GetCount() => MyInfo.Ocean.CurrentSeaStory?.GetCollection()?.totalItemCount ?? 0;

        void OnCollectionCount(int count) => Update();
    }

    public sealed class MissionPassFlag : CountBehaviour
    {
        readonly MyMissionPass missionPass = MyInfo.MissionPass;

        public override void OnInitialize() => missionPass.onDisplayInfoUpdate += Update;

        public override void Clear() => missionPass.onDisplayInfoUpdate -= Update;

        public override bool IsOn() => GetCount() > 0;

        public override long GetCount() => missionPass.TotalRewardCount;
    }

    public sealed class DailyMissionFlag : CountBehaviour
    {
        readonly MyDailyMission dailyMission = MyInfo.DailyMission;

        public override void OnInitialize() => dailyMission.onDisplayInfoUpdate += Update;

        public override void Clear() => dailyMission.onDisplayInfoUpdate -= Update;

        public override bool IsOn() => GetCount() > 0;

        /// <summary>
        /// Counts as 0 while there is no display info, which keeps the mark off.
        /// </summary>
        public override long GetCount() => dailyMission.DisplayInfo?.BadgeCount ?? 0;
    }

    /// <summary>Pickaxes are counted before the event too, but only of use while it runs.</summary>
    public sealed class ClamHarvestFlag : CountBehaviour
    {
        readonly MyClamHarvest clamHarvest = MyInfo.ClamHarvest;

        public override void OnInitialize() => clamHarvest.onDisplayInfoUpdate += Update;

        public override void Clear() => clamHarvest.onDisplayInfoUpdate -= Update;

        /// <summary>
        /// With 5 pickaxes before the event the mark is off, yet the count is still 5 and is
        /// written to the text.
        /// </summary>
        public override bool IsOn() => clamHarvest.ReadDayState() == ClamHarvestTimeState.InProgress && GetCount() > 0;

        public override long GetCount() => clamHarvest.DisplayInfo?.pickax ?? 0;
    }

    public sealed class TidorBlitzFlag : CountBehaviour
    {
        readonly MyTidorBlitz tidorBlitz = MyInfo.TidorBlitz;

        public override void OnInitialize() => tidorBlitz.onDisplayInfoUpdate += Update;

        public override void Clear() => tidorBlitz.onDisplayInfoUpdate -= Update;

        public override bool IsOn() => GetCount() > 0;

        public override long GetCount() => tidorBlitz.TotalRewardCount;
    }
}
