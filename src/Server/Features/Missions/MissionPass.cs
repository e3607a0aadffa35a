/*
 * Keeps the player's progress through a season: points turn into steps, and a step that is reached
 * opens a reward in the free lane and one in the bought lane. AddPoints and Reach end in Advance,
 * which does the lifting; claims run through Take, which asks StatusOf, marks the step and pays
 * what Show reckons. Steps count from 0, and the last is the vault. Public methods that get a call
 * begin with Renew, because a change of season puts another state in place.
 */
namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Requests;

/// <summary>The steps of a season, with a reward for everybody and one for who has bought the pass.</summary>
static class MissionPass
{
    public static MissionPassData Tell(Call call)
    {
        MissionPassState state = Renew(call);
        MissionRound season = MissionCalendar.PassSeasonAt(call.Now);
        long goal = MissionPassTable.GoalAt(state.Step);
        MissionPassItemData free = new();
        MissionPassBuyItemData bought = MissionPassShop.Tell(call.Player, state);
        Fill(call, state, free, true);
        Fill(call, state, bought, false);
        return new MissionPassData
        {
            end_ts = season.Ends,
            season = season.Number,
            step = state.Step,
            // Beyond the last step there is nothing to fill.
            curr = state.Step == CountOf(state) - 1 ? goal : Math.Min(state.Points, goal),
            all = goal,
            free = free,
            buy = bought,

            // Only what the super pass adds: the game counts it on top of both lanes.
            super = new MissionPassSuperItemData
            {
                types = [.. MissionPassTable.Bought.Skip(MissionPassTable.Steps).Select(prize => prize.Kind.ToString())],
                values = [.. MissionPassTable.Bought.Skip(MissionPassTable.Steps).Select(prize => Worth(call, prize))],
            },
        };
    }

    public static int StepOf(Call call) => Renew(call).Step;

    /// <summary>
    /// The steps of a lane with the vault, whose index is one less. The super pass moves the vault
    /// behind the added steps, so the table's own number is no substitute for this.
    /// </summary>
    public static int CountOf(MissionPassState state) =>
        MissionPassTable.Steps + (state.Owned == MissionPassKind.Super ? MissionPassTable.SuperSteps : 0);

    /// <summary>What mission points are worth to the player.</summary>
    public static long Boost(Call call, long points) =>
        Renew(call).Owned >= MissionPassKind.Boost ? points * MissionPassProductTable.BoostPercent / 100 : points;

    public static void AddPoints(Call call, long points)
    {
        MissionPassState state = Renew(call);
        state.Points += points;
        Advance(state);
    }

    /// <summary>Lifts the player to a step, as if all points for it had come.</summary>
    public static void Reach(MissionPassState state, int step)
    {
        // The lower bound is the present step, so a player at step 8 who is lifted to 5 stays at
        // 8. The upper one is the vault.
        state.Step = Math.Clamp(step, state.Step, CountOf(state) - 1);
        Advance(state);
    }

    public static MissionPassClaimResponse Claim(Call call)
    {
        const int free = 0, bonus = 1, vault = 2;
        MissionPassState state = Renew(call);
        int step = call.Body.Int("step"), type = call.Body.Int("type");
        bool isVault = step == CountOf(state) - 1;
        // The bought reward of the last step must be asked for as vault, those before it as bonus.
        // A free claim on the last step passes here, but Take refuses it.
        if (type != free && type != (isVault ? vault : bonus))
            throw Refusal.NothingToClaim;
        return new MissionPassClaimResponse { pass = Take(call, state, step, type == free) };
    }

    public static MissionPassClaimAllResponse ClaimAll(Call call)
    {
        MissionPassState state = Renew(call);
        // Ready does not ask who owns the pass, but Take does: without the test for the bought
        // lane, a player without a pass would be refused after his free rewards were paid.
        return new MissionPassClaimAllResponse
        {
            free = [.. Ready(state, true).Select(step => Take(call, state, step, true))],
            buy = state.Owned == MissionPassKind.Free ? [] : [.. Ready(state, false).Select(step => Take(call, state, step, false))],
        };
    }

    /// <summary>What is waiting, also for who has yet to buy the pass. Nothing is taken.</summary>
    public static MissionPassClaimAllResponse Preview(Call call)
    {
        MissionPassState state = Renew(call);
        return new MissionPassClaimAllResponse
        {
            free = [.. Ready(state, true).Select(step => Show(call, step, true))],
            buy = [.. Ready(state, false).Select(step => Show(call, step, false))],
        };
    }

    public static MissionPassState Renew(Call call)
    {
        MissionState missions = call.Player.Missions;
        MissionPassState state = missions.Pass;
        int season = MissionCalendar.PassSeasonAt(call.Now).Number;
        if (state.Season == season)
            return state;
        // Step 0 counts as reached from the start, so without the test for season 0 a state of no
        // season would already send a reward.
        if (state.Season > 0 && call.Server.Options.Features.Inbox)
            SendWhatIsLeft(call, state);
        // If the calendar gives the former season again, its state is taken up with its steps and
        // taken rewards instead of starting anew. FormerPass has to be read before it is
        // overwritten below.
        MissionPassState next = missions.FormerPass is { } former && former.Season == season ? former : new MissionPassState { Season = season };
        next.HasBought |= state.HasBought;
        missions.FormerPass = state;
        return missions.Pass = next;
    }

    /// <summary>What the player has reached and not taken comes into the inbox: all of a kind together, but each fish by itself.</summary>
    static void SendWhatIsLeft(Call call, MissionPassState state)
    {
        List<int> free = Ready(state, true), bought = state.Owned == MissionPassKind.Free ? [] : Ready(state, false);
        Gift[] left = [.. free.Select(step => MissionPassTable.Free[step]), .. bought.Select(step => MissionPassTable.Bought[step])];
        // Marked as taken, because this state can come back through FormerPass and would offer the
        // same rewards again.
        state.FreeTaken.UnionWith(free);
        state.BoughtTaken.UnionWith(bought);
        void send(RewardType kind, long value) =>
            Inbox.Send(call, InboxItemType.OceanPassReward, new Gift(kind, value), MissionPassTable.LeftMessage, MissionPassTable.LeftDays);
        foreach (IGrouping<RewardType, Gift> prizes in left.GroupBy(prize => prize.Kind))
            if (prizes.Key == RewardType.fish)
                foreach (Gift fish in prizes)
                    send(RewardType.fish, fish.Value);
            else
                send(prizes.Key, prizes.Sum(prize => Worth(call, prize)));
    }

    static void Advance(MissionPassState state)
    {
        // Each goal is taken off the points and the rest counts for the next step: with goals of
        // 100 and 150, 300 points lead from step 0 to 2 and leave 50. At the vault points pile up,
        // and count once the super pass adds steps.
        for (long goal; state.Step < CountOf(state) - 1 && state.Points >= (goal = MissionPassTable.GoalAt(state.Step)); state.Step++)
            state.Points -= goal;
    }

    /// <summary>The free lane ends before the vault.</summary>
    static StepStatus StatusOf(MissionPassState state, int step, bool isFree)
    {
        // The player's present step counts as reached: at step 2, those from 0 to 2 are open. The
        // lower bound is needed because Claim passes on the client's number.
        bool isReached = step >= 0 && step <= state.Step && !(isFree && step == CountOf(state) - 1);
        return !isReached ? StepStatus.Idle
            : (isFree ? state.FreeTaken : state.BoughtTaken).Contains(step) ? StepStatus.Complete
            : StepStatus.Reward;
    }

    static List<int> Ready(MissionPassState state, bool isFree) =>
        [.. Enumerable.Range(0, CountOf(state)).Where(step => StatusOf(state, step, isFree) == StepStatus.Reward)];

    static MissionPassClaimData Take(Call call, MissionPassState state, int step, bool isFree)
    {
        // StatusOf also keeps the step within range, which Show relies on when it looks into the
        // table.
        if ((!isFree && state.Owned == MissionPassKind.Free) || StatusOf(state, step, isFree) != StepStatus.Reward)
            throw Refusal.NothingToClaim;
        (isFree ? state.FreeTaken : state.BoughtTaken).Add(step);
        MissionPassClaimData reward = Show(call, step, isFree);
        Rewards.Pay(call, RewardTypes.FromName(reward.rwd), reward.val);
        return reward;
    }

    static MissionPassClaimData Show(Call call, int step, bool isFree)
    {
        Gift prize = (isFree ? MissionPassTable.Free : MissionPassTable.Bought)[step];
        return new MissionPassClaimData { rwd = prize.Kind.ToString(), val = Worth(call, prize) };
    }

    /// <summary>Coins grow with the player's level, like all that is sold.</summary>
    static long Worth(Call call, Gift prize) => Prizes.Amount(call, RewardScale.Grow(call.Player, prize));

    static void Fill(Call call, MissionPassState state, MissionPassItemData lane, bool isFree)
    {
        // Show looks up the vault in the free lane too, so the free table needs an entry there,
        // although its type is replaced by none below.
        MissionPassClaimData[] rewards = [.. Enumerable.Range(0, CountOf(state)).Select(step => Show(call, step, isFree))];
        lane.types = [.. rewards.Select(reward => reward.rwd!)];
        lane.values = [.. rewards.Select(reward => reward.val)];
        lane.status = [.. rewards.Select((_, step) => (int)StatusOf(state, step, isFree))];
        if (isFree)
            lane.types[^1] = nameof(RewardType.none);
    }

    /// <summary>By the client's numbers.</summary>
    enum StepStatus
    {
        Idle,
        Reward,
        Complete,
    }
}
