/*
 * Enters a slot with two requests in turn: GameEnter, whose reply updates the quests and missions,
 * and then GameBet with the chosen bet. Both have to bring data for the step to succeed. Whatever
 * the outcome, onLoadComplete gets the result, the data and the number of automatic spins to go on
 * with.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using System.Globalization;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using SlotGame.Machine;

/// <summary>Takes the player's seat at a machine, with the bet that was played there before if the coins still cover it.</summary>
public sealed class SlotEnterAndBetLoadingItem(string slotID, Action<Result, SlotEnterAndBetLoadingItem.Data, int>? onLoadComplete = null, int weight = 1)
    : BaseLoadingItem(weight)
{
    /// <summary>What the machine begins with; empty after a failure.</summary>
    public readonly record struct Data(EnterData? enterData, BetData? betData);

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        SlotPlayInfo saved = MyInfo.SlotGame.GetSlotPlayInfo();
        bool isSameSlot = saved.IsValid && saved.slotID == slotID;
        Data data = default;

        IRequest<GameEnterResponse> enter = NetworkSystem.HTTPRequester.GameEnter(slotID);
        yield return enter.WaitForResponse();
        onProgress?.Invoke(50);
        // From here on the maintenance watch looks for a closure of this slot too, even if the
        // entry has failed.
        MaintenanceSystem.Instance.CurrentSlotID = slotID;
        // A successful reply without data is a failure as well, and no bet is sent.
        if (enter is not { isSuccess: true, data: { data: { } enterData } reply })
        {
            result.error = enter.data?.error;
        }
        else
        {
            Update(reply);
            // With a saved bet of 500 on this slot, 500 coins are enough to keep it; with 499 the
            // server's bet is taken.
            long totalBet = isSameSlot && MyInfo.Coin >= saved.totalBet ? saved.totalBet : enterData.bet;
            IRequest<GameBetResponse> bet = NetworkSystem.HTTPRequester.GameBet(slotID, totalBet);
            yield return bet.WaitForResponse();
            onProgress?.Invoke(100);
            result.success = bet is { isSuccess: true, data.data: not null };
            if (result.success)
                data = new Data(enterData, bet.data!.data);
            else
                result.error = bet.data?.error;
        }
        // Called after a failure too, with empty data. The spin count depends only on the slot
        // being the same, not on which bet was taken.
        onLoadComplete?.Invoke(result, data, isSameSlot ? saved.autoSpinCount : 0);
    }

    static void Update(GameEnterResponse reply)
    {
        MyInfo.Challenge.Update(reply.challenge);
        MyInfo.SpinQuest.Update(reply.spin_quest);
        MyInfo.DailyMission.Update(reply.ts, reply.daily_quest);
        MyInfo.QuestClam.Update(reply.quest_clam);
        MyInfo.TidorBlitz.Update(false, reply.ts, reply.tidor_blitz_mission);
    }
}
