/*
 * Offers the kinds of items that can fly from start to end, all of which come down to GainEffect
 * with the name of a template. That method takes an effect from the pool of that name, and gives
 * null when nothing flies. Coins, pearls, tickets, points, pickaxes and class badges pass their
 * count through Limit, so between 1 and 15 items fly. Fish, Happy and Light hand theirs on
 * unchanged, and there a count below 1 plays nothing. The overloads without a count ask for
 * MostItems.
 */
namespace Keltro.Effect;

using System.Numerics;
using Pelmora.Engine;

/// <summary>All places are those of the world. The scale target gives the items its size.</summary>
partial class EffectSystem
{
    /// <summary>
    /// The upper bound in Limit, and the count for overloads that take none. It doesn't bind a
    /// count given to Fish, Happy or Light.
    /// </summary>
    const int MostItems = 15;

    /// <summary>
    /// The member names are part of the template names that Gaining builds, so renaming one here
    /// makes FindPool look for a different template.
    /// </summary>
    public enum EffectName
    {
        MissionPassPoint,
        DailyMissionPoint,
        BlitzPoint,
    }

    /// <summary>
    /// The count only says how many coins are seen: 0 still shows one, and 500 shows 15. If the
    /// template is missing, onFirstArrived runs and then onComplete with Cancel, while onBegin and
    /// onArrived are not called. What must happen in any case therefore belongs in one of the first
    /// two.
    /// </summary>
    public ItemGainEffect? Coin(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("CoinEffect", Limit(count), start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? Coin(
        Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Coin(MostItems, start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? Pearl(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("PearlEffect", Limit(count), start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? Pearl(
        Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Pearl(MostItems, start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? Ticket(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("TicketEffect", Limit(count), start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? Ticket(
        Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Ticket(MostItems, start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? MissionPassPoint(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Gaining(EffectName.MissionPassPoint, count, start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? DailyMissionPoint(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Gaining(EffectName.DailyMissionPoint, count, start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? BlitzPoint(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Gaining(EffectName.BlitzPoint, count, start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    /// <summary>
    /// Pickax also comes here for "g_pickaxe", and then passes no scale target.
    /// </summary>
    public ItemGainEffect? GoldPickax(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("GoldPickaxEffect", Limit(count), start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? SilverPickax(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("SilverPickaxEffect", Limit(count), start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    /// <summary>Nothing flies, and nobody is called, for a kind of pickaxe that doesn't exist.</summary>
    public ItemGainEffect? Pickax(
        string pickaxType, int count, Vector2 start, Vector2 end, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        pickaxType switch
        {
            "s_pickaxe" => SilverPickax(count, start, end, null, onBegin, onComplete, onFirstArrived, onArrived),
            "g_pickaxe" => GoldPickax(count, start, end, null, onBegin, onComplete, onFirstArrived, onArrived),
            _ => null,
        };

    /// <summary>
    /// The count isn't clamped: 0 returns null without calling any callback, so a caller can't rely
    /// on onComplete there, and 40 asks for 40 items. There is no scale target to give, and null is
    /// passed on.
    /// </summary>
    public ItemGainEffect? Fish(
        int count, Vector2 start, Vector2 end, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("FishEffect", count, start, end, null, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? Happy(
        int count, Vector2 start, Vector2 end, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("HappyEffect", count, start, end, null, onBegin, onComplete, onFirstArrived, onArrived);

    public ItemGainEffect? Happy(
        Vector2 start, Vector2 end, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Happy(MostItems, start, end, onBegin, onComplete, onFirstArrived, onArrived);

    /// <summary>
    /// Takes a scale target, unlike Fish and Happy, but shares their unclamped count, so 0 plays
    /// nothing and calls nobody.
    /// </summary>
    public ItemGainEffect? Light(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("LightEffect", count, start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    /// <summary>
    /// Offers no scale target, unlike the short forms of Coin, Pearl and Ticket; a caller that
    /// needs one has to use the overload with a count.
    /// </summary>
    public ItemGainEffect? Light(
        Vector2 start, Vector2 end, Action<ItemGainEffect>? onBegin = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        Light(MostItems, start, end, null, onBegin, onComplete, onFirstArrived, onArrived);

    /// <summary>Every item shows the badge of the class.</summary>
    public ItemGainEffect? VipClass(
        string vipClass, int count, Vector2 start, Vector2 end, Transform? scaleTarget = null,
        Action<Effect.CompleteType>? onComplete = null, Action? onFirstArrived = null, Action? onArrived = null) =>
        GainEffect("VipClassEffect", Limit(count), start, end, scaleTarget, effect =>
        {
            // The badges are set through onBegin, which this method uses itself and so doesn't
            // offer to its callers. Effects are reused from the pool and may have flown for
            // another class before, so the badge has to be chosen on each flight. Empty places in
            // the list and items without a toggle are passed over.
            foreach (ItemGainEffect.Follower? item in effect.FollowerList)
                item?.VisibleToggle?.TurnOnByNameInMultiple(vipClass);
        }, onComplete, onFirstArrived, onArrived);

    /// <summary>
    /// The enum value is written out by its name, so BlitzPoint asks for the template
    /// "BlitzPointEffect".
    /// </summary>
    ItemGainEffect? Gaining(
        EffectName effectName, int count, Vector2 start, Vector2 end, Transform? scaleTarget, Action<ItemGainEffect>? onBegin,
        Action<Effect.CompleteType>? onComplete, Action? onFirstArrived, Action? onArrived) =>
        GainEffect($"{effectName}Effect", Limit(count), start, end, scaleTarget, onBegin, onComplete, onFirstArrived, onArrived);

    /// <summary>
    /// -3 and 0 become 1, 7 stays 7, and 40 becomes 15. The lower bound matters for the callbacks:
    /// GainEffect returns without calling any of them for a count below 1, so a caller that passes
    /// 0 would otherwise wait in vain for onComplete.
    /// </summary>
    static int Limit(int count) => Math.Clamp(count, 1, MostItems);
}
