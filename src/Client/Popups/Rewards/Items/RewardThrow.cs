/*
 * Turns a kind and an amount into a RewardFlight: which effect flies, how many pieces, where they
 * end and what happens when the first one lands. Coins, pearls, tickets, chest keys and pickaxes
 * are then added to MyInfo on the spot, while boosters, fish and a reached VIP class make the
 * client ask the server. Building a flight books nothing; its InvokeEffect has to be called.
 * Positions are read while building, so the bars must be in place by then. Use a new instance for
 * each throw, since it remembers which updates it has asked for.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>One throw of rewards into the bars: where each kind flies to, and what its landing changes.</summary>
/// <param name="vipClass">Whose badges fly for VIP points.</param>
sealed class RewardThrow(TopUI topUI, GameBottomUI bottomUI, VipClassType vipClass, bool runAsFake)
{
    /// <summary>How many coins, pearls or tickets fly, whatever the amount.</summary>
    public const int Pieces = 15;

    readonly List<FirstArrivalUpdate> firstArrivalUpdates = [];

    static EffectSystem Effects => EffectSystem.Instance;

    /// <summary>The items of the top bar that these kinds fly to.</summary>
    public static List<TopUiItem> TopUiItemsFor(IReadOnlyCollection<RewardType> kinds)
    {
        // The order is that of the checks, not of the kinds, and pearl, ticket and pearl booster
        // together add PearlAndTicket once. Kinds that fly to the bottom bar add nothing.
        List<TopUiItem> items = [];
        if (kinds.Contains(RewardType.vip_point))
            items.Add(TopUiItem.Profile);
        if (kinds.Contains(RewardType.coin))
            items.Add(TopUiItem.Coin);
        if (kinds.Contains(RewardType.xp_booster))
            items.Add(TopUiItem.Level);
        if (kinds.Any(kind => kind is RewardType.pearl or RewardType.ticket or RewardType.pearl_booster))
            items.Add(TopUiItem.PearlAndTicket);
        return items;
    }

    /// <summary>Makes a borrowed bar ready for rewards of any kind, out of sight.</summary>
    public static void Prepare(TopUI topUI)
    {
        topUI.Interactable = false;
        // These are the four items TopUiItemsFor can return, so whichever of them it picks is
        // already in use.
        topUI.Use([TopUiItem.Profile, TopUiItem.Coin, TopUiItem.PearlAndTicket, TopUiItem.Level]);
        topUI.OrderAsDefault();
        topUI.Hide(false);
    }

    /// <summary>Coins on their way to a top bar.</summary>
    public static RewardFlight Coins(TopUI topUI, long coins, int pieces = Pieces) =>
        new(Effects.Coin, pieces, topUI.GetCoinIconPosition(), () => MyInfo.Coin += coins)
        {
            ScaleTarget = topUI.GetCoinIcon(),
            OnArrived = topUI.CoinIconAnimation,
        };

    /// <summary>Fetches chests and free coins anew, without holding off touches.</summary>
    public static IEnumerator LoadRewardCenter(bool runAsFake)
    {
        // This is an iterator: no request is made until the returned routine is run.
        IRequest<RewardsCenterResponse> request = runAsFake ? FakeHttpRequester.Instance.RewardCenter() : NetworkSystem.HTTPRequester.RewardCenter();
        yield return request.Take(NetworkSystem.HTTPHandler.Do, blocksTouches: false);
    }

    /// <summary>None for a kind that has no place in the bars.</summary>
    public RewardFlight? FlightOf(RewardType type, long value) => type switch
    {
        RewardType.coin => Coins(topUI, value),
        RewardType.pearl => new(Effects.Pearl, Pieces, topUI.GetPearlIconPosition(), () => MyInfo.Pearl += value)
        {
            ScaleTarget = topUI.GetPearlIcon(),
            OnArrived = topUI.PearlIconAnimation,
        },
        RewardType.ticket => new(Effects.Ticket, Pieces, topUI.GetTicketIconPosition(), () => MyInfo.Ticket += value)
        {
            ScaleTarget = topUI.GetTicketIcon(),
            OnArrived = topUI.TicketIconAnimation,
        },
        RewardType.golden => ToChests(() => MyInfo.RewardsCenter.UpdateGoldChestKey(MyInfo.RewardsCenter.GoldChestKey + value)),
        RewardType.obsidian => ToChests(() => MyInfo.RewardsCenter.UpdateEpicChestKey(MyInfo.RewardsCenter.EpicChestKey + value)),
        RewardType.xp_booster => Light(topUI.GetLevelPosition(), FirstArrivalUpdate.UserCore),
        RewardType.pearl_booster => Light(topUI.GetSecondaryCurrenciesPosition(), FirstArrivalUpdate.UserCore),
        RewardType.fish => Light(PlaceOf(bottomUI.Aqualium), FirstArrivalUpdate.SeaStory),
        RewardType.s_pickaxe => Pickaxes(Effects.SilverPickax, value),
        RewardType.g_pickaxe => Pickaxes(Effects.GoldPickax, value),
        RewardType.vip_point => VipPoints(value),
        _ => null,
    };

    public RewardFlight ToChests(Action book) => new(Effects.Light, 1, PlaceOf(bottomUI.RewardsCenter), () =>
    {
        // The keys are booked even if the bottom bar has gone meanwhile. Only the redraw depends
        // on the bar, and it comes second so that it can show the new number.
        book();
        if (bottomUI.Exists())
            bottomUI.RewardsCenter.UpdateContent();
    });

    static Vector2 PlaceOf(Component display) => display.Transform.FlatPosition();

    static void TakeUserCore(UserCoreResponse? response)
    {
        // A missing or failed answer changes nothing, so the booster and VIP class known so far
        // stay.
        if (response is not { isSuccess: true, ret: 0, user: { } user })
            return;
        MyInfo.Booster.Update(user);
        MyInfo.VipClass.Update(user.vip_class);
    }

    static void TakeSeaStory(SeaStoryResponse response)
    {
        if (response is { isSuccess: true, ret: 0 })
            NetworkSystem.HTTPHandler.Do(response);
    }

    /// <summary>
    /// Takes no amount: the landing adds nothing itself and only asks the server for the new state.
    /// </summary>
    RewardFlight Light(Vector2 end, FirstArrivalUpdate update) => new(Effects.Light, 1, end, () => UpdateOnce(update));

    RewardFlight Pickaxes(EffectSystemDelegate effect, long count) => new(effect, count, PlaceOf(bottomUI.MissionIconManager), () =>
    {
        // Read at landing, not when the flight was built, so pickaxes that landed in between are
        // counted. Without display info nothing is booked.
        if (MyInfo.ClamHarvest.DisplayInfo is not { } shown)
            return;
        MyInfo.ClamHarvest.UpdateClamHarvestDisplayInfo(shown.pickax + (int)count);
        if (bottomUI.Exists() && bottomUI.SceneObject.ActiveInHierarchy)
            bottomUI.MissionIconManager.GetIcon(MissionIconType.ClamHarvest).UpdateInfo(false);
    });

    RewardFlight VipPoints(long points)
    {
        return new(VipClassEffect, points, topUI.GetProfileIconPosition(), AskForClass)
        {
            ScaleTarget = topUI.GetProfileIcon(),
            OnArrived = topUI.ProfileAnimation,
        };

        void AskForClass()
        {
            // With Xp 900 and NextXp 1000, 100 points ask the server for the class and 99 don't.
            if (MyInfo.VipClass.Xp + points >= MyInfo.VipClass.NextXp)
                UpdateOnce(FirstArrivalUpdate.UserCore);
        }
    }

    /// <summary>
    /// Gives the VIP effect the form of EffectSystemDelegate by adding the name of the class.
    /// onBegin is not passed on, so a flight can't rely on it here.
    /// </summary>
    ItemGainEffect? VipClassEffect(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget,
        Action<ItemGainEffect>? onBegin, Action<Effect.CompleteType>? onComplete, Action? onFirstArrived, Action? onArrived) =>
        Effects.VipClass(vipClass.ToString(), count, start, end, scaleTarget, onComplete, onFirstArrived, onArrived);

    void UpdateOnce(FirstArrivalUpdate update)
    {
        // An XP booster and a pearl booster in one throw both want UserCore; the second finds it
        // listed and sends nothing.
        if (firstArrivalUpdates.Contains(update))
            return;
        firstArrivalUpdates.Add(update);
        if (update == FirstArrivalUpdate.SeaStory)
            NetworkSystem.HTTPRequester.SeaStory(MyInfo.Ocean.CurrentSeaID, TakeSeaStory);
        else if (runAsFake)
            FakeHttpRequester.Instance.UserCore(TakeUserCore);
        else
            NetworkSystem.HTTPRequester.UserCore(TakeUserCore);
    }
}
