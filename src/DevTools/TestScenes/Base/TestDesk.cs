namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>What every test scene has: a sea behind it, its name, and a board with its buttons.</summary>
public sealed class TestDesk
{
    public const string BoardName = "test buttons";

    const float ButtonWidth = 290, ButtonHeight = 72, Gap = 10;
    const int MostInColumn = 5;

    readonly GridLayout board;
    int count;

    internal TestDesk(Component scene, string about)
    {
        Camera camera = scene.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.LeastHalfWidth = 6.4f;
        camera.Mask = 1;
        camera.Background = Color.Hex("0d4f96");
        RectTransform canvas = LobbyScenes.AddCanvas(scene, camera, "canvas", 0);
        canvas.Glow(Color.Hex("0c4a70"), 1100).At(0, 40);
        canvas.Bubbles(1200, 760).Pinned(Side.Bottom, 0, -20);
        Heading = canvas.Box("heading").At(0, 232);
        Heading.Label(scene.SceneObject.Name, 40).At(0, 0, 1000, 54);
        Heading.Words(about, 1100, 34).At(0, -44);
        Stage = canvas.Box("stage").Filling();
        board = canvas.Grid(ButtonWidth, ButtonHeight, 1, Gap).Named(BoardName).At(0, -50);
    }

    /// <summary>Fills the screen; for what is under test.</summary>
    public RectTransform Stage { get; }

    /// <summary>The scene's name. It may be moved out of the way.</summary>
    public RectTransform Heading { get; }

    /// <summary>The buttons. They may be moved out of the way.</summary>
    public RectTransform Board => board.RectTransform;

    public Button Button(string words, Action method) => Add(words).Click(method);

    public Button Button<T>(string words, Action<T> method, T value) => Add(words).Click(method, value);

    Button Add(string words)
    {
        count++;
        int columns = (count + MostInColumn - 1) / MostInColumn, rows = (count + columns - 1) / columns;
        board.constraintCount = columns;
        board.Sized(columns * (ButtonWidth + Gap) - Gap, rows * (ButtonHeight + Gap) - Gap);
        return board.Button(words, Tone.Teal, ButtonWidth).Named(words);
    }
}
