namespace SlotGame.Machine.S1018;

using System.Numerics;
using Pelmora.Engine;

static class Launching
{
    /// <summary>Sends a particle of the pool on its way, at the depth of its parent. It is hidden until it stands at its start, so that it trails nothing.</summary>
    public static CurveMovement Launch(this SceneObjectPool<CurveMovement> pool, Transform parent, Vector3 start, Vector3 target)
    {
        CurveMovement particle = pool.Get();
        particle.SceneObject.SetActive(false);
        particle.Transform.SetParent(parent, false);
        particle.Transform.Position = start with { Z = parent.Position.Z };
        particle.Transform.LocalScale = Vector3.One;
        particle.SceneObject.SetActive(true);
        particle.Move(target);
        return particle;
    }
}
