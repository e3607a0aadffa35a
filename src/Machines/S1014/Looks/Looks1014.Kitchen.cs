/*
 * Builds the chef, the shelf of ingredients with the stove beside it, and the two panels for free
 * spins, most of which end up in fields of SlotMachine1014. The chef and the foods are trees of
 * sprites with named clips. Shelf and stove depend on each other's places, because the cooking
 * clip belongs to the stove but lifts its foods from where the shelf shows them.
 */
namespace Pelmora.Content.S1014;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine.S1014;
using static SlotGame.Machine.S1014.SlotMachine1014;

/// <summary>Bruno, his shelf and his pot.</summary>
partial class Looks1014
{
    const int ShelfOrder = SortingOrders.Frame + 10;
    const float ShelfY = 158, FoodSize = 68;

    static Figure Chef()
    {
        Transform parts = SceneObject.Blueprint("chef").Transform, body = parts.Child<Transform>("body");
        body.Sprite(Chef1014.Legs(), 0).At(0, -192);
        body.Sprite(Chef1014.Jacket(), 1).At(0, -82);
        SpriteRenderer head = body.Sprite(Art.Icon(Bruno, 170), 2, "head").At(0, 62);
        SpriteRenderer pan = body.Sprite(Art.Icon("shallow-pan-of-food", 92), 3, "pan").At(52, -74);
        // Lies over the pan and has no track of its own, so it stays with the body while the pan
        // is tossed.
        body.Sprite(Chef1014.Paw(), 4).At(74, -106);
        // The walking wild's motion is the only one that doesn't loop; it turns the pan by 720
        // degrees, twice round in 1.8 s.
        return new Figure("chef", parts).Moves(
            Motion(CHEF_ANIM_IDLE1, 3, nod: 4, hop: 0.02f, toss: 0).Loops(),
            Motion(CHEF_ANIM_IDLE2, 1.8f, nod: 2, hop: 0, toss: 0.2f).Loops(),
            Motion(CHEF_ANIM_IDLE3, 2.2f, nod: 10, hop: 0.05f, toss: 0.05f).Loops(),
            Motion(CHEF_ANIM_HIT, 0.9f, nod: 8, hop: 0.22f, toss: 0.3f).Loops(),
            Motion(CHEF_ANIM_SCATTER, 0.7f, nod: 16, hop: 0.4f, toss: 0.5f).Loops(),
            Motion(CHEF_ANIM_WALKING_WLD, 1.8f, nod: 12, hop: 0.15f, toss: 1.5f, panTurn: 720));

        // Every animation moves every part, so that none is left where another has stopped.
        Clip Motion(string name, float seconds, float nod, float hop, float toss, float panTurn = 0) => new Clip(name, seconds)
            .Along(head, AnimatedProperty.RotationZ, Twice(seconds, 0, nod, -nod))
            .Along(body, AnimatedProperty.PositionY, Twice(seconds, 0, hop, hop))
            .Along(pan, AnimatedProperty.PositionY, Twice(seconds, pan.Transform.LocalPosition.Y, toss, toss))
            .Turn(pan, 0, panTurn, Ease.InOutQuad);

        // Sets a key at each quarter and begins and ends at rest, so that a loop has no jump. A
        // nod of 4 over 3 s gives 0, then 4 at 0.75 s, 0 at 1.5 s, -4 at 2.25 s and 0 at 3 s. The
        // keys are absolute, so the pan passes its own y as the rest.
        static (float, float)[] Twice(float seconds, float rest, float first, float second) =>
            [(0, rest), (seconds / 4, rest + first), (seconds / 2, rest), (seconds * 0.75f, rest + second), (seconds, rest)];
    }

    static void AddShelf(Cabinet<SlotMachine1014> cabinet)
    {
        SlotMachine1014 machine = cabinet.Machine;
        Transform shelf = machine.Signboard(cabinet.Theme, 400, 96, ShelfOrder).At(-160, ShelfY), stove = machine.Child<Transform>("stove").At(112, ShelfY);
        machine.ingredientList = [.. ingredients.Select((icon, place) => Food(icon).PutInto(shelf, ShelfOrder + 1).At(PlaceOf(place), 0))];

        stove.Sprite(Art.Icon("fire", 70), ShelfOrder).At(0, -30).Breathing(0.1f, 0.5f);
        SpriteRenderer pot = stove.Sprite(Art.Icon(Stew, 104), ShelfOrder + 6, "pot").At(0, 8), flash = stove.Light(Art.Glow(), cabinet.Theme.Accent, 300, ShelfOrder + 7).Hidden();
        SpriteRenderer star = stove.Sprite(Art.Star(Tone.Gold, 80), SortingOrders.Effect, "star").Hidden();
        Clip cooking = new Clip(Cooking, 1.4f).Along(pot, AnimatedProperty.Scale, (0, 1), (0.7f, 1.1f), (0.85f, 1.45f), (1.2f, 1))
            .During(flash, 0.75f, 1.35f).Fade(flash, 1, 0, Ease.Linear, 0.75f).During(star, 0.85f, 1.25f).Move(star, Vector2.Zero, new Vector2(130, 0), Ease.InQuad, 0.85f, 1.2f);
        foreach ((int place, string icon) in ingredients.Index())
        {
            // The shelf stands at -160 and the stove at 112, so taking off 272 turns a place on
            // the shelf into one seen from the stove. The places -132, -44, 44 and 132 become
            // -404, -316, -228 and -140. The food nearest the pot starts at 0 s and the farthest
            // at 0.3 s; that one lands at 0.8 s, just before the pot's swell peaks at 0.85 s.
            float from = PlaceOf(place) - 272, start = 0.1f * (ingredients.Length - 1 - place), end = start + 0.5f;
            SpriteRenderer food = stove.Sprite(Art.Icon(icon, FoodSize), SortingOrders.Effect, icon).Hidden();
            cooking.During(food, 0, end).Move(food, new Vector2(from, 0), Vector2.Zero, Ease.InOutQuad, start, end)
                .Along(food, AnimatedProperty.PositionY, (start, 0), (start + 0.25f, 0.8f), (end, 0.2f)).Turn(food, 0, -360, Ease.Linear, start, end);
        }
        machine.ingredientEffect = stove.Animate(new Clip("Simmer"), cooking);

        static float PlaceOf(int ingredient) => (ingredient - 1.5f) * 88;
    }

    static Figure Food(string icon)
    {
        Transform parts = SceneObject.Blueprint(icon).Transform, fresh = parts.Child<Transform>("fresh");
        // This grey copy stays as it is, since the clips touch only fresh; scaling that to 0
        // uncovers it.
        parts.Sprite(Art.Icon(icon, FoodSize), 0, "missing").Tinted(Color.Hex("786868").WithAlpha(0.7f));
        fresh.Light(Art.Glow(), Color.Hex("ffe9a0"), 130, 1);
        fresh.Sprite(Art.Icon(icon, FoodSize + 6), 2);
        return new Figure(icon, parts).Moves(
            new Clip(IngredientOff).Scale(fresh, 0, 0).Along(fresh, AnimatedProperty.PositionY, (0, 0), (0.3f, 0)),
            new Clip(IngredientOn, 0.8f).Along(fresh, AnimatedProperty.Scale, (0, 0.5f), (0.3f, 1.9f), (0.8f, 1)).Along(fresh, AnimatedProperty.PositionY, (0, -1.6f), (0.5f, 0.2f), (0.8f, 0)),
            new Clip(IngredientHit, 0.5f).Pulse(fresh, 1.25f).Along(fresh, AnimatedProperty.PositionY, (0, 0), (0.2f, 0.14f), (0.5f, 0)).Loops());
    }

    static void AddBonusPanels(Cabinet<SlotMachine1014> cabinet)
    {
        SlotMachine1014 machine = cabinet.Machine;
        RectTransform place = cabinet.Canvas.Box("bonus").At(272, ShelfY), saved = place.SignBox(cabinet.Theme, 180, 96), playing = place.Box("free").Hidden();
        saved.Label("FREE SPINS", 20).At(0, -24, 150, 26);
        playing.Picture(Art.Plate(Tone.Green), 180, 96);
        playing.Label("SPINS ADDED", 20).At(0, -24, 150, 26);
        machine.normalBonusPanel = saved.SceneObject;
        machine.freeBonusPanel = playing.SceneObject;
        // Belongs to place and not to one of the panels, and is added after both, so that the same
        // number shows on whichever panel is on.
        machine.bonusText = place.Number("+100", 50).At(0, 12, 140, 56);
    }
}
