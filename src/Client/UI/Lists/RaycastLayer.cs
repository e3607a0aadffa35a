namespace SlotGame.UI;

using Pelmora.Engine;

partial class BaseListView
{
    /// <summary>Lies over the items while the list moves, so that a tap stops it without reaching an item.</summary>
    public sealed class RaycastLayer : Graphic, IPointerDown
    {
        public event Action<PointerEvent>? OnDown;

        public void OnPointerDown(PointerEvent e) => OnDown?.Invoke(e);

        protected override void Build(Geometry geometry) { }
    }
}
