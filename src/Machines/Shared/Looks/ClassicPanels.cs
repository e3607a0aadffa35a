namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The glass panels beside a cabinet of three reels, and the lights around them.</summary>
static class ClassicPanels
{
    extension<T>(Cabinet<T> cabinet) where T : SlotMachine, new()
    {
        /// <summary>A symbol as the reels show it, at a share of its size.</summary>
        public Image SymbolPicture(Component parent, int id, float share) =>
            parent.Picture(Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(id)!, cabinet.Layout.Cell).Idle, cabinet.Layout.Cell.X * share, cabinet.Layout.Cell.Y * share);

        /// <summary>Puts the only jackpot elsewhere, so that the name has the crest to itself.</summary>
        public void MoveJackpot(float x, float y)
        {
            cabinet.JackpotPlates[0].Transform.Parent!.At(x, y);
            cabinet.Title.At(cabinet.Layout.Center.X, cabinet.Top + 4, 440, 96).Sprite = Art.Crest(cabinet.Theme, 440, 96);
        }

        /// <summary>Bulbs on the frame, with the clock.</summary>
        public SpriteRenderer[] BulbsAround(Component parent, Color light)
        {
            const int Across = 8, Down = 7;
            Vector2 half = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet) / 2 + new Vector2(13);
            Vector2[] places =
            [
                .. Enumerable.Range(0, Across).Select(i => half * new Vector2(2f * i / Across - 1, 1)),
                .. Enumerable.Range(0, Down).Select(i => half * new Vector2(1, 1 - 2f * i / Down)),
            ];
            return parent.Bulbs([.. places, .. places.Select(place => -place)], light, SortingOrders.Frame + 2);
        }

        /// <summary>The last reel runs longer when these symbols lie on a line of the first two.</summary>
        public ReelEffect AddLineAnticipation(float seconds, params int[] symbols)
        {
            ReelEffectPreset preset = cabinet.AddAnticipation(Contract.SymbolKinds.None, 3);
            (preset.duration, preset.overPaylineOnly, preset.appearInaRow) = (seconds, true, true);
            preset.triggerSymbols = [.. symbols.Select(id => new TriggerSymbol { id = $"{id}" })];
            return cabinet.Machine.GetComponentInChildren<ReelEffect>(true)!;
        }
    }

    public static Image GlassPanel(this Component parent, Theme theme, string headline, float width, float height)
    {
        Image panel = parent.Picture(ThemeArt.Plaque(theme), width, height);
        panel.Title(headline, 27).At(0, height / 2 - 36, width - 50, 34);
        return panel;
    }

    /// <summary>A lamp that is dark until it is shown; it lies behind what is put on its socket afterwards.</summary>
    public static SceneObject PanelLamp(this Component socket, float width, float height, Tone tone = Tone.Gold)
    {
        RectTransform lamp = socket.Box("lamp").Hidden();
        lamp.Glow(Shades.Of(tone).Light.ToColor(), 1).Sized(width * 1.5f, height * 2).Twinkling(0.4f, 0.5f);
        lamp.Picture(Art.Plate(tone), width, height);
        return lamp.SceneObject;
    }

    /// <summary>All bulbs flash together, over and over.</summary>
    public static Clip Flashing(this Clip clip, SpriteRenderer[] bulbs) => bulbs.Aggregate(clip, (all, bulb) => all.Beating(bulb)).Loops();
}
