/*
 * Builds the card for a keno win: two backdrops, a title for each win type, the row for the balls,
 * the number and the sounds. Backdrops and titles are made hidden and handed to the popup in its
 * display lists, so the choice between them is not made here. The opening clip then starts the
 * balls and, last, uncovers the button that confirms.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;
using WinType = SlotGame.Popup.KenoWinPopup.WinType;

partial class Cards
{
    /// <summary>The hits, or the jackpot, as a title over the row into which the balls jump.</summary>
    public KenoWinPopup KenoWin()
    {
        // Card, Counting and the number take the same length from here, so that they stay in step.
        const float Count = 4, TitleY = 190;
        Card<KenoWinPopup> card = new(SlotMachine.POPUP_NAME_KENO_WIN, false, 7, Count) { Counting = Count };
        Celebration show = card.Show;
        KenoWinPopup popup = card.Popup;
        popup.emptyGraphic = show.Back.Child<TouchCatcher>("anywhere").Sized(show.Width, show.Height).Hidden();
        popup.emptyGraphic.Add<Button>().Click(popup.OnConfirm).transition = ControlTransition.None;
        popup.commonHitDisplay.objects = [AddScene(theme.Bright, theme.Dark, 20, Bits)];
        popup.commonJackpotDisplay.objects = [AddScene(Color.Hex("ffb02a"), Color.Hex("3a0612"), 60, [Art.TurningCoin(1), Art.Gem(Tone.Red), Art.Star()])];
        popup.winDisplayList = [.. Enum.GetValues<WinType>().Select(type => new KenoWinPopup.WinDisplayInfo { winType = type, display = new() { objects = [AddTitle(type)] } })];
        // The emblem at -510 gets a negative x scale, which makes it the mirror image of the one
        // at 510.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            AddEmblem(show.Front.Box("hero").At(side * 510, TitleY).With(place => place.LocalScale = new(side, 1, 1)), null, 190);
        popup.ballRoot = show.Front.Row(8, "balls").At(0, 42).RectTransform;
        card.MakeNumber = () => show.AddNumber(theme, Count).Number;
        card.Music = AddFanfare(popup, Sounds.Win(WinGrade.Big));
        popup.minorJackpotSound = popup.Sound(Sounds.Win(WinGrade.Huge));
        popup.majorJackpotSound = popup.Sound(Sounds.Win(WinGrade.Mega));
        popup.grandJackpotSound = popup.Sound(Sounds.Jackpot);
        // Nobody closes it with the press that stopped the draw.
        card.Open.Blows(show.Flash, show.Wave, show.Stage, 12, 0).Call(0.3f, popup.ShowBall).Show(popup.emptyGraphic, card.Ready + 0.3f);
        return card.Finish(null);

        SceneObject AddScene(Color light, Color night, float rain, Sprite[] treasures)
        {
            RectTransform scene = show.Back.Box("scene", show.Width, show.Height).Hidden();
            // The night colour goes 40% of the way to a near-black blue before it becomes the
            // backdrop.
            show.AddLight(scene, light, Color.Lerp(night, Color.Hex("05041a"), 0.4f));
            scene.Rain(show.Width, show.Height, rain, treasures);
            return scene.SceneObject;
        }

        SceneObject AddTitle(WinType type)
        {
            RectTransform title = show.Front.Box($"{type}").At(0, TitleY).Hidden();
            // The difference of the enum values is the index: 0 for grand, 1 for the type one
            // below it, 2 for the next. The jackpot types must therefore stay consecutive, with
            // grand the highest and in the order of KenoArt.Jackpots.
            if (KenoWinPopup.IsJackpot(type))
            {
                (string name, Tone tone) = KenoArt.Jackpots[WinType.JACKPOT_GRAND - type];
                title.Word(name, Shades.Of(tone).Main.ToColor(), 112, 760).At(0, 62);
                title.Word("JACKPOT", Shades.Of(tone).Main.ToColor(), 56, 760).At(0, -48);
            }
            else
            {
                // The number is the last character of the type's name, so a name that ends in 7
                // reads "7 HITS!". It has room for a single digit.
                title.Word(type == WinType.NONE ? "BIG WIN" : $"{$"{type}"[^1]} HITS!", theme.Bright, 140, 780);
            }
            return title.SceneObject;
        }
    }
}
