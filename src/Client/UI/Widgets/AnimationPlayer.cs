namespace Nibo.Util;

using global::System.Collections;
using Pelmora.Engine;

public enum CustomAnimationType
{
    Once = 0,

    /// <summary>There and back.</summary>
    PingPong = 1,
}

/// <summary>How often a clip plays before the next one.</summary>
[AuthoredRecord]
public sealed class CustomAnimationOrder
{
    public string name = "";
    public int count = 1;
    public CustomAnimationType type;
}

/// <summary>Plays the clips of its object's clip player in an authored order, over and over.</summary>
public sealed class AnimationPlayer : Component
{
    public List<CustomAnimationOrder> customOrders = [];

    protected override void OnEnable()
    {
        if (GetComponent<ClipPlayer>() is { } targetAnimation)
            StartRoutine(PlayInTurn(targetAnimation));
    }

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator PlayInTurn(ClipPlayer player)
    {
        yield return null;
        while (customOrders.Count > 0)
        {
            foreach (CustomAnimationOrder order in customOrders)
                for (int i = 0; i < Math.Max(1, order.count); i++)
                {
                    player.CrossFade(order.name);
                    yield return Wait.Seconds(LengthOf(player[order.name], order.type));
                }
        }
    }

    /// <summary>The next clip blends in before this one has ended.</summary>
    static float LengthOf(ClipState? clip, CustomAnimationType type) =>
        clip is null ? 0 : ((type == CustomAnimationType.PingPong ? 2 : 1) * clip.Length - ClipPlayer.UsualFade) / clip.Speed;
}
