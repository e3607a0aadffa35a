namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>The world that the machine stands in.</summary>
partial class Cabinet<T>
{
    /// <summary>The scenery, which covers the window whatever shape that has.</summary>
    public SpriteRenderer Background { get; private set; } = null!;

    void AddScenery()
    {
        Background = Machine.Sprite(Art.Background(Theme, Layout.Screen.X, Layout.Screen.Y), SortingOrders.Background);
        Background.Add<Backdrop>();
        Machine.AddWeather(Theme, Layout.Screen);
    }
}
