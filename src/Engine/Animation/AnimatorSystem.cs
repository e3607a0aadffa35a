/*
 * Runs once in each Animators phase, after Join has hooked Advance into the world. Clip players go
 * first, then animators, then further rounds for animators that may leave their state, and last
 * the figures. The lists share one buffer, so each loop must end before Take fills it again.
 */
namespace Pelmora.Engine;

/// <summary>Advances animators, simple clip players and figures of a world.</summary>
sealed class AnimatorSystem
{
    const int MostRounds = 8;

    readonly World world;
    readonly TrackedList animators;
    readonly TrackedList players;
    readonly TrackedList figures;

    /// <summary>Events may switch components on and off, so each round goes through a list of its own.</summary>
    readonly List<Component> turn = [];

    AnimatorSystem(World world)
    {
        this.world = world;
        animators = world.Tracked(typeof(Animator));
        players = world.Tracked(typeof(ClipPlayer));
        figures = world.Tracked(typeof(SkeletonPlayback));
    }

    internal static void Join(World world) => world.On(FramePhase.Animators, new AnimatorSystem(world).Advance);

    void Advance()
    {
        float seconds = world.Time.Delta;
        Take(players);
        foreach (Component player in turn)
            ((ClipPlayer)player).Advance(seconds);
        Take(animators);
        foreach (Component component in turn)
        {
            Animator animator = (Animator)component;
            animator.Advance(animator.useRealTime ? world.Time.RealDelta : seconds);
        }
        // A trigger may reach an animator whose turn is over, and these rounds let it act in this
        // frame. The limit ends the frame even if animators keep setting each other off.
        for (int round = 0; round < MostRounds && SomeMayLeave(); round++)
        {
            Take(animators);
            foreach (Component animator in turn)
                ((Animator)animator).CatchUp();
        }
        // The copy can hold a figure that was switched off since, so each is checked just before
        // its turn.
        Take(figures);
        foreach (Component figure in turn)
            if (figure.IsActiveAndEnabled)
                ((SkeletonPlayback)figure).Advance(seconds);
    }

    void Take(TrackedList list)
    {
        turn.Clear();
        for (int i = 0; i < list.Count; i++)
            turn.Add(list[i]);
    }

    bool SomeMayLeave()
    {
        for (int i = 0; i < animators.Count; i++)
            if (((Animator)animators[i]).MayLeave)
                return true;
        return false;
    }
}
