/*
 * Builds the art of the four vault symbols, the prize labels behind their doors and the templates
 * of what flies out of them. AddVaultSymbols takes the stock looks off each vault, then gives it a
 * still closed picture, an animated door from AddDoor and hidden contents from AddContents. The
 * three label builders serve twice: AddContents puts them on a symbol, and AddTrails passes them
 * as delegates, so that a flying prize carries the same kind of label. AddFollowers finishes the
 * gem flights with a string of coins. Sizes always come in pairs, full first and flat second, and
 * other code picks between them by index.
 */
namespace Pelmora.Content.S1049;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1049;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>The vault symbols, what they carry, and what flies from them.</summary>
partial class Looks1049
{
    /// <summary>
    /// The three labels and the gold bars share this layer, twelve above a winning symbol.
    /// </summary>
    const int LabelOrder = SortingOrders.WinningSymbol + 12;

    /// <summary>Of a vault symbol on four rows, and its share on six.</summary>
    const float SymbolSize = 88, FlatScale = 0.68f;

    /// <summary>
    /// The sheet must list the vault symbols in a row from RedVault on, in the order of VaultTones,
    /// because the place of the tone is added to the number of the first vault.
    /// </summary>
    static void AddVaultSymbols(Cabinet<SlotMachine1049> cabinet)
    {
        cabinet.Machine.keepVisualTypesWhenHit = [VISUAL_VAULT_OPEN, VISUAL_VAULT_OPEN_FULL, VISUAL_VAULT_IDLE, VISUAL_VAULT_IDLE_FULL, VISUAL_VAULT_CLOSE];
        cabinet.Machine.purpleVaultBonusScale = 0.8f;

        // Before the door has come to rest, since then it is hit.
        cabinet.Machine.vaultFullOpenBonusDelay = 0.3f;
        foreach ((int index, Tone tone) in VaultTones.Index())
        {
            Symbol symbol = cabinet.Symbol(Sheet1049.RedVault + index);
            // The looks that the symbol came with go first, so that the pictures added below do
            // not stand beside a stock one of the same type.
            foreach (SymbolVisualGroup group in symbol.visualGroups)
                symbol.WithoutLook(group.visualType);
            // The full size is added before the flat one, so each look holds them at index 0 and
            // index 1. The six-row reels ask for index 1, and turning the passes round would swap
            // the sizes. The flat picture is 88 * 0.68, or about 60 units.
            foreach (float scale in (ReadOnlySpan<float>)[1, FlatScale])
            {
                SpriteRenderer shut = symbol.Sprite(Art1049.Shut(tone, SymbolSize), SortingOrders.Symbol, "shut").Scaled(scale);
                shut.MaskInteraction = MaskInteraction.VisibleInside;
                // One renderer serves all three looks, since a closed vault is the same picture
                // idle, spinning and disabled.
                symbol.Look(SymbolVisualType.Idle, shut).Look(SymbolVisualType.Spin, shut).Look(SymbolVisualType.Disable, shut);
            }
            AddDoor(symbol, tone);
            AddContents(symbol.Add<VaultSymbol1049>(), tone);
        }
    }

    /// <summary>One figure plays every look of the door, in both sizes.</summary>
    static void AddDoor(Symbol symbol, Tone tone)
    {
        // Ajar and Wide are widths of the door as a share of the shut one: 1 is shut, 0.6 half
        // open, 0.16 almost edge on. Hinge is the way from the middle to the door's left edge, 88
        // * 0.42 = 36.96.
        const float Ajar = 0.6f, Wide = 0.16f, Hinge = SymbolSize * 0.42f;
        // The size node takes the scale for the rows and the swell, and the hinge inside it only
        // narrows the door, so the two curves do not write to the same part.
        Transform parts = SceneObject.Blueprint("door").Transform, size = parts.Child<Transform>("size");
        size.Sprite(Art1049.Body(tone, SymbolSize));
        // The hinge moves left and its pictures move right by the same amount. A shut door
        // therefore sits in the middle, and scaling the hinge in X folds it towards its left edge.
        Transform hinge = size.Child<Transform>("hinge").At(-Hinge, 0);
        hinge.Sprite(Art1049.Door(tone, SymbolSize), 1).At(Hinge, 0);
        SpriteRenderer handle = hinge.Sprite(Art1049.Handle(SymbolSize), 2).At(Hinge, 0);
        (SymbolVisualType Look, float From, float To, float Swell)[] looks =
        [
            (SymbolVisualType.Appear, 1, 1, 1.2f), (SymbolVisualType.Hit, 1, 1, 1.1f), (VISUAL_VAULT_OPEN, 1, Ajar, 1.1f), (VISUAL_VAULT_OPEN_FULL, 1, Wide, 1.1f),
            (VISUAL_VAULT_IDLE, Ajar, Ajar, 1), (VISUAL_VAULT_IDLE_FULL, Wide, Wide, 1), (VISUAL_VAULT_CLOSE, Wide, 1, 1),
        ];
        Figure figure = new("door", parts);
        // Seven looks in two sizes make fourteen clips. The flat VISUAL_VAULT_OPEN goes from 0.68
        // to 0.748 at 0.15 s and back to 0.68 at 0.45 s, while the hinge narrows from 1 to 0.6
        // between 0.12 s and 0.4 s. Only looks with a swell above 1 turn the handle.
        foreach ((SymbolVisualType look, float from, float to, float swell) in looks)
            foreach (float scale in (ReadOnlySpan<float>)[1, FlatScale])
                figure.Moves(new Clip(NameOf(look, scale), 0.45f).Along(size, AnimatedProperty.Scale, (0, scale), (0.15f, scale * swell), (0.45f, scale))
                    .Along(hinge, AnimatedProperty.ScaleX, (0.12f, from), (0.4f, to)).Turn(handle, 0, swell > 1 ? -120 : 0));
        var door = (SkeletonAnimation)figure.PutInto(symbol, SortingOrders.Dim + 3);
        // All the elements share the one door player and differ by clip name. Here too the full
        // size comes before the flat one, to match the index of the closed pictures.
        foreach (SymbolVisualType look in looks.Select(row => row.Look))
            foreach (float scale in (ReadOnlySpan<float>)[1, FlatScale])
                symbol.Look(look, new SymbolVisualElement
                {
                    currentType = SymbolVisualElementType.Skeleton,
                    skeletonAnimation = door,
                    skeletonAnimationName = NameOf(look, scale),
                    skeletonAddAnimation = look is VISUAL_VAULT_IDLE or VISUAL_VAULT_IDLE_FULL,
                });

        // Clips and elements find each other by this name, so both loops must get it here. The
        // full opening uses two fixed names, the half door one for the flat size; any other look
        // is its own name, with " flat" added for the smaller form.
        static string NameOf(SymbolVisualType look, float scale) =>
            look != VISUAL_VAULT_OPEN_FULL ? $"{look}{(scale < 1 ? " flat" : "")}" : scale < 1 ? VAULT_HALF_DOOR_OPEN_ANIM_NAME : VAULT_DOOR_OPEN_ANIM_NAME;
    }

    /// <summary>
    /// Each label, the gold and the glow is built hidden and handed to the vault symbol, which
    /// holds them in its fields.
    /// </summary>
    static void AddContents(VaultSymbol1049 vault, Tone tone)
    {
        vault.dpText = AddCoinLabel(vault, LabelOrder).Hidden();
        vault.extraSpinText = AddSpinLabel(vault, LabelOrder).Hidden();
        vault.jackpotText = AddLetterLabel(vault, LabelOrder).Hidden();
        Transform gold = vault.Child<Transform>("gold").Hidden();
        SpriteRenderer bars = gold.Sprite(Art.Icon("gold-bars", 58), LabelOrder).At(4, 0);
        vault.gold = gold.SceneObject;
        vault.goldAnimator = gold.Animate(new Clip("Show", 0.15f).Scale(bars, 0.3f, 1), new Clip(VaultSymbol1049.GOLD_EFFECT_ANIM).Scale(bars, 1, 1.6f, Ease.OutBack));
        // The glow at Dim + 1 lies under the flying coins at Dim + 2 and the door at Dim + 3.
        vault.openBack = vault.Light(Art.Glow(), ColorOf(tone), 190, SortingOrders.Dim + 1).Hidden().SceneObject;
    }

    /// <summary>
    /// The layer is a parameter because the label lies at LabelOrder on a symbol, but at Effect + 3
    /// on a trail.
    /// </summary>
    static VaultBonusText1049 AddCoinLabel(Component parent, int order) =>
        parent.Child<VaultBonusText1049>("coins").With(label => label.text = label.Letters("1.5K", 38, order).Sized(104, 44).Springing());

    static VaultBonusFreegame1049 AddSpinLabel(Component parent, int order)
    {
        VaultBonusFreegame1049 label = parent.Child<VaultBonusFreegame1049>("spins");
        label.text = label.Letters("+1", 44, order, Fonts.White).At(0, 10).Springing();
        // Singular and plural lie on the same spot, so showing both at once would print one over
        // the other.
        label.freespinDisplay = label.Letters("SPIN", 22, order, Fonts.White).At(0, -22).SceneObject;
        label.freespinsDisplay = label.Letters("SPINS", 22, order, Fonts.White).At(0, -22).SceneObject;
        return label;
    }

    static VaultBonusJackpot1049 AddLetterLabel(Component parent, int order)
    {
        VaultBonusJackpot1049 label = parent.Child<VaultBonusJackpot1049>("letter");
        Transform tiles = label.Child<Transform>("tiles");
        // Builds a tile for every letter of every jackpot word, all hidden and all in one place.
        // The result is read as words[grade][letter], and the grade also picks the tone.
        SceneObject[][] words = [.. Sheet1049.Words.Select((word, grade) =>
            word.Select(letter => tiles.Sprite(Art1049.Letter(letter, JackpotTones[grade], 60), order).Hidden().SceneObject).ToArray())];
        // The sheet's words must come in the order grand, major, minor, mini, for they are
        // assigned by position.
        label.grand = words[0];
        label.major = words[1];
        label.minor = words[2];
        label.mini = words[3];
        // Must match the clip name that Springing uses, since the animator fetched in the next
        // line is the one Springing makes.
        label.animTriggerOnEnable = "Show";
        label.animator = tiles.Springing().GetComponent<Animator>();
        return label;
    }

    static void AddTrails(SlotMachine1049 machine)
    {
        Color gold = Color.Hex("ffd24a");
        // The templates hang under a hidden parent, so they do not show where they are built. The
        // two trail roots are separate nodes outside it.
        Transform templates = machine.Child<Transform>("trail templates").Hidden();
        machine.vaultTrailRoot = machine.Child<Transform>("vault trails").SceneObject;
        machine.mapTrailRoot = machine.Child<Transform>("map trails").SceneObject;
        machine.mapTrailEffectRef = templates.Flight(Art.Icon("gold-bars", 60), Color.Hex("584418"), 52, 0.5f);
        // The order is purple, red, green, like the vaults above the reels from left to right, and
        // not that of VaultTones.
        machine.vaultTrailEffectRefs = [.. new[] { Tone.Purple, Tone.Red, Tone.Green }.Select(tone => AddFollowers(templates.Flight(Art.Gem(tone), ColorOf(tone), 48, 0.5f)))];
        // Index 0 carries coins, 1 free spins, and 2 onwards the jackpots by grade. Each jackpot
        // trail holds the tiles of all the words; only its light differs.
        machine.vaultBonusTrailEffectRefs =
            [Carrying(AddCoinLabel, gold), Carrying(AddSpinLabel, Color.White), .. JackpotTones.Select(tone => Carrying(AddLetterLabel, ColorOf(tone)))];

        VaultBonusMovableEffect1049 Carrying(Func<Component, int, BaseVaultBonus1049> addLabel, Color light)
        {
            MovableEffect effect = templates.Flight(Art.Sparkle(), light, 90, 0.5f);
            VaultBonusMovableEffect1049 trail = effect.Add<VaultBonusMovableEffect1049>();
            trail.movableEffect = effect;
            // The label hangs on the moving part of the first preset and so travels with it, which
            // means the flight must have at least one preset.
            trail.vaultBonus = addLabel(effect.presets[0].movableEffect!, SortingOrders.Effect + 3);
            return trail;
        }
    }

    /// <summary>Coins come out from behind the door, and follow the gem.</summary>
    static MovableEffect AddFollowers(MovableEffect effect)
    {
        const int Coins = 4;
        VaultTrailItemGroup1049 group = effect.Child<VaultTrailItemGroup1049>("followers");
        group.target = effect.presets[0].movableEffect!;
        group.interval = 0.06f;
        for (int i = 0; i < Coins; i++)
        {
            VaultTrailItem1049 item = group.Child<VaultTrailItem1049>("follower");
            CurveMovement flying = item.curveMovement = group.Child<CurveMovement>("coin").Hidden();
            // Each coin copies the duration and curve of the gem, so that it keeps the gem's pace
            // while the group's interval of 0.06 sets the spacing.
            flying.duration = group.target.duration;
            flying.animationCurve = group.target.animationCurve;
            item.target = flying.Transform;
            item.displaySpriteList = [.. Enumerable.Range(0, 3).Select(frame => Art.TurningCoin(frame, 32))];
            // Starts at Dim + 2, behind the door at Dim + 3. The sorting entry below names the
            // same sprite with the Effect layer.
            item.display = flying.Sprite(item.displaySpriteList[0], SortingOrders.Dim + 2);
            item.rotationRangeMin = -40;
            item.rotationRangeMax = 40;
            flying.Animate(new Clip("Fly").Show(item.display));
            item.sortingBounds = flying.Add<SortingBounds1049>();
            item.sortingBounds.target = item.target;
            item.sortingBounds.bounds = new(0.5f);
            item.sortingBounds.infoList = [new() { sprite = item.display, sortingOrder = SortingOrders.Effect }];
        }
        return effect;
    }
}
