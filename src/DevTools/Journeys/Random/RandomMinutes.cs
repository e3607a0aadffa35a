namespace Pelmora.DevTools;

/// <summary>The first ten minutes of <see cref="RandomTouches"/>, for every test run.</summary>
sealed class RandomMinutes(Traveller player) : RandomTouches(player)
{
    protected override int Rounds => 1;
}
