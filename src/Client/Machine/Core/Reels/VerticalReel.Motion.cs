namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Where the symbols are on their line, and how they move along it.</summary>
public partial class VerticalReel
{
    /// <summary>What a move without any duration takes, so that it is over within a frame.</summary>
    const float ShortestDuration = 0.00001f;

    const float DepthByHeight = 0.05f;

    public override float GetSymbolLocalPositionY(int index) => baseBottomPositionY + symbolSize.Y * index;

    public float GetLocalPositionZ(float y) => (reverseOrderZ ? -DepthByHeight : DepthByHeight) * y;

    public override IEnumerator MoveReel(float movePos, float duration, Curve curve) =>
        MoveReel(movePos, duration, curve, SymbolVisualType.Idle);

    /// <param name="swapVisualType">The look of symbols that come in.</param>
    public IEnumerator MoveReel(float movePos, float duration, Curve curve, SymbolVisualType swapVisualType)
    {
        duration = Math.Max(duration, ShortestDuration);
        float time = 0, progress = curve.Evaluate(0);
        while (time < duration)
        {
            time = Math.Min(time + GetSmoothDeltaTime(), duration);
            float reached = curve.Evaluate(time / duration);
            MoveSymbols((reached - progress) * movePos);
            progress = reached;
            SwapSymbolsInInvalidArea(DeltaSpeed < 0 ? -1 : 1, swapVisualType, defaultVisualIndex);
            yield return null;
        }
    }

    public void MoveSymbols(float speed, float deltaTime) => MoveSymbols(speed * deltaTime);

    public void MoveSymbols(float distance)
    {
        DeltaSpeed = distance;
        foreach (Symbol symbol in symbols)
            SetSymbolLocalPosition(symbol, GetPositionY(symbol) + distance);
    }

    /// <summary>Brings symbols that have left the reel back in at its other end; false when none has.</summary>
    public bool SwapSymbolsInInvalidArea(int spinDirection, SymbolVisualType visualType, int visualIndex)
    {
        bool swapped = false;
        while (!IsSymbolInValidArea(GetFirstSymbol(spinDirection), spinDirection))
        {
            if (spinDirection == -1)
                Next(visualType, visualIndex);
            else
                Prev(visualType, visualIndex);
            swapped = true;
        }
        return swapped;
    }

    public bool IsSymbolInValidArea(Symbol symbol, int spinDirection) =>
        spinDirection == 1 ? GetPositionY(symbol) <= validTopPositionY : GetPositionY(symbol) >= validBottomPositionY;

    /// <summary>The symbol that leaves the reel first.</summary>
    public Symbol GetFirstSymbol(int spinDirection) => spinDirection == 1 ? symbols[^1] : symbols[0];

    /// <summary>The symbol that came in last.</summary>
    public Symbol GetLastSymbol(int spinDirection) => GetFirstSymbol(-spinDirection);

    public override void Next() => Next(SymbolVisualType.Idle, defaultVisualIndex);

    public override void Prev() => Prev(SymbolVisualType.Idle, defaultVisualIndex);

    public void Next(SymbolVisualType visualType, int visualIndex)
    {
        base.Next();
        SetSymbolLocalPosition(symbols[^1], GetPositionY(symbols[^2]) + symbolSize.Y);
        symbols[^1].SetVisual(visualType, visualIndex);
    }

    public void Prev(SymbolVisualType visualType, int visualIndex)
    {
        base.Prev();
        SetSymbolLocalPosition(symbols[0], GetPositionY(symbols[1]) - symbolSize.Y);
        symbols[0].SetVisual(visualType, visualIndex);
    }

    /// <summary>Puts a symbol at a height of the reel.</summary>
    public virtual void SetSymbolLocalPosition(Symbol symbol, float y) =>
        symbol.Transform.LocalPosition = new Vector3(symbolPosOffset.X, symbolPosOffset.Y + y, GetLocalPositionZ(y));

    /// <summary>The height of the reel at which a symbol was put.</summary>
    public virtual float CalculatePositionY(Vector3 localPosition) => localPosition.Y - symbolPosOffset.Y;

    protected virtual float CalculateSpinSpeed(int spinDirection, float speed) => spinDirection == 1 ? Math.Abs(speed) : -Math.Abs(speed);

    protected override void PlaceSymbols()
    {
        for (int i = 0; i < symbols.Count; i++)
            SetSymbolLocalPosition(symbols[i], GetSymbolLocalPositionY(i));
    }

    float GetPositionY(Symbol symbol) => CalculatePositionY(symbol.Transform.LocalPosition);
}
