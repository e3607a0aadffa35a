/*
 * Gives this machine its own authored type of DimSwitch, with no members added.
 */
namespace SlotGame.Machine.S1061;

using Pelmora.Engine;

[AuthoredRecord]
public sealed class DimmedSymbolData1061 : DimSwitch;
