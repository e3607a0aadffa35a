namespace Pelmora.Server.Features.Missions;

using Keltro;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Sells passes, and steps of the pass.</summary>
static class MissionPassShop
{
    /// <summary>What the player has, and what is offered now.</summary>
    public static MissionPassBuyItemData Tell(Player player, MissionPassState state) => new()
    {
        missionpass_price = (float)MissionPassProductTable.Passes[0].Price,
        missionpass = state.Owned == MissionPassKind.Mission,
        boostpass = state.Owned == MissionPassKind.Boost,
        superpass = state.Owned == MissionPassKind.Super,
        items = [.. MissionPassProductTable.Passes.Where(pass => IsOffered(state, pass.Kind)).Select(pass => new MissionPassBuyItemProductData
        {
            type = pass.Type,
            itemid = pass.ItemId,
            price = (float)pass.Price,
            sale_price = (float)pass.SalePrice,
            vip_point = RewardScale.VipPoints(player, pass.VipPoints),
        })],
        reach_level = [.. MissionPassProductTable.Lifts
            .Select((lift, index) => new MissionPassReachLevelData
            {
                itemid = lift.ItemId,
                level = StepOfLift(state, index),
                price = (float)lift.Price,
                vip_point = RewardScale.VipPoints(player, lift.VipPoints),
            })
            .Where(lift => lift.level < MissionPass.CountOf(state))],
    };

    /// <exception cref="Refusal">The player has it already, or something better.</exception>
    public static void Sell(Call call, MissionPassKind kind)
    {
        MissionPassState state = MissionPass.Renew(call);
        if (kind <= state.Owned)
            throw Refusal.NotForSale;
        bool bringsSteps = kind >= MissionPassKind.Boost && state.Owned < MissionPassKind.Boost;
        state.Owned = kind;
        state.HasBought = true;
        MissionPass.Reach(state, state.Step + (bringsSteps ? MissionPassProductTable.BoostSteps : 0));
    }

    /// <exception cref="Refusal">There are no more such steps.</exception>
    public static void SellLift(Call call, int index)
    {
        MissionPassState state = MissionPass.Renew(call);
        int step = StepOfLift(state, index);
        if (step >= MissionPass.CountOf(state))
            throw Refusal.NotForSale;
        MissionPass.Reach(state, step);
    }

    /// <summary>
    /// Who has a pass can only take the best one. Who has none is shown two, and all of them after an earlier season's purchase;
    /// the boost pass only while all of its steps count.
    /// </summary>
    static bool IsOffered(MissionPassState state, MissionPassKind kind)
    {
        bool isBoostWorthIt = MissionPass.CountOf(state) - 1 - state.Step >= MissionPassProductTable.BoostSteps;
        return state.Owned switch
        {
            MissionPassKind.Super => false,
            MissionPassKind.Free => kind switch
            {
                MissionPassKind.Boost => isBoostWorthIt,
                MissionPassKind.Super => state.HasBought || !isBoostWorthIt,
                _ => true,
            },
            _ => kind == MissionPassKind.Super,
        };
    }

    static int StepOfLift(MissionPassState state, int index) =>
        (state.Step / MissionPassProductTable.LiftSteps + 1 + index) * MissionPassProductTable.LiftSteps;
}
