namespace Keltro.Popup;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Flights begin and end at points of the world, whatever layer their objects lie on.</summary>
static class FlightPlaces
{
    public static Vector2 FlatPosition(this Transform place) => new(place.Position.X, place.Position.Y);
}
