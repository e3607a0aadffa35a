/*
 * Assembles the theme, the board's look and the cabinet's parts for a keno with shells and free
 * games. The callback fills the machine's fields and registers its popups under the names that
 * SlotMachine1059 declares. Shells, lamps and the sign's text all take their number from
 * KenoSheet.FreeNumbers, so they stay in step with what the server draws. The helpers below build
 * one part each, with its animation.
 */
namespace Pelmora.Content.S1059;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1059;
using SlotGame.Popup;

/// <summary>Puffer Keno: a lagoon in which shells appear on the board, and a puffer blows wins up.</summary>
public static class Looks1059
{
    const string Puffer = "blowfish", Shell = "spiral-shell";

    public static readonly ContentBundle Bundle = KenoCabinet.Bundle<SlotMachine1059>(Sheet1059.Sheet, new Theme("Puffer Keno")
    {
        Scenery = Scenery.Reef,
        Time = TimeOfDay.Dusk,
        Frame = FrameStyle.Coral,
        Mood = Mood.Calm,
        Main = Color.Hex("0c8aa8"),
        Accent = Color.Hex("ff8ab8"),
        Light = Color.Hex("ff5ac8"),
        Hero = "Super Ball",
        Icons = new() { ["Super Ball"] = Puffer, ["Spots"] = "bullseye", ["Shell"] = Shell },
    }, Board1059.Style, (cabinet, keno) =>
    {
        cabinet.Machine.bgmBase = keno.AddMusic(true).regular;
        keno.AddLook(KenoBlockVisualType.Free, Tone.Purple, Shell);
        keno.AddLook(KenoBlockVisualType.FreeMatch, Tone.Pink, Shell + ":gold");
        keno.AddLook(KenoBlockVisualType.FreeHit, Tone.Pink, Shell + ":gold", true);
        keno.AddPanels<KenoUI1059, PayTable1059, HotCold1059>();
        keno.AddPopupBall<KenoWinPopupBall1059>();
        // Just two multipliers can come up, for one super ball on a mark and for two, so the
        // message gets two faces.
        keno.AddMessage<RollingMessage1059>([SlotMachine1059.MULTI_COUNT_4X, SlotMachine1059.MULTI_COUNT_16X], out _);
        // One ring for each free number of a draw; each call makes a new object, so they can be
        // placed apart.
        cabinet.Machine.shells = [.. Enumerable.Range(0, KenoSheet.FreeNumbers.Length).Select(_ => AddShell(keno.Window))];
        cabinet.Machine.shellLamps = AddShellLamps(cabinet);
        AddFreeLook(keno.AddPot<KenoBallPot1059, KenoBall1059>("SUPER BALL", Puffer));
        // The player can close the card with its button, or the AutoCloser does it.
        cabinet.AddStartPopup<FeaturePopup>(SlotMachine1059.POPUP_FREE_START, "FREE GAMES", card =>
        {
            card.Number.Content = $"{Sheet1059.FreeGames}";
            card.Caption.Content = "WITH TWO SUPER BALLS";
            card.Button.Click(card.Popup.Close);
            card.AutoCloser.duration = 6;
        }, Sheet1059.FreeNumber);
        cabinet.AddPopup(new Cards(cabinet.Theme, false, cabinet.Sheet).ExtraSpins(SlotMachine.POPUP_NAME_EXTRA, cabinet.Sheet.FindSymbol(Sheet1059.FreeNumber), "EXTRA GAMES"));
        cabinet.AddResultPopup<ResultWinPopup>(SlotMachine1059.POPUP_RESULT_WIN, "TOTAL WIN");
        cabinet.AddPopup(MakeMultiplePopup(SlotMachine1059.POPUP_MULTI_4X, "SUPER BALL", SlotMachine1059.MULTI_COUNT_4X, [0]));
        // One puffer for each super ball that hit: a single one in the middle for 4X, two at 150
        // to either side for 16X.
        cabinet.AddPopup(MakeMultiplePopup(SlotMachine1059.POPUP_MULTI_16X, "DOUBLE SUPER BALL", SlotMachine1059.MULTI_COUNT_16X, [-150, 150]));
    });

    /// <summary>Between the sign for the next level's goal and the puffer.</summary>
    static SceneObject[] AddShellLamps(Cabinet<SlotMachine1059> cabinet)
    {
        Image board = cabinet.Canvas.Board(cabinet.Theme, 150, 98).At(549, 6);
        board.Label($"HIT {KenoSheet.FreeNumbers.Length} SHELLS", 17).At(0, 28, 124, 22);
        board.Label("FREE GAMES", 17).At(0, -28, 124, 22);
        // Only the lit part of each lamp is handed to the machine, so switching it off leaves the
        // rest of the lamp in place.
        return [.. board.Box("lamps").GaugeLamps(KenoSheet.FreeNumbers.Length, Shell, cabinet.Theme.Accent, 78, 32).Select(lamp => lamp.On)];
    }

    static LastBallRing AddShell(Component window)
    {
        LastBallRing shell = window.Child<LastBallRing>("shell").Hidden();
        // Rays and picture share this body so that the clip makes both grow together, while only
        // the picture sways.
        RectTransform body = shell.Box("body");
        body.Rays(Color.Hex("ffd0f0"), 250);
        body.Picture(Art.Icon($"{Shell}:gold", 116)).Swaying(9, 0.7f);
        // Overshoots to 1.25 at 0.3 s and settles at full size at 0.5 s.
        shell.Animate(new Clip("Grow", 0.5f).Along(body, AnimatedProperty.Scale, (0, 0.2f), (0.3f, 1.25f), (0.5f, 1)));
        return shell;
    }

    static void AddFreeLook(KenoBallPot1059 pot)
    {
        pot.Bubbles(KenoCabinet.SideWidth - 20, 520, 2).At(0, -KenoCabinet.Height / 2);
        // The animator sits on the holder, as its clips hide and show the light below it.
        RectTransform holder = pot.Box("free games"), light = holder.Box("light").Hidden();
        light.Glow(Color.Hex("ff5ab8").WithAlpha(0.5f)).Sized(230, 560).Twinkling(0.4f, 0.9f);
        light.Sparkles(KenoCabinet.SideWidth, KenoCabinet.Height, 8);
        light.Picture(Art.Plate(Tone.Purple), KenoCabinet.SideWidth - 2, 46).At(0, 182).Label("2 SUPER BALLS", 19).At(0, 1, 128, 28);
        // The second clip holds for as long as the flag is set; SetFreeSpin and SetNormal of the
        // pot switch it.
        pot.freeAnimator = holder.Animate(new Clip("Regular").Hide(light), new Clip("Free").Show(light).While(KenoBallPot1059.TRIGGER_FREE));
    }

    /// <param name="puffers">Where each of them blows itself up.</param>
    static PopupBehaviour MakeMultiplePopup(string name, string title, int multiplier, float[] puffers)
    {
        const float Seconds = 2;
        PopupBehaviour popup = Template.Ui<PopupBehaviour>(name);
        RectTransform all = popup.Box("all");
        all.Rays(Color.Hex("ff8ab8"), 900);
        // Opens in 0.2 s, stands until 1.8 s and has shrunk to nothing at 2 s, when the clip
        // itself closes the popup.
        Clip show = new Clip("Show", Seconds).Along(all, AnimatedProperty.Scale, (0, 0), (0.2f, 1), (Seconds - 0.2f, 1), (Seconds, 0)).Call(Seconds, popup.Close);
        // Each puffer adds a track to the same clip, so two of them swell in time: up to 0.6, a
        // dip to 0.5 as if drawing breath, then 1.15 and back to 1 at 0.8 s.
        foreach (float x in puffers)
            show.Along(all.Picture(Art.Icon(Puffer, 300)).At(x, 40), AnimatedProperty.Scale, (0, 0.3f), (0.3f, 0.6f), (0.4f, 0.5f), (0.65f, 1.15f), (0.8f, 1));
        all.Word(title, Color.Hex("e0408a"), 70, 900).At(0, 230);
        show.Scale(all.Multiplier($"{multiplier}X", 190, out _).At(0, -130), 0, 1, Ease.OutBack, 0.5f, 0.8f);
        // Comes last, when the puffers and the multiplier have added their tracks to the clip.
        popup.Animate(show);
        return popup;
    }
}
