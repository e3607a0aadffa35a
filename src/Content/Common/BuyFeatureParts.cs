/*
 * Builds the button that buys a feature and the animation states that give it its look. BuyButton
 * lays out two faces of the same size, a normal one and an active one that starts hidden, and
 * hands their parts to BuyFeatureUI. MakeStates then gives the normal face an animator, whose four
 * flags choose between price, bet and veil. The active face stays outside those states.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>For machines that sell their feature: the button on the machine.</summary>
public static class BuyFeatureParts
{
    /// <summary>
    /// Parameters and transitions both refer to the flags by these names, so a name must be the
    /// same in both.
    /// </summary>
    const string Spinning = "spin", Unlocked = "unlock", CanPay = "enoughCoin", Touched = "touchAction";

    extension(Component parent)
    {
        /// <summary>Tells what the feature costs, or what it still takes to buy it.</summary>
        public BuyFeatureUI BuyButton(string feature, Tone tone = Tone.Coral)
        {
            BuyFeatureUI shop = parent.Child<BuyFeatureUI>("buy feature").Sized(176, 150);
            // The active face is a sibling of the normal one, not a child, so either can be shown
            // without the other.
            RectTransform whole = shop.Box("whole", 176, 150), normal = whole.Box("normal", 176, 150), active = whole.Box("active", 176, 150).Hidden();
            (shop.root, shop.normalRoot, shop.activeRoot) = (whole.SceneObject, normal.SceneObject, active.SceneObject);

            Button face = normal.Button("", tone, 176).Sized(176, 150).Click(shop.Click);
            face.Label("BUY", 30).At(0, 50);
            face.Label(feature, 24).At(0, 22, 156, 30);
            // Price and bet share one place, and the states show one of them at a time. Bet and
            // veil start hidden, which equals the look of Ready.
            RectTransform price = normal.Box("price", 160, 50).At(0, -24), bet = normal.Box("bet", 160, 50).At(0, -24).Hidden(), veil = normal.Box("veil", 176, 150).Hidden();
            price.Picture(Art.Pill(), 154, 46);
            shop.coinIcon = price.Picture(Art.Coin(36)).At(-54, 0);
            shop.priceText = price.Number("999.9M", 28).At(18, 1, 100, 36);
            bet.Picture(Art.Pill(Tone.Grey), 154, 46);
            bet.Picture(Art.Sign("lock", 30)).At(-56, 0);
            bet.Label("BET", 15).At(14, 11);
            // The texts here and in the price are samples; the component holds on to both fields.
            shop.betUpCoinText = bet.Number("999.9M", 22).At(14, -8, 96, 26);
            veil.Picture(Art.Button(Tone.White), 176, 150).Tinted(Color.Hex("1d3f78a8"));

            active.Picture(Art.Button(Tone.Gold), 176, 150).Breathing(0.05f, 0.8f);
            active.Label(feature, 26).At(0, 22, 156, 32);
            active.Label("HERE WE GO!", 20).At(0, -14, 156, 26);
            active.Sparkles(170, 140);
            // Comes after the boxes are made, because the clips are bound to them.
            shop.normalAnimator = MakeStates(normal, price, bet, veil);
            return shop;
        }
    }

    /// <summary>What the player lacks decides on the look; a touch that can't buy shakes whatever is there.</summary>
    static Animator MakeStates(RectTransform normal, Component price, Component bet, Component veil)
    {
        const float Shake = 0.5f;
        // During with 0 shows a part for the whole clip, and with Never hides it throughout.
        // "Locked" thus shows the bet and hides price and veil. Each look also sets the rotation
        // to 0, which straightens the button if a shake was cut short.
        Clip Look(string name, bool showsBet, bool isVeiled) => new Clip(name, 0.1f).During(price, showsBet ? Moments.Never : 0).During(bet, showsBet ? 0 : Moments.Never)
            .During(veil, isVeiled ? 0 : Moments.Never).Along(normal, AnimatedProperty.RotationZ, (0, 0));
        // Ready and Poor show the same parts. Touched has keys for the rotation alone and ends at
        // 0, so it leaves the button upright.
        Animator animator = normal.Animate(
            Look("Ready", false, false), Look("Locked", true, false), Look("Poor", false, false), Look("Busy", false, true),
            new Clip("Touched", Shake).Along(normal, AnimatedProperty.RotationZ, (0, 0), (0.08f, 6), (0.18f, -6), (0.28f, 4), (0.38f, -2), (Shake, 0)));
        AnimatorController controller = animator.Controller!;
        controller.parameters.AddRange(((string[])[Spinning, Unlocked, CanPay, Touched]).Select(flag => new AnimatorParameter { name = flag, kind = ParameterKind.Bool }));
        // The sets of conditions exclude each other and cover every combination of flags, so their
        // order doesn't decide. Touched goes before spinning, then unlocked, then coins: with only
        // enoughCoin on, Locked is the one that fits. A new state has to keep this up by naming
        // the flags that go before it.
        controller.transitions =
        [
            To("Touched", (Touched, true)),
            To("Busy", (Touched, false), (Spinning, true)),
            To("Locked", (Touched, false), (Spinning, false), (Unlocked, false)),
            To("Poor", (Touched, false), (Spinning, false), (Unlocked, true), (CanPay, false)),
            To("Ready", (Touched, false), (Spinning, false), (Unlocked, true), (CanPay, true)),
        ];
        return animator;

        static AnimatorTransition To(string state, params ReadOnlySpan<(string Flag, bool IsOn)> flags)
        {
            AnimatorTransition transition = new() { to = state };
            // A flag that must be off needs a condition too; left out, it would not matter to the
            // transition.
            foreach ((string flag, bool isOn) in flags)
                transition.conditions.Add(new AnimatorCondition { parameter = flag, mode = isOn ? ConditionMode.If : ConditionMode.IfNot });
            return transition;
        }
    }
}
