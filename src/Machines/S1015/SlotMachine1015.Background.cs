/*
 * Runs an endless zoom over the scenery layers for as long as a reel mode lasts. MoveBG starts
 * scale and fade tweens for all layers, waits until they are due, reorders the list and begins
 * again. A change of mode sets the pace, stops the routine with its tweens and starts a new one,
 * so two routines never move the same layers.
 */
namespace SlotGame.Machine.S1015;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Three layers of scenery come towards the player without end: slowly, and in free spins at a run.</summary>
partial class SlotMachine1015
{
    const float RegularBgTime = 3, FreeBgTime = 0.2f;

    /// <summary>Each layer goes from its own step to the next.</summary>
    static readonly (Vector3 Scale, float Alpha)[] bgSteps = [(new(0.96f, 0.8f, 1), 0), (new(1.2f, 1, 1), 0.5f), (new(1.5f, 1.25f, 1), 1), (new(1.875f, 1.5625f, 1), 1)];

    /// <summary>Pictures below one of them fade with it.</summary>
    [Authored(Min = 3)] public List<SpriteRenderer> bgList = [];

    float bgMoveTime = 1;
    Routine? bgRoutine;

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        // Other modes keep the present pace, yet the movement still starts over.
        bgMoveTime = reelMode switch { ReelMode.Regular => RegularBgTime, ReelMode.Free => FreeBgTime, _ => bgMoveTime };
        StopBG();
        StartBG();
    }

    void StartBG() => bgRoutine = StartRoutine(MoveBG());

    void StopBG()
    {
        // The routine has to stop before the tweens are killed, or it could start new ones.
        bgRoutine?.Stop();
        foreach (SpriteRenderer layer in bgList)
            Tweens.Kill(layer.Transform, true);
    }

    IEnumerator MoveBG()
    {
        while (true)
        {
            foreach ((int step, SpriteRenderer layer) in bgList.Index())
            {
                Tweens.Kill(layer.Transform);
                layer.Transform.LocalScale = bgSteps[step].Scale;
                layer.Transform.LocalPosition = layer.Transform.LocalPosition with { Z = step };
                layer.Transform.TweenScale(bgSteps[step + 1].Scale, bgMoveTime).SetEase(Ease.Linear);
                foreach (SpriteRenderer part in layer.GetComponentsInChildren<SpriteRenderer>())
                {
                    part.Color = part.Color.WithAlpha(bgSteps[step].Alpha);
                    // The fade is filed under the layer's transform, so killing the tweens of that
                    // transform ends the fades of all its parts too.
                    part.TweenFade(bgSteps[step + 1].Alpha, bgMoveTime).SetEase(Ease.Linear).SetTarget(layer.Transform);
                }
            }
            yield return Wait.Seconds(bgMoveTime);
            bgList.Add(bgList[0]);
            bgList.RemoveAt(0);
        }
    }
}
