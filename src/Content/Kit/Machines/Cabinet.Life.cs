namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>The scene around the machine, which lives a little.</summary>
partial class Cabinet<T>
{
    /// <summary>Somebody who stands beside the reels, and jumps for joy when something is won.</summary>
    /// <param name="icon">Looks to the left, as most do.</param>
    /// <param name="edge">How far the cabinet reaches from the middle, where that isn't told by its reels.</param>
    /// <param name="pedestal">How wide it is, for somebody who can't fly.</param>
    /// <param name="leap">How high it is, in the world's units.</param>
    /// <returns>Takes the trigger "Cheer".</returns>
    public Animator AddMascot(string icon, bool isRight, float size = 215, float? edge = null, float pedestal = 0, float leap = 0.4f)
    {
        // On the right, the spin button rises above the bar.
        float ground = isRight ? -196 : -244;
        float middle = ((edge ?? Layout.SizeOf(Sheet.MainSet).X / 2 + 50) + Layout.Screen.X / 2) / 2;
        Transform place = Machine.Child<Transform>("mascot").At(isRight ? middle : -middle, ground + size / 2);
        place.Add<BottomAnchor>();
        SpriteRenderer body = place.Sprite(Art.Icon(icon, size), SortingOrders.Frame + 2, "body");
        body.FlipX = !isRight;
        if (pedestal > 0)
            AddPedestal(place, 0, -size * 0.4f, pedestal, SortingOrders.Frame + 1);
        Animator moves = place.Animate(
            new Clip("Rest", 2.6f).Along(body, AnimatedProperty.RotationZ, (0, -2), (1.3f, 2), (2.6f, -2)).Along(body, AnimatedProperty.Scale, (0, 1), (1.3f, 1.03f), (2.6f, 1)).Loops(),
            new Clip("Cheer", 1.2f).Along(body, AnimatedProperty.PositionY, (0, 0), (0.2f, leap), (0.4f, 0), (0.6f, leap), (0.8f, 0), (1, leap / 2), (1.2f, 0))
                .Along(body, AnimatedProperty.RotationZ, (0, 0), (0.2f, 9), (0.4f, 0), (0.6f, -9), (0.8f, 0), (1, 5), (1.2f, 0)).Then("Rest"));
        foreach (string state in (string[])[SlotMachineState.HIT_WIN, SlotMachineState.HIT_BIGWIN, SlotMachineState.HIT_JACKPOT, SlotMachineState.SCATTER])
        {
            SlotMachineStateMatchTrigger trigger = place.Child<SlotMachineStateMatchTrigger>(state);
            trigger.targetState = state;
            trigger.onMatched.Bind(moves, nameof(Animator.SetTrigger), "Cheer");
        }
        return moves;
    }
}
