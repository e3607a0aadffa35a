/*
 * Builds the shop button as four faces laid over each other, which the animator on its place
 * switches by the number State. AddShop fills the faces and hands ShopHUD the texts for the sale
 * factor and the deal time, one for each face that has them. Face makes the clip that brings one
 * face up, AddBurst the star, and AddDeal the second button. The FREE badge is no part of the
 * faces, so switching them leaves it alone.
 */
namespace Pelmora.Content;

using Keltro.UI;
using Pelmora.Engine;

/// <summary>The shop button with its four faces: alone, on sale, beside a deal, or both.</summary>
partial class TopBars
{
    static void AddShop(TopUI bar, Component row, float width)
    {
        RectTransform place = row.Box("shop", width, 70);
        (bar.shopButton, bar.shopButtonCenter) = (place, place);
        ShopHUD shop = bar.shopHUD = place.Add<ShopHUD>();
        // Two halves share the width with a gap of 6: at 232 each is 113 wide, the shop from -116
        // to -3 and the deal from 3 to 116.
        float half = (width - 6) / 2;
        RectTransform[] faces = [.. Enumerable.Range(1, 4).Select(number => place.Box($"face {number}", width, 70))];
        faces[0].Button("SHOP", Tone.Green, width).At(0, -3).Click(bar.OnShopClick).Breathing(0.02f);

        Button sale = faces[1].Button("", Tone.Coral, width).At(0, -3).Click(bar.OnShopClick);
        sale.Label("SALE", 32).At(-34, 4, 110, 40);
        shop.saleValueText = AddBurst(sale, width / 2 - 42, 4, 84);

        faces[2].Button("SHOP", Tone.Green, half).At(-half / 2 - 3, -3).Click(bar.OnShopClick);
        shop.dealTimeText = AddDeal(bar, faces[2], half);

        Button both = faces[3].Button("", Tone.Coral, half).At(-half / 2 - 3, -3).Click(bar.OnShopClick);
        both.Label("SALE", 23).At(-14, 4, 66, 30);
        shop.saleValueTextWithDeal = AddBurst(both, half / 2 - 16, 16, 50);
        shop.dealTimeTextWithSale = AddDeal(bar, faces[3], half);

        // State counts from 1 and the array from 0, so State 2 shows faces[1], the sale without a
        // deal.
        shop.stateAnim = place.Animate([.. faces.Select((face, i) => Face(faces, i).When("State", i + 1))]);
        Image free = place.Picture(Art.Badge(Tone.Gold), 66, 32).At(-width / 2 + 24, -26).Breathing(0.08f, 1);
        free.Label("FREE", 17).At(0, 1, 56, 22);
        shop.freeBonusObject = free.SceneObject;
    }

    static Clip Face(RectTransform[] faces, int shown)
    {
        Clip clip = new Clip($"face {shown + 1}", 0.3f).Scale(faces[shown], 0.85f, 1, Ease.OutBack);
        // Each clip sets all faces, the hidden ones too, so it doesn't matter which face was up
        // before.
        for (int i = 0; i < faces.Length; i++)
            _ = i == shown ? clip.Show(faces[i]) : clip.Hide(faces[i]);
        return clip;
    }

    /// <summary>A star with the factor of a sale.</summary>
    static Text AddBurst(Component button, float x, float y, float size)
    {
        Image burst = button.Picture(Art.Star(), size, size).Named("burst").At(x, y).Breathing(0.1f, 0.9f);
        return burst.Label("X1.5", size * 0.27f).At(0, -size * 0.03f, size * 0.66f, size * 0.4f);
    }

    static Text AddDeal(TopUI bar, Component face, float width)
    {
        Button deal = face.Button("", Tone.Purple, width).Named("deal").At(width / 2 + 3, -3).Click(bar.OnDealClick);
        deal.Label("DEAL", 24).At(0, 12, width - 20, 30);
        return deal.Label("12d 23h", 17).At(0, -11, width - 22, 22);
    }
}
