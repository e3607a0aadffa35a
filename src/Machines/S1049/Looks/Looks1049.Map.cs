/*
 * Builds the gauge with its lock and the street map that opens from it, and hands both to the
 * machine. AddGauge fills the map HUD with its bar, goal icons, button and lock; AddMap fills the
 * bonus map with its list, entries, marker and clips. AddEntry and AddSignpost make the references
 * for the entries, and both use AddFooting for the nameplate and the points where the raccoon
 * stands and lands. Positions on the street are measured from its middle, with the pavement below
 * it.
 */
namespace Pelmora.Content.S1049;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1049;
using SlotGame.UI;

/// <summary>The gauge, and the street that it leads along.</summary>
partial class Looks1049
{
    const float StreetWidth = 900, StreetHeight = 420, EntryWidth = 180, Pavement = -120;

    static void AddGauge(Cabinet<SlotMachine1049> cabinet)
    {
        const float Width = 480, GaugeWidth = 238;
        MapHUD1049 hud = cabinet.Machine.mapHUD = cabinet.Canvas.Box("map gauge").At(0, 141).Add<MapHUD1049>();
        hud.Board(cabinet.Theme, 620, 42);
        // Puts the right end of the bar at the right end of the whole gauge: the middle is at 121
        // and half the bar is 119, which makes 240. The label gets the space to its left.
        hud.gaugeBar = hud.Box("way").At((Width - GaugeWidth) / 2, 0).GaugeBar(GaugeWidth, 26);
        hud.gauge = hud.gaugeBar.AsSlider();
        hud.gaugeBar.Type = ImageType.Sliced;
        hud.gaugeTextureList = [.. ChapterTones.Select(tone => Art.Fill(tone))];
        // The first chapter's fill, until the HUD sets another.
        hud.gaugeBar.Sprite = hud.gaugeTextureList[0];
        hud.gaugeCurve = Curves.Ease(Ease.OutQuad);
        hud.Label("GOLD BARS LEAD TO THE NEXT SAFE", 14).At((GaugeWidth - Width) / 2 - 4, 1);
        hud.gaugeSkeleton = AddRaccoon(hud.gaugeBar.Box("runner").Pinned(Side.Right), 44, MapHUD1049.ANIM_IDLE, MapHUD1049.ANIM_HIT, MapHUD1049.ANIM_WIN);
        hud.trailPoint = hud.Picture(Art.Icon("gold-bars", 50)).At(-Width / 2 - 38, 2).Transform;
        Image flash = hud.Glow(Color.Hex("fff0a0")).Sized(Width + 120, 70).Hidden();
        flash.Animate(new Clip("Flash", 0.5f).Fade(flash, 0.7f, 0));
        hud.gaugeUpdateEffect = flash.SceneObject;
        hud.gaugeWinEffect = hud.Glow(Color.Hex("ffd24a")).Sized(Width + 240, 130).Twinkling(0.2f, 0.4f).Hidden().SceneObject;

        RectTransform goal = hud.Box("goal").At(Width / 2 + 36, 0);
        // Each chapter has a safe and a tower at the same goal, both hidden at first. Each lock is
        // a child of its picture, so it can only be seen while that picture is.
        hud.vaultIconList = [.. ChapterTones.Select(tone =>
        {
            Image safe = goal.Picture(Art1049.Shut(tone, 46)).Hidden(), tower = goal.Picture(Art1049.Tower(tone, 70)).At(0, 10).Hidden();
            return new MapHUD1049.VaultIconInfo
            {
                normal = safe.SceneObject,
                mega = tower.SceneObject,
                normalLock = safe.Picture(Art.Sign("lock", 30)).SceneObject,
                megaLock = tower.Picture(Art.Sign("lock", 30)).SceneObject,
            };
        })];
        hud.vault = goal.AnimateFromRest(new Clip(MapHUD1049.VAULT_IDLE_TRIGGER), new Clip(MapHUD1049.VAULT_WIN_TRIGGER, 0.45f).Pulse(goal, 1.6f).Loops());

        Button map = hud.RoundButton("", Tone.Gold, 64).At(SideX - 30, 4).Click(hud.OpenBonusMap).Aside();
        map.Picture(Art.Icon("world-map", 40)).At(0, 6).Swaying();
        map.Label("MAP", 17).At(0, -19);
        hud.mapButton = map.SceneObject;

        GaugeLock cover = new(hud, Width + 8, 36, "MAP OPENS AT A BET OF");
        cover.Button.Click(hud.ChangeTotalBetForUnlock);
        hud.unlockBetText = cover.Bet.Left().At(62, 0);
        // The lock begins in Open, with its veil hidden. From there or from Unlock, the lock value
        // leads to Lock, and only from Lock does the unlock value lead to Unlock.
        hud.lockView = cover.Root.AnimateFromRest(new Clip("Open").Hide(cover.Veil), cover.Locking("Lock"), cover.Unlocking("Unlock"))
            .Leads("Open", "Lock", MapHUD1049.LOCKVIEW_STATE_TRIGGER, MapHUD1049.LOCKVIEW_STATE_LOCK)
            .Leads("Unlock", "Lock", MapHUD1049.LOCKVIEW_STATE_TRIGGER, MapHUD1049.LOCKVIEW_STATE_LOCK)
            .Leads("Lock", "Unlock", MapHUD1049.LOCKVIEW_STATE_TRIGGER, MapHUD1049.LOCKVIEW_STATE_UNLOCK);
        RectTransform tip = hud.Box("tip").At(SideX - 60, -20), balloon = cover.Tooltip("THE MAP OPENS BETWEEN SPINS", out _, 270);
        // The cover makes the balloon, but the tip's clips show and hide it, so it moves under the
        // tip.
        balloon.SetParent(tip, false);
        // The balloon shows for 2 seconds and then goes back to rest by itself.
        hud.toolTip = tip.Animate(new Clip("Rest").Hide(balloon), new Clip(MapHUD1049.TOOLTIP_OPEN_TRIGGER, 2).Show(balloon).Then("Rest"));
        hud.winSFX = hud.Sound(Sounds.LevelUp);
    }

    static void AddMap(Cabinet<SlotMachine1049> cabinet)
    {
        RectTransform root = cabinet.Stages.Box("map").Hidden();
        BonusMap1049 map = cabinet.Machine.bonusMap = root.Add<BonusMap1049>();
        cabinet.AddStageGround(root, cabinet.Theme with { Time = TimeOfDay.Night }, "8080a0");
        RectTransform board = root.Box("board").At(0, -6);
        board.Board(cabinet.Theme, StreetWidth + 48, StreetHeight + 48);
        TextureImage skyline = board.Child<TextureImage>("skyline").Sized(StreetWidth, StreetHeight);
        // Fills the street below the pavement: 90 high with its middle at -165, so from -210 up to
        // -120. The kerb on the next line has its top at the same -120.
        board.Picture(Art.White(), StreetWidth, StreetHeight / 2 + Pavement).At(0, (Pavement - StreetHeight / 2) / 2).Tinted(Color.Hex("1c1638"));
        board.Picture(Art.White(), StreetWidth, 8).At(0, Pavement - 4).Tinted(Color.Hex("8a78c0"));
        map.listView = board.List<ListView>(StreetWidth, StreetHeight, 0, true);
        // Needs the list made just above, because it is given that list to follow.
        BonusMapScroll1049 scroll = skyline.Add<BonusMapScroll1049>();
        scroll.image = skyline;
        scroll.picture = Art1049.Skyline(1024, 512);
        scroll.listView = map.listView;
        scroll.accRate = 0.1f;
        scroll.speed = 0.05f;
        board.Board(cabinet.Theme, 440, 84).At(0, StreetHeight / 2 + 12).Word("THE HEIST", cabinet.Theme.Bright, 50, 380).At(0, 0);
        map.closeButtonList = [board.RoundButton("close", Tone.Red, 64).At(StreetWidth / 2 - 6, StreetHeight / 2 - 2)];
        // The back key calls the same Close as the map, by its name.
        map.closeButtonList[0].Add<SlotGame.BackKeyCatcher>().onBack.Bind(map, nameof(map.Close));

        // The same test on the step number decides which entries are towers.
        map.megaItemIndexList = [.. Enumerable.Range(0, Sheet1049.Steps).Where(Sheet1049.IsTower)];
        map.mapItemReference = AddEntry(map, "step", "SAFE", 110, tone => Art1049.Shut(tone, 110), tone => Art1049.Open(tone, 110));
        // A tower left behind is grey in every chapter, while a safe left behind keeps its tone
        // and stands open.
        map.mapMegaItemReference = AddEntry(map, "tower", "MEGA BONUS", 210, tone => Art1049.Tower(tone, 220), _ => Art1049.Tower(Tone.Grey, 220));
        map.mapStartItemReference = AddSignpost(map, "START", "delivery-truck");
        map.mapEndItemReference = AddSignpost(map, "GETAWAY", "helicopter");

        // The jump clip lifts only the inner box, up to 70 and back within moveDuration, which
        // leaves the outer one free to travel along the street at the same time.
        RectTransform marker = root.Box("marker"), leap = marker.Box("leap");
        map.indicatorSkel = AddRaccoon(leap, 100, BonusMap1049.ANIM_IDLE, BonusMap1049.ANIM_JUMP);
        map.indicator = marker.Animate(new Clip("Rest"), new Clip(BonusMap1049.TRIGGER_JUMP, map.moveDuration).Along(leap, AnimatedProperty.AnchoredY, (0, 0), (0.45f, 70), (map.moveDuration, 0)));
        map.moveCurve = Curves.Ease(Ease.InOutSine);
        RectTransform landing = root.Box("landing").Hidden();
        landing.Burst(24, 520, Art.Sparkle(), Art.TurningCoin(1));
        map.jumpEffect = landing.SceneObject;
        // The closing clip calls EndClose at 0.24 s, just before its end at 0.25 s, when the map
        // has almost faded out.
        map.rootAnim = root.Animate(
            new Clip("Open", 0.4f).Fade(root, 0, 1, end: 0.2f).Scale(board, 0.7f, 1, Ease.OutBack),
            new Clip(BonusMap1049.TRIGGER_CLOSE, 0.25f).Fade(root, 1, 0).Call(0.24f, map.EndClose));
    }

    /// <param name="height">Of the roof on which the raccoon stands.</param>
    static BonusMapItem1049 AddEntry(Component map, string name, string words, float height, Func<Tone, Sprite> ahead, Func<Tone, Sprite> behind)
    {
        BonusMapItem1049 item = map.Item<BonusMapItem1049>(name, EntryWidth, StreetHeight);
        item.displayList = [.. ChapterTones.Select(tone => Stand(ahead(tone)))];
        item.clearList = [.. ChapterTones.Select(tone => Stand(behind(tone)))];
        AddFooting(item, words, height);
        // As large as the nameplate from AddFooting and in the same place. It has to be made after
        // that one to lie over its words.
        Image plate = item.Picture(Art.Pill(Tone.Green), 156, 44).At(0, Pavement - 46);
        item.resultText = plate.Label("100K", 28).Sized(130, 32);
        item.clearExtras = [plate.SceneObject, item.Picture(Art.Check(true), 44, 44).At(4, Pavement + 54).SceneObject];
        return item;

        // Raises the picture by half its height, so that its foot rests on the pavement: one 110
        // high has its middle at -65 and its foot at -120.
        SceneObject Stand(Sprite picture) => item.Picture(picture).With(image => image.At(0, Pavement + image.RectTransform.Size.Y / 2)).Hidden().SceneObject;
    }

    static BonusMapItem1049 AddSignpost(Component map, string words, string icon)
    {
        BonusMapItem1049 item = map.Item<BonusMapItem1049>(words, EntryWidth, StreetHeight);
        // Mirrored, so that the icon faces the other way.
        item.Picture(Art.Icon(icon, 140)).At(0, Pavement + 62).Transform.LocalScale = new(-1, 1, 1);
        AddFooting(item, words, 104);
        // A signpost has no prize and no looks per chapter, so these fields are named as left out
        // on purpose.
        return item.LeaveOut(nameof(item.resultText), nameof(item.displayList), nameof(item.clearList), nameof(item.clearExtras));
    }

    static void AddFooting(BonusMapItem1049 item, string words, float height)
    {
        item.Picture(Art.Pill(), 156, 44).At(0, Pavement - 46).Label(words, 23).Sized(132, 28);
        // The marker stands 42 above the roof, while the landing effect plays on the roof itself:
        // for a height of 110, at 32 and at -10.
        item.indicatorPoint = item.Box("stand").At(0, Pavement + height + 42);
        item.jumpEffectPoint = item.Box("roof").At(0, Pavement + height);
    }
}
