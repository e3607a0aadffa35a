namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Offers packages for a while. Each rests before it comes again.</summary>
static class Offers
{
    const int Hour = 3600;

    /// <summary>The place of offers that stand in the shop.</summary>
    const string InShop = "";

    /// <summary>The moments when the coins have run out, and when the lobby is entered.</summary>
    const string AllIn = "allin", InLobby = "slot_lobby";

    /// <summary>Leaving the shop. Whoever has bought something there isn't asked for more.</summary>
    const string Farewell = "leave_shop";

    /// <summary>Seconds for which a visit to the shop goes on after a purchase.</summary>
    const int RestOfVisit = 600;

    /// <summary>The types of the shop have no popup of their own.</summary>
    const string DealType = "event";

    /// <summary>What the present moment of the play brings.</summary>
    public static OfferResponse Answer(Call call)
    {
        string moment = call.Body.Text("trigger");
        long win = call.Body.Long("win_mul", 0);
        if (moment == InShop || !Array.Exists(OfferTable.All, row => row.Moment == moment))
            throw Refusal.BadRequest("unknown \"trigger\"");
        bool hasJustBought = moment == Farewell && call.Now - call.Player.Store.BoughtAt < RestOfVisit;
        List<(OfferTable.Row Row, OfferRun Run, bool HasJustBegun)> open =
            hasJustBought || (moment != AllIn && Welcome.IsNovice(call.Player)) ? [] : FindOrBegin(call, moment, win);
        // Once, when it begins, and not whenever its moment comes again.
        if (moment is not (InLobby or AllIn) && call.Server.Options.RationsHeadlines)
            open.RemoveAll(offer => !offer.HasJustBegun);
        OfferData[] offers = [.. open.Select(offer => Describe(call, offer.Row, offer.Run))];
        if (moment == InLobby)
        {
            foreach (OfferData offer in offers.Except(Headlines.Choose(call, Headline.Offer, offers)))
                offer.is_popup_visible = false;
            offers = [.. offers, .. DescribeClosed(call)];
        }
        return new OfferResponse { offer = offers, deal = Deal(call) };
    }

    /// <summary>The player has decided, and pays next.</summary>
    public static OfferResponse Reserve(Call call)
    {
        int id = call.Body.Int("offer_id");
        foreach (OfferTable.Row row in OfferTable.All)
            if (call.Player.Store.Offers.GetValueOrDefault(row.Item) is { } run && run.Id == id && run.IsOpen(call.Now))
                return new OfferResponse { offer = [Describe(call, row, run)], deal = Deal(call) };
        throw Refusal.NotForSale;
    }

    public static DealResponse AnswerDeal(Call call) => new() { deal = Deal(call) };

    /// <summary>The offer of the shop that ends next: the shop's button tells how long it still stands.</summary>
    public static OfferData? Deal(Call call)
    {
        FeatureTable features = call.Server.Options.Features;
        if (!features.Shop || !features.Offers)
            return null;
        return FindOrBegin(call, InShop).OrderBy(offer => offer.Run.Ends).Select(offer => Describe(call, offer.Row, offer.Run)).FirstOrDefault();
    }

    public static ShopOfferItemData[] ListInShop(Call call) => !call.Server.Options.Features.Offers ? [] :
    [
        .. FindOrBegin(call, InShop).Select(offer => new ShopOfferItemData
        {
            id = offer.Run.Id,
            type = offer.Row.Type,
            itemid = offer.Row.Item,
            vip_point = RewardScale.VipPoints(call.Player, offer.Row.VipPoints),
            price = (float)offer.Row.Price,
            price_was = (float)offer.Row.PriceBefore,
            coin = CoinsOf(call, offer.Row),
            more = $"{offer.Row.More}",
            end_ts = offer.Run.Ends,
            benefit = RewardScale.Describe(RewardScale.Gifts(call, offer.Row.Gifts)),
        }),
    ];

    public static bool Sell(Order order)
    {
        if (Array.Find(OfferTable.All, row => row.Item == order.Item) is not { } offer)
            return false;
        if (order.Call.Player.Store.Offers.GetValueOrDefault(offer.Item) is not { } run || !run.IsOpen(order.OpenedAt))
            throw Refusal.NotForSale;
        run.IsBought = true;
        order.GiveCoins(CoinsOf(order.Call, offer));
        order.Give(RewardScale.Gifts(order.Call, offer.Gifts));
        order.GiveVipPoints(offer.VipPoints);
        return true;
    }

    /// <summary>The offers of a moment that stand. One that is due begins now.</summary>
    static List<(OfferTable.Row Row, OfferRun Run, bool HasJustBegun)> FindOrBegin(Call call, string moment, long win = 0)
    {
        StoreState store = call.Player.Store;
        List<(OfferTable.Row, OfferRun, bool)> open = [];
        foreach (OfferTable.Row row in Array.FindAll(OfferTable.All, row => row.Moment == moment))
        {
            OfferRun? latest = store.Offers.GetValueOrDefault(row.Item);
            bool isDue = latest is null || (row.Pause > 0 && call.Now >= latest.Ends + row.Pause * Hour);
            if (latest?.IsOpen(call.Now) == true)
                open.Add((row, latest, false));
            else if (isDue && win >= row.LowestWin)
                open.Add((row, store.Offers[row.Item] = new OfferRun { Id = ++store.LastOffer, Ends = call.Now + row.Hours * Hour }, true));
        }
        return open;
    }

    /// <summary>Offers of other moments that still stand. The lobby's banner has them for who closed them and thinks again.</summary>
    static IEnumerable<OfferData> DescribeClosed(Call call)
    {
        foreach (OfferTable.Row row in OfferTable.All)
        {
            if (row.Moment is InShop or InLobby || call.Player.Store.Offers.GetValueOrDefault(row.Item) is not { } run || !run.IsOpen(call.Now))
                continue;
            OfferData offer = Describe(call, row, run);
            offer.is_popup_visible = false;
            yield return offer;
        }
    }

    static OfferData Describe(Call call, OfferTable.Row row, OfferRun run)
    {
        string picture = "offer-" + row.Moment switch { InShop => "deal", Farewell => "farewell", _ => row.Type };
        return new OfferData
        {
            type = row.Moment == InShop ? DealType : row.Type,
            offer_id = run.Id,
            img_path = call.Server.PictureUrl(picture),
            rolling_banner_img_path = call.Server.PictureUrl(picture + "-banner"),
            item_id = row.Item,
            vip_point = RewardScale.VipPoints(call.Player, row.VipPoints),
            price_was = (float)row.PriceBefore,
            price = (float)row.Price,
            coin = CoinsOf(call, row),
            more = $"{row.More}%",
            end_ts = run.Ends,
            benefit = RewardScale.Describe(RewardScale.Gifts(call, row.Gifts)),
            is_popup_visible = true,
        };
    }

    static long CoinsOf(Call call, OfferTable.Row row) =>
        (long)(RewardScale.Coins(call.Player, CoinPackages.At(row.Price).Coins * (100 + row.More) / 100)
            * RewardScale.VipRate(call.Player, benefits => benefits.coin_packages));
}
