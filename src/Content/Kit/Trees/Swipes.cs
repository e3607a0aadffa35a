namespace Pelmora.Content;

using Nibo.UI;
using Pelmora.Engine;

/// <summary>Pages through which a quick finger leafs.</summary>
static class Swipes
{
    /// <param name="page">The finger has to leave the screen over this, or over something in it.</param>
    public static void Swiped(this Graphic page, Action back, Action next)
    {
        page.HitTarget = true;
        SwipeDetector finger = page.Add<SwipeDetector>();
        finger.targetObject = page.SceneObject;
        finger.timeThreshold = 0.5f;
        finger.OnSwipeRight.Bind(Buttons.TargetOf(back), back.Method.Name);
        finger.OnSwipeLeft.Bind(Buttons.TargetOf(next), next.Method.Name);
    }
}
