/*
 * Paints the offer and coupon pictures, each described by one Look and drawn in two shapes.
 * Pictures and Banners pair a name and a size with a delegate, and the painting is done when that
 * delegate is called. DrawPicture sets hero and words side by side, DrawBanner puts them one above
 * the other, and both use the same helpers for place, hero and headline. OfferPopups lays its
 * controls over the large picture by the same Side, WordsX and HeroX, so a change to these moves
 * both.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>The pictures that the server names for offers and coupons, each with a smaller one for the lobby's banner.</summary>
public static class OfferPictures
{
    public const int Width = 940, Height = 560;

    /// <summary>How far the middle of the words, and on the other side that of the hero, lies from the picture's.</summary>
    public const float WordsX = 196, HeroX = 250;

    const int BannerWidth = 270, BannerHeight = 495;

    internal static readonly Look Starter = new("offer-starter", "STARTER PACK", "wrapped-gift", Scenery.Lagoon, Tone.Gold, Tone.Teal, 3, 1, 44);
    internal static readonly Look AllIn = new("offer-allin", "BACK IN THE GAME", "ring-buoy", Scenery.Wreck, Tone.White, Tone.Red, 2, -1, 84);
    internal static readonly Look Event = new("offer-event", "PARTY PACK", "party-popper", Scenery.Stage, Tone.Pink, Tone.Purple, 1, 1, 70);
    internal static readonly Look BigWin = new("offer-bigwin", "WINNER'S DEAL", "trophy", Scenery.Vault, Tone.Gold, Tone.Red, 0, -1, 24);
    internal static readonly Look Ocean = new("offer-ocean", "NEW SEA PACK", "spouting-whale", Scenery.Reef, Tone.Teal, Tone.Blue, 1, 1, 90);
    internal static readonly Look Swimmer = new("offer-swimmer", "MERMAID'S GIFT", "mermaid", Scenery.Kelp, Tone.Coral, Tone.Green, 2, -1, 60);

    internal static readonly Look Coupon = new("coupon", "COUPON TIME", "dolphin", Scenery.Palace, Tone.Gold, Tone.Blue, 1, 1, 44);

    /// <summary>
    /// Static fields are set in the order they are written: the looks have to stand above this
    /// list, and the list above Pictures and Banners, or they would find null. The looks made using
    /// "with" keep what they don't name, here the Side of 1 and the Radius of 70 from Event.
    /// </summary>
    static readonly Look[] all =
    [
        Starter, AllIn, Event, BigWin, Ocean, Swimmer,
        Event with { Name = "offer-deal", Headline = "HOT DEAL", Hero = "alarm-clock", Place = Scenery.Volcano, Frame = Tone.Gold, Color = Tone.Coral, Pack = 2 },
        Event with { Name = "offer-farewell", Headline = "BEFORE YOU GO", Hero = "octopus", Place = Scenery.Trench, Frame = Tone.Purple, Color = Tone.Blue, Pack = 3 },
        Coupon,
    ];

    public static readonly ServedPicture[] Pictures = [.. all.Select(look => new ServedPicture(look.Name, Width, Height, c => DrawPicture(c, look)))];

    /// <summary>
    /// The name is the look's own with "-banner" after it, so renaming a look renames both
    /// pictures.
    /// </summary>
    public static readonly ServedPicture[] Banners = [.. all.Select(look => new ServedPicture(look.Name + "-banner", BannerWidth, BannerHeight, c => DrawBanner(c, look)))];

    /// <param name="Pack">The coin pack at the hero's feet.</param>
    /// <param name="Side">1 when the words stand to the right of the hero, -1 when to the left.</param>
    /// <param name="Radius">Of the corners.</param>
    internal sealed record Look(string Name, string Headline, string Hero, Scenery Place, Tone Frame, Tone Color, int Pack, int Side, float Radius);

    static void DrawPicture(SKCanvas c, Look look)
    {
        // With Side 1 the hero stands at 470 - 250 = 220 and the words at 470 + 196 = 666; with
        // Side -1 they are at 720 and 274.
        float heroX = Width / 2 - look.Side * HeroX, wordsX = Width / 2 + look.Side * WordsX;
        Shades color = Shades.Of(look.Color);
        ShopArt.Framed(c, new SKRect(16, 30, Width - 16, Height - 26), look.Radius, 11, look.Frame, () =>
        {
            DrawPlace(c, look, Width, Height);
            // Runs from clear at the hero to nearly solid behind the words, so that they stand out
            // from the scenery. Its ends come from Side, so it turns round with the layout.
            SKShader shade = Ink.Across(heroX, 0, wordsX, 0, color.Dark.Fade(0), color.Dark.Fade(0.5f), color.Edge.Fade(0.82f));
            c.Box(new SKRect(0, 0, Width, Height), 0, Ink.Shade(shade));
            ShopArt.Sunburst(c, heroX, 240, 330, color.Shine);
        });
        // Hero and headline come after the frame and so may reach over its edge. The banner draws
        // them inside it.
        DrawHero(c, look, heroX, 520, 1);
        DrawHeadline(c, look, new SKRect(wordsX - 216, 52, wordsX + 216, 172));
    }

    static void DrawBanner(SKCanvas c, Look look) => ShopArt.Framed(c, new SKRect(4, 4, BannerWidth - 4, BannerHeight - 8), 32, 8, look.Frame, () =>
    {
        DrawPlace(c, look, BannerWidth, BannerHeight);
        ShopArt.Sunburst(c, BannerWidth / 2, 240, 240, Shades.Of(look.Color).Shine);
        // Side plays no part here. At 0.58 the hero's icon begins at 415 - 450 * 0.58 = 154, just
        // below the headline, which ends at 132.
        DrawHero(c, look, BannerWidth / 2, BannerHeight - 80, 0.58f);
        DrawHeadline(c, look, new SKRect(24, 22, BannerWidth - 24, 132));
    });

    static void DrawPlace(SKCanvas c, Look look, float width, float height)
    {
        // Keeps whatever the scenery does to the canvas from shifting what is drawn after it.
        c.Save();
        Places.Draw(c, new Theme(look.Headline) { Scenery = look.Place }, width, height);
        c.Restore();
    }

    /// <summary>
    /// Draws around the point between the feet, with y negative upwards. The order matters: the
    /// hero first, then the heaps, and the pack last, which covers the lowest 116 of the icon's
    /// 330.
    /// </summary>
    static void DrawHero(SKCanvas c, Look look, float x, float foot, float scale)
    {
        c.Save();
        c.Translate(x, foot);
        c.Scale(scale);
        c.Inset(-165, -450, 330, k => Things.Icon(k, look.Hero));
        ShopArt.Heap(c, new(-118, -14), 4, 54);
        ShopArt.Heap(c, new(118, -14), 4, 54);
        c.Inset(-120, -236, 240, k => ShopArt.DrawPack(k, look.Pack));
        c.Restore();
    }

    static void DrawHeadline(SKCanvas c, Look look, SKRect box)
    {
        SKColor main = Shades.Of(look.Color).Dark;
        // The colour goes through text to get from Skia's type to the engine's. Two digits for
        // each part keep the zeros: 18, 5, 160 becomes "1205a0", where "125a0" would be one digit
        // short.
        Logos.Draw(c, new Theme(look.Headline) { Accent = Color.Hex("ffd23a"), Main = Color.Hex($"{main.Red:x2}{main.Green:x2}{main.Blue:x2}") }, box);
    }
}
