/*
 * Builds the cards from which the shop's lists are filled: one for coins, one for boosters and
 * three for offers. Row is the entry; it makes the list's row and stores the cards in its
 * reference fields. Each card starts in Card, which makes the item and an inner box that carries
 * the visible parts, and ends in AddFoot, which adds the benefits board and the price button.
 * Between these, each builder adds its own pictures, signs and texts and hands the changing ones
 * to fields of the item.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The cards of the shop's products.</summary>
static class ShopCards
{
    public const float Height = 430;

    const float Narrow = 202, Wide = 396;
    /// <summary>
    /// Heights are measured from the middle of the card, upwards. PictureY has to agree with the
    /// centre of the sunburst in ShopArt.Card, or the light no longer falls behind the goods.
    /// </summary>
    const float PictureY = 104, CoinsY = -26;

    /// <summary>The row of a list, and beside it the cards that it copies.</summary>
    public static ShopProductItemContainer Row(Component templates)
    {
        ShopProductItemContainer row = templates.Child<ShopProductItemContainer>("row").Sized(Narrow, Height);
        row.shopCoinItemRef = Coins(templates);
        row.shopBoosterItemRef = Booster(templates);
        ShopOfferItemContainer offers = row.shopOfferItemContainerRef = templates.Child<ShopOfferItemContainer>("offers");
        offers.sale = Offer(offers, "NOW ON SALE", Tone.Red, 1, "shopping-bags");
        offers.special = Offer(offers, "SPECIAL OFFER", Tone.Purple, 2, "gem-stone");
        offers.today = Offer(offers, "TODAY'S DEAL", Tone.Teal, 3, "alarm-clock");
        return row;
    }

    static ShopCoinItem Coins(Component templates)
    {
        ShopCoinItem item = Card<ShopCoinItem>(templates, Tone.Blue, Narrow, out RectTransform card);
        // The choices are named "0" to "5", and each name is parsed back into the index of its
        // pack. Whatever picks a picture has to use these names. Sparkles thin out from 3.6 for
        // the hoard to 0.6 for the handful.
        item.productImageVisibleToggle = card.Choice(Enumerable.Range(0, ShopArt.PackCount).Select(index => $"{index}"), (box, name) =>
        {
            int index = int.Parse(name);
            box.Picture(ShopArt.Pack(index, 184)).Breathing(0.03f, 2 + index * 0.17f);
            box.Sparkles(150, 130, (ShopArt.PackCount - index) * 0.6f);
        }).At(0, PictureY + 4);
        item.coinWasText = card.Struck("9,999,999,999", 18, 124).At(0, CoinsY + 29, 170, 24);
        AddCoins(item, card, Narrow, 28);
        item.nameTagVisibleToggle = card.Choice<ShopProductNameTag>((box, tag) =>
        {
            // None still gets a box, only an empty one, so choosing it shows no sign. A tag other
            // than None and BestValue reads MOST POPULAR.
            if (tag != ShopProductNameTag.None)
                Sign(box, tag == ShopProductNameTag.BestValue ? "BEST VALUE" : "MOST POPULAR", tag == ShopProductNameTag.BestValue ? Tone.Pink : Tone.Green, 176, 20);
        }).At(0, Height / 2 - 8);
        RectTransform tags = card.Box("tags");
        // Both coupon seals stand at 62 and would cover each other if they were shown together;
        // the sale seal has the other side to itself.
        item.multiplierTagItems =
        [
            Tag(tags, ShopCoinMultiplierTag.Sale, Tone.Coral, -62),
            Tag(tags, ShopCoinMultiplierTag.CouponRed, Tone.Red, 62),
            Tag(tags, ShopCoinMultiplierTag.CouponPurple, Tone.Purple, 62),
        ];
        Clip stamp = new("Stamp", 0.35f);
        // The result of Scale is dropped, so this relies on Scale adding to the clip itself. The
        // loop has to run after the seals are made and before the clip goes to Animate.
        item.multiplierTagItems.ForEach(tag => stamp.Scale(tag, 2, 1, Ease.OutBack));
        item.multiplierTagOnAnimation = tags.Animate(new Clip("Rest", 0.1f), stamp).Playing("Stamp");
        AddFoot(item, card, Narrow);
        return item;
    }

    static ShopOfferItem Offer(Component offers, string name, Tone tone, int pack, string icon)
    {
        ShopOfferItem item = Card<ShopOfferItem>(offers, tone, Wide, out RectTransform card);
        card.Picture(Art.Icon(icon, 96)).At(-128, 70).Swaying(6);
        card.Picture(ShopArt.Pack(pack, 184)).At(0, PictureY).Breathing();
        card.Sparkles(300, 150, 4).At(0, PictureY);
        // The seal is red except on the red card, where green keeps it from sinking into the
        // ground.
        item.moreObject = card.MoreSeal(tone == Tone.Red ? Tone.Green : Tone.Red, 116, out item.moreText).At(128, 96).SceneObject;
        card.Countdown(out item.timeText, "1DAYS LEFT", 16).At(-112, 160);
        Sign(card, name, Tone.Gold, 270, 26).At(0, Height / 2 - 8);
        AddCoins(item, card, Wide, 44);
        AddFoot(item, card, Wide);
        return item;
    }

    static ShopBoosterItem Booster(Component templates)
    {
        ShopBoosterItem item = Card<ShopBoosterItem>(templates, Tone.Purple, Wide, out RectTransform card);
        // These names are the keys by which a picture is chosen, and the tests below compare the
        // same spellings; a new name without a test of its own would show as a level booster for 1
        // day.
        item.productImageVisibleToggle = card.Choice(["LevelBooster1", "LevelBooster3", "SeaBooster"], (box, name) =>
        {
            bool isSea = name == "SeaBooster";
            bool isLong = name == "LevelBooster3";
            Sprite picture = RewardArt.Icon(isSea ? RewardType.pearl_booster : RewardType.xp_booster, 160);
            // Only the booster for 3 days gets a smaller picture on either side; for the others
            // the list is empty and the loop does nothing. The pair comes before the middle
            // picture, which therefore covers their inner edges.
            foreach (float side in isLong ? [-1, 1] : (float[])[])
                box.Picture(picture, 104, 104).At(side * 112, PictureY - 16).Turned(side * -12);
            box.Picture(picture).At(0, PictureY + 4).Floating(6);
            Sign(box, isSea ? "SEA BOOSTER" : "LEVEL BOOSTER", Tone.Gold, 270, 26).At(0, Height / 2 - 8);
            box.Title(isSea ? "2x PEARLS & TICKETS" : isLong ? "2x XP FOR 3 DAYS" : "2x XP FOR 1 DAY", 32).At(0, 4, Wide - 50, 42);
        });
        VisibleToggle stock = item.availableVisibleToggle = card.Box("stock").At(0, -32).Add<VisibleToggle>();
        stock.onTarget = Stock("AVAILABLE", Color.Hex("b8ff8a")).SceneObject;
        stock.offTarget = Stock("SOLD OUT", Color.Hex("ff9a8a")).Hidden().SceneObject;
        AddFoot(item, card, Wide);
        return item;

        // Makes one of two lines that share a place, of which SOLD OUT starts hidden. Each has its
        // own count, and both counts join availableTexts, so the number can be kept right
        // whichever line shows.
        RectTransform Stock(string words, Color color)
        {
            RectTransform line = stock.Box(words);
            line.Label(words, 20).Right().At(24, 0).Tinted(color);
            item.availableTexts.Add(line.Label("9/9", 22).At(54, 0, 50, 28));
            return line;
        }
    }

    /// <summary>
    /// Makes the item and the box inside it that callers fill. The clips scale this inner box and
    /// not the item, so the size of the item stays as set while its contents spring from 0.8 to 1.
    /// </summary>
    static T Card<T>(Component parent, Tone tone, float width, out RectTransform card) where T : BaseShopProductItem, new()
    {
        T item = parent.Child<T>("item").Sized(width, Height);
        card = item.Box("card", width, Height).At(0, -6);
        card.Picture(ShopArt.Card(tone, width, Height));
        item.onAnimation = item.Animate(new Clip("Rest", 0.1f).Scale(card, 1, 1), new Clip("On", 0.35f).Scale(card, 0.8f, 1, Ease.OutBack)).Playing("On");
        return item;
    }

    static void AddCoins(BaseShopProductItem item, Component card, float width, float size)
    {
        item.coinText = card.Number("9,999,999,999", size).At(0, CoinsY, width - 24, size * 1.3f);
        item.coinSound = item.Sound(Sounds.Coin);
    }

    /// <summary>The board of benefits, which grows upwards, and the price.</summary>
    static void AddFoot(BaseShopProductItem item, Component card, float width)
    {
        ShopProductBenefitsBoard board = item.benefitsBoard = card.Child<ShopProductBenefitsBoard>("benefits").At(0, -130);
        // The cast comes before the division, so this divides whole numbers and drops the rest:
        // 182 / 58 gives 3 columns on a narrow card, 376 / 58 gives 6 on a wide one. The basic
        // capacity is thus one full row.
        int columns = (int)(width - 20) / 58;
        board.itemCapacityBasic = columns;
        GridLayout grid = board.Grid(56, 68, columns, 1);
        grid.padding = new Vector4(5, 4, 5, 4);
        // Holds the middle of the lower edge in place, so added rows push the top up and not the
        // bottom down over the price.
        grid.RectTransform.Pivot = new Vector2(0.5f, 0);
        Button ground = grid.PictureButton(Art.Well()).Filling().Click(board.ResizeClick);
        // The ground is a child of the grid so that it grows with it; without this flag the grid
        // would lay it out as one more cell.
        ground.Add<LayoutElement>().ignoreLayout = true;
        ground.Picture(Art.RoundButton(Tone.Green, "plus", 26)).Pinned(Side.TopLeft, -6, 9);
        board.rewardItemRoot = grid.RectTransform;
        Animator moving = board.Animate(new Clip("Rest", 0.1f).Scale(grid, 1, 1), new Clip("Extend", 0.25f).Scale(grid, 0.85f, 1, Ease.OutBack), new Clip("Normal", 0.15f).Pulse(grid, 0.92f));
        board.toExtendAnimation = moving.Playing("Extend");
        board.toNormalAnimation = moving.Playing("Normal");
        board.extendSound = board.Sound(Sounds.Pop);
        item.buyButton = card.PriceButton(Tone.Green, Math.Min(width - 26, 240), 34, out item.priceText).At(0, -168).Click(item.BuyClick);
    }

    /// <summary>
    /// The plate is twice as high as its letters. At the usual height of 207 a plate of 52 reaches
    /// 233, which is 18 above the upper edge of the card.
    /// </summary>
    static Image Sign(Component parent, string words, Tone tone, float width, float size)
    {
        Image plate = parent.Picture(Art.Plate(tone), width, size * 2);
        plate.Label(words, size).At(0, 2, width - 30, size * 1.3f);
        return plate;
    }

    /// <summary>
    /// Makes a seal that starts hidden and leans by its side: 10 on the left, -10 on the right.
    /// </summary>
    static ShopProductMultiplierItem Tag(Component tags, ShopCoinMultiplierTag kind, Tone tone, float x)
    {
        ShopProductMultiplierItem tag = tags.Picture(ShopArt.Seal(tone, 68), $"{kind}").At(x, 156).Turned(x < 0 ? 10 : -10).Hidden().Add<ShopProductMultiplierItem>();
        tag.multiplierTag = kind;
        tag.valueText = tag.Label("100%", 24).At(0, 1, 50, 30);
        return tag;
    }
}
