namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Shows where a number comes from: coins fly from a symbol to the counter that it adds to.</summary>
public sealed class CoinFlights : Component
{
    /// <summary>They take turns; the oldest one is cut short when all are in the air.</summary>
    public MovableEffect[] flights = [];

    int next;

    /// <summary>Both places are in the world.</summary>
    public void Fly(Vector3 from, Vector3 to)
    {
        MovableEffect flight = flights[next];
        next = (next + 1) % flights.Length;
        flight.Stop(false);
        flight.Play(0, from, to, false, null, null);
    }
}
