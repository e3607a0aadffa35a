namespace Pelmora.DevTools;

/// <summary>Fifty visits to machines, a few spins each: whatever is not given back on leaving shows in the program's memory.</summary>
[LongJourney]
sealed class ManyVisits(Traveller player) : Journey(player)
{
    const int Visits = 50, Spins = 2;
    const double MemoryLimit = 600;

    public override void Run()
    {
        LogInAsGuest();
        string[] slots = [.. Slots];
        for (int i = 0; i < Visits; i++)
        {
            Enter(int.Parse(slots[i % slots.Length]));
            for (int spin = 0; spin < Spins; spin++)
                Spin();
            GoHome();
        }
        double memory = Environment.WorkingSet / 1048576.0;
        Console.WriteLine($"memory_mb {memory:0}");
        if (memory > MemoryLimit)
            throw new JourneyException($"the program holds {memory:0} MB after {Visits} visits");
    }
}
