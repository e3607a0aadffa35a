/*
 * Builds the link's hidden counter panel, the link feature with its cells and flying trails, and
 * the board for its result. Build runs AddCounters and then AddLink, both after AddSymbols,
 * because AddLink takes the link's symbol ids from the piggySymbolInfos filled there. AddLink
 * makes two trails through MakeTrail and ends in AddResult. Machine.linkFeature is read afterwards
 * by AddCollectSum, which borrows the coin flights made in AddResult, and by ChooseSounds, so the
 * link must exist before either runs.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.Piggy;

/// <summary>The link's cells, its two counters, and what flies between them.</summary>
partial class PiggyLooks<T>
{
    /// <summary>Draws the place where points are added up.</summary>
    /// <returns>The part that jumps when they arrive, and their number.</returns>
    protected abstract (RectTransform Bank, Text Points) AddBank(RectTransform parent);

    /// <summary>Draws the counter of spins.</summary>
    /// <returns>Its whole, and for each count from 0 what only that count shows.</returns>
    protected abstract (RectTransform Counter, RectTransform[] Counts) AddSpinCounter(RectTransform parent, int most);

    void AddCounters()
    {
        const string Rest = "Rest";
        RectTransform root = Canvas.Box("link counters").Hidden();
        (RectTransform bank, UI.nextWinsText) = AddBank(root);
        // Both glows start at alpha 0, so they stay unseen until one of the clips below fades
        // them.
        Image gold = bank.Glow(Color.Hex("ffd84a").WithAlpha(0), 340).Named("gold"), blue = bank.Glow(Color.Hex("58c8ff").WithAlpha(0), 380).Named("blue");
        UI.nextWinsTarget = UI.nextWinsText.Transform;
        UI.collectPtc = UI.nextWinsText.Spray(7, 480);
        UI.toBluePtc = UI.nextWinsText.Spray(18, 620, Art.Gem(Tone.Blue), Art.Sparkle());
        // The clip to blue has no way back to rest: it ends with the bank at 1.1 and the blue glow
        // at 0.7, which are the values the launch clip starts from. Change one end and the other
        // must follow, or the bank will jump between them.
        UI.nextWins = root.Animate(
            new Clip(Rest),
            new Clip(PiggyUI.ANIM_COLLECT, 0.4f).Pulse(bank, 1.1f).Fade(gold, 0.6f, 0).Then(Rest),
            new Clip(PiggyUI.ANIM_TO_BLUE, 0.75f).Scale(bank, 1, 1.1f).Fade(blue, 0, 0.7f),
            new Clip(PiggyUI.ANIM_TO_BLUE_LAUNCH, 0.9f).Along(bank, AnimatedProperty.Scale, (0, 1.1f), (0.25f, 0.9f), (0.4f, 1.15f), (0.9f, 1)).Fade(blue, 0.7f, 0).Then(Rest));

        // The sheet must describe a link here. With 3 spins the counter has four states, 3 to 0,
        // so AddSpinCounter has to return at least most + 1 parts, as they are indexed by the
        // count itself.
        int most = cabinet.Sheet.Link!.Spins;
        (RectTransform counter, RectTransform[] counts) = AddSpinCounter(root, most);
        Image flare = counter.Glow(Theme.Accent.WithAlpha(0), 300).Named("flare");

        // It begins full: a 0 beside a link that has only just started would read as its end.
        UI.remainAnimator = counter.Animate([
            .. Enumerable.Range(0, most + 1).Reverse().Select(count => Showing(StateOf(count), count).Scale(counts[count], 1.2f, 1)),
            Showing(PiggyUI.ANIM_UP, most).Pulse(counter, 1.2f).Fade(flare, 0.9f, 0).Then(StateOf(most)),
            Showing(PiggyUI.ANIM_END, 0).Scale(counter, 1, 0, Ease.InBack)]);
        // No clip bears this name, so the trigger is declared by hand. The loop then ties it to
        // one step down from each count: with 3 spins it leads 3 to 2, 2 to 1 and 1 to 0, and from
        // 0 it leads nowhere.
        Declare(UI.remainAnimator, ParameterKind.Trigger, 0, PiggyUI.ANIM_DOWN);
        for (int count = 1; count <= most; count++)
            Lead(UI.remainAnimator, StateOf(count), StateOf(count - 1), When(PiggyUI.ANIM_DOWN));

        // State names come from the format that PiggyUI holds, so the clips and the transitions
        // between them agree on one spelling.
        static string StateOf(int count) => SlotGame.StringUtils.Format(PiggyUI.RemainStateFormat, $"{count}");

        // Every state of the counter is made here, so whichever one plays, it shows the part of
        // its own count alone.
        Clip Showing(string name, int count) => ShowOnly(new Clip(name, 0.4f), counts, count);
    }

    /// <summary>
    /// Needs a sheet with at least two reel sets, the second holding a strip: Sets[1] supplies both
    /// the link's cells and its default strip.
    /// </summary>
    void AddLink()
    {
        MachineSheet sheet = cabinet.Sheet;
        PiggyLinkFeature link = Machine.linkFeature = AddOwn<PiggyLinkFeature>(cabinet.Item.Child<Transform>("link"));
        link.slotMachine = Machine;
        link.slotUI = UI;
        link.linkSymbolIds = [.. Machine.piggySymbolInfos.Select(piggy => piggy.id)];
        // Symbols with no special kind at all; piggies are left out, as they carry the Link kind.
        link.linkSubstitutableIds = [.. sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None).Select(symbol => symbol.Key)];
        link.defaultStripChunk = sheet.Sets[1].Strips[0];
        link.linkReelGroup = cabinet.AddLinkCells(link, sheet.Sets[1]);
        // The feed is looked up on the group that AddLinkCells has just returned, so this cannot
        // move above that line.
        link.feed = link.linkReelGroup.GetComponent<ReelStripFeed>()!;
        link.stickyContainer = link.Child<Transform>("held piggies");
        link.longSpinEffectPoolContainer = link.Child<Transform>("last cell lights").SceneObject;
        link.longSpinReelEffect = link.AnticipationLight(Theme, Cell, 0).GetComponent<ReelEffectElement>()!;

        link.linkEffectPoolContainer = link.Child<Transform>("trails").SceneObject;
        link.linkEffectReference = MakeTrail(link, Art.Coin(54), Theme.Accent);
        // Despite the field's name this trail is blue, the same shade as the glow that AddCounters
        // lays on the bank.
        link.linkEffectGoldReference = MakeTrail(link, Art.Icon("money-bag", 84), Color.Hex("58c8ff"));
        // TagHeight is negative, so the offset points from a cell's middle down to the tag, where
        // a piggy's points are written. Both fields share it, and moving the tag moves them too.
        link.linkEffectStartPosDiff = link.collectAdditionalPos = new Vector3(0, TagHeight * Placing.Unit, 0);
        link.effectMoveToWinCurve = Curves.Ease(Ease.InQuad);
        link.effectMoveToGoldCurve = Curves.Ease(Ease.InOutCubic);
        link.effectMoveDuration = 0.6f;
        link.effectInterval = 0.4f;
        link.recoveryDuration = 0.8f;
        Machine.linkHitStartDelayTime = 0.2f;
        Machine.linkFeatureEndDuration = 1.2f;
        AddResult(link);
    }

    /// <summary>
    /// Returns a trail on a hidden holder. The body is drawn one order above its light, and the
    /// light shares its order with the moving sparkles.
    /// </summary>
    static PiggyLinkEffect MakeTrail(Component parent, Sprite picture, Color color)
    {
        PiggyLinkEffect trail = AddOwn<PiggyLinkEffect>(parent.Child<Transform>("trail").Hidden());
        SpriteRenderer light = Light(trail, color, 1.2f, SortingOrders.Effect), body = trail.Sprite(picture, SortingOrders.Effect + 1, "body");
        trail.startParticle = trail.Spray(6, 260, Art.Sparkle());
        trail.endParticle = trail.Spray(10, 420, Art.Sparkle(), Art.Star());
        trail.moveParticle = trail.Sparkles(26, 26, 70);
        // In world space the sparkles stay where they were shed while the trail flies on, which is
        // what draws the line behind it.
        trail.moveParticle.useWorldSpace = true;
        trail.moveParticle.playOnAwake = false;
        trail.moveParticle.startColor = color;
        trail.moveParticle.SortingOrder = SortingOrders.Effect;
        trail.anim = trail.Animate(
            new Clip("Show", 0.2f).Scale(body, 0.3f, 1, Ease.OutBack),
            new Clip(PiggyLinkEffect.ANIM_HIDE, 0.25f).Scale(body, 1, 0).Scale(light, 1, 2).Fade(light, 1, 0));
        return trail;
    }

    /// <summary>
    /// AddSumBoard hands the board over hidden, with its number already placed, so what remains is
    /// to add particles and motion.
    /// </summary>
    void AddResult(PiggyLinkFeature link)
    {
        (RectTransform board, link.resultWinText) = AddSumBoard("link result", LinkName.ToUpperInvariant());
        // AddCollectSum uses these same flights for its own board, so they must be set before it
        // runs.
        link.resultCoins = cabinet.AddCoinFlights();
        link.resultWinPtc = link.resultWinText.Spray(6, 420);
        link.resultWinJackpotPtc = link.resultWinText.Spray(30, 900, Art.Star(), Art.TurningCoin(1));
        link.resultEndDelay = 1.4f;
        // The hiding clip takes its length from the feature's own resultHideDuration, so a change
        // there also changes the fade.
        link.resultAnim = board.Animate(
            new Clip("Show").Scale(board, 0.5f, 1, Ease.OutBack),
            new Clip(PiggyLinkFeature.ANIM_COLLECT).Pulse(board, 1.05f),
            new Clip(PiggyLinkFeature.ANIM_COLLECT_JACKPOT, 0.5f).Pulse(board, 1.15f),
            new Clip(PiggyLinkFeature.ANIM_HIDE, link.resultHideDuration).Fade(board, 1, 0));
    }
}
