/*
 * Builds the row of three vaults above the reels, the jackpot words that stand in the same place,
 * and the wipe that presents the vaults before their free spins. AddVault turns each step of a
 * vault into named clips, so a change of step is played by its name and number. AddJackpotWords
 * reads machine.jackpotHUD, which must therefore be set before it runs. In AddVaultIntro the three
 * places write their keys into one shared clip, which goes to the animator only when all of them
 * are done.
 */
namespace Pelmora.Content.S1049;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1049;
using SlotGame.UI;
using static SlotGame.Machine.S1049.VaultBonusIntro1049;
using static SlotGame.Machine.S1049.VaultHUD1049;

/// <summary>The vaults above the reels, the words that take their place, and the doors before their free spins.</summary>
partial class Looks1049
{
    /// <summary>Red, green, purple.</summary>
    static string[] Promises => ["JACKPOT LETTERS", $"WINS X{Sheet1049.GreenMultiplier} AND PRIZES", "6 ROWS, NUDGING WILDS"];

    static void AddVaults(Cabinet<SlotMachine1049> cabinet)
    {
        VaultHUD1049 hud = cabinet.Machine.vaultHUD = cabinet.Canvas.Box("vaults").At(0, VaultY).Add<VaultHUD1049>();
        // The last argument is the place from the middle, at 236 units a step: purple at -236, red
        // at 0, green at 236.
        hud.vault1 = AddVault(hud, Tone.Purple, "BIG REELS", -1);
        hud.vault2 = AddVault(hud, Tone.Red, "JACKPOTS", 0);
        hud.vault3 = AddVault(hud, Tone.Green, $"WINS X{Sheet1049.GreenMultiplier}", 1);
        // The trail points go by colour and the vaults by number, so a change in the order above
        // has to be made here as well.
        hud.purpleVaultTrailPoint = hud.vault1.Transform;
        hud.redVaultTrailPoint = hud.vault2.Transform;
        hud.greenVaultTrailPoint = hud.vault3.Transform;

        // The name makes room with them for the jackpot words.
        hud.Picture(Art.Logo(cabinet.Theme, 176, 110)).At(SideX - 20, 224 - VaultY).Floating(3);
    }

    /// <summary>With each step the door is pushed further open, and more treasure piles up around it.</summary>
    static Animator AddVault(Component parent, Tone tone, string words, int place)
    {
        const float Size = 112, Hinge = Size * 0.42f;
        // The width of the door at each step, from shut to almost edge on. The clips read it at
        // every index from 0 to MAX_STEP, so it needs one entry more than MAX_STEP.
        float[] doors = [1, 0.9f, 0.78f, 0.66f, 0.52f, 0.14f];
        RectTransform root = parent.Box($"{tone}").At(place * 236, 0);
        Image light = root.Glow(ColorOf(tone), 280), rays = root.Rays(ColorOf(tone), 330).Hidden();
        // Step n adds piles[n - 1], with the same picture on both sides. The last step has no pile
        // of its own and shows the rays and the coins instead.
        RectTransform[] piles = [.. Enumerable.Range(1, MAX_STEP - 1).Select(step => root.Box("pile").Hidden().With(pile =>
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                pile.Picture(step switch { 1 => Art.Icon("coin", 36), 2 => Art.Icon("gold-bars", 50), 3 => Art.Icon("money-bag", 52), _ => Art.Gem(tone, 38) })
                    .At(side * (step == 2 ? 86 : 68), step switch { 1 => -36, 2 => -30, 3 => 0, _ => 36 });
        }))];
        RectTransform body = root.Box("body");
        body.Picture(Art1049.Body(tone, Size));
        // Lies between the body and the door, so the gold comes into view as the door narrows.
        body.Picture(Art.Icon("gold-bars", 70)).At(4, 0);
        RectTransform hinge = body.Box("hinge").At(-Hinge, 0);
        hinge.Picture(Art1049.Door(tone, Size)).At(Hinge, 0);
        Image handle = hinge.Picture(Art1049.Handle(Size)).At(Hinge, 0);
        Particles coins = root.CoinFountain(10, 420).Hidden();
        coins.startSize = new FloatRange(20, 30);
        coins.startLifetime = new FloatRange(0.6f, 0.7f);
        root.Picture(Art.Pill(tone), 122, 28).At(0, -48).Label(words, 18).Sized(106, 22);
        List<Clip> clips = [];
        // Each step gets a rest, a hit and a jump to full, and each but 0 an upgrade. An upgrade
        // carries the number of the step it arrives at, while a jump carries one more than the
        // step it starts from. The loop stops before MAX_STEP, whose resting state is the clip
        // "Full".
        for (int step = 0; step < MAX_STEP; step++)
        {
            string rest = $"{TRIGGER_SKIP}{step}";
            // The light breathes more strongly with each step: at step 3 its alpha runs from 0.36
            // to 0.74 and back.
            clips.Add(At(rest, 2.4f, step, step).Pulse(body, 1 + 0.012f * step).Along(light, AnimatedProperty.Alpha, (0, 0.12f * step), (1.2f, 0.2f + 0.18f * step), (2.4f, 0.12f * step)).Loops());
            // The light fades to 0.12 * step, the value with which the rest clip starts, so there
            // is no jump between the two.
            clips.Add(At($"{TRIGGER_HIT}{step}", 0.4f, step, step).Pulse(body, 1.14f).Turn(handle, 0, -60).Fade(light, 1, 0.12f * step).Then(rest));
            // Step 0 has nothing before it to rise from. For step 2 the door goes from 0.9 to 0.78
            // and piles[1] grows in, then the rest clip of step 2 takes over.
            if (step > 0)
                clips.Add(At($"{TRIGGER_UPGRADE}{step}", 0.7f, step - 1, step).Pulse(body, 1.3f).Turn(handle, 0, -240).Fade(light, 1, 0.5f).Scale(piles[step - 1], 0.3f, 1, Ease.OutBack).Then(rest));
            clips.Add(At($"{TRIGGER_SKIP_5}{step + 1}", 0.8f, step, MAX_STEP).Pulse(body, 1.5f).Turn(handle, 0, -720).Then("Full"));
        }
        clips.Add(At("Full", 0.6f, MAX_STEP, MAX_STEP).Pulse(body, 1.1f).Loops());
        // The rest clip of step 0 is at the head of the list, as the idle clips are in the other
        // AnimateFromRest calls.
        return root.AnimateFromRest([.. clips]);

        // Moves the door from one step's width to another's and shows just the piles up to the
        // later step. Take stops at the end of the list, so MAX_STEP is allowed although there is
        // one pile fewer. Rays and coins appear only in clips that end at MAX_STEP.
        Clip At(string name, float seconds, int from, int to)
        {
            Clip clip = new Clip(name, seconds).Along(hinge, AnimatedProperty.ScaleX, (0, doors[from]), (seconds, doors[to])).ShowOnly(piles, [.. piles.Take(to)]);
            return to == MAX_STEP ? clip.Show(rays).Show(coins) : clip;
        }
    }

    static void AddJackpotWords(Cabinet<SlotMachine1049> cabinet)
    {
        const float Width = 226, Pitch = 40;
        ExpandedJackpotHUD1049 hud = cabinet.Machine.expandedJackpotHUD = cabinet.Canvas.Box("jackpot words").At(0, VaultY + 2).Hidden().Add<ExpandedJackpotHUD1049>();
        hud.jackpotHUD = hud.Add<JackpotHUD>();
        hud.jackpotHUD.useGlobalSettings = true;

        // Locked jackpots can be spelled too, for their fixed sums, so the words wear no locks of their own.
        hud.benefitJackpotHUD = cabinet.Machine.jackpotHUD.GetComponentInChildren<BenefitJackpotHUD>(true)!;
        // The words stand 232 units apart around the middle, at -348, -116, 116 and 348 for four
        // of them.
        hud.words = [.. Sheet1049.Words.Select((word, grade) =>
        {
            Tone tone = JackpotTones[grade];
            RectTransform root = hud.Box(word).At((grade - 1.5f) * (Width + 6), 0);
            Image light = root.Glow(Color.Hex("ffd24a00")).Sized(420, 240);
            root.Picture(Art.Panel(tone), Width, 104);
            // The list grows by one while each word is built. Select runs in order and the spread
            // walks it once, so the sums have the same index as the words.
            hud.jackpotHUD.jackpotItemList = [.. hud.jackpotHUD.jackpotItemList, new() { text = root.Number("100,000,000", 30).At(0, -24, Width - 30, 34) }];
            return new ExpandedJackpotHUD1049.Word
            {
                letters = [.. word.Select((letter, i) =>
                {
                    // Centres the letters on their count: five letters stand at -80, -40, 0, 40
                    // and 80. The glow and the coloured letter are children of the dark one and
                    // share its place.
                    Image dark = root.Picture(Art1049.Letter(letter, Tone.Deep, 42)).At((i - (word.Length - 1) / 2f) * Pitch, 19);
                    return new ExpandedJackpotHUD1049.JackpotAlphabet1049
                    {
                        display2 = dark.Glow(Color.Hex("ffd24a90"), 84).Transform,
                        display1 = dark.Picture(Art1049.Letter(letter, tone, 44)).Springing().Transform,
                    };
                })],
                lastEffect = root.Glow(Color.White, 90).Twinkling(0.1f, 0.6f).Hidden().SceneObject,
                animator = root.AnimateFromRest(
                    new Clip(ExpandedJackpotHUD1049.TRIGGER_IDLE),
                    new Clip(ExpandedJackpotHUD1049.TRIGGER_WIN, 0.5f).Pulse(root, 1.16f).Fade(light, 1, 0.5f).Loops(),
                    new Clip(ExpandedJackpotHUD1049.TRIGGER_TO_IDLE, 0.5f).Fade(light, 1, 0).Then(ExpandedJackpotHUD1049.TRIGGER_IDLE)),
            };
        })];
        hud.lastEffectSFX = hud.Sound(Sounds.Magic);
    }

    static void AddVaultIntro(Cabinet<SlotMachine1049> cabinet)
    {
        const float Hold = 1.7f, Opening = Wipe.Shut + Hold;
        Wipe wipe = cabinet.AddWipe("vault intro");
        VaultBonusIntro1049 intro = cabinet.Machine.vaultBonusIntro = wipe.Root.Hidden().Add<VaultBonusIntro1049>();
        // OnStart falls when the doors have met, OnStartClose when they begin to part 1.7 s later,
        // and Hide when they are gone.
        Clip clip = wipe.Pass("Show", Hold).Call(Wipe.Shut, intro.OnStart).Call(Opening, intro.OnStartClose).Call(Opening + Wipe.Shut, intro.Hide);
        intro.vaultLeft = AddPlace(-1, intro.OnVaultAppearToLeft);
        intro.vaultCenter = AddPlace(0, intro.OnVaultAppearToCenter);
        intro.vaultRight = AddPlace(1, intro.OnVaultAppearToRight);
        // Has to follow the AddPlace calls, because each of them adds keys and a callback to this
        // clip.
        intro.Animate(clip, wipe.Rest());
        intro.vaultAppearSFX = intro.Sound(Sounds.Slam);
        // One vault takes the centre, two take left and right, three take all places. Red with
        // green gives Red on the left, None in the centre and Green on the right. Each combination
        // must hold at least one vault, for an empty one has no shown[0] to read.
        intro.displayInfoList = [.. VaultCombinations1049.All.Select(vaults =>
        {
            VaultDisplayType[] shown = [.. new[] { VaultDisplayType.Purple, VaultDisplayType.Red, VaultDisplayType.Green }.Zip([vaults.Purple, vaults.Red, vaults.Green])
                .Where(pair => pair.Second).Select(pair => pair.First)];
            return new ValutDisplayInfo
            {
                red = vaults.Red,
                green = vaults.Green,
                purple = vaults.Purple,
                left = shown.Length > 1 ? shown[0] : VaultDisplayType.None,
                center = shown.Length == 2 ? VaultDisplayType.None : shown[shown.Length / 2],
                right = shown.Length > 1 ? shown[^1] : VaultDisplayType.None,
            };
        })];

        // Each place holds all three vaults on the same spot, and the returned VaultDisplay names
        // them by colour so that one can be chosen.
        VaultDisplay AddPlace(int side, Action announce)
        {
            const int Order = Wipe.Order + 14;
            const float Size = 330;
            // The places come in from left to right, 0.2 s apart: 0.1 s before the doors meet,
            // then 0.1 s and 0.3 s after.
            float start = Wipe.Shut + 0.2f * side + 0.1f;
            Transform place = intro.Child<Transform>("place").At(side * 340, 0);
            // Promises and VaultTones both begin with red, green, purple, and the indexes in the
            // return value below rely on that order.
            SceneObject[] vaults = [.. Promises.Select((promise, i) =>
            {
                Transform vault = place.Child<Transform>("vault");
                vault.Sprite(Art1049.Body(VaultTones[i], Size), Order);
                vault.Sprite(Art1049.Door(VaultTones[i], Size), Order + 1);
                vault.Sprite(Art1049.Handle(Size), Order + 2).Turning(1.6f);
                intro.promises.Add(vault.Letters(promise, 32, Order + 4, Fonts.White).At(0, -190, 280, 40).SceneObject);
                return vault.SceneObject;
            })];
            // Springs up past full size in 0.18 s, settles, holds until the doors part and is gone
            // 0.2 s later. The announcement is called at the moment the place starts to grow.
            clip.Along(place, AnimatedProperty.Scale, (start, 0), (start + 0.18f, 1.15f), (start + 0.3f, 1), (Opening, 1), (Opening + 0.2f, 0)).Call(start, announce);
            Transform plate = place.Child<Transform>("plate");
            // The plate joins the same list as the texts, so each place adds four entries to the
            // intro's promises.
            intro.promises.Add(plate.Sprite(Art.Pill(), Order + 3).At(0, -190, 320, 56).SceneObject);
            return new() { red = vaults[0], green = vaults[1], purple = vaults[2], etc = [plate.SceneObject] };
        }
    }
}
