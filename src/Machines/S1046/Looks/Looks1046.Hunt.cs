/*
 * Builds the look of the hunt and hands it over by setting the fields of SlotMachine1046. AddHunt
 * adds symbol poses, timings and sounds, has AddZone and AddEnemies build the frame with its clubs
 * and the row of monster cards, and ends with the lightning. The clips made here are the other
 * half of HuntingZone1046 and EnemiesHUD1046: they answer to the trigger names and make the calls
 * that the zone waits for. EnemyX both places the cards and aims the clubs, so that they meet.
 */
namespace Pelmora.Content.S1046;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1046;
using static SlotGame.Machine.S1046.EnemiesHUD1046;
using static SlotGame.Machine.S1046.HuntingZone1046;

/// <summary>The zone, the monsters above it, and the club that flies between them.</summary>
partial class Looks1046
{
    const string Blow = "blow";
    const float EnemyPitch = 168;

    static void AddHunt(Cabinet<SlotMachine1046> cabinet)
    {
        SlotMachine1046 machine = cabinet.Machine;
        // The ids from the first monster to Hercules must follow one another without a gap.
        for (int id = Sheet1046.FirstMonster; id <= Sheet1046.Hercules; id++)
        {
            cabinet.AddLook(id, SymbolVisualType.Etc1, Pose.Appear);
            cabinet.AddLook(id, SymbolVisualType.Etc7, Pose.Win);
            cabinet.AddLook(id, SymbolVisualType.Etc2, Pose.Shake);
            if (id != Sheet1046.Hercules)
                cabinet.AddLook(id, SymbolVisualType.Etc9, Pose.Dim);
        }
        // Hercules keeps just the first element of his idle look, cut before AddLook gives the
        // same type a glow. The symbol must have an Idle group, or the next line fails.
        SymbolVisualGroup idle = Array.Find(cabinet.Symbol(Sheet1046.Hercules).visualGroups, group => group.visualType == SymbolVisualType.Idle)!;
        idle.elements = idle.elements[..1];
        cabinet.AddLook(Sheet1046.Hercules, SymbolVisualType.Idle, Pose.Glow);
        cabinet.AddLook(Sheet1046.Hercules, SymbolVisualType.Etc3, Pose.Win, seconds: 0.4f);
        cabinet.AddLook(Sheet1046.Hercules, SymbolVisualType.Etc4, Pose.Appear);
        cabinet.AddLook(Sheet1046.Scatter, SymbolVisualType.Etc2, Pose.Glow);

        Vector3 large = new(1.45f, 1.45f, 1);
        // The symbol grows to 1.45 with an overshoot; the end of the hit starts from the same
        // size, so it does not jump.
        machine.huntingZoneStartHitScaleInfo = new() { endSize = large, AnimationCurve = Curves.Ease(Ease.OutBack) };
        machine.huntingZoneEndHitScaleInfo = new() { startSize = large, duration = 0.2f, AnimationCurve = Curves.Ease(Ease.InQuad) };
        machine.huntingZoneHitDuration = 0.8f;
        machine.huntingZoneEnemiesHitEndDelay = 0.9f;
        machine.huntingHitSFX1 = Roar(1.3f);
        machine.huntingHitSFX2 = Roar(1.1f);
        machine.huntingHitSFX3 = Roar(0.9f);
        machine.huntingHitSFX4 = Roar(0.7f);
        machine.huntingHerculesHitSFX = machine.Sound(Sounds.LevelUp);
        machine.huntingAttackSFX = machine.Sound(Sounds.Fly);
        machine.huntingHerculesAttackSFX = machine.Sound(Sounds.Lightning);
        machine.enemiesHitSFX = Roar(1.5f).With(sound => sound.volume = 0.4f);
        AddZone(cabinet);
        AddEnemies(cabinet);

        RectTransform storm = cabinet.Stages.Box("storm").Hidden(), bolts = storm.Box("bolts");
        // The length comes from PlayerAttackDelay, but the keys are plain seconds up to 2, so the
        // two have to be changed together.
        Clip strike = new Clip("Strike", SlotMachine1046.PlayerAttackDelay).Hide(bolts, 1.98f).Turn(bolts, 0, 200, Ease.InQuad).Along(bolts, AnimatedProperty.Scale, (0, 0), (0.4f, 1.2f), (1.7f, 0.9f), (2, 0.2f));
        // Eight spokes 45 degrees apart, each with its bolt 130 out, make a ring that turns as one
        // with its parent.
        for (int i = 0; i < 8; i++)
            bolts.Box("spoke").Turned(i * 45).Picture(Art.Icon("high-voltage", 96)).At(0, 130).Twinkling(0.3f, 0.2f + i * 0.02f);
        storm.Sparkles(260, 240, 40);
        storm.Animate(strike);
        machine.herculerAttackEffect = storm.SceneObject;

        SlotGame.Sound.SoundPlayer Roar(float pitch) => machine.Sound(Sounds.Boom).With(sound => sound.pitch = pitch);
    }

    /// <summary>
    /// Centres four cards on zero: -252, -84, 84 and 252.
    /// </summary>
    static float EnemyX(int enemy) => (enemy - 1.5f) * EnemyPitch;

    static void AddZone(Cabinet<SlotMachine1046> cabinet)
    {
        const int Order = SortingOrders.Frame + 4;
        const float Throw = 0.6f, Hold = 0.2f;
        Vector2 cell = cabinet.Layout.Cell;
        HuntingZone1046 zone = cabinet.Machine.huntingZone = cabinet.Machine.slotMachineRoot.Transform.Child<HuntingZone1046>("hunting zone").Hidden();
        zone.Add<ShakeTrigger1046>().slotMachine1046 = cabinet.Machine;
        Transform frame = zone.Child<Transform>("frame");
        SpriteRenderer halo = frame.Halo(Order).Sized(cell.X + 84, cell.Y + 84).Tinted(Color.Hex("ff8a2a"));
        frame.Sprite(Art1046.ZoneFrame(cell), Order + 1);
        Wipe wipe = new(zone.Child<Transform>("wipe").At(-ReelsX, -ReelsY), cabinet.Theme, false);
        // One club per monster in the monsters' order, as Attack compares a club's index with the
        // AttackType value.
        SpriteRenderer[] clubs = [.. Monsters.Select(_ => zone.Sprite(Art1046.Club(), SortingOrders.Effect).Scaled(0.7f).Hidden())];
        // Open lands the frame at 0.45 and shakes there; its stop at 0.88 lies just inside the
        // clip's 0.9, ahead of the change to Idle. Close sends event 0 shortly after the wipe has
        // shut, so the caller can change the scene behind it, and stops when the wipe is over.
        // Idle and Hit loop and send no stop.
        zone.animator = zone.AnimateFromRest([
            new Clip(TRIGGER_IDLE, 1.4f).Along(halo, AnimatedProperty.Alpha, (0, 0.4f), (0.7f, 1), (1.4f, 0.4f)).Loops(),
            new Clip(TRIGGER_OPEN, 0.9f).Scale(frame, 4, 1, Ease.InQuad, 0, 0.45f).Turn(frame, 90, 0, Ease.InQuad, 0, 0.45f)
                .Call(0.45f, nameof(ShakeTrigger1046.Shake), Blow).Call(0.88f, zone.StopAnimation).Then(TRIGGER_IDLE),
            new Clip(TRIGGER_HIT, 0.3f).Pulse(halo, 1.2f).Loops(),
            wipe.Pass(TRIGGER_CLOSE, Hold).Scale(frame, 1, 0, Ease.InBack, 0, Wipe.Shut)
                .Call(Wipe.Shut + 0.05f, nameof(zone.SendAnimationEvent), 0).Call(2 * Wipe.Shut + Hold, zone.StopAnimation),
            .. Enum.GetValues<AttackType>().Select(Attack)]);

        Clip Attack(AttackType type)
        {
            Clip clip = new Clip(TriggerOf(type), Throw + 0.04f).Call(Throw, nameof(ShakeTrigger1046.Shake), Blow).Call(Throw, zone.StopAnimation).Then(TRIGGER_IDLE);
            // AllEnemies is 4 and equals no club's index, so it is asked for on its own. The clubs
            // start from the reels' centre, hence DisplayY - ReelsY to reach the height of the
            // cards.
            foreach ((int enemy, SpriteRenderer club) in clubs.Index().Where(pair => type == AttackType.AllEnemies || pair.Index == (int)type))
                clip.During(club, 0, Throw).Move(club, Vector2.Zero, new Vector2(EnemyX(enemy), DisplayY - ReelsY), Ease.InQuad).Turn(club, 0, 720, Ease.Linear);
            return clip;
        }
    }

    static void AddEnemies(Cabinet<SlotMachine1046> cabinet)
    {
        const string Rest = "Rest";
        EnemiesHUD1046 hud = cabinet.Machine.enemiesHUD = cabinet.Canvas.Box("enemies").At(ReelsX, DisplayY).Hidden().Add<EnemiesHUD1046>();
        // Both clips are still unfinished: each card adds its own part while the list below is
        // built, and only then does hud.AnimateFromRest take them.
        Clip appearAll = new Clip(TRIGGER_APPEAR, 0.9f).Then(Rest), attackAll = new Clip(TRIGGER_ATTACK, 0.6f).Then(Rest);
        hud.itemList = [.. Monsters.Select((monster, i) =>
        {
            RectTransform card = hud.Box(monster.Name).At(EnemyX(i), 0), body = card.Box("body");
            EnemyHudItem1046 item = card.Add<EnemyHudItem1046>();
            Image light = body.Glow(Gold.WithAlpha(0)).Sized(300, 190);
            body.Picture(Art.Panel(monster.Tone), EnemyPitch - 4, 80);
            item.stackEffect1 = body.Glow(Color.Hex("ff7a1a"), 130).At(-48, 12).Twinkling(0.5f, 0.8f).SceneObject;
            item.stackEffect2 = body.Glow(Color.Hex("ff7a1a"), 180).At(-48, 12).Twinkling(0.6f, 0.6f).SceneObject;
            item.stackEffect3 = body.Glow(Color.Hex("ffb03a"), 230).At(-48, 12).Twinkling(0.7f, 0.4f).SceneObject;
            Image face = body.Picture(Art.Icon(monster.Icon, 62)).At(-48, 18);
            // The name must be at least four characters long, as its first four are left out.
            body.Label(monster.Name[4..], 19).At(26, 20, 80, 24);
            item.coinText = body.Number("999,999,999", 30).At(0, -16, EnemyPitch - 42, 34);
            item.textMaxLength = 9;
            item.appearEffect = card.Burst(16, 520, Art.TurningCoin(1), Art.Star()).Hidden().SceneObject;
            item.disableList = [item.appearEffect];

            // The bounty drops as a purse towards the bar's win.
            Image purse = card.Picture(Art.Icon("money-bag", 84)).Hidden(), sharedPurse = card.Picture(Art.Icon("money-bag", 84)).Hidden();
            // The card comes to the front when its loop starts, so that its neighbours do not
            // cover its light, and goes back at 0.75, near the end of the attack.
            item.animator = card.AnimateFromRest(
                new Clip(Rest),
                new Clip(TRIGGER_START_LOOP, 0.4f).Fade(light, 1, 0.4f).Pulse(face, 1.25f).Call(0, item.SetAsLastSibling).Loops(),
                Pay(new Clip(TRIGGER_APPEAR, 0.9f), purse).Fade(light, 1, 0).Pulse(body, 1.2f).Call(0, item.PlayAppearEffect).Then(Rest),
                new Clip(TRIGGER_ATTACK, 0.8f).Fade(light, 1, 0).Pulse(item.coinText, 1.4f).Along(face, AnimatedProperty.RotationZ, (0, 0), (0.1f, 25), (0.3f, -15), (0.5f, 0))
                    .Call(0.75f, item.SetAsFirstSibling).Then(Rest));
            // Grows card by card, so the HUD ends up with one shared purse per monster to hide.
            hud.disableList = [.. hud.disableList, sharedPurse.SceneObject];
            Pay(appearAll, sharedPurse).Pulse(card, 1.12f);
            attackAll.Pulse(card, 1.15f).Along(card, AnimatedProperty.RotationZ, (0, 0), (0.1f, 8), (0.3f, -6), (0.5f, 0));
            return item;

            // All purses fly to one point: card i stands at ReelsX + EnemyX(i), so taking both
            // away leaves x = 0 on the canvas, 420 below the card.
            Clip Pay(Clip clip, Image flying) => clip.During(flying, 0, 0.6f).Move(flying, Vector2.Zero, new Vector2(-ReelsX - EnemyX(i), -420), Ease.InQuad, 0, 0.6f);
        })];
        hud.enemiesAnimator = hud.AnimateFromRest(new Clip(Rest), appearAll, attackAll);
    }
}
