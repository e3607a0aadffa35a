namespace SlotGame.Machine.S1043;

using System.Numerics;

/// <summary>A cell of the link, on which higher symbols lie farther back, and higher wilds nearer.</summary>
public sealed class PiggyLinkReel1043 : VerticalReel
{
    const float DepthPerHeight = 0.05f;

    public static float GetLocalPosZ(float y, bool reverse) => y * (reverse ? -DepthPerHeight : DepthPerHeight);

    public override void SetSymbolLocalPosition(Symbol symbol, float y) =>
        symbol.Transform.LocalPosition = new Vector3(symbolPosOffset.X, symbolPosOffset.Y + y, GetLocalPosZ(y, symbol.isWild));
}
