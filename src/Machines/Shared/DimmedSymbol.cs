namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Darkens an ordinary symbol while a link runs.</summary>
public abstract class DimmedSymbol : Component
{
    DimSwitch? data;
    Symbol symbol;

    public void OnDimd(Symbol target) => Fade(target, data!.onColor, data.onDuration, data.onCurve);

    public void OffDimd(Symbol target) => Fade(target, data!.offColor, data.offDuration, data.offCurve);

    /// <summary>That of the machine above the symbol, once there is one.</summary>
    protected abstract DimSwitch? FindSwitch();

    protected override void Awake()
    {
        symbol = GetComponent<Symbol>()!;

        // Looks that were hidden when the link began or ended catch up as they are shown.
        symbol.onVisualActivationChange += (_, _, isActive) =>
        {
            if (isActive)
                Follow();
        };
    }

    protected override void OnEnable() => Follow();

    static void Fade(Symbol target, Color color, float seconds, Curve curve)
    {
        if (target.GetVisualElement() is not { SpriteView: { } sprite } element)
            return;

        // A look puts its own colour on whenever it is shown.
        element.changeColor = true;
        element.color = color;
        if (sprite.Color == color)
            return;
        Tweens.Kill(sprite);
        if (seconds > 0)
            Tweens.To(() => sprite.Color, shade => sprite.Color = shade, color, seconds).SetEase(curve).SetTarget(sprite);
        else
            sprite.Color = color;
    }

    /// <summary>A symbol may wake before it lies below its machine.</summary>
    void Follow()
    {
        if (data is null && FindSwitch() is { } found)
        {
            data = found;
            data.onActive += OnActiveDimdImmediatly;
        }
        OnActiveDimdImmediatly(data?.Enable ?? true);
    }

    void OnActiveDimdImmediatly(bool enable)
    {
        if (data is not null && symbol.Exists())
            Fade(symbol, data.ShadeFor(enable), 0, data.onCurve);
    }
}
