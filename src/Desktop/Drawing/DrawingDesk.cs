namespace Pelmora.Desktop;

using Pelmora.Content;

/// <summary>
/// Shares the processors out among the bundles to be drawn, picture by picture: first what somebody waits for, then the others in the
/// order in which they were named. What nobody waits for yet is done by threads that give way to the game.
/// </summary>
/// <param name="build">Draws a bundle with the workers that it is given; false when it can't.</param>
/// <param name="report">Told for each bundle whether it is there now.</param>
public sealed class DrawingDesk(Func<string, Workers, bool> build, Action<string, bool> report)
{
    /// <summary>Begun before somebody asks: enough to keep every processor busy, since each ends with a few long pieces, and few enough for the memory.</summary>
    const int AheadAtOnce = 4;

    readonly object gate = new();
    readonly List<Order> orders = [];

    sealed class Order(string bundle)
    {
        public string Bundle => bundle;

        public Haste Haste { get; set; }

        public bool IsBegun { get; set; }

        public Queue<Action> Pieces { get; } = [];
    }

    /// <summary>Begins to work on so many processors. What can wait gets only half of them.</summary>
    public void Open(int processors)
    {
        for (int i = 0; i < processors; i++)
            Start(() => Work(givesWay: false), givesWay: false);
        for (int i = 0; i < (processors + 1) / 2; i++)
            Start(() => Work(givesWay: true), givesWay: true);
    }

    /// <summary>What has been taken before isn't drawn a second time, but may become more urgent.</summary>
    public void Take(string bundle, Haste haste)
    {
        lock (gate)
        {
            Order? order = orders.Find(known => known.Bundle == bundle);
            if (order?.Haste <= haste)
                return;
            if (order is null)
                order = new Order(bundle);
            else
                orders.Remove(order);
            order.Haste = haste;
            orders.Insert(orders.Count(other => other.Haste <= haste), order);
            BeginNext();
            Monitor.PulseAll(gate);
        }
    }

    void BeginNext()
    {
        int ahead = orders.Count(order => order is { IsBegun: true, Haste: not Haste.Now });
        foreach (Order order in orders.Where(order => !order.IsBegun).ToArray())
            if (order.Haste == Haste.Now || ahead++ < AheadAtOnce)
            {
                order.IsBegun = true;
                Start(() => Fulfil(order), order.Haste == Haste.Ahead);
            }
    }

    void Fulfil(Order order)
    {
        bool isDone = build(order.Bundle, pieces => Share(order, pieces));
        lock (gate)
        {
            orders.Remove(order);
            BeginNext();
        }
        report(order.Bundle, isDone);
    }

    void Share(Order order, IReadOnlyCollection<Action> pieces)
    {
        CountdownEvent left = new(pieces.Count);
        Exception? failure = null;
        lock (gate)
        {
            foreach (Action piece in pieces)
                order.Pieces.Enqueue(() =>
                {
                    try { piece(); }
                    catch (Exception e) { failure = e; }
                    finally { left.Signal(); }
                });
            Monitor.PulseAll(gate);
        }
        left.Wait();
        if (failure is not null)
            throw new InvalidOperationException($"{order.Bundle} can't be drawn", failure);
    }

    void Work(bool givesWay)
    {
        while (true)
        {
            Action? piece;
            lock (gate)
                while (!Find(givesWay, out piece))
                    Monitor.Wait(gate);
            piece!();
        }
    }

    bool Find(bool canWait, out Action? piece)
    {
        piece = null;
        return orders.Find(order => (order.Haste == Haste.Ahead) == canWait && order.Pieces.Count > 0)?.Pieces.TryDequeue(out piece) == true;
    }

    static void Start(Action work, bool givesWay) => new Thread(() =>
    {
        if (givesWay)
            SystemLibraries.GiveWay();
        work();
    })
    { IsBackground = true }.Start();
}
