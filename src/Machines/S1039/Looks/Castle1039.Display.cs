/*
 * Builds the canvas parts of the machine (jackpot lights, link panel, rules card) and the
 * templates for flying effects, and hands each to a field of SlotUI1039 or EffectPlayer1039.
 * AddDisplay runs first: it creates the UI object that the other methods fill through the UI
 * property. Inside it the rules come before the jackpot lights, which move the info button the
 * rules have made. AddEffects needs the finished panel, because its flights aim at the panel's
 * foot and at its count. Motion is described as named clips, which flags and numbers of the
 * animators choose between.
 */
namespace Pelmora.Content.S1039;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1039;

/// <summary>The plates' lights, the link's panel in the logo's place, the rules, and all that flies.</summary>
partial class Castle1039
{
    SlotUI1039 UI => Machine.slotUI;

    void AddDisplay()
    {
        Machine.slotUI = Machine.Child<SlotUI1039>("ui");
        UI.jackpotHUD = Machine.GetComponentInChildren<SlotGame.UI.JackpotHUD>(true)!;
        AddPanel();
        AddRules();
        AddJackpotLights();
    }

    void AddJackpotLights()
    {
        const string Rest = "Rest", InLink = "In the link";
        RectTransform crest = cabinet.Canvas.Box("crest");
        crest.SetAsFirstSibling();
        RectTransform name = cabinet.BoxTitle(crest);
        // As a child of the title the button shares its visibility, so the clip that hides the
        // title during the link takes the button away too.
        UI.infoButton.Transform.SetParent(name, false);
        // One hidden light for each plate, with the plate's x and the jackpot display's y. The
        // position in this array is the grade, so gradeTones needs an entry for each plate.
        Image[] lights = [.. cabinet.JackpotPlates.Select((plate, grade) => crest.Glow(ColorOf(gradeTones[grade]), 300).Sized(330, 170).Hidden()
            .At(plate.RectTransform.AnchoredPosition.X, UI.jackpotHUD.RectTransform.AnchoredPosition.Y))];
        // The title-only flag moves between the two quiet states, which differ just in whether the
        // title shows. The blinking states are reached by number in the loop below.
        Animator animator = UI.animJackpot = crest.Animate(
        [
            new Clip(Rest).ShowOnly(lights).Show(name), new Clip(InLink).ShowOnly(lights).Hide(name),
            .. lights.SelectMany((light, grade) => (Clip[])[Blinking($"Awaited {grade}", 0.7f, light), Blinking($"Won {grade}", 0.25f, light)]),
        ]).OnFlag(SlotUI1039.ANIM_TITLEONLY, true, Rest, InLink).OnFlag(SlotUI1039.ANIM_TITLEONLY, false, InLink, Rest);
        // Both numbers carry a grade: ANIM_HIT set to 2 leads to "Won 2", and -1 leads from there
        // back to "Rest". With the title-only flag still set, "Rest" then passes on to "In the
        // link".
        for (int grade = 0; grade < lights.Length; grade++)
            foreach ((string state, string number) in ((string, string)[])[($"Awaited {grade}", SlotUI1039.ANIM_LONGSPIN), ($"Won {grade}", SlotUI1039.ANIM_HIT)])
                animator.Leads("", state, number, grade, -1).Leads(state, Rest, number, -1, -1);

        // Alpha starts and ends at 0.4, so the loop closes without a jump. An awaited light peaks
        // at 0.35 of its 0.7 seconds, a won one at 0.125 of 0.25.
        Clip Blinking(string state, float seconds, Image light) =>
            new Clip(state, seconds).ShowOnly(lights, light).Along(light, AnimatedProperty.Alpha, (0, 0.4f), (seconds / 2, 1), (seconds, 0.4f)).Loops();
    }

    void AddPanel()
    {
        const float Width = 244;
        // The count and the result are two boxes in one panel. The result starts hidden, and the
        // ANIM_RESULT clip swaps them.
        RectTransform panel = cabinet.Canvas.Box("link panel").At(Center.X, cabinet.Top - 4).Hidden(), count = panel.Box("count"), result = panel.Box("result").Hidden();
        panel.Board(Theme, Width, 104).Transform.SetAsFirstSibling();
        count.Picture(Art.Icon("bat", 60)).At(-78, 4).Swaying(8, 1.2f);
        UI.bottomCountText = count.Number("10", 60).At(-10, 2, 76, 66);
        // Singular and plural are two labels on the same spot, of which the plural starts visible.
        // Whoever changes the count must show one and hide the other.
        UI.spin = count.Label("SPIN", 25).At(66, 0, 76, 30).Hidden().SceneObject;
        UI.spins = count.Label("SPINS", 25).At(66, 0, 76, 30).SceneObject;
        result.Label("PUMPKIN WIN", 19).At(0, 24, 180, 24);
        UI.bottomResultText = result.Number("1,000,000", 42).At(0, -10, Width - 40, 46).ShowsTotal();
        UI.ptcBottomHit = panel.Box("foot").At(0, -48).Spray(6, 420, Art.Sparkle());
        UI.ptcAddCount = panel.Spray(12, 520, Art.Star(Tone.Green), Art.Sparkle());
        UI.animBottom = panel.Animate(
            new Clip("Show", 0.35f).Scale(panel, 0, 1, Ease.OutBack),
            new Clip(SlotUI1039.ANIM_ADDCOUNT, 0.4f).Pulse(UI.bottomCountText, 1.6f).Pulse(panel, 1.08f),
            new Clip(SlotUI1039.ANIM_RESULT, 0.4f).Hide(count).Show(result).Pulse(panel, 1.15f),
            new Clip(SlotUI1039.ANIM_HIT, 0.25f).Pulse(panel, 1.07f),
            new Clip(SlotUI1039.ANIM_HIDE).Scale(panel, 1, 0, Ease.InBack));
    }

    void AddRules()
    {
        UI.infoButton = cabinet.Canvas.RoundButton("info", Tone.Purple, 54).At(-412, 120).Aside();
        RectTransform rules = cabinet.Canvas.Box("rules").At(Center.X, Center.Y).Hidden();
        rules.Board(Theme, 470, 330);
        (string Icon, string Title, string Words)[] lines =
        [
            ("jack-o-lantern", "3 PUMPKINS", "start the Pumpkin Link"), ("old-key:gold", "BONANZA", "on up to four grids at once"), (Theme.IconOf("Witch"), "9 OF A KIND", "win the jackpot they name"),
        ];
        foreach ((int row, (string icon, string title, string words)) in lines.Index())
        {
            // Rows run downwards from the top: 0, 1 and 2 give 92, 0 and -92. Each title sits 16
            // above that line and its words 19 below, beside the icon.
            float y = 92 - 92 * row;
            rules.Picture(Art.Icon(icon, 78)).At(-160, y);
            rules.Title(title, 34).At(48, y + 16, 310, 40);
            rules.Label(words, 23).At(48, y - 19, 310, 28);
        }

        UI.infoAutoCloseDurtion = 3;
        // The shutting clip takes its length from UI.closeDuration, so the picture and the UI's
        // own timing agree. The card stays in "Shown" while ANIM_OPEN is set.
        UI.infoPopup = rules.Animate(
            new Clip("Shut", UI.closeDuration).Scale(rules, 1, 0, Ease.InBack),
            new Clip("Shown", 0.35f).Scale(rules, 0.3f, 1, Ease.OutBack).While(SlotUI1039.ANIM_OPEN));
    }

    /// <summary>
    /// Runs after AddPanel, since it reads ptcBottomHit and bottomCountText, and after the stage
    /// exists. Everything made through Template is a hidden child of the effects object.
    /// </summary>
    void AddEffects()
    {
        EffectPlayer1039 effects = Machine.effectPlayer = stage.Child<EffectPlayer1039>("effects");
        effects.poolRoot = effects.Child<Transform>("on the grids").SceneObject;
        effects.poolRootUI = effects.Child<Transform>("to the panel").SceneObject;
        effects.poolRootOverUnlock = effects.Child<Transform>("over the bars").SceneObject;
        effects.singlePanel = effects.Child<Transform>("full size");
        // Shrunk by the same factor as the small particles in Burst, to suit the smaller grids of
        // the bonanza.
        effects.multiPanel = effects.Child<Transform>("half size").Scaled(LinkFeatureItem1039.BonanzaScale);
        effects.collectTarget = UI.ptcBottomHit!.Transform;
        effects.collectFlights = cabinet.AddCoinFlights(0.3f);
        effects.multipliedTemplate = Burst(10, 520, Art.Star(Tone.Purple), Art.Sparkle());
        effects.collectTemplate = Burst(8, 520, Art.Icon("candy", 40), Art.TurningCoin(1));
        effects.collectJackpotTemplate = Burst(26, 950, Art.Star(), Art.TurningCoin(1));
        effects.sumSendTemplate = Burst(6, 300, Art.Sparkle());
        effects.sumReceiveTemplate = Burst(8, 440, Art.Star(Tone.Teal), Art.Sparkle());
        effects.multiplierTemplate = MakeSpell(Template("spell"));

        Transform trail = Template("soul");
        SpriteRenderer blue = trail.Light(Art.Glow(), ghostly, 130, SortingOrders.Effect), yellow = trail.Light(Art.Glow(), candlelight, 130, SortingOrders.Effect);
        trail.Sprite(Art.Icon("ghost", 56), SortingOrders.Effect + 1);
        trail.Wake(ghostly);
        // Both lights lie on the same spot, and each clip shows one while hiding the other. The
        // trail is blue unless ANIM_YELLOW is set.
        effects.sumTrailTemplate = trail.Animate(new Clip("Blue").Show(blue).Hide(yellow), new Clip("Yellow").Hide(blue).Show(yellow).While(EffectPlayer1039.ANIM_YELLOW));
        effects.sumTrailCurve = Curves.Ease(Ease.InQuad);

        effects.addCountDuration = 0.6f;
        effects.addCountCurve = Curves.Ease(Ease.InOutQuad);
        effects.addCountTarget = UI.bottomCountText.Transform;
        effects.addCountTemplate = Template("bat");
        effects.addCountTemplate.Wake(Color.Hex("7dff6a"));
        SpriteRenderer bat = effects.addCountTemplate.Sprite(Art.Icon("bat", 84), SortingOrders.Effect + 1);
        // The bat keeps close to full size until 0.55 and is gone at 0.7. With addCountDuration at
        // 0.6 it vanishes around the end of the flight; a longer flight needs a longer clip.
        effects.addCountTemplate.Animate(new Clip("Fly", 0.7f).Along(bat, AnimatedProperty.Scale, (0, 0.6f), (0.2f, 1.2f), (0.55f, 1), (0.7f, 0)).Turn(bat, 20, -20));

        Transform key = Template("key");
        key.Wake(candlelight);
        // One full turn in 0.7 seconds, the same value AddLink gives unlockMoveDuration. Change
        // the two together, or the turn and the flight no longer end at once.
        effects.unlockTemplate = key.Animate(new Clip("Fly", 0.7f).Turn(key.Sprite(Art.Icon("old-key:gold", 84), SortingOrders.Effect + 1), 0, 360, Ease.InOutQuad));

        effects.mysteryTemplate = Template("focus");
        SpriteRenderer rays = effects.mysteryTemplate.Light(Art.Rays(256), magic, 250, SortingOrders.Effect);
        // Lasts 1.2 + 0.55 = 1.75 seconds, exactly as long as the door's "Rattle" clip, so the
        // rays turn until the door stands open.
        effects.mysteryTemplate.Animate(new Clip("Focus", RattleTime + DoorTime).Flaring(rays, 0.7f).Turn(rays, 0, 120, Ease.InQuad));

        Transform Template(string name) => effects.Child<Transform>(name).Hidden();

        // Makes one burst in two sizes: full size on the template itself, and the same spray on a
        // child scaled for the bonanza. A change to count or speed reaches both.
        ParticleEffect1039 Burst(int count, float speed, params Sprite[] things) => Template("burst").Add<ParticleEffect1039>().With(burst =>
        {
            burst.singleParticle = burst.Spray(count, speed, things);
            burst.mutiParticle = burst.Child<Transform>("small").Scaled(LinkFeatureItem1039.BonanzaScale).Spray(count, speed, things);
        });
    }

    /// <summary>A ring that spreads over the cells around it, with its factor; only a pale one behind bars.</summary>
    static Animator MakeSpell(Transform spell)
    {
        const float Seconds = 1.2f;
        Transform size = spell.Child<Transform>("size");
        SpriteRenderer wave = size.Light(Art.Glow(), magic.WithAlpha(0), 460, SortingOrders.Effect);
        // The factors must follow each other from 2, because the clips below are named by
        // position: index 0 becomes "X2" and index 1 "X3".
        SpriteRenderer[] factors = [.. ((int[])[2, 3]).Select(factor => size.Sprite(LinkEffects.Words($"X{factor}", 150, 110, Tone.Pink), SortingOrders.Effect + 1).Hidden())];
        Animator animator = spell.Animate(
        [
            new Clip("Rest"),
            .. factors.Select((factor, i) => new Clip($"X{i + 2}", Seconds).Show(factor).Popping(factor).Flaring(wave).Scale(wave, 0.3f, 1.2f)),
            new Clip("Locked", 0.6f).Flaring(wave, 0.4f),
        ]).OnFlag(EffectPlayer1039.ANIM_ISLOCK, true, "Rest", "Locked");
        // The number chooses the clip by its value, so 2 plays "X2" and 3 plays "X3"; another
        // value matches neither step. The lock flag leads to "Locked", which shows no factor.
        return animator.Leads("Rest", "X2", EffectPlayer1039.ANIM_MULTIPLIER, 2).Leads("Rest", "X3", EffectPlayer1039.ANIM_MULTIPLIER, 3);
    }
}
