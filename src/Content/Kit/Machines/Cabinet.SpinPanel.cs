namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

partial class Cabinet<T>
{
    /// <summary>Makes the main window a spin button that can't be seen.</summary>
    public SpinPanel AddSpinPanel()
    {
        System.Numerics.Vector2 window = Layout.SizeOf(Sheet.MainSet);
        Button panel = Canvas.PictureButton(Art.White()).Named("spin panel").At(Layout.Center.X, Layout.Center.Y, window.X, window.Y);
        panel.transition = ControlTransition.None;
        panel.targetGraphic!.Color = Color.White.WithAlpha(0);
        return panel.Add<SpinPanel>();
    }
}
