/*
 * Builds the requests of slot play, from the list and entering to spins, choices and leaving, and
 * those for notices and claps. Spin, choice, special, leave, clear and win_event go through
 * PostOnce and are never retried; Clap goes through PostClaim, which catches up the balances after
 * a lost answer; the rest have Post's default retries. Where Number turns the slot id into an int,
 * it does so before the shared body is filled, so an id that isn't a whole number throws in the
 * caller and nothing is sent.
 */
namespace Keltro.Net;

using Keltro.Net.Client;

partial class HTTPRequester
{
    public IRequest<SlotListResponse> SlotList(string sort, Action<SlotListResponse>? onComplete = null) =>
        Post("slot_list", onComplete, ("sort", sort));

    public IRequest<TutorialSlotResponse> TutorialSlot(Action<TutorialSlotResponse>? onComplete = null) => Post("tutorial_slot", onComplete);

    public IRequest<CheckBetResponse> CheckBet(string slotID, Action<CheckBetResponse>? onComplete = null) =>
        Post("check_bet", onComplete, ("slotid", Number(slotID)));

    public IRequest<GameEnterResponse> GameEnter(string slotID, Action<GameEnterResponse>? onComplete = null) =>
        Post("enter", onComplete, ("slotid", Number(slotID)));

    public IRequest<GameBetResponse> GameBet(string slotID, long totalBet, Action<GameBetResponse>? onComplete = null) =>
        Post("bet", onComplete, ("bet", totalBet), ("slotid", Number(slotID)));

    /// <summary>
    /// Optional values become null, for which Post writes no key. That holds for a null or empty
    /// buy, for syms that are null or have no elements, and for a negative cheat; a cheat of 0 is a
    /// value and is sent.
    /// </summary>
    public IRequest<GameSpinResponse> GameSpin(
        string slotID,
        string buy,
        int[]? syms,
        int cheat,
        Action<GameSpinResponse>? onComplete = null) =>
        PostOnce(
            "spin",
            onComplete,
            ("slotid", Number(slotID)),
            ("buy", NotEmpty(buy)),
            ("syms", syms is { Length: > 0 } ? syms : null),
            ("cheat", If(cheat >= 0, cheat)));

    /// <summary>
    /// Passes null and -1, the values for which the full overload leaves out syms and cheat.
    /// </summary>
    public IRequest<GameSpinResponse> GameSpin(string slotID, string buy, Action<GameSpinResponse>? onComplete = null) =>
        GameSpin(slotID, buy, null, -1, onComplete);

    public IRequest<GameChoiceResponse> GameChoice(string slotID, int choice, int cheat, Action<GameChoiceResponse>? onComplete = null) =>
        PostOnce("choice", onComplete, ("slotid", Number(slotID)), ("choice", choice), ("cheat", If(cheat >= 0, cheat)));

    public IRequest<GameChoiceResponse> GameChoice(string slotID, int choice, Action<GameChoiceResponse>? onComplete = null) =>
        GameChoice(slotID, choice, -1, onComplete);

    /// <summary>
    /// Hands no request back, so a caller can't wait for it in a routine and learns of the answer
    /// only through onComplete.
    /// </summary>
    public void GameSpecial(string slotID, string act, int cheat, Action<GameSpecialResponse>? onComplete = null) =>
        PostOnce("special", onComplete, ("slotid", Number(slotID)), ("act", act), ("cheat", If(cheat >= 0, cheat)));

    /// <summary>
    /// Shares the special request with GameSpecial, with the act fixed to pick. Empty extras still
    /// go out as an empty list; only null drops the key.
    /// </summary>
    public void KenoSpecial(string slotID, int[] extras, Action<GameSpecialResponse>? onComplete = null) =>
        PostOnce("special", onComplete, ("slotid", Number(slotID)), ("act", "pick"), ("extras", extras));

    public IRequest<ClientResponse> GameLeave(string slotID, Action<ClientResponse>? onComplete = null) =>
        PostOnce("leave", onComplete, ("slotid", Number(slotID)));

    public IRequest<GameResponse> GameClear(string slotID, Action<GameResponse>? onComplete = null) =>
        PostOnce("clear", onComplete, ("slotid", Number(slotID)));

    /// <summary>The only request that names the slot by its text.</summary>
    public IRequest<WinEventResponse> SlotBigWin(
        string slotID,
        string winType,
        long bet,
        long winCoin,
        Action<WinEventResponse>? onComplete = null) =>
        PostOnce("win_event", onComplete, ("slotid", slotID), ("win_type", winType), ("bet", bet), ("coin", winCoin));

    public IRequest<NotiResponse> Noti(Action<NotiResponse>? onComplete = null) => Post("notis", onComplete);

    public IRequest<ClapResponse> Clap(long uid, long ts, Action<ClapResponse>? onComplete = null) =>
        PostClaim("clap", onComplete, ("uid", uid), ("ts", ts));

    public IRequest<ClapsResponse> Claps(long ts, Action<ClapsResponse>? onComplete = null) => Post("claps", onComplete, ("ts", ts));
}
