/*
 * Builds the parts around the reels: the number board, the lights and calls of respins and free
 * spins, the changing title and the side signs. Each builder makes its pictures, puts their
 * animations into an animator and hands the machine a parser for each state it has to start. Clips
 * in turn call CabinetSigns1037, which sets the title's flags, so one look changes light, call and
 * title together. State names tie all this together and have to match wherever they are used.
 */
namespace Pelmora.Content.S1037;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine.S1037;

/// <summary>The cabinet's colours, its title and its signs.</summary>
partial class Looks1037
{
    const float SideX = 446, SideY = -76, TitleY = 240;

    static void AddCabinetLooks(Cabinet<SlotMachine1037> cabinet)
    {
        SlotMachine1037 machine = cabinet.Machine;
        Theme theme = cabinet.Theme;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        // The lights, the flash, the call canvas and the animator all hang on this component,
        // whose methods the clips call by name.
        CabinetSigns1037 signs = cabinet.Item.Child<CabinetSigns1037>("looks");
        signs.slotMachine = machine;
        Image readout = cabinet.Canvas.Board(theme, 560, 78).At(0, 152);
        readout.Label("YOUR\nNUMBER", 18).At(-206, 0);
        signs.number = readout.Picture(Art.Pill(), 220, 54).At(-44, 0).Number("0", 48).At(0, 1, 196, 52);
        signs.worth = readout.Label("X 1,000", 36).At(164, 1, 170, 44);
        AddTitle(cabinet);

        // Three lights serve all the looks: green for zero respins, red for red ones and gold for
        // free spins without a respin.
        Transform zeroLight = Light(green), redLight = Light(red), goldLight = Light(gold);
        // Covers the whole reel window and starts fully clear, so it shows only while a Flash clip
        // fades it.
        SpriteRenderer flash = signs.Sprite(Art.White(), SortingOrders.Frame + 1, "flash").Sized(window.X, window.Y).Tinted(Color.White.WithAlpha(0));
        Canvas front = cabinet.AddCanvas(signs, SortingOrders.Effect);
        Image zeroCall = Call("ZERO RESPIN", "b8ffd0", "0a8a44"), redCall = Call("RED RESPIN", "ffd84a", "d01818"), againCall = Call("ONCE MORE", "b8ffd0", "0a8a44");
        // States that begin with "gold" belong to free spins and keep the bonus title on. The
        // state "exit_gold" leaves them, so it passes false and shows no light.
        Animator looks = machine.machineAnimator = signs.AnimateFromRest(
            Look("rest", 0.1f, null, false), Look("exit", 0.4f, null, false), Flash(Look("red_exit", 0.4f, null, false)), Look("exit_gold", 0.6f, null, false),
            Begin("green", zeroLight, zeroCall, false), Begin("red", redLight, redCall, false), Look("red_end", 0.4f, redLight, false),
            Look("gold", 0.6f, goldLight, true).Call(0.1f, signs.HitTitle), Look("gold_back", 0.4f, goldLight, true), Flash(Look("gold_red_exit", 0.4f, goldLight, true)),
            Begin("gold_green", zeroLight, zeroCall, true), Begin("gold_green_again", zeroLight, againCall, true),
            Begin("gold_red", redLight, redCall, true), Look("gold_red_end", 0.4f, redLight, true));
        // Each pairing joins a field of the machine to a state above. A renamed state has to be
        // renamed here too, or Parser finds no clip for it.
        machine.zeroRespinAnim = Parser(looks, "green");
        machine.zeroRespinExitAnim = Parser(looks, "exit");
        machine.redRespinExitAnim2 = Parser(looks, "red_exit");
        machine.redRespinAnim = Parser(looks, "red");
        machine.redRespinExitAnim1 = Parser(looks, "red_end");
        machine.freespinAnim = Parser(looks, "gold");
        machine.freespinExitAnim = Parser(looks, "exit_gold");
        machine.freespinZeroRespinAnim1 = Parser(looks, "gold_green");
        machine.freespinZeroRespinAnim2 = Parser(looks, "gold_green_again");
        machine.freespinZeroRespinExitAnim = Parser(looks, "gold_back");
        machine.freespinRedRespinExitAnim2 = Parser(looks, "gold_red_exit");
        machine.freespinRedRespinAnim = Parser(looks, "gold_red");
        machine.freespinRedRespinExitAnim1 = Parser(looks, "gold_red_end");

        // Makes a hidden group of a twinkling halo, 84 larger than the window both ways, and a
        // wash over the reel ground. Gold gets a wash of 0.12 instead of 0.36, so it tints the
        // reels far less than green and red do.
        Transform Light(Color color)
        {
            Transform light = signs.Child<Transform>("light").Hidden();
            light.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(color).Twinkling(0.5f, 0.6f);
            light.Sprite(Art.White(), SortingOrders.ReelGround + 2).Sized(window.X, window.Y).Tinted(color.WithAlpha(color == gold ? 0.12f : 0.36f));
            return light;
        }

        Image Call(string words, string accent, string main) => front.Headline(words, accent, main, 560, 110).At(0, -cabinet.Layout.Cell.Y).Hidden();

        // Each look sets both title flags near its start, whatever they were before, so looks can
        // follow one another in any order. Without a light the clip shows none, as in "rest" and
        // the exits.
        Clip Look(string name, float seconds, Transform? light, bool isFree, bool isRespin = false)
        {
            Clip clip = new Clip(name, seconds).Call(0.01f, nameof(signs.SetRespinTitle), isRespin ? 1 : 0).Call(0.01f, nameof(signs.SetBonusTitle), isFree ? 1 : 0);
            return light is null ? clip : clip.Show(light);
        }

        // All digits change their colour at once.
        Clip Flash(Clip clip) => clip.Fade(flash, 0.75f, 0, end: 0.35f);

        // The start of a respin: the call grows from nothing to 1.15 at 0.2 seconds, settles at 1
        // by 0.35, holds until 1.15 and is gone at 1.35, just before the clip's end at 1.4.
        Clip Begin(string name, Transform light, Image call, bool isFree) =>
            Flash(Look(name, 1.4f, light, isFree, true)).During(call, 0, 1.35f).Along(call, AnimatedProperty.Scale, (0, 0), (0.2f, 1.15f), (0.35f, 1), (1.15f, 1), (1.35f, 0));
    }

    /// <summary>
    /// Replaces the usual logo with a title of three faces: the name, the respin words and the free
    /// spin words. The flags that CabinetSigns1037 sets choose which one shows.
    /// </summary>
    static void AddTitle(Cabinet<SlotMachine1037> cabinet)
    {
        cabinet.Logo.Hidden();
        RectTransform title = cabinet.Canvas.Box("title").At(0, TitleY);
        Image name = title.Picture(Art.Crest(cabinet.Theme, 540, 92)), respin = Words("DIAMOND RESPIN"), bonus = Words("FREE SPINS");
        // The hit state plays one strong swell of the free spin words and then returns to their
        // loop. The "gold" look triggers it at 0.1 seconds, after its bonus flag was set at 0.01.
        cabinet.Machine.titleAnimator = title.AnimateFromRest(
            new Clip("name", 3).Pulse(name, 1.02f).Loops(),
            Showing("respin", respin, 0.7f, 1.06f).Loops().While(CabinetSigns1037.BOOL_TITLE_RESPIN),
            Showing("bonus", bonus, 1.6f, 1.04f).Loops(),
            Showing(CabinetSigns1037.TRIGGER_TITLE_HIT, bonus, 0.6f, 1.3f).Then("bonus"));
        // The bonus flag leads both ways, true from the name to the free spin words and false back
        // again.
        cabinet.Machine.titleAnimator.Leads("name", "bonus", CabinetSigns1037.BOOL_TITLE_BONUS, true).Leads("bonus", "name", CabinetSigns1037.BOOL_TITLE_BONUS, false);

        // Draws the words as a logo by putting them in place of the name in a copy of the theme;
        // the theme itself stays as it is.
        Image Words(string words) => title.Picture(Art.Logo(cabinet.Theme with { Name = words, Accent = gold }, 520, 88)).Hidden();
        // Every state but "name" hides the name plate, so that two titles never overlap.
        Clip Showing(string state, Image shown, float seconds, float swell) => new Clip(state, seconds).Hide(name).Show(shown).Pulse(shown, swell);
    }

    /// <summary>What the two special symbols do; in free spins the counters cover that.</summary>
    static void AddSides(Cabinet<SlotMachine1037> cabinet)
    {
        SlotMachine1037 machine = cabinet.Machine;
        // Rules and counters lie in the same two places, and only their opacity decides which pair
        // is seen.
        RectTransform sides = cabinet.Canvas.Box("sides").At(0, SideY), rules = sides.Box("rules"), counters = sides.Box("counters");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            cabinet.AddPedestal(side * SideX, SideY - 104, 90);
        Rule(-SideX, Gem, "RESPIN", "DIGITS STAY");
        Rule(SideX, "money-bag:gold", "FREE SPINS", "ON REEL 3");

        // The left sign counts the spins, current over total, and the right one shows the
        // multiplier. The machine gets the number texts and writes to them during free spins.
        Image spins = Sign(counters, -SideX), factor = Sign(counters, SideX);
        spins.Label("FREE SPIN", 24).At(0, 72);
        spins.Label("OF", 22).At(0, -20);
        machine.freespinCurrentCountText = spins.Number("10", 70).At(0, 24, 130, 76);
        machine.freespinTotalCountText = spins.Number("10", 50).At(0, -60, 130, 56);
        factor.Label("MULTIPLIER", 23).At(0, 72);
        factor.Title("X", 48).At(-44, 2);
        machine.freespinSpinCountText = factor.Number("10", 92).At(22, 8, 90, 100);
        factor.Label("+1 PER WIN", 21).At(0, -66);
        // Each number gets its own animator, so one can jump without moving the others.
        machine.freespinCurrentCountAnim = Jolt(machine.freespinCurrentCountText);
        machine.freespinTotalCountAnim = Jolt(machine.freespinTotalCountText);
        machine.freespinSpinCountAnim = Jolt(machine.freespinSpinCountText);

        // Hides the counters from the start, because the "rest" clip is empty and changes nothing.
        counters.GetComponent<CanvasGroup>()!.alpha = 0;
        // "on" fades the counters in while the rules fade out, and "off" does the reverse.
        Animator panel = sides.AnimateFromRest(new Clip("rest"), new Clip("on").Fade(counters, 0, 1).Fade(rules, 1, 0), new Clip("off").Fade(counters, 1, 0).Fade(rules, 0, 1));
        machine.freespinCountOnAnim = Parser(panel, "on");
        machine.freespinCountOffAnim = Parser(panel, "off");

        Image Sign(Component parent, float x) => parent.Picture(ThemeArt.Plaque(cabinet.Theme), 184, 230).At(x, 0);

        void Rule(float x, string icon, string title, string words)
        {
            Image sign = Sign(rules, x);
            sign.Picture(Art.Icon(icon, 104)).At(0, 40).Floating(4);
            sign.Title(title, 32).At(0, -38, 132, 38);
            sign.Label(words, 20).At(0, -72);
        }

        // The number starts at 1.7 times its size and springs back to 1 within a quarter of a
        // second. The empty "rest" state stands first, so nothing moves until "count" is
        // triggered.
        static AnimatorParser Jolt(Text text) => Parser(text.Animate(new Clip("rest"), new Clip("count", 0.25f).Scale(text, 1.7f, 1, Ease.OutBack)), "count");
    }

    /// <summary>
    /// Bundles an animator, a trigger and the clip it starts into one object for the machine. The
    /// same text serves as trigger and as state name, so a state of exactly that name must exist.
    /// </summary>
    static AnimatorParser Parser(Animator animator, string trigger) => animator.Child<AnimatorParser>($"{trigger} animation").With(parser =>
    {
        parser.animator = animator;
        parser.trigger = trigger;
        parser.animation = animator.Controller!.states.Find(state => state.name == trigger)!.clip;
    });
}
