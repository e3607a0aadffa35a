/*
 * Equips a multiplier machine with its fourth reel and with the animators, looks and sounds that
 * it plays by name. The constructor adds the reel first, since its size and place decide where the
 * lights and the outer frame stand, and then calls the private methods for looks, anticipation,
 * lights and sounds. AddPot and AddMachineLights are called from outside with parts that the
 * particular machine has drawn. State and parameter names are the link between the clips and the
 * machine's code, so renaming one here breaks that link.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Builds what a <see cref="MultiplierReelMachine"/> plays by name. Where things stand and what they look like is the machine's to say.</summary>
sealed partial class MultiplierStage<T> where T : MultiplierReelMachine, new()
{
    readonly Cabinet<T> cabinet;
    readonly T machine;
    readonly Theme theme;
    /// <summary>
    /// Width and height of the multiplier reel, in the layout's units.
    /// </summary>
    readonly Vector2 reel;

    /// <summary>The middle of the multiplier reel.</summary>
    readonly Transform place;

    /// <param name="hoped">The symbols of which two make the third reel run longer.</param>
    public MultiplierStage(Cabinet<T> cabinet, SymbolKinds hoped)
    {
        this.cabinet = cabinet;
        machine = cabinet.Machine;
        theme = cabinet.Theme;
        reel = cabinet.Layout.SizeOf(MultiplierReel.Set);
        // Sets place, from which Width, Center and the lights are reckoned, so it has to stay
        // ahead of the calls below.
        machine.extraReelGroup = cabinet.AddFollower(MultiplierReel.Set, out place);
        // Both pools are the same object: the main reels and the multiplier reel draw on one stock
        // of symbols.
        machine.symbolPool = machine.extraSymbolPool = cabinet.Symbols;
        ReelGroup.ReelInfo timing = machine.extraReelGroup.reelInfoList[0];
        timing.stopIntervalDefault = 0.2f;
        timing.stopIntervalExtra1 = 1;
        timing.stopIntervalExtra2 = 1.8f;
        timing.stopIntervalExtra3 = 2.6f;
        AddLooks();
        AddAnticipation(hoped);
        AddReelLights();
        AddSounds();
    }

    /// <summary>The middle of all four reels.</summary>
    public Vector2 Center => cabinet.Layout.Center + new Vector2(Width - cabinet.Layout.SizeOf(cabinet.Sheet.MainSet).X, 0) / 2;

    /// <summary>
    /// The right edge of the multiplier reel less the left edge of the main reels. With main reels
    /// 600 wide around 0 and a multiplier reel 200 wide at 410, this is 410 + 100 - 0 + 300 = 810.
    /// Center then moves right by (810 - 600) / 2 = 105, the middle between -300 and 510.
    /// </summary>
    float Width => place.LocalPosition.X / Placing.Unit + reel.X / 2 - cabinet.Layout.Center.X + cabinet.Layout.SizeOf(cabinet.Sheet.MainSet).X / 2;

    /// <summary>Lets coins fly from the multiplier into a pot. The higher it is, the more of them.</summary>
    /// <param name="frame">Around the pot; it swells as the pot bursts.</param>
    public void AddPot<TCtrl>(Transform frame, PotLook pot, Sprite coin) where TCtrl : PotAnimationCtrl, new()
    {
        const string Flag = "freespin";
        machine.frameRoots = [frame];
        machine.potCoinTransform = pot.Pile;
        // "burst" runs on into "freespinIdle", which has no way out of its own: "reset" has to be
        // played to bring the pot back to "idle".
        machine.potAnimator = pot.Root.AnimateFromRest(
            pot.Rest("idle"), pot.Catch("save").Then("idle"), pot.Tremble("complete"), pot.Burst("burst", 2.2f).Then("freespinIdle"),
            pot.Rest("freespinIdle"), pot.Catch("reset").Then("idle"));
        // The pot can burst from any of its ordinary states. The flag must be off again by the
        // time "reset" reaches "idle", or the pot bursts once more.
        foreach (string state in (string[])["idle", "save", "complete"])
            machine.potAnimator.Leads(state, "burst", Flag, true);

        TCtrl trail = machine.Child<TCtrl>("pot trail");
        // Both ends of the flight are read once, here, so the reel and the pot must already stand
        // in their places. A pot moved afterwards leaves the coins flying to the old spot.
        Vector2 cell = Flat(place.Position), to = Flat(pot.Mouth.Position);
        Particles splash = trail.Burst(14, 420, Art.Sparkle(), Art.TurningCoin(1)).At(to.X, to.Y);
        splash.SortingOrder = SortingOrders.Effect;
        splash.shapeSize = new Vector3(30);
        splash.startLifetime = new FloatRange(0.4f, 0.7f);
        trail.potSaveObject = splash.SceneObject;
        trail.potAnimator = machine.potAnimator;
        // Seven coins serve all the trails, as many as the longest one needs. A trail with a
        // higher count would run past the end of this array.
        SpriteRenderer[] coins = [.. Enumerable.Range(0, 7).Select(_ => trail.Sprite(coin, SortingOrders.Effect + 1, "coin").Hidden())];
        foreach (SpriteRenderer flying in coins)
            flying.Light(Art.Glow(), theme.Accent.WithAlpha(0.6f), 130, SortingOrders.Effect);
        machine.potCoinAnimator = trail.AnimateFromRest(new Clip("rest"), Fly("trail", 1), Fly("trail1", 3), Fly("trail2", 5), Fly("trail3", 7));

        Clip Fly(string name, int count)
        {
            const float Apart = 0.05f;
            float seconds = machine.potCoinTime;
            // The calls come at potCoinTime, 0.01 seconds before the first coin lands. The last of
            // seven coins starts at 0.31 and lands at 0.31 plus the flight, while the clip lasts
            // 0.35 plus the flight, so each coin is down before "rest" takes over.
            Clip clip = new Clip(name, seconds + count * Apart).Call(seconds, trail.PotTrailOn).Call(seconds, trail.PotSaveOn).Then("rest");
            for (int i = 0; i < count; i++)
            {
                // The top of the arc lies above the higher end, by 90, 114 or 138 in turn, so that
                // neighbouring coins don't follow one path.
                float start = 0.01f + i * Apart, end = start + seconds, peak = MathF.Max(cell.Y, to.Y) + 90 + i % 3 * 24;
                // Move carries the coin sideways only, with a height of 0 at both ends. The curve
                // for PositionY makes the arc, with its top at 55% of the flight, and takes scene
                // units, hence the factor Placing.Unit.
                clip.During(coins[i], start, end).Move(coins[i], cell with { Y = 0 }, to with { Y = 0 }, Ease.InOutSine, start, end).Turn(coins[i], 0, 360, Ease.Linear, start, end)
                    .Along(coins[i], AnimatedProperty.PositionY, (start, cell.Y * Placing.Unit), (start + seconds * 0.55f, peak * Placing.Unit), (end, to.Y * Placing.Unit));
            }
            return clip;
        }
    }

    /// <summary>Lights that burn the wilder, the greater a win is.</summary>
    /// <param name="burn">Adds their motion to a clip, which is shorter for greater wins.</param>
    public void AddMachineLights(Component root, Clip rest, Func<Clip, Clip> burn)
    {
        const string Grade = "winGrade";
        // Zero and below are left out, because a grade of 0 means the way back to rest.
        int[] grades = [.. Enum.GetValues<SlotGame.Machine.WinGrade>().Select(grade => (int)grade).Where(grade => grade > 0)];
        // Grade 1 takes 0.92 seconds a round and grade 3 takes 0.66. The length would fall below
        // zero from grade 9 on.
        machine.machineLightAnimator = root.AnimateFromRest(
        [
            rest, burn(new Clip("complete", 0.3f)).Loops(), burn(new Clip("freespin", 0.4f)).Loops(),
            .. grades.Select(grade => burn(new Clip($"grade {grade}", 1.05f - grade * 0.13f)).Loops().When(Grade, grade)),
        ]);
        foreach (int grade in grades)
            machine.machineLightAnimator.Leads($"grade {grade}", rest.Name, Grade, 0);
        // The free-spin light loops and has no condition to end it; the exit time alone leads it
        // back to rest.
        machine.machineLightAnimator.Controller!.transitions.Add(new AnimatorTransition { from = "freespin", to = rest.Name, exitTime = 12 });
    }

    /// <summary>
    /// Drops the depth and turns scene units into the layout's units.
    /// </summary>
    static Vector2 Flat(Vector3 position) => new Vector2(position.X, position.Y) / Placing.Unit;

    void AddLooks()
    {
        foreach (SymbolSheet symbol in cabinet.Sheet.Symbols.Where(symbol => !symbol.Is(SymbolKinds.Blank)))
        {
            // A multiplier has a look for its landing and vanishes in Etc3, where other symbols
            // glow.
            bool isMultiplier = symbol.Is(SymbolKinds.Multiplier);
            if (isMultiplier)
                cabinet.AddLook(symbol.Id, SymbolVisualType.Etc1, Pose.Appear, seconds: 0.5f);
            cabinet.AddLook(symbol.Id, SymbolVisualType.Etc2, Pose.Win, seconds: 0.65f);
            cabinet.AddLook(symbol.Id, SymbolVisualType.Etc3, isMultiplier ? Pose.Vanish : Pose.Glow, seconds: 0.45f);
        }
    }

    void AddAnticipation(SymbolKinds hoped)
    {
        ReelEffectPreset preset = cabinet.AddAnticipation(hoped, 3);
        // Only the middle one of the three rows counts for the anticipation.
        preset.enabledRows = [false, true, false];
        // The effect is looked up among hidden objects too, and only after the anticipation has
        // been added. The sound and both bindings below hang on it.
        ReelEffect effect = machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        machine.longspinSound = effect.GetComponent<ReelEffectSoundPlayer>()!.soundPlayer!;
        effect.onReelEffecAppear.BindValue(machine, nameof(machine.OnReelEffectAppear));
        effect.onReelEffecDisappearDetail.BindValue(machine, nameof(machine.OnReelEffecDisappearDetail));
    }

    void AddReelLights()
    {
        // Width and spacing come from the multiplier reel, so the main reels have to be as wide
        // and stand without gaps. At a width of 200 the lights stand at -200, 0 and 200.
        machine.reelAnimator = [.. Enumerable.Range(0, 3).Select(i =>
        {
            SpriteRenderer ground = Ground(cabinet.Item, $"reel light {i}").At((i - 1) * reel.X, 0);
            return ground.AnimateFromRest(new Clip("rest"), Blink("Hit", ground, 0.4f, 0.6f).While("hit"), Blink("Appear", ground, 0.3f, 0.3f).While("appear").Unless("hit"));
        })];

        Transform lights = place.Child<Transform>("lights");
        SpriteRenderer glow = Ground(lights, "glow"), halo = lights.Halo(SortingOrders.Frame + 2).Sized(reel.X + 60, reel.Y + 60).Tinted(theme.Accent.WithAlpha(0));
        SpriteRenderer row = lights.Halo(SortingOrders.Frame + 3).Named("row").Sized(reel.X + 50, reel.Y / 3 + 62).Tinted(Color.Hex("ffd24a"));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            lights.Sprite(Art.RoundButton(Tone.Gold, side < 0 ? "next" : "back", 34), SortingOrders.Frame + 4).At(side * (reel.X / 2 + 5), 0);
        // The flags can be set together, so the conditions rank them: a hit goes before an
        // appearance, and both go before the long spin.
        machine.extraReelAnimator = lights.AnimateFromRest(
            new Clip("rest", 2).Along(row, AnimatedProperty.Alpha, (0, 0.45f), (1, 0.8f), (2, 0.45f)).Loops(),
            Blink("Hit", glow, 0.5f, 0.6f).Pulse(row).While("hit"),
            Blink("Appear", row, 1, 0.3f).While("appear").Unless("hit"),
            Blink("LongSpin", halo, 1, 0.25f).Fade(glow, 0.35f, 0.35f).While("longSpin").Unless("hit").Unless("appear"));

        Transform fire = place.Child<Transform>("fire");
        Particles sparks = fire.Bubbles(reel.X, reel.Y * 8, 60).At(0, -reel.Y / 2).Hidden();
        sparks.sprites = [Art.Glow()];
        sparks.startColor = Color.Hex("ff7a1a");
        sparks.otherStartColor = Color.Hex("ffd24a");
        sparks.startSize = new FloatRange(50, 110);
        sparks.startLifetime = new FloatRange(0.5f, 0.7f);
        sparks.SharedMaterial = LightParts.Shining();
        sparks.SortingOrder = SortingOrders.Frame + 2;
        machine.extraFireAnimator = fire.AnimateFromRest(new Clip("rest"), new Clip("LongSpin").Show(sparks).While("longSpin"));

        // Reaches around all four reels, 42 beyond them on each side.
        SpriteRenderer edge = machine.Halo(SortingOrders.Frame + 1).At(Center.X, Center.Y, Width + 84, reel.Y + 84).Tinted(theme.Accent.WithAlpha(0));
        machine.slotAnimator = edge.AnimateFromRest(new Clip("rest"), Blink("Hit", edge, 1, 0.4f).While("hit"), new Clip("emphasis", 0.5f).Fade(edge, 0.8f, 0).Then("rest"));

        SpriteRenderer Ground(Component parent, string name) =>
            parent.Sprite(Art.White(), SortingOrders.ReelGround + 2, name).Sized(reel.X, reel.Y).Tinted(theme.Accent.WithAlpha(0));

        // Starts and ends at 35% of its peak, so the loop has no jump: a peak of 0.4 runs from
        // 0.14 to 0.4 and back.
        static Clip Blink(string name, Component part, float alpha, float seconds) =>
            new Clip(name, seconds).Along(part, AnimatedProperty.Alpha, (0, alpha * 0.35f), (seconds / 2, alpha), (seconds, alpha * 0.35f)).Loops();
    }

    void AddSounds()
    {
        machine.freeWinBigSound = machine.Sound(Sounds.LevelUp);
        machine.freeWinNormalSound = machine.Sound(Sounds.WildLand);
        machine.freeIntro_potExplo_Sound = machine.Sound(Sounds.Boom);
        machine.freeExtraDelSound = machine.Sound(Sounds.Lightning);
        machine.potResetSound = machine.Sound(Sounds.Unlock);
        machine.freeEndFireEffectSound = machine.Sound(Sounds.Whoosh);
        // Appends a copy of the first jukebox at a higher pitch, so that jukebox must exist by
        // now. Calling this again would add another set.
        machine.AddFreeJingles();
    }
}
