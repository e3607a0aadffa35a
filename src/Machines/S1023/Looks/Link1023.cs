/*
 * Builds the scene objects that LinkFeature1023 drives and stores them in its fields. Add makes
 * the regular grid and the free one, then the sounds, the effect that the pool copies, the boards
 * with the cabinet's sign animations, and the popup. Both grids come from the same sheet set of
 * fifteen cells; AddFreeGrid then moves, scales and hides cells to make room for the big coin.
 * Clip names and times here have to agree with the triggers and waits in LinkFeature1023.
 */
namespace Pelmora.Content.S1023;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1023;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The two grids of the link, its boards, its popup, and the bananas that carry its coins off.</summary>
static class Link1023
{
    /// <summary>Around the big coin, four columns and the coin share the width of five.</summary>
    const float SmallScale = 0.77f, BigScale = 0.95f;

    public static void Add(Cabinet<SlotMachine1023> cabinet)
    {
        SlotMachine1023 machine = cabinet.Machine;
        LinkFeature1023 link = machine.linkFeature = cabinet.Item.Child<LinkFeature1023>("link").Hidden();
        link.reelGroupRegularRoot = link.Child<Transform>("regular").With(root => cabinet.AddReplayCells(root, cabinet.Sheet.Sets[1], false)).SceneObject;
        link.reelGroupFreeRoot = AddFreeGrid(cabinet, link).SceneObject;
        link.jackpotHUD = machine.GetComponentInChildren<JackpotHUD>(true)!;
        // The pitch climbs one octave in eight equal steps: 1 for the first sound, about 1.41 for
        // the fifth and 2 for the ninth.
        link.bonus_hit_sounds = [.. Enumerable.Range(0, 9).Select(i => link.Sound(Sounds.WildLand).With(sound => sound.pitch = MathF.Pow(2, i / 8f)))];
        link.bonus_win3_sound = link.Sound(Sounds.Collect);
        link.bonus_win2_sound = link.Sound(Sounds.CoinShower);
        link.linkEffectPool = link.Child<Transform>("effects").SceneObject;
        link.linkEffectReference = MakeEffect(link);
        AddBoards(cabinet, link);
        AddPopup(cabinet);
    }

    static Transform AddFreeGrid(Cabinet<SlotMachine1023> cabinet, Component link)
    {
        Transform root = link.Child<Transform>("free");
        ReelGroup cells = cabinet.AddReplayCells(root, cabinet.Sheet.Sets[1], false);
        // LinkFeature1023 opens this grid in free mode, so the strip preset has to carry that mode
        // too.
        cells.GetComponent<ReelStripFeed>()!.presets[0].mode = ReelMode.Free;
        Vector2 cell = cabinet.Layout.Cell, big = cell * Looks1023.BigDrawing;
        foreach ((int index, ReelGroup.ReelInfo info) in cells.reelInfoList.Index())
        {
            Transform inside = info.reel.Transform.Parent!;
            var window = (RectTransform)inside.Parent!;
            SpriteRenderer well = inside.FindChild("well")!.GetComponent<SpriteRenderer>()!;
            // The distance from the middle column, from -2 to 2: cell 5 gives -2, cell 7 gives 0
            // and cell 9 gives 2.
            int column = index % cabinet.Sheet.MainSet.Columns - 2;
            if (column != 0)
            {
                // Half the big coin's width, then the small columns up to the centre of this one.
                // With cells 100 wide, the big coin reaches to 95, so the centres lie at 133.5 and
                // 210.5. The outer edge is at 249, just inside the 250 that five full columns
                // would reach.
                float x = MathF.Sign(column) * (big.X * BigScale / 2 + (Math.Abs(column) - 0.5f) * cell.X * SmallScale);
                window.LocalPosition = window.LocalPosition with { X = x * Placing.Unit };
                inside.Scaled(SmallScale);
                well.Sized(cell.X - 6, cell.Y / SmallScale - 6);
                // Divided by the scale that the parent applies, so that a symbol keeps a full
                // cell's height on screen: 100 / 0.77 is about 130, and 130 × 0.77 is 100 again.
                // The well's height is treated the same way.
                info.reel.symbolSize.Y /= SmallScale;
            }
            else if (index == LinkFeature1023.bigReelIndex)
            {
                // The window opens to the height of three cells, as this one cell stands for the
                // whole middle column.
                window.SizeDelta = new Vector2(big.X, 3 * cell.Y) * Placing.Unit;
                inside.Scaled(BigScale);
                well.Sized(big.X - 6, 3 * cell.Y / BigScale - 6);
                info.reel.symbolSize = new Vector2(big.X, 3 * cell.Y) * Placing.Unit;
            }
            else
            {
                // Cells 2 and 12 stay in the list, so the numbers of the other cells don't shift.
                window.Hidden();
            }
        }
        root.Letters("BIG COIN", 40, SortingOrders.Frame - 2).At(0, 154);
        root.Letters($"{Sheet1023.EnoughSmallCoins} SMALL COINS END IT", 22, SortingOrders.Frame - 2, Fonts.White).At(0, -156);
        return root;
    }

    static void AddBoards(Cabinet<SlotMachine1023> cabinet, LinkFeature1023 link)
    {
        NumberBoard counter = cabinet.AddRespinCounter(cabinet.Canvas), sum = cabinet.AddSumPanel(cabinet.Canvas, "LINK WIN");
        // The counter and the sum panel share one spot. LinkFeature1023.LinkHUDActive shows the
        // one and hides the other when the respins are over.
        link.respinNumberObject = counter.Root.At(0, cabinet.Top - 16).Hidden().SceneObject;
        link.respinNumberText = counter.Number;
        link.respinParticle = counter.Root.Sparkles(230, 90, 30);
        link.respinParticle.startSize = new FloatRange(10, 24);
        // The sparkles wait for UpdateRespinCount to play them and stop after one burst.
        link.respinParticle.loop = link.respinParticle.playOnAwake = false;
        link.respinParticle.duration = 0.3f;
        link.winCoinText = sum.Number;
        link.linkEffectTarget = sum.Root.At(0, cabinet.Top - 16).Hidden();

        // The sign has to be gone before the coins are collected: LinkFeature1023 waits 2.6 and
        // then 1.5 seconds after the trigger, 4.1 in all.
        const float GrandTime = 3.5f;
        RectTransform grand = cabinet.AddGrandSign("NOTHING BUT COINS", GrandTime);
        Image sign = cabinet.Canvas.Picture(Art.Plate(Tone.Gold), 300, 44).At(0, cabinet.Layout.Center.Y - cabinet.Layout.SizeOf(cabinet.Sheet.MainSet).Y / 2 - 16).Hidden();
        sign.Label("BIG SYMBOLS", 27).At(0, 1, 260, 36);
        // ShowOnly gets this whole list along with what stays visible, so a new sign over the
        // reels belongs in it, or the other clips won't clear it.
        Component[] all = [cabinet.Logo, sign, grand];
        cabinet.Machine.LinkHUDAnimator = cabinet.Canvas.Animate(
        [
            new Clip("FreeToNormal").ShowOnly(all, cabinet.Logo), new Clip("LinkToNormal").ShowOnly(all, cabinet.Logo),
            new Clip("NormalToFree").ShowOnly(all, cabinet.Logo, sign), new Clip("LinkToFree").ShowOnly(all, cabinet.Logo, sign),
            new Clip("ToLink", 0.6f).Hide(cabinet.Logo, Wipe.Shut), new Clip("FreeToLink", 0.6f).Hide(cabinet.Logo, Wipe.Shut),
            new Clip(LinkFeature1023.LINK_HUD_LINK_TOGRAND_TRIGGER, 3.6f).Hide(cabinet.Logo).During(grand, 0, GrandTime),
        ]);
    }

    static void AddPopup(Cabinet<SlotMachine1023> cabinet)
    {
        Wipe doors = cabinet.AddWipe("link popup", leadsToFreeSpins: false);
        Button start = cabinet.AddFrontCanvas(doors.Root).Button("START", Tone.Green, 220).At(0, -232).Click(cabinet.Machine.OnClickedBtn_LinkFeatureStartPopup).Hidden();
        const string Title = "HOLD AND SPIN";
        // The button is hidden at first and appears within this clip after popupStartWaitTime. The
        // later clips hide it again, so it doesn't hang over open doors.
        Clip show = doors.Close("Show", Title).Show(start, cabinet.Machine.popupStartWaitTime);
        Transform title = doors.Root.FindChild("body/seal")!;
        doors.Root.Animate(show, doors.Open("On", Title).Hide(start).Hide(title), doors.Pass("Disappear").Hide(start).Hide(title), doors.Rest());
        PopupAutoCloser closer = doors.Root.Add<PopupAutoCloser>();
        closer.type = PopupClosingType.External;
        closer.duration = 6;
        cabinet.Machine.linkFeaturePopup = doors.Root.Hidden().SceneObject;
    }

    static LinkEffect1023 MakeEffect(Component link)
    {
        LinkEffect1023 effect = link.Child<LinkEffect1023>("effect").Hidden();
        effect.startParticle = Flash("start");
        effect.endParticle = Flash("end");
        Transform flying = effect.Child<Transform>("move").Hidden();
        flying.Sprite(Art.Icon("banana", 84), SortingOrders.Effect + 1).Turning(0.4f);
        Particles trail = flying.Sparkles(30, 30, 90);
        // Sparks in world space stay where they were emitted while the banana flies on, which
        // makes them a trail.
        trail.useWorldSpace = true;
        trail.SortingOrder = SortingOrders.Effect;
        effect.moveParticle = flying.SceneObject;
        effect.bonus_win1_sound = effect.Sound(Sounds.Coin);
        effect.bonus_win2_sound = effect.Sound(Sounds.Fly);
        return effect;

        SceneObject Flash(string name)
        {
            SpriteRenderer flash = effect.Sprite(Art.Glow(), SortingOrders.Effect, name).Tinted(Color.Hex("ffd23a")).Hidden();
            flash.SharedMaterial = LightParts.Shining();
            // The clip's 0.4 seconds match the effect's endTime. At the start the same flash is
            // switched off after 0.15 seconds, before it has faded.
            flash.Animate(new Clip("Flash", 0.4f).Scale(flash, 1, 2.6f).Fade(flash, 1, 0));
            return flash.SceneObject;
        }
    }
}
