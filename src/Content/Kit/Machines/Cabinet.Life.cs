namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>The scene around the machine, which lives a little.</summary>
partial class Cabinet<T>
{
    /// <summary>Somebody who stands beside the reels, and jumps for joy when something is won.</summary>
    /// <param name="icon">Looks to the left, as most do.</param>
    public void AddMascot(string icon, bool isRight, float size = 215)
    {
        const float Ground = -244;
        float edge = Layout.SizeOf(Sheet.MainSet).X / 2 + 34, middle = (edge + Layout.Screen.X / 2) / 2;
        Transform place = Machine.Child<Transform>("mascot").At(isRight ? middle : -middle, Ground + size / 2);
        SpriteRenderer body = place.Sprite(Art.Icon(icon, size), SortingOrders.Frame + 2, "body");
        body.FlipX = !isRight;
        Animator moves = place.Animate(
            new Clip("Rest", 2.6f).Along(body, AnimatedProperty.RotationZ, (0, -2), (1.3f, 2), (2.6f, -2)).Along(body, AnimatedProperty.Scale, (0, 1), (1.3f, 1.03f), (2.6f, 1)).Loops(),
            new Clip("Cheer", 1.2f).Along(body, AnimatedProperty.PositionY, (0, 0), (0.2f, 0.4f), (0.4f, 0), (0.6f, 0.4f), (0.8f, 0), (1, 0.2f), (1.2f, 0))
                .Along(body, AnimatedProperty.RotationZ, (0, 0), (0.2f, 9), (0.4f, 0), (0.6f, -9), (0.8f, 0), (1, 5), (1.2f, 0)).Then("Rest"));
        foreach (string state in (string[])[SlotMachineState.HIT_WIN, SlotMachineState.HIT_BIGWIN, SlotMachineState.HIT_JACKPOT, SlotMachineState.SCATTER])
        {
            SlotMachineStateMatchTrigger trigger = place.Child<SlotMachineStateMatchTrigger>(state);
            trigger.targetState = state;
            trigger.onMatched.Bind(moves, nameof(Animator.SetTrigger), "Cheer");
        }
    }

    void AddScene()
    {
        SpriteRenderer background = Machine.Sprite(Art.Background(Theme, Layout.Screen.X, Layout.Screen.Y), SortingOrders.Background);
        background.Add<Backdrop>();
        Particles life = Theme.Scenery is Scenery.Reef or Scenery.Trench or Scenery.Wreck or Scenery.Palace or Scenery.Kelp or Scenery.Lagoon
            ? Machine.Bubbles(Layout.Screen.X, Layout.Screen.Y, 2.5f).At(0, -Layout.Screen.Y / 2 - 20)
            : Machine.Sparkles(Layout.Screen.X, Layout.Screen.Y, 9).With(sparks => (sparks.startColor, sparks.gravity) = (Color.Lerp(Theme.Accent, Color.White, 0.3f), new(0, 60, 0)));
        life.SortingOrder = SortingOrders.Background + 1;
    }
}
