/*
 * Builds a popup with two lists of fish, the sea above and the player's stock below, while one
 * more fish and a finger act out the move between them. Make lays out the window, then AddList and
 * AddFish fill it, taking their columns from PlaceOf so that the moving fish stays in line with
 * the resting ones. The show is a single looping clip, and the popup has no time limit.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;

/// <summary>Shows by example how fish come into a sea and out of it.</summary>
static class InventoryHowto
{
    const float Width = 800;
    const float Height = 150;
    const float Cell = 104;
    const float SeaY = 122;
    const float StockY = -50;

    /// <summary>Where the fish swims that goes to and fro.</summary>
    const int Column = 3;

    public static InstantMessagePopup Make()
    {
        InstantMessagePopup popup = MessagePopups.Make("InventoryHowtoPopup", 0);
        Image window = popup.Board("FILL YOUR SEA", 900, 580);
        RectTransform lists = window.Box("lists", Width, 2 * Height);
        AddList(lists, "THIS SEA", "Tap a fish here, and it comes back to you.", Tone.Teal, SeaY, [0, 4, 7]);
        AddList(lists, "YOUR FISH", "Tap a fish here, and it joins this sea.", Tone.Blue, StockY, [2, 5, 9]);

        // Each list fills columns 0 to 2, so column 3 is the first free one, centred at -400 + 66
        // + 3 * 114 = 8. Fish and finger are added after both lists to lie above their panels.
        RectTransform swimmer = AddFish(lists, 1, Column, StockY);
        Image finger = lists.Picture(Art.Icon("backhand-index-pointing-up", 80), 76, 76).Named("finger").At(PlaceOf(Column) + 26, StockY - 58);
        // The tracks are timed against each other: the finger dips at 0.85 and 3.85 seconds, and
        // the fish sets off at 1 and 4. Each track ends on its starting value, so the loop shows
        // no jump.
        lists.Animate(new Clip("Show", 6)
            .Along(swimmer, AnimatedProperty.AnchoredY, (0, StockY), (1, StockY), (1.7f, SeaY), (4, SeaY), (4.7f, StockY), (6, StockY))
            .Along(swimmer, AnimatedProperty.Scale, (0, 1), (0.9f, 1), (1.35f, 1.25f), (1.8f, 1), (3.9f, 1), (4.35f, 1.25f), (4.8f, 1), (6, 1))
            .Along(finger, AnimatedProperty.AnchoredY, (0, StockY - 58), (2.4f, StockY - 58), (3.2f, SeaY - 58), (5.2f, SeaY - 58), (6, StockY - 58))
            .Along(finger, AnimatedProperty.Scale, (0, 1), (0.6f, 1), (0.85f, 0.78f), (1.1f, 1), (3.6f, 1), (3.85f, 0.78f), (4.1f, 1), (6, 1))
            .Loops());
        popup.okButton = window.Button("GOT IT!", Tone.Green, 240).At(0, -210);
        return popup;
    }

    static void AddList(Component lists, string title, string words, Tone tone, float y, int[] fish)
    {
        Image ground = lists.Picture(Art.Panel(tone), Width, Height).Named(title).At(0, y);
        ground.Bubbles(Width - 320, Height - 20, 1.5f).At(-130, -Height / 2 + 12);
        ground.Label(title, 30).At(238, 34, 280, 38);
        ground.Centred(words, 250, 70, 23).At(238, -22);
        for (int i = 0; i < fish.Length; i++)
            AddFish(lists, fish[i], i, y);
    }

    static RectTransform AddFish(Component lists, int kind, int column, float y)
    {
        RectTransform fish = lists.Box("fish", Cell, Cell).At(PlaceOf(column), y);
        fish.Picture(Art.Fish(kind, 84), 76, 76).Swaying(5, 2.2f + column * 0.4f);
        fish.Picture(Art.Bubble(Cell), Cell, Cell);
        return fish;
    }

    /// <summary>
    /// Counts from the middle of the list, with 10 between neighbouring cells.
    /// </summary>
    static float PlaceOf(int column) => -Width / 2 + 66 + column * (Cell + 10);
}
