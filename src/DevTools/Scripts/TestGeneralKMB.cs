namespace Pelmora.DevTools;

using Pelmora.Engine;
using SlotGame;

/// <summary>Shortens 4074 with none to nine zeros behind it, to be looked at in a debugger.</summary>
public sealed class TestGeneralKMB : Component
{
    const long FirstShortened = 1_000_000;

    public static string Shorten() => string.Join('\n', Enumerable.Range(0, 10).Select(zeros =>
        long.Parse("4074" + new string('0', zeros)).ToKMB(StringUtils.GeneralKMBOption(FirstShortened))));

    protected override void Start() => Shorten();
}
