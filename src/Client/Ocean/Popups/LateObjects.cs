namespace Keltro.Popup;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;

/// <summary>For objects that come from another bundle, maybe after their place has gone.</summary>
static class LateObjects
{
    public static void PutInto(this SceneObject late, Transform place)
    {
        if (!place.Exists())
        {
            late.Destroy();
            return;
        }
        late.Transform.SetParent(place, false);
        late.Transform.LocalPosition = Vector3.Zero;
        late.Transform.LocalScale = Vector3.One;
        late.Transform.ToLayer(place.SceneObject.Layer);
    }
}
