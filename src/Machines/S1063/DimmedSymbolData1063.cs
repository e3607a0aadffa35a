namespace SlotGame.Machine.S1063;

using Pelmora.Engine;

/// <summary>Here it is the dimming that is enabled, not the light.</summary>
[AuthoredRecord]
public sealed class DimmedSymbolData1063 : DimSwitch
{
    public override Color ShadeFor(bool isEnabled) => isEnabled ? onColor : offColor;
}
