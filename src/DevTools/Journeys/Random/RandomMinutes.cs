namespace Pelmora.DevTools;

using Pelmora.Server.Players;

/// <summary>A few minutes of <see cref="RandomTouches"/> at each of some levels, for every test run.</summary>
sealed class RandomMinutes(Traveller player) : RandomTouches(player)
{
    static readonly int[] levels = [LowestLevel, 6, 35];

    protected override int Rounds => levels.Length;

    protected override double RoundTime => 200;

    protected override int ChooseLevel() => levels[0];

    protected override void Begin(int round)
    {
        if (round == 0)
            return;
        ChangeOnServer(books => Raise(books, levels[round]));
        StartAgain();
    }
}
