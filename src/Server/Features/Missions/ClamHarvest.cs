/*
 * Runs the clam event: a player spends a pickaxe to open one clam in the gold or the silver bed,
 * until the one with the prize is found. Tell and Ask report both beds, AddPickaxes adds to a
 * bed's supply, and Pick makes the handler that opens a clam and hands over to GivePrize on a hit.
 * They all go through Renew first, which closes the clams when the calendar has moved on to
 * another event.
 */
namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Requests;

/// <summary>Pickaxes, which missions bring, open clams, and one of them holds the prize.</summary>
static class ClamHarvest
{
    static Refusal NoPickaxe => new(41, "You don't have a pickaxe for this.");

    public static ClamHarvestData Tell(Call call)
    {
        ClamHarvestState state = Renew(call);
        MissionRound round = MissionCalendar.ClamHarvestAt(call.Now);
        return new ClamHarvestData
        {
            start_ts = round.Begins,
            end_ts = round.Ends,
            gold = Tell(call, state, ClamTable.Gold),
            silver = Tell(call, state, ClamTable.Silver),
            item = [.. Offer(state, ClamTable.Gold), .. Offer(state, ClamTable.Silver)],
        };
    }

    public static ClamHarvestResponse Ask(Call call)
    {
        ClamHarvestData data = Tell(call);
        return new ClamHarvestResponse { data = data, item = data.item };
    }

    public static void AddPickaxes(Call call, ClamTable.Bed bed, long count) => Renew(call).Of(bed).Pickaxes += (int)count;

    /// <summary>
    /// Makes the handler for one bed. The refusals come before the dice and before the pickaxe is
    /// spent, so a refused pick costs nothing.
    /// </summary>
    public static Func<Call, HarvestResponse> Pick(ClamTable.Bed bed) => call =>
    {
        ClamHarvestState state = Renew(call);
        ClamBedState clams = state.Of(bed);
        int index = call.Body.Int("index");
        // The range is tested before the shift, because C# uses only the low five bits of the
        // shift count here: index 32 would otherwise look at clam 0.
        if (index < 0 || index >= ClamTable.Clams || (clams.Open & (1 << index)) != 0)
            throw Refusal.NothingToClaim;
        // The calendar can name a round that has yet to begin. Pickaxes can be added by then, but
        // not used.
        if (call.Now < MissionCalendar.ClamHarvestAt(call.Now).Begins)
            throw Refusal.NotDue;
        if (clams.Pickaxes < 1)
            throw NoPickaxe;

        // The prize is as likely in any clam as in the others that are left.
        bool holdsPrize = call.Server.Dice.Below(clams.Left) == 0;
        // Spent before GivePrize runs, which pays for the pickaxes that are left: of 4, the
        // winning pick leaves 3 to pay out.
        clams.Pickaxes--;
        clams.Open |= 1 << index;
        HarvestData harvest = new() { type = bed.Type };
        if (holdsPrize)
            GivePrize(call, bed, clams, harvest);
        // Read only now, since GivePrize opens the whole bed and takes the pickaxes.
        harvest.clam_index = clams.Open;
        harvest.pickaxe = clams.Pickaxes;
        harvest.item = [.. Offer(state, bed)];
        harvest.mission_pass_step = MissionPass.StepOf(call);
        return new HarvestResponse { data = harvest };
    };

    /// <summary>Pickaxes that are left have no clam to open any more, and are paid out.</summary>
    static void GivePrize(Call call, ClamTable.Bed bed, ClamBedState clams, HarvestData harvest)
    {
        harvest.reward = Prizes.Pay(call, Prizes.Reckon(call, bed.Prizes, BetTable.UsualAt(call.Player.Level)));
        harvest.use_pickaxe = clams.Pickaxes;
        harvest.remaining_bonus = Prizes.Amount(call, new Gift(RewardType.coin, bed.LeftPickaxe * clams.Pickaxes), BetTable.UsualAt(call.Player.Level));
        Rewards.Pay(call, RewardType.coin, harvest.remaining_bonus);
        clams.Pickaxes = 0;
        // Sets the bits of all clams, so further picks in this bed are refused until Renew closes
        // them for another event.
        clams.Finish();
    }

    static ClamHarvestState Renew(Call call)
    {
        ClamHarvestState state = call.Player.Missions.Clams;
        int number = MissionCalendar.ClamHarvestAt(call.Now).Number;
        if (state.Event == number)
            return state;
        state.Event = number;
        state.Gold.Open = state.Silver.Open = 0;
        return state;
    }

    static ClamHarvestClamData Tell(Call call, ClamHarvestState state, ClamTable.Bed bed)
    {
        ClamBedState clams = state.Of(bed);
        return new ClamHarvestClamData
        {
            clam_index = clams.Open,
            pickaxe = clams.Pickaxes,
            max_pickaxe = ClamTable.Clams,
            reward = Prizes.Reckon(call, bed.Prizes, BetTable.UsualAt(call.Player.Level)),
        };
    }

    /// <summary>The client opens its counter after each pick that comes with packages, so there are none before the last pickaxe.</summary>
    static IEnumerable<PickaxPurchaseItemData> Offer(ClamHarvestState state, ClamTable.Bed bed) =>
        from package in ClamTable.Packages
        where package.Bed == bed && state.Of(bed).Pickaxes == 0 && package.Pickaxes <= state.Of(bed).Left
        select new PickaxPurchaseItemData { rwd = bed.Pickaxe.ToString(), val = package.Pickaxes, price = (float)package.Price, itemid = package.ItemId };
}
